/*
 * Shows the add-ons tab: a message when there is nothing, and below it a button that takes the
 * held plan along to the page for buying.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { NextButton } from '../../../components/buttons/NextButton';
import { ListMessage } from '../../../components/lists/ListMessage';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { TabFoot } from './TabFoot';

/** Credits beside the plan's own. None are listed here yet, only the way to them. */
export function AddOns({ currentPlan }: { currentPlan?: HeldPlan }) {
  const navigation = useNavigation();
  const needed = currentPlan?.subscriptionPlan?.prerequisitePlans;
  // A missing plan, a null list and an empty list all count as empty. With one entry or more the
  // message goes and the space stays blank.
  const isEmpty = !Array.isArray(needed) || needed.length === 0;
  return (
    <>
      <View style={styles.list}>{isEmpty && <ListMessage title="No add-ons yet" text="Your add-ons will appear here" />}</View>
      <TabFoot>
        <NextButton title="Buy Add-ons" onPress={() => navigation.navigate('AdditionalAddON', { plan: currentPlan })} />
      </TabFoot>
    </>
  );
}

/**
 * Takes the free height, which keeps the foot at the bottom even when the list draws nothing.
 */
const styles = StyleSheet.create({ list: { flex: 1 } });
