import { isValidElement, type ComponentType, type ReactElement } from 'react';

/** A part that a widget's owner gives: ready, or as a component that needs no props. */
export type Piece = ReactElement | ComponentType;

export function draw(Part: Piece | undefined): ReactElement | null {
  if (!Part || isValidElement(Part)) return Part ?? null;
  const Component = Part as ComponentType;
  return <Component />;
}
