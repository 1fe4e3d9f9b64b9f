import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { backKey } from '../../platform/backKey';

/** Takes the phone's back key while the screen has the focus. A handler that returns false lets the key through. */
export function useBackGuard(handler: () => boolean | void) {
  const latest = useRef(handler);
  useEffect(() => void (latest.current = handler));
  useFocusEffect(useCallback(() => backKey.add(() => latest.current() !== false), []));
}
