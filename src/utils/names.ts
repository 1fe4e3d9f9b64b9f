/** The parts of a name with one blank between them, whatever is missing or padded. */
export function fullName(...parts: (string | null | undefined)[]): string {
  return parts.flatMap((part) => part?.trim() || []).join(' ');
}

/** Somebody's sex as the records have it, in a word. What isn't known is not guessed. */
export const sexName = (sex: string | null | undefined) => ({ M: 'Male', F: 'Female' })[sex ?? ''] ?? '';
