import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ChatMessage } from '../../platform/chat/chat';
import { Video } from '../../platform/video';
import { Press } from '../buttons/Press';
import { ImageViewer } from '../ImageViewer';
import { Shimmer } from '../lists/Shimmer';
import { isWebAddress } from './links';

type Props = { file: NonNullable<ChatMessage['file']> };

/** A photo or a video that was sent. It has its room from the first moment. */
export function PhotoProvider({ file }: Props) {
  const { width } = useWindowDimensions();
  if (!/video|quicktime/.test(file.type)) return <Photo file={file} />;
  return (
    <View style={[styles.frame, { width: width * 0.77, height: 180 }]}>
      <Video url={file.url} />
    </View>
  );
}

function Photo({ file: { url, plainUrl, name } }: Props) {
  const width = useWindowDimensions().width * 0.7;
  const [loading, setLoading] = useState(true);
  const [open, setOpen] = useState(false);
  // The key at the end of an address changes, the picture doesn't: it is fetched once.
  const source = isWebAddress(url) ? { uri: url, cacheKey: plainUrl } : { uri: url };
  const label = name || 'Photo';

  return (
    <>
      <Press aria-label={label} onPress={() => setOpen(true)} style={[styles.frame, { width }]}>
        <Image
          source={source}
          contentFit="cover"
          priority="high"
          cachePolicy="disk"
          onLoadEnd={() => setLoading(false)}
          accessibilityLabel=""
          style={StyleSheet.absoluteFill}
        />
        {loading && <Shimmer height={HEIGHT} radius={0} />}
      </Press>
      <ImageViewer open={open} onClose={() => setOpen(false)} source={source} label={label} />
    </>
  );
}

const HEIGHT = 160;

const styles = StyleSheet.create({
  frame: { height: HEIGHT, borderRadius: 16, overflow: 'hidden', backgroundColor: '#f4f4f5' },
});
