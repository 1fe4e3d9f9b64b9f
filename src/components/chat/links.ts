export type Piece = { text: string; isLink: boolean };

/** Cuts a text at its web addresses. Nothing else that others write can be opened. */
export function pieces(text: string): Piece[] {
  return text
    .split(/(https?:\/\/\S+)/i)
    .map((piece, index) => ({ text: piece, isLink: index % 2 === 1 }))
    .filter((piece) => piece.text !== '');
}
