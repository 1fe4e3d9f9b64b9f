import * as SplashScreen from 'expo-splash-screen';
import { useEffect } from 'react';
import { ScrollView, Text } from 'react-native';

import { missing } from '../platform/settings';

/** All that a release shows which was built without its addresses. It sends nothing. */
export function MissingSettings() {
  useEffect(() => void SplashScreen.hideAsync().catch(() => undefined), []);
  return (
    <ScrollView style={{ backgroundColor: '#FFFFFF' }} contentContainerStyle={{ padding: 32, paddingTop: 80 }}>
      <Text role="heading" style={{ marginBottom: 16, fontSize: 20, fontWeight: 'bold' }}>
        This build lacks its settings
      </Text>
      <Text selectable>{missing.join('\n')}</Text>
    </ScrollView>
  );
}
