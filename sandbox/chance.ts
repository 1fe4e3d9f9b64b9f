/** Numbers from 0 to 1 that are always the same for the same text, so that every start has the same doctors. */
export function chanceOf(text: string): () => number {
  let state = 2166136261;
  for (const character of text) state = Math.imul(state ^ character.charCodeAt(0), 16777619);
  return () => {
    state = Math.imul(state ^ (state >>> 15), state | 1);
    state ^= state + Math.imul(state ^ (state >>> 7), state | 61);
    return ((state ^ (state >>> 14)) >>> 0) / 4294967296;
  };
}

export const pick = <Item>(chance: () => number, items: readonly Item[]): Item => items[Math.floor(chance() * items.length)];
