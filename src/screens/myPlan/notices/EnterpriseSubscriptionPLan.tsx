/*
 * Shows the notice of the approaching end and keeps one state that decides what lies over it: the
 * perks choice, the coming-soon box or nothing. The buttons set that state, and both overlays
 * clear it through `close`. The perks choice fetches the plan names itself and closes its layer
 * before it leads to the list of plans.
 */
import { useState } from 'react';

import { Colors } from '../../../assets/colors';
import { ConciergeIcon } from '../../../assets/images/images';
import { NextButton } from '../../../components/buttons/NextButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { ComingSoon } from '../../../components/overlays/ComingSoon';
import { Layer } from '../../../components/overlays/Layer';
import { PlainScreen } from '../../../components/PlainScreen';
import { EnterprisePerks } from './EnterprisePerks';
import { NoticePage, NoticeText } from './NoticePage';
import { usePlanNames } from './usePlanNames';

/** Says that an employer's plan ends in a month, and offers the ways to go on. */
export function EnterpriseSubscriptionPLan() {
  // One value for both overlays, so the two can't be open together; `undefined` means that neither
  // is.
  const [open, setOpen] = useState<'perks' | 'soon'>();
  const close = () => setOpen(undefined);
  return (
    <NoticePage
      page="Subscription Enterprise plan"
      title="Your Enterprise subscription plan is about to end"
      helpLine={false}
      onBack={useGoBack()}
      buttons={
        <>
          <TouchButton title="Don’t know what to do? Talk to Tavi" icon={ConciergeIcon} bg={Colors.disabledPrimary} onPress={() => setOpen('soon')} />
          <NextButton title="Continue with Enterprise perks" onPress={() => setOpen('perks')} />
        </>
      }
    >
      <NoticeText>Your subscription will expire in 1 month. Explore our new plans to continue our services.</NoticeText>
      <ComingSoon visible={open === 'soon'} setVisible={close} />
      <Layer open={open === 'perks'} onBack={close}>
        <ContinueEnterprisePerks close={close} />
      </Layer>
    </NoticePage>
  );
}

/** The choice over the notice, for the plan that was bought last. */
function ContinueEnterprisePerks({ close }: { close: () => void }) {
  // Undefined until the names are known, and `at(-1)` of an empty list is undefined too; either
  // way the badge falls back to its own label. With two plans in the list, the second one's name
  // shows.
  const plans = usePlanNames();
  return (
    <PlainScreen>
      <EnterprisePerks planName={plans?.at(-1)?.subscriptionPlan?.name} onClose={close} beforePlans={close} />
    </PlainScreen>
  );
}
