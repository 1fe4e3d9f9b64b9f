/*
 * Sets two nodes side by side in a full-width row. Only the left one gets a box that may shrink,
 * so a long left side gives way before it pushes the right one out.
 */
import { memo, type ReactNode } from 'react';
import { View, type FlexStyle, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  Left?: ReactNode;
  Right?: ReactNode;
  justifyContent?: FlexStyle['justifyContent'];
  alignItems?: FlexStyle['alignItems'];
  style?: StyleProp<ViewStyle>;
};

/** Two things at the two ends of a row. */
export const LeftRight = memo(function LeftRight({ Left, Right, justifyContent = 'space-between', alignItems = 'center', style }: Props) {
  return (
    <View style={[{ flexDirection: 'row', width: '100%', justifyContent, alignItems }, style]}>
      <View style={{ flexDirection: 'row', flexShrink: 1, alignItems }}>{Left}</View>
      {Right}
    </View>
  );
});
