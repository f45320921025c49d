import type { WebSocket } from 'ws';

const asked = new WeakSet<WebSocket>();

/**
 * Ends the connections that have not answered since the last time: a network that vanishes closes nothing by itself. It
 * is the browser that answers, also for a page that is hidden or busy.
 */
export function takePulse(sockets: Iterable<WebSocket>) {
  for (const socket of sockets) {
    if (asked.has(socket)) {
      socket.terminate();
      continue;
    }
    asked.add(socket);
    socket.once('pong', () => asked.delete(socket));
    socket.ping();
  }
}
