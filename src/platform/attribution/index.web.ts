import { phone } from '../phone.web';

export const attribution = {
  start(_options: { devKey: string; appId?: string }): void {},
  event(name: string, values: Record<string, unknown>): void {
    phone.events.push({ name, params: values, sink: 'appsflyer' });
  },
  setUser(_userId: string): void {},
};
