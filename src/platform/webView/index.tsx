import { WebView, type WebViewMessageEvent, type WebViewNavigation } from 'react-native-webview';

import type { WebPageProps } from './page';

const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase() ?? '';

/** A page of the web within the app. It gets no access to the phone's files. */
export function WebPage({ uri, onLoad, onFail, onMessage, onNavigate, media = false, style }: WebPageProps) {
  return (
    <WebView
      source={{ uri }}
      onLoad={onLoad}
      onError={onFail}
      onHttpError={({ nativeEvent }) => nativeEvent.url === uri && onFail?.()}
      onMessage={({ nativeEvent }: WebViewMessageEvent) => onMessage?.({ data: nativeEvent.data, origin: originOf(nativeEvent.url) })}
      onNavigationStateChange={({ url }: WebViewNavigation) => onNavigate?.(url)}
      allowFileAccess={false}
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback={media}
      mediaPlaybackRequiresUserAction={!media}
      mediaCapturePermissionGrantType={media ? 'grantIfSameHostElsePrompt' : 'deny'}
      style={style}
    />
  );
}
