import type { WebSocket } from 'ws';

/** One may be missed because the realm itself was busy, and has yet to read the answers. */
const MOST_UNANSWERED = 2;

const unanswered = new WeakMap<WebSocket, number>();

/**
 * Ends the connections that no longer answer: a network that vanishes closes nothing by itself. It is the browser that
 * answers, also for a page that is hidden or busy.
 */
export function takePulse(sockets: Iterable<WebSocket>) {
  for (const socket of sockets) {
    const count = unanswered.get(socket) ?? 0;
    if (count >= MOST_UNANSWERED) {
      socket.terminate();
      continue;
    }
    unanswered.set(socket, count + 1);
    socket.once('pong', () => unanswered.delete(socket));
    socket.ping();
  }
}
