/*
 * Shows toasts, alerts, the loading overlay and dialogs, each opened by a button of its own.
 * Toasts, alerts and loading are started by a function call and need no state here. The dialogs
 * are elements that stay in the tree and open when their label equals the one that is kept in
 * state. The array at the end hands the sections to the gallery.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { AssignDoctorExit, FastPass, ProTipCenterModal } from '../../components/consultations/ConsultModalContents';
import { CenterModal } from '../../components/overlays/CenterModal';
import { ComingSoon } from '../../components/overlays/ComingSoon';
import { CommonModal } from '../../components/overlays/CommonModal';
import { CustomModal } from '../../components/overlays/CustomModal';
import { DialogCard } from '../../components/overlays/DialogCard';
import { EmailVerificationModal } from '../../components/overlays/EmailVerificationModal';
import { BoxToast, showToast, ThemedBoxToast, toastError } from '../../components/overlays/toast';
import { Text } from '../../components/Text';
import { showAlert } from '../../platform/alert';
import { LoadingStore } from '../../stores/LoadingStore';
import { Opener, type KitSection } from './kitParts';

/**
 * showToast takes plain text, text with a description, or an element; both boxes go in as
 * elements. Of these calls, the first alone passes closeOthers.
 */
function Toasts() {
  // Long enough to show how a box toast wraps its lines.
  const long = 'We could not reach the clinic. Your request is kept and will be sent once you are online again.';
  return (
    <View style={styles.openers}>
      <Opener label="Text toast" onPress={() => showToast('Profile updated', { closeOthers: true })} />
      <Opener label="Described toast" onPress={() => showToast('Photo upload failed', { description: 'Your other changes are saved.' })} />
      <Opener label="Box toast" onPress={() => showToast(<BoxToast message={long} />)} />
      <Opener label="Themed toast" onPress={() => showToast(<ThemedBoxToast message="Image required" />)} />
      <Opener label="Error toast" onPress={() => toastError(new TypeError('Failed to fetch'))} />
    </View>
  );
}

/**
 * The alerts differ in their buttons: none given, a cancel beside an action, and three at once. In
 * the last one no button has a handler, so a press there has no effect of its own. The middle one
 * is also the one that passes `dismissable`.
 */
function Alerts() {
  const message = 'Enable camera permission to share your photos and libary.';
  return (
    <View style={styles.openers}>
      <Opener label="Alert" onPress={() => showAlert({ title: 'Image size must be smaller than 5mb' })} />
      <Opener
        label="Alert with a choice"
        onPress={() =>
          showAlert({
            title: 'Camera permission is denied',
            message,
            buttons: [{ text: 'Cancel', style: 'cancel' }, { text: 'Ok', onPress: () => showToast('Ok') }],
            dismissable: true,
          })
        }
      />
      <Opener
        label="Alert with three buttons"
        onPress={() =>
          showAlert({
            title: 'Remove this card?',
            message: 'You can add it again at any time.',
            buttons: [{ text: 'Remove', style: 'destructive' }, { text: 'Not now' }, { text: 'Cancel', style: 'cancel' }],
          })
        }
      />
      <Opener
        label="Loading"
        onPress={() => {
          // open() runs right at the press, and the timer gets the function that it returns, to
          // call two seconds later. Passing LoadingStore.open without the call would put off the
          // opening instead, and the returned function would be lost.
          setTimeout(LoadingStore.open(), 2000);
        }}
      />
    </View>
  );
}

/**
 * Each label is the button's text, its React key and the value that opens the dialog, so labels
 * must be unique. With `as const` they form a union type, and a misspelled label in a comparison
 * below fails to compile. A new dialog needs a label here and an element in Dialogs.
 */
const dialogs = ['Dialog card', 'Two buttons', 'Must be answered', 'Coming soon', 'Check your inbox', 'Center modal', 'Custom modal', 'Common modal', 'Exit waiting room', 'High demand'] as const;

