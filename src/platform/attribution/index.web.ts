/*
 * Records events on `phone` until stopped; starting and setting a user do nothing.
 */
import { phone } from '../phone.web';

/**
 * Nothing sets this back, so a stop holds until the page loads anew.
 */
let stopped = false;

export const attribution = {
  start(_options: { devKey: string; appId?: string }): void {},
  stop: (): void => void (stopped = true),
  event(name: string, values: Record<string, unknown>): void {
    if (!stopped) phone.events.push({ name, params: values, sink: 'appsflyer' });
  },
  setUser(_userId: string): void {},
};
