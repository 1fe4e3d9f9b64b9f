/*
 * Measures a span with the browser's clock and records it on stopping; attributes and metrics are
 * dropped.
 */
import type { Trace } from './trace';

export function startTrace(name: string): Trace {
  const start = performance.now();
  return {
    putAttribute: () => {},
    putMetric: () => {},
    stop: () => void performance.measure(name, { start, end: performance.now() }),
  };
}
