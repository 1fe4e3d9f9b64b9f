import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { navigationRef } from '../navigation/navigationRef';
import { RouteRoutes } from '../navigation/RouteRoutes';
// In browsers the key must be there before the first screen listens to it.
import '../platform/backKey';
import { loadFonts } from '../platform/fonts';
import { client } from '../services/client';
import { PerformanceTraces } from '../services/PerformanceTraces';
import { AppWatch } from './AppWatch';
import { startOutsideServices } from './outsideServices';
import { useCurrentRoute } from './useCurrentRoute';
import { useOutsideEvents } from './useOutsideEvents';
import { useScriptUpdates } from './useScriptUpdates';

loadFonts();
startOutsideServices();

/** After this, a start that still waits for its answers is watched over, too. */
const LONGEST_START = 1000;

/** The providers around every screen, and what runs for the life of the app. */
export function App() {
  const [hasStarted, setStarted] = useState(false);
  const showRoute = useCurrentRoute();
  useOutsideEvents();
  useScriptUpdates();
  useEffect(() => {
    void PerformanceTraces.appStopTrace();
    const timer = setTimeout(() => setStarted(true), LONGEST_START);
    return () => clearTimeout(timer);
  }, []);

  return (
    <ApolloProvider client={client}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <GestureHandlerRootView style={{ flex: 1, backgroundColor: '#FFFFFF' }}>
          <NavigationContainer
            ref={navigationRef}
            navigationInChildEnabled
            documentTitle={{ formatter: () => 'VeloraMD' }}
            onReady={showRoute}
            onStateChange={() => {
              showRoute();
              // Its words come first.
              requestAnimationFrame(() => setTimeout(() => setStarted(true)));
            }}
          >
            <RouteRoutes />
            {hasStarted && <AppWatch />}
          </NavigationContainer>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </ApolloProvider>
  );
}
