import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useRef } from 'react';

import { useIsFollowing } from './rooms';
import { useIsMounted } from './useIsMounted';

/** Waits until the screen is the one that shows, or a room; gives false once it is gone. Outside of screens, what is drawn shows. */
export function useInFront(): () => Promise<boolean> {
  const isMounted = useIsMounted();
  const navigation = use(NavigationContext);
  const isFollowing = useIsFollowing();
  const goOn = useRef<() => void>(undefined);

  useEffect(() => {
    const stop = navigation?.addListener('focus', () => goOn.current?.());
    return () => {
      stop?.();
      goOn.current?.();
    };
  }, [navigation]);

  return useCallback(async () => {
    if (isMounted() && navigation?.isFocused() === false && !isFollowing()) await new Promise<void>((resolve) => (goOn.current = resolve));
    return isMounted();
  }, [isMounted, navigation, isFollowing]);
}
