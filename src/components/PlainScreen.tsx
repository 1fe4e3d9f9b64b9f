import type { ReactNode } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../assets/colors';

/** A white page that brings none of the dialogs of `BaseScreen`: neither about the connection nor about the session. */
export const PlainScreen = ({ children }: { children: ReactNode }) => (
  <SafeAreaView style={{ flex: 1, backgroundColor: Colors.white }}>{children}</SafeAreaView>
);