function Dialogs() {
  // One label instead of a flag for each dialog, so two of them can't be open at the same time.
  // Undefined means that all are closed.
  const [open, setOpen] = useState<(typeof dialogs)[number]>();
  // Takes no argument, so it also fits callbacks that pass one: ComingSoon gets it as setVisible
  // and CenterModal as setShow, and whatever they hand over, the dialog closes.
  const close = () => setOpen(undefined);
  // Some dialogs get no close callback of their own and depend on their content to call `close`:
  // 'Must be answered', 'Common modal', 'Exit waiting room' and 'High demand'. In 'Must be
  // answered' the second button only raises an error toast, which leaves the dialog up and shows
  // the toast together with it. 'Custom modal' repeats a sentence of 30 characters 60 times, so
  // 1800 characters stand against its maxH of 600.
  return (
    <View style={styles.openers}>
      {dialogs.map((label) => (
        <Opener key={label} label={label} onPress={() => setOpen(label)} />
      ))}
      <DialogCard
        open={open === 'Dialog card'}
        onClose={close}
        cross
        title="No MPIN Created Yet"
        text="Please nominate an MPIN for your account"
        buttons={[{ label: 'Proceed to Create MPIN', onPress: close }]}
      />
      <DialogCard
        open={open === 'Two buttons'}
        onClose={close}
        title="Switch user?"
        text="You are about to change your logged in VeloraMD number."
        sideBySide
        buttons={[
          { label: 'No', onPress: close, plain: true },
          { label: 'Yes', onPress: close },
        ]}
      />
      <DialogCard
        open={open === 'Must be answered'}
        title="Session Expired"
        text="Your login session has expired after 90 days. Please click below to request for an OTP for re-verification."
        buttons={[
          { label: 'Proceed, Send via SMS', onPress: close },
          { label: 'Send to my verified email address', onPress: () => toastError('The mailbox is full'), plain: true },
        ]}
      />
      <ComingSoon visible={open === 'Coming soon'} setVisible={close} />
      <EmailVerificationModal
        visible={open === 'Check your inbox'}
        heading="Check your inbox"
        subText="We sent you a verification email to m****@example.com. Please check your inbox/spam and follow the instructions to verify your email address."
        onClick={close}
        onClickLabel="Okay"
        onCancel={close}
        onCancelLabel="Resend"
      />
      <CenterModal show={open === 'Center modal'} setShow={close} content={<Text size="md">Any content on a white card.</Text>} />
      <CustomModal
        isOpen={open === 'Custom modal'}
        onClose={close}
        size="xl"
        maxH={600}
        closeBtn
        header={<Text font="Gilroy-Bold">Terms of the plan</Text>}
        content={<Text>{'Consult a doctor at any hour. '.repeat(60)}</Text>}
        footer={<Text>Valid for 30 days</Text>}
      />
      <CustomModal isOpen={open === 'Exit waiting room'} size="xl" maxH={700} content={<AssignDoctorExit dismissModal={close} handleModalClick={close} />} />
      <CustomModal isOpen={open === 'High demand'} size="xl" maxH={700} content={<ProTipCenterModal onPressContinue={close} onPressTryLater={close} />} />
      <CommonModal visible={open === 'Common modal'} isFade={false}>
        <View style={styles.box}>
          <Opener label="Close" onPress={close} />
        </View>
      </CommonModal>
    </View>
  );
}

/**
 * FastPass goes in directly, without a wrapper, because the gallery draws Content with no props.
 */
export const kitOverlays: KitSection[] = [
  { title: 'Price of a fast pass', Content: FastPass },
  { title: 'Toasts', Content: Toasts },
  { title: 'Alerts and loading', Content: Alerts },
  { title: 'Dialogs', Content: Dialogs },
];

const styles = StyleSheet.create({
  openers: { gap: space(2) },
  box: { width: 240, padding: space(4), borderRadius: radii.card, backgroundColor: Colors.white },
});
