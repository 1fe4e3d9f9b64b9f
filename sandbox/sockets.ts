import type { Server } from 'node:http';

import { WebSocketServer } from 'ws';

/** The WebSockets of one path. Several paths share the server: none refuses what is meant for another. */
export function socketsAt(server: Server, path: string): WebSocketServer {
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    if (new URL(request.url ?? '/', 'http://sandbox').pathname !== path) return;
    sockets.handleUpgrade(request, socket, head, (opened) => sockets.emit('connection', opened, request));
  });
  return sockets;
}
