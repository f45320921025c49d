/*
 * Drives the upkeep feature through its events: a test writes life, settings or map rules into the
 * plain objects below, sends an event and reads the flag, mock or set that it should have changed.
 * The feature is started once and the objects are shared, so what one test leaves in them still
 * holds in the next. Time moves only through `pass`.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { PropertyType } from '#proto/property';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { giveModels } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { BloodEffect } from '../../world/combat/results/BloodEffect';
import { AutoUseItem } from './AutoUseItem';
import { start } from './feature';

const { keys, mainType, FIRST_PICKUP_KEY } = SetType;
/**
 * With a maximum of 100, the life that a test sets reads as a percentage.
 */
const base = { [PropertyType.nowHp]: 100, [PropertyType.maxHp]: 100 };
const user = {
  data: { base },
};
const map = { autoUseItemList: ['1', '1', '1'], bloodReturn: 1 };
const values: Record<number, string> = {};
const settings = {
  SetVo: { [FIRST_PICKUP_KEY]: { id: FIRST_PICKUP_KEY, mainType: mainType.pickup } },
  getData: (key: number) => values[key],
  setValueByFps: (key: number, on: boolean) => void (on ? byFps.add(key) : byFps.delete(key)),
};
const byFps = new Set<number>();
const props = { ExpFragment: () => false };
const write = vi.fn();
let isWarned = false;
const tips = {
  isshowHptips: true,
  showhptips: () => (isWarned = true),
  hidehptips: () => (isWarned = false),
};

const pass = (ms: number) => timer.update(timer.currTimer + ms);

beforeAll(() => {
  // Ties `now` to the timer's own count, so that real time going by during a run can't shift a
  // delay.
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  giveModels({
    user,
    settings,
    props,
    scene: { currentMap: {}, curMapPublic: map },
    drops: { dropSet: { write }, refilter() {} },
    tips,
  });
  start();
});

// A setting is a threshold and a switch: "0.5;1" is on below half. So 49 of 100 drinks, 50
// doesn't, and 0 does nothing. Switched off, 25 warns instead; where the map forbids it, neither
// happens.
test.each([
  { hp: 49, setting: '0.5;1', allows: '1', bloodReturn: 1, drinks: true, warns: false },
  { hp: 0, setting: '0.5;1', allows: '1', bloodReturn: 1, drinks: false, warns: false },
  { hp: 50, setting: '0.5;1', allows: '1', bloodReturn: 1, drinks: false, warns: false },
  { hp: 25, setting: '0.5;0', allows: '1', bloodReturn: 1, drinks: false, warns: true },
  { hp: 25, setting: '0.5;1', allows: '0', bloodReturn: 0, drinks: false, warns: false },
])('at $hp life with "$setting", on a map that allows $allows', (one) => {
  base[PropertyType.nowHp] = one.hp;
  values[keys.USE_MEDICINE] = one.setting;
  Object.assign(map, { autoUseItemList: [one.allows], bloodReturn: one.bloodReturn });
  MessageManager.event(EventEnum.UPDATE_HP);
  pass(50);
  expect([AutoUseItem.instance.isUseMedicine, isWarned]).toEqual([one.drinks, one.warns]);
});

test.each([
  { on: 'USE_MEDICINE', flag: 'isUseMedicine' },
  { on: 'USE_BACK_ITEM', flag: 'isUseBackItem' },
] as const)('alone on, $on does nothing but $flag', ({ on, flag }) => {
  base[PropertyType.nowHp] = 20;
  Object.assign(map, { autoUseItemList: ['1', '1', '1'], bloodReturn: 0 });
  // Both thresholds are 0.5 and life is 20, so only the switch can tell the two apart.
  for (const key of [keys.USE_MEDICINE, keys.USE_BACK_ITEM]) values[key] = `0.5;${key === keys[on] ? 1 : 0}`;
  MessageManager.event(EventEnum.UPDATE_HP);
  // The clock isn't moved first: the flags must be set by the time `event` returns.
  const { isUseMedicine, isUseBackItem } = AutoUseItem.instance;
  const flags = { isUseMedicine, isUseBackItem };
  expect(Object.entries(flags).flatMap(([name, isSet]) => (isSet ? name : []))).toEqual([flag]);
});

test('the warning in which he has ticked that he wants no more stays until his life rises', () => {
  Object.assign(map, { bloodReturn: 1 });
  const warnedAt = (hp: number) => {
    base[PropertyType.nowHp] = hp;
    MessageManager.event(EventEnum.UPDATE_HP);
    pass(50);
    return isWarned;
  };
  // Medicine is still at "0.5;0" from the test above, so 20 warns. Once the box is ticked, the
  // open warning survives 22, goes at 30, and isn't raised again at 20.
  const before = warnedAt(20);
  tips.isshowHptips = false;
  expect([before, warnedAt(22), warnedAt(30), warnedAt(20)]).toEqual([true, true, false, false]);
  tips.isshowHptips = true;
});

test('a potion shows what it has brought; health that comes back by itself does not', () => {
  const hero = { positionComponent: { x: 0, y: 0 }, renderComponent: { char: { tittleHeight: 100 } } };
  giveModels({ entityMgr: { getMainChar: () => hero } });
  const shown: string[] = [];
  const start = (_kind: number, text: string) => void shown.push(text);
  vi.spyOn(BloodEffect, 'creat').mockReturnValue({ start } as unknown as BloodEffect);
  const rise = (hp: number) => {
    base[PropertyType.nowHp] = hp;
    MessageManager.event(EventEnum.UPDATE_HP);
  };
  rise(20);
  rise(25);
  // The rise from 20 to 25 came before this and shows nothing. After it, the fall to 15 is passed
  // over, 15 to 35 shows 20, and the last 5 are his own again.
  MessageManager.event(EventEnum.ITEM_USED);
  // A blow comes before the answer.
  for (const hp of [15, 35, 40]) rise(hp);
  expect(shown).toEqual(['20']);
});

test('after slow frames, good ones give back only players and effects', () => {
  MessageManager.event(EventEnum.FPS_POOR);
  expect(byFps.size).toBe(8);
  MessageManager.event(EventEnum.FPS_GOOD);
  const { BLOCK_TITLE, BLOCK_OTHER_ELVE, BLOCK_OTHER_PET, BLOCK_OTHER_WING, BLOCK_SHAKE } = keys;
  // A Set lists its members as they were added, so this also fixes the order in which they were
  // switched on.
  expect([...byFps]).toEqual([BLOCK_TITLE, BLOCK_OTHER_ELVE, BLOCK_OTHER_PET, BLOCK_OTHER_WING, BLOCK_SHAKE]);
});

test('a changed pickup row is written anew; a key without a row changes nothing', () => {
  values[FIRST_PICKUP_KEY] = '0;1';
  for (const key of [FIRST_PICKUP_KEY, 999]) MessageManager.event(EventEnum.GAME_SET, key);
  expect(write.mock.calls).toEqual([[settings.SetVo[FIRST_PICKUP_KEY], '0;1']]);
});

test('bag changes within a second are told once, at its end', () => {
  const heard = vi.fn();
  MessageManager.on(EventEnum.BAG_SETTLED, null, heard);
  for (let i = 0; i < 10; i++) MessageManager.event(EventEnum.BAG_INIT);
  // The first of the ten is heard at once; the other nine become one call when the second is up.
  // The further second shows that nothing is left over.
  expect(heard).toHaveBeenCalledTimes(1);
  pass(1000);
  pass(1000);
  expect(heard).toHaveBeenCalledTimes(2);
});
