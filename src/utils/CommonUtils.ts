/** Empty counts as valid: a form says by itself what it requires. */
export function emailValidator(text?: string | null): boolean {
  const local = String.raw`(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))`;
  const domain = String.raw`((\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\])|(([a-zA-Z\d-]+\.)+[a-zA-Z]{2,}))`;
  return !text || new RegExp(`^${local}@${domain}$`).test(text);
}

/** An e-mail address that only its owner recognises. */
export function obscureEmail(address: unknown): string {
  if (typeof address !== 'string') return '';
  const [local, ...domain] = address.split('@');
  return [local.slice(0, 1) + '*'.repeat(Math.max(0, local.length - 1)), ...domain].join('@');
}
