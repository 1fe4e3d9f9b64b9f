/*
 * Shows a sent file as a video or as a photo, by its type. A photo moves between loading, shown
 * and failed: the image's own events set the last two, and a tap or the end of a break in the line
 * sets it back to loading. A tap on the photo opens the same source in a full viewer, which can
 * also save it if the caller allows that.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import type { ChatMessage } from '../../platform/chat/chat';
import { keepingPermission, keepPhoto } from '../../platform/photoLibrary';
import { Video } from '../../platform/video';
import { breaks } from '../../services/live/breaks';
import { isWebAddress } from '../../utils/addresses';
import { mayUse } from '../attachments/mayUse';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { ImageViewer } from '../ImageViewer';
import { Shimmer } from '../lists/Shimmer';
import { showToast } from '../overlays/toast';
import { Text } from '../Text';
import { useAction } from '../useAction';

type Props = {
  file: NonNullable<ChatMessage['file']>;
  /** Whether photos may be kept on the phone. */
  canKeep?: boolean;
};

/** A photo or a video that was sent. It has its room from the first moment. */
export function PhotoProvider({ file, canKeep }: Props) {
  const { width } = useWindowDimensions();
  // Looks for the words anywhere in the type, so "video/mp4" is a video. An empty type matches
  // neither and is treated as a photo.
  if (!/video|quicktime/.test(file.type)) return <Photo file={file} canKeep={canKeep} />;
  // The height here comes after `styles.frame` and so replaces its 160.
  return (
    <View style={[styles.frame, { width: width * 0.77, height: 180 }]}>
      <Video url={file.url} />
    </View>
  );
}

const keepingDenied = { title: 'Photos permission is denied', message: 'Allow VeloraMD to add photos, then save this one again.' };

function Photo({ file: { url, plainUrl, name, type }, canKeep }: Props) {
  const width = useWindowDimensions().width * 0.7;
  // The failed card takes the place of the image, so going back to loading mounts a new image, and
  // that is what starts another try.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [open, setOpen] = useState(false);
  const load = () => setState('loading');
  // Listens only while the photo is failed. What `onOver` returns becomes the effect's cleanup,
  // which runs when the state changes or the message leaves the screen.
  useEffect(() => (state === 'failed' ? breaks.onOver(load) : undefined), [state]);
  // The key at the end of an address changes, the picture doesn't: it is fetched once.
  const source = isWebAddress(url) ? { uri: url, cacheKey: plainUrl } : { uri: url };
  // With `||` an empty name also becomes "Photo"; `messageList.ts` turns a missing name into an
  // empty one.
  const label = name || 'Photo';
  // Permission comes first, and without it nothing is written. The toast waits for `keepPhoto`, so
  // a failed save never claims success.
  const keep = useAction(async () => {
    if (!(await mayUse(keepingPermission, keepingDenied))) return;
    await keepPhoto(url, type);
    showToast('Saved to your photos');
  });

  // Stands below the hooks, which must run in the same order on every render. A photo without an
  // address gets this card at once.
  if (!url || state === 'failed') {
    return (
      <Press onPress={load} style={[styles.frame, styles.failed, { width }]}>
        <Icon name="spinner" color={Colors.secondaryBlack} />
        <Text size="xs" color={Colors.secondaryBlack}>
          Not loaded. Tap to try again
        </Text>
      </Press>
    );
  }
  return (
    <>
      <Press aria-label={label} onPress={() => setOpen(true)} style={[styles.frame, { width }]}>
        <Image
          source={source}
          contentFit="cover"
          priority="high"
          cachePolicy="disk"
          onLoad={() => setState('shown')}
          onError={() => setState('failed')}
          accessibilityLabel=""
          style={StyleSheet.absoluteFill}
        />
        {state === 'loading' && <Shimmer height={HEIGHT} radius={0} />}
      </Press>
      <ImageViewer open={open} onClose={() => setOpen(false)} source={source} label={label} onKeep={canKeep ? keep.run : undefined} />
    </>
  );
}

/**
 * Shared by the frame and its shimmer, so the placeholder covers exactly the room that the photo
 * will take.
 */
const HEIGHT = 160;

const styles = StyleSheet.create({
  frame: { height: HEIGHT, borderRadius: 16, overflow: 'hidden', backgroundColor: '#f4f4f5' },
  failed: { alignItems: 'center', justifyContent: 'center', gap: space(2) },
});
