/** `longest`: pixels of the longer side. `quality`: from 0 to 1. */
export type Smaller = { longest: number; quality: number };
