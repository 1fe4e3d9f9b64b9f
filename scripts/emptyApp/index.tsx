// What the start of the app is measured against: the same providers and one screen with one text.
import '@expo/metro-runtime';
import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

/**
 * No query is ever asked here. The client is made so that loading and creating it counts in this
 * app's start too.
 */
const client = new ApolloClient({ link: new HttpLink({ uri: '/graphql' }), cache: new InMemoryCache() });
const Stack = createNativeStackNavigator();
/**
 * The bench waits for exactly these words in both apps. With another text here it would go on
 * looking until its time limit ends the run.
 */
const Screen = () => <Text>Get Started</Text>;

/**
 * One screen without a header keeps the providers and the navigation as nearly the whole cost of
 * the start.
 */
function EmptyApp() {
  return (
    <ApolloProvider client={client}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <GestureHandlerRootView style={{ flex: 1 }}>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Only" component={Screen} />
            </Stack.Navigator>
          </NavigationContainer>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </ApolloProvider>
  );
}

registerRootComponent(EmptyApp);
