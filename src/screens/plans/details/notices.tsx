/*
 * Holds the three dialogs that can come between the subscribe button and the checkout. Whether
 * they are open is decided by the parent, which passes a flag and callbacks, so the dialogs report
 * a choice and don't close themselves. The exception is the "coming soon" dialog inside
 * UpgradeDownGrade, whose state lives here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { CloseButtonFilled } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { dim } from '../../../components/overlays/Centered';
import { CenterModal } from '../../../components/overlays/CenterModal';
import { ComingSoon } from '../../../components/overlays/ComingSoon';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';
import type { HeldPlan, SubscriptionPlan } from '../../../graphql/AccountQueries';
import { cadence, per, planPrice, pricedPeriod } from '../../../services/plans/planPrice';
import { numberFormat } from '../../../utils/CommonUtils';
import { asWritten, peso } from '../../../utils/money';

/** The person holds the plan already. */
export const SameSubscriptionToSubscribeModal = ({ open, onClose }: { open: boolean; onClose: () => void }) => (
  <DialogCard
    open={open}
    onClose={onClose}
    cross
    picture={CloseButtonFilled}
    pictureSize={68}
    title="You are already subscribed to this plan."
    buttons={[{ label: 'Okay', onPress: onClose }]}
  />
);

/**
 * Given as setShow where a dialog must not be able to hide itself. It stands outside the
 * components, so it is the same function on every render.
 */
const nothing = () => {};

/**
 * `next` goes on with the purchase and `cancel` gives it up; the parent has to lower `open` in
 * both cases.
 */
type First = { plan: SubscriptionPlan; open: boolean; cancel: () => void; next: () => void };

/** What the first bill and the later ones come to. */
export function DiscountModal({ plan, open, cancel, next }: First) {
  // `price` is the first bill and `recurring` the later ones: with 400 and 500, the text names 400
  // for the 1st month and 500 for those after it.
  const { price, recurring } = planPrice(plan);
  // The spaces around the amounts sit inside the bold texts. JSX drops a line break together with
  // its indentation, so without them the words and the amounts would run together.
  const content = (
    <View style={styles.card}>
      <Text size="md" align="center">
        You will be charged<Text font="Gilroy-Bold" size="md"> {peso(price)} </Text>for the 1st month. Succeeding months will be full amout of
        <Text font="Gilroy-Bold" size="md"> {peso(recurring)} </Text>
      </Text>
      <ActionButtons
        sideBySide
        actions={[
          { label: 'Cancel', plain: true, onPress: cancel },
          { label: 'Okay', onPress: next },
        ]}
      />
    </View>
  );
  // The backdrop is off and setShow does nothing, which leaves the two buttons as the ways to
  // answer.
  return <CenterModal show={open} setShow={nothing} backdropClose={false} content={content} />;
}

/**
 * `plan` is what the person holds and may be undefined, as the parent renders this dialog before
 * it knows of any; `newPlan` is the one on the screen.
 */
type Change = { visible: boolean; close: () => void; plan: HeldPlan | undefined; newPlan: SubscriptionPlan };

/** What would change for somebody who holds another plan. Plans aren't changed in the app yet. */
export function UpgradeDownGrade({ visible, close, plan, newPlan }: Change) {
  const [isSoon, setIsSoon] = useState(false);
  const current = plan?.subscriptionPlan;
  // The sentence about the present payment needs a next date, so it is also left out when no plan
  // is held. For the new plan, the period follows just if there is a tariff value: null and
  // undefined both drop it, while 0 keeps it.
  const content = (
    <View style={[styles.card, styles.wide]}>
      {/* Without a next bill nothing is charged for it. */}
      {plan?.nextDate && (
        <Text align="center">
          Your {cadence(current?.recurringPeriod)} payment will change from
          <Text font="Gilroy-Bold">{` ${asWritten('₱ ', current?.recurringTariffs?.value)}${per(current ? pricedPeriod(current) : '')} `}</Text>to:
        </Text>
      )}
      <Text role="heading" font="Gilroy-Bold" size="3xl" align="center" style={styles.price}>
        {`${asWritten('₱', numberFormat(newPlan.recurringTariffs?.value))}${newPlan.recurringTariffs?.value == null ? '' : per(cadence(newPlan.recurringPeriod), '/ ')}`}
      </Text>
      <Text font="Gilroy-Bold" align="center">
        {newPlan.name} Subscription plan
      </Text>
      <Text size="xs" color={Colors.secondaryBlack} align="center">
        Your new billing due date will be the date of your latest subscription change.
      </Text>
      <Text align="center">Plans can’t be changed in the app yet: to take this one, your present plan has to end first.</Text>
      <ActionButtons
        sideBySide
        actions={[
          { label: 'Cancel', plain: true, part: 2, onPress: close },
          { label: 'Okay, I understand', part: 3, onPress: () => setIsSoon(true) },
        ]}
      />
    </View>
  );
  // The two dialogs are siblings, so the second isn't part of the first one's content and has its
  // own visibility.
  return (
    <>
      <CenterModal show={visible} setShow={nothing} backdropClose={false} width="94%" dimColor={dim.blue} content={content} />
      <ComingSoon visible={isSoon} setVisible={setIsSoon} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: space(4), padding: space(4) },
  // Both labels fit one line on a narrow phone.
  wide: { paddingHorizontal: 0 },
  price: { paddingBottom: space(3), borderBottomWidth: 1, borderColor: Colors.lighterGray },
});
