/*
 * Checks the top menu, the button grid and the activity buttons in a browser against faked models,
 * and the line layout and time texts as plain functions. The views are shown once in beforeAll,
 * and the tests share them together with the models, so their order matters: the folding test, for
 * one, builds on the systems that the group test has left switched off.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { TbMainMenu } from '../../core/tables/TbMainMenu';
import { TbSysOpen } from '../../core/tables/TbSysOpen';
import { giveModels, tableOf } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { AppModule } from '../../ui/AppModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import type { NoticeOperateVo } from '../../ui/hongdian/NoticeOperateVo';
import { addLayers } from '../../ui/layers';
import { getLeftTimeStr, getOpenServerTimeStr } from '../../ui/main/leftTime';
import { MainBtnTime } from '../../ui/main/MainBtnTime';
import { fakeContent } from '../../ui/testing/fakeContent';
import { layOutLines } from './menu/layOutLines';
import { MainMenuMediator } from './menu/MainMenuMediator';
import { MainMiddleMediator } from './middle/MainMiddleMediator';

const { POS_TYPE_TOP: TOP, POS_TYPE_LEFT: LEFT, POS_TYPE_BOTTOM_CENTER: FOOT, ID_FIRST_CHARGE } = GameEnum;
const { ONE_DAY_MILLISECONDS: DAY, ONE_HOUR_MILLISECONDS: HOUR, ONE_MINUTE_MILLISECONDS: MINUTE } = DateUtils;

/**
 * beforeAll fills in `lines`, `onShow` and `icon` where a row has none. The ids 323 to 320 are
 * listed backwards, so that only `sort` can bring them into order.
 */
const rows: Partial<TbMainMenu>[] = [
  { id: 300, groupID: 300, posType: TOP },
  { id: 301, groupID: 300, posType: TOP },
  { id: 302, groupID: 300, posType: TOP },
  { id: 310, posType: TOP, fType: GameEnum.MAIN_BTN_TYPE_TIME, modName: 'Offer' },
  ...[323, 322, 321, 320].map((id) => ({ id, posType: TOP, sort: id })),
  { id: 324, posType: TOP, lines: 2 },
  { id: GameEnum.ID_ARROW, posType: TOP },
  { id: 401, posType: LEFT, sort: 20 },
  { id: 402, posType: LEFT, sort: 10 },
  { id: 403, posType: LEFT, sort: 5, lines: 2 },
  { id: 404, posType: FOOT },
  { id: ID_FIRST_CHARGE, posType: LEFT },
];
/**
 * The menu puts its buttons in here, and the tests find them by place and id.
 */
const menuBtnObj: typeof Global.model.mainMenu.menuBtnObj = {};
const huodongVos: Record<string, object> = {};
const app = AppModule.getInstance();
/**
 * Looked up anew at each call, because the menu sets a fresh object for its place and buttons come
 * and go.
 */
const buttonOf = (place: number, id: number) => menuBtnObj[place]?.[id];
/**
 * The offer's `endTime` reads this variable when called, so a test ends the offer by assigning to
 * it.
 */
let offerEnd = Infinity;

beforeAll(async () => {
  (await testStage()).start();
  await fakeContent();
  addLayers();
  vi.spyOn(console, 'warn').mockReturnValue();
  // One letter for each unit, from which the last test's texts such as `2d3h` are made.
  const units: Record<number, string> = { 1070: 'd', 1095: 'h', 3333: 'm', 1073: 's' };
  vi.spyOn(Lang, 'get').mockImplementation((id) => units[Number(id)]);
  const tabBase = {
    tbMainMenuData: tableOf(
      TbMainMenu,
      'id',
      rows.map((row) => ({ lines: 1, onShow: 1, icon: 'any', ...row })),
    ),
    tbSysOpenData: tableOf(
      TbSysOpen,
      'id',
      rows.map(({ id }) => ({ id, mainID: id })),
    ),
  };
  // With all flags true the menu starts unfolded, whichever of them it reads.
  const scene = {
    curMapPublic: { mainDisplayStateArr: Array(10).fill(true) },
    currentMap: { copyType: GameEnum.MAP_COPY_TYPE_NORMAL },
  };
  giveModels({
    tabBase,
    scene,
    expCopy: { getExpCopyAddRate: () => 0 },
    daily: { huodongVos },
    dailyLogic: { startDailyCheck() {} },
    mainMenu: { menuBtnObj, isShowMainMenu: true },
    user: {},
  });
  // The model is made after the tables are given and before the views are shown, since the menu
  // asks it for its rows while it is set up.
  const { SystemPremModel } = await import('../systemOpen/SystemPremModel');
  giveModels({ systemPrem: new SystemPremModel() });
  contributions.menuButtons = { Offer: { endTime: () => offerEnd } };
  const notices = [320, 321, 322, 323, 324].map(
    (id) => ({ id: String(id), BtnInfo: String(id) }) as NoticeOperateVo,
  );
  vi.spyOn(HongdianManager.instance, 'getNoticesByMdrname').mockReturnValue(notices);
  app.showView(MainMenuMediator);
  app.showView(MainMiddleMediator);
});

