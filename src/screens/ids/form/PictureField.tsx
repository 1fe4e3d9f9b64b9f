/*
 * Shows either a box that asks for a picture or the picture with a cross on it. It keeps no state:
 * `imageUri` decides which, and both presses just call back to the form.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = { imageUri?: string | null; onPress: () => void; onCancel: () => void };

/** The picture of an ID, large enough to see whether it can be read; or the way to one. */
export function PictureField({ imageUri, onPress, onCancel }: Props) {
  // `undefined`, `null` and an empty text all lead here, so the upload box returns as soon as the
  // form drops its picture.
  if (!imageUri) {
    return (
      <Press onPress={onPress} style={[styles.box, styles.empty]}>
        <Text font="Gilroy-Bold" color={Colors.primary}>
          Upload front picture of ID
        </Text>
      </Press>
    );
  }
  // The box hides its overflow, which cuts the picture to the rounded corners. The cross is placed
  // absolutely and comes after the picture, so it lies on top.
  return (
    <View style={styles.box}>
      <Picture source={imageUri} width="100%" height={200} label="Front picture of ID" />
      <Press aria-label="Remove picture" onPress={onCancel} feedback="dim" style={styles.remove}>
        <Icon name="close" color={Colors.danger} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderWidth: 1.5, borderStyle: 'dashed', borderColor: Colors.primary, borderRadius: 10, backgroundColor: '#E6EBF3' },
  empty: { height: 120, alignItems: 'center', justifyContent: 'center' },
  remove: {
    position: 'absolute', top: 8, right: 8, width: 44, height: 44, alignItems: 'center', justifyContent: 'center',
    borderRadius: 22, backgroundColor: Colors.white,
  },
});
