import { StatusBar } from 'expo-status-bar';
import { useEffect, type ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { credentials } from '../services/auth/storage';
import { noteTouch } from '../services/inactivity';
import { FrameStore } from '../stores/FrameStore';

type Props = {
  children: ReactNode;
  /** Draws under the status bar and the home indicator. */
  fullScreen?: boolean;
  /** Asks "Are you still there?" when nobody touches the app for long. */
  enableInactivity?: boolean;
  backgroundColor?: string;
};

/** The frame of nearly every screen; the few others are a `PlainScreen`. The dialogs that it can show are drawn once, at the root. */
export function BaseScreen({ children, fullScreen = false, enableInactivity = false, backgroundColor = 'white' }: Props) {
  useEffect(() => {
    noteTouch();
    const leave = [FrameStore.add('mounted')];
    let here = true;
    credentials.getRefreshToken().then((token) => {
      if (token && here) leave.push(FrameStore.add('withSession'));
    });
    return () => {
      here = false;
      leave.forEach((stop) => stop());
    };
  }, []);

  useEffect(() => (enableInactivity ? FrameStore.add('guarded') : undefined), [enableInactivity]);

  const { top } = useSafeAreaInsets();
  const Frame = fullScreen ? View : SafeAreaView;
  return (
    <Frame style={{ flex: 1, backgroundColor }} onTouchStart={noteTouch} onPointerDown={noteTouch}>
      <StatusBar style="dark" />
      {/* The clock and the battery are dark: above a dark page they keep a white ground. */}
      {!fullScreen && <View style={{ position: 'absolute', top: 0, left: 0, right: 0, height: top, backgroundColor: 'white' }} />}
      {children}
    </Frame>
  );
}
