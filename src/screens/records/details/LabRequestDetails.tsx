/*
 * Lists the tests of one consultation, numbered, above a link that downloads the signed request.
 * The entries arrive already flattened by labRequestsOf; with none, a notice takes the place of
 * both list and link.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { EmptyRequest } from '../../../components/lists/EmptyRequest';
import { Text } from '../../../components/Text';
import { OrderedList } from './OrderedList';
import type { labRequestsOf } from './sections';

/**
 * Taken from the reader's result, so the two can't drift apart. The name is always a string there,
 * while instructions may be undefined.
 */
type Requests = ReturnType<typeof labRequestsOf>;

/** The tests that a doctor asks for. */
export function LabRequestDetails({ labRequests, onDownloadPress }: { labRequests: Requests; onDownloadPress: () => void }) {
  if (!labRequests.length) {
    return <EmptyRequest title="No lab request found" desc="Lab request/s added by the doctor for this  encounter will shown here." />;
  }
  return (
    <OrderedList title="Diagnostics" download="Download lab request" onDownloadPress={onDownloadPress}>
      {labRequests.map((request, index) => (
        <RequestItem key={index} number={index + 1} {...request} />
      ))}
    </OrderedList>
  );
}

/**
 * The first entry reads "1. Urinalysis". Missing and blank instructions both drop the label along
 * with the text. The explicit null matters: an empty string left directly in a View is not valid
 * in React Native, where text belongs in a Text.
 */
const RequestItem = ({ number, name, instructions }: Requests[number] & { number: number }) => (
  <View style={styles.item}>
    <Text font="Gilroy-Bold">{`${number}. ${name}`}</Text>
    {instructions ? (
      <>
        <Text font="Gilroy-MediumItalic" size="xs" color={Colors.secondaryBlack}>
          Special instructions/s:
        </Text>
        <Text font="Gilroy-Bold">{instructions}</Text>
      </>
    ) : null}
  </View>
);

const styles = StyleSheet.create({ item: { gap: 2, marginTop: 24 } });
