export const scheme = 'vlrplus://';

/** An address of the app's own scheme, each part escaped. */
export function linkAddress(...segments: string[]): string {
  return scheme + segments.map(encodeURIComponent).join('/');
}
