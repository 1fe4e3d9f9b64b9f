/*
 * Shows one of two lists under a pair of tabs, with a way to the transaction history at the foot.
 * The tab is local state that route params can set from outside, while taps change it in between.
 * Only the chosen list is mounted, so a switch ends the other one's queries and polling.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { TouchButton } from '../../components/buttons/TouchButton';
import { ConciergeButton } from '../../components/header/ConciergeButton';
import { PageFoot } from '../../components/layout/PageFoot';
import { TabButton } from '../../components/lists/TabButton';
import { Text } from '../../components/Text';
import { useParams } from '../../navigation/useParams';
import { activityTabs } from './activityTabs';
import { ActivitiesConsultationContainer } from './consultations/ActivitiesConsultationContainer';
import { OrdersTab } from './orders/OrdersTab';

/** What is under way: consultations, and medicines on their way. */
export function Activity() {
  const navigation = useNavigation();
  const params = useParams('Activity');
  const [selected, setSelected] = useState(params?.activeSelected ?? 'Consultation');
  // Each opening that names a list shows it.
  const [opened, setOpened] = useState(params);
  // Params are compared by reference, so a new params object counts as a new opening even if it
  // names the same list. Setting state while rendering makes React render again at once, without
  // first painting the old tab; setOpened makes the next comparison equal and so ends the loop. If
  // the person tapped Consultation and a link then opens the screen with activeSelected "Order",
  // Order shows.
  if (opened !== params) {
    setOpened(params);
    if (params?.activeSelected) setSelected(params.activeSelected);
  }

  return (
    <BaseScreen enableInactivity>
      <View style={styles.header}>
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          Activities
        </Text>
        <ConciergeButton size="8" />
      </View>
      <View style={styles.tabs}>
        <TabButton tabs={activityTabs} selected={selected} onPress={setSelected} />
      </View>
      <View style={styles.list}>{selected === 'Order' ? <OrdersTab /> : <ActivitiesConsultationContainer />}</View>
      <PageFoot line>
        <TouchButton title="View transaction history" onPress={() => navigation.navigate('TransactionHistory')} bg={Colors.disabledPrimary} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space(5), paddingVertical: space(3) },
  tabs: { paddingHorizontal: space(5), paddingBottom: space(3) },
  list: { flex: 1 },
});
