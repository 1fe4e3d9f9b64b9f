/*
 * Draws a white, rounded block around its children, with an optional heading row on top. The row
 * holds the title, a smaller line under it and whatever the caller puts at the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { Text } from '../Text';

/**
 * `about` and `right` live inside the title's row: without a title neither is shown.
 */
type Props = { title?: string; titleSize?: 'md' | 'xl'; about?: string; right?: ReactNode; children: ReactNode };

/** A white block of the checkout. */
export function Section({ title, titleSize = 'md', about, right, children }: Props) {
  return (
    <View style={styles.block}>
      {title && (
        <View style={styles.top}>
          <View style={styles.texts}>
            <Text role="heading" font="Gilroy-Bold" size={titleSize}>
              {title}
            </Text>
            {about && (
              <Text font="Gilroy-MediumItalic" size="xs" color={Colors.secondaryBlack}>
                {about}
              </Text>
            )}
          </View>
          {right}
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * `texts` takes all the free width, which pushes `right` to the edge and lets a long title wrap
 * before reaching it.
 */
const styles = StyleSheet.create({
  block: { gap: space(3), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.white },
  top: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1, gap: 2 },
});
