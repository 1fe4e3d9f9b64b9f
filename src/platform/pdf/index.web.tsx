import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { PdfFailure, PdfProps } from './document';

/** The pages of a PDF, one below the other, each as soon as it is drawn. */
export function Pdf({ uri, password, onFail, style }: PdfProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [isWaiting, setWaiting] = useState(true);
  const fail = useEffectEvent((failure: PdfFailure) => onFail(failure));

  useEffect(() => {
    const pages = frame.current!;
    const left = new AbortController();
    const add = (page: HTMLCanvasElement) => {
      setWaiting(false);
      pages.append(page);
    };
    // What draws PDFs is larger than the app: it loads with the first one.
    import('./pages')
      .then(({ drawPages }) => drawPages({ uri, password, width: pages.clientWidth, add, signal: left.signal }))
      .catch((error: Error) => !left.signal.aborted && fail(error.name === 'PasswordException' ? 'locked' : 'missing'));
    return () => {
      left.abort();
      pages.replaceChildren();
    };
  }, [uri, password]);

  return (
    <View style={[{ flex: 1 }, style]}>
      {isWaiting && <ActivityIndicator size="large" color={Colors.white} style={{ position: 'absolute', inset: 0 }} />}
      <div ref={frame} tabIndex={0} role="document" style={{ flex: 1, overflowY: 'auto' }} />
    </View>
  );
}
