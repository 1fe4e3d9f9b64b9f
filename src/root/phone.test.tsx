/*
 * Draws real screens inside the providers and navigator the app needs, then checks that each shows
 * a known text. The table gives a route name, its params and the text to find. Every case renders
 * the navigator first and only then resets it to the route, because resetTo works through the
 * navigationRef handed to the container.
 */
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { navigationRef, resetTo } from '../navigation/navigationRef';
import { RouteRoutes } from '../navigation/RouteRoutes';
import { client } from '../services/client';

/**
 * Given up front because SafeAreaProvider holds its children back until it has measurements, and
 * no native side measures in a test.
 */
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 47, left: 0, right: 0, bottom: 34 } };
const mobileNumber = { countryCode: '63', number: '9175550101' };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // A request that never settles keeps the network out, so each screen must draw its text without
  // any answer from the backend.
  global.fetch = jest.fn(() => new Promise(() => {})) as never;
});

// Journeys run in a browser: here the phone's own files draw the screens.
test.each([
  ['BetaClose', undefined, 'We are now Live!'],
  ['AppversionUpdate', undefined, /latest version/],
  ['OverView', undefined, 'Get Started'],
  ['LoginMain', undefined, 'Enter your mobile number'],
  ['LoginMobileNumber', undefined, 'Enter your 10-digit mobile number'],
  ['LoginOtp', { type: 'login', mobileNumber }, '0101'],
  ['LoginQuick', undefined, 'Forgot MPIN?'],
  ['Registration', { mobileNumber }, 'Create your 4-digit MPIN'],
  ['Dashboard', undefined, 'Activities'],
  ['Specializations', undefined, 'Select a specialization'],
])('%s draws on a phone', async (name, params, text) => {
  render(
    <ApolloProvider client={client}>
      <SafeAreaProvider initialMetrics={metrics}>
        <NavigationContainer ref={navigationRef} navigationInChildEnabled>
          <RouteRoutes />
        </NavigationContainer>
      </SafeAreaProvider>
    </ApolloProvider>,
  );
  // The reset runs inside act, so that the renders and effects it sets off are done before the
  // search begins. For LoginOtp the text is "0101", the last four digits of 9175550101.
  await act(async () => resetTo({ name, params } as never));
  expect((await screen.findAllByText(text)).length).toBeGreaterThan(0);
});
