/*
 * Drives the shared static state of Turns with small test pop-ups and checks who is up after which
 * step. A pop-up asks Turns for its turn, Turns calls back to show it, and the tests read what is
 * shown before and after moving the timer by hand, so no test waits in real time. As queue, clock,
 * notice sign and registries live on between tests, a test has to close its windows and put back
 * the flags it sets; afterwards the fight is ended and enough time passes for the next one to
 * begin in quiet.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventEnum } from '../core/EventEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { giveModels } from '../core/testModels';
import { Box } from '../kit/display/Box';
import { box, view } from '../kit/display/layout';
import { stage } from '../kit/stage/Stage';
import { pointer, testStage } from '../kit/testing/stage';
import { timer } from '../kit/time/Timer';
import { addLayers, layers } from './layers';
import { WAITING_NOTICE } from './main/noticeButtons';
import { Turns } from './Turns';
import { UIBase } from './UIBase';
import { UIManager } from './UIManager';
import { UiModel } from './UiModel';
import { leavingNote } from './widgets/leavingNote';

/**
 * The layout needs the leaving note, since Turns starts and stops the countdown on the view's
 * child of that name; without one it counts nothing visible.
 */
const OfferUI = view('test.OfferUI', box({ width: 100, height: 60, mouseEnabled: true }, [leavingNote({})]));

class Talk extends UIBase<InstanceType<typeof OfferUI>, string> {
  /**
   * With true it stands for a talk that the player has led to, which comes even during a fight;
   * with false for an offer, which also waits for fights, windows and the peace after them.
   */
  constructor(private readonly isExpected = true) {
    super();
  }
  protected override initMdr() {
    this._view = new OfferUI();
  }
  /**
   * Goes through the queue. Tests that call UIBase.prototype.show on a Talk pass the queue by,
   * which makes it a window that the player has opened.
   */
  override show(words: string) {
    Turns.take(this, () => super.show(words), { isExpected: this.isExpected });
  }
  protected override opened(words: string) {
    // Empty words close it while it is being shown, so Turns finds it not up after its turn and
    // must go on to the next by itself.
    if (!words) this.hide();
  }
  get note() {
    return this._view.lb_leaving;
  }
  get words() {
    // Gives false while it is closed, else the newest words, so one comparison checks both.
    return this.isShow && this._params;
  }
}

beforeAll(async () => {
  await testStage();
  addLayers();
});

/** In frames of a twentieth of a second. */
function pass(seconds: number) {
  // A frame adds 50 ms: pass(1) makes 20 updates and pass(0.1) makes 2, which is enough for what
  // was put off with callLater.
  for (let i = 0; i < seconds * 20; i++) timer.update(timer.currTimer + 50);
}
/** Late enough, also on a quick machine, to be meant for what has come up. */
function tap() {
  const clock = vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 10_000);
  // The point has to lie within the pop-up's view, as Turns keeps only a pop-up whose view
  // contains the target.
  pointer(stage).click({ x: 10, y: 10 });
  clock.mockRestore();
}

/** Longer than the peace after any window. */
const LONG = 6;

const shop = new Talk();
let isFighting = false;
// Set once for all tests; they change the variable that it reads.
Turns.isFighting = () => isFighting;
afterEach(() => {
  // The fight must end before time passes. The 6 seconds then outlast the 5 of peace that the last
  // closed window has begun.
  isFighting = false;
  pass(LONG);
});

// The second call of smith replaces his words but not his place, since setting a known key of a
// Map keeps its order. The elder is up already, so his new words show at once. When the main
// screen is uncovered, mute gets his turn, closes at once, and the hunter follows within the same
// second.
test('pop-ups come one after another, each with its newest words, and not over a full window', () => {
  const [elder, smith, mute, hunter] = [new Talk(), new Talk(), new Talk(), new Talk()];
  const heard = () => [elder, smith, hunter].map(({ words }) => words);
  elder.show('hello');
  smith.show('first');
  mute.show('');
  hunter.show('wolves');
  smith.show('newest');
  elder.show('still here');
  expect(heard()).toEqual(['still here', false, false]);
  elder.hide();
  pass(1);
  expect(heard()).toEqual([false, 'newest', false]);

  UIManager.changeMainUIVisible(false);
  smith.hide();
  pass(1);
  expect(heard()).toEqual([false, false, false]);
  UIManager.changeMainUIVisible(true);
  pass(1);
  expect(heard()).toEqual([false, false, 'wolves']);
  hunter.hide();
});

