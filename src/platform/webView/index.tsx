import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { WebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview';

import { device as phone } from '../device';
import { outside } from '../outside';
import { originOf, type WebPageProps } from './page';

/**
 * Hands on what the page posts to its own window, as gateways do; a browser's frame posts to the window around it.
 * Android may run what comes before the content in the page that is about to go: so it comes once more at the end.
 */
const RELAY = `if (!window.tellsTheApp) {
  window.tellsTheApp = true;
  window.addEventListener('message', function (event) {
    var value = event.message || event.data;
    try { window.ReactNativeWebView.postMessage(typeof value === 'string' ? value : JSON.stringify(value)); } catch (error) {}
  });
} true;`;

/** What a page may load. The phone's own files belong to no page. */
const loads = /^(https?|about|blob|data):/i;
const closed = /^(file|content|javascript):/i;

/** Pages for Android may wrap the address of an app: "intent://pay#Intent;scheme=wallet;end" is "wallet://pay". */
const unwrapped = (url: string) => url.replace(/^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1');

/** Wallets, mails and calls open in their own apps. The library would ask first whether there is one, and phones no longer tell. */
function mayLoad({ url }: { url: string }): boolean {
  if (loads.test(url)) return true;
  const address = unwrapped(url);
  if (!closed.test(address)) void outside.open(address);
  return false;
}

const agents = {
  computer: 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/110.0.0.0 Safari/537.36',
  phone: 'Mozilla/5.0 (Linux; Android 5.1.1; Nexus 5 Build/LMY48B; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/43.0.2357.65 Mobile Safari/537.36',
};
const iphone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 16_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/16.0 Mobile/15E148 Safari/604.1';

/** How much of a view the keyboard covers. Android leaves it to the app to make room; web views of iOS do so by themselves. */
function useCovered() {
  const frame = useRef<View>(null);
  const [covered, setCovered] = useState(0);
  useEffect(() => {
    if (phone.system === 'ios') return undefined;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates: keyboard }) =>
        frame.current?.measureInWindow((_left, top, _width, height) => setCovered(Math.max(0, top + height - keyboard.screenY))),
      ),
      Keyboard.addListener('keyboardDidHide', () => setCovered(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return { frame, covered };
}

/** A page of the web within the app. It gets no access to the phone's files. */
export function WebPage({ ref, uri, onStart, onProgress, onLoad, onFail, onMessage, onNavigate, media = false, plays = media, device, style }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ stop: () => view.current?.stopLoading(), reload: () => view.current?.reload() }), []);
  const { frame, covered } = useCovered();
  return (
    <View ref={frame} collapsable={false} style={{ flex: 1, paddingBottom: covered }}>
      <WebView
        ref={view}
        source={{ uri }}
        // Android also reports pages that only change their address, and never an end of that.
        onLoadStart={({ nativeEvent }) => (phone.system === 'ios' || nativeEvent.loading) && onStart?.()}
        onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={mayLoad}
        injectedJavaScriptBeforeContentLoaded={onMessage && RELAY}
        injectedJavaScript={onMessage && RELAY}
        onLoad={onLoad}
        onError={onFail}
        onHttpError={({ nativeEvent }) => nativeEvent.url === uri && onFail?.()}
        onMessage={({ nativeEvent }: WebViewMessageEvent) => onMessage?.({ data: nativeEvent.data, origin: originOf(nativeEvent.url) ?? '' })}
        onNavigationStateChange={({ url }: WebViewNavigation) => onNavigate?.(url)}
        userAgent={device && (phone.system === 'ios' ? iphone : agents[device])}
        allowFileAccess={false}
        setSupportMultipleWindows={false}
        allowsInlineMediaPlayback={plays}
        mediaPlaybackRequiresUserAction={!plays}
        mediaCapturePermissionGrantType={media ? 'grantIfSameHostElsePrompt' : 'deny'}
        style={style}
      />
    </View>
  );
}
