import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { space, type TextSize } from '../../assets/tokens';
import { Text } from '../Text';
import { BottomSheetModalWithBackDrop } from './BottomSheetModalWithBackDrop';
import { CloseCross } from './CloseCross';
import type { SheetHandle, SheetProps, SnapPoint } from './sheetProps';

type Props = Pick<SheetProps, 'dragByContent'> & {
  /** The way to close it. */
  sheet: RefObject<SheetHandle | null>;
  /** Opens the sheet when it turns true, on the screen that has the focus. */
  flag: boolean;
  /** Hands the flag back, false: as soon as the sheet opens, and when it closes. */
  setFlag: (flag: boolean) => void;
  onOpen?: () => void;
  title: string;
  titleColor?: string;
  titleSize?: TextSize;
  snapPoint: SnapPoint;
  children: ReactNode;
};

/** A sheet that any part of the app opens by a flag in a store. */
export function FlagSheet({ sheet, flag, setFlag, onOpen, title, titleColor, titleSize = 'xl', snapPoint, dragByContent, children }: Props) {
  const isFocused = useIsFocused();

  const present = useEffectEvent(() => {
    onOpen?.();
    sheet.current?.present();
    setFlag(false);
  });
  useEffect(() => {
    if (flag && isFocused) present();
  }, [flag, isFocused]);

  return (
    <BottomSheetModalWithBackDrop ref={sheet} snapPoints={[snapPoint]} label={title} dragByContent={dragByContent} onChange={(at) => at === -1 && setFlag(false)}>
      <View style={styles.top}>
        <Text role="heading" font="Gilroy-Bold" size={titleSize} color={titleColor} style={styles.title}>
          {title}
        </Text>
        <CloseCross onPress={() => sheet.current?.dismiss()} />
      </View>
      {children}
    </BottomSheetModalWithBackDrop>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', paddingLeft: space(5), paddingRight: space(2) },
  title: { flex: 1 },
});
