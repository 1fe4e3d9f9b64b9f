// TypeScript can't read a GraphQL text: it takes any types for any document. This reads them both.
import { readFileSync } from 'node:fs';

import { Kind, parse } from 'graphql';

import { filesIn } from './tasks';

const folders = /^src[/\\](graphql|screens[/\\][^/\\]+[/\\]graphql)[/\\]/;
const constants = /(?:const (\w+)(?:: TypedDocumentNode<\s*([^,>]+),\s*([^,>]+?),?\s*>)? = )?gql`([^`]*)`/g;

/** The types are named after the operation; those of operations without a name are numbered in their order. */
const plain = (name: string) => name.replace(/^Types\./, '').replace(/[^a-z0-9]/gi, '').toLowerCase();

function faultsIn(file: string): string[] {
  const text = readFileSync(file, 'utf8');
  let unnamed = 0;
  return [...text.matchAll(constants)].flatMap(([, name, result, variables, document]) => {
    if (!folders.test(file)) return `${file}: documents live in src/graphql, or in src/screens/<area>/graphql when only that area asks them`;
    const operation = parse(document.replace(/\$\{[^}]*\}/g, '')).definitions.find(({ kind }) => kind === Kind.OPERATION_DEFINITION);
    if (operation?.kind !== Kind.OPERATION_DEFINITION) return [];
    const right = plain((operation.name?.value ?? `Unnamed_${++unnamed}_`) + operation.operation);
    if (result && plain(result) === right && plain(variables) === `${right}variables`) return [];
    return `${file}: ${name ?? 'a document'} has ${result ? `the types of another one (${result}, ${variables})` : 'no types'}`;
  });
}

/** Runs whenever the types have been written. */
export function checkDocuments(): void {
  const files = filesIn('src', '.ts').filter((file) => !/\.(generated|test)\.ts$/.test(file));
  const faults = files.flatMap(faultsIn);
  if (faults.length === 0) return;
  // The generator ends with this error, and prints none.
  console.error(faults.join('\n'));
  throw new Error('Documents and types that do not fit');
}
