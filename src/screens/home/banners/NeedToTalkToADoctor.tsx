/*
 * Shows a card on Home that offers a chat with a general physician right away, with its price on
 * the button. useOffer reads the prices, picks the one that passes isIt for the label, and on a
 * press hands its pick to open. From there the person goes on to ChiefComplaint with the service,
 * room and usage of that price, or reads an alert where there is none.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { veloraCareColored } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { OnDemandGPPrice } from '../../../graphql/ConsultationQueries';
import { showAlert } from '../../../platform/alert';
import { toConsultService } from '../../../services/consultations/gpPrices';
import { isFastPass } from '../../../utils/CommonUtils';
import { EventService } from '../../../utils/enumerations';
import { asWritten } from '../../../utils/money';
import { PriceButton } from './PriceButton';
import { useOffer } from './useOffer';

/** A chat with whoever is on duty. */
export const NeedToTalkToADoctor = memo(function NeedToTalkToADoctor() {
  const navigation = useNavigation();
  const { offer, loading, press } = useOffer({
    service: 'CONSULT_NOW',
    // Both parts must hold: a chat price whose room is a fast pass is passed over. The first price
    // that passes is taken, for the label as for the press.
    isIt: ({ roomType, type }) => !isFastPass(roomType) && type === EventService.ON_DEMAND_CHAT_GP,
    event: ['home_banner_consult_now', 'Need to talk to a doctor banner in home screen tapped'],
    open,
  });

  // Handed to useOffer above its own place in the code, which works because function declarations
  // are hoisted; a const arrow would throw there.
  function open(price: OnDemandGPPrice | undefined) {
    // Without a price there is no room or usage to go on with, so the press ends here.
    if (!price) return showAlert({ title: 'Error', message: 'Chat service not available' });
    return navigation.navigate('ChiefComplaint', { service: toConsultService(price, 'CONSULT_NOW'), roomCode: price.roomType ?? undefined, usageId: price.usageId });
  }

  return (
    <View style={styles.section}>
      <View style={styles.card}>
        <Picture source={veloraCareColored} width={120} height={32} />
        <Text role="heading" font="Gilroy-Bold" size="xl">
          Need to talk to a doctor?
        </Text>
        <Text color={Colors.secondaryBlack}>Consult with one of our general physicians immediately</Text>
        <PriceButton loading={loading} label={`Chat Now${asWritten(' ₱', offer?.amount)}`} onPress={press} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { padding: space(4), backgroundColor: '#EBF2FC' },
  card: { gap: space(3), padding: space(5), borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
});
