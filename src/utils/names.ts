/** The parts of a name with one blank between them, whatever is missing or padded. */
export function fullName(...parts: (string | null | undefined)[]): string {
  return parts.flatMap((part) => part?.trim() || []).join(' ');
}
