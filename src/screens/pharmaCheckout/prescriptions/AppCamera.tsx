/*
 * Switches between a live camera and a preview of the shot, with the kept photo deciding which one
 * shows. A shot moves forward to the preview, Retake clears it and so goes back, and Upload passes
 * it through rowOf and attach into the order. The upload leaves the screen by itself once attach
 * says that the photo went along.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Camera, type Lens } from '../../../components/attachments/Camera';
import { BaseScreen } from '../../../components/BaseScreen';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import type { Photo } from '../../../platform/camera/preview';
import { lastPart } from '../../../platform/pickers/picked';
import { asUpload, readablePhoto } from '../../../utils/fileUtils';
import { attach, rowOf } from './attach';

/** Photographs a prescription for the order. The photo shows large before it is sent. */
export function AppCamera() {
  // Held here and not in Camera, which unmounts while the preview shows, so a retake opens with
  // the same facing and flash.
  const [lens, setLens] = useState<Lens>({ facing: 'back', flash: 'off' });
  const [photo, setPhoto] = useState<Photo>();
  if (photo) return <Preview photo={photo} onRetake={() => setPhoto(undefined)} />;
  return <Camera lens={lens} setLens={setLens} onPhoto={setPhoto} enableInactivity />;
}

function Preview({ photo, onRetake }: { photo: Photo; onRetake: () => void }) {
  const navigation = useNavigation();
  const { run, busy } = useAction(
    async () => {
      // No size is given, so the row's subtitle is the date alone.
      const row = rowOf({ ...photo, name: lastPart(photo.uri), mimeType: 'image/jpeg' });
      // Passed on as a function, so attach reads the photo inside its own try: the loading flag is
      // already up, and a failure to read is told like a failed upload.
      const file = async () => asUpload({ uri: await readablePhoto(photo.uri), mimeType: 'image/jpeg' });
      // A false from attach, after a failure or a stop, leaves the photo on the preview for
      // another try.
      return (await attach([row], async () => ({ documents: [await file()] }))) ? navigation.goBack : undefined;
    },
    { spinner: false },
  );

  return (
    <BaseScreen backgroundColor={Colors.standardBlack} enableInactivity>
      {busy ? (
        <View style={styles.busy}>
          <ActivityIndicator size="large" color={Colors.white} accessibilityLabel="Uploading" />
        </View>
      ) : (
        <>
          <Picture source={photo.uri} width="100%" height={0} label="Your photo" style={styles.photo} />
          <View style={styles.choices}>
            <Choice title="Retake" onPress={onRetake} />
            <Choice title="Upload" onPress={run} />
          </View>
        </>
      )}
    </BaseScreen>
  );
}

const Choice = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Press onPress={onPress} feedback="dim" hitSlop={12} style={styles.choice}>
    <Text font="Gilroy-Bold" size="lg" color={Colors.white}>
      {title}
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  busy: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  photo: { flex: 1, height: 'auto' },
  choices: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space(6), paddingVertical: space(3) },
  choice: { minHeight: 44, justifyContent: 'center' },
});
