import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { useFonts } from 'expo-font';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { Fonts } from '../assets/fonts';
import { OverlayHost } from '../components/overlays/OverlayHost';
import { navigationRef } from '../navigation/navigationRef';
import { RouteRoutes } from '../navigation/RouteRoutes';
import { client } from '../services/client';
import { AppModals } from './AppModals';
import { askForPermissions, startOutsideServices } from './outsideServices';
import { useAppStatus } from './useAppStatus';
import { useCurrentRoute } from './useCurrentRoute';
import { useOutsideEvents } from './useOutsideEvents';
import { useScriptUpdates } from './useScriptUpdates';

startOutsideServices();

/** The providers around every screen, and what runs for the life of the app. */
export function App() {
  const [fontsLoaded, fontError] = useFonts(Fonts);
  const showRoute = useCurrentRoute();
  useOutsideEvents();
  useScriptUpdates();
  useEffect(() => void askForPermissions(), []);

  return (
    <ApolloProvider client={client}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <GestureHandlerRootView style={{ flex: 1, backgroundColor: '#FFFFFF' }}>
          <NavigationContainer
            ref={navigationRef}
            navigationInChildEnabled
            documentTitle={{ formatter: () => 'VeloraMD' }}
            onReady={showRoute}
            onStateChange={showRoute}
          >
            {/* Text in the system's face is better than no app at all. */}
            <OverlayHost>{(fontsLoaded || fontError) && <Screens />}</OverlayHost>
          </NavigationContainer>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </ApolloProvider>
  );
}

function Screens() {
  useAppStatus();
  return (
    <>
      <RouteRoutes />
      <AppModals />
    </>
  );
}
