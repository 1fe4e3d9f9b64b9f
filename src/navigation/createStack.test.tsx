/*
 * Drives real stacks from `createStack` through a container ref and checks which routes lie in the
 * outer one and which route shows. `Outer` holds `Inner` under the name Nested, so going to bare
 * names and resetting can be tried across both levels. Each test starts from a fresh render with
 * Home alone.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { act, fireEvent, render, screen as shown } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { crashReports } from '../platform/crashReports';
import { createStack } from './createStack';

const Screen = () => null;
const screen = { getComponent: () => Screen };

/** As a page does over a record that nobody foresaw. */
let record: { name: string } | undefined;
/**
 * Throws for as long as `record` is undefined; the last test fills it between the failure and the
 * retry.
 */
const Fragile = () => <Text>{record!.name}</Text>;
const Inner = createStack<ParamListBase>({ First: screen, Second: screen });
const Outer = createStack<ParamListBase>({ Home: screen, Order: screen, Nested: { getComponent: () => Inner as never }, Help: screen, Fragile: { getComponent: () => Fragile } });

const ref = createNavigationContainerRef<ParamListBase>();
const names = () => ref.getRootState()!.routes.map((route) => route.name);
const go = (name: string, params?: object) => act(() => ref.navigate(name, params));

beforeEach(() => {
  // Without initial metrics the provider would wait for a native measurement and draw nothing
  // here.
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }}>
      <NavigationContainer ref={ref} navigationInChildEnabled>
        <Outer />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
});

test('going to a route in the stack returns to it with the new params', () => {
  go('Order', { id: 1 });
  go('Help');
  go('Order', { id: 2 });
  expect(names()).toEqual(['Home', 'Order']);
  expect(ref.getCurrentRoute()?.params).toEqual({ id: 2 });

  // Order is on top by now: only its params change, and no second Order is pushed.
  go('Order', { id: 3 });
  expect(names()).toEqual(['Home', 'Order']);
  expect(ref.getCurrentRoute()?.params).toEqual({ id: 3 });
});

test('a nested route is found by its bare name, from inside and from outside', () => {
  go('Nested');
  go('Second', { a: 1 });
  expect(ref.getCurrentRoute()).toMatchObject({ name: 'Second', params: { a: 1 } });
  go('First');
  expect(ref.getCurrentRoute()?.name).toBe('First');
  // The one Nested route stays, and its `screen` param is handed to the inner stack.
  go('Nested', { screen: 'Second' });
  expect(names()).toEqual(['Home', 'Nested']);
  expect(ref.getCurrentRoute()?.name).toBe('Second');
});

test('a reset takes the inner stack along', () => {
  // The inner state names no index, so its last route shows.
  act(() =>
    ref.resetRoot({ index: 1, routes: [{ name: 'Help' }, { name: 'Nested', state: { routes: [{ name: 'Second', params: { b: 1 } }] } }] }),
  );
  expect(names()).toEqual(['Help', 'Nested']);
  expect(ref.getCurrentRoute()).toMatchObject({ name: 'Second', params: { b: 1 } });
});

test('a page that fails while it is drawn says so, and the rest of the app goes on', () => {
  // React logs caught render errors there, too.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  go('Fragile');
  expect(shown.getByText('This page can’t be shown.')).toBeTruthy();
  // Counted before the page is opened again below, since that failure is recorded as well.
  expect(crashReports.record).toHaveBeenCalledTimes(1);
  fireEvent.press(shown.getByRole('button', { name: 'Go back' }));
  expect(names()).toEqual(['Home']);

  go('Fragile');
  record = { name: 'Amoxicillin' };
  fireEvent.press(shown.getByRole('button', { name: 'Try again' }));
  expect(shown.getByText('Amoxicillin')).toBeTruthy();
});
