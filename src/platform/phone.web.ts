// The browser has no phone around it: what the phone would do is driven and read through `window.phone`.
type AnalyticsEvent = { name: string; params: Record<string, unknown>; sink: 'firebase' | 'appsflyer' };

export type Phone = {
  /** Outside addresses, mails and calls that the app asked for. */
  opened: string[];
  /** Analytics events, in order. */
  events: AnalyticsEvent[];
  [control: string]: unknown;
};

declare global {
  interface Window {
    phone: Phone;
  }
}

export const phone: Phone = (window.phone ??= { opened: [], events: [] });

type Listeners<T> = { add: (listener: (value: T) => void) => () => void; emit: (value: T) => void };

export function listeners<T>(): Listeners<T> {
  const all = new Set<(value: T) => void>();
  return {
    add(listener) {
      all.add(listener);
      return () => void all.delete(listener);
    },
    emit: (value) => [...all].forEach((listener) => listener(value)),
  };
}

type Permission = 'granted' | 'denied' | 'undetermined';

const permissions: Record<string, Permission> = {};

/** What a person answers when the app asks for a permission that was never settled. */
phone.permission = (name: string, answer: Permission) => void (permissions[name] = answer);

export function permissionOf(name: string): Permission {
  return permissions[name] ?? 'undetermined';
}

export function askPermission(name: string): Permission {
  return (permissions[name] = permissionOf(name) === 'undetermined' ? 'granted' : permissionOf(name));
}
