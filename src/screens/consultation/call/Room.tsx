/*
 * Shows the video meeting in a web view once two things are settled: the phone has granted camera
 * and microphone, and the data for the address is complete. Permission is kept in `entry`, the web
 * page's progress in `page`, and the render goes through them in order: refused, failed, still
 * waiting, then the page itself under a cover until it has loaded. The parent steers it through
 * the `reload` handle and hears back through `onOpen`.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { NextButton } from '../../../components/buttons/NextButton';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { call } from '../../../platform/call';
import { outside } from '../../../platform/outside';
import { WebPage } from '../../../platform/webView';
import { EventService } from '../../../utils/enumerations';
import { roomAddress } from './roomAddress';

export type RoomHandle = { reload: () => void };

type Props = {
  ref: Ref<RoomHandle>;
  /** Whether all is known that the address holds. */
  isReady: boolean;
  roomUrl: string;
  name: string | null | undefined;
  service: string | null | undefined;
  /** The patient is there. */
  onOpen: () => void;
};

const OPENING = 'Your consultation room is opening…';

/**
 * Starts at 'asking'; the phone's answer moves it to 'open' or 'refused', and asking again can
 * move it from 'refused' to 'open'.
 */
type Entry = 'asking' | 'open' | 'refused';

/** The meeting's page, once the phone lets it use the camera and the microphone. */
export function Room({ ref, isReady, roomUrl, name, service, onOpen }: Props) {
  const [entry, setEntry] = useState<Entry>('asking');
  const [page, setPage] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // The address stays as it was opened: another one would throw the patient out of the call.
  const [address, setAddress] = useState<string>();
  // Set while rendering, so React renders again at once; `!address` stops that after one pass,
  // since the built address is never empty. A name that arrives later changes nothing: a room
  // opened without one stays without `displayName`.
  if (isReady && !address) setAddress(roomAddress(roomUrl, name));

  const ask = useAction(async () => setEntry((await call.askPermissions()) ? 'open' : 'refused'), { spinner: false });
  useEffect(() => void ask.run(), []); // eslint-disable-line react-hooks/exhaustive-deps -- asked once; the button asks again

  const [round, setRound] = useState(0);
  // Without a dependency list the handle is made anew on each render, so `reload` sees the current
  // `entry` and `page`.
  useImperativeHandle(ref, () => ({
    reload() {
      if (entry === 'refused') void ask.run();
      else if (page === 'failed') setPage('loading');
      // A new view also helps where the old one has gone blank.
      else setRound((last) => last + 1);
    },
  }));

  if (entry === 'refused') {
    return (
      <Notice text="Your doctor can’t see or hear you yet. Allow the camera and the microphone in the settings of your phone, then come back here.">
        <ActionButtons
          actions={[
            { label: 'Try again', onPress: ask.run, loading: ask.busy },
            { label: 'Open settings', onPress: () => outside.openSettings(), plain: true, color: Colors.white },
          ]}
        />
      </Notice>
    );
  }
  // This branch takes the web view off the screen, so going back to 'loading' is enough to mount a
  // fresh one; `round` needn't change.
  if (page === 'failed') {
    return (
      <Notice text="The consultation room didn’t open. Please check your connection.">
        <NextButton title="Try again" onPress={() => setPage('loading')} />
      </Notice>
    );
  }
  if (entry === 'asking' || !address) {
    return (
      <Notice text={entry === 'asking' ? 'Your doctor needs to see and hear you: please allow the camera and the microphone.' : OPENING}>
        <ActivityIndicator size="large" color={Colors.white} accessibilityLabel="Loading" />
      </Notice>
    );
  }
  // `round` is the key: going from 0 to 1 discards the view and mounts another on the same
  // address.
  return (
    <View style={styles.room}>
      <WebPage
        key={round}
        uri={address}
        onStart={() => setPage('loading')}
        onLoad={() => {
          // Runs on each load, so a reload calls `onOpen` again for the same consultation.
          setPage('loaded');
          onOpen();
        }}
        onFail={() => setPage('failed')}
        device={service === EventService.ON_DEMAND_VIDEO_GP ? 'computer' : 'phone'}
        media
      />
      {page === 'loading' && (
        <View style={[StyleSheet.absoluteFill, styles.opening]}>
          <Notice text={OPENING}>
            <ActivityIndicator size="large" color={Colors.white} accessibilityLabel="Loading" />
          </Notice>
        </View>
      )}
    </View>
  );
}

const Notice = ({ text, children }: { text: string; children: React.ReactNode }) => (
  <View style={styles.notice}>
    <Text size="md" color={Colors.white} align="center" role="status">
      {text}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  room: { flex: 1 },
  opening: { backgroundColor: Colors.standardBlack },
  notice: { flex: 1, justifyContent: 'center', gap: space(4), padding: space(6) },
});
