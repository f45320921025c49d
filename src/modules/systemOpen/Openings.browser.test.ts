/*
 * Plays openings through from popup to button, with faked models and a clock that the tests move
 * on by `timer.update`. One `Openings` serves all tests and carries its queue, its running flag
 * and its pause from one to the next, so a test has to leave it idle or run the clock on before it
 * begins. The fakes of `systemPrem` hold the state of the current opening: `curActSysID`,
 * `curBaseData` and, for the flight, `flyIcon`. Results are read from calls of `setSysOpen`, from
 * messages, from the open dialogs and from the alpha of the buttons.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { MessageManager } from '../../core/MessageManager';
import { OpenType } from '../../core/tables/TbSysOpen';
import { giveModels } from '../../core/testModels';
import { dialogs } from '../../kit/display/DialogManager';
import type { Image } from '../../kit/display/Image';
import type { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { IconButton } from '../../ui/main/IconButton';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { ID_PET } from '../pet/terms';
import { Openings } from './Openings';
import { SysOpenIconMediator } from './popups/SysOpenIconMediator';
import { SysOpenModule } from './popups/SysOpenModule';

const { POS_TYPE_TOP: TOP, POS_TYPE_BOTTOM: BOTTOM } = GameEnum;
/**
 * Milliseconds, the same as the flight in `Openings`, which keeps its constant private: if that
 * grows, this has to follow, or the loops below may stop before the landing.
 */
const FLIGHT = 500;

let openings: Openings;

beforeAll(async () => {
  await testStage();
  await fakeContent();
  vi.spyOn(ConfigModel, 'playGameSound').mockReturnValue();
  // The constructor subscribes to the messages, so a second instance would answer them as well.
  openings = new Openings();
});

/**
 * In stage coordinates, so that nodes with different parents can be compared; rounded, so that
 * fractions of a pixel don't count.
 */
const placeOf = (node: Node) => {
  const { x, y } = node.localToGlobal(0, 0);
  return [Math.round(x), Math.round(y)];
};

// At the top `menuBtnObj` yields the button, and `fly` hides it (alpha 0) until the landing. On
// the bottom bar `buttonOf` yields it, and it stays visible (1), since it may lead to many
// systems.
test.each([
  ['its own button, which waits unseen for it', TOP, 0],
  ['the place on the bottom bar that leads to it', BOTTOM, 1],
])('the icon of a new system flies from its popup to %s', (_name, posType, alphaMeanwhile) => {
  const button = stage.addChild(new IconButton()).pos(400, 500);
  Object.assign(UiModel.allMdr, { MainBottomPhoneMediator: { buttonOf: () => button } });
  // Kept by name, because the flying icon is handed over in `flyIcon` and has to be read from
  // there after `hide`.
  const systemPrem = {
    curActSysID: 7,
    curBaseData: { icon: 'any' },
    setSysOpen() {},
    flyIcon: undefined as Image | undefined,
  };
  giveModels({
    autoPlay: {},
    mainMenu: { isShowMainMenu: true, menuBtnObj: { [TOP]: { 7: button } } },
    openings,
    systemPrem,
    taskProxy: { tryAgain() {} },
    tabBase: { tbSysOpenData: { 7: { mainID: 7 } }, tbMainMenuData: { 7: { id: 7, posType, groupID: 0 } } },
    user: { getGameSetVo() {} },
  });
  const popup = new SysOpenIconMediator();
  popup.show();
  // Has to be read while the popup still stands: the icon must set out from this very place.
  const start = placeOf(popup.getView().mcImage);
  popup.hide();

  const flyIcon = systemPrem.flyIcon!;
  expect([placeOf(flyIcon), button.alpha]).toEqual([start, alphaMeanwhile]);
  const landing = placeOf(button.image);
  let last: number[] = [];
  // Steps of 25 ms cover the flight of 500 ms in about 20 rounds; 30 leave room. `last` is taken
  // before each step, so it ends as the place shortly before the landing. That is why the distance
  // is only held below 40 pixels.
  for (let i = 0; i < 30 && !flyIcon.destroyed; i++) {
    last = placeOf(flyIcon);
    timer.update(timer.currTimer + FLIGHT / 20);
  }
  expect([flyIcon.destroyed, button.alpha]).toEqual([true, 1]);
  expect(Math.hypot(last[0] - landing[0], last[1] - landing[1])).toBeLessThan(40);
});

