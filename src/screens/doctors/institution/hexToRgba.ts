/** "#228B22" and ".2" become "rgba(34, 139, 34, .2)"; what is no colour of six digits becomes the empty text. */
export function hexToRgba(color: string, alpha: string): string {
  const [, ...pairs] = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color) ?? [];
  return pairs.length > 0 ? `rgba(${[...pairs.map((pair) => parseInt(pair, 16)), alpha].join(', ')})` : '';
}
