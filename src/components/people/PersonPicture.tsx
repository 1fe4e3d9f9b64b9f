/*
 * Draws a round picture of the given size, with an initial that stays until the photo has loaded,
 * and for good where there is none or it fails.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { initialOf } from '../../utils/plainText';
import { Picture } from '../Picture';
import { Text } from '../Text';
import type { Person } from './useFamily';

type Props = { person?: Partial<Pick<Person, 'firstName' | 'pictureUrl'>>; size: number };

/** A patient in a list or picker: the photo, or the first letter of the name until there is one. */
export function PersonPicture({ person, size }: Props) {
  // Keeps the loaded address and not a mere flag. When the person changes from a.jpg to b.jpg the
  // two no longer match, so the initial returns until b.jpg is there.
  const [loaded, setLoaded] = useState<string>();
  const url = person?.pictureUrl;
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.photo, round]}>
      {(!url || loaded !== url) && (
        <View style={[styles.ring, round]}>
          <View style={[styles.circle, { borderRadius: size / 2 }]}>
            <Text font="Gilroy-Bold" size={18} color={Colors.white}>
              {initialOf(person?.firstName)}
            </Text>
          </View>
        </View>
      )}
      {url ? <Picture source={url} width={size} height={size} contentFit="cover" onLoad={() => setLoaded(url)} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

/**
 * `overflow` cuts the square photo, which lies over the initial, to the circle.
 */
const styles = StyleSheet.create({
  photo: { overflow: 'hidden' },
  ring: { padding: 3, borderWidth: 2, borderColor: '#F6F8FA' },
  circle: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#CDDEF8' },
});
