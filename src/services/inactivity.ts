import { appState } from '../platform/appState';
import { currentRoute } from '../navigation/navigationRef';
import { FrameStore } from '../stores/FrameStore';
import { DEFAULT_INACTIVITY_TIMEOUT, InactivityStatusEnum, InactivityStore } from '../stores/InactivityStore';

/** Here people rightly watch or wait without touching. */
const exemptRoutes = ['VideoCall', 'VideoChat', 'WaitingAssignDoctor', 'GroupChannel'];

let lastTouch = Date.now();
let timer: ReturnType<typeof setTimeout> | undefined;

function check() {
  const left = lastTouch + DEFAULT_INACTIVITY_TIMEOUT - Date.now();
  if (left > 0) timer = setTimeout(check, left);
  else if (FrameStore.store.guarded === 0 || exemptRoutes.includes(currentRoute()?.name ?? '')) noteTouch();
  else if (InactivityStore.store.status === InactivityStatusEnum.ACTIVE) {
    InactivityStore.setStatus(InactivityStatusEnum.COUNTDOWN);
  }
}

/** A touch anywhere: the idle time starts anew. */
export function noteTouch(): void {
  clearTimeout(timer);
  lastTouch = Date.now();
  timer = setTimeout(check, DEFAULT_INACTIVITY_TIMEOUT);
}

/** Milliseconds since somebody last touched the app, time in the background included. */
export const idleTime = () => Date.now() - lastTouch;

/** Watches for the life of the app whether a guarded screen is left alone too long. */
export function watchInactivity(): () => void {
  noteTouch();
  // Timers rest while the phone does.
  const stop = appState.onChange((state) => {
    if (state !== 'active') return;
    clearTimeout(timer);
    check();
  });
  return () => {
    stop();
    clearTimeout(timer);
  };
}
