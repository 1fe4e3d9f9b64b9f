import { useImperativeHandle, useRef } from 'react';
import { WebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview';

import type { WebPageProps } from './page';

/** Hands on what the page posts to its own window, as gateways do; a browser's frame posts to the window around it. */
const RELAY = `window.addEventListener('message', function (event) {
  var value = event.message || event.data;
  try { window.ReactNativeWebView.postMessage(typeof value === 'string' ? value : JSON.stringify(value)); } catch (error) {}
}); true;`;

const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase() ?? '';

/** A page of the web within the app. It gets no access to the phone's files. */
export function WebPage({ ref, uri, onStart, onProgress, onLoad, onFail, onMessage, onNavigate, media = false, plays = media, style }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ stop: () => view.current?.stopLoading(), reload: () => view.current?.reload() }), []);
  return (
    <WebView
      ref={view}
      source={{ uri }}
      onLoadStart={onStart}
      onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
      injectedJavaScriptBeforeContentLoaded={onMessage && RELAY}
      onLoad={onLoad}
      onError={onFail}
      onHttpError={({ nativeEvent }) => nativeEvent.url === uri && onFail?.()}
      onMessage={({ nativeEvent }: WebViewMessageEvent) => onMessage?.({ data: nativeEvent.data, origin: originOf(nativeEvent.url) })}
      onNavigationStateChange={({ url }: WebViewNavigation) => onNavigate?.(url)}
      allowFileAccess={false}
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback={plays}
      mediaPlaybackRequiresUserAction={!plays}
      mediaCapturePermissionGrantType={media ? 'grantIfSameHostElsePrompt' : 'deny'}
      style={style}
    />
  );
}