test('six buttons fill a line; with a seventh the last two overflow', () => {
  const line = (count: number) =>
    layOutLines(Array.from({ length: count }, (_, id) => ({ id, lines: 2, sort: -id }))).get(1);
  expect(line(6)).toEqual({ shown: [5, 4, 3, 2, 1, 0], overflow: [] });
  // Five stay, and the sixth cell is left for the overflow button. This counts on the six cells of
  // a browser without touch.
  expect(line(7)).toEqual({ shown: [6, 5, 4, 3, 2], overflow: [1, 0] });
});

test('a folded menu has its first three buttons where they stand in the whole one', () => {
  const places = (lines: number[], isUnfolded: boolean) => {
    const rows = lines.map((number, id) => ({ id, lines: number, sort: id }));
    const laidOut = [...layOutLines(rows, isUnfolded).values()];
    return laidOut.map(({ shown }) => shown.filter((id) => id !== undefined));
  };
  // Four buttons in one line, one above three, and four above one: the three that remain may fill
  // part of a line or reach into the second.
  for (const lines of [
    [2, 2, 2, 2],
    [1, 2, 2, 2],
    [1, 1, 1, 1, 2],
  ]) {
    const whole = places(lines, true);
    const folded = places(lines, false);
    expect(folded.flat()).toEqual([0, 1, 2]);
    // Each folded line has to be the beginning of the whole one. For the second case [[0], [1, 2,
    // 3]] is cut to [[0], [1, 2]].
    expect(folded.map((shown, i) => whole[i].slice(0, shown.length))).toEqual(folded);
  }
});

test('a group shows its head, its only member, or nothing', () => {
  const { systemPrem } = Global.model;
  const shown = () => buttonOf(TOP, 300)?.baseData.id;
  // With both members open the head shows its own row.
  expect([shown(), buttonOf(TOP, 300)?.displayed]).toEqual([300, true]);
  // That leaves 302 as the only member, and the button kept under 300 takes its data.
  systemPrem.switchSysBtn(301, false);
  expect(shown()).toBe(302);
  systemPrem.switchSysBtn(302, false);
  // With its last member the group loses the button and also its entry among the shown systems.
  expect([shown(), systemPrem.mainShowSysIds.includes(300)]).toEqual([undefined, false]);
  systemPrem.switchSysBtn(301, true);
  expect([shown(), buttonOf(TOP, 300)?.displayed]).toEqual([301, true]);
});

test('the menu stays as he has left it', () => {
  // `unfolds` is what the map asks for by its flags; the result is what the menu makes of it.
  const arriveWhere = (unfolds: boolean, copyType: number = GameEnum.MAP_COPY_TYPE_NORMAL) => {
    Object.assign(Global.model.scene, {
      curMapPublic: { mainDisplayStateArr: Array(10).fill(unfolds) },
      currentMap: { copyType },
    });
    MessageManager.event(EventEnum.MAP_COMPLETED);
    return Global.model.mainMenu.isShowMainMenu;
  };
  // Nothing has been chosen yet, so the menu follows the flags.
  expect([arriveWhere(true), arriveWhere(false)]).toEqual([true, false]);
  // The menu is folded at this point, so the click unfolds it and records that for normal maps.
  buttonOf(TOP, GameEnum.ID_ARROW)!.event('click');
  MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  expect(Global.model.mainMenu.isShowMainMenu).toBe(true);
  // The choice made on a normal map does not count in a dungeon, where the flag folds the menu;
  // back on a normal map it holds against the flag.
  expect(arriveWhere(false, GameEnum.MAP_COPY_TYPE_MATERIAL)).toBe(false);
  expect(arriveWhere(false)).toBe(true);
});

test('a folded menu shows the first three of its first line where they stand in the whole, whatever has news; the arrow tells of the others', () => {
  const { mainMenu, systemPrem } = Global.model;
  // The group test has left 302 off, so without 301 the whole group goes, and only 320 to 324
  // remain beside the arrow.
  for (const id of [301, 310]) systemPrem.switchSysBtn(id, false);
  MessageManager.event(EventEnum.MAP_COMPLETED);
  const ids = [320, 321, 322, 323, 324];
  const news = new Set([321]);
  const calls = vi.spyOn(HongdianManager.instance, 'calls');
  calls.mockImplementation((key) => news.has(Number(key)));
  const { img_point: point } = app.fetchView(MainMenuMediator)!.getView();
  const look = () => {
    MessageManager.event(EventEnum.NOTICE_OPERATE);
    const shown = ids.filter((id) => buttonOf(TOP, id)!.visible);
    // The x goes with each id, so that the comparisons below cover the places as well as the
    // choice of buttons.
    return [shown.map((id) => [id, buttonOf(TOP, id)!.x]), point.visible];
  };
  const [whole] = look();
  // Four in the first line and 324 in the second.
  expect([mainMenu.isShowMainMenu, (whole as unknown[]).length]).toEqual([true, 5]);
  buttonOf(TOP, GameEnum.ID_ARROW)!.event('click');
  const three = (whole as unknown[]).slice(0, 3);
  // 321 has news but is itself in view, so the arrow's dot stays dark.
  expect(look()).toEqual([three, false]);
  // Now the news is with 324, which folding hides: the same three buttons stay, and the dot
  // lights.
  news.add(324).delete(321);
  MessageManager.event(EventEnum.MAP_COMPLETED);
  expect(look()).toEqual([three, true]);
  buttonOf(TOP, GameEnum.ID_ARROW)!.event('click');
  calls.mockRestore();
  // The rows of this test go, and 310 comes back for the offer test.
  for (const id of ids) systemPrem.switchSysBtn(id, false);
  for (const id of [301, 310]) systemPrem.switchSysBtn(id, true);
});

