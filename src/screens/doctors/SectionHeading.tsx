import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Text } from '../../components/Text';

/** The title of a part of a page, a line about it, and room for a link. */
export function SectionHeading({ title, about, right }: { title: string; about: string; right?: ReactNode }) {
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text role="heading" font="Gilroy-Bold" size="xl">
          {title}
        </Text>
        <Text size="sm" color={Colors.textLightGray} style={{ marginBottom: space(2) }}>
          {about}
        </Text>
      </View>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  texts: { flexShrink: 1 },
});
