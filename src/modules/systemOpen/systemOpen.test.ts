/*
 * Checks how systems open, close, tell what they lack and appear in the menu, against small tables
 * and a player whose level and finished tasks the tests change. `watchSystems` is hooked up before
 * the tests, and its listeners look up `Global.model` anew, so an event reaches the model given
 * last. `beforeEach` returns to level 10 with only T0 done, and its `openings` opens at once what
 * is announced, with no popup between.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { MessageManager } from '../../core/MessageManager';
import { NEW_MARK, TbMainMenu } from '../../core/tables/TbMainMenu';
import { TbSysOpen } from '../../core/tables/TbSysOpen';
import { giveModels, tableOf } from '../../core/testModels';
import { watchSystems } from './openSystems';
import { SystemPremModel as WholeModel } from './spare/SystemPremModel';
import { SystemPremModel } from './SystemPremModel';

const { POS_TYPE_TOP, POS_TYPE_LEFT, POS_TYPE_REIGHT, POS_TYPE_MIDDLE, POS_TYPE_BOTTOM } = GameEnum;
const row = (id: number, termType = '', termValue = '', showType = '0', showValue = '') => ({
  id,
  termType,
  termValue,
  showType,
  showValue,
});
/**
 * Terms and values are lists that pair up by position: 12 needs level 50 and the task T1.
 */
const tabBase = {
  tbSysOpenData: tableOf(TbSysOpen, 'id', [
    row(8),
    row(10, 'checkLevel', '60'),
    row(11, 'checkLv', '60', '1'),
    row(12, 'checkLevel;checkTask', '50;T1', 'checkLevel', '5'),
    row(13, 'checkPower;checkTask;checkVipLevel', '9;T1;3', '2'),
    row(14, 'checkLevel', '999'),
    row(15, 'checkPower', '9'),
    row(16, 'checkLv2', '1,59'),
    row(182, 'checkTask;checkLevel', 'T0;60'),
    row(301),
    row(302, 'checkLevel', '60'),
  ]),
  tbMainMenuData: tableOf(TbMainMenu, 'id', [
    { id: 10, posType: POS_TYPE_LEFT, sort: 2, markInfo: NEW_MARK },
    { id: 11, posType: POS_TYPE_REIGHT, sort: 1, markInfo: NEW_MARK },
    { id: 12, posType: POS_TYPE_LEFT, sort: 2 },
    { id: 300, groupID: 300, posType: POS_TYPE_TOP },
    { id: 301, groupID: 300, posType: POS_TYPE_TOP, sort: 2 },
    { id: 302, groupID: 300, posType: POS_TYPE_TOP, sort: 1 },
  ]),
};

const userData = create(SC2_PlayerLoginSchema, { playerData: { commonData: {} } });
/**
 * A part of `userData`, not a copy: setting `player.lv` changes what the models read.
 */
const player = userData.playerData!.commonData!;
let done: string[];
let systems: SystemPremModel;
const showTip = vi.fn();
const told = vi.fn();
const ids = (rows?: readonly { id: number }[]) => rows?.map(({ id }) => id);

function open(id: number) {
  systems.setSysOpen(id);
  told(id);
}

function levelUp(lv: number) {
  player.lv = lv;
  MessageManager.event(EventEnum.UPDATE_LV);
}

// `told` gathers both outcomes in their order: a closing arrives as [id, false], an opening
// through `open` as [id].
MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, null, told);
// `watchSystems` reads these at once. With nothing open it marks nothing, so `systemPrem` needs no
// other method here.
giveModels({ tabBase, systemPrem: { checkSysOpen: () => false }, user: {} });
watchSystems();

beforeEach(() => {
  vi.clearAllMocks();
  player.lv = 10;
  done = ['T0'];
  const taskVos = { T1: { completed: '回复镇长', sortID: 4 } };
  const user = { userData, taskVos, checkTaskIsComplete: (id: string) => done.includes(id) };
  giveModels({
    tabBase,
    user,
    tips: { showTip },
    openings: { announce: (opened: number[]) => opened.forEach(open), openNow() {} },
  });
  // The inner assignment lets the tests hold the same object that the listeners reach through
  // `Global.model`.
  giveModels({ systemPrem: (systems = new SystemPremModel()) });
});

// For 13 the power term is unmet but has no tip, so T1 speaks and the VIP level is not mentioned.
// For 182 the task T0 is done, yet `refusalOf` returns 725 before it checks the term.
test.each([
  ['a level', 10, [[18, null, '60']]],
  ['a level by its other name', 11, [[18, null, '60']]],
  ['a level out of reach', 14, [[730, null]]],
  ['only the first term that has a tip', 13, [[731, null, '回复镇长']]],
  ['the system with a tip of its own, also when its task is done', 182, [[725, null]]],
  ['nothing for a term without a tip', 15, []],
  ['nothing for a system without a row', 77, []],
])('a closed system tells: %s', (_case, id, tips) => {
  // Each system is asked twice, and a tip from both calls would fail the test: only the one with
  // `true` may speak.
  expect([systems.checkSysOpen(id), systems.checkSysOpen(id, true)]).toEqual([false, false]);
  expect(showTip.mock.calls).toEqual(tips);
});

test('what has been open stays open at a lower level, and asks only for what may end', () => {
  // Set before a new model is made, so that it starts with 10 and 13 as opened earlier.
  userData.openedSystems = [10, 13];
  giveModels({ systemPrem: (systems = new SystemPremModel()) });
  // 10 stays open at level 10 of 60. 13 closes for its VIP level alone: T1 is not done either, but
  // if it were asked, 731 would come first.
  expect([10, 11, 13].map((id) => systems.checkSysOpen(id, true))).toEqual([true, false, false]);
  expect(showTip.mock.calls).toEqual([
    [18, null, '60'],
    [718, null, '3'],
  ]);
  // `userData` is shared, so a list left here would reach the models of later tests.
  userData.openedSystems = [];
});