test('an offer waits for the end of a fight and of a window, and some seconds more, with a sign that brings it', () => {
  const signs: [boolean, number][] = [];
  MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, signs, (...sign) => signs.push(sign));
  isFighting = true;
  const [offer, gift, talk, window] = [new Talk(false), new Talk(false), new Talk(), new Talk()];
  const areOpen = () => [offer, gift, talk].map(({ isShow }) => isShow);
  offer.show('a warning');
  Turns.withdraw(offer);
  // Taking the signs out with splice leaves the list empty, so the next check sees only what comes
  // after it.
  expect(signs.splice(0)).toEqual([
    [true, WAITING_NOTICE],
    [false, WAITING_NOTICE],
  ]);
  offer.show('a sale');
  gift.show('a gift');
  expect([areOpen(), signs]).toEqual([[false, false, false], [[true, WAITING_NOTICE]]]);
  talk.show('hello');
  expect(areOpen()).toEqual([false, false, true]);
  talk.hide();
  // The tap on the sign overrides the fight and brings the one that has waited longest, the offer.
  // It then counts as the player's own window.
  Turns.showWaiting();
  expect(areOpen()).toEqual([true, false, false]);

  isFighting = false;
  offer.hide();
  UIBase.prototype.show.call(window, 'a shop');
  pass(LONG);
  expect(areOpen()).toEqual([false, false, false]);
  window.hide();
  // Peace lasts 5 seconds from the closing of the window: after 3 the gift still waits, after 6 it
  // is up, and the sign goes because the queue is empty.
  pass(3);
  expect(areOpen()).toEqual([false, false, false]);
  pass(3);
  expect([areOpen(), signs.at(-1)]).toEqual([
    [false, true, false],
    [false, WAITING_NOTICE],
  ]);
  gift.hide();
});

test('news that has waited too long lapses, with its sign', () => {
  const signs: boolean[] = [];
  MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, signs, (isShown) => signs.push(isShown));
  const prizes = [new Talk(), new Talk()];
  const [soon, late] = prizes;
  // Calls the base method because Talk.show would ask for a turn again instead of showing the
  // prize.
  const tell = (prize: Talk) => Turns.news(prize, () => UIBase.prototype.show.call(prize, 'a prize'));
  isFighting = true;
  tell(late);
  pass(25);
  tell(soon);
  // Now 31 seconds have passed since the first news and 6 since the second. With a limit of 30 the
  // first is dropped even while the fight lasts.
  pass(LONG);
  isFighting = false;
  pass(LONG);
  expect(prizes.map(({ isShow }) => isShow)).toEqual([true, false]);
  soon.hide();
  isFighting = true;
  tell(late);
  pass(31);
  expect(signs.slice(-2)).toEqual([true, false]);
});

test('whoever waits to speak to him has the first word, but for what the story itself waits for', () => {
  const [gift, opening, talk] = [new Talk(false), new Talk(false), new Talk()];
  const openForge = () =>
    Turns.take(opening, () => UIBase.prototype.show.call(opening, 'a forge'), { isOfStory: true });
  // The function that reads this stays in Turns after the test, so the variable has to end as
  // false, or later offers would be held back.
  let isAwaited = true;
  Turns.isAwaited = () => isAwaited;
  gift.show('a gift');
  pass(LONG);
  expect(gift.isShow).toBe(false);
  openForge();
  expect(opening.isShow).toBe(true);
  opening.hide();
  talk.show('well done');
  expect(talk.isShow).toBe(true);
  isAwaited = false;
  talk.hide();
  // The forge is asked for after the gift, yet takes the first turn once the 5 seconds of peace
  // are over, because a turn of the story goes before the order of the queue.
  openForge();
  pass(LONG);
  expect([opening.isShow, gift.isShow]).toEqual([true, false]);
  opening.hide();
  pass(LONG);
  expect(gift.isShow).toBe(true);
  gift.hide();
});

test.for(['PassingTalk', 'TalkModule'])('the last words of a chapter have an echo (%s)', (name) => {
  const user = { hearsEnd: false };
  giveModels({ user });
  const [talk, gift] = [new Talk(), new Talk(false)];
  UiModel.allMdr[name] = talk;
  const comesAfter = (seconds: number) => {
    talk.show('well done');
    talk.hide();
    gift.show('a gift');
    pass(seconds);
    // Read before the further wait, which lets a late gift come up after all, so that it can be
    // closed and the next round starts with an empty queue.
    const { isShow } = gift;
    pass(LONG);
    gift.hide();
    pass(LONG);
    return isShow;
  };
  expect(comesAfter(LONG)).toBe(true);
  user.hearsEnd = true;
  // The echo of 10 seconds is added to the peace of 5, so the gift may come after 15 and is still
  // missing after 14.
  expect(comesAfter(14)).toBe(false);
  UiModel.allMdr[name] = undefined;
});

