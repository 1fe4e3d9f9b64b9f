/** A browser moves the focus by itself, and tells of a click in a field as of one beside it. */
export const dismissKeyboard = (): void => undefined;
