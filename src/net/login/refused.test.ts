/*
 * Plays failing, refused and missing answers to the login proxy and checks what the player is told
 * and what he can do next. Tips, dialogs with their button captions, the three watched events and
 * the reload all land in `told`, in the order they happen. `ways` keeps the callbacks of the
 * latest dialog, so a test presses a button by calling one of them. Web requests are replaced on
 * `loginWebServer`, sockets by `FakeWebSocket`, and time moves only where a test calls
 * `timer.update`.
 */
import { create } from '@bufbuild/protobuf';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import { SC6_PingSchema } from '#proto/common';
import { SC1_LoginCheckSchema } from '#proto/login';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { HttpError } from '../../kit/net/httpGet';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../ClientSocket';
import { FakeWebSocket, messageFrame } from '../testing/FakeWebSocket';
import { LoginLan } from './LoginLan';
import { LoginModel } from './LoginModel';
import { CHECK_TIME, LoginProxy } from './LoginProxy';
import { loginWebServer } from './loginWebServer';

const proxy = LoginProxy.instance;
const told: string[] = [];
let ways: ((() => void) | undefined)[] = [];
/**
 * A timeout runs after the promise callbacks already waiting, so a mocked answer and the proxy's
 * reaction to it are over by then.
 */
const settle = () => new Promise((done) => setTimeout(done));

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(Global, 'reloadGame').mockImplementation(() => told.push('the form'));
  const showLoginTip = (text: string, confirm: () => void, cancel?: () => void, captions: string[] = []) => {
    told.push([text, ...captions].join(' | '));
    ways = [confirm, cancel];
  };
  giveModels({
    tips: { showCommonTip: (text: string) => told.push(text), showLoginTip, hideLoginTip: vi.fn() },
  });
  // A failed answer that was passed on as a success would show up in `told` as an extra entry and
  // break the exact comparisons.
  for (const event of ['REGISTER_ACCOUNT_COMPLETE', 'IMPORT_SERVER_COMPLETE', 'LOGIN_SERVER_LIST'] as const)
    MessageManager.dispatcher.on(event, told, () => told.push(event));
  Object.assign(Global, { userid: 'somebody', password: 'secret', abnormalStatus: 0 });
});
afterEach(() => {
  MessageManager.dispatcher.offAll(EventEnum.REGISTER_ACCOUNT_COMPLETE);
  // Emptied in place, because the listeners and the dialog stubs hold this very array.
  told.length = 0;
});

const lost = new HttpError('network', '', '');
/**
 * Fits all three requests: status 9 is neither 1 (done) nor 2 (refused), and the flag is not
 * "success".
 */
const busy = { status: 9, flag: 'failed' };
test.each([
  ['register', () => proxy.onHttpRegister('somebody', 'secret')],
  ['importServer', () => proxy.onHttpCheckLoginComplete()],
  ['serverList', () => proxy.queryServerList()],
] as const)('a login web server that can not answer "%s" is told of, and asked again', async (name, ask) => {
  const answer = vi.spyOn(loginWebServer, name).mockResolvedValueOnce(busy as never);
  await ask();
  // `splice(0)` hands over what was told and empties the list for the next step. The account name
  // has to survive a busy server.
  expect([told.splice(0), Global.userid]).toEqual([[LoginLan.BUSY], 'somebody']);
  // The answers are used up in order: the rejection meets the next question, the busy reply meets
  // the retry.
  answer.mockRejectedValueOnce(lost).mockResolvedValueOnce(busy as never);
  await ask();
  // A single caption means that this dialog offers no way back, only another try.
  expect(told.splice(0)).toEqual([`${LoginLan.ID_5} | ${LoginLan.RETRY}`]);
  // The button returns no promise to wait for, hence the `settle` after it.
  ways[0]!();
  await settle();
  expect(told).toEqual([LoginLan.BUSY]);
});

test('under the loading screen there is no form to go back to: the player tries again, or begins anew', async () => {
  // Rejects on each call, so the retry fails too and brings the same question a second time.
  vi.spyOn(loginWebServer, 'queryAccount').mockRejectedValue(lost);
  const question = `${LoginLan.ID_5} | ${LoginLan.RETRY} | ${LoginLan.BACK}`;
  proxy.queryAccount('1');
  await settle();
  ways[0]!();
  await settle();
  // The second way is the restart, which ends in `Global.reloadGame` and so adds "the form".
  ways[1]!();
  expect(told).toEqual([question, question, 'the form']);
});

test.each([
  [ResultTypeEnum.FAILURE, LoginLan.ID_2],
  [ResultTypeEnum.EXCEPTION, LoginLan.ID_3],
])('a login check that ends with %s ends the way in', (result, text) => {
  proxy.connectToServer();
  FakeWebSocket.last.open();
  // Counted once the first socket exists, so the difference of 0 below means that no other was
  // opened.
  const { length } = FakeWebSocket.all;
  FakeWebSocket.last.receive(messageFrame(SC1_LoginCheckSchema, create(SC1_LoginCheckSchema, { result })));
  FakeWebSocket.last.drop();
  // A leap this long also brings out a reconnection that merely waits on the timer.
  timer.update(timer.now() + 1e5);
  expect([told, FakeWebSocket.all.length - length]).toEqual([[`${text} | ${LoginLan.BACK}`], 0]);
});

test('a login check without an answer ends its connection after ten seconds', () => {
  const now = 1e6;
  timer.update(now);
  Object.assign(LoginModel.instance, { token: 'fresh' });
  proxy.connectToServer();
  FakeWebSocket.last.open();
  proxy.send_loginCheck();
  const { last } = FakeWebSocket;
  timer.update(now + CHECK_TIME - 1);
  // Read now, since the socket object changes with the next update. Open at one step before
  // `CHECK_TIME` and closed at exactly `CHECK_TIME` pins the limit from both sides.
  const before = last.readyState;
  timer.update(now + CHECK_TIME);
  expect([before, last.readyState]).toEqual([FakeWebSocket.OPEN, FakeWebSocket.CLOSED]);
});

test('on the way to the cross server the player tells who he is and whence he comes', () => {
  const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  giveModels({ user: { id: 7, userData: { playerData: { serverId: '3' } } } });
  LoginModel.instance.crossToken = 'ticket';
  // Raised by hand in place of a real cross connection; it is what makes the proxy send the login
  // message.
  MessageManager.event(ClientSocket.CROSS_SOCKET_CONNETED);
  proxy.sendCrossServerOut();
  // The type name may carry a package in front, so only the part after the last dot is compared.
  expect(send.mock.calls.map(([{ typeName }, fields]) => [typeName.split('.').at(-1), fields])).toEqual([
    ['CS452_InterServiceLogin', { id: 7, serverId: '3', token: 'ticket' }],
    ['CS453_InterServiceLogout', undefined],
  ]);
});

test('the clock follows the answers to pings, and no failed one', () => {
  proxy.connectToServer();
  FakeWebSocket.last.open();
  const leaps = [ResultTypeEnum.SUCCESS, ResultTypeEnum.FAILURE].map((result) => {
    // Read afresh in each round, because the successful ping has already moved the clock.
    const before = Global.serverTime;
    const serverCurTime = before + 1e6;
    FakeWebSocket.last.receive(
      messageFrame(SC6_PingSchema, create(SC6_PingSchema, { result, serverCurTime })),
    );
    // Rounding to whole leaps of 1e6 hides the few moments the test itself takes: 1 means the
    // answer was taken over, 0 that it was ignored.
    return Math.round((Global.serverTime - before) / 1e6);
  });
  expect(leaps).toEqual([1, 0]);
});
