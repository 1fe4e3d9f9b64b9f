import { Camera } from 'expo-camera';
import { useKeepAwake } from 'expo-keep-awake';

/** What a video call needs of the phone. */
export const call = {
  /** Asks for the camera and the microphone, once. */
  async askPermissions(): Promise<boolean> {
    const camera = await Camera.requestCameraPermissionsAsync();
    const microphone = await Camera.requestMicrophonePermissionsAsync();
    return camera.granted && microphone.granted;
  },
  /** The screen stays on while this is drawn. */
  useScreenOn: (): void => useKeepAwake(),
};
