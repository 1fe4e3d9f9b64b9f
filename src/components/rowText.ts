/** Phones have it so by themselves. */
export const rowText = undefined;
