/*
 * A heading row with the title on the left and, if there is link text, a pressable link on the
 * right.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Text } from '../../../components/Text';
import { lineSlop } from '../../../utils/hitSlop';

/**
 * Without `link`, or with an empty one, the pressable part is left out and `onPress` can't be
 * reached; callers use that to hide the way to the whole list when there is no more to see.
 */
type Props = { title?: string; link?: string; onPress: () => void };

/** Heads a part of the results; the link leads to all of them. */
export function SeeAll({ title, link, onPress }: Props) {
  return (
    <View style={styles.row}>
      <Text role="heading" font="DIN-Next-LT-Arabic-Bold" size="lg" color="#293845">
        {title}
      </Text>
      {link && (
        <Press onPress={onPress} feedback="dim" hitSlop={lineSlop}>
          <Text font="DIN-Next-LT-Arabic-Bold" size="md" color={Colors.primary}>
            {link}
          </Text>
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: space(2) } });
