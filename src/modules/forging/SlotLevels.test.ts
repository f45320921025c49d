import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { EquipPosLevelInfoSchema } from '#proto/equippos';
import { giveModels } from '../../core/testModels';
import { Readiness, SlotLevels } from './SlotLevels';
import { RoleEquipStrengVo } from './tables';
import { forgedSlots } from './terms';

const { READY, SHORT, CAPPED, TOP } = Readiness;
/** Level 6 can't be paid, 8 is the cap of the base suit and 10 the last row. The zhuxian suit has no cap. */
const [UNPAID, CAP, LAST] = [6, 8, 10];

/** For each rebirth level, the levels of its worn slots. */
type Worn = Record<number, number>[];
/**
 * Read by `getEquipmentsByZslv` at each call, so `levelsOf` has to set it before anything is
 * asked.
 */
let worn: Worn = [];

giveModels({
  user: {
    userData: { zhuanshengLv: 2 },
    getZhuanshengVo: () => ({ strengthenLimitLv: `${CAP};${LAST}` }),
  },
  props: {
    getEquipmentsByZslv: (rebirths: number) =>
      Object.fromEntries(Object.keys(worn[rebirths] ?? {}).map((slot) => [slot, {}])),
    // Each row costs its own level, so the row of level 6 is the one refused: a slot at 5 is
    // short, one at 4 or 7 can pay.
    checkConsumeAllByMagic: ([lv]: string[]) => Number(lv) !== UNPAID,
  },
});

/**
 * Rows run from 0 to 10 for every slot. A slot at 10 finds no row 11 and is at the top.
 */
const rows = Object.fromEntries(
  forgedSlots.flatMap((slot) =>
    Array.from({ length: LAST + 1 }, (_, lv) => [
      `${slot}_${lv}`,
      Object.assign(new RoleEquipStrengVo(), { itemcost: [String(lv)] }),
    ]),
  ),
);

function levelsOf(pieces: Worn, prefersLatest = false) {
  worn = pieces;
  const levels = new SlotLevels({
    rows: () => rows,
    suits: () => [],
    caps: 'strengthenLimitLv',
    prefersLatest,
  });
  // Slots that a case leaves out are still listed, at level 0, but aren't worn.
  levels.init(
    pieces.map((levelBySlot, zhuanshengLv) =>
      create(EquipPosLevelInfoSchema, {
        zhuanshengLv,
        equipPosMap: forgedSlots.map((key) => ({ key, value: levelBySlot[key] ?? 0 })),
      }),
    ),
  );
  return levels;
}

// Indexes count from 0 in the list of slots, so slot 2 has index 1. In the capped case slot 11 has
// cap 0, which its level 0 already reaches, and that ranks before slot 1, which has no next row.
test.each<[string, Worn, unknown, unknown?]>([
  ['nothing worn', [{}], undefined],
  ['the latest rebirth level that is ready', [{ 1: 0 }, { 1: 5 }, { 2: 7 }], [2, 1, READY]],
  ['its lowest slot, the earlier of equals', [{ 1: 4, 2: 2, 3: 2 }], [0, 1, READY]],
  ['short before capped, from either end', [{ 1: CAP, 2: 5 }, { 3: 5 }], [0, 1, SHORT], [1, 2, SHORT]],
  ['a suit without a cap is capped', [{ 1: LAST, 11: 0 }], [0, 10, CAPPED]],
  ['the top when there is nothing else', [{ 1: LAST }], [0, 0, TOP]],
])('suggests: %s', (_, pieces, earliest, latest = earliest) => {
  // A case without a fourth entry expects the same answer for both preferences.
  expect(levelsOf(pieces).suggest()).toEqual(earliest);
  expect(levelsOf(pieces, true).suggest()).toEqual(latest);
});

test("a rebirth level's tab leads to its first ready slot, each held to the cap of its own suit", () => {
  // At level 0 slots 2 and 3 are both ready and the first wins, though 3 is lower. At level 1 slot
  // 21 stands at 8 but is held to 10, so it is ready while slot 1 is capped.
  const levels = levelsOf([{ 1: 5, 2: 4, 3: 0 }, { 1: CAP, 11: 0, 21: CAP }, {}]);
  expect([0, 1, 2].map((rebirths) => levels.suggestSlot(rebirths))).toEqual([2, 21, 0]);
});

test('a suit has the level of its lowest slot, and none while one is empty', () => {
  const levels = levelsOf([{ 21: 7, 22: 5, 23: 9, 24: 6, 1: 3 }, {}]);
  expect([levels.suitLv(0, 2), levels.suitLv(0, 1), levels.suitLv(2, 2)]).toEqual([5, 0, 0]);
  // Slots at 7, 9 and 6 count; the one at 5 doesn't.
  expect(levels.suitCount(0, 6, 2)).toBe(3);
  // This record lists no slots, which must give 0 and not the 999 of an empty minimum.
  levels.init([create(EquipPosLevelInfoSchema)]);
  expect(levels.suitLv(0, 2)).toBe(0);
  // A step at a rebirth level of which the server has told nothing.
  expect([levels.update(2, 21, 5), levels.lvOf(2, 21), levels.suitLv(2, 2)]).toEqual([false, 5, 0]);
});
