import type { Settings } from './names';

/** Settings without which something would go to the stand-in backend. */
export function missingAddresses(given: Settings): string[] {
  const paths = Object.entries(given).filter(([, value]) => value.startsWith('/'));
  const outside = (['CARD_GATEWAY_URL', 'SENDBIRD_APPID'] as const).filter((name) => !given[name]);
  return [...paths.map(([name]) => name), ...outside];
}
