/*
 * Offers a medical certificate with its price and a switch, and explains below when the cost is
 * given back. It keeps no state: the parent holds the choice and decides whether the offer is
 * shown.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { medCertIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Toggle } from '../../../components/inputs/Toggle';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/**
 * `price` is put behind the P just as it comes, so '150' reads P150; rounding or separators would
 * have to be done by the caller.
 */
type Props = { price: string; wanted: boolean; onChange: (wanted: boolean) => void };

export function MedCertEnabled({ price, wanted, onChange }: Props) {
  // The switch moves only when the parent passes the new `wanted` back after onChange. The
  // reminder's text is a string in braces because its leading space, after a line break, would
  // otherwise be dropped by JSX.
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Picture source={medCertIcon} width={40} height={40} />
        <View style={styles.texts}>
          <Text font="Gilroy-Bold" size="md">
            With Medical certificate
          </Text>
          <Text color={Colors.secondaryBlack}>
            Additional <Text font="Gilroy-Bold">{`P${price}`}</Text>
          </Text>
        </View>
        <Toggle label="With Medical certificate" value={wanted} onChange={onChange} color={Colors.primary} />
      </View>
      <Text size="xs" color={Colors.secondaryBlack}>
        <Text font="Gilroy-Bold" size="xs">
          REMINDER:
        </Text>
        {' Issuing the medical certificate would be at the doctor\'s discretion. If you are unable to receive a medical certificate, the cost of the certificate will be refunded to you.'}
      </Text>
    </View>
  );
}

/**
 * `texts` fills the row between picture and switch, so longer words wrap there and the switch
 * keeps its place at the right.
 */
const styles = StyleSheet.create({
  section: { gap: space(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1 },
});
