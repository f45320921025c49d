/*
 * Checks the rules of the equipment collection: when a stage can go on, which stage is opened
 * first, and when a group has a red dot. The stages and records are made up in memory by
 * `collection`, so the cases depend on no table contents. Two further tests cover the stars of a
 * slot and the search for a rebirth task.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { EquipmentCollectDataSchema } from '#proto/item';
import { SC210_ZhuanShengInfoSchema } from '#proto/zhuansheng';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EquipmentModel } from './EquipmentModel';
import { EquipmentModel as WholeModel } from './spare/EquipmentModel';
import { EquipmentCollectionVo, nextStep } from './tables';

/**
 * The ids are made up, since only their count matters: 3 gives E0, E1 and E2.
 */
const pieces = (count: number) => Array.from({ length: count }, (_, i) => `E${i}`);

// The steps are 4, 8 and 10, each needing that many pieces. They are taken one at a time: at
// progress 0 even ten pieces lead only to 4.
test.each([
  [0, 3, undefined],
  [0, 10, 4],
  [2, 10, undefined],
  [4, 7, undefined],
  [4, 8, 8],
  [8, 9, undefined],
  [8, 10, 10],
  [10, 10, undefined],
])('a stage at progress %i with %i pieces goes on to %s', (progress, count, step) => {
  expect(nextStep({ progress, equipIds: pieces(count) })).toBe(step);
});

type Stage = [progress: number, pieces: number];
const DONE: Stage = [10, 10];
/**
 * Progress 4 with 8 pieces is just enough for the next step. OPEN, with one piece, falls short of
 * the first.
 */
const DUE: Stage = [4, 8];
const OPEN: Stage = [0, 1];

/** Stages 1, 2 and 3, listed from the levels 10, 20 and 30. */
function collection(states: Stage[]) {
  const stages = states.map((_, i) =>
    Object.assign(new EquipmentCollectionVo(), { id: i + 1, lv: 10 * (i + 1) }),
  );
  // The stages are put on the instance itself, in place of the list that the tables would give.
  const model = Object.defineProperty(new EquipmentModel(), 'equipmentCollectVos', { value: stages });
  model.equipmentCollectInfo = states.map(([progress, count], i) =>
    create(EquipmentCollectDataSchema, { id: i + 1, progress, equipIds: pieces(count) }),
  );
  return model;
}

// Stage 3 is listed from level 30, so at 29 it can't be chosen although it is due, and the choice
// falls back to stage 1. At level 20 stages 1 and 2 are complete and neither is the last of all,
// so nothing is chosen.
test.each<[string, Stage[], lv: number, chosen: number | undefined]>([
  ['the first that is unfinished', [DONE, OPEN, OPEN], 30, 2],
  ['one that can be activated before that', [OPEN, OPEN, DUE], 30, 3],
  ['none above his level', [OPEN, OPEN, DUE], 29, 1],
  ['the last of all when that is complete', [OPEN, OPEN, DONE], 30, 3],
  ['none when all that are listed are complete', [DONE, DONE, OPEN], 20, undefined],
])('the collection opens with %s', (_, states, lv, chosen) => {
  expect(collection(states).chooseStage(lv)?.id).toBe(chosen);
});

// Stage 2 is the one that is due, and it is listed from level 20. The stages are given no group
// and count as group 0.
test('a group has a red dot for a stage that he is shown, and can activate', () => {
  expect(collection([DONE, DUE, OPEN]).isGroupRed(0, 20)).toBe(true);
  // A stage that he isn't shown yet could not be activated.
  expect(collection([DONE, DUE, OPEN]).isGroupRed(0, 19)).toBe(false);
});

// The quality needed depends on the slot: 3 is too low for slot 1 but enough for slot 21, and slot
// 150 shows no stars even at 6.
test.each([
  [1, 3, false],
  [1, 4, true],
  [21, 3, true],
  [11, 2, false],
  [150, 6, false],
])('slot %i with a piece of quality %i shows its stars: %s', (slot, quality, shows) => {
  expect(EquipPosEnum.checkShowStarTip(slot, quality)).toBe(shows);
});

// This uses the model from `spare`, not the one tested above. A number that isn't in the list
// gives undefined.
test('a task of a rebirth is found by its number', () => {
  const model = new WholeModel();
  model.zhuanshengInfo = create(SC210_ZhuanShengInfoSchema, { taskList: [{ id: 3 }, { id: 5 }] });
  expect([5, 4].map((id) => model.getZhuanshengTaskDataById(id)?.id)).toEqual([5, undefined]);
});
