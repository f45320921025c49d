/*
 * Drives the one shared manager through value changes, looks and bindings, and checks which keys
 * are lit, which call, which nodes carry a dot and how often a change is told. A five-row table
 * and a small model of systems feed it, and two variables decide which system is closed or new.
 * The manager outlives each test, so the keys of the first rows are put out before the next one
 * starts.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import { IconButton } from '../main/IconButton';
import { fakeContent } from '../testing/fakeContent';
import { HongdianManager, ONCE_HONGDIAN } from './HongdianManager';
import { NoticeOperateVo } from './NoticeOperateVo';
import { addRedDot, hasRedDot } from './redDot';

/**
 * The model reads these two at each call, so assigning one changes its answer at once. 0 fits no
 * system, as the manager skips that id.
 */
let closedSystem = 0;
let newSystem = 0;

class Systems {
  checkSysOpen = (id: number) => id !== closedSystem;
  checkIsShowBtn = () => true;
  checkBtnShowOnly = () => true;
  checkIsShowMark = (id: number) => id === newSystem;
  checkIsClickTarget = () => true;
  know = () => (newSystem = 0);
}

// '12' reads as a number, so `Daily` needs system 12 open; 'btn' does not, so `Recycle` counts as
// open whatever is closed.
Global.initTable(
  writeTables([
    [
      'noticeOperate_1',
      writeTable('noticeOperate_1', NoticeOperateVo, [
        { id: 'Daily', BtnInfo: '12', MdrName: 'MenuMediator', children: ['Daily_0', 'Daily_4'] },
        { id: 'Daily_0', oid: 'daily0' },
        { id: 'Daily_4' },
        {
          id: 'Recycle',
          MdrName: 'OldMediator',
          mobileMdrName: 'BagMediator',
          BtnInfo: 'btn',
          pos: ['5', '6'],
        },
        { id: 'Wing', sysID: 7 },
      ]),
    ],
  ]),
);
giveModels({ systemPrem: new Systems() });

const dots = HongdianManager.instance;
const changed = vi.fn();

beforeAll(() => fakeContent());
beforeEach(() => {
  closedSystem = 0;
  for (const key of ['Daily_0', 'Daily_4', 'Recycle']) {
    // Going down to 0 also lowers what he knows of the key, so a look in one test cannot silence
    // the next.
    dots.changeHongDian(key, false);
    // One-time values lie in a map of their own, which the call above does not reach.
    dots.updateHongdianList([{ key, value: 0 }], false, ONCE_HONGDIAN);
  }
  // The resets are told as changes too, so counting starts after them.
  changed.mockClear();
  MessageManager.on(EventEnum.NOTICE_OPERATE, null, changed);
});

test('what he has looked at and left is no news on the main screen, until there is more of it, or another day', () => {
  const calls = () => dots.calls('Daily');
  dots.updateHongdianList([{ key: 'Daily_4', value: 1 }]);
  expect(calls()).toBe(true);
  dots.look('Daily');
  expect([calls(), dots.checkIsShowHongDian('Daily_4')]).toEqual([false, true]);
  dots.changeHongDian('Daily_0', true);
  expect(calls()).toBe(true);
  dots.look('Daily');
  dots.changeHongDianValue('Daily_4', 2);
  expect(calls()).toBe(true);
  dots.look('Daily');
  // Going out lowers the known value from 1 to 0; lit again, 1 is more than 0 and calls.
  dots.changeHongDian('Daily_0', false);
  dots.changeHongDian('Daily_0', true);
  expect(calls()).toBe(true);
  dots.look('Daily');
  MessageManager.event(EventEnum.NEW_DAY);
  expect(calls()).toBe(true);
});

test('a dot is lit by its own value, by a one-time value, or by any of its children', () => {
  dots.updateHongdianList([{ key: 'Daily_4', value: 3 }]);
  // `Daily` has no value of its own: lit through a child it reads 1, not the child's 3.
  expect([dots.getHongdianNum('Daily_4'), dots.getHongdianNum('Daily')]).toEqual([3, 1]);
  expect(dots.getMdrHongDianIndexByName('Daily')).toBe(4);
  dots.changeHongDian('Daily_4', false);
  dots.updateHongdianList([{ key: 'Daily_0', value: 1 }], false, ONCE_HONGDIAN);
  expect([dots.checkIsShowHongDian('Daily_0'), dots.checkIsShowHongDian('Daily')]).toEqual([true, true]);
  // The closed button ends the search at `Daily` before its children are asked.
  closedSystem = 12;
  expect(dots.checkIsShowHongDian('Daily')).toBe(false);
});

test('only a change is told, once for a whole list', () => {
  const list = [
    { key: 'Daily_0', value: 1 },
    { key: 'Recycle', value: 1 },
  ];
  dots.updateHongdianList(list);
  dots.updateHongdianList(list);
  expect(changed).toHaveBeenCalledTimes(1);
  dots.updateHongdianList(list, true);
  expect(changed).toHaveBeenCalledTimes(2);
});

test('a bound node follows its key', () => {
  expect(dots.getNoticesByMdrname('BagMediator').map(({ id }) => id)).toEqual(['Recycle']);
  expect(dots.getNoticesByMdrname('OldMediator')).toEqual([]);
  const [first, second] = [new Node(), new Node()];
  dots.addHongdianBind('Recycle', first);
  dots.changeHongDian('Recycle', true);
  dots.changeHongDian('Recycle', true);
  expect(first.children.map(({ x, y }) => [x, y])).toEqual([[5, 6]]);
  dots.addHongdianBind('Recycle', second);
  // Binding had drawn the second node's dot at once; now only that node is redrawn.
  dots.changeHongDian('Recycle', false);
  // What is no longer bound keeps what it shows.
  expect([hasRedDot(first), hasRedDot(second)]).toEqual([true, false]);
});

test('the button of a system that is new says that, and has its dot only afterwards', () => {
  const button = new Node();
  const isRed = (system: number) => {
    newSystem = system;
    dots.changeHongDian('Wing', false);
    dots.addHongdianBind('Wing', button);
    dots.changeHongDian('Wing', true);
    return hasRedDot(button);
  };
  expect([isRed(7), isRed(0)]).toEqual([false, true]);
  // It calls all the same, until he has been there.
  dots.changeHongDian('Wing', false);
  newSystem = 7;
  const before = dots.calls('Wing');
  // With no value lit, newness alone made it call, and looking ends that through `know`.
  dots.look('Wing');
  expect([before, dots.calls('Wing')]).toEqual([true, false]);
});

test("an icon's dot shows as soon as the icon does", () => {
  const icon = new IconButton();
  icon.image.skin = 'late.png';
  addRedDot(icon, 'dot.png', 0, 0);
  const dot = icon.getChildByName('hongdian')!;
  expect(dot.visible).toBe(false);
  icon.image.event('loaded');
  expect(dot.visible).toBe(true);
});
