/*
 * Shows one card from the route's params and lets the user take it for the checkout. The choice
 * travels through `DiscountIdStore`, not through the navigation, since the checkout lies outside
 * this stack. A pending card can be taken as well, with a note that its discount comes later as a
 * refund.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { IdPage } from '../../../components/ids/IdPage';
import { idStatusColor } from '../../../components/ids/idTypes';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Text } from '../../../components/Text';
import { DiscountIdStore } from '../../../stores/DiscountIdStore';
import type { SelectIdScreens } from '../routes';

const labels = { type: 'ID Type', owner: 'Owner' };

/** An ID that can bring a discount, and the way to take it. */
export function ViewSaveIdDocuments() {
  const navigation = useNavigation();
  // ViewSaveIds passes cards of the types 'sc_id' and 'pwd_id' only, which is why the title below
  // needs just two cases. `owner` is the name already put together there.
  const { item } = useRoute<RouteProp<SelectIdScreens, 'ViewSaveId'>>().params;

  function select() {
    // The choice is stored before leaving, so it is there when the page below shows again.
    DiscountIdStore.setSelectedId(item);
    // Out of the whole stack, to the checkout below it.
    navigation.getParent()?.goBack();
  }

  return (
    <IdPage
      card={item}
      owner={item.owner}
      labels={labels}
      statusColor={idStatusColor(item.status)}
      head={<ProfileHeader title={item.name === 'sc_id' ? 'My Senior Citizen ID' : 'My PWD'} viewProfile={false} />}
      note={
        item.status === 'pending' && (
          <Text size="xs" style={styles.note}>
            No discount will be reflected in your current order summary. Any applicable discount will only be processed and refunded after
            verification and approval of your ID by the provider.
          </Text>
        )
      }
    >
      <NextButton title="Select ID" onPress={select} />
    </IdPage>
  );
}

const styles = StyleSheet.create({
  note: { padding: space(4), borderRadius: radii.card, backgroundColor: '#FEFAEE', color: Colors.black },
});
