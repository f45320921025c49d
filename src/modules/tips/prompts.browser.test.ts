/*
 * Checks the tips in a real browser: scrolling notices, lines of gains, prompts, suit popups,
 * small tips and the chapter's picture. The stage is built once, and time moves by hand through
 * `pass`, so waits of many seconds take no real time. `giveModels` supplies just the data that a
 * test needs. The window manager, the turns and the clock are shared by the tests, so some restore
 * what they switched, or first let `PEACE` go by.
 */
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Dialog } from '../../kit/display/Dialog';
import { dialogs } from '../../kit/display/DialogManager';
import { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { ExpChangeTip } from '../../ui/effects/ExpChangeTip';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { addLayers, layers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import type { BuffVo } from '../../world/combat/buff/BuffVo';
import { CommonTipMediator, FLOATING_END, LINES_TOP } from './lines/CommonTipMediator';
import { HudNoticeTip } from './lines/HudNoticeTip';
import { LeftBottomTipMediator } from './lines/LeftBottomTipMediator';
import { TaskPicture } from './lines/TaskPicture';
import { BloodInsufficientMediator } from './prompts/BloodInsufficientMediator';
import { MapEnterTipMediator } from './prompts/MapEnterTipMediator';
import { RewardPromptModule } from './rewardPrompt/RewardPromptModule';
import { BufferTips } from './small/BufferTips';
import { SuitActivateTipModule } from './suits/SuitActivateTipModule';

/** Milliseconds after a window in which nothing comes by itself. */
const PEACE = 5100;
/**
 * Shared by the tests and only growing, so that the timer does not see time run backwards from one
 * test to the next.
 */
let time = 1e8;
/**
 * Goes in steps of 10 ms and calls `each` after every step, so that short-lived states are seen
 * too. A rest counts as a whole step: `pass(25)` moves the clock by 30.
 */
function pass(ms: number, each?: () => void) {
  for (let gone = 0; gone < ms; gone += 10) {
    timer.update((time += 10));
    each?.();
  }
}

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  // Puts the timer on this clock before the first test reads it.
  pass(10);
});

test('notices queue, the oldest of too many are dropped, and a forced one interrupts', () => {
  // A setting that is no number leaves the usual speed of 3.5 pixels per 10 ms: after 1000 ms the
  // text has run 350 of its 700 pixels, hence the 35 below.
  giveModels({ user: { getGameSetVo: () => ({ value: 'fast' }) } });
  const band = new HudNoticeTip();
  const seen = new Set<string>();
  // `n0` scrolls at once and the others wait. The queue is cut to five before a text is added, so
  // six can wait: `n7` pushes out `n1`, `n8` pushes out `n2`, and the forced text pushes out `n3`.
  for (let i = 0; i <= 8; i++) band.appendText(`n${i}`);
  pass(1000);
  expect([band.line.html, Math.round(band.line.x / 10)]).toEqual(['n0', 35]);
  band.appendText('urgent', true);
  // A text takes (700 + its width) / 3.5 * 10 ms, so at least 2 seconds. The time allowed covers
  // all six, after which the band leaves the stage.
  pass(20_000, () => seen.add(band.line.html));
  expect([[...seen], band.onStage]).toEqual([['urgent', 'n4', 'n5', 'n6', 'n7', 'n8'], false]);
});

test('gains stand below the hero, and over a window below a floating line that comes while they show', () => {
  const windows = AppModule.getInstance();
  const gains = windows.showView(LeftBottomTipMediator, '获得金创药')!.getView();
  // `y` is the place of the newest line; the oldest of three stands two steps of 26 higher.
  expect(gains.y - 2 * 26).toBeGreaterThan(stage.height / 2 + 100);
  UIManager.mainParts.isCovered = true;
  // Runs also when an expectation fails; otherwise the later tests would find the main interface
  // covered.
  onTestFinished(() => void (UIManager.mainParts.isCovered = false));
  // The lines look for a new place when a window announces itself, not when the flag changes, so
  // the event is sent by hand.
  MessageManager.event(UIBase.SHOW, new UIBase());
  expect(gains.y).toBe(LINES_TOP);
  windows.showView(CommonTipMediator, '背包已满');
  // Its third line stands two steps above it.
  expect(gains.y - 2 * 26).toBeGreaterThanOrEqual(FLOATING_END);
});

test('gains stand below a result that leaves no room above it', () => {
  const gains = AppModule.getInstance().showView(LeftBottomTipMediator, '获得金创药')!.getView();
  const result = new Dialog();
  // Above a dialog the lines need 52 pixels for their rise, 26 for a step and 24 for the ornament.
  // One whose top is higher than 102 sends them below it.
  result.size(800, 550).popup();
  MessageManager.event(UIBase.SHOW, new UIBase());
  const top = gains.y - 2 * 26;
  // Closed before the expectation, so that a failure leaves no dialog open for the tests that
  // follow.
  result.close();
  expect([top >= result.y + 550, gains.y + 26 <= stage.height]).toEqual([true, true]);
});

