const isReduced = window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/** The browser is asked directly: the first screen does without the library that moves things. */
export const useReducedMotion = () => isReduced;
