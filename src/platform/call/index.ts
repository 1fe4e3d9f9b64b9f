import { Camera } from 'expo-camera';
import { useKeepAwake } from 'expo-keep-awake';
import { Linking } from 'react-native';

/** What a video call needs of the phone. */
export const call = {
  /** Asks for the camera and the microphone, once. */
  async askPermissions(): Promise<boolean> {
    const camera = await Camera.requestCameraPermissionsAsync();
    const microphone = await Camera.requestMicrophonePermissionsAsync();
    return camera.granted && microphone.granted;
  },
  openSettings: (): Promise<void> => Linking.openSettings(),
  /** The screen stays on while this is drawn. */
  useScreenOn: (): void => useKeepAwake(),
};
