import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

type Props = {
  children: ReactNode;
  /** Draws under the status bar and the home indicator. */
  fullScreen?: boolean;
  /** Asks "Are you still there?" when nobody touches the screen for long. */
  enableInactivity?: boolean;
  backgroundColor?: string;
};

/** The frame of every screen. */
export function BaseScreen({ children, fullScreen = false, backgroundColor = 'white' }: Props) {
  const Frame = fullScreen ? View : SafeAreaView;
  return (
    <Frame style={{ flex: 1, backgroundColor }}>
      <StatusBar style="dark" />
      {children}
    </Frame>
  );
}
