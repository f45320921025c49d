/*
 * Runs the second connection from `LocalServerManager` down to the bytes on a `FakeWebSocket`,
 * moving time with `timer.update`, and then checks how an address is read. The managers and
 * `NetConfig` are shared by the tests, so a test sets the socket or address it needs itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CS2_PlayerLoginSchema } from '#proto/login';
import { single } from '../../core/single';
import { timer } from '../../kit/time/Timer';
import { FakeWebSocket } from '../testing/FakeWebSocket';
import { BaseProxy } from './BaseProxy';
import { LocalServerManager } from './LocalServerManager';
import { NetConfig } from './NetConfig';
import { NetManager } from './NetManager';
import { startSecondPath } from './startSecondPath';
import { URLParam } from './URLParam';

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  // `TSocket` calls the page's `alert` when a line closes.
  vi.stubGlobal('alert', vi.fn());
});

test('the second connection has frames of its own, and pings until it is closed', () => {
  const { socket } = LocalServerManager.singleton;
  // A body of fixed size makes the frame lengths predictable whatever the message holds.
  const codec = { encode: () => new Uint8Array(20), receive: vi.fn() };
  LocalServerManager.singleton.initialize();
  LocalServerManager.singleton.connect('host', 9010, codec);
  const line = FakeWebSocket.last;
  expect(line.url).toBe('ws://host:9010');
  line.open();
  LocalServerManager.singleton.startPing();
  socket.doSendMsg(CS2_PlayerLoginSchema);
  timer.update(3000);
  const heads = line.frames.map((frame) => {
    const view = new DataView(frame.buffer);
    return [frame.length, view.getInt16(0), view.getInt8(2), view.getInt16(3)];
  });
  // Bytes in the frame, length field, type and id. The pings (6) are bare heads, one sent at once
  // and one after 3000 ms; between them the login has 20 + 13 = 33 bytes.
  expect(heads).toEqual([
    [13, 0, 2, 6],
    [33, 33, 3, 2],
    [13, 0, 2, 6],
  ]);
  // The close event must clear the ping timer, so a minute later there are still three frames.
  line.drop();
  timer.update(60_000);
  expect(line.frames).toHaveLength(3);
});

test('messages go over the second connection once it is given, and what comes is read by its codec', () => {
  class Proxy extends BaseProxy {
    ask() {
      this.sendToServer(CS2_PlayerLoginSchema);
      this.sendToServerByID(7);
    }
  }
  const manager = LocalServerManager.singleton;
  const receive = vi.fn();
  manager.connect('host', 9010, { encode: () => new Uint8Array(1), receive });
  const line = FakeWebSocket.last;
  line.open();
  // Both kinds of sending must vanish quietly without a socket.
  NetManager.singleton.currSocket = undefined;
  single(Proxy).ask();
  expect(line.sent).toEqual([]);
  NetManager.singleton.currSocket = manager.socket;
  single(Proxy).ask();
  manager.startPing();
  manager.start41();
  timer.update(timer.currTimer + 60_000);
  // The login's 2 comes from its name, 7 was given, then the first 6 and 41 go out immediately.
  // Pings fill the minute until the second 41, hence the filter.
  expect([line.sent.slice(0, 4), line.sent.filter((id) => id === 41).length]).toEqual([[2, 7, 6, 41], 2]);
  line.receive(new Uint8Array([1]));
  expect(receive.mock.lastCall?.[0]).toBe(manager.socket);
  // The line stays open, but the second message must no longer reach the codec.
  manager.socket.removeEvents();
  line.receive(new Uint8Array([2]));
  expect(receive).toHaveBeenCalledOnce();
  // Nothing closes the line here, so the repeating timers are stopped by hand.
  manager.pingControl.closePing();
});

test("the page's address names the server of the second connection", () => {
  startSecondPath('http://x/?serverIp=far&serverPort=80&chrID=7');
  expect([NetConfig.serverIp, NetConfig.port, NetConfig.chrID]).toEqual(['far', 80, '7']);
  // A port without a server is ignored, so 80 stays.
  startSecondPath('http://x/?serverPort=81');
  expect(NetConfig.port).toBe(80);
});

test('arguments of an address', () => {
  // Only the part between the first two question marks is read, so `b` is unknown. `decodeURI`
  // leaves `%26` escaped because `&` is reserved, and a lone `%E5` is not valid UTF-8 and stays as
  // written.
  const params = new URLParam('http://x/?a=1&a=2&a=3&flag&empty=&text=%E5%AD%97%20%26&broken=%E5?b=2');
  const read = ['a', 'flag', 'empty', 'text', 'broken', 'b'].map((key) => params.getUrlParams(key));
  expect(read).toEqual([['1', '2', '3'], 'true', 'true', '字 %26', '%E5', undefined]);
});
