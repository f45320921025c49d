/*
 * Checks how the sword model files server replies, when it gives a red dot, and what its extended
 * variant says of each position. The first two tests share the single instance, while the last
 * builds its own, so souls filed earlier don't reach it.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC2500_ShenJianInfoSchema, SC2501_ShenJianLvSchema } from '#proto/shenjian';
import { giveModels } from '../../core/testModels';
import { SwordModel as WholeModel } from './spare/SwordModel';
import { SwordModel } from './SwordModel';
import { SwordUpVo } from './tables';

// The model imports the window manager, and an empty one is enough as no test opens a window.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

const model = SwordModel.instance;

test('results are filed by sword and slot, and the last one outlasts an older list', () => {
  const raise = (equipPos: number, pos: number, lv: number) =>
    model.takeResult(create(SC2501_ShenJianLvSchema, { equipPos, posData: { pos, lv } }));
  const levels = () => model.curSoulData(241)?.map(({ pos, lv }) => `${pos}:${lv}`);
  raise(241, 2, 1);
  raise(241, 1, 1);
  raise(241, 2, 2);
  // The second result for slot 2 replaces the first in place, so slot 2 still stands before slot
  // 1.
  expect(levels()).toEqual(['2:2', '1:1']);
  expect([241, 242].map((pos) => model.curActivation(pos))).toEqual([true, false]);

  // The list says level 1 for slot 2, but the last result, level 2, is laid over it. Slot 1 is
  // gone, since a list replaces all souls.
  model.takeInfo(create(SC2500_ShenJianInfoSchema, { data: [{ pos: 241, data: [{ pos: 2, lv: 1 }] }] }).data);
  expect(levels()).toEqual(['2:2']);
  expect(model.curActivation(241)).toBe(true);
});

/**
 * The bag: 10 of A, and 3 of everything else.
 */
const props = { checkItemEnough: (id: string, count: number) => count <= (id === 'A' ? 10 : 3) };

// The third row has three entries, each covered by itself: it can be paid, but is past the two
// entries that a red dot allows.
test.each([
  ['A,10;B,3', true, true],
  ['A,10;B,4', false, false],
  ['A,9;A,1;B,1', false, true],
  ['', false, false],
])('the cost "%s" gives a red dot: %s, and can be paid: %s', (consumParams, isRed, canPay) => {
  giveModels({ props });
  vi.spyOn(model, 'stepOf').mockReturnValue(Object.assign(new SwordUpVo(), { consumParams }));
  expect([model.swordItemCanUp(241, 1, 0), model.swordItemUp(241, 1, 0)]).toEqual([isRed, canPay]);
});

test('a sword is open, or could be opened with what the bag has', () => {
  const whole = new WholeModel();
  // 244 has no cost at all, so it can't be opened either.
  const swordUnlockVos = { 242: { attributeParam: 'A,10;B,3' }, 243: { attributeParam: 'A,10;B,4' } };
  Object.defineProperty(whole, 'swordUnlockVos', { value: swordUnlockVos });
  giveModels({ props });
  whole.takeInfo(create(SC2500_ShenJianInfoSchema, { data: [{ pos: 241, data: [{ pos: 2, lv: 1 }] }] }).data);
  expect(
    whole.sword.slice(0, 4).map(({ isOpen, hasOpen, soulData }) => [isOpen, hasOpen, soulData.length]),
  ).toEqual([
    [true, false, 1],
    [false, true, 0],
    [false, false, 0],
    [false, false, 0],
  ]);
  expect([1, 2].map((slot) => whole.soulActivated(241, slot))).toEqual([false, true]);
});
