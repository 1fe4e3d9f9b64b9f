/*
 * Draws a round portrait: a photo if there is one, otherwise an initial on a pale blue disc. A
 * photo that was just picked goes before the stored one, which `profilePhoto` digs out of the
 * profile; `AvatarV2` uses that function too, to place its pencil.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { textSizes, type TextSize } from '../../assets/tokens';
import { initialOf } from '../../utils/plainText';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Profile = { fetchUserDataV2: { firstName: string | null; documents: unknown } | null };

type Props = {
  user?: Profile;
  /** Of the initial. */
  fontSize?: TextSize;
  /** Units of 4 points. */
  circleSize?: number;
  /** A photo that was just picked, in place of the stored one. */
  tmpUri?: string;
};

type Document = { name?: string; signedUrl?: string };

/**
 * `documents` is untyped, so anything but an array counts as no photo, and null entries are passed
 * over. Only the first entry named `profile_photo` counts: if it has no `signedUrl`, later ones
 * are not tried.
 */
export function profilePhoto(user?: Profile): string | undefined {
  const documents = user?.fetchUserDataV2?.documents;
  return Array.isArray(documents) ? (documents as Document[]).find((document) => document?.name === 'profile_photo')?.signedUrl : undefined;
}

/** A person's photo, or the first letter of the name. */
export function MainAvatar({ user, fontSize = '5xl', circleSize = 20, tmpUri }: Props) {
  const photo = tmpUri || profilePhoto(user);
  // With `circleSize` 20, `inner` is 80, `outer` 90 and the radius 45. A photo fills the whole 90.
  // The initial's disc keeps to 80 inside the 2-point edge, which leaves (90 - 4 - 80) / 2 = 3
  // white points on each side.
  const inner = circleSize * 4;
  const outer = inner + 10;
  const circle = { width: outer, height: outer, borderRadius: outer / 2 };
  if (photo) {
    return (
      <View style={[styles.backing, circle]}>
        <Picture source={photo} width={outer} height={outer} contentFit="cover" label="Profile photo" style={[circle, styles.photo]} />
      </View>
    );
  }
  return (
    <View style={[styles.backing, styles.edge, circle]}>
      <View style={[styles.initial, { width: inner, height: inner, borderRadius: inner / 2 }]}>
        <Text font="Gilroy-SemiBold" size={textSizes[fontSize]} color={Colors.white}>
          {initialOf(user?.fetchUserDataV2?.firstName)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backing: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: Colors.white },
  edge: { borderWidth: 2, borderColor: '#eee' },
  photo: { backgroundColor: Colors.lightGrayer },
  initial: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#CDDEF8' },
});
