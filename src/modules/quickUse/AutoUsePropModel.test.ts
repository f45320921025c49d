/*
 * Checks how the queue of prompts is filled, ordered and emptied, and what the model decides about
 * a piece that has just been put on. The prompts go in through `appendVo`, which reads their
 * templates from a small bag model with two items, four pieces and two suits. Each test makes its
 * own queue, but the bag model and the settings are shared, so what a test leaves in them has to
 * be cleared or taken back. Strength is reduced to the phase of a piece, which lets the expected
 * orders be read off the tables.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { itemInfo } from '../../core/helpers/itemInfo';
import { PromptKind } from '../../core/quickUse';
import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { SuitVo } from '../../core/tables/SuitVo';
import { giveModels, tableOf } from '../../core/testModels';
import { UIManager } from '../../ui/UIManager';
import { PropsModel } from '../bag/PropsModel';
import { AutoUsePropModel } from './AutoUsePropModel';

// Starts out empty: the last test assigns `isShow` to it, the only method that it needs.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));
// A plain function, as an arrow would not get the template as `this`. The crowns and wings thus
// count 2, the hat and boots 1.
vi.spyOn(EquipVo.prototype, 'fight', 'get').mockImplementation(function (this: EquipVo) {
  return this.phase;
});

/**
 * Own properties hide what the class would give for these names. Each suit has one piece for slot
 * 1 and one for slot 2, and is complete with both.
 */
const props = Object.defineProperties(new PropsModel(), {
  itemVos: { value: tableOf(ItemVo, 'id', [{ id: 'I1' }, { id: 'I2' }]) },
  equipVos: {
    value: tableOf(EquipVo, 'id', [
      { id: 'Ehat', posStr: '1', phase: 1, suitIdStr: '1' },
      { id: 'Ecrown', posStr: '1', phase: 2, suitIdStr: '2' },
      { id: 'Eboots', posStr: '2', phase: 1, suitIdStr: '1' },
      { id: 'Ewings', posStr: '2', phase: 2, suitIdStr: '2' },
    ]),
  },
  suitVos: {
    value: tableOf(SuitVo, 'id', [
      { id: 1, equipId: 'Ehat;Eboots', count: 2, canCheckHigh: '1' },
      { id: 2, equipId: 'Ecrown;Ewings', count: 2, canCheckHigh: '1' },
    ]),
  },
});
const settings = new Map<number, string>();
// An unset key gives undefined, which the model reads as nothing declined.
giveModels({
  props,
  gameSetting: {
    getData: (key: number) => settings.get(key),
    setData: (key: number, value: string) => settings.set(key, value),
  },
});

/**
 * The same id gives the same `realId`, so two calls stand for one stack that is offered twice.
 */
const held = (id: string) => Object.assign(itemInfo(id), { realId: `my${id}` });
beforeEach(() => {
  props.curItemRealIDS.clear();
  settings.clear();
});

const queued = (model: AutoUsePropModel) => model.curAutoUseList.map(({ item }) => item.id);

test('the strongest piece for a slot comes first, and takes the others with it', () => {
  const model = new AutoUsePropModel();
  for (const [slot, id] of [
    [2, 'Eboots'],
    [1, 'Ehat'],
    [1, 'Ecrown'],
  ] as const)
    model.appendVo(PromptKind.BETTER, -1, slot, held(id));
  // Slot goes before strength: Ecrown (slot 1, 2), Ehat (slot 1, 1), then Eboots (slot 2, 1).
  model.sort();
  const first = model.curVo!;
  expect(queued(model)).toEqual(['Ecrown', 'Ehat', 'Eboots']);
  // One prompt offers the best for every slot.
  expect(model.together.map(({ item }) => item.id)).toEqual(['Ecrown', 'Eboots']);
  expect(model.remove(first).map(({ item }) => item.id)).toEqual(['Ehat']);
  // A dismissal that comes late takes no other prompt.
  model.remove(first);
  expect(queued(model)).toEqual(['Eboots']);
});

test('a stack that is offered again, as after sorting the bag, waits once, with its new record', () => {
  const model = new AutoUsePropModel();
  model.appendVo(PromptKind.ITEM, 0, 0, held('I1'));
  model.appendVo(PromptKind.BETTER, -1, 1, held('Ehat'));
  // Same `realId`, other position: the new record must take the old one's place at the head, not
  // join the end.
  const moved = { ...held('I1'), position: 7 };
  model.appendVo(PromptKind.ITEM, 0, 0, moved);
  model.appendVo(PromptKind.BETTER, -1, 1, held('Ehat'));
  expect([queued(model), model.curVo!.item, [...props.curItemRealIDS]]).toEqual([
    ['I1', 'Ehat'],
    moved,
    ['myI1'],
  ]);
});