test('nothing comes over a talk in passing, but soon after it, when he has set out', () => {
  giveModels({ user: {} });
  // Its parent is the HUD layer, so it doesn't count as a window. It isn't the current pop-up
  // either, as smith holds the turn, and its closing therefore begins no peace: the gift needs one
  // second, not five.
  const [talk, gift, smith] = [new UIBase(layers.layHudContainer), new Talk(false), new Talk()];
  Object.assign(talk, { _view: new Box() });
  UiModel.allMdr.PassingTalk = talk;
  // Whose turn it is speaks without a window.
  Turns.take(smith, () => talk.show(), { isExpected: true });
  gift.show('a gift');
  pass(LONG);
  expect([talk.isShow, gift.isShow]).toEqual([true, false]);
  talk.hide();
  pass(1);
  expect(gift.isShow).toBe(true);
  gift.hide();
  UiModel.allMdr.PassingTalk = undefined;
});

test('an offer loads before its turn: a fight that begins meanwhile keeps it waiting', async () => {
  let arrive!: () => void;
  const pictures = new Promise<void>((done) => (arrive = done));
  const offer = Object.assign(new Talk(false), { prepare: () => pictures });
  offer.show('a sale');
  isFighting = true;
  arrive();
  // Turns has hung its own step on the promise first, so the offer has joined the queue before the
  // test goes on, and finds the fight there.
  await pictures;
  pass(1);
  expect(offer.isShow).toBe(false);
  isFighting = false;
  pass(1);
  expect(offer.isShow).toBe(true);
  offer.hide();
});

test('an offer that nobody closes gives way to a talk, once it could be read; a talk does not', () => {
  const [offer, talk, answer] = [new Talk(false), new Talk(), new Talk()];
  const areOpen = () => [offer, talk, answer].map(({ isShow }) => isShow);
  offer.show('a sale');
  talk.show('hello');
  // An offer is left 5 seconds to be read: after 4 it stays, after 6 it has made way. The talk was
  // expected and has no such limit, so the second talk waits until it is closed.
  pass(4);
  expect([areOpen(), Turns.giveWay()]).toEqual([[true, false, false], false]);
  pass(2);
  expect(areOpen()).toEqual([false, true, false]);
  answer.show('well');
  pass(LONG);
  expect([areOpen(), Turns.giveWay()]).toEqual([[false, true, false], false]);
  talk.hide();
  pass(1);
  expect(areOpen()).toEqual([false, false, true]);
  answer.hide();
});

test('what has come unasked goes by itself, and keeps the hero from nothing', () => {
  const [offer, gift] = [new Talk(false), new Talk(false)];
  const areOpen = () => [offer, gift].map(({ isShow }) => isShow);
  offer.show('a sale');
  gift.show('a gift');
  pass(9);
  const { note } = offer;
  // Of its 10 seconds 9 are over, and the note counts the last one. The waiting gift doesn't
  // shorten them, since only an expected pop-up makes an offer give way.
  expect([areOpen(), Turns.isIgnored, note.text]).toEqual([[true, false], true, '1秒后自动关闭']);
  pass(2);
  expect([areOpen(), Turns.isIgnored]).toEqual([[false, false], false]);
  pass(LONG);
  expect(areOpen()).toEqual([false, true]);
  gift.hide();
});

test.each([
  ['a blow', () => MessageManager.event(EventEnum.MAIN_CHAR_ATTACKED, '1')],
  ['a window that the player opens', () => UIBase.prototype.show.call(shop, 'goods')],
])('it goes at once for %s', (_, begin) => {
  const offer = new Talk(false);
  offer.show('a sale');
  begin();
  // A blow hides the offer at once, but an opened window does so through callLater, which needs a
  // frame.
  pass(0.1);
  expect(offer.isShow).toBe(false);
  shop.hide();
});

