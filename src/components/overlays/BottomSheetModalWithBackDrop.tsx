import { HidingBackdrop, StandardBackdrop } from './CustomBackdrop';
import { Sheet } from './Sheet';
import type { SheetProps } from './sheetProps';

/** The usual sheet: a tap on the dimmed screen closes it. */
export function BottomSheetModalWithBackDrop({ hidesPage = false, ...props }: Omit<SheetProps, 'backdrop'> & { hidesPage?: boolean }) {
  return <Sheet {...props} backdrop={hidesPage ? HidingBackdrop : StandardBackdrop} />;
}
