/*
 * Feeds server frames to UserProxy through a fake socket and watches what follows: tips, a reload,
 * a closed connection, a new start of the day. The first test opens the socket and calls `init`;
 * the others use both, so they can't run without it.
 */
import { expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import { SC40_GetServerTimeSchema, SC8_GameTipSchema } from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { Global } from '../../core/Global';
import { midnightOf } from '../../core/helpers/days';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { CHECK_TIME } from '../../net/login/LoginProxy';
import { FakeWebSocket, messageFrame } from '../../net/testing/FakeWebSocket';
import { UserModel } from './UserModel';
import { UserProxy } from './UserProxy';

// Windows need a browser.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

test('a tip that asks for a fresh start gets it, whatever the player answers; others ask for nothing', () => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  const showTip = vi.fn();
  // Replaced, so that the answer below doesn't really reload anything.
  const reload = vi.spyOn(Global, 'reloadGame').mockReturnValue();
  giveModels({ tips: { showTip } });
  ClientSocket.websocket.connect('ws://game:1');
  FakeWebSocket.last.open();
  UserProxy.instace.init();
  const tip = (id: number, msg = '') => messageFrame(SC8_GameTipSchema, { id, msg });
  FakeWebSocket.last.receive(tip(912), tip(121), tip(58, '甲;乙'));
  // Takes the answer handler out of the first call, that of tip 912. The text of tip 58 arrives
  // split at the semicolon.
  const [[, answer], ...others] = showTip.mock.calls;
  expect(others).toEqual([
    [121, undefined],
    [58, null, ['甲', '乙']],
  ]);
  answer(false);
  expect(reload).toHaveBeenCalledOnce();
});

test('a login without a usable answer ends the connection, and the second one in a box', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const showLoginTip = vi.fn();
  const close = vi.spyOn(ClientSocket.websocket, 'close').mockReturnValue();
  giveModels({ tips: { showLoginTip } });
  Global.isSocketConnect = true;
  // Kept outside `wait`, so that the second wait goes on from where the first one ended.
  let now = timer.now();
  const wait = () => {
    for (let passed = 0; passed <= CHECK_TIME + 1000; passed += 100) timer.update((now += 100));
  };
  UserProxy.instace.sendPlayerLogin();
  // Reports success and names a character, but has no `point`, unlike the logins in the next test;
  // `userData` has to stay empty.
  const nowhere = { result: ResultTypeEnum.SUCCESS, playerData: { commonData: { id: 'me' } } };
  FakeWebSocket.last.receive(messageFrame(SC2_PlayerLoginSchema, nowhere));
  wait();
  expect([UserModel.instance.userData, close.mock.calls.length, showLoginTip.mock.calls.length]).toEqual([
    undefined,
    1,
    0,
  ]);
  UserProxy.instace.sendPlayerLogin();
  wait();
  // The second failure shows the box and doesn't close the connection again.
  expect([close.mock.calls.length, showLoginTip.mock.calls.length]).toEqual([1, 1]);
});

test('days begin by the clocks of the realm that tells them, else by those of the device', () => {
  vi.stubEnv('TZ', 'Asia/Shanghai');
  giveModels({ gameSetting: { setDatas() {} }, settings: { initSet() {} } });
  // 20:00 in UTC is 4:00 of the next morning in Shanghai, hence 4 hours since midnight by the
  // device.
  const evening = Date.UTC(2027, 0, 6, 20);
  const hours = (evening - midnightOf(evening)) / HOUR;
  const playerData = { commonData: { id: 'me', point: {} } };
  const login = { result: ResultTypeEnum.SUCCESS, serverTime: evening, playerData };
  const hoursAfter = (frame: Uint8Array) => {
    FakeWebSocket.last.receive(frame);
    return (evening - midnightOf(evening)) / HOUR;
  };
  // The entries run in order, each on what the last one left: offset 0 gives 20, -60 minutes gives
  // 19, and a login without an offset returns to the device's 4.
  expect([
    hours,
    hoursAfter(messageFrame(SC2_PlayerLoginSchema, { ...login, utcOffset: 0 })),
    hoursAfter(messageFrame(SC40_GetServerTimeSchema, { serverCurrentTime: evening, utcOffset: -60 })),
    hoursAfter(messageFrame(SC2_PlayerLoginSchema, login)),
  ]).toEqual([4, 20, 19, 4]);
});
