/*
 * Starts a Firebase trace at once and wraps it, so callers rely on the small shared shape alone.
 */
import { getPerformance, trace } from '@react-native-firebase/perf';

import type { Trace } from './trace';

export function startTrace(name: string): Trace {
  const running = trace(getPerformance(), name);
  running.start();
  return {
    putAttribute: (key, value) => running.putAttribute(key, value),
    putMetric: (key, value) => running.putMetric(key, value),
    stop: () => void running.stop(),
  };
}