test('a system opens once, on the change that meets its last term; one on the screen closes when its terms end', () => {
  // Both are open at level 10: 16 by its range of 1 to 59, 8 because it has no terms.
  for (const id of [16, 8]) systems.addShowAct(id);
  levelUp(60);
  // 16 comes first because `onUpDateSys` sends the closings before it announces. 12 has passed its
  // level of 50 but still lacks T1.
  expect(told.mock.calls).toEqual([[16, false], [10], [11], [182], [302]]);
  systems.deleShowAct(16);
  expect(systems.mainShowSysIds).toEqual([8]);
  told.mockClear();
  done.push('T1');
  MessageManager.event(EventEnum.CHANGE_TASK);
  // This second rise must add no call, as what is open already is not announced again.
  levelUp(61);
  expect(told.mock.calls).toEqual([[12]]);
  expect([12, 13, 16].map((id) => systems.checkSysOpen(id))).toEqual([true, false, false]);
});

test('a new system calls until he has looked at it, also when the page is loaded anew', () => {
  // Stands for a page load: model and listeners are new, while the storage keeps what was written
  // before.
  const load = () => {
    giveModels({ systemPrem: (systems = new SystemPremModel()) });
    watchSystems();
    return [10, 11].filter((id) => systems.checkIsShowMark(id));
  };
  player.lv = 60;
  // Both were open before watching began and the storage does not name them, so `watchSystems`
  // counts them as looked at.
  expect(load()).toEqual([]);
  player.lv = 10;
  load();
  levelUp(60);
  // `noteNews` ignores the id it is sent and writes all open systems that still have their mark,
  // here 10 and 11.
  MessageManager.event(EventEnum.SYS_OPENED, 11);
  // Loaded twice to show that loading does not use up the marks.
  expect([load(), load()]).toEqual([
    [10, 11],
    [10, 11],
  ]);
  // The storage has to lose 10 as well, or the next load would bring its mark back.
  systems.know(10);
  expect(load()).toEqual([11]);
});

test('what was reached while the connection was down is announced; until that has been shown only a press opens it', () => {
  const [announce, openNow] = [vi.fn(), vi.fn()];
  // These take the place of the opener from `beforeEach`, so the systems stay announced and are
  // not opened.
  giveModels({ openings: { announce, openNow } });
  player.lv = 60;
  MessageManager.event(EventEnum.RECONNECTED);
  // Each call holds one array of ids; `flat(2)` joins them and drops the empty ones from kinds
  // with nothing to open.
  expect(announce.mock.calls.flat(2)).toEqual([10, 11, 182, 302]);
  // Between announcement and opening the plain question still says closed; the one with `true`
  // counts as a press and goes through `openNow`.
  expect([systems.checkSysOpen(10), systems.checkSysOpen(10, true)]).toEqual([false, true]);
  expect(openNow.mock.calls).toEqual([[10]]);
});

test('buttons show by their rows and their switches', () => {
  // 10 is closed and its `showType` is 0, so it has no button; 12 shows from level 5 on, though it
  // opens only at 50 with T1.
  expect([8, 10, 11, 12, 13].map((id) => systems.checkBtnShowOnly(id))).toEqual([
    true,
    false,
    true,
    true,
    true,
  ]);
  // Another question than the one above: of these three only 10 has a row in the menu table.
  expect([8, 10, 13].map((id) => systems.checkIsShowBtn(id))).toEqual([false, true, false]);
});

test('the menu by place, and what the button of a group stands for', () => {
  const places = [POS_TYPE_MIDDLE, POS_TYPE_TOP, POS_TYPE_BOTTOM];
  // The middle joins left and right by `sort`: 11 has 1, while 10 and 12 share 2. The top lists
  // the group's button without its members, and a place without rows gives undefined.
  expect(places.map((pos) => ids(systems.getMainMenuByPos(pos)))).toEqual([[11, 10, 12], [300], undefined]);
  // At level 10 only 301 of the group is open, so the button stands for it; 10 belongs to no group
  // and gives 0.
  expect([systems.getGroupDisPlayID(300), systems.getGroupDisPlayID(10)]).toEqual([301, 0]);
  levelUp(60);
  // With two members open the button stands for the group itself, and the members come by `sort`,
  // 302 before 301.
  expect([systems.getGroupDisPlayID(300), ids(systems.getMainMenuByGroup(300))]).toEqual([300, [302, 301]]);
  systems.setSysBtn(301, false);
  // With 301 switched off a single member is left, and the button stands for that one.
  expect(systems.getGroupDisPlayID(300)).toBe(302);
});

test('the task that opens a system has its place in the main line, and a window knows its tabs', () => {
  const whole = new WholeModel();
  giveModels({
    user: { taskVos: { T1: { sortID: 30 } } },
    tabBase: { ...tabBase, tbSysRelevancyData: { Bag: { subIDSArr: [11, 12] } } },
  });
  // 12 and 13 have `checkTask` in second place, which leads to T1 and its 30. For 10 `indexOf`
  // gives -1, so no task is found; 404 has no row, and both end at 0.
  expect([12, 13, 10, 404].map((id) => whole.getTargetTaskRank(id))).toEqual([30, 30, 0, 0]);
  expect(['Bag', 'none'].map((window) => whole.getSubIDS(window))).toEqual([[11, 12], []]);
});
