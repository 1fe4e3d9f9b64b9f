import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';

import { space, textSizes } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { pageMargin } from '../layout/Container';
import { ItemPicture } from '../lists/ItemPicture';
import { Text } from '../Text';

type Props = {
  pictureUrl: string | null;
  name: string;
  /** How many stand side by side. */
  columns: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Roughly, in parts of the size. */
const letterWidth = (letter: string) => (/[fijlrt]/.test(letter) ? 0.4 : /[mw]/i.test(letter) ? 0.95 : 0.62);
const wordWidth = (word: string) => Array.from(word, letterWidth).reduce((sum, width) => sum + width, 0);

/** A size at which the longest word stays whole. */
function useNameSize(name: string, columns: number): number {
  const room = (useWindowDimensions().width - 2 * pageMargin) / columns - 4;
  return Math.min(textSizes.xs, room / Math.max(...name.split(/[\s-]/).map(wordWidth)));
}

/** A round picture over its name, for grids and strips. */
export function PictureTile({ pictureUrl, name, columns, onPress, style }: Props) {
  const size = useNameSize(name, columns);
  return (
    <Press onPress={onPress} feedback="dim" style={[styles.tile, style]}>
      <ItemPicture pictureUrl={pictureUrl} />
      <Text font="Gilroy-SemiBold" size={size} align="center">
        {name}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: space(2), minHeight: 120, paddingTop: 10 },
});
