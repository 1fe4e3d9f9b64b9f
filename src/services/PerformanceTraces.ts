/*
 * Starts and stops performance traces and keeps the running ones in a valtio store, so that a
 * later call can find the trace an earlier one began. The app start has a slot of its own; other
 * traces are kept by name, and stopping one needs the same name.
 */
import { proxy, ref } from 'valtio';

import { startTrace } from '../platform/performance';
import type { Trace } from '../platform/performance/trace';

type Traces = { app_start_trace: Trace | null; traces: Record<string, Trace> };

const store = proxy<Traces>({ app_start_trace: null, traces: {} });

/** Timings for the performance console. Nobody waits for them and their failures stay silent. */
async function quietly(work: () => void): Promise<void> {
  // `work` runs synchronously within the call, so a trace starts at once even though a promise
  // comes back.
  try {
    work();
  } catch (error) {
    console.warn('No performance trace', error);
  }
}

export const PerformanceTraces = {
  store,
  // `ref` keeps valtio from wrapping the trace object in a proxy.
  appStartTrace: () => quietly(() => void (store.app_start_trace = ref(startTrace('app_start_trace')))),
  appStopTrace: () =>
    quietly(() => {
      store.app_start_trace?.stop();
      store.app_start_trace = null;
    }),
  startTrace: (name: string, attributes: Record<string, string> = {}, metrics: Record<string, number> = {}) =>
    quietly(() => {
      const trace = startTrace(name);
      Object.entries(attributes).forEach(([key, value]) => trace.putAttribute(key, value));
      Object.entries(metrics).forEach(([key, value]) => trace.putMetric(key, value));
      // Stored last: if an attribute or metric throws, no entry is made under this name.
      store.traces[name] = ref(trace);
    }),
  stopTrace: (name: string) =>
    quietly(() => {
      // A name that was never started, or is already stopped, does nothing.
      store.traces[name]?.stop();
      delete store.traces[name];
    }),
};