test('systems that have waited together are told of in one popup, and each has its button afterwards', () => {
  // The pause behind the opening before.
  timer.update(timer.currTimer + 1000);
  const buttons: Record<number, IconButton> = {};
  for (const id of [7, 8, 9]) buttons[id] = stage.addChild(new IconButton()).pos(id * 50, 500);
  // Of type ICON and without `uishow`, as `takeAlong` demands; otherwise 8 and 9 would stay queued
  // for popups of their own.
  const rowOf = (id: number) => ({ id, mainID: id, name: `s${id}`, icon: 'any', openType: OpenType.ICON });
  const tbSysOpenData = { 7: rowOf(7), 8: rowOf(8), 9: rowOf(9) };
  const setSysOpen = vi.fn();
  giveModels({
    autoPlay: {},
    mainMenu: { isShowMainMenu: true, menuBtnObj: { [TOP]: buttons } },
    openings,
    taskProxy: { tryAgain() {} },
    systemPrem: { curActSysID: 7, curBaseData: tbSysOpenData[7], setSysOpen },
    tabBase: {
      tbSysOpenData,
      tbMainMenuData: Object.fromEntries([7, 8, 9].map((id) => [id, { id, posType: TOP, groupID: 0 }])),
    },
    user: { getGameSetVo() {} },
  });
  // Straight into the queue: `announce` would find nothing running and start 8 by itself.
  openings['_actIngSysIds'].push(8, 9);
  const opened: number[] = [];
  const hear = (id: number) => void opened.push(id);
  MessageManager.on(EventEnum.SYS_OPENED, null, hear);
  const popup = new SysOpenIconMediator();
  popup.show();
  expect(popup.getView().list_all.cells.map(({ dataSource }) => dataSource?.id)).toEqual([7, 8, 9]);
  popup.hide();
  expect(Object.values(buttons).map(({ alpha }) => alpha)).toEqual([0, 0, 0]);
  // 40 steps of 25 ms make 1000 ms, enough for the flight of 500 and the pause of 300, after which
  // the next turn finds the queue empty.
  for (let i = 0; i < 40; i++) timer.update(timer.currTimer + FLIGHT / 20);
  MessageManager.off(EventEnum.SYS_OPENED, null, hear);
  // Sorted, because the order of the landings doesn't matter, only that each id comes exactly
  // once.
  expect([opened.sort(), openings['_actIngSysIds']]).toEqual([[7, 8, 9], []]);
  expect(setSysOpen.mock.calls.flat().sort()).toEqual([7, 8, 9]);
  expect(Object.values(buttons).map(({ alpha }) => alpha)).toEqual([1, 1, 1]);
  expect(stage.children.some(({ name }) => name === 'flyIcon')).toBe(false);
});

test('who rests sees no summoning, but the system opens all the same', () => {
  const setSysOpen = vi.fn();
  giveModels({ systemPrem: { curBaseData: { openType: OpenType.PET }, setSysOpen }, user: {} });
  Global.isRest = true;
  // While he rests, `playEffectActive` reaches no await, so the system is open before `announce`
  // returns.
  openings.announce([ID_PET]);
  Global.isRest = false;
  expect(setSysOpen).toHaveBeenCalledWith(ID_PET);
});

