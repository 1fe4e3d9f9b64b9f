/*
 * Shows one held plan in two tabs and offers to change or leave it from a bottom sheet. The plan
 * lives in the route params, and coming back to the page replaces it there with a fresh copy,
 * which both tabs and the dialogs then receive. Leaving starts in the sheet and passes through
 * useLeaving, which is given both outcomes: a question to ask here, or the page where the fee is
 * paid.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Heading } from '../../../components/layout/Heading';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { MyTab } from '../../../components/lists/MyTab';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { PlainScreen } from '../../../components/PlainScreen';
import { useOnReturn } from '../../../components/useOnReturn';
import { useParams } from '../../../navigation/useParams';
import { readPlans } from '../../../services/plans/held';
import { LockInWarning } from '../leaving/LockInWarning';
import { useLeaving } from '../leaving/useLeaving';
import { WithoutTerminationFeeModal } from '../leaving/WithoutTerminationFeeModal';
import { AddOns } from './AddOns';
import { PlanActions } from './PlanActions';
import { TabSubscription } from './TabSubscription';

/** A plan that the person holds: what is left of it, and the ways to change or leave it. */
export function MySubscription() {
  const navigation = useNavigation();
  const { currentPlan } = useParams('MySubscription') ?? {};
  const sheet = useRef<SheetHandle>(null);
  // One value for both dialogs, so at most one of them can be open; undefined means neither.
  const [asking, setAsking] = useState<'free' | 'locked'>();
  // Used twice: useLeaving gets it, and the lock-in warning calls it once the person agrees to go
  // on.
  const payFee = () => navigation.navigate('UnSubscribePlan', { plan: currentPlan });
  // A card may have paid for it meanwhile.
  useOnReturn(async () => {
    // A failed read counts as an empty list, so nothing is found and the plan on screen stays as
    // it was. The same happens when the plan is no longer among those held.
    const now = (await readPlans().catch(() => [])).find(({ id }) => id === currentPlan?.id);
    // Writing to the params renders the page again with the new plan and keeps the route as the
    // single place where it is held.
    if (now) navigation.setParams({ currentPlan: now });
  });
  // Runs from the sheet's unsubscribe action, after the sheet has been told to close, so a
  // question doesn't compete with it.
  const { decide } = useLeaving(currentPlan, { ask: setAsking, payFee });

  /** The sheet would still lie open over this page when the person comes back. */
  const leaveSheet = (then: () => unknown) => () => {
    // Wraps an action for the sheet: the outer call only builds the handler, and the press first
    // dismisses the sheet and then runs the action. Its result is dropped, so the action has to
    // deal with its own failures.
    sheet.current?.dismiss();
    void then();
  };

  return (
    <PlainScreen>
      <View style={styles.head}>
        <ProfileHeader
          CustomLeft={
            <HeaderButton label="More" onPress={() => sheet.current?.present()}>
              <Icon name="ellipsis" size={24} />
            </HeaderButton>
          }
        />
        <Heading title="My Subscription" size="xl" />
      </View>
      <View style={styles.tabs}>
        <MyTab
          content={[
            { tabName: 'Subscription', tabBody: <TabSubscription currentPlan={currentPlan} /> },
            { tabName: 'Add-ons', tabBody: <AddOns currentPlan={currentPlan} /> },
          ]}
        />
      </View>
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={[180]} label="My Subscription">
        <PlanActions onChange={leaveSheet(() => navigation.navigate('Subscriptions'))} onUnsubscribe={leaveSheet(decide)} />
      </BottomSheetModalWithBackDrop>
      <WithoutTerminationFeeModal show={asking === 'free'} setShow={() => setAsking(undefined)} currentPlan={currentPlan} />
      <LockInWarning
        open={asking === 'locked'}
        title="Your account is still within the lock-in period"
        text="If you proceed, all inclusions from your subscription will be revoked, and you will be charged with a corresponding pre-termination fee."
        onClose={() => setAsking(undefined)}
        onProceed={() => {
          // Closes the warning before moving on. This page stays mounted beneath the next one, and
          // the warning would otherwise still be open on return.
          setAsking(undefined);
          payFee();
        }}
      />
    </PlainScreen>
  );
}

const styles = StyleSheet.create({
  head: { gap: space(2), paddingHorizontal: space(5), paddingBottom: space(3) },
  tabs: { flex: 1, paddingHorizontal: space(5) },
});
