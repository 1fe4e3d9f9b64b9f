/** Sheets are dialogs of the browser, which need nothing around them. */
export { Fragment as SheetProvider } from 'react';
