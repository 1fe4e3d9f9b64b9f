/*
 * Plays a sent video inside a rounded frame. Until the first tap a play sign covers the whole
 * video and the native controls are off; the tap starts the player, removes the sign and hands
 * over to those controls.
 */
import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';

/** A video that was sent. It starts with a tap, also while the phone is silent, and plays on and on. */
export function VideoProvider({ url }: { url: string }) {
  const width = useWindowDimensions().width * 0.77;
  // Goes to true once and never back: pausing later is left to the native controls, and the play
  // sign doesn't return.
  const [started, setStarted] = useState(false);
  // The setup function runs on the new player before it is used, so looping is set before the
  // first play.
  const player = useVideoPlayer(url, (made) => {
    made.loop = true;
  });

  function start() {
    player.play();
    setStarted(true);
  }

  return (
    <View style={[styles.frame, { width }]}>
      <VideoView player={player} contentFit="cover" nativeControls={started} style={StyleSheet.absoluteFill} />
      {!started && (
        <Press aria-label="Play video" onPress={start} style={styles.start}>
          <View style={styles.sign}>
            <Icon name="play" size={28} color={Colors.white} />
          </View>
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 180, borderRadius: 16, overflow: 'hidden', backgroundColor: '#f4f4f5' },
  start: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 28, backgroundColor: 'rgba(30, 34, 46, 0.6)' },
});
