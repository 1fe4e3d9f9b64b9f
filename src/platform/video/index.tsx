import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

/** Moving pictures behind a page: silent, over and over, without controls. */
export function BackgroundVideo({ url }: { url: string }) {
  const player = useVideoPlayer(url, (made) => {
    made.loop = true;
    made.muted = true;
    made.play();
  });
  return <VideoView player={player} contentFit="cover" nativeControls={false} style={StyleSheet.absoluteFill} />;
}

/** A video that fills its container. A tap starts it, with sound also while the phone is silent, and it plays on and on. */
export function Video({ url }: { url: string }) {
  const [started, setStarted] = useState(false);
  const player = useVideoPlayer(url, (made) => {
    made.loop = true;
  });

  function start() {
    player.play();
    setStarted(true);
  }

  return (
    <>
      <VideoView player={player} contentFit="cover" nativeControls style={StyleSheet.absoluteFill} />
      {!started && <Pressable role="button" aria-label="Play video" onPress={start} style={StyleSheet.absoluteFill} />}
    </>
  );
}
