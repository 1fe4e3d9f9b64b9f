/*
 * Shows the chosen delivery address as one pressable row, with the notes for the rider below it.
 * Without an address the same row asks for one, and the notes are left out altogether. The notes
 * come from riderNote, which also fills the order's instruction, so the buyer reads the very text
 * that is sent.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { location } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { PricedOrder } from '../../../graphql/pharmacyCheckoutQueries';
import { riderNote } from '../destination';

/**
 * Only the four fields shown here. details and driverNotes must both stay, since riderNote joins
 * them: 'Gate 2' with null notes reads 'Gate 2', and two empty ones give '', which brings up the
 * fallback text.
 */
type Address = Pick<NonNullable<PricedOrder['selectedAddress']>, 'name' | 'fullAddress' | 'details' | 'driverNotes'>;

/** Where the medicines go. */
export const DeliveryDetails = ({ address, onPress }: { address: Address | null; onPress: () => void }) => (
  <Section>
    <Press onPress={onPress} style={styles.row}>
      <Picture source={location} width={45} height={40} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="md">{address ? address.name : 'Where shall we deliver?'}</Text>
        <Text color={greys['gray.500']}>
          {address ? address.fullAddress : 'Please choose an address first.'}
        </Text>
      </View>
      <Icon name="chevronRight" size={20} />
    </Press>
    {address && (
      <Text size="xs" color={greys['gray.500']} style={styles.notes}>
        {riderNote(address) || 'No notes to driver added.'}
      </Text>
    )}
  </Section>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 44 },
  texts: { flex: 1, gap: 2 },
  // 50 high with one line.
  notes: { paddingVertical: 17, paddingHorizontal: space(3), borderRadius: radii.card, overflow: 'hidden', backgroundColor: Colors.lightGrayer },
});
