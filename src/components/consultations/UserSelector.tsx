/*
 * Draws a person as a round photo with the name and a subtitle beside it, and offers a bar of the
 * photo's height for the time of loading. `noWrapper` sets more than the padding: without it the
 * row is a pale pill with a white circle, with it a bare row with a grey circle and a white icon.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { fullName } from '../../utils/names';
import { Icon } from '../Icon';
import { Shimmer } from '../lists/Shimmer';
import { Picture } from '../Picture';
import { Text } from '../Text';

export type Person = {
  id?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  middleName?: string | null;
  /**
   * The picture is laid over the user icon, so the icon shows where there is no URL.
   */
  signedUrl?: string | null;
  subtitle?: string;
};

type Props = { data?: Person | null; noWrapper?: boolean };

/** One of the two people of a consultation. */
export function UserSelector({ data, noWrapper }: Props) {
  if (!data) return null;
  return (
    <View style={[styles.row, !noWrapper && styles.wrapper]}>
      <View style={[styles.photo, { backgroundColor: noWrapper ? '#C3CFD9' : Colors.white }]}>
        <Icon name="user" size={16} color={noWrapper ? Colors.white : Colors.secondaryBlack} />
        {data.signedUrl ? <Picture source={data.signedUrl} width={PHOTO} height={PHOTO} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
      </View>
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size={14} color={Colors.black} numberOfLines={1}>
          {fullName(data.firstName, data.lastName)}
        </Text>
        {data.subtitle ? (
          <Text font="Gilroy-Bold" size={12} color={Colors.secondaryBlack} numberOfLines={1}>
            {data.subtitle}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/** In the person's place while it loads. */
export const PersonLoading = () => <Shimmer height={PHOTO} radius={PHOTO / 2} />;

/**
 * The components above read this only when they render, but `styles` reads it as the module loads,
 * so it has to stay above `styles`.
 */
const PHOTO = 39;

/**
 * Half of `PHOTO` as the radius makes a circle, and `overflow` cuts the square picture to it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  wrapper: { padding: space(2), borderRadius: PHOTO, backgroundColor: '#F7F9FA' },
  photo: { width: PHOTO, height: PHOTO, borderRadius: PHOTO / 2, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
});
