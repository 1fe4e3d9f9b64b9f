function read(token: string): { exp?: number } | undefined {
  try {
    return JSON.parse(atob(token.split('.')[1].replace(/-/g, '+').replace(/_/g, '/')));
  } catch {
    return undefined;
  }
}

export const isToken = (text: string) => read(text) !== undefined;

/** Whether a token's time is over; a token without an end counts as expired. */
export function isExpired(token: string, now = Date.now()): boolean {
  const payload = read(token);
  if (!payload) throw new Error('Invalid JWT token');
  return payload.exp === undefined || payload.exp * 1000 < now;
}
