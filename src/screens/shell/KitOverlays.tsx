/*
 * Builds a gallery of the app's toasts, alerts, dialogs, sheets and pickers, most of them shown by
 * the press of a button. Every section is a component without props that keeps what state it
 * needs, and kitSections pairs it with a title. Toasts, alerts and the loading state are started
 * by plain calls, while dialogs and most sheets follow an open state whose value names the one on
 * show. Two sheets are driven through refs instead, which lets one be presented from within the
 * other.
 */
import { useRef, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { UploadOptionsModal } from '../../components/attachments/UploadOptionsModal';
import { Press } from '../../components/buttons/Press';
import { BirthDate } from '../../components/dates/BirthDate';
import { DateFormSelector } from '../../components/dates/DateFormSelector';
import { TextField } from '../../components/inputs/TextField';
import { BottomModal } from '../../components/overlays/BottomModal';
import { BottomSheetModalWithBackDrop } from '../../components/overlays/BottomSheetModalWithBackDrop';
import { CenterModal } from '../../components/overlays/CenterModal';
import { ComingSoon } from '../../components/overlays/ComingSoon';
import { CommonModal } from '../../components/overlays/CommonModal';
import { CustomBackdrop } from '../../components/overlays/CustomBackdrop';
import { CustomModal } from '../../components/overlays/CustomModal';
import { DialogCard } from '../../components/overlays/DialogCard';
import { EmailVerificationModal } from '../../components/overlays/EmailVerificationModal';
import { OptionList } from '../../components/overlays/OptionList';
import { Sheet } from '../../components/overlays/Sheet';
import type { SheetHandle } from '../../components/overlays/sheetProps';
import { BoxToast, showToast, ThemedBoxToast, toastError } from '../../components/overlays/toast';
import { Text } from '../../components/Text';
import { showAlert } from '../../platform/alert';
import { LoadingStore } from '../../stores/openStores';

/**
 * Content is the component itself, not an element, so a section mounts, and its hooks start
 * afresh, only where a consumer renders it.
 */
export type KitSection = { title: string; Content: ComponentType };

/**
 * The trigger that all sections share, also inside sheets and a modal to close them. It holds no
 * state: the caller's onPress decides what happens.
 */
function Opener({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Press onPress={onPress} feedback="light" style={styles.opener}>
      <Text font="Gilroy-SemiBold">{label}</Text>
    </Press>
  );
}

/**
 * Covers both forms that showToast takes here, a string with optional settings or a ready element.
 * toastError gets an Error in this section and plain strings in Dialogs and Sheets.
 */
function Toasts() {
  // Long enough to wrap on a phone, so the box toast has several lines to lay out.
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
 * Goes from a bare title to two and then three buttons. Cancel, Remove and Not now carry no
 * onPress, so they have no action of their own; Ok raises a toast, which shows that the press came
 * through.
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
          // No real work is waited for, so a timer takes its place: opened at once, closed after
          // 2000 ms.
          LoadingStore.open();
          // The timer isn't cleared on unmount, so the loading state ends even when this section
          // has gone by then.
          setTimeout(LoadingStore.close, 2000);
        }}
      />
    </View>
  );
}

/**
 * Each label is at once the button's text, its React key and the value that opens the matching
 * dialog, so labels must stay unique. The state's type is derived from this list, so a comparison
 * with a misspelt label fails to compile. A label added here alone gives a button that opens
 * nothing.
 */
const dialogs = ['Dialog card', 'Two buttons', 'Must be answered', 'Coming soon', 'Check your inbox', 'Center modal', 'Custom modal', 'Common modal'] as const;

/**
 * One state value serves all the dialogs, so opening one rules out the others: after a press on
 * Two buttons, open is 'Two buttons' and the other comparisons are false.
 */
function Dialogs() {
  const [open, setOpen] = useState<(typeof dialogs)[number]>();
  // Takes no argument, so it also fits setVisible and setShow: a value passed by them is ignored
  // and the dialog closes. Must be answered gets no onClose, so only its first button clears the
  // state; the second raises an error toast and leaves the dialog up.
  const close = () => setOpen(undefined);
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
      <CommonModal visible={open === 'Common modal'} isFade={false}>
        <View style={styles.box}>
          <Opener label="Close" onPress={close} />
        </View>
      </CommonModal>
    </View>
  );
}

/**
 * The literal types 'M' and 'F' are kept by as const, which lets the value from OptionList go into
 * setSex without a cast.
 */
const sexes = [
  { value: 'M', label: 'Male' },
  { value: 'F', label: 'Female' },
] as const;

/**
 * Shows both ways to drive a sheet: a flag in state, which has to be cleared when the sheet
 * closes, and a handle whose present and dismiss are called directly.
 */
