/** Whether a token's time is over; a token without an end counts as expired. */
export function isExpired(token: string, now = Date.now()): boolean {
  let payload: { exp?: number };
  try {
    payload = JSON.parse(atob(token.split('.')[1].replace(/-/g, '+').replace(/_/g, '/')));
  } catch {
    throw new Error('Invalid JWT token');
  }
  return payload.exp === undefined || payload.exp * 1000 < now;
}
