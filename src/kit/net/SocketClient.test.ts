/*
 * Runs the client against a real echo server and compares the whole ordered list of events, so a
 * missing, doubled or early one fails. Each test gets a new client, because one that has connected
 * refuses a second `connect`. Node's `ws` stands in for the browser's `WebSocket`.
 */
import type { AddressInfo } from 'node:net';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { SocketClient } from './SocketClient';

let server: WebSocketServer;
let url: string;
let client: SocketClient;
let events: unknown[];

beforeAll(async () => {
  vi.stubGlobal('WebSocket', WebSocket);
  server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  await new Promise((ready) => server.once('listening', ready));
  url = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`;
  server.on('connection', (socket) => socket.on('message', (data) => socket.send(data)));
});
afterAll(() => {
  server.close();
  vi.unstubAllGlobals();
});

beforeEach(() => {
  client = new SocketClient();
  events = [];
  for (const type of ['open', 'message', 'error', 'close']) {
    // An event without data is noted by its type, and bytes as a plain array, so that the lists
    // compare by value: a buffer of 1 and 2 becomes [1, 2].
    client.on(type, null, (data: unknown = type) =>
      events.push(data instanceof ArrayBuffer ? [...new Uint8Array(data)] : data),
    );
  }
});
afterEach(() => client.release());

const happened = (...expected: unknown[]) => vi.waitFor(() => expect(events).toEqual(expected));

test('delivers each binary message whole; closing tells its end once', async () => {
  expect(client.send(Uint8Array.of(1))).toBe(false);
  client.connect(url);
  await happened('open');
  expect(client.connected).toBe(true);
  client.send(Uint8Array.of(1, 2));
  client.send(Uint8Array.of(3));
  await happened('open', [1, 2], [3]);
  client.close();
  client.close();
  // The second `close` finds the handlers gone and does nothing; the event of the first still
  // waits in a timer, so there are three so far.
  expect([client.connected, events.length]).toEqual([false, 3]);
  await happened('open', [1, 2], [3], 'close');
  await new Promise((wait) => setTimeout(wait, 20));
  expect(events).toHaveLength(4);
});

// With true, the timer of `close` is already set when `release` removes the listeners, so its
// event reaches nobody.
test.each([false, true])('is silent after its release, closed before that: %s', async (isClosed) => {
  client.connect(url);
  await happened('open');
  if (isClosed) client.close();
  client.release();
  await new Promise((wait) => setTimeout(wait, 20));
  expect(events).toEqual(['open']);
  expect(client.connected).toBe(false);
});

test.each(['ws://127.0.0.1:1', 'no address'])('reports a failed connection to %s', async (address) => {
  client.connect(address);
  // The second address makes the constructor throw, yet its events also wait for a timer, so a
  // caller can still add listeners after `connect`.
  expect(events).toEqual([]);
  await happened('error', 'close');
});

test('tells when the server goes away', async () => {
  client.connect(url);
  await happened('open');
  for (const socket of server.clients) socket.terminate();
  await happened('open', 'close');
});
