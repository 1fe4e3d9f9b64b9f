/*
 * Shows what will be moved from the earlier account, takes the consents and starts the move. Its
 * cards read the stores themselves, while consents are written straight to RegistrationStore,
 * where migrate() later picks them up. On "Confirm" the stored profile is checked first: an
 * incomplete one leads to the edit page, a complete one goes through migrate() and on to the
 * success page. Failures part in two, since a number that must be verified again needs a way back
 * to login and not a failure page.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { legacyApp } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { NextButton } from '../../../components/buttons/NextButton';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { FormScroll } from '../../../components/layout/FormScroll';
import { PageFoot } from '../../../components/layout/PageFoot';
import { RetrievingData } from '../../../components/layout/RetrievingData';
import { closeToasts, toastFailure } from '../../../components/overlays/toast';
import { Picture } from '../../../components/Picture';
import { PlainScreen } from '../../../components/PlainScreen';
import { profileSchema } from '../../../components/registration/profileRules';
import { TermsSentence } from '../../../components/TermsSentence';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { NotVerified } from '../../../services/auth/registrationRequest';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { errorText } from '../../../utils/errorText';
import { tellFailure } from '../toMigrate';
import { useSwipeBack } from '../useSwipeBack';
import { migrate } from './migrate';
import { PlanAndPackages } from './PlanAndPackages';
import { UserMigrationInfo } from './UserMigrationInfo';
import { YourDependents } from './YourDependents';

/**
 * Used both as the checkbox's label and as its visible text, so the two can't drift apart. Only
 * the visible one adds "(optional)".
 */
const OFFERS = 'Send me special offers and deals from VeloraMD';

/**
 * Tells whether the profile would pass the rules of the registration form. The earlier app may
 * have left fields out, so this can fail although the person typed nothing wrong.
 */
function isComplete(): boolean {
  // Read from the live store and not from a snapshot: this runs inside the press handler, where
  // the newest values count and no rendering depends on them.
  const { profile } = RegistrationStore.store;
  // The schema knows the repeated address as emailConfirm, while the store keeps it as email2.
  // Without this renaming the schema would find no confirmation, even where both addresses agree.
  return profileSchema.safeParse({ ...profile, emailConfirm: profile.email2 }).success;
}

/** What of the earlier account comes along. "Confirm" moves it. */
export function MigrationScreen() {
  const navigation = useNavigation();
  // The snapshot redraws the checkboxes after setConsent, and enables "Confirm" once
  // termsAndPolicy is given. offersAndDeals never holds the person back.
  const { offersAndDeals, termsAndPolicy } = useSnapshot(RegistrationStore.store.consent);
  // Serves two ways in: the link on the personal information card, and "Confirm" while the profile
  // is incomplete.
  const edit = () => navigation.navigate('Legacy', { screen: 'UpdateUserInfo' });

  // The action gives back a function that navigates instead of navigating itself, in both
  // outcomes. Its own spinner is off because the whole page gives way to RetrievingData while it
  // runs.
  const { run, busy } = useAction(
    async () => {
      // Must come before migrate(), which sends the profile as it stands and doesn't check it
      // against the schema.
      if (!isComplete()) return edit;
      closeToasts();
      // True where the number already had an account here, false where a new one was made. It has
      // to be kept from this call, as the success page gets it as a parameter.
      const isUpdating = await migrate();
      // Resets the navigation instead of pushing a page, so that going back doesn't lead to a
      // summary whose registration data migrate() has already cleared.
      return () => resetTo('LoginMain', { name: 'Legacy', params: { screen: 'SuccessMigration', params: { isUpdating } } });
    },
    {
      spinner: false,
      onFailure(failure) {
        // The alert from tellFailure offers the way to the login page, so neither the toast nor
        // the failure page follows.
        if (failure instanceof NotVerified) return tellFailure(failure);
        toastFailure('Failed to migrate');
        // The toast only says that it failed; the reason travels to the next page as text.
        navigation.navigate('Legacy', { screen: 'AccountFailedMigration', params: { reason: errorText(failure) } });
      },
    },
  );

  // Any value of busy other than false blocks the swipe, so the page can't be left halfway through
  // a move. The call stands above the early return because hooks must run in the same order on
  // every render.
  useSwipeBack(busy !== false);

  if (busy) return <RetrievingData title="Migrating your data please wait." />;
  return (
    <PlainScreen>
      <FormScroll contentContainerStyle={styles.content}>
        <BackOrCloseButton onPress={navigation.goBack} />
        <View style={styles.head}>
          <Picture source={legacyApp} width={120} height={120} />
          <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
            We will migrate the following
          </Text>
          <Text size="md" color={greys['gray.500']} align="center">
            The following details will be associated with your VeloraMD Super app account.
          </Text>
        </View>
        <UserMigrationInfo onEdit={edit} />
        <PlanAndPackages />
        <YourDependents />
        <View>
          <Text role="heading" aria-level={2} font="Gilroy-Bold" size="md">
            Consent
          </Text>
          <Checkbox checked={offersAndDeals} onChange={(given) => RegistrationStore.setConsent('offersAndDeals', given)} label={OFFERS}>
            <Text style={styles.offers}>
              {OFFERS} <Text color={greys['gray.500']}>(optional)</Text>
            </Text>
          </Checkbox>
          <View style={styles.terms}>
            <Checkbox
              checked={termsAndPolicy}
              onChange={(given) => RegistrationStore.setConsent('termsAndPolicy', given)}
              label="I agree to the Terms of use & Privacy Policy."
            >
              <TermsSentence />
            </Checkbox>
          </View>
        </View>
      </FormScroll>
      <PageFoot line>
        <NextButton title="Confirm" onPress={run} disabled={!termsAndPolicy} />
      </PageFoot>
    </PlainScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(5), paddingHorizontal: space(6), paddingTop: space(2), paddingBottom: space(6) },
  head: { alignItems: 'center', gap: space(2) },
  offers: { flex: 1 },
  terms: { marginTop: space(2), paddingHorizontal: space(3), borderRadius: radii.card, backgroundColor: Colors.bgLightBlue },
});
