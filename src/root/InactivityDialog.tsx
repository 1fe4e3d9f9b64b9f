import { useEffect, useState } from 'react';
import { useSnapshot } from 'valtio';

import { Colors } from '../assets/colors';
import { DialogCard } from '../components/overlays/DialogCard';
import { Text } from '../components/Text';
import { resetTo } from '../navigation/navigationRef';
import { idleTime, noteTouch, watchInactivity } from '../services/inactivity';
import { DEFAULT_INACTIVITY_TIMEOUT, InactivityStatusEnum, InactivityStore } from '../stores/InactivityStore';
import { LockStore } from '../stores/LockStore';
import { toMMSS } from '../utils/GeneralUtils';

const SECONDS = 15;

/** Counts down from 15; zero stays for a second before the time is out. */
function CountDown() {
  const [left, setLeft] = useState(SECONDS);

  useEffect(() => {
    const timer = setInterval(() => {
      // Time in the background counts too, when no tick ran.
      const now = SECONDS - Math.floor((idleTime() - DEFAULT_INACTIVITY_TIMEOUT) / 1000);
      if (now >= 0) return setLeft(Math.min(SECONDS, now));
      LockStore.lock();
      InactivityStore.setStatus(InactivityStatusEnum.TIMEOUT);
    }, 1000);
    return () => clearInterval(timer);
  }, []);

  return <>{toMMSS(left)}</>;
}

function stay() {
  noteTouch();
  InactivityStore.reset();
}

function signInAgain() {
  stay();
  resetTo('LoginQuick');
}

/** Asks a person who left the app alone whether they are still there, and locks it when nobody answers. */
export function InactivityDialog() {
  const { status } = useSnapshot(InactivityStore.store);

  useEffect(() => watchInactivity(), []);

  if (status === InactivityStatusEnum.TIMEOUT) {
    return (
      <DialogCard
        open
        title="User Timed out"
        text="At least 10 minutes have passed since you were last active. Please click below to re-login."
        buttons={[{ label: 'Login', onPress: signInAgain }]}
      />
    );
  }
  return (
    <DialogCard
      open={status === InactivityStatusEnum.COUNTDOWN}
      title="Are you still there?"
      text="Your session is about to expire, please click I am still here if you want to keep using the app."
      buttons={[{ label: 'Yes, I am still here!', onPress: stay }]}
    >
      <Text font="Gilroy-SemiBold" color={Colors.textDark}>
        Session will close in: <CountDown />
      </Text>
    </DialogCard>
  );
}
