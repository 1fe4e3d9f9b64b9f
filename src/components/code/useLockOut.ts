import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { OtpTimerStore } from '../../stores/OtpTimerStore';

/** Keeps the pad closed until the time that the backend names. */
export function useLockOut() {
  const navigation = useNavigation();
  const [end, setEnd] = useState(0);

  // The app has one countdown. The entry of a code above the pad takes it for itself; back here it goes on.
  useFocusEffect(
    useCallback(() => {
      if (!end) return;
      const seconds = Math.ceil((end - Date.now()) / 1000);
      if (seconds > 0) OtpTimerStore.start(seconds);
      else setEnd(0);
    }, [end]),
  );

  return {
    locked: end > 0,
    lockUntil: setEnd,
    onTimeout: () => void (navigation.isFocused() && setEnd(0)),
  };
}
