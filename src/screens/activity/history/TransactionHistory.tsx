/*
 * Switches between past consultations and past orders with the same tabs as the activities screen.
 * Only the chosen list is mounted, so coming back to a tab mounts its list anew and loses what it
 * held in its own state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { TabButton } from '../../../components/lists/TabButton';
import { activityTabs } from '../activityTabs';
import { OrdersHistoryTab } from './OrdersHistoryTab';
import { TransactionHistoryContainer } from './TransactionHistoryContainer';

/** What the person has had: consultations, and medicines. */
export function TransactionHistory() {
  // The type is drawn from activityTabs, so a new tab value is accepted here without a change. The
  // screen reads no params and opens on consultations; any value but "Order" shows them too.
  const [selected, setSelected] = useState<(typeof activityTabs)[number]['value']>('Consultation');
  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Transaction history" right={<ConciergeButton size="8" />} />
      <View style={styles.tabs}>
        <TabButton tabs={activityTabs} selected={selected} onPress={setSelected} />
      </View>
      {selected === 'Order' ? <OrdersHistoryTab /> : <TransactionHistoryContainer />}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({ tabs: { paddingHorizontal: space(5), paddingBottom: space(3) } });
