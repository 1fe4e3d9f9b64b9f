/*
 * Uploads each picked prescription, lists those of the order and lets the buyer remove the ones
 * added here. Two lists in CheckoutStore are kept in step: the rows on screen, and the documents
 * that go with the order. One random id ties a row to its file, and both add and remove work by
 * it. They also move isPrescriptionRequired, which holds back the payment in the footer.
 */
import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { attachmentClip } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { UploadOptionsModal } from '../../../components/attachments/UploadOptionsModal';
import { Press } from '../../../components/buttons/Press';
import { Section } from '../../../components/checkout/Section';
import { Icon } from '../../../components/Icon';
import { AppItem } from '../../../components/lists/AppItem';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { PickedFile } from '../../../platform/pickers/picked';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { formatDate } from '../../../utils/dates';
import { asUpload } from '../../../utils/fileUtils';

/** A prescription goes to the pharmacy as soon as it is picked; its row and its file belong together. */
async function add(file: PickedFile) {
  const id = randomUUID();
  const documents = await uploadOrderDocuments({ type: 'PRESCRIPTION', documents: [asUpload(file)] }, [id]);
  // Read after the upload on purpose. The lists may have changed while it ran, and appending to
  // older copies would drop what was added meanwhile.
  const { store } = CheckoutStore;
  CheckoutStore.setDocuments([...store.payload.documents, ...documents]);
  CheckoutStore.setPrescriptions([...store.prescriptions, { id, title: file.name, subTitle: formatDate(new Date(), 'MMM D, YYYY'), localImage: file.uri }]);
  // An upload that brought back no document leaves the requirement as it was.
  if (documents.length > 0) CheckoutStore.setIsPrescriptionRequired(false);
}

/**
 * Takes the row and its file out together; a file left behind would still go with the order.
 */
function remove(id: string) {
  const { prescriptions, payload, orderSummary } = CheckoutStore.store;
  const rest = prescriptions.filter((one) => one.id !== id);
  CheckoutStore.setPrescriptions(rest);
  CheckoutStore.setDocuments(payload.documents.filter((one) => one.id !== id));
  // The store's flag can't tell this, since it was cleared when a prescription was added. So the
  // cart's lines are asked again, in any case of letters: 'Rx' counts like 'RX'.
  const needsOne = orderSummary.some(({ sku }) => sku.some(({ medicineType }) => medicineType?.toUpperCase() === 'RX'));
  // Back to required only when no row is left. With two prescriptions, removing one changes
  // nothing here; removing the second does, if a line needs one.
  if (rest.length === 0 && needsOne) CheckoutStore.setIsPrescriptionRequired(true);
}

/** The prescriptions that go with the order. */
export function Prescriptions() {
  const { prescriptions, isPrescriptionRequired } = useSnapshot(CheckoutStore.store);
  const [open, setOpen] = useState(false);
  const [uploading, setUploading] = useState(false);

  function choose() {
    logEventWithDefaultKey('Checkout_upload_prescription', 'clicked on upload prescription button');
    setOpen(true);
  }

  // The sheet closes first, and a shimmer stands where the new row will come. It goes away on
  // failure too, while the failure itself is passed on to whoever called.
  async function onFileSelect(file: PickedFile) {
    setOpen(false);
    setUploading(true);
    await add(file).finally(() => setUploading(false));
  }

  return (
    <Section title="Prescriptions">
      {isPrescriptionRequired && (
        <View style={styles.row}>
          <Icon name="errorExclamation" size={20} color={Colors.textWarning} />
          <Text font="Gilroy-SemiBold" color={Colors.textWarning} style={styles.text}>
            You are required to upload a prescription
          </Text>
        </View>
      )}
      {prescriptions.map(({ id, title, subTitle, imageUrl, localImage, isPrescription }) => (
        <AppItem
          key={id}
          title={title}
          subTitle={subTitle}
          imageUrl={imageUrl}
          localImage={localImage}
          // Those that came with the cart's lines stay with them.
          {...(!isPrescription && { icon: true, iconColor: Colors.danger, onPress: () => remove(id) })}
        />
      ))}
      {uploading && <Shimmer height={40} />}
      <Press onPress={choose} style={styles.add}>
        <Picture source={attachmentClip} width={25} height={25} />
        <Text font="Gilroy-Bold" size="md">
          Add prescription
        </Text>
      </Press>
      <UploadOptionsModal open={open} onClose={() => setOpen(false)} onFileSelect={onFileSelect} />
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  text: { flex: 1 },
  add: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(2), minHeight: 48, borderRadius: 24, backgroundColor: Colors.bgGray },
});
