import type { ReactNode, Ref } from 'react';
import { useWindowDimensions } from 'react-native';

import { space } from '../../assets/tokens';
import { CustomBackdrop } from './CustomBackdrop';
import { Sheet, SheetScrollView } from './Sheet';
import type { SheetHandle } from './sheetProps';
import { Text } from '../Text';

type Props = {
  ref?: Ref<SheetHandle>;
  title: string;
  /** How many rows it has room for. */
  rows: number;
  /** Room beside the rows, where the usual one doesn't do. */
  extra?: number;
  children: ReactNode;
};

const ROW = 87;

/** A sheet as high as its rows, under a title. More than the screen holds scrolls. */
export function TitledSheet({ ref, title, rows, extra = rows < 3 ? 30 : 0, children }: Props) {
  const { height } = useWindowDimensions();
  const wanted = ROW * rows + extra;
  return (
    <Sheet ref={ref} label={title} snapPoints={['10%', Math.min(wanted, height * 0.9)]} index={1} backdrop={CustomBackdrop}>
      <SheetScrollView contentContainerStyle={{ paddingHorizontal: space(3) }}>
        <Text role="heading" font="Gilroy-Bold" size="lg" style={{ marginBottom: 15, marginLeft: space(2) }}>
          {title}
        </Text>
        {children}
      </SheetScrollView>
    </Sheet>
  );
}
