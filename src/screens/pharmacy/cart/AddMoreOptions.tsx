/*
 * Draws the card that leads from the cart back to the shop. A flag of its own decides whether the
 * offer under the title row is drawn, and the arrow flips it. The button passes its press to
 * useShopping and shows that hook's busy state as loading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { addMoreOpt } from '../../../assets/images/images';
import { greys, radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useShopping } from './useShopping';

/** Invites back to the shop; it folds. */
export function AddMoreOptions() {
  // It starts unfolded, and the choice lives only as long as the card is mounted: a card that is
  // taken away and drawn again is open once more.
  const [isOpen, setOpen] = useState(true);
  // Called outside the part that folds, so folding the card while run is under way doesn't lose
  // busy: unfolded again, the button still shows it.
  const { run, busy } = useShopping();
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <Text font="Gilroy-Bold" size="md">
            Need to add in more options?
          </Text>
          <Text color={greys['gray.500']}>Shop for more products now.</Text>
        </View>
        <Press aria-label={isOpen ? 'Fold' : 'Unfold'} aria-expanded={isOpen} hitSlop={10} feedback="dim" onPress={() => setOpen(!isOpen)}>
          <View style={isOpen && styles.down}>
            <Icon name="chevronRight" />
          </View>
        </Press>
      </View>
      {isOpen && (
        <View style={styles.offer}>
          <TouchButton title="Continue Shopping" onPress={run} loading={busy} bg={Colors.disabledPrimary} style={styles.button} />
          <Picture source={addMoreOpt} width={63} height={61} />
        </View>
      )}
    </View>
  );
}

/**
 * The icon points right; down turns it by 90 degrees clockwise, so it points down as long as the
 * offer is open.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'center', width: '90%', gap: space(3), margin: space(4), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  top: { flexDirection: 'row' },
  texts: { flex: 1, gap: 2 },
  down: { transform: [{ rotate: '90deg' }] },
  offer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { paddingHorizontal: space(5) },
});
