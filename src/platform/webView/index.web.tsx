import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import type { WebPageProps } from './page';

/** A frame. Its page posts to the window around it what it would tell the app on a phone. */
export function WebPage({ ref, uri, onStart, onProgress, onLoad, onMessage, onNavigate, media = false, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [round, setRound] = useState(0);
  useImperativeHandle(ref, () => ({ stop: () => undefined, reload: () => setRound((last) => last + 1) }), []);
  const start = useEffectEvent(() => onStart?.());
  useEffect(() => start(), [uri, round]);

  const take = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    if (source !== frame.current?.contentWindow || typeof data !== 'string') return;
    // A frame hides its address; the stand-in's pages tell it.
    const address = /^\{"address":"([^"]+)"\}$/.exec(data)?.[1];
    if (address) onNavigate?.(address);
    else onMessage?.({ data, origin });
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => take(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  function loaded() {
    onProgress?.(1);
    onLoad?.();
  }

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe key={round} ref={frame} title="Web page" src={uri} onLoad={loaded} allow={media ? 'camera; microphone' : ''} style={{ flex: 1, border: 0 }} />
    </View>
  );
}
