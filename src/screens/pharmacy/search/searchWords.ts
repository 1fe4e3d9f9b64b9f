/** A search as its plain words: what differs only in case, accents or punctuation is the same search. */
export function searchWords(text: string): string {
  const letters = text.normalize('NFD').replace(/[\p{M}'’]/gu, '');
  return (letters.match(/\p{Lu}+(?!\p{Ll})|\p{Lu}?\p{Ll}+|\p{Lo}+|\p{N}+/gu) ?? []).join(' ').toLowerCase();
}
