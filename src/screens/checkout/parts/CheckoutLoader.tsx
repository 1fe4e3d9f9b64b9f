import { ScrollView, StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Section } from '../../../components/checkout/Section';

/** Stands in for the people of a consultation. */
export const PersonsLoading = () => (
  <Section>
    {[0, 1].map((person) => (
      <View key={person} style={styles.row}>
        <Shimmer width={44} height={44} radius={22} />
        <View style={styles.bars}>
          <Shimmer width="55%" height={16} />
          <Shimmer width="35%" height={12} />
        </View>
      </View>
    ))}
    <Shimmer width="80%" />
  </Section>
);

/** Stands in for the checkout while it loads. */
export function CheckoutLoader() {
  // The role and label sit on the outer View, since no shimmer inside is given a label that would
  // tell a screen reader that something loads.
  return (
    <View role="progressbar" aria-label="Loading" style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <PersonsLoading />
        <Section>
          <Shimmer height={24} />
        </Section>
        <Section title="Attach ID" titleSize="xl">
          <Shimmer height={56} radius={12} />
        </Section>
        <Section title="Payment method">
          <Shimmer height={56} radius={12} />
        </Section>
        <Section title="Order Summary">
          {[0, 1, 2].map((line) => (
            <View key={line} style={[styles.row, styles.line]}>
              <Shimmer width="45%" />
              <Shimmer width={70} />
            </View>
          ))}
        </Section>
      </ScrollView>
      <PageFoot line>
        <View style={[styles.row, styles.line]}>
          <Shimmer width="45%" height={18} />
          <Shimmer width={90} height={24} />
        </View>
        <Shimmer height={48} radius={24} />
      </PageFoot>
    </View>
  );
}

/**
 * `line` goes on top of `row` and pushes the two bars to opposite edges. `content` has to be given
 * as contentContainerStyle: a gap on the ScrollView itself wouldn't space the sections.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space(3), padding: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  line: { justifyContent: 'space-between' },
  bars: { flex: 1, gap: space(2) },
});
