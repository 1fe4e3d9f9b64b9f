/*
 * Keeps the lens settings for the shared Camera and passes the photo taken to the callback from
 * the route's params before going back.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Camera, type Lens } from '../../components/attachments/Camera';
import { useParams } from '../../navigation/useParams';
import type { Photo } from '../../platform/camera/preview';

/** Takes one photo, hands it to the opener and leaves. */
export function ImageCamera() {
  const navigation = useNavigation();
  const { setImageData, lens: facing = 'front' } = useParams('ImageCamera');
  // The param only sets the starting side: later changes go through setLens, and the flash starts
  // off.
  const [lens, setLens] = useState<Lens>({ facing, flash: 'off' });

  function take(photo: Photo) {
    setImageData(photo);
    navigation.goBack();
  }

  return <Camera lens={lens} setLens={setLens} onPhoto={take} />;
}
