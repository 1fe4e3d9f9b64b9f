/*
 * Draws the device's camera through Expo and gives the parent a handle that can only take a
 * picture, not the camera view itself.
 */
import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import type { CameraPreviewProps } from './preview';

/** What the camera sees, as large as its container. Needs the camera permission. */
export function CameraPreview({ ref, facing, flash, onReady, onFail }: CameraPreviewProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      // The ref is empty while no view is mounted; the call then gives undefined, and the caller
      // gets the error below.
      const photo = await camera.current?.takePictureAsync();
      if (!photo) throw new Error('The camera is not ready');
      return { uri: photo.uri, width: photo.width, height: photo.height };
    },
  }));
  return (
    <CameraView ref={camera} style={StyleSheet.absoluteFill} facing={facing} flash={flash} onCameraReady={onReady} onMountError={onFail} />
  );
}
