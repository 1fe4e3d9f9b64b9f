import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { WebPageProps } from './page';

/** A frame. Its page posts to the window around it what it would tell the app on a phone. */
export function WebPage({ uri, onLoad, onMessage, onNavigate, media = false, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const take = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.({ data, origin });
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => take(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  function loaded() {
    onLoad?.();
    try {
      onNavigate?.(frame.current?.contentWindow?.location.href ?? uri);
    } catch {
      // The address of another origin's page stays its own.
    }
  }

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe ref={frame} title="Web page" src={uri} onLoad={loaded} allow={media ? 'camera; microphone' : ''} style={{ flex: 1, border: 0 }} />
    </View>
  );
}
