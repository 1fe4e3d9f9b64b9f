import { proxy } from 'valtio';

/** The screen frames that are mounted: the app-wide modals show only over some of them. */
const store = proxy({
  /** All frames. */
  mounted: 0,
  /** Those that were mounted while the phone held a session. */
  withSession: 0,
  /** Those that ask "Are you still there?". */
  guarded: 0,
});

type Kind = keyof typeof store;

export const FrameStore = {
  store,
  /** Counts a frame and gives the way to stop counting it. */
  add(kind: Kind): () => void {
    store[kind] += 1;
    return () => void (store[kind] -= 1);
  },
};
