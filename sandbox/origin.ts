import type { IncomingMessage } from 'node:http';

/** The address by which a request reached this server: another one for a phone than for the machine itself. */
export function originOf(request: IncomingMessage): string {
  const protocol = request.headers['x-forwarded-proto'] ?? 'http';
  return `${protocol}://${request.headers.host}`;
}
