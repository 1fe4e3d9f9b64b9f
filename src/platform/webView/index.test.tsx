/*
 * Tests the web page component without a real web view. A mock keeps the props it was last given
 * in `view`, and the tests call the handlers in there as the library would. What then happens is
 * read from the mocked neighbours: addresses opened, scripts injected and alerts shown.
 */
import { act, render } from '@testing-library/react-native';
import { useEffect, useImperativeHandle } from 'react';
import type { WebViewProps } from 'react-native-webview';

import { showAlert } from '../alert';
import { outside } from '../outside';

const { WebPage } = jest.requireActual<typeof import('./index')>('./index');

let view: WebViewProps;
const mockDrawn = jest.fn();
const mockInject = jest.fn();
function MockView({ ref }: { ref?: React.Ref<object> }) {
  useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
  // The empty list makes this run once per mount, so `mockDrawn` counts fresh views and not mere
  // renders.
  useEffect(() => void mockDrawn(), []);
  return null;
}
jest.mock('react-native-webview', () => ({ WebView: ({ ref, ...props }: WebViewProps & { ref?: React.Ref<object> }) => ((view = props), <MockView ref={ref} />) }));
jest.mock('../alert', () => ({ showAlert: jest.fn() }));
// On iOS the page ignores the `loading` flag, and the first test would count two starts.
jest.mock('../device', () => ({ device: { system: 'android' } }));
jest.mock('../outside', () => ({ outside: { open: jest.fn() } }));

test('on Android a page that only changes its address has not begun to load', () => {
  const onStart = jest.fn();
  render(<WebPage uri="https://rooms.example/abc" onStart={onStart} />);
  const begin = (loading: boolean) => view.onLoadStart?.({ nativeEvent: { loading } } as never);
  begin(true);
  begin(false);
  expect(onStart).toHaveBeenCalledTimes(1);
});

/**
 * Returns the page's own answer: true lets the web view load the address, false keeps it out of
 * the view, whether or not another app opens it.
 */
const follow = (url: string, apps: boolean) => {
  render(<WebPage uri="https://gateway.example" apps={apps} />);
  return view.onShouldStartLoadWithRequest?.({ url } as never);
};

test.each([
  ['https://wallet.example/pay', 'loads', ''],
  ['about:srcdoc', 'loads', ''],
  ['tel:+63285550100', 'opens', 'tel:+63285550100'],
  ['market://details?id=com.wallet', 'opens', 'market://details?id=com.wallet'],
  // Only pages that pay, and those of the chats, may go on in any other app.
  ['wallet://pay?id=1', 'opens for some', 'wallet://pay?id=1'],
  ['intent://pay?id=1#Intent;scheme=wallet;package=com.wallet;S.browser_fallback_url=https%3A%2F%2Fwallet.example;end', 'opens for some', 'wallet://pay?id=1'],
  ['intent:pay#Intent;action=android.intent.action.VIEW;scheme=wallet;end', 'opens for some', 'wallet:pay'],
  ['vlrplus://splash', 'stays closed', ''],
  ['intent://splash#Intent;scheme=vlrplus;end', 'stays closed', ''],
  ['file:///data/data/com.veloramd.app/databases', 'stays closed', ''],
  ['intent:///data/data/com.veloramd.app/databases#Intent;scheme=file;end', 'stays closed', ''],
])('%s %s', (url, outcome, address) => {
  expect(follow(url, false)).toBe(outcome === 'loads');
  expect(jest.mocked(outside.open).mock.calls).toEqual(outcome === 'opens' ? [[address]] : []);
  // Forgets the calls but keeps the promised answer, which the page still needs for its `then`.
  jest.mocked(outside.open).mockClear();
  expect(follow(url, true)).toBe(outcome === 'loads');
  expect(jest.mocked(outside.open).mock.calls).toEqual(outcome.startsWith('opens') ? [[address]] : []);
});

test.each([
  ['its page', 'intent://pay#Intent;scheme=wallet;package=com.wallet;S.browser_fallback_url=https%3A%2F%2Fwallet.example;end', 'https://wallet.example'],
  ['the store', 'intent://pay#Intent;scheme=wallet;package=com.wallet;end', 'market://details?id=com.wallet'],
  ['a word about it', 'wallet://pay', 'App not found'],
])('where an app is missing, %s takes its place', async (_place, url, wayOn) => {
  // Only the store opens, so the wallet's address fails and the page has to find another way.
  jest.mocked(outside.open).mockImplementation(async (address) => address.startsWith('market:'));
  follow(url, true);
  // Lets the waiting promises finish, since the way on is chosen only after `open` has answered.
  await act(async () => undefined);
  // Joined in the order in which they can happen, so the last entry is where the person ends up.
  const told = [...jest.mocked(outside.open).mock.calls, ...mockInject.mock.calls, ...jest.mocked(showAlert).mock.calls];
  expect(JSON.stringify(told.at(-1))).toContain(wayOn);
});

test('a page whose process ended is drawn anew; one that ends at once again has failed', () => {
  const onFail = jest.fn();
  render(<WebPage uri="https://gateway.example" onFail={onFail} />);
  const end = () => act(() => view.onRenderProcessGone?.({} as never));
  // Counted after the first render, so that only later mounts make a difference.
  const drawn = mockDrawn.mock.calls.length;
  end();
  expect(mockDrawn).toHaveBeenCalledTimes(drawn + 1);
  // Comes well within ten seconds of the first end, so `onFail` is called and no new view is
  // mounted.
  end();
  expect(mockDrawn).toHaveBeenCalledTimes(drawn + 1);
  expect(onFail).toHaveBeenCalledTimes(1);
});

test('only a page that asks for it may use the camera and the microphone', () => {
  // The comma renders first and then reads `view`, which by then holds the new props.
  const grantFor = (props: object) => (render(<WebPage uri="https://gateway.example" {...props} />), view.mediaCapturePermissionGrantType);
  expect([grantFor({}), grantFor({ plays: true, apps: true }), grantFor({ media: true })]).toEqual(['deny', 'deny', 'grantIfSameHostElsePrompt']);
});

beforeEach(() => {
  // Clears calls but not implementations, so `open` needs its answer set again after the test that
  // let only the store open.
  jest.clearAllMocks();
  jest.mocked(outside.open).mockResolvedValue(true);
});
