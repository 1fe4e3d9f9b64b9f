import { render } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';

import { outside } from '../outside';

const { WebPage } = jest.requireActual<typeof import('./index')>('./index');

let view: WebViewProps;
jest.mock('react-native-webview', () => ({ WebView: (props: WebViewProps) => ((view = props), null) }));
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

test.each([
  ['intent://pay?id=1#Intent;scheme=wallet;package=com.wallet;S.browser_fallback_url=https%3A%2F%2Fwallet.example;end', 'wallet://pay?id=1'],
  ['intent:pay#Intent;action=android.intent.action.VIEW;scheme=wallet;end', 'wallet:pay'],
])('%s opens %s', (url, address) => {
  render(<WebPage uri="https://gateway.example" />);
  expect(view.onShouldStartLoadWithRequest?.({ url } as never)).toBe(false);
  expect(outside.open).toHaveBeenCalledWith(address);
});

test.each([
  ['https://wallet.example/pay', true, false],
  ['about:srcdoc', true, false],
  ['wallet://pay?id=1', false, true],
  ['tel:+63285550100', false, true],
  ['file:///data/data/com.veloramd.app/databases', false, false],
  ['intent:///data/data/com.veloramd.app/databases#Intent;scheme=file;end', false, false],
])('%s', (url, isLoaded, isOpened) => {
  render(<WebPage uri="https://gateway.example" />);
  expect(view.onShouldStartLoadWithRequest?.({ url } as never)).toBe(isLoaded);
  expect(jest.mocked(outside.open).mock.calls).toEqual(isOpened ? [[url]] : []);
});

beforeEach(() => jest.clearAllMocks());
