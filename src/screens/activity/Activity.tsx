import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { ConciergeButton } from '../../components/header/ConciergeButton';
import { TabButton } from '../../components/lists/TabButton';
import { Text } from '../../components/Text';
import { useParams } from '../../navigation/useParams';
import { ActivitiesConsultationContainer } from './consultations/ActivitiesConsultationContainer';
import { OrdersTab } from './orders/OrdersTab';

const tabs = [
  { title: 'Consultation', value: 'Consultation' },
  { title: 'Order', value: 'Order' },
] as const;

/** What is under way: consultations, and medicines on their way. */
export function Activity() {
  const params = useParams('Activity');
  const [selected, setSelected] = useState(params?.activeSelected ?? 'Consultation');
  // Each opening that names a list shows it.
  const [opened, setOpened] = useState(params);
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
        <TabButton tabs={tabs} selected={selected} onPress={setSelected} />
      </View>
      {selected === 'Order' ? <OrdersTab /> : <ActivitiesConsultationContainer />}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: space(5), paddingVertical: space(3) },
  tabs: { paddingHorizontal: space(5), paddingBottom: space(3) },
});
