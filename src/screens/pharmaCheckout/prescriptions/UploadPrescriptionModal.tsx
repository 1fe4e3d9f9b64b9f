/*
 * Offers the sources of a prescription in a sheet and carries each choice through to the order or
 * to another screen. A press runs the matching entry of fetchFrom, which either picks files and
 * gives them to send, or closes the sheet and resolves to a navigation step. send checks the
 * sizes, builds the rows and hands both rows and files to attach. The store holds the open flag
 * and the loading flag, and the latter disables the sources while an upload runs.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { attachmentClip, camera, PrescriptionLogo, uploadFile } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { cameraDenied, mayUse } from '../../../components/attachments/mayUse';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { FlagSheet } from '../../../components/overlays/FlagSheet';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { files } from '../../../platform/files';
import { cameraPermission, photosPermission, pickers } from '../../../platform/pickers';
import type { PickedFile } from '../../../platform/pickers/picked';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { errorText } from '../../../utils/errorText';
import { asUpload, lighter } from '../../../utils/fileUtils';
import { attach, isTooLarge, rowOf, stopUploads } from './attach';

/**
 * Per trip to the photo picker, not per order: nothing here counts what is attached already.
 */
const MOST_PHOTOS = 3;

const photosDenied = {
  title: 'Media libarary premission is denied',
  message: 'Enable media library permission to share your photos and libary.',
};

const sources = [
  { id: 'records', title: 'VeloraMD ePrescription (Rx)', sign: PrescriptionLogo },
  { id: 'saved', title: 'Saved Prescription (Rx)', sign: undefined },
  { id: 'camera', title: 'Take a photo', sign: camera },
  { id: 'photos', title: 'Select from photos and library', sign: uploadFile },
  { id: 'files', title: 'Browse from file', sign: attachmentClip },
] as const;

/**
 * Follows from the ids above through as const, so a new source without an entry in fetchFrom fails
 * to compile.
 */
type Source = (typeof sources)[number]['id'];

/** Where a prescription comes from. What is picked goes to the pharmacy at once. */
export function UploadPrescriptionModal() {
  const navigation = useNavigation();
  const sheet = useRef<SheetHandle>(null);
  const { showUploadPrescriptionModal, prescriptionsLoading } = useSnapshot(CheckoutStore.store);
  const close = () => sheet.current?.dismiss();

  // Checks, lists and uploads one batch. Resolves to close when it is attached, and to undefined
  // when the sheet should stay open: nothing picked, a file too large, a failure or a stop.
  async function send(picked: readonly PickedFile[]) {
    if (!picked.length) return undefined;
    const sizes = await Promise.all(picked.map(({ uri }) => files.size(uri)));
    // One file over 5,242,880 bytes holds back the whole batch; exactly that many pass, and an
    // unknown size, null, counts as 0. Sizes of 1 MB, 6 MB and null therefore send nothing. The
    // size as picked counts, before lighter has run.
    if (sizes.some(isTooLarge)) {
      showAlert(picked.length > 1 ? { title: 'File is too large, Please select another file' } : { title: 'File is too large', message: 'Please select another file' });
      return undefined;
    }
    // Promise.all keeps the order, so index pairs each file with its size. Null turns into
    // undefined, on which rowOf writes just the date; 2,621,440 bytes would add 2.50 mb to it.
    const rows = picked.map((file, index) => rowOf(file, sizes[index] ?? undefined));
    // lighter runs inside attach, under the loading flag and within reach of a stop.
    const isAttached = await attach(rows, async () => ({ documents: await Promise.all(picked.map((file) => lighter(asUpload(file)))) }));
    return isAttached ? close : undefined;
  }

  // Whoever leaves the checkout takes nothing along.
  useEffect(() => stopUploads, []);

  const fetchFrom: Record<Source, () => Promise<(() => void) | undefined>> = {
    async records() {
      close();
      return () => navigation.navigate('VLRProfile');
    },
    async saved() {
      showAlert({ title: 'Under construction' });
      return undefined;
    },
    async camera() {
      if (!(await mayUse(cameraPermission, cameraDenied))) return undefined;
      // Closed only after permission is given, so a refusal leaves the other sources at hand.
      close();
      return () => navigation.navigate('AppCamera');
    },
    photos: async () => ((await mayUse(photosPermission, photosDenied)) ? send(await pickers.pickPhotos(MOST_PHOTOS)) : undefined),
    async files() {
      const file = await pickers.pickDocument(['image/*', 'application/pdf']);
      return send(file ? [file] : []);
    },
  };

  const { run } = useAction((source: Source) => fetchFrom[source](), {
    spinner: false,
    // Reached by what fails outside attach, such as a picker or the measuring of a file; attach
    // tells its own failures and resolves to false.
    onFailure: (failure) => showAlert({ title: errorText(failure) }),
  });

  return (
    <FlagSheet
      sheet={sheet}
      flag={showUploadPrescriptionModal}
      setFlag={CheckoutStore.setShowUploadPrescriptionModal}
      title="Upload Prescription"
      snapPoint="55%"
    >
      <SheetScrollView contentContainerStyle={styles.sources}>
        {sources.map(({ id, title, sign }) => (
          <Press key={id} onPress={() => run(id)} disabled={prescriptionsLoading} feedback="light" style={[styles.source, prescriptionsLoading && styles.faded]}>
            {sign ? <Picture source={sign} width={30} height={30} /> : <Icon name="bookmark" size={30} color={Colors.primary} />}
            <Text font="Gilroy-Bold" size="lg" style={styles.title}>
              {title}
            </Text>
          </Press>
        ))}
        {prescriptionsLoading && <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Uploading" style={styles.busy} />}
      </SheetScrollView>
    </FlagSheet>
  );
}

const styles = StyleSheet.create({
  sources: { paddingHorizontal: space(5), paddingBottom: space(6) },
  source: { flexDirection: 'row', alignItems: 'center', gap: space(4), minHeight: 56 },
  title: { flex: 1 },
  faded: { opacity: 0.4 },
  busy: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
});
