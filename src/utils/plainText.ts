/** Characters that take no room, or only that of a blank. */
const unseen = /^[\s\p{Cf}\p{M}\u115F\u1160\u2800\u3164\uFFA0]*$/u;

/** What somebody has typed as it is kept: without control characters and blanks at its ends. Where nothing can be seen, there is nothing. */
export function plainText(typed: string): string {
  const text = typed.replace(/[\t\n\v\f\r]+/g, ' ').replace(/\p{Cc}/gu, '').trim();
  return unseen.test(text) ? '' : text;
}

/** A flag, or a character with all that changes its looks: accents, a skin's colour, further parts of a picture. */
const first = /^(?:[\u{1F1E6}-\u{1F1FF}]{2}|[^](?:[\p{M}\u{1F3FB}-\u{1F3FF}\u{E0020}-\u{E007F}]|\u200D[^])*)/u;

/** The first letter of a name, which stands for a person without a picture. */
export const initialOf = (name: string | null | undefined) => plainText(name ?? '').match(first)?.[0].toUpperCase() ?? '';
