/*
 * Shows the browser's camera stream in a `video` element and takes a picture by drawing the
 * current frame onto a canvas. An effect opens the stream, and opens another when `facing`
 * changes.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import type { CameraPreviewProps, Photo } from './preview';

function draw(video: HTMLVideoElement): Promise<Photo> {
  const canvas = document.createElement('canvas');
  const { videoWidth: width, videoHeight: height } = video;
  Object.assign(canvas, { width, height });
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  // `toBlob` gives null when the canvas has no pixels, as with a video that has no frame yet.
  return new Promise((resolve, reject) =>
    canvas.toBlob(
      (blob) => (blob ? resolve({ uri: `${URL.createObjectURL(blob)}#/photo.jpg`, width, height }) : reject(new Error('No picture'))),
      'image/jpeg',
    ),
  );
}

/** The computer's camera; it has no flash. */
export function CameraPreview({ ref, facing, onReady, onFail }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  // Calls the latest `onFail` without making it a dependency, so a new function from the parent
  // does not restart the camera.
  const fail = useEffectEvent(onFail);
  useImperativeHandle(ref, () => ({
    takePicture: async () => (video.current ? draw(video.current) : Promise.reject(new Error('The camera is not ready'))),
  }));

  useEffect(() => {
    const facingMode = facing === 'front' ? 'user' : 'environment';
    // Inside `then`, a missing `mediaDevices` becomes a rejection that reaches `fail`, instead of
    // an error thrown from the effect.
    const stream = Promise.resolve().then(() => navigator.mediaDevices.getUserMedia({ video: { facingMode } }));
    stream.then(
      (media) => video.current && (video.current.srcObject = media),
      () => fail(),
    );
    // Waits for the stream, so a camera granted only after unmounting is switched off too.
    return () => void stream.then((media) => media.getTracks().forEach((track) => track.stop())).catch(() => undefined);
  }, [facing]);

  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      onPlaying={onReady}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
