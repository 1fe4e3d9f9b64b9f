/*
 * Draws the bordered frame shared by the sections of the migration summary: a sign beside a title,
 * an optional smaller line under that title, then whatever content the caller passes. It holds no
 * state and reads no store, so deciding whether a section appears at all is left to the component
 * that uses it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';

/** One kind of what comes along. */
export function MigrationCard({ sign, title, about, children }: { sign: ReactNode; title: string; about?: string; children: ReactNode }) {
  // The texts take up the width that the sign leaves, so a long title wraps beside the sign
  // instead of pushing it. The title is a level 2 heading, which places each card under the
  // screen's main heading for screen readers.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {sign}
        <View style={styles.texts}>
          <Text role="heading" aria-level={2} font="Gilroy-Bold" size="md">
            {title}
          </Text>
          {about && (
            <Text size="xs" color={Colors.secondaryBlack}>
              {about}
            </Text>
          )}
        </View>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space(3), padding: space(4), borderWidth: 1, borderColor: Colors.lighterGray, borderRadius: radii.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1 },
});
