/*
 * Lists the medicines of one consultation, numbered, with their directions. It serves both the
 * record's prescription part and the separate prescription screen, and leaves the download link
 * out for the checkout.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { Text } from '../../../components/Text';
import { OrderedList } from './OrderedList';

type Props = {
  prescriptions: readonly { name: string; instructions: string }[];
  onDownloadPress: () => void;
  /** The checkout shows what it has: nothing to download. */
  isFromCheckout?: boolean;
};

/** The medicines that a doctor prescribed in one consultation. */
export function PrescriptionDetails({ prescriptions, onDownloadPress, isFromCheckout = false }: Props) {
  // Returning before OrderedList keeps the download link away as well when nothing was prescribed.
  if (!prescriptions.length) {
    return <EmptyRequest title="No prescription found" desc="Prescription/s added by the doctor for this  encounter will shown here." />;
  }
  // OrderedList draws no link without a handler, so passing undefined is all it takes to hide it.
  // The index can serve as key because the entries carry no id of their own here.
  return (
    <OrderedList title="Prescriptions" download="Download prescription" onDownloadPress={isFromCheckout ? undefined : onDownloadPress}>
      {prescriptions.map(({ name, instructions }, index) => (
        <PrescriptionItem key={index} id={String(index + 1)} name={name} instructions={instructions} />
      ))}
    </OrderedList>
  );
}

/**
 * The id is the place in the list, counted from 1, and not a stored id. An entry reads "1.
 * Cetirizine" with "Sig: At night" below; the second line is drawn even if the instructions are
 * blank.
 */
const PrescriptionItem = ({ id, name, instructions }: { id: string; name: string; instructions: string }) => (
  <View style={styles.item}>
    <Text font="Gilroy-Bold" selectable>{`${id}. ${name}`}</Text>
    <Text size="xs" color={Colors.secondaryBlack} selectable>{`Sig: ${instructions}`}</Text>
  </View>
);

const styles = StyleSheet.create({ item: { gap: 2, marginTop: 24 } });
