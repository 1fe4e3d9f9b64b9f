/*
 * Shows the two notices about the beta, one for open and one for closed registrations. Each page
 * hands useBetaRedirect the state in which it no longer applies, so a change of
 * openBetaRegistration during a beta swaps one notice for the other through resetTo. Both build on
 * Notice from parts, which places the text above the buttons. From here the user goes on to
 * LoginMain or to the waitlist.
 */
import { useNavigation } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { weMissedBeta } from '../../../assets/images/images';
import { NextButton } from '../../../components/buttons/NextButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { outside } from '../../../platform/outside';
import { address, settings } from '../../../services/settings';
import { Entry, Notice } from './parts';
import { useBetaRedirect } from './useBetaRedirect';

/** Registrations are open: what a tester should know first. */
export function WeAreOpenBeta() {
  // The argument of useBetaRedirect names the state that ends this page: with appStatus
  // 'open-beta' and openBetaRegistration false, the hook compares false with false and resets to
  // WeMissYouBeta. With APP_ENV 'prod', or an appStatus that is no beta, the page stays.
  const navigation = useNavigation();
  useBetaRedirect('closed');
  // The address opened and the words shown for it are two settings, BETA_REPORT_FORM_URL and
  // BETA_REPORT_FORM_LINK_TEXT, so a new form means changing both. void drops the result: the
  // press does not wait for the form to open.
  const openForm = () => void outside.open(address('BETA_REPORT_FORM_URL'));

  return (
    <Notice onBack={navigation.goBack} buttons={<NextButton title="Continue" onPress={() => resetTo('LoginMain')} />}>
      <Text role="heading" font="Gilroy-Bold" size="3xl" color={Colors.primary}>
        We are on Open Beta!
      </Text>
      <Entry
        title="How beta testing works"
        details="As part of the beta program, you will be able to use the app before it is fully released to the public. Your feedback and participation will be extremely important in making the experience better."
      />
      <Entry
        title={'Do you have existing\nVeloraMD subscriptions?'}
        details="If you availed of subscriptions prior to December 31, 2022, please be informed that you will not be able to use it in this beta app. Rest assured we will transfer all of your subscriptions to this app once we launch. Thank you for understanding."
      />
      <Text role="heading" font="Gilroy-Bold" size="xl" style={{ marginTop: 16 }}>
        Help us diagnose the app
      </Text>
      <Text color={Colors.secondaryBlack}>
        If you encounter any bugs while using this beta app, please report them by filling out the form at{' '}
        <Text role="link" color={Colors.primary} onPress={openForm}>
          {settings.BETA_REPORT_FORM_LINK_TEXT}
        </Text>{' '}
        . Users who submit between Jan. 28 - Feb. 24, 2023 can also get the chance to win P10,000! Let&apos;s help each other in making
        the app experience as great as possible.
      </Text>
    </Notice>
  );
}

/** Registrations are closed: the waitlist, or the sign-in for those who have an account. */
export function WeMissYouInBeta() {
  // The argument must be the opposite of the one in WeAreOpenBeta. With 'closed' the hook would
  // fire while registrations are closed and reset to the notice for that very state.
  const navigation = useNavigation();
  useBetaRedirect('open');
  // Both buttons use navigate and not resetTo, so this notice stays beneath and the back button of
  // JoinTheWaitList can return to it.
  return (
    <Notice
      centred
      onBack={navigation.goBack}
      buttons={
        <>
          <NextButton title="Sign up for waitlist" onPress={() => navigation.navigate('JoinTheWaitList')} />
          <TouchButton title="I am a registered user" onPress={() => navigation.navigate('LoginMain')} />
        </>
      }
    >
      <Picture source={weMissedBeta} width={104} height={104} />
      <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
        We missed you in Beta!
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        We have closed our registrations in the meantime to focus on launching the new and improved VeloraMD app.
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        In a few weeks, this app will update into the Super App and registrations will be fully open again!
      </Text>
      <Text color={Colors.secondaryBlack} align="center">
        Join the waitlist to get notifications on our launch and get first dibs on a better healthcare experience.
      </Text>
    </Notice>
  );
}
