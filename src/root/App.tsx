import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { useFonts } from 'expo-font';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { Fonts } from '../assets/fonts';
import { navigationRef } from '../navigation/navigationRef';
import { RouteRoutes } from '../navigation/RouteRoutes';
import { client } from '../services/client';

export function App() {
  const [fontsLoaded] = useFonts(Fonts);
  return (
    <ApolloProvider client={client}>
      <GestureHandlerRootView style={{ flex: 1, backgroundColor: '#FFFFFF' }}>
        <NavigationContainer ref={navigationRef} navigationInChildEnabled>
          {fontsLoaded && <RouteRoutes />}
        </NavigationContainer>
      </GestureHandlerRootView>
    </ApolloProvider>
  );
}
