/*
 * Drives a realm through a fake socket with batches of pings, and checks by the socket's mocks and
 * its byte count when a connection is ended.
 */
import { EventEmitter } from 'node:events';
import { expect, test, vi } from 'vitest';
import { CS6_PingSchema } from '#proto/common';
import { clientFrame, testRealm } from './testRealm';

/** A client that never reads. */
function connect() {
  const socket = Object.assign(new EventEmitter(), {
    bufferedAmount: 0,
    send: (frame: Uint8Array) => void (socket.bufferedAmount += frame.length),
    close: vi.fn(),
    terminate: vi.fn(),
  });
  testRealm().game.accept(socket);
  const ping = (count: number) =>
    socket.emit('message', Buffer.concat(Array(count).fill(clientFrame(CS6_PingSchema))), true);
  return { socket, ping };
}

test('a message of absurdly many frames is not worked on, nor is anything after it', () => {
  const { socket, ping } = connect();
  ping(10_000);
  ping(1);
  expect([socket.close.mock.calls.length, socket.bufferedAmount]).toEqual([1, 0]);
});

test('who leaves megabytes of answers unread is cut off', () => {
  const { socket, ping } = connect();
  // Twenty stays under the 32 frames that one message may hold.
  ping(20);
  expect(socket.terminate).not.toHaveBeenCalled();
  // 8 MiB, twice what may stay unsent.
  const unread = (socket.bufferedAmount = 8 << 20);
  ping(20);
  expect(socket.terminate).toHaveBeenCalledOnce();
  // The limit is checked after sending, so one answer still adds its bytes; the other writes find
  // the connection shut.
  expect(socket.bufferedAmount - unread).toBeLessThan(100);
});
