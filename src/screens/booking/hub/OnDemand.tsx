/*
 * Gathers the ways to a doctor on one page and decides what a tap on each banner does. Prices come
 * in two requests, one for ordinary consultations and one for the fast pass, so either part can
 * appear while the other still loads. The first result feeds both the top banner and the sheet
 * that it opens. Guests are sent to the login before they reach the sheet or the fast pass form.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { MentalHealthInfo } from '../../../components/consultations/MentalHealthInfo';
import { SpecializationContainer } from '../../../components/doctors/SpecializationContainer';
import { Container } from '../../../components/layout/Container';
import { Shimmer } from '../../../components/lists/Shimmer';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { toConsultService, useGpPrices } from '../../../services/consultations/gpPrices';
import { UserStatusStore } from '../../../stores/UserStatusStore';
import { isFastPass } from '../../../utils/CommonUtils';
import { EventService } from '../../../utils/enumerations';
import { DoctorIsInBanner } from './DoctorIsInBanner';
import { DoctorIsInBottomModal } from './DoctorIsInBottomModal';
import { FAST_PASS_HEIGHT, FastPassBanner } from './FastPassBanner';
import { Header } from './Header';
import { MentalHealth } from './MentalHealth';

/** Every way to a doctor at this moment. */
export function OnDemand() {
  useScreen();
  const navigation = useNavigation();
  // Matches the handle that the sheet exposes, which can be presented from here but closes itself.
  const sheet = useRef<Pick<SheetHandle, 'present'>>(null);
  const [showsMentalHealth, setShowsMentalHealth] = useState(false);
  const now = useGpPrices('CONSULT_NOW');
  const fast = useGpPrices('FASTPASS');
  // The fast pass is ruled out by room type, so its amount can't end up on the ordinary banner.
  // Without a match the banner shows no amount.
  const video = now.prices?.find(({ type, roomType }) => type === EventService.ON_DEMAND_VIDEO_GP && !isFastPass(roomType));
  const fastPass = fast.prices?.find(({ roomType }) => isFastPass(roomType));

  function showDoctorIsIn() {
    // Read at the tap and not during render, so the current status counts. Returning here also
    // keeps guests out of the log entry below.
    if (UserStatusStore.store.isGuest) return navigation.navigate('LoginMain');
    void logEventWithDefaultKey('ondemand_gp_select', 'clicked Doctor is In banner');
    sheet.current?.present();
  }

  // Takes the price as an argument because the banner exists only once one is found; that spares a
  // null check here.
  function proceedToFastPass(price: NonNullable<typeof fastPass>) {
    // Comes before the guest check, so a guest's tap is logged too, unlike in showDoctorIsIn.
    void logEventWithDefaultKey('ondemand_fastpass_select', 'clicked On Fastpass Banner');
    if (UserStatusStore.store.isGuest) return navigation.navigate('LoginMain');
    // The type stands after the spread and so replaces the one from toConsultService: a fast pass
    // is booked as a video call with a general practitioner.
    const service = { ...toConsultService(price, 'FASTPASS'), type: EventService.ON_DEMAND_VIDEO_GP };
    navigation.navigate('ChiefComplaint', { service, roomCode: price.roomType ?? '', usageId: price.usageId });
  }

  function showMentalHealth() {
    void logEventWithDefaultKey('ondemand_mentalhealth_select', 'clicked On Mental Health Banner');
    // The info modal gets this state together with its setter, so it can close itself.
    setShowsMentalHealth(true);
  }

  // While the fast pass loads, a placeholder of the banner's height holds its place; if none is
  // offered, both are gone and the page closes up.
  return (
    <BaseScreen enableInactivity>
      <Header showBackButton setTitle="On demand consultation" hideCart showSearch showConciergeButtonOnly />
      <Container>
        <View style={styles.page}>
          <DoctorIsInBanner amount={video?.amount} isLoading={now.loading} onPress={showDoctorIsIn} />
          {fastPass && <FastPassBanner fastPassData={fastPass} onPress={() => proceedToFastPass(fastPass)} />}
          {fast.loading && <Shimmer height={FAST_PASS_HEIGHT} radius={16} />}
          <View style={styles.line} />
          <MentalHealth onPress={showMentalHealth} />
          <View>
            <Text role="heading" font="Gilroy-Bold" size="lg">
              Available now specialist
            </Text>
            <SpecializationContainer type="list" onDemand />
          </View>
        </View>
      </Container>
      <DoctorIsInBottomModal ref={sheet} {...now} />
      <MentalHealthInfo showModal={showsMentalHealth} setShowModal={setShowsMentalHealth} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: space(5), paddingTop: space(4) },
  line: { height: 0.5, backgroundColor: Colors.bgLightGray },
});
