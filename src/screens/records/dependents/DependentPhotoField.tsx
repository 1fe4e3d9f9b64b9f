/*
 * Draws a round, pressable photo with badges at its lower right corner; picking a photo is left to
 * `onPress`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { addBadge, defaultImage, editBadge } from '../../../assets/images/images';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';

/**
 * `state` and `imageUri` together choose the badges: 'Add' without a photo shows the add badge,
 * 'Add' with one shows both, and 'Edit' shows the edit badge either way.
 */
type Props = { onPress: () => void; state: 'Add' | 'Edit'; imageUri?: string };

/** The photo of a form's person. */
export const DependentPhotoField = ({ onPress, state, imageUri }: Props) => (
  <Press aria-label={imageUri ? 'Change photo' : 'Add photo'} onPress={onPress} feedback="dim" style={styles.field}>
    <Picture source={imageUri ?? defaultImage} fallback={defaultImage} width={80} height={80} contentFit="cover" style={styles.photo} />
    <View style={styles.badges}>
      {state === 'Add' && <Picture source={addBadge} width={27} height={27} />}
      {(state === 'Edit' || imageUri) && <Picture source={editBadge} width={27} height={27} />}
    </View>
  </Press>
);

/**
 * A radius of 40 is half the picture's 80, which makes it a circle.
 */
const styles = StyleSheet.create({
  field: { alignSelf: 'center' },
  photo: { borderRadius: 40, backgroundColor: Colors.lightGrayer },
  badges: { position: 'absolute', right: -4, bottom: -2, flexDirection: 'row' },
});
