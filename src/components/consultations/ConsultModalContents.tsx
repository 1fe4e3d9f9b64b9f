import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { lightBulb, ratingGreatColored, waitingRoomExit, wentWrong } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { type Action, ActionButtons } from '../buttons/ActionButtons';
import { CustomModal } from '../overlays/CustomModal';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Body = {
  picture?: number;
  pictureSize?: [width: number, height: number];
  title?: string;
  titleSize?: number;
  message: ReactNode;
  messageSize?: number;
  actions: readonly Action[];
};

/** What stands in a dialog of the way to a consultation. */
function ModalBody({ picture, pictureSize = [119, 105], title, titleSize = 30, message, messageSize = 16, actions }: Body) {
  return (
    <View style={styles.body}>
      {picture !== undefined && <Picture source={picture} width={pictureSize[0]} height={pictureSize[1]} />}
      {title && (
        <Text role="heading" font="Gilroy-Bold" size={titleSize} align="center">
          {title}
        </Text>
      )}
      <Text size={messageSize} color={Colors.secondaryBlack} align="center">
        {message}
      </Text>
      <ActionButtons actions={actions} />
    </View>
  );
}

type Answer = { handleModalClick: () => void };
type Choice = Answer & { dismissModal: () => void };

export const TransactionExpired = ({ handleModalClick }: Answer) => (
  <ModalBody
    picture={wentWrong}
    title="Time`s up!"
    message="Your transaction has expired. You will be directed to the main page."
    actions={[{ label: 'Okay, got it', onPress: handleModalClick }]}
  />
);

export const TransactionExpiredOnDemand = ({ handleModalClick }: Answer) => (
  <ModalBody
    title="Time`s up!"
    message="Your consultation request has expired as no payment has been received within the given time period. Please try booking again."
    actions={[{ label: 'Return to consultation', onPress: handleModalClick }]}
  />
);

export const TenMinutesWarning = ({ dismissModal }: { dismissModal: () => void }) => (
  <ModalBody
    message={
      <>
        Please complete your transaction within<Text font="Gilroy-Bold" size="md">{' 10 minutes'}</Text>
      </>
    }
    actions={[{ label: 'Got it', onPress: dismissModal }]}
  />
);

export const CancelReserveConsultation = ({ customMessage, dismissModal, handleModalClick }: Choice & { customMessage?: string }) => (
  <ModalBody
    message={customMessage || 'Are you sure you want to cancel your reserve consultation?'}
    actions={[
      { label: 'No, keep going', onPress: dismissModal },
      { label: 'Yes, cancel reservation', onPress: handleModalClick, plain: true, color: Colors.red },
    ]}
  />
);

export const AssignDoctorExit = ({ dismissModal, handleModalClick }: Choice) => (
  <ModalBody
    picture={waitingRoomExit}
    title="Exit waiting room?"
    message="Are you sure you want to exit the waiting room? the doctor may come in any moment now"
    actions={[
      { label: 'No, keep waiting', onPress: dismissModal },
      { label: 'Yes, exit waiting room', onPress: handleModalClick, plain: true, color: Colors.red },
    ]}
  />
);

export const ThankyouFeedBackModal = ({ passedRating, handleModalClick }: Answer & { passedRating: number }) => (
  <ModalBody
    picture={ratingGreatColored}
    pictureSize={[100, 100]}
    title="Thank you for your feedback"
    titleSize={24}
    message={
      passedRating > 3
        ? 'Thank you for the postive feedback we will still improving our service even better'
        : 'We will do our best to improve our services thank you for your honest feedback'
    }
    messageSize={14}
    actions={[{ label: 'Okay', onPress: handleModalClick }]}
  />
);

export const VeloraTip = ({ dismissModal }: { dismissModal: () => void }) => (
  <ModalBody
    picture={lightBulb}
    pictureSize={[119, 119]}
    title="Velora Tip!"
    message={
      'No discount will be reflected in your current order summary.\n\n' +
      'Any applicable discount will only be processed and refunded after verification and approval of your ID by the provider.'
    }
    actions={[{ label: 'Okay, got it', onPress: dismissModal }]}
  />
);

type BaseProps = Choice & { showModal: boolean; customMessage: string; cancelMessage: string; okMessage: string };

/** A whole dialog with two ways on; only they close it. */
export const BaseModal = ({ showModal, customMessage, cancelMessage, okMessage, dismissModal, handleModalClick }: BaseProps) => (
  <CustomModal
    isOpen={showModal}
    size="xl"
    maxH={700}
    content={
      <View style={styles.body}>
        <Text size="md" color={Colors.secondaryBlack} align="center">
          {customMessage}
        </Text>
        <ActionButtons
          sideBySide
          actions={[
            { label: cancelMessage, onPress: dismissModal },
            { label: okMessage, onPress: handleModalClick, plain: true },
          ]}
        />
      </View>
    }
  />
);

const styles = StyleSheet.create({ body: { alignItems: 'center', gap: space(5), paddingVertical: space(4) } });
