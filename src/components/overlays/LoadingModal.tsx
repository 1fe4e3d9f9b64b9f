import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { backKey } from '../../platform/backKey';
import { LoadingStore } from '../../stores/LoadingStore';
import { useIsOnTop } from './layers';
import { LoadingSpinner } from './LoadingSpinner';
import { TopWindow } from './TopWindow';

/**
 * The spinner over the whole app. A dialog draws its own copy: iOS can't open a second window beside one that
 * is already open.
 */
export function LoadingModal({ layer }: { layer?: string }) {
  const onTop = useIsOnTop(layer);
  const { isOpen, look } = useSnapshot(LoadingStore.store);
  const isShown = isOpen && onTop;
  useEffect(() => (isShown ? backKey.add(() => true) : undefined), [isShown]);
  return (
    <TopWindow isNeeded={isShown} layer={layer}>
      {isShown && (
        <View style={StyleSheet.absoluteFill} accessibilityViewIsModal>
          <LoadingSpinner look={look} />
        </View>
      )}
    </TopWindow>
  );
}
