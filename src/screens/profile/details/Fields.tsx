/*
 * Renders one labelled value of the profile, either plain or with an "Update" press beside it.
 * `FieldsAccount` wraps `Fields` and passes on everything but `onPress`, so both look the same
 * while loading and afterwards.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { verified } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { lineSlop } from '../../../utils/hitSlop';

type Props = {
  /**
   * Used as the visible label and, in `FieldsAccount`, within the spoken name of the press, such
   * as "Update MPIN". That keeps several "Update" presses on one page apart for screen readers.
   */
  placeHolder: string;
  value?: string | null;
  loading: boolean;
  /** Shows a check mark behind the value. */
  isActive?: boolean;
  /** A line in need of attention under the value. */
  inlineInfo?: string;
};

/** A label with its value. */
export function Fields({ placeHolder, value, loading, isActive = false, inlineInfo }: Props) {
  // The placeholder replaces the label, check mark and extra line as well, so no half-filled field
  // shows.
  if (loading) return <Shimmer width={250} height={20} />;
  return (
    <View style={styles.field}>
      <Text size="sm" color={greys['gray.500']}>
        {placeHolder}
      </Text>
      <View style={styles.value}>
        <Text size="md" color={Colors.black} style={styles.shrink}>
          {value}
        </Text>
        {isActive && <Picture source={verified} width={14} height={14} label="Verified" />}
      </View>
      {inlineInfo && (
        <Text size="xs" color={Colors.orange}>
          {inlineInfo}
        </Text>
      )}
    </View>
  );
}

/** A value of the account with the way to change it. */
export function FieldsAccount({ onPress, ...field }: Props & { onPress?: () => void }) {
  // The press needs a handler and a loaded value: a field without `onPress` is read-only, and none
  // can be updated while it loads.
  return (
    <View style={styles.row}>
      <View style={styles.shrink}>
        <Fields {...field} />
      </View>
      {onPress && !field.loading && (
        <Press aria-label={`Update ${field.placeHolder}`} feedback="dim" hitSlop={lineSlop} onPress={onPress}>
          <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
            Update
          </Text>
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 2 },
  value: { flexDirection: 'row', alignItems: 'center', gap: space(1.5) },
  // A long address breaks.
  shrink: { flexShrink: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(3) },
});
