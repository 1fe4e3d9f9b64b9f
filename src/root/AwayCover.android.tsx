/** Android takes no picture of the app (see `native/android.ts`), and would draw a cover only once the person is back. */
export const AwayCover = () => null;
