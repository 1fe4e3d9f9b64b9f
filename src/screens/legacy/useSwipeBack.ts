import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSnapshot } from 'valtio';

import { LoadingStore } from '../../stores/LoadingStore';

/** On iPhones a swipe leads back from this page, unless a request is on its way. */
export function useSwipeBack(isBusy = false): void {
  const navigation = useNavigation();
  const { isOpen } = useSnapshot(LoadingStore.store);
  const isAllowed = !isBusy && !isOpen;
  useEffect(() => navigation.setOptions({ gestureEnabled: isAllowed }), [navigation, isAllowed]);
}
