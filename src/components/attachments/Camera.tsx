/*
 * Shows the live camera on a page and hands each photo to the caller. Permission decides first
 * what appears: the preview, the way to the settings, or nothing yet. After that the local state
 * leads from starting to ready, and through taking back to ready, or to failed when the preview
 * can't open. The caller holds the lens, so facing and flash change only through setLens.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { IconKey } from '../../assets/icons';
import { space } from '../../assets/tokens';
import { BaseScreen } from '../BaseScreen';
import { BackButton } from '../buttons/BackButton';
import { Press } from '../buttons/Press';
import { TouchButton } from '../buttons/TouchButton';
import { Icon } from '../Icon';
import { toastError } from '../overlays/toast';
import { Text } from '../Text';
import { appState } from '../../platform/appState';
import { CameraPreview } from '../../platform/camera';
import type { CameraHandle, FlashMode, Photo } from '../../platform/camera/preview';
import { outside } from '../../platform/outside';
import { cameraPermission } from '../../platform/pickers';
import type { Permission } from '../../platform/pickers/picked';

/**
 * One press moves one step: off, on, auto and off again. The mode is also part of the icon's name,
 * so a new one needs its icon, too.
 */
const nextFlash: Record<FlashMode, FlashMode> = { off: 'on', on: 'auto', auto: 'off' };

/** Asks on the first showing, and looks again when the person comes back from the phone's settings. */
function useCameraPermission() {
  // Undefined until the first answer arrives; until then the page shows neither the preview nor a
  // message.
  const [permission, setPermission] = useState<Permission>();
  useEffect(() => {
    cameraPermission.ask().then(setPermission);
    // What onChange returns becomes the effect's cleanup. Coming back only reads the permission,
    // so it doesn't ask the person again.
    return appState.onChange((state) => {
      if (state === 'active') cameraPermission.read().then(setPermission);
    });
  }, []);
  return permission;
}

/**
 * Both settings travel as one object, so whoever changes one must pass the other along, as the two
 * controls do.
 */
export type Lens = { facing: 'front' | 'back'; flash: FlashMode };

type Props = {
  lens: Lens;
  setLens: (lens: Lens) => void;
  /** Takes each photo, as long as the page shows. */
  onPhoto: (photo: Photo) => void;
  enableInactivity?: boolean;
};

/** The app's own camera, as a whole page. */
export function Camera({ lens, setLens, onPhoto, enableInactivity }: Props) {
  const { facing, flash } = lens;
  const isFocused = useIsFocused();
  const permission = useCameraPermission();
  const camera = useRef<CameraHandle>(null);
  // A ref and not state: capture goes on after an await, where a value from its own render would
  // be out of date.
  const isOpen = useRef(true);
  // The shutter works only in "ready", which also keeps a second press from starting another photo
  // during "taking". "failed" unmounts the preview, and "Try again" mounts a new one by going back
  // to "starting".
  const [state, setState] = useState<'starting' | 'ready' | 'taking' | 'failed'>('starting');
  const isGranted = permission === 'granted';

  // Follows the focus, because a page covered by another can stay mounted. The cleanup covers the
  // unmounting as well.
  useEffect(() => {
    isOpen.current = isFocused;
    return () => void (isOpen.current = false);
  }, [isFocused]);

  async function capture() {
    setState('taking');
    try {
      // Without a mounted preview this gives undefined; the page is then ready again and no photo
      // is handed over.
      const photo = await camera.current?.takePicture();
      // Whoever has left in the meantime wants no photo.
      if (!isOpen.current) return;
      // The shutter is freed before the photo is handed over. If onPhoto throws, the catch below
      // shows that error as well.
      setState('ready');
      if (photo) onPhoto(photo);
    } catch (error) {
      // A photo that didn't succeed leaves the preview open for another try; "failed" is kept for
      // a camera that doesn't open.
      setState('ready');
      toastError(error);
    }
  }

  return (
    <BaseScreen backgroundColor={Colors.standardBlack} enableInactivity={enableInactivity}>
      <View style={styles.top}>
        <BackButton size="2xl" iconColor={Colors.white} />
        {isGranted && (
          <>
            <Control icon="camera-reverse" label="Switch camera" onPress={() => setLens({ facing: facing === 'front' ? 'back' : 'front', flash })} />
            <Control icon={`flash-${flash}`} label={`Flash: ${flash}`} onPress={() => setLens({ facing, flash: nextFlash[flash] })} />
          </>
        )}
      </View>
      <View style={styles.view}>
        {isGranted && state !== 'failed' && (
          <CameraPreview ref={camera} facing={facing} flash={flash} onReady={() => setState('ready')} onFail={() => setState('failed')} />
        )}
        {isGranted && state === 'failed' && (
          <Message text="The camera can't be opened. Close other apps that use it and try again.">
            <TouchButton title="Try again" onPress={() => setState('starting')} style={styles.button} />
          </Message>
        )}
        {permission === 'denied' && (
          <Message text="VeloraMD needs your camera to take this photo. You can allow it in your phone's settings.">
            <TouchButton title="Open settings" onPress={outside.openSettings} style={styles.button} />
          </Message>
        )}
      </View>
      {isGranted && state !== 'failed' && (
        <View style={styles.bottom}>
          <Press
            aria-label="Take photo"
            disabled={state !== 'ready'}
            onPress={capture}
            style={[styles.shutter, state !== 'ready' && styles.dimmed]}
          />
        </View>
      )}
    </BaseScreen>
  );
}

function Control({ icon, label, onPress }: { icon: IconKey; label: string; onPress: () => void }) {
  return (
    <Press aria-label={label} onPress={onPress} feedback="dim" style={styles.control}>
      <Icon name={icon} size={36} color={Colors.white} />
    </Press>
  );
}

function Message({ text, children }: { text: string; children?: React.ReactNode }) {
  return (
    <View style={styles.message}>
      <Text size="md" color={Colors.white} align="center">
        {text}
      </Text>
      {children}
    </View>
  );
}

/**
 * The bottom bar is placed absolutely and rendered after the view, so the shutter lies over the
 * preview and takes no height from it.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: space(2) },
  control: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
  view: { flex: 1, overflow: 'hidden' },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(6), padding: space(8) },
  button: { paddingHorizontal: space(8) },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: space(10), alignItems: 'center' },
  shutter: { width: 70, height: 70, borderRadius: 35, backgroundColor: Colors.white, borderWidth: 4, borderColor: Colors.bgLightGray },
});
