import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useLockOut } from '../../../components/code/useLockOut';
import { lastLock } from '../../../services/auth/lastLock';

/** The lock after too many wrong MPINs, for every page that knows of it, however often it opens. */
export function useKeptLock() {
  const lock = useLockOut();
  const { lockUntil } = lock;
  useFocusEffect(useCallback(() => void lastLock.end().then((end = 0) => lockUntil(end)), [lockUntil]));
  return lock;
}