test('who reads a window behind which he fights sees only the gains that he has asked for there', () => {
  const autoPlay = { myState: GameEnum.AUTO_FIGHT, isAnswer: true };
  giveModels({ autoPlay });
  const gains = new LeftBottomTipMediator();
  const window = new Dialog();
  window.popup();
  // Hides the line again after reading the state, so that each call starts from a closed view.
  const isTold = () => {
    gains.show('获得金创药');
    const { isShow } = gains;
    gains.hide();
    return isShow;
  };
  const seen = [isTold()];
  autoPlay.isAnswer = false;
  seen.push(isTold());
  // `isAnswer` is still false here: it is the closed window alone that lets the gains show again.
  window.close();
  expect([...seen, isTold()]).toEqual([true, false, true]);
});

test('a flying number has grown after a quarter of its way, and ends once', () => {
  const [tip, onEnd] = [ExpChangeTip.create(), vi.fn()];
  tip.start(new Node(), 12, { word: '', digits: '', from: { x: 100, y: 400 }, to: { x: 50, y: 200 }, onEnd });
  // Of the 200 pixels upwards 50 are done, a quarter, while `x` has already reached its end and
  // the scale is full.
  pass(250);
  expect([tip.x, tip.y, tip.scaleX].map(Math.round)).toEqual([50, 350, 1]);
  pass(900);
  // `create` hands out the ended number again, so nobody may hold on to one after `onEnd`.
  expect([onEnd.mock.calls.length, tip.parent, ExpChangeTip.create() === tip]).toEqual([1, null, true]);
});

test('the warning of low health keeps away for a moment, for good when told, and from the dead', () => {
  const [tips, user] = [{ isshowHptips: true }, { death: false }];
  giveModels({ tips, user, assist: { toLink() {} } });
  const warning = new BloodInsufficientMediator();
  // Reads the flag right after closing, and once more when the 3 seconds of quiet are over.
  const flagAfterClosing = () => {
    warning.hide();
    const atOnce = tips.isshowHptips;
    pass(3100);
    return [atOnce, tips.isshowHptips];
  };
  warning.show();
  expect(flagAfterClosing()).toEqual([false, true]);
  warning.show();
  // Going to the healer closes the warning too, but the wait of 30 seconds replaces that of 3: the
  // flag is still off after 20 seconds and on again after 31.
  warning.getView().btn_sure.event('click');
  pass(20_000);
  expect(tips.isshowHptips).toBe(false);
  pass(11_000);
  expect(tips.isshowHptips).toBe(true);
  warning.show();
  // The ticked box clears the flag itself. Closing then finds it cleared and starts no timer, so
  // it stays off.
  warning.getView().btn_select.event('click');
  expect(flagAfterClosing()).toEqual([false, false]);
  user.death = true;
  warning.show();
  expect(warning.isShow).toBe(false);
});

test('the advice before a map lists the missing packs, and is filled anew while it is open', () => {
  const rows = {
    1: { condition: ['a', 'b', 'c'], skillName: ['甲', '乙', '丙'] },
    2: { condition: ['c'], skillName: ['丁'] },
  };
  const tabBase = { tbMapEnterTipData: rows, tbPetSkillsGiftBagBaseData: {} };
  // With `b` owned, `a` and `c` remain. Their names must still be the first and the third, so
  // names are paired with keys before the filter.
  giveModels({ tabBase, user: { skillGiftBagKeys: ['b'] } });
  const advice = new MapEnterTipMediator();
  const offered = (id: number) => {
    advice.show([id, 'transfer']);
    return advice.getView().list_skill.array;
  };
  expect(offered(1)).toMatchObject([{ name: '甲' }, { name: '丙' }]);
  expect(offered(2)).toMatchObject([{ name: '丁' }]);
  // There is no row 3, so the advice closes instead of keeping the packs of the map before.
  offered(3);
  expect(advice.isShow).toBe(false);
});

