import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { ItemPicture } from '../lists/ItemPicture';
import { Text } from '../Text';

type Props = { pictureUrl: string | null; name: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** A round picture over its name, for grids and strips. */
export function PictureTile({ pictureUrl, name, onPress, style }: Props) {
  return (
    <Press onPress={onPress} feedback="dim" style={[styles.tile, style]}>
      <ItemPicture pictureUrl={pictureUrl} />
      <Text font="Gilroy-SemiBold" size="xs" align="center">
        {name}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: space(2), minHeight: 120, paddingTop: 10 },
});
