import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { WebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview';

import { isHarmless, isWebAddress } from '../../utils/addresses';
import { showAlert } from '../alert';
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

const loads = /^(https?|about|blob|data):/i;
/** The phone's own files belong to no page, and none leads about in this app. */
const closed = /^(file|content|javascript|vlrplus|exp\+veloramd|com\.veloramd\.app):/i;

/** Pages for Android may wrap the address of an app: "intent://pay#Intent;scheme=wallet;end" is "wallet://pay". */
const unwrapped = (url: string) => url.replace(/^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1');

/** What such a page says of its app beside the address. */
const toldOf = (url: string, name: string) => decodeURIComponent(new RegExp(`#Intent;(?:.*;)?${name}=([^;]+);`, 'i').exec(url)?.[1] ?? '');

/** The way on where the phone lacks the app: the page that stands in for it, or the store. */
async function goOnWithout(url: string, load: (page: string) => void) {
  const [page, app] = [toldOf(url, 'S.browser_fallback_url'), toldOf(url, 'package')];
  if (isWebAddress(page)) load(page);
  else if (!app || !(await outside.open(`market://details?id=${encodeURIComponent(app)}`))) {
    showAlert({ title: 'App not found', message: 'This page goes on in another app, which isn’t on your phone. Install it and try again, or choose another way on the page.' });
  }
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

/** A page whose process ends again so soon would do so for ever. */
const TOO_SOON = 10_000;

/** A page of the web within the app. It gets no access to the phone's files. */
export function WebPage({ ref, uri, onStart, onProgress, onLoad, onFail, onMessage, onNavigate, media = false, plays = media, apps = false, device, style }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ stop: () => view.current?.stopLoading(), reload: () => view.current?.reload() }), []);
  const { frame, covered } = useCovered();

  const [round, setRound] = useState(0);
  const drawnAgain = useRef(0);
  /** The system ends a page's process when another app needs the room, and leaves a blank view that nothing revives. */
  function drawAnew() {
    if (Date.now() - drawnAgain.current < TOO_SOON) return onFail?.();
    drawnAgain.current = Date.now();
    return setRound((last) => last + 1);
  }

  /** The library would ask first whether there is an app for an address, and phones no longer tell. */
  function mayLoad({ url }: { url: string }): boolean {
    if (loads.test(url)) return true;
    const address = unwrapped(url);
    if (closed.test(address) || !(apps || isHarmless(address))) return false;
    const load = (page: string) => view.current?.injectJavaScript(`location.href = ${JSON.stringify(page)}; true;`);
    outside.open(address).then((isOpen) => (isOpen ? undefined : goOnWithout(url, load)), console.warn);
    return false;
  }

  return (
    <View ref={frame} collapsable={false} style={{ flex: 1, paddingBottom: covered }}>
      <WebView
        key={round}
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
        onContentProcessDidTerminate={drawAnew}
        onRenderProcessGone={drawAnew}
        allowFileAccess={false}
        geolocationEnabled={false}
        // What a page keeps of a person goes with it. Android would forget the cookies of all pages: there they end with the session.
        incognito={phone.system === 'ios'}
        setSupportMultipleWindows={false}
        allowsInlineMediaPlayback={plays}
        mediaPlaybackRequiresUserAction={!plays}
        mediaCapturePermissionGrantType={media ? 'grantIfSameHostElsePrompt' : 'deny'}
        style={style}
      />
    </View>
  );
}
