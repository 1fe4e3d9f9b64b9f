import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { space } from '../../assets/tokens';
import { DarkBackdrop } from './CustomBackdrop';
import { Sheet, SheetScrollView } from './Sheet';

type Props = {
  show: boolean;
  setShow: (show: boolean) => void;
  content: ReactNode;
  /** How many rows the content is high. */
  numberOfContents?: number;
};

/** The sheet of the forms' pickers. Every opening starts its content afresh. */
export function BottomModal({ show, setShow, content, numberOfContents = 0 }: Props) {
  return (
    <Sheet
      open={show}
      snapPoints={['10%', 87 * numberOfContents + 30]}
      index={1}
      backdrop={DarkBackdrop}
      dragByContent={false}
      onChange={(at) => at === -1 && setShow(false)}
    >
      <SheetScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {content}
      </SheetScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space(4) },
});
