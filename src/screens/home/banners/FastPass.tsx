/*
 * Offers a quick video consultation at its current price and leads to the page for the complaint.
 * useOffer supplies the offer, the loading state and the tap handler, while this component tells
 * it which price is meant, what to log and how to go on. The last step is open, which either
 * navigates with the chosen price or reports that the service is not available.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { fastPassIcon, fastPassModel } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { OnDemandGPPrice } from '../../../graphql/ConsultationQueries';
import { showAlert } from '../../../platform/alert';
import { logEvent } from '../../../services/AnalyticsLogger';
import { toConsultService } from '../../../services/consultations/gpPrices';
import { isFastPass } from '../../../utils/CommonUtils';
import { EventService } from '../../../utils/enumerations';
import { peso } from '../../../utils/money';
import { PriceButton } from './PriceButton';
import { SectionTitle } from './SectionTitle';
import { useOffer } from './useOffer';

/** A video consultation within minutes, or the money back. */
export const FastPass = memo(function FastPass() {
  const navigation = useNavigation();
  // open can be passed here although it stands further down, because function declarations are
  // hoisted. Until there is an offer its amount is undefined, and the label is trimmed so that no
  // space trails "Consult Now" if peso returns an empty text.
  const { offer, loading, press } = useOffer({
    service: 'FASTPASS',
    // Picks out the price by its room type alone.
    isIt: ({ roomType }) => isFastPass(roomType),
    event: ['home_banner_fastpass', 'FastPass banner in home screen tapped'],
    open,
  });

  // The price may be missing, so this function has to cover both outcomes of a tap.
  function open(price: OnDemandGPPrice | undefined) {
    // Logs the failure and tells the user, then returns, so the code below can count on a price.
    if (!price) {
      logEvent('on_demand_fastpass', { error_message: 'FastPass Service not available' });
      return showAlert({ title: 'Error', message: 'FastPass Service not available' });
    }
    // type stands after the spread and so wins over a type that toConsultService may have set.
    const service = { ...toConsultService(price, 'FASTPASS'), type: EventService.ON_DEMAND_VIDEO_GP };
    // A null roomType becomes undefined, so the page sees a missing room code and never null.
    return navigation.navigate('ChiefComplaint', { service, roomCode: price.roomType ?? undefined, usageId: price.usageId });
  }

  return (
    <View style={styles.section}>
      <SectionTitle
        title={
          <>
            Talk to a doctor in
            <Text font="Gilroy-Bold" size="lg" color={Colors.primary}>
              {' 5 minutes or less'}
            </Text>
          </>
        }
        about="Fastest way to consult a doctor"
      />
      <View style={styles.card}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <Picture source={fastPassIcon} width={32} height={32} />
            <Text>Guaranteed video consult in less than 5 minutes or opt to get your money back</Text>
          </View>
          <Picture source={fastPassModel} width={110} height={120} />
        </View>
        <PriceButton loading={loading} label={`Consult Now ${peso(offer?.amount)}`.trim()} onPress={press} />
      </View>
    </View>
  );
});

/**
 * flex: 1 lets the text wrap in the space beside the 110 wide picture.
 */
const styles = StyleSheet.create({
  section: { gap: space(4), paddingHorizontal: space(4) },
  card: { gap: space(3), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1, gap: space(2) },
});