test('the grid grows from the edge by line and order, and closes a gap on another map', () => {
  const [a, b, c] = [401, 402, 403].map((id) => buttonOf(LEFT, id)!);
  // 402 has the lower `sort` and stands nearest the right edge, with 401 to its left; 403 begins
  // the second line below 402.
  expect([a.x < b.x, a.y === b.y, c.x === b.x, c.y > b.y]).toEqual([true, true, true, true]);
  // The first charge has a row on the left, yet no button is made there.
  expect([buttonOf(FOOT, 404)?.displayed, buttonOf(LEFT, ID_FIRST_CHARGE)]).toEqual([true, undefined]);
  // The event hides the button but leaves its gap: 401 does not move up.
  MessageManager.event(EventEnum.CHANGE_SYS_BTN_STATE, 402, false);
  expect([b.visible, a.x < c.x]).toEqual([false, true]);
  Global.model.systemPrem.switchSysBtn(402, false);
  MessageManager.event(EventEnum.MAP_COMPLETED);
  // Only the new map closes the gap, and 401 then stands right above 403.
  expect([b.parent, a.x]).toEqual([null, c.x]);
});

test('an offer takes its button away when it ends, also one that is over before it stands', async () => {
  const { systemPrem } = Global.model;
  // The button goes by itself some time after the end has passed, hence the polling.
  offerEnd = 0;
  await expect.poll(() => buttonOf(TOP, 310)).toBeUndefined();
  // Opened again with its end already past, the offer has to be switched off once more.
  systemPrem.switchSysBtn(310, true);
  await expect.poll(() => systemPrem.checkIsShowBtn(310)).toBe(false);
  expect(buttonOf(TOP, 310)).toBeUndefined();
});

test('activities count to their start or their end, three to a column, and go when they are over', async () => {
  const { box_activities: box } = app.fetchView(MainMiddleMediator)!.getView();
  const now = Global.serverTime;
  const ids = ['a', 'b', 'c', 'd'];
  const activities = ids.map((id, sort) => {
    // The first activity is running and counts to its end, the others to their start. The 0.9 of a
    // minute leaves 54 seconds before the minutes read differently.
    const openTime = sort ? now + 20.9 * MINUTE : now - MINUTE;
    return (huodongVos[id] = {
      id,
      sort,
      preIconUrl: 'x',
      showBtn: true,
      openTime,
      closeTime: now + 9.9 * MINUTE,
    });
  });
  // Reversed and with `a` twice: the order has to come from `sort`, and the repeated id must not
  // make a fifth button.
  MessageManager.event(EventEnum.ACTIVITY_PRE_ICON_SHOW, [...ids, 'a'].reverse());
  const [a, b, , d] = ids.map((id) => box.getChildByName(`MAIN_ACTIVITY${id}`));
  const minutes = [a, b].map((button) => button instanceof MainBtnTime && button.timeStr.slice(0, 3));
  // `d` is the fourth, so it opens the second column at the top.
  expect([box.children.length, minutes, d!.x > 0, d!.y]).toEqual([4, ['09:', '20:'], true, 0]);
  activities[0].showBtn = false;
  await expect.poll(() => box.children.length).toBe(3);
  MessageManager.event(EventEnum.MAP_COMPLETED);
  // On the next map the remaining three close up into one column, with `b` at its head.
  expect([b!.y, d!.x]).toEqual([0, 0]);
});

// The two texts part below an hour: one millisecond short of it reads `0h59m` for an offer but
// `59m59s` for the first days, and 45 seconds are given without and with the minutes.
test.each([
  [2 * DAY + 3 * HOUR + 5 * MINUTE, '2d3h', '2d3h'],
  [HOUR, '1h0m', '1h0m'],
  [HOUR - 1, '0h59m', '59m59s'],
  [45_000, '45s', '0m45s'],
])('%d ms read "%s" of an offer and "%s" of the first days', (ms, offer, firstDays) => {
  expect([getLeftTimeStr(ms), getOpenServerTimeStr(ms)]).toEqual([offer, firstDays]);
});