test('completed suits are announced one after another', () => {
  const suit = (id: number) => ({
    id,
    suitInfo: `suit ${id}`,
    equipIds: [],
    propertys: [],
    specialDescs: [],
  });
  // Id 9 has no suit and must be passed over without an empty popup between 1 and 2.
  giveModels({ props: { getSuitvoById: (id: number) => (id < 9 ? suit(id) : undefined) } });
  const popup = new SuitActivateTipModule();
  // Windows of earlier tests may have left a time of quiet, in which the popup would not come.
  pass(PEACE);
  popup.show({ array: [1, 9, 2] });
  const { lb_text, lbl_time, btn_guanbi } = popup.getView();
  expect([lb_text.text, lbl_time.text]).toEqual(['suit 1', '5秒后自动关闭']);
  // Another piece has been put on meanwhile.
  popup.show({ array: [3] });
  // The new suit joins the queue; the one being read is not replaced.
  expect(lb_text.text).toBe('suit 1');
  btn_guanbi.event('click');
  expect([lb_text.text, popup.isShow]).toEqual(['suit 2', true]);
  // Closing the view itself has to lead on to the next suit as the button does, with a countdown
  // of its own.
  popup.getView().close('side');
  expect([lb_text.text, popup.isShow, lbl_time.isRunning]).toEqual(['suit 3', true, true]);
  // Left alone, each has a turn of its own.
  popup.show({ array: [1] });
  // The countdown of 5 seconds ends here. Suit 1 still waits, but after a popup that closed by
  // itself the next one has to take a new turn, which comes after the quiet.
  pass(5100);
  expect(popup.isShow).toBe(false);
  pass(PEACE);
  pass(1000);
  expect([lb_text.text, popup.isShow]).toEqual(['suit 1', true]);
  btn_guanbi.event('click');
  expect(popup.isShow).toBe(false);
});

test.each(['destroy', 'removeSelf'] as const)(
  'a click beside a tip closes it, also after %s of its icon',
  (go) => {
    const [icon, tip] = [stage.addChild(new Node()), new BufferTips()];
    icon.size(30, 30);
    tip.show({ id: 'B1', des: '' } as BuffVo);
    tip.getView().pos(300, 300);
    MediatorDisPlayManager.addsuspensionMdr(icon, tip);
    // Sets the pointer and asks for the check directly, as no real mouse event is sent.
    const click = (x: number, y: number) => {
      Object.assign(stage, { mouseX: x, mouseY: y });
      MediatorDisPlayManager.checkHideSuspensions();
      return tip.isShow;
    };
    // The first point lies on the icon, the second on the tip; neither counts as beside them.
    expect([click(10, 10), click(310, 310)]).toEqual([true, true]);
    // That click is for a dialog that lies above both.
    dialogs.event('click');
    expect(click(500, 500)).toBe(true);
    // The exemption for the dialog's click must not last into the check below.
    pass(10);
    icon[go]();
    // This point kept the tip open while the icon stood there. An icon that has gone must no
    // longer shield it.
    expect(click(10, 10)).toBe(false);
  },
);

test('the tip of a buff closes when its time is up', () => {
  const tip = new BufferTips();
  tip.show({ id: 'B1', des: '', leftTime: Global.serverTime + 3000 } as BuffVo);
  // Moves both clocks: the end of the buff is given in server time, while the tip's own updates
  // run on the timer.
  const openAfter = (ms: number) => {
    Global.serverTime += ms;
    pass(ms);
    return tip.isShow;
  };
  expect([openAfter(1500), openAfter(3000)]).toEqual([true, false]);
});

test('the picture of a chapter waits for the system that is shown, but for no fight, and fades', () => {
  const system = { isShow: false, hide() {} };
  pass(PEACE);
  Turns.take(system, () => (system.isShow = true));
  pass(1600);
  // The picture is taken as expected, so a fight must not hold it back; only the system shown
  // before it does.
  vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  const picture = AppModule.getInstance().showView(TaskPicture, ['chapter1', 2000])!;
  expect([system.isShow, picture.isShow]).toEqual([true, false]);
  system.isShow = false;
  // The fake system announces nothing when it closes, so the event that lets the next one have its
  // turn is sent by hand.
  MessageManager.event(UIBase.HIDE, picture);
  const window = vi.spyOn(UIManager, 'isOccupied', 'get').mockReturnValue(false);
  pass(1600);
  expect(picture.isShow).toBe(true);
  // It crosses no window that the player opens.
  window.mockReturnValue(true);
  // One interval between two looks is enough to notice the window.
  pass(300);
  expect(picture.isShow).toBe(false);
  window.mockReturnValue(false);
  picture.show(['chapter2', 2000]);
  pass(1600);
  expect(picture.isShow).toBe(true);
  // Covers the delay of 2000 ms and the fade of 1000, even if the picture appeared only at the end
  // of the wait before.
  pass(3100);
  expect(picture.isShow).toBe(false);
});

test('the list of what waits closes over whoever has to see something else, such as his revival', () => {
  const list = new RewardPromptModule();
  list.show(layers.layHudContainer);
  // The event alone must not close the list: the main interface is still visible.
  MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  expect(list.isShow).toBe(true);
  UIManager.changeMainUIVisible(false);
  MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  expect(list.isShow).toBe(false);
  // Visibility is shared state, so it is put back.
  UIManager.changeMainUIVisible(true);
});
