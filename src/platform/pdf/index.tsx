import { useEffect, useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import NativePdf from 'react-native-pdf';

import { Colors } from '../../assets/colors';
import { originOf } from '../webView/page';
import type { PdfProps } from './document';

/** The pages of a PDF, one below the other. Two fingers bring them closer. */
export function Pdf({ uri, password, onFail, style }: PdfProps) {
  const copy = useRef<string>(undefined);
  // The view works on a copy in the phone's cache. What it shows is private, so the copy goes with the view.
  useEffect(() => () => void (copy.current && ReactNativeBlobUtil.fs.unlink(copy.current).catch(() => undefined)), []);

  return (
    <NativePdf
      source={{ uri, cache: false }}
      password={password}
      trustAllCerts={false}
      fitPolicy={0}
      maxScale={5}
      // A file of the phone is shown as it lies there.
      onLoadComplete={(_pages, path) => void (copy.current = originOf(uri) && path)}
      onError={(error) => onFail(/password/i.test(String(error?.message ?? error)) ? 'locked' : 'missing')}
      renderActivityIndicator={() => <ActivityIndicator size="large" color={Colors.white} />}
      style={[{ flex: 1, backgroundColor: 'transparent' }, style]}
    />
  );
}
