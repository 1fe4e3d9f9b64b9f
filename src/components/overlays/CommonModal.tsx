import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Centered } from './Centered';
import { Layer } from './Layer';

type Props = {
  visible: boolean;
  children: ReactNode;
  /** False: it slides in and out. */
  isFade?: boolean;
  /** Of the layer behind the content. */
  style?: StyleProp<ViewStyle>;
};

/** Any content in the middle of the screen; it stays until `visible` turns false. */
export function CommonModal({ visible, children, isFade = true, style }: Props) {
  return (
    <Layer open={visible} motion={isFade ? 'fade' : 'slide'}>
      <Centered style={style}>{children}</Centered>
    </Layer>
  );
}
