/*
 * Shows the person a form is about as a bordered card with picture, name and a word about them.
 * Until `person` is there, a shimmer holds the name's place and the card can't be pressed. Whoever
 * passes `onPress` does the choosing; the card only reports the press.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, radii, space } from '../../assets/tokens';
import { fullName } from '../../utils/names';
import { Press, type PressProps } from '../buttons/Press';
import { Shimmer } from '../lists/Shimmer';
import { Text } from '../Text';
import { PersonPicture } from './PersonPicture';
import type { Person } from './useFamily';

type Props = {
  /** Absent while it loads. */
  person?: Person;
  /** What the person is, in a word. */
  about: string;
  /** Offers to change the choice. */
  onPress?: () => void;
  feedback?: PressProps['feedback'];
};

/** The one of the account's people whom a form is about. */
export function PersonCard({ person, about, onPress, feedback }: Props) {
  // "Change" depends on `onPress` alone, so it already shows while the person loads, but the press
  // needs both. `PersonPicture` copes with an absent person and draws its circle without a photo.
  return (
    <Press onPress={onPress} disabled={!person || !onPress} feedback={feedback} style={styles.card}>
      <PersonPicture person={person} size={44} />
      <View style={styles.texts}>
        {person ? (
          <>
            <Text font="Gilroy-Bold" size="md" numberOfLines={2}>
              {fullName(person.firstName, person.middleName, person.lastName)}
            </Text>
            <Text size="xs" color={greys['gray.500']}>
              {about}
            </Text>
          </>
        ) : (
          <Shimmer width="60%" height={20} />
        )}
      </View>
      {onPress && (
        <Text font="Gilroy-Bold" color={Colors.primary}>
          Change
        </Text>
      )}
    </Press>
  );
}

/**
 * The least height covers the shimmer and a short name alike; a name on two lines may stretch the
 * card.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 68, paddingHorizontal: space(3), paddingVertical: space(2), borderWidth: 1.5, borderColor: Colors.lighterGray, borderRadius: radii.card },
  texts: { flex: 1 },
});
