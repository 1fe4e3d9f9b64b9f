import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useRef } from 'react';

import { useIsFollowing } from './rooms';
import { useIsMounted } from './useIsMounted';

/** Waits until the screen is the one that shows, or a room; gives false once it is gone. Outside of screens, what is drawn shows. */
export function useInFront(): () => Promise<boolean> {
  const isMounted = useIsMounted();
  const navigation = use(NavigationContext);
  const isFollowing = useIsFollowing();
  const waiting = useRef<(() => void)[]>([]);

  useEffect(() => {
    const goOn = () => waiting.current.splice(0).forEach((resolve) => resolve());
    const stop = navigation?.addListener('focus', goOn);
    return () => {
      stop?.();
      goOn();
    };
  }, [navigation]);

  return useCallback(async () => {
    if (isMounted() && navigation?.isFocused() === false && !isFollowing()) await new Promise<void>((resolve) => waiting.current.push(resolve));
    return isMounted();
  }, [isMounted, navigation, isFollowing]);
}
