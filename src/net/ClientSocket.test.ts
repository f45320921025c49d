/*
 * Drives `ClientSocket` over fake sockets and checks its frames, its handling of failures, the
 * choice between home and cross-server line, lost connections and recording. Before each test a
 * new home connection is opened and kept in `main`, from which the tests read what was sent and
 * into which they feed answers. The `websocket` is shared by all tests, so each connection is
 * dropped afterwards; `connect` makes no new socket while one is open.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import { CS202_ChatSchema } from '#proto/chat';
import {
  CS40_GetServerTimeSchema,
  CS6_PingSchema,
  SC40_GetServerTimeSchema,
  SC6_PingSchema,
} from '#proto/common';
import { CS1_LoginCheckSchema, CS2_PlayerLoginSchema } from '#proto/login';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { timer } from '../kit/time/Timer';
import { ClientSocket } from './ClientSocket';
import { LoginModel } from './login/LoginModel';
import { FakeWebSocket, messageFrame, serverFrame } from './testing/FakeWebSocket';

const { websocket } = ClientSocket;
/** Errors that reached the page's error handler. */
let reported: unknown[] = [];
let main: FakeWebSocket;

const onError = (error: unknown) => reported.push(error);

beforeEach(() => {
  // Stubbed before `connect`, which creates the socket that `FakeWebSocket.last` then returns.
  vi.stubGlobal('WebSocket', FakeWebSocket);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Errors thrown outside the call under test land in `reported`, where a test can count them.
  process.on('uncaughtException', onError);
  reported = [];
  websocket.connect('ws://game:1');
  main = FakeWebSocket.last;
  main.open();
});

afterEach(() => {
  main.drop();
  process.off('uncaughtException', onError);
  vi.restoreAllMocks();
});

test('a frame carries its length, type, id, the clock and the body', () => {
  vi.spyOn(Date, 'now').mockReturnValue(1_893_456_000_123);
  ClientSocket.send(CS2_PlayerLoginSchema);
  ClientSocket.send(CS2_PlayerLoginSchema, { client: 1 });
  const [empty, full] = main.frames.map((frame) => new DataView(frame.buffer));
  // The header takes 2 bytes for the length, 1 for the type, 2 for the id and 8 for the clock, 13
  // in all, and the length counts itself. `client: 1` adds a tag and a value of one byte each,
  // hence 15.
  expect([empty.byteLength, empty.getUint16(0), empty.getUint8(2), empty.getUint16(3)]).toEqual([
    13, 13, 3, 2,
  ]);
  expect(empty.getFloat64(5)).toBe(1_893_456_000_123);
  expect([full.byteLength, full.getUint16(0)]).toEqual([15, 15]);
});

test('a frame too long for its length field is refused, with an error in the log', () => {
  // The 17 are 13 bytes of header, 1 for the field's tag and 3 for the length of the text. The
  // frame then comes to 65,535, the most that two bytes can hold.
  const longest = 65_535 - 17;
  ClientSocket.send(CS202_ChatSchema, { content: 'a'.repeat(longest) });
  expect(main.frames.map(({ length }) => length)).toEqual([65_535]);
  ClientSocket.send(CS202_ChatSchema, { content: 'a'.repeat(longest + 1) });
  // One id only: the longer frame never reached the socket.
  expect(main.sent).toEqual([202]);
  expect(console.error).toHaveBeenCalledOnce();
});

test('a frame that fails is reported, and the frames around it are handled', async () => {
  const times: number[] = [];
  ClientSocket.listen(SC40_GetServerTimeSchema, null, ({ serverCurrentTime }) =>
    times.push(serverCurrentTime),
  );
  ClientSocket.listen(SC6_PingSchema, null, () => {
    throw new Error('a handler that fails');
  });
  const time = (serverCurrentTime: number) => messageFrame(SC40_GetServerTimeSchema, { serverCurrentTime });
  // All frames arrive in one call. The ping's handler throws and the body of `0xff` bytes cannot
  // be decoded, which makes the two errors; the unknown id 9998 only warns. The last frame adds no
  // time to the list.
  main.receive(
    time(1),
    messageFrame(SC6_PingSchema, { result: ResultTypeEnum.SUCCESS }),
    time(2),
    serverFrame(40, [0xff, 0xff, 0xff]),
    serverFrame(9998, [1, 2, 3]),
    time(3),
    serverFrame(40, [], 100),
  );
  expect(times).toEqual([1, 2, 3]);
  // The errors surface after `receive` has returned, so the test waits for them.
  await vi.waitFor(() => expect(reported).toHaveLength(2));
  expect(console.warn).toHaveBeenCalledWith('协议：9998未添加处理函数~');
});

