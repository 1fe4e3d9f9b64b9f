/*
 * Lists the terms of an order under a heading, each behind its own bullet. It draws in place, as
 * part of the content around it, and opens no overlay.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';

/**
 * Each sentence is also its React key, so no two may be the same.
 */
const terms = [
  'Items are subject to availability and price changes.',
  'VeloraMD reserves the right to cancel orders that do not meet the requirements for purchase.',
  'VeloraMD will not be liable for delays caused by the input of incorrect delivery information and circumstances beyond our control.',
];

/** What an order of medicines is subject to. */
export function TermsAndConditionConsentModal() {
  return (
    <View style={styles.terms}>
      <Text font="Gilroy-Bold">Terms & Conditions</Text>
      {terms.map((term) => (
        <View key={term} style={styles.line}>
          <Text size="xs" color={Colors.textBlack}>
            •
          </Text>
          <Text size="xs" color={Colors.textBlack} style={styles.text}>
            {term}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The text takes the rest of the row, so a long term wraps beside its bullet.
 */
const styles = StyleSheet.create({
  terms: { gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
