import { createClient } from 'graphql-ws';

import { appState } from '../../platform/appState';
import { connection } from '../../platform/connection';
import { socketAddress } from '../settings';
import { breaks } from './breaks';

const LONGEST_PAUSE = 30_000;
/** A look at another app that the connection lives through. */
const GLANCE = 5000;
/** Some networks let no socket through: what is asked over HTTP waits no longer for it. */
const PATIENCE = 3000;

let unanswered: ReturnType<typeof setTimeout> | undefined;
let connectNow = () => {};
let wasConnected = false;

/** What all subscriptions share. It comes back by itself, and takes them up again. */
export const socket = createClient({
  url: socketAddress('GRAPHQL_WS_URL'),
  keepAlive: 20_000,
  shouldRetry: () => true,
  retryAttempts: Infinity,
  retryWait: (retries) =>
    new Promise((resolve) => {
      connectNow = resolve;
      setTimeout(resolve, Math.min(LONGEST_PAUSE, 1000 * 2 ** retries) * (0.5 + Math.random() / 2));
    }),
  // A phone that sleeps or changes its network isn't told that the connection is gone: only silence shows it.
  on: {
    ping: (received) => {
      if (!received) unanswered = setTimeout(() => socket.terminate(), 5000);
    },
    pong: () => clearTimeout(unanswered),
    closed: () => clearTimeout(unanswered),
    connected() {
      if (wasConnected) breaks.over();
      wasConnected = true;
    },
  },
});

/** After a time away the old connection may be dead without a sign: a new one costs less than the doubt. */
function comeBack(): void {
  const before = breaks.count();
  socket.terminate();
  // The client begins its pause only now.
  setTimeout(() => connectNow());
  setTimeout(() => breaks.count() === before && breaks.over(), PATIENCE);
}

let left: number | undefined;
appState.onChange((state) => {
  if (state !== 'active') left ??= Date.now();
  else {
    if (left && Date.now() - left > GLANCE) comeBack();
    left = undefined;
  }
});

let wasOnline = true;
connection.watch((online) => {
  if (online && !wasOnline) comeBack();
  wasOnline = online;
});
