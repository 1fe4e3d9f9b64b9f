import { ScrollView, StyleSheet, View } from 'react-native';

import { pageMargin } from '../../../components/layout/Container';
import type { InstitutionRecord } from '../../../graphql/doctorRecords';
import { InstitutionItem } from './InstitutionItem';

type Props = { data: InstitutionRecord[]; onPress: (institution: InstitutionRecord) => void };

/** A strip of institutions that scrolls sideways. */
export function InstitutionList({ data, onPress }: Props) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.content}>
      {data.map((institution) => (
        <View key={institution._id} style={styles.slot}>
          <InstitutionItem item={institution} type="category" onPress={onPress} />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // From edge to edge of the page; the first picture stands under the heading.
  strip: { marginHorizontal: -pageMargin },
  content: { paddingLeft: pageMargin - 12 },
  slot: { width: 85, minHeight: 120, marginRight: 30 },
});
