/*
 * Records events in the list on `phone`, with names as given, neither cleaned nor cut to forty
 * characters.
 */
import { phone } from '../phone.web';

export const analytics = {
  event(name: string, params: Record<string, unknown>): void {
    phone.events.push({ name, params, sink: 'firebase' });
  },
  screen(name: string): void {
    phone.events.push({ name: 'screen_view', params: { screen_name: name, screen_class: name }, sink: 'firebase' });
  },
};