test('once the player is away, no opening waits for a popup that waits for the end of his fight', () => {
  const setSysOpen = vi.fn();
  const systemPrem = { curActSysID: 7, curBaseData: { openType: OpenType.AVATAR }, setSysOpen };
  giveModels({ systemPrem, tabBase: { tbMainMenuData: {} }, taskProxy: { tryAgain() {} }, user: {} });
  // Makes 7 count as under way without its window, so that `announce` only queues 8.
  openings['_isOpenIngTip'] = true;
  openings.announce([8]);
  // The change reaches `openUnseen`, which opens 7 silently and so moves on to 8; that needs no
  // popup either while he rests.
  Global.isRest = true;
  Global.isRest = false;
  expect(setSysOpen.mock.calls).toEqual([[7], [8]]);
  // The notice of one that has to wait goes when it has opened without its popup.
  const noticed = vi.fn();
  MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, null, noticed);
  vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  new SysOpenModule().show();
  // In the real model this follows from `curActSysID`, which is 0 by now; the fake has to be
  // emptied by hand.
  Object.assign(systemPrem, { curBaseData: undefined });
  timer.update(timer.currTimer + 6000);
  expect(noticed.mock.calls.map(([isShown]) => isShown)).toEqual([true, false]);
  vi.spyOn(Turns, 'isFighting').mockReturnValue(false);
});

test('what he has entered by a press before its turn is not announced any more', () => {
  const setSysOpen = vi.fn();
  const systemPrem = { curActSysID: 0, curBaseData: { openType: OpenType.ICON }, setSysOpen };
  // A tab of the third.
  const tbSysOpenData = { 61: { mainID: 6 } };
  const tabBase = { tbMainMenuData: {}, tbSysOpenData };
  giveModels({ systemPrem, tabBase, taskProxy: { tryAgain() {} }, user: {} });
  timer.update(timer.currTimer + 1000);
  // 7 starts at once and waits for its popup to load, while 8 and 6 stay queued.
  openings.announce([7, 8, 6]);
  // 8 leaves the queue. 61 leads to its window 6, which opens, while 61 itself was never queued. 7
  // is the current one: it opens silently, and `curActSysID` falls back to 0. 9 was not announced,
  // so nothing happens.
  for (const id of [8, 61, 7, 9]) openings.openNow(id);
  expect([setSysOpen.mock.calls, systemPrem.curActSysID]).toEqual([[[8], [6], [7]], 0]);
});

test('a press on the picture of a new system closes it, as one beside does', () => {
  giveModels({
    autoPlay: {},
    systemPrem: { curActSysID: 7, curBaseData: { openType: OpenType.AVATAR, name: '时装' }, setSysOpen() {} },
    taskProxy: { tryAgain() {} },
    tabBase: { tbMainMenuData: {}, tbSysOpenData: {} },
    user: { getGameSetVo() {} },
  });
  timer.update(timer.currTimer + 6000);
  const window = new SysOpenModule();
  window.show();
  const ring = dialogs.all[0].getChildByName('box_ring')!;
  // Goes through the stage, so the press has to find its target by position.
  pointer(stage).click(ring.localToGlobal(ring.width / 2, ring.height / 2));
  expect(dialogs.all).toEqual([]);
  window.hide();
  // Lets the pause behind an opening run out; left over, it would set `curActSysID` to 0 in the
  // next test.
  timer.update(timer.currTimer + 1000);
});

test('an opening that waited for a window ends also while the interface is switched off', () => {
  const setSysOpen = vi.fn();
  const curBaseData = { openType: OpenType.AVATAR };
  giveModels({
    autoPlay: {},
    systemPrem: { curActSysID: 7, curBaseData, setSysOpen },
    tabBase: { tbMainMenuData: {} },
    user: { getGameSetVo() {} },
  });
  const window = new SysOpenModule();
  // Windows have been closed before, and the player is left alone for a moment.
  timer.update(timer.currTimer + 6000);
  UIManager.mainParts.isCovered = true;
  window.show();
  // Before the cover goes, so that the wait ends while the interface is off.
  Global.hideUI = true;
  UIManager.mainParts.isCovered = false;
  timer.update(timer.currTimer + 1);
  Global.hideUI = false;
  dialogs.closeAll();
  expect(setSysOpen.mock.calls).toEqual([[7]]);
  window.hide();
});
