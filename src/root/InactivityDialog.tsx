/*
 * Follows the status in `InactivityStore` and turns it into one of two cards: a countdown that the
 * person can stop, or a notice that leads to the login. The watching itself starts when the dialog
 * mounts, and its result serves as the effect's cleanup.
 */
import { useEffect, useState } from 'react';
import { useSnapshot } from 'valtio';

import { Colors } from '../assets/colors';
import { DialogCard } from '../components/overlays/DialogCard';
import { Text } from '../components/Text';
import { leaveApp } from '../navigation/followLink';
import { resetTo } from '../navigation/navigationRef';
import { countdownLeft, noteTouch, watchInactivity } from '../services/inactivity';
import { InactivityStatusEnum, InactivityStore } from '../stores/InactivityStore';
import { toMMSS } from '../utils/GeneralUtils';

function CountDown() {
  // Kept in a component of its own, so that each tick redraws this text and not the whole dialog.
  const [left, setLeft] = useState(countdownLeft);

  useEffect(() => {
    // Reads the time left anew instead of subtracting a second, so late ticks don't add up to an
    // error.
    const timer = setInterval(() => setLeft(countdownLeft()), 1000);
    return () => clearInterval(timer);
  }, []);

  // Rounds up: 59,400 ms left count as 60 seconds, and 0 shows only when no time is left.
  return <>{toMMSS(Math.ceil(left / 1000))}</>;
}

/** Asks a person who left the app alone whether they are still there, and locks it when nobody answers. */
export function InactivityDialog() {
  const { status } = useSnapshot(InactivityStore.store);

  useEffect(() => watchInactivity(), []);
  // Nobody reads on the page that was left, and nothing of it opens above the dialog.
  useEffect(() => {
    if (status === InactivityStatusEnum.TIMEOUT) resetTo('Locked');
  }, [status]);

  if (status === InactivityStatusEnum.TIMEOUT) {
    return (
      <DialogCard
        open
        width="95%"
        title="User Timed out"
        text="At least 10 minutes have passed since you were last active. Please click below to re-login."
        buttons={[{ label: 'Login', onPress: () => leaveApp('LoginQuick') }]}
      />
    );
  }
  return (
    <DialogCard
      open={status === InactivityStatusEnum.COUNTDOWN}
      width="95%"
      title="Are you still there?"
      text="Your session is about to expire, please click I am still here if you want to keep using the app."
      buttons={[{ label: 'Yes, I am still here!', onPress: noteTouch }]}
    >
      <Text font="Gilroy-SemiBold" color={Colors.textDark}>
        Session will close in: <CountDown />
      </Text>
    </DialogCard>
  );
}
