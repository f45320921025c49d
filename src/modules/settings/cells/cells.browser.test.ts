import { beforeEach, expect, test, vi } from 'vitest';
import { contributions } from '../../../core/contributions';
import { Lang } from '../../../core/Lang';
import { SetType } from '../../../core/SetType';
import { giveModels } from '../../../core/testModels';
import { pointer, testStage } from '../../../kit/testing/stage';
import { SetVo } from '../SetVo';
import { BattleSetItem } from './BattleSetItem';
import { BattleTyeItem } from './BattleTyeItem';
import { CommonSetItem } from './CommonSetItem';
import { PickupSetItem } from './PickupSetItem';

const stage = await testStage();
const mouse = pointer(stage);
/**
 * Only the fields a test is about are given; the rest stay as a new SetVo has them.
 */
const row = (fields: Partial<SetVo>) => Object.assign(new SetVo(), fields);
let values: Record<number, string>;
/**
 * Every write in order, which also shows writes that change nothing.
 */
let saved: [number, string][];

beforeEach(() => {
  stage.removeChildren();
  saved = [];
  giveModels({
    settings: {
      getData: (key: number) => values[key],
      // Writes to the table and the log at once.
      setting: (key: number, value: string) => saved.push([key, (values[key] = value)]),
      // The switch of a kind therefore starts as off, whatever its rows hold.
      totalSetValue: () => 0,
      getHongDian: () => 0,
      setHongDian() {},
      getColorByRank: (phase: number) => `#00000${phase}`,
    },
    props: { getPropVoByID() {} },
  });
});

test('refusing invitations leaves who applies to his team; wanting them again ends a refusal of all', () => {
  const { FORBID_INVITED_TO_TEAM: id, TEAM_ACCEPT } = SetType.keys;
  values = { [id]: '0', [TEAM_ACCEPT]: '3' };
  stage.addChild(new CommonSetItem()).dataSource = row({ id });
  mouse.click({ x: 30, y: 25 });
  expect(values).toEqual({ [id]: '1', [TEAM_ACCEPT]: '3' });
  values[TEAM_ACCEPT] = '1';
  // This click lands on the text, beyond the switch that ends at 78: the whole cell reacts.
  mouse.click({ x: 150, y: 25 });
  expect(values).toEqual({ [id]: '0', [TEAM_ACCEPT]: '2' });
});

test('a switch whose condition is not met shows its state and ignores clicks', () => {
  let isFullMoon = false;
  // The condition is looked up again at each click, so the same cell obeys once the flag turns,
  // without getting its row anew.
  contributions.requirements = { fullMoon: { isMet: () => isFullMoon } };
  values = { 1: '1' };
  const cell = stage.addChild(new CommonSetItem());
  cell.dataSource = row({ id: 1, condition: 'fullMoon' });
  mouse.click({ x: 30, y: 25 });
  expect([cell.btn_set.selected, saved]).toEqual([true, []]);
  isFullMoon = true;
  mouse.click({ x: 30, y: 25 });
  expect([cell.btn_set.selected, saved]).toEqual([false, [[1, '0']]]);
});

test('the switch of a kind keeps whether each name shows', () => {
  vi.spyOn(Lang, 'get').mockReturnValue('');
  values = { 1: '1;0', 2: '0;1' };
  stage.addChild(new BattleTyeItem()).dataSource = [row({ id: 1 }), row({ id: 2 })];
  // Turns the kind on: 0;1 becomes 1;1, while 1;0 was picked up already and keeps its hidden name.
  mouse.click({ x: 30, y: 25 });
  expect(values).toEqual({ 1: '1;0', 2: '1;1' });
});

test('pieces of some phases are picked up under the colour of the highest', () => {
  vi.spyOn(Lang, 'get').mockImplementation((_id, first, last) => `${first}-${last}`);
  values = { 1: '1;0' };
  const cell = stage.addChild(new PickupSetItem());
  cell.dataSource = row({ id: 1, subType: SetType.subType.equip, itemsSection: '3;8' });
  expect([cell.lb_name.text, cell.lb_name.color]).toEqual(['3-8', '#000008']);
  expect([cell.btn_check1.selected, cell.btn_check2.selected]).toEqual([true, false]);
});

test('a slider is filled anew for each row, rounds as that says, and saves once for a drag', () => {
  values = { 1: '0.5;1;A', 2: '3;0;B' };
  const cell = stage.addChild(new BattleSetItem());
  const knob = () => ({ x: cell.box_bar.x + cell.img_process.x, y: cell.box_bar.y + 20 });
  // The travel of the knob starts at 25 and is 510 long: the bar of 554 less the knob's width.
  const at = (share: number) => ({ ...knob(), x: cell.box_bar.x + 25 + share * 510 });

  cell.dataSource = row({ id: 1, itemId: 'A', funDescribe: '甲;;{num}%;;药', minValue: '0', maxValue: '1' });
  mouse.drag(knob(), at(0.352));
  // The drag has ended by now, so this release elsewhere neither moves the knob nor saves.
  mouse.up(at(0.8));
  expect(cell.lb_num.text).toBe('35%');

  cell.dataSource = row({
    id: 2,
    itemId: 'B',
    funDescribe: '乙;;{num}个;;符',
    minValue: '1',
    maxValue: '10',
    isInteger: 1,
  });
  // 1.01 is about 5 pixels past the end, within the slack, and counts as the maximum of 10.
  mouse.drag(knob(), at(1.01));
  // -0.1 is 51 pixels before the start, so the knob does not follow and 10 is saved once more.
  mouse.drag(knob(), at(-0.1), 1);
  expect([cell.lb_des0.text, cell.lb_num.text, cell.lb_item.text]).toEqual(['乙', '10个', '符']);
  expect(saved).toEqual([
    [1, '0.35;1;A'],
    [2, '10;0;B'],
    [2, '10;0;B'],
  ]);
});
