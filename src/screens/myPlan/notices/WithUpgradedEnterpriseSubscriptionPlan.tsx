/*
 * Tells of the loss of the voice calls and lets the person go on with or without them. Both
 * buttons open the same dialog, filled from `choices`; agreeing closes it and opens
 * `Subscriptions` with that choice's texts, refusing only closes it. One state says what is open,
 * the other which choice was asked about last. No plan is looked up, so the texts are the same for
 * everybody.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Colors } from '../../../assets/colors';
import { callPerks, ConciergeIcon } from '../../../assets/images/images';
import { NextButton } from '../../../components/buttons/NextButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { ComingSoon } from '../../../components/overlays/ComingSoon';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';
import { NoticePage, NoticeText } from './NoticePage';

const ABOUT = 'Explore our subscription plans for your convenience while keeping your unlimited voice call perks.';

/**
 * Keyed by the values of `last`. `plans` goes to `Subscriptions` unchanged as its params, so it
 * has the same keys that `EnterprisePerks` hands over.
 */
const choices = {
  keep: {
    title: 'Keep your voice call perks',
    no: 'Cancel',
    yes: 'Okay',
    plans: {
      title: 'Continue with your exclusive voice hotline consultation',
      subtitle: 'Choose a plan and keep your unlimited voice calls.',
    },
  },
  lose: {
    title: 'You will lose your unli voice call perks',
    question: 'Are you sure you want to proceed?',
    no: 'Cancel, Go back',
    yes: 'Yes, proceed',
    plans: {
      title: 'Continue without exclusive voice hotline consultation',
      subtitle: 'Subscribe to our bundled plans to get the best deals and freebies on our products and services.',
    },
  },
};

/** Says that an employer's plan has changed, and with it the voice calls. */
export function WithUpgradedEnterpriseSubscriptionPlan() {
  const navigation = useNavigation();
  const [open, setOpen] = useState<'keep' | 'lose' | 'soon'>();
  // Outlives `open`, so the dialog keeps its texts while it closes; `open` itself is then
  // `undefined` and would pick no choice. Starting at `keep` gives the closed dialog texts before
  // the first press.
  const [last, setLast] = useState<'keep' | 'lose'>('keep');
  // The written-out type makes `question` optional. Only `lose` has one, and without the type
  // TypeScript would refuse to read it from either choice.
  const choice: { title: string; question?: string; no: string; yes: string; plans: object } = choices[last];
  const close = () => setOpen(undefined);
  // Returns the press handler. React applies both updates in one render, so after `ask('lose')`
  // the dialog opens with the title of `lose` and not with the earlier one.
  const ask = (which: 'keep' | 'lose') => () => {
    setLast(which);
    setOpen(which);
  };

  function proceed() {
    // Clears the state before leaving, or the dialog would still be open on the notice when the
    // person comes back to it.
    close();
    navigation.navigate('Subscriptions', choice.plans);
  }

  return (
    <NoticePage
      page="With Upgraded Enterprise Subscription Plan"
      title="You will lose your unli voice call perks"
      buttons={
        <>
          <TouchButton title="Continue without my enterpise perks" bg={Colors.disabledPrimary} onPress={ask('lose')} />
          <NextButton title="I'd like to keep my voice call perks" onPress={ask('keep')} />
        </>
      }
    >
      <NoticeText>Subscribe to a new plan without your previous unlimited voice call perks.</NoticeText>
      <TouchButton
        title="Don’t know what to do? Talk to Tavi"
        icon={ConciergeIcon}
        bg={Colors.disabledPrimary}
        onPress={() => setOpen('soon')}
        style={{ alignSelf: 'stretch' }}
      />
      <ComingSoon visible={open === 'soon'} setVisible={close} />
      <DialogCard
        open={open === 'keep' || open === 'lose'}
        picture={callPerks}
        title={choice.title}
        text={ABOUT}
        sideBySide
        buttons={[
          { label: choice.no, plain: true, onPress: close },
          { label: choice.yes, onPress: proceed },
        ]}
      >
        {choice.question && <Text align="center">{choice.question}</Text>}
      </DialogCard>
    </NoticePage>
  );
}
