/** Scroll offset at which the header is a white title bar; the cover picture is about as high. */
export const MAX_HEIGHT = 250;
/** Below the status bar. */
export const MIN_HEADER_HEIGHT = 50;
/** Scroll offset at which the header begins to change. */
export const INTERPOLATE_DISTANCE = 200;
