import { type DocumentNode, type FragmentDefinitionNode, Kind, type SelectionNode, visit } from 'graphql';

/**
 * Puts the fields of shared fragments in their place. What the backend calls its types is its own affair: only a
 * type condition written out in a document travels.
 */
export function plainSelections(document: DocumentNode): DocumentNode {
  const fragments = new Map<string, FragmentDefinitionNode>();
  for (const definition of document.definitions) {
    if (definition.kind === Kind.FRAGMENT_DEFINITION) fragments.set(definition.name.value, definition);
  }
  const unfold = (selection: SelectionNode): readonly SelectionNode[] =>
    selection.kind === Kind.FRAGMENT_SPREAD
      ? (fragments.get(selection.name.value)?.selectionSet.selections ?? []).flatMap(unfold)
      : [selection];

  return visit(document, {
    FragmentDefinition: () => null,
    SelectionSet: (set) => ({ ...set, selections: set.selections.flatMap(unfold) }),
  });
}