function Sheets() {
  // Names the flag-driven sheet on show. The usual sheet clears it from onChange at index -1, the
  // closed position; without that, a sheet swiped away would still count as open and the next
  // press would change nothing.
  const [open, setOpen] = useState<'usual' | 'options'>();
  const [sex, setSex] = useState<'M' | 'F'>();
  // The last index that the tall sheet reported, -1 while it is closed. Its snap points are 30%
  // and 70%, so index 0 means 30%, and the sheet is told to open at 1, which is 70%.
  const [at, setAt] = useState(-1);
  // Null until the sheet has mounted, hence the optional call at each use.
  const tall = useRef<SheetHandle>(null);
  // Presented by a button inside the tall sheet, which isn't dismissed first.
  const over = useRef<SheetHandle>(null);
  return (
    <View style={styles.openers}>
      <Opener label="Sheet by a flag" onPress={() => setOpen('usual')} />
      <Opener label="Sheet by its handle" onPress={() => tall.current?.present()} />
      <Opener label={`Option list${sex ? `: ${sex}` : ''}`} onPress={() => setOpen('options')} />
      <Text>{`The tall sheet is at ${at}`}</Text>
      <BottomSheetModalWithBackDrop open={open === 'usual'} snapPoints={[240]} onChange={(index) => index === -1 && setOpen(undefined)}>
        <View style={styles.sheet}>
          <Text font="Gilroy-Bold" size="lg">
            A sheet that a flag opens
          </Text>
          <Opener label="Done" onPress={() => setOpen(undefined)} />
        </View>
      </BottomSheetModalWithBackDrop>
      <Sheet ref={tall} snapPoints={['30%', '70%']} index={1} backdrop={CustomBackdrop} onChange={setAt} label="Tall sheet">
        <View style={styles.sheet}>
          <Text font="Gilroy-Bold" size="lg">
            Two resting places
          </Text>
          <TextField label="Note" hideLabel placeholder="Write a note" />
          <Opener label="Another sheet" onPress={() => over.current?.present()} />
          <Opener label="Error toast" onPress={() => toastError('This shows above the sheet')} />
          <Opener label="Close this sheet" onPress={() => tall.current?.dismiss()} />
        </View>
      </Sheet>
      <BottomSheetModalWithBackDrop ref={over} snapPoints={[200]}>
        <View style={styles.sheet}>
          <Text>A sheet over a sheet</Text>
        </View>
      </BottomSheetModalWithBackDrop>
      <BottomModal
        show={open === 'options'}
        setShow={() => setOpen(undefined)}
        numberOfContents={3}
        content={
          <OptionList
            title="Sex"
            options={sexes}
            selected={sex}
            onSelect={(value) => {
              // Stored before the list closes. The opener's label then reads "Option list: F" for
              // 'F', and plain "Option list" while nothing is chosen.
              setSex(value);
              setOpen(undefined);
            }}
          />
        }
      />
    </View>
  );
}

/**
 * The pickers hand their result over through a callback, which stores it and then clears open.
 * Closing one without a choice leaves the earlier value as it was.
 */
function Fields() {
  const [open, setOpen] = useState<'date' | 'files'>();
  // Undefined until a day is picked. Only the first BirthDate shows it: the second has a fixed ISO
  // string and the error flag, but opens the same selector, so a day picked from there lands in
  // the first.
  const [date, setDate] = useState<Date>();
  // Only the name of the chosen file is kept, for display; until there is one, the text falls back
  // to "No file yet".
  const [file, setFile] = useState('');
  const close = () => setOpen(undefined);
  return (
    <View style={styles.openers}>
      <BirthDate date={date} showDateModal={() => setOpen('date')} />
      <BirthDate date="2015-03-09T00:00:00.000Z" showDateModal={() => setOpen('date')} error />
      <BottomModal
        show={open === 'date'}
        setShow={close}
        numberOfContents={4}
        content={
          <DateFormSelector
            selectedDate={date}
            selectOption={(_, day) => {
              // The second argument is the picked day; the first isn't needed here.
              setDate(day);
              close();
            }}
          />
        }
      />
      <Opener label="Attachment sheet" onPress={() => setOpen('files')} />
      <Text>{file || 'No file yet'}</Text>
      <UploadOptionsModal
        open={open === 'files'}
        onClose={close}
        onFileSelect={({ name }) => {
          setFile(name);
          close();
        }}
      />
    </View>
  );
}

/**
 * The section components aren't exported themselves, so a new one can only be reached through an
 * entry here.
 */
export const kitSections: KitSection[] = [
  { title: 'Toasts', Content: Toasts },
  { title: 'Alerts and loading', Content: Alerts },
  { title: 'Dialogs', Content: Dialogs },
  { title: 'Sheets', Content: Sheets },
  { title: 'Dates and files', Content: Fields },
];

const styles = StyleSheet.create({
  openers: { gap: space(2) },
  opener: { minHeight: 48, justifyContent: 'center', paddingHorizontal: space(4), borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
  box: { width: 240, padding: space(4), borderRadius: radii.card, backgroundColor: Colors.white },
  sheet: { gap: space(3), padding: space(5), paddingTop: space(2) },
});
