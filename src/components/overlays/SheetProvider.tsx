/** Stands around each screen, which its sheets cover, and with it they lie under the screens that open above. */
export { BottomSheetModalProvider as SheetProvider } from '@gorhom/bottom-sheet';
