/*
 * Plays server messages into `PetProxy` and checks what reaches `PetModel`. `hear` hands a message
 * to the handlers that `init` has registered, so `init` has to run before the first test. The
 * models given below are shared, and what one test has heard is still there in the next. The last
 * test builds a model of its own and needs no message.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SC1670_ElfInfoSchema, SC1673_ElfTrialTimeSchema } from '#proto/elf';
import { SC1937_NvShenEquipSchema, SC1938_SendNvShenRewardSchema } from '#proto/nvshen';
import { SC521_PetInfoSchema } from '#proto/pet';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { fakeServer } from '../../net/testMessages';
import { UIManager } from '../../ui/UIManager';
import { dues } from './feature';
import { PetModel } from './PetModel';
import { PetProxy } from './PetProxy';
import { PetModel as WholeModel } from './spare/PetModel';

vi.mock('../../ui/UIManager', () => ({ UIManager: { show() {}, jumpPage: vi.fn() } }));

const hear = fakeServer();

const pet = PetModel.instance;
const toLink = vi.fn();
const row = (id: number, petId: number, star: number) => ({
  id,
  petId,
  star,
  propertyObj: { mbLevel_zl_a: 7 },
});
// Kinds 1 and 2 have two rows each, with ids that follow on from one another across the kinds.
// `elfId` 4 stands for elves already owned.
giveModels({
  pet,
  assist: { toLink },
  user: { userData: { petId: 0, elfId: 4 } },
  tabBase: {
    tbPetBaseData: { 10: row(10, 1, 0), 11: row(11, 1, 1), 12: row(12, 2, 0), 13: row(13, 2, 1) },
    tbPetSkillData: {},
  },
});
PetProxy.instance.init();
// Only `toLink` is cleared between tests; `jumpPage` keeps its calls.
beforeEach(() => void toLink.mockClear());

test('the fighting pet follows the server, and a ladder ends with its kind', () => {
  expect([pet.curPetVo.ID, pet.calcTotalMb()]).toEqual([0, 0]);
  hear(SC521_PetInfoSchema, {
    fightPetId: 2,
    petInfos: [
      { petId: 1, id: 11 },
      { petId: 2, id: 13 },
      { petId: 9, id: 1 },
    ],
  });
  // Row 12 exists, but belongs to kind 2, so kind 1 at row 11 has no next row. Kind 9 has no rows
  // in the table and must not upset the rest.
  expect([pet.curPetVo.ID, pet.calcTotalMb(), pet.petList.get(1)!.nextData]).toEqual([2, 1014, undefined]);
});

test('elves of row 0 keep their row, but take the rest', () => {
  hear(SC1670_ElfInfoSchema, { id: 0, playerNoPickItem: true, skillInfo: [{ key: '7', value: 1 }] });
  expect(pet.curElves).toMatchObject({
    ID: 4,
    isActivation: true,
    playerNoPickItem: true,
    skillData: { 7: 1 },
  });
});

test('the end of a trial opens its popup once, for who has seen the trial run, and none at a login', () => {
  const now = vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(5000);
  const hearOf = (time: number) => hear(SC1673_ElfTrialTimeSchema, { time });
  // At 5000 the times 0 and 1000 are no running trial, and 9000 is one that still runs, so nothing
  // has ended yet.
  [0, 1000, 1000, 9000, 9000].forEach(hearOf);
  expect(toLink).not.toHaveBeenCalled();
  now.mockReturnValue(9001);
  // The clock has passed 9000: the first message finds a trial that ran before and opens the
  // popup, the second finds none running.
  [9000, 9000].forEach(hearOf);
  expect(toLink).toHaveBeenCalledTimes(1);
});

test("who has asked for the elves' trial isn't offered it again with each level, also where the server forgets it", () => {
  const [, trial] = dues;
  for (const isEntering of [false, true, false, false]) trial.offer(isEntering);
  expect(UIManager.jumpPage).toHaveBeenCalledTimes(1);
});

test('the goddess counts only filled slots, and names each of her spoils once', () => {
  hear(SC1937_NvShenEquipSchema, { equipData: [{ type: 1, itemId: ['', 'E1', '0'] }] });
  // Slot 3 lies past the end of the list and must read as not filled.
  expect([0, 1, 2, 3].map((slot) => pet.getIsHasEquip(1, slot))).toEqual([false, true, false, false]);
  expect(pet.nvShenEquipCount[1]).toBe(1);
  const items = [
    { key: 'A', value: 2 },
    { key: 'B', value: 1 },
    { key: 'A', value: 3 },
  ];
  hear(SC1938_SendNvShenRewardSchema, { items });
  // The two entries of A add up to 2 + 3 = 5, at the place where A came first.
  expect(pet.nvShenDrop).toEqual(['A,5', 'B,1']);
});

test('elves on trial, or not owned, have no power', () => {
  const whole = new WholeModel();
  const elves = { isActivation: true, baseData: { power: '120;30' } };
  vi.spyOn(whole, 'curElves', 'get').mockReturnValue(elves as PetModel['curElves']);
  expect(whole.getElvesPower()).toBe(150);
  whole.ElvesTrialTime = 1;
  expect(whole.getElvesPower()).toBe(0);
  // `Object.assign` gives back `whole` itself, with the trial ended, and the getter hands out the
  // same `elves`, so the change reaches the next call.
  Object.assign(whole, { ElvesTrialTime: 0 }).curElves.baseData.power = '';
  expect(whole.getElvesPower()).toBe(0);
});
