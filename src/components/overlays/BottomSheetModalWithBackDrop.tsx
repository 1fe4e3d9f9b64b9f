import { StandardBackdrop } from './CustomBackdrop';
import { Sheet } from './Sheet';
import type { SheetProps } from './sheetProps';

/** The usual sheet: a tap on the dimmed screen closes it. */
export function BottomSheetModalWithBackDrop(props: Omit<SheetProps, 'backdrop'>) {
  return <Sheet {...props} backdrop={StandardBackdrop} />;
}
