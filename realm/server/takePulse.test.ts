/*
 * Lets two real sockets connect, one that answers pings and one that does not, and expects that
 * just the silent one is ended.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { takePulse } from './takePulse';

test('a connection whose other end has vanished is ended, and no other', async () => {
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  onTestFinished(() => server.close());
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  const connect = async (autoPong: boolean) => {
    const [[socket]] = await Promise.all([
      once(server, 'connection') as Promise<[WebSocket]>,
      once(new WebSocket(`ws://127.0.0.1:${port}`, { autoPong }), 'open'),
    ]);
    return socket;
  };
  const [lively, silent] = [await connect(true), await connect(false)];

  // The first two rounds raise the silent one's count to 2, and the third ends it. Listening
  // starts before the ping, so no answer is missed.
  for (let i = 0; i < 3; i++) {
    const answer = once(lively, 'pong');
    takePulse(server.clients);
    await answer;
  }
  expect([lively.readyState, silent.readyState]).toEqual([WebSocket.OPEN, WebSocket.CLOSED]);
});
