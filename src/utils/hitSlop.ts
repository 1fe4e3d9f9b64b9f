/** The room around a small control that takes its touches. */
export const hitSlop = { top: 30, bottom: 30, left: 30, right: 30 };
/** The same around a line of text: 44 points in all, whatever its size. */
export const lineSlop = 14;
