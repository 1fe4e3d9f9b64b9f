/*
 * Draws the landing page as a header over a scrolling column of service sections, and puts a sheet
 * of reminders before the two ways to a doctor. A tap on either way stores where to go and
 * presents the sheet; the button in the sheet closes it, logs the choice and navigates. The
 * profile feeds the greeting and the attribution, and the delivery state is read here and handed
 * to the two sections that need it. The first render leaves out the lower sections, and a deferred
 * one adds them.
 */
import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { SearchInput } from '../../components/inputs/SearchInput';
import { FormScroll } from '../../components/layout/FormScroll';
import { BottomSheetModalWithBackDrop } from '../../components/overlays/BottomSheetModalWithBackDrop';
import type { SheetHandle } from '../../components/overlays/sheetProps';
import { Text } from '../../components/Text';
import { useScreen } from '../../components/useScreen';
import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { attribution } from '../../platform/attribution';
import { logEvent } from '../../services/AnalyticsLogger';
import { useAskedAhead } from '../../services/askedAhead';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { useUntilKnown } from '../../services/live/useUntilKnown';
import { useDefaultLocation } from '../../services/useDefaultLocation';
import { EnterpriseLeadsBanner } from './banners/EnterpriseLeadsBanner';
import { FastPass } from './banners/FastPass';
import { MentalHealthBanner } from './banners/MentalHealthBanner';
import { NeedToTalkToADoctor } from './banners/NeedToTalkToADoctor';
import { ClaimVoucher } from './claim/ClaimVoucher';
import { WhatNew } from './forYou/WhatNew';
import { generateGreetings } from './greeting';
import { HomeHeader } from './HomeHeader';
import { PharmacyAtHome } from './PharmacyAtHome';
import { Reminders } from './Reminders';
import { OtherServices } from './services/OtherServices';
import { ServicesHomeScreen } from './services/ServicesHomeScreen';
import { TalkToOurDoctor } from './services/TalkToOurDoctor';
import { useBegunPurchases } from './useBegunPurchases';

/**
 * These names are also route names, because proceed passes them to navigate as they are. A new one
 * needs a route and an entry in targets.
 */
type Target = 'Consultation' | 'OnDemand';

/**
 * The Record type demands an entry for each target. The event is logged when the reminders are
 * confirmed, so a sheet that is closed without going on logs nothing here.
 */
const targets: Record<Target, [event: string, definition: string]> = {
  Consultation: ['home_consultation_top', 'Consultation top link in home screen tapped'],
  OnDemand: ['home_talk_to_a_doctor_top', 'Talk to a Doctor top link in home screen tapped'],
};

/** The first page after the sign-in: every service in one tap. */
export function Home() {
  const navigation = useNavigation();
  const fetchPolicy = useAskedAhead(FETCH_USER_DATA_V2, {}, 'cache-and-network');
  const profile = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy });
  useUntilKnown(profile);
  // Both stay undefined until a profile is there. The greeting then ends without a comma and a
  // name, and attribution is not told of a user.
  const { _id: userId, nickname } = profile.data?.fetchUserDataV2 ?? {};
  // Read once for all sections.
  const delivery = useDefaultLocation();
  // The sheet is opened and closed by calls on this handle, not by a visible flag in the state.
  const sheet = useRef<SheetHandle>(null);
  // Bridges the time between the tap and the confirmation. The first value is only a filler, since
  // remind sets the real one before the sheet opens.
  const [target, setTarget] = useState<Target>('Consultation');
  // What lies below the first screenful is drawn once that shows.
  const isWhole = useDeferredValue(true, false);
  useScreen();
  useBegunPurchases();
  // Depends on the id alone, so fresh profile data with the same id does not set the user again.
  useEffect(() => {
    if (userId) attribution.setUser(userId);
  }, [userId]);

  // Both doctor buttons come through here, so neither can skip the reminders.
  function remind(next: Target) {
    setTarget(next);
    sheet.current?.present();
  }

  // Dismisses the sheet before it navigates, because Home stays mounted below the next page and
  // would otherwise still show the sheet on return.
  function proceed() {
    sheet.current?.dismiss();
    // After a tap on TalkToOurDoctor the target is OnDemand, so this gives
    // home_talk_to_a_doctor_top and the next page is OnDemand.
    const [event, definition] = targets[target];
    logEvent(event, { event_definition: definition });
    navigation.navigate(target);
  }

  // The search field on this page acts as a button: no text is kept here, and a tap leads to
  // Search.
  function search() {
    logEvent('home_search_button', { event_definition: 'Home screen search button tapped' });
    navigation.navigate('Search');
  }

  return (
    <BaseScreen enableInactivity>
      <HomeHeader />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <FormScroll bounces contentContainerStyle={styles.content}>
          <View style={styles.top}>
            <View>
              <Text role="heading" font="DIN-Next-LT-Arabic-Bold" size="2xl" color={greys['warmGray.500']} numberOfLines={1} adjustsFontSizeToFit style={styles.greeting}>
                {generateGreetings(new Date().getHours()) + (nickname ? `, ${nickname}` : '')}
              </Text>
              <Text size="xs" color={Colors.secondaryBlack}>
                Start your health and wellness journey today
              </Text>
            </View>
            <SearchInput actAs="rounded" onPress={search} />
            <View style={styles.services}>
              <TalkToOurDoctor onPress={() => remind('OnDemand')} />
              <ServicesHomeScreen delivery={delivery} onConsultation={() => remind('Consultation')} />
            </View>
          </View>
          <OtherServices />
          <NeedToTalkToADoctor />
          {isWhole && (
            <>
              <MentalHealthBanner />
              <Divider />
              <FastPass />
              <Divider />
              <WhatNew />
              <Divider />
              <PharmacyAtHome delivery={delivery} />
              <Divider />
              <EnterpriseLeadsBanner />
              <Divider />
              <ClaimVoucher />
            </>
          )}
        </FormScroll>
      </KeyboardAvoidingView>
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={['80%']} label="Before you proceed here are some reminders">
        <Reminders onPress={proceed} />
      </BottomSheetModalWithBackDrop>
    </BaseScreen>
  );
}

const Divider = () => <View style={styles.divider} />;

/**
 * content sets no side padding, so the dividers are not inset by it; top sets its own, as sections
 * like PharmacyAtHome do. The gap of content also applies above and below each divider.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: space(6), paddingBottom: space(10) },
  top: { gap: space(5), paddingHorizontal: space(4), paddingTop: space(3) },
  greeting: { letterSpacing: 0.6 },
  services: { flexDirection: 'row', justifyContent: 'space-between' },
  divider: { height: 8, backgroundColor: Colors.lightGrayer },
});
