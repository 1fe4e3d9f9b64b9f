/*
 * Tells that the answers matched no earlier account, and takes the person on without it.
 * Continuing asks the operator about a subscription first: a yes opens the sheet, and a no or
 * silence goes straight to `leave`. From the sheet the person keeps the subscription, or moves to
 * the question and ends it through `optOut`. Both overlays hang on the one `open` state, so they
 * can't be asked for together. The three actions do their waiting first and hand back the change
 * of screen as a function.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { Colors } from '../../../assets/colors';
import { failedLegacyAccount } from '../../../assets/images/images';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { ResultPage } from '../../../components/layout/ResultPage';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { PlainScreen } from '../../../components/PlainScreen';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { logEvent } from '../../../services/AnalyticsLogger';
import { settings } from '../../../services/settings';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import { hasAccount, tellFailure } from '../toMigrate';
import { useSwipeBack } from '../useSwipeBack';
import { CancelSubscriptionModal } from './CancelSubscriptionModal';
import { giveUp } from './giveUp';
import { HasVasSubscriptionContent } from './HasVasSubscriptionContent';
import { checkHasOrbinaVASSubscription, OptOutVASSubcripton } from './operator';

const askToStop = () => LegacyMigrationStore.setStopMigrationModa(true);

/**
 * `giveUp` takes the number apart, so there must be an object even when the store holds none. The
 * country code is text here; `giveUp` turns '63' into 63 for the backend.
 */
const numberToMigrate = () => LegacyMigrationStore.store.mobileNumber ?? { countryCode: '63', number: '' };

/** The answers fit no earlier account: back to the questions, or on without it. */
export function FailedUserLegacyAccount() {
  const navigation = useNavigation();
  // Undefined means that neither overlay is open.
  const [open, setOpen] = useState<'sheet' | 'question'>();

  useEffect(() => {
    void logEvent('account_migration_security_failed', { event_definition: 'wrong response provided for migration security questions' });
  }, []);

  /** The way on without the earlier account. */
  async function leave() {
    // Read once, before `giveUp` writes to the store, so that the backend and the registration
    // page get the same number.
    const mobileNumber = numberToMigrate();
    const next = await giveUp(mobileNumber);
    // Reached only when `giveUp` has finished. If it throws, nothing here runs: `onFailure` closes
    // the overlay and the person stays on this page.
    return () => {
      setOpen(undefined);
      if (next === 'Registration') navigation.navigate('Registration', { mobileNumber });
      else resetTo('LoginMain', 'LoginQuick');
    };
  }

  const onFailure = (failure: unknown) => {
    setOpen(undefined);
    tellFailure(failure);
  };
  const goOn = useAction(leave, { onFailure });

  const check = useAction(
    async () => {
      // What the operator doesn't tell counts as none.
      const isSubscribed = await checkHasOrbinaVASSubscription(numberToMigrate());
      // Both branches resolve to a function: one opens the sheet, the other is what `leave` gives
      // after giving up. A person without a subscription thus goes on in the same run, with no
      // second press.
      return isSubscribed ? () => setOpen('sheet') : leave();
    },
    { onFailure },
  );

  const optOut = useAction(
    async () => {
      setOpen(undefined);
      // Only a confirmed end leads on at once. On false the overlays are already closed, so the
      // alert has to offer both ways: back to the sheet, or on through `goOn` with the
      // subscription possibly still running.
      if (await OptOutVASSubcripton(numberToMigrate())) return leave();
      return () =>
        showAlert({
          title: 'Your subscription may still be running',
          message: 'Orbina did not confirm that it has ended, and may go on billing it.',
          buttons: [
            { text: 'Choose again', onPress: () => setOpen('sheet') },
            { text: 'Continue anyway', onPress: () => void goOn.run() },
          ],
        });
    },
    { onFailure },
  );

  useSwipeBack();

  // The sheet reports index -1 once it is closed, and that also happens when the question takes
  // its place. `onChange` therefore clears the state only while it is still 'sheet'; without that
  // test the late report would turn 'question' into undefined and close the dialog just opened.
  return (
    <PlainScreen>
      <ResultPage
        left={<BackOrCloseButton onPress={askToStop} />}
        picture={failedLegacyAccount}
        pictureSize={110}
        title="We cannot find your account"
        text={
          <>
            The answers provided to the security questions did not match the information of the legacy account. If you wish to register as a
            new user, please create a new account.{'\n\n'}Should you require assistance with your account, you may reach out to{' '}
            <Text size="md" color={Colors.primary}>
              {settings.SUPPORT_EMAIL}
            </Text>{' '}
            with your concern.
          </>
        }
        buttons={[
          { label: hasAccount() ? 'Continue without migration' : 'Create a new account', onPress: check.run, loading: check.busy },
          { label: 'Back to security question', plain: true, onPress: navigation.goBack },
        ]}
      />
      <BottomSheetModalWithBackDrop
        open={open === 'sheet'}
        snapPoints={[510]}
        onChange={(index) => index === -1 && setOpen((now) => (now === 'sheet' ? undefined : now))}
        label="Active subscription via Orbina"
      >
        <HasVasSubscriptionContent
          onDismiss={() => setOpen(undefined)}
          onContinueSubscription={goOn.run}
          onCancelSubscription={() => setOpen('question')}
        />
      </BottomSheetModalWithBackDrop>
      <CancelSubscriptionModal
        open={open === 'question'}
        setOpen={() => setOpen(undefined)}
        onCancelSubscription={optOut.run}
        onGoBack={() => setOpen('sheet')}
      />
    </PlainScreen>
  );
}