test('but what the player has touched, or asked for, is his own window: it stays, and his story waits', () => {
  const [offer, gift, talk] = [new Talk(false), new Talk(false), new Talk()];
  offer.show('a sale');
  pass(1);
  tap();
  gift.show('a gift');
  talk.show('hello');
  // Twice the time after which an untouched offer leaves. The tap has stopped that countdown,
  // hence the empty note.
  pass(20);
  const areOpen = () => [offer, gift, talk].map(({ isShow }) => isShow);
  expect([areOpen(), Turns.hasOwnWindow, offer.note.text]).toEqual([[true, false, false], true, '']);
  offer.hide();
  // After closing a window of his own the player has 1.5 seconds before a talk may come.
  pass(2);
  expect(areOpen()).toEqual([false, false, true]);
  talk.hide();
  Turns.showWaiting();
  pass(20);
  expect(areOpen()).toEqual([false, true, false]);
  gift.hide();
});

test('for who has gone away his story goes on behind the window that he has left open, and only that', () => {
  const [offer, talk] = [new Talk(false), new Talk()];
  const areOpen = () => [offer, talk].map(({ isShow }) => isShow);
  UIManager.changeMainUIVisible(false);
  offer.show('a sale');
  talk.show('hello');
  pass(LONG);
  expect(areOpen()).toEqual([false, false]);
  // At rest, an open window no longer counts as one that he reads, which frees the expected talk
  // without a frame passing. The offer needs more than that and waits on.
  Global.isRest = true;
  expect(areOpen()).toEqual([false, true]);
  talk.hide();
  pass(LONG);
  expect(areOpen()).toEqual([false, false]);
  Global.isRest = false;
  UIManager.changeMainUIVisible(true);
  pass(LONG);
  expect(areOpen()).toEqual([true, false]);
  offer.hide();
});

test('a talk does not come over what is being written', () => {
  const [talk, field] = [new Talk(), document.createElement('input')];
  stage.keyboard.open(field);
  talk.show('hello');
  expect(talk.isShow).toBe(false);
  stage.keyboard.close(field);
  pass(1);
  expect(talk.isShow).toBe(true);
  talk.hide();
});

test('a talk comes neither over a small window that the player reads, nor in the moment after he has closed it', () => {
  const talk = new Talk();
  UIBase.prototype.show.call(shop, 'goods');
  talk.show('hello');
  pass(LONG);
  shop.hide();
  // One second is within the 1.5 that follow the closing, two are beyond it.
  pass(1);
  expect(talk.isShow).toBe(false);
  pass(1);
  expect(talk.isShow).toBe(true);
  talk.hide();
});

test('a notice at the side waits for the end of the fight only, and not once it is of no more use', () => {
  const [risen, fallen] = [new Talk(), new Talk()];
  isFighting = true;
  const shown: string[] = [];
  Turns.afterFight(risen, () => shown.push('risen'));
  Turns.afterFight(fallen, () => shown.push('fallen'));
  Turns.forget(fallen);
  expect(shown).toEqual([]);
  isFighting = false;
  // The end of a fight is looked for once a second, so one second is just enough.
  pass(1);
  expect(shown).toEqual(['risen']);
});

test('over a full window what answers a press comes at once, but never two at a time, and nothing else comes', () => {
  const [news, look, suit, skill] = Array.from({ length: 4 }, () =>
    Object.assign(new UIBase<Box>(), { _view: new Box() }),
  );
  const areOpen = () => [look, suit, skill].map(({ isShow }) => isShow);
  // The getter is read when Turns.answer is called. While it says true, news counts as not asked
  // for and joins the common queue, which stands still as long as the main screen is covered.
  const isBehindWindow = vi.spyOn(Turns, 'isBehindWindow', 'get').mockReturnValue(true);
  UIManager.changeMainUIVisible(false);
  Turns.answer(news, () => news.show());
  isBehindWindow.mockReturnValue(false);
  for (const one of [look, suit, skill]) Turns.answer(one, () => one.show());
  expect([news.isShow, ...areOpen()]).toEqual([false, true, false, false]);
  const again = vi.fn();
  // The answer that is up may show itself anew at once; only a different one has to queue behind
  // it.
  Turns.answer(look, again);
  expect(again).toHaveBeenCalledOnce();
  look.hide();
  pass(0.1);
  expect(areOpen()).toEqual([false, true, false]);
  suit.hide();
  pass(0.1);
  expect(areOpen()).toEqual([false, false, true]);
  // Nobody has touched it.
  pass(11);
  expect([news.isShow, ...areOpen()]).toEqual([false, false, false, false]);
  UIManager.changeMainUIVisible(true);
  pass(LONG);
  expect(news.isShow).toBe(true);
  news.hide();
});
