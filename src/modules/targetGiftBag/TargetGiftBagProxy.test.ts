/*
 * Runs the real model and proxy on a server clock that is moved by hand, with sending and the UI
 * managers replaced, to check what a rest does to a pack's time. Answers are fed straight into the
 * proxy's private handlers. The tests share one model and one clock, so each starts from what the
 * last one left.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC3100_GetTargetGiftBagInfoSchema, SC3103_TargetGiftBagNoticeSchema } from '#proto/welfare';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { MINUTE } from '../../core/timeUnits';
import { ClientSocket } from '../../net/ClientSocket';
import { TargetGiftBagModel } from './TargetGiftBagModel';
import { TargetGiftBagProxy } from './TargetGiftBagProxy';

vi.mock('../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { changeHongDianValue() {} } },
}));
vi.mock('../../ui/UIManager', () => ({ UIManager: { isShow: () => false } }));

const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
const targetGiftBag = new TargetGiftBagModel();
const targetGiftBagProxy = new TargetGiftBagProxy();
// Pack 1 has a full time of 3600 seconds, so the end of a rest can leave it an hour at most.
Object.defineProperty(targetGiftBag, 'targetGiftBagVos', { value: { 1: { time: 3600 } } });
giveModels({ targetGiftBag, targetGiftBagProxy, systemPrem: { switchSysBtn() {} } });

const later = (minutes: number) => (Global.serverTime += minutes * MINUTE);

/** The answer to a login: a pack with so many minutes left. */
function enter(minutesLeft: number) {
  const pack = { id: 1, expireTime: Global.serverTime + minutesLeft * MINUTE };
  targetGiftBagProxy['infoRspd'](create(SC3100_GetTargetGiftBagInfoSchema, { dataList: [pack] }));
}

function rest(isRest: boolean) {
  Global.isRest = isRest;
  targetGiftBag.followRest();
}

test('a rest goes on after a lost connection, and the server hears of it', () => {
  enter(30);
  rest(true);
  later(10);
  // This answer has no checkStop, so infoRspd forgets the rest and followRest begins it anew,
  // which sends the second stop.
  enter(30);
  later(5);
  rest(false);
  expect(send.mock.calls.map(([, fields]) => fields)).toEqual([{ stop: 1 }, { stop: 1 }, { stop: 0 }]);
  const [{ expireTime }] = targetGiftBag.activeList;
  // The second rest lasted five minutes and moved the end by five, so the 30 are whole again.
  expect(Math.round((expireTime - Global.serverTime) / MINUTE)).toBe(30);
});

test('a pack stays on sale during a rest that is longer than its time', () => {
  enter(30);
  rest(true);
  later(45);
  // The stored end is 15 minutes past by now, but endOf adds the 45 rested, so the pack stays in
  // activeList.
  targetGiftBag.sortDataList();
  expect(targetGiftBag.nextEnd).toBeDefined();
  rest(false);
  expect(targetGiftBag.activeList).toHaveLength(1);
  later(31);
  expect(targetGiftBag.nextEnd).toBeUndefined();
});

test('the first pack, when it comes during a rest, waits for the player', () => {
  targetGiftBag.dataList = [];
  targetGiftBag.sortDataList();
  send.mockClear();
  // Without an active pack followRest returns early and sends nothing; the stop goes out once the
  // notice has brought one.
  rest(true);
  const pack = { id: 1, expireTime: Global.serverTime + 60 * MINUTE };
  targetGiftBagProxy['noticeRspd'](create(SC3103_TargetGiftBagNoticeSchema, { newDataList: [pack] }));
  later(90);
  rest(false);
  expect(send.mock.calls.map(([, fields]) => fields)).toEqual([{ stop: 1 }, { stop: 0 }]);
  const [{ expireTime }] = targetGiftBag.activeList;
  expect(Math.round((expireTime - Global.serverTime) / MINUTE)).toBe(60);
});
