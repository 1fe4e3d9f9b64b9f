/*
 * Puts a question with two answers over the page. It keeps no state: showModal opens and closes
 * it, and the buttons only call back. In the schedule screen the props come from
 * useCancelReservation, where both handlers clear what was asked and thereby close it.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { CustomModal } from '../../../components/overlays/CustomModal';
import { Text } from '../../../components/Text';

/**
 * dismissModal is the "no", handleModalClick the "yes". An empty customMessage counts as none, and
 * the standard question is shown.
 */
type Props = { showModal: boolean; dismissModal: () => void; handleModalClick: () => void; customMessage?: string };

/** Asks before a reservation is lost. Only its buttons close it. */
export const CancelOnDemandReservationModal = ({ showModal, dismissModal, handleModalClick, customMessage }: Props) => (
  <CustomModal
    isOpen={showModal}
    size="xl"
    maxH={700}
    content={
      <View style={styles.body}>
        <Text size="md" color={Colors.secondaryBlack} align="center">
          {customMessage || 'Are you sure you want to cancel your reserve consultation?'}
        </Text>
        <ActionButtons
          actions={[
            { label: 'No, keep going', onPress: dismissModal },
            { label: 'Yes, cancel reservation', onPress: handleModalClick, plain: true, color: Colors.red },
          ]}
        />
      </View>
    }
  />
);

const styles = StyleSheet.create({ body: { gap: space(5), paddingVertical: space(4) } });
