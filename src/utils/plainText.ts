/** Control characters, and marks that nobody sees but that may turn what follows. The joiners stay: emoji and some scripts need them. */
const marks = /[\p{Cc}\u00AD\u061C\u200B\u200E\u200F\u202A-\u202E\u2060-\u206F\uFEFF]/gu;

/** What takes no room, or only that of a blank, before the first character that can be seen. */
const unseen = /^[\s\p{Cf}\p{M}\u115F\u1160\u2800\u3164\uFFA0]+/u;

/** What somebody has typed as it is kept: without what can't be seen. */
export const plainText = (typed: string): string => typed.replace(/[\t\n\v\f\r]+/g, ' ').replace(marks, '').replace(unseen, '').trimEnd();

/** A flag, or a character with all that changes its looks: accents, a skin's colour, further parts of a picture. */
const first = /^(?:[\u{1F1E6}-\u{1F1FF}]{2}|[^](?:[\p{M}\u{1F3FB}-\u{1F3FF}\u{E0020}-\u{E007F}]|\u200D[^])*)/u;

/** The first letter of a name, which stands for a person without a picture. */
export const initialOf = (name: string | null | undefined) => plainText(name ?? '').match(first)?.[0].toUpperCase() ?? '';
