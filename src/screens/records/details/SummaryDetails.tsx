/*
 * Shows the diagnosis, the plan remarks and the referrals as titled texts in one scrolling column.
 * A title is drawn even where its text is blank, so a reader sees that nothing was written there.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '../../../components/Text';
import type { referralsOf } from './sections';

type Props = { diagnosis: string; planRemarks: string; referrals: ReturnType<typeof referralsOf> };

/** What the doctor found, and what is to be done. */
export function SummaryDetails({ diagnosis, planRemarks, referrals }: Props) {
  // The "Referral" heading is a field with blank text, so it stands there even with an empty list.
  // Missing parts of a referral default to blank: one with just referTo "Cardiology" shows that
  // title and no text.
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.column}>
      <SummaryField title="Diagnosis" text={diagnosis} />
      <SummaryField title="Plan remarks" text={planRemarks} />
      <View style={styles.referrals}>
        <SummaryField title="Referral" text="" />
        {referrals.map(({ referTo = '', remarks = '' }, index) => (
          <SummaryField key={index} title={referTo} text={remarks} />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * Comparing with the empty string yields false, which React skips; writing text && would leave a
 * bare string inside the View.
 */
const SummaryField = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.field}>
    <Text font="Gilroy-Bold" size="md">
      {title}
    </Text>
    {text !== '' && (
      <Text size="xs" selectable>
        {text}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 27, paddingHorizontal: 26, paddingVertical: 27 },
  referrals: { gap: 12 },
  field: { gap: 4 },
});