test.each([
  ['Ehat', ['Ecrown', 'Eboots']],
  ['Ecrown', ['Eboots']],
])('when %s was taken off, a sort of the bag puts on neither that nor a weaker piece', (off, offered) => {
  const model = new AutoUsePropModel();
  props.addBagEquip(held(off));
  model.decline(held(off));
  // Slot 1 is passed for the boots too, yet they stay on offer, since rivals are found by the
  // slots of their templates.
  for (const id of ['Ehat', 'Ecrown', 'Eboots']) model.appendVo(PromptKind.BETTER, -1, 1, held(id));
  expect(queued(model)).toEqual(offered);
  // The bag is shared, and `beforeEach` does not empty it.
  props.delBagEquip(held(off));
});

test('one level pill waits at most, an item stays remembered, and a title is activated', () => {
  const model = new AutoUsePropModel();
  model.appendVo(PromptKind.LEVEL_PILL, 0, 0, held('I1'));
  model.appendVo(PromptKind.ITEM, 0, 0, held('Ehat'));
  model.appendVo(PromptKind.LEVEL_PILL, 0, 0, held('I2'));
  model.appendVo(PromptKind.ITEM, 0, 0, held('I1'));
  // The second pill takes the first one's place at the head. Ehat is equipment offered as an item,
  // so it becomes a prompt of the kind FASHION.
  expect(queued(model)).toEqual(['I2', 'Ehat', 'I1']);
  expect(model.curAutoUseList[1].type).toBe(PromptKind.FASHION);
  while (model.curVo) model.remove(model.curVo);
  // Removal forgets the pill and the title, but not the plain item.
  expect([...props.curItemRealIDS]).toEqual(['myI1']);
});

test.each([
  ['the last member', 'Ehat', '', 'Eboots', [1]],
  ['a higher piece in its place', 'Ecrown', '', 'Eboots', [1]],
  ['a piece for a suit that was complete', 'Ecrown', 'Ehat', 'Eboots', []],
  ['the last member of the higher suit', 'Ecrown', 'Ehat', 'Ewings', [2]],
  ['the lowest member, beside a higher one', 'Ehat', '', 'Ewings', [1]],
  ['the first member', 'Ehat', '', '', []],
])('putting on %s', (_name, curEquipID, oldEquipID, other, suits) => {
  // The slots as they are after the change. A higher piece counts for the lower suit: Ecrown
  // beside Eboots completes suit 1, but brings nothing new if it replaced Ehat, with which that
  // suit was complete already.
  props.allEquips[3] = { 1: held(curEquipID), 2: other ? held(other) : undefined };
  expect(
    Object.assign(new AutoUsePropModel(), { curEquipID, oldEquipID, curEquipPos: 1 }).addSuitIDS,
  ).toEqual(suits);
});

test.each([
  [EquipPosEnum.WUQI, true],
  [EquipPosEnum.TJ_HMLZ, true],
  [EquipPosEnum.TJ_HMLZ + 1, false],
])('a piece that is put on at place %i is shown off: %s', (place, isShown) => {
  const [id] = Object.keys(props.equipVos);
  const model = new AutoUsePropModel();
  // Laid over the shared template, and deleted below so that later tests do not meet it.
  const template = Object.defineProperty(props.equipVos[id], 'poss', { value: [place], configurable: true });
  model.celebrate({ id, position: place }, '');
  Reflect.deleteProperty(template, 'poss');
  expect(model.curEquipID).toBe(isShown ? id : '');
});

test.each([
  [GameEnum.NOMAL_EQUIP, true, 'EquipmentMediator'],
  [GameEnum.NOMAL_EQUIP, false, ''],
  [GameEnum.DRAGON_EQUIP, false, 'DragonEquipMediator'],
])('a piece of kind %s, with the page of equipment open: %s, flies into "%s"', (kind, isOpen, page) => {
  Object.assign(UIManager, { isShow: () => isOpen });
  expect(new AutoUsePropModel().getEquipMdrNameByType(kind)).toBe(page);
});
