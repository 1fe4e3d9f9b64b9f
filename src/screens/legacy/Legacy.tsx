/*
 * Opens the migration: it explains what will be moved, and leads on to the security questions or
 * to the question whether to stop. The mobile number comes in as a route param and is put into
 * `LegacyMigrationStore` on Continue, for the steps that follow. Stopping goes through the same
 * store: the buttons here raise a flag, and `StopAccountMigration`, mounted at the top of the
 * page, shows the dialog and does the leaving.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { legacyApp } from '../../assets/images/images';
import { greys, space } from '../../assets/tokens';
import { BackOrCloseButton } from '../../components/buttons/BackOrCloseButton';
import { NextButton } from '../../components/buttons/NextButton';
import { TouchButton } from '../../components/buttons/TouchButton';
import { PageFoot } from '../../components/layout/PageFoot';
import { Picture } from '../../components/Picture';
import { PlainScreen } from '../../components/PlainScreen';
import { Text } from '../../components/Text';
import { logEvent } from '../../services/AnalyticsLogger';
import { LegacyMigrationStore } from '../../stores/LegacyMigrationStore';
import type { LegacyScreens } from './routes';
import { StopAccountMigration } from './StopAccountMigration';

/**
 * Shared by the arrow at the top and the lower button at the foot, so neither leaves the page
 * without asking. It needs nothing from the component and so stands outside it.
 */
const askToStop = () => LegacyMigrationStore.setStopMigrationModa(true);

/** Tells a user of the earlier app what the migration brings along. */
export function Legacy() {
  const navigation = useNavigation();
  // There is no fallback for missing params, unlike in UpdateUserMPIN: whoever opens 'Main' has to
  // pass the number.
  const { mobileNumber } = useRoute<RouteProp<LegacyScreens, 'Main'>>().params;

  // The empty list ties the event to the mounting of the page. Coming back from a later step
  // doesn't log it again, as the page stays mounted below that step.
  useEffect(() => {
    void logEvent('account_migration_start', { event_definition: 'matching account detected in VLR legacy' });
  }, []);

  function onContinue() {
    // Stored before moving on, so the next screen finds the number from its first render. It isn't
    // passed along as a param.
    LegacyMigrationStore.setMobileNumber(mobileNumber);
    navigation.navigate('Legacy', { screen: 'SecurityQuestionBirthdate' });
  }

  // The scrolling part takes all the height between head and foot, which keeps both buttons in
  // view on a small screen.
  return (
    <PlainScreen>
      <StopAccountMigration />
      <View style={styles.top}>
        <View style={styles.back}>
          <BackOrCloseButton onPress={askToStop} />
        </View>
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          Let&apos;s migrate your account
        </Text>
        <Text size="md" color={greys['gray.500']}>
          In order to provide a seamless transition to the new SuperApp, you will be asked to answer some security questions for us
          to validate your identity.
        </Text>
      </View>
      <ScrollView style={{ flex: 1 }} contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Picture source={legacyApp} width={55} height={55} />
          <View style={styles.texts}>
            <Text font="Gilroy-Bold" size="md">
              VeloraMD Legacy
            </Text>
            <Text color={greys['gray.500']}>We will migrate your subscriptions, entitlements, dependents, &amp; medical records</Text>
          </View>
        </View>
      </ScrollView>
      <PageFoot>
        <NextButton title="Continue" onPress={onContinue} />
        <TouchButton title="Don't migrate my account" onPress={askToStop} />
      </PageFoot>
    </PlainScreen>
  );
}

const styles = StyleSheet.create({
  top: { gap: space(2), paddingHorizontal: space(6), paddingTop: space(2) },
  back: { alignSelf: 'flex-start', marginBottom: space(2) },
  content: { padding: space(6) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(4),
    padding: space(4),
    borderRadius: 16,
    borderWidth: 1,
    borderColor: Colors.lighterGray,
  },
  texts: { flex: 1, gap: space(1) },
});