test('during a cross-server event only pings and the home login reach the home server', () => {
  const events: string[] = [];
  const { CROSS_SOCKET_CLOSE, CROSS_SOCKET_CONNETED, CROSS_SOCKET_ERROR } = ClientSocket;
  for (const event of [CROSS_SOCKET_CLOSE, CROSS_SOCKET_CONNETED, CROSS_SOCKET_ERROR])
    MessageManager.dispatcher.on(event, events, () => events.push(event));
  websocket.connectKf('ws://cross:2');
  const cross = FakeWebSocket.last;
  const sendAll = () => {
    for (const schema of [
      CS1_LoginCheckSchema,
      CS2_PlayerLoginSchema,
      CS6_PingSchema,
      CS40_GetServerTimeSchema,
    ])
      ClientSocket.send(schema);
  };
  cross.open();
  expect(LoginModel.instance.isInCrossServer).toBe(true);
  sendAll();
  // Login check and player login go home only, the ping goes out on both lines, and the time
  // request goes to the cross server alone.
  expect([main.sent, cross.sent]).toEqual([
    [1, 2, 6],
    [6, 40],
  ]);
  // Each line answers for itself.
  websocket.unansweredPings = 1;
  cross.receive(messageFrame(SC6_PingSchema, {}));
  expect(websocket.unansweredPings).toBe(1);
  main.receive(messageFrame(SC6_PingSchema, {}));
  expect(websocket.unansweredPings).toBe(0);
  cross.fail();
  expect(LoginModel.instance.isInCrossServer).toBe(false);
  // A failure raises the error event without a close event after it.
  expect(events).toEqual([CROSS_SOCKET_CONNETED, CROSS_SOCKET_ERROR]);
  ClientSocket.send(CS40_GetServerTimeSchema);
  // With the cross line gone, the time request goes home again, which adds the 40.
  expect(main.sent).toEqual([1, 2, 6, 40]);
});

test('a lost connection reports itself once, and one that hangs counts as failed', () => {
  const events: string[] = [];
  const { SOCKET_CLOSE, SOCKET_ERROR } = ClientSocket;
  for (const event of [SOCKET_CLOSE, SOCKET_ERROR]) {
    MessageManager.dispatcher.on(event, events, () => events.push(event));
  }
  main.fail();
  expect(events).toEqual([SOCKET_ERROR]);
  websocket.connect('ws://game:1');
  const count = FakeWebSocket.all.length;
  // The second socket is never opened, and a minute on the timer is enough to count it as failed.
  timer.update(60_000);
  expect(events).toEqual([SOCKET_ERROR, SOCKET_ERROR]);
  websocket.connect('ws://game:1');
  // After a failure `connect` makes a new socket; once that one is open, a further call makes
  // none.
  expect(FakeWebSocket.all.length).toBe(count + 1);
  FakeWebSocket.last.open();
  websocket.connect('ws://game:1');
  expect(FakeWebSocket.all.length).toBe(count + 1);
  // Long after it could have failed to open.
  timer.update(120_000);
  expect(websocket.connected).toBe(true);
  FakeWebSocket.last.drop();
  expect(events).toEqual([SOCKET_ERROR, SOCKET_ERROR, SOCKET_CLOSE]);
});

test('sent frames, which hold the login token, are recorded on local builds only', async () => {
  const { RobotRecord } = await import('./RobotRecord');
  const record = vi.spyOn(RobotRecord.robotRecorder, 'record');
  // Set for both sends, so that `Global.isLocal` is all that differs between them.
  vi.stubGlobal('isRecord', '1');
  ClientSocket.send(CS1_LoginCheckSchema, { token: 'secret' });
  expect(record).not.toHaveBeenCalled();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Global.isLocal = true;
  ClientSocket.send(CS1_LoginCheckSchema, { token: 'secret' });
  // Put back by hand, as `restoreAllMocks` does not cover a plain assignment, and before the
  // checks, which may throw.
  Global.isLocal = false;
  expect(record).toHaveBeenCalledOnce();
  // The spy still calls the real `record`, so the recorder holds exactly the bytes of the last
  // frame sent.
  expect(RobotRecord.robotRecorder['bytes'].toBytes()).toEqual(main.frames.at(-1));
});
