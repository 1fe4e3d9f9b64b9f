import type { Ref } from 'react';

export type Photo = { uri: string; width: number; height: number };

export type FlashMode = 'off' | 'on' | 'auto';

export type CameraHandle = { takePicture: () => Promise<Photo> };

export type CameraPreviewProps = {
  ref: Ref<CameraHandle>;
  facing: 'front' | 'back';
  flash: FlashMode;
  /** The camera shows its picture and can take one. */
  onReady: () => void;
  onFail: () => void;
};
