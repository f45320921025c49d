import { beforeAll, expect, test, vi } from 'vitest';
import { EventEnum } from '../core/EventEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { Box } from '../kit/display/Box';
import { stage } from '../kit/stage/Stage';
import { testStage } from '../kit/testing/stage';
import { timer } from '../kit/time/Timer';
import { addLayers } from './layers';
import { WAITING_NOTICE } from './main/noticeButtons';
import { Turns } from './Turns';
import { UIBase } from './UIBase';
import { UIManager } from './UIManager';

class Talk extends UIBase<Box, string> {
  constructor(private readonly isExpected = true) {
    super();
  }
  protected override initMdr() {
    this._view = new Box();
  }
  override show(words: string) {
    Turns.take(this, () => super.show(words), this.isExpected);
  }
  protected override opened(words: string) {
    if (!words) this.hide();
  }
  get words() {
    return this.isShow && this._params;
  }
}

beforeAll(async () => {
  (await testStage()).start();
  addLayers();
});

test('pop-ups come one after another, each with its newest words, and not over a full window', async () => {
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
  await expect.poll(heard).toEqual([false, 'newest', false]);

  UIManager.changeMainUIVisible(false);
  smith.hide();
  await new Promise(requestAnimationFrame);
  expect(heard()).toEqual([false, false, false]);
  UIManager.changeMainUIVisible(true);
  await expect.poll(heard).toEqual([false, false, 'wolves']);
  hunter.hide();
});

test('an offer waits for the end of a fight and of a window, with a sign that brings it; a talk does not', async () => {
  const signs: [boolean, number][] = [];
  MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, signs, (...sign) => signs.push(sign));
  let isFighting = true;
  Turns.isFighting = () => isFighting;
  const [offer, gift, talk, window] = [new Talk(false), new Talk(false), new Talk(), new UIBase<Box>()];
  const areOpen = () => [offer, gift, talk].map(({ isShow }) => isShow);
  offer.show('a sale');
  gift.show('a gift');
  expect([areOpen(), signs]).toEqual([[false, false, false], [[true, WAITING_NOTICE]]]);
  talk.show('hello');
  expect(areOpen()).toEqual([false, false, true]);
  talk.hide();
  Turns.showWaiting();
  expect(areOpen()).toEqual([true, false, false]);

  Object.assign(window, { _view: new Box() }).show();
  isFighting = false;
  offer.hide();
  await new Promise((done) => setTimeout(done, 1600));
  expect(areOpen()).toEqual([false, false, false]);
  window.hide();
  await expect.poll(areOpen).toEqual([false, true, false]);
  expect(signs.at(-1)).toEqual([false, WAITING_NOTICE]);
  gift.hide();
});

test('an offer loads before its turn: a fight that begins meanwhile keeps it waiting', async () => {
  const { isFighting } = Turns;
  let arrive!: () => void;
  const pictures = new Promise<void>((done) => (arrive = done));
  const offer = Object.assign(new Talk(false), { prepare: () => pictures });
  Turns['_nextAt'] = 0;
  offer.show('a sale');
  Turns.isFighting = () => true;
  arrive();
  await new Promise(requestAnimationFrame);
  expect(offer.isShow).toBe(false);
  Turns.isFighting = isFighting;
  await expect.poll(() => offer.isShow).toBe(true);
  offer.hide();
});

test('an offer that nobody closes gives way to a talk, once it could be read; a talk does not', async () => {
  const [offer, gift, talk, answer] = [new Talk(false), new Talk(false), new Talk(), new Talk()];
  const areOpen = () => [offer, gift, talk, answer].map(({ isShow }) => isShow);
  const readIt = () => {
    if (Turns['_givesWayAt'] < Infinity) Turns['_givesWayAt'] = 0;
  };
  // The pause behind the pop-up before.
  Turns['_nextAt'] = 0;
  offer.show('a sale');
  gift.show('a gift');
  talk.show('hello');
  expect(areOpen()).toEqual([true, false, false, false]);
  readIt();
  await expect.poll(areOpen).toEqual([false, false, true, false]);
  answer.show('well');
  readIt();
  await new Promise(requestAnimationFrame);
  expect(areOpen()).toEqual([false, false, true, false]);
  talk.hide();
  await expect.poll(areOpen).toEqual([false, false, false, true]);
  answer.hide();
  await expect.poll(areOpen).toEqual([false, true, false, false]);
  // Nor do other things that the player is led to wait for longer.
  expect(Turns.giveWay()).toBe(false);
  readIt();
  expect([Turns.giveWay(), gift.isShow]).toEqual([true, false]);
});

test('while the player is away, an offer closes once it could have been read', async () => {
  const offer = new Talk(false);
  // The pause behind the pop-up before.
  Turns['_nextAt'] = 0;
  offer.show('a sale');
  Global.isRest = true;
  expect(offer.isShow).toBe(true);
  Turns['_givesWayAt'] = 0;
  await expect.poll(() => offer.isShow, { timeout: 3000 }).toBe(false);
  Global.isRest = false;
});

test('a talk does not come over what is being written', async () => {
  const [talk, field] = [new Talk(), document.createElement('input')];
  // The pause behind the pop-up before.
  Turns['_nextAt'] = 0;
  stage.keyboard.open(field);
  talk.show('hello');
  expect(talk.isShow).toBe(false);
  stage.keyboard.close(field);
  await expect.poll(() => talk.isShow).toBe(true);
  talk.hide();
});

test('a talk comes neither over a small window that the player reads, nor in the moment after he has closed it', async () => {
  const [talk, shop] = [new Talk(), new UIBase<Box>()];
  Object.assign(shop, { _view: new Box() }).show();
  talk.show('hello');
  expect(talk.isShow).toBe(false);
  const closedAt = timer.now();
  shop.hide();
  await expect.poll(() => talk.isShow).toBe(true);
  expect(timer.now() - closedAt).toBeGreaterThan(1000);
  talk.hide();
});

test('a notice at the side waits for the end of the fight only, and not once it is of no more use', async () => {
  const [risen, fallen] = [new Talk(), new Talk()];
  const { isFighting } = Turns;
  Turns.isFighting = () => true;
  const shown: string[] = [];
  Turns.afterFight(risen, () => shown.push('risen'));
  Turns.afterFight(fallen, () => shown.push('fallen'));
  Turns.forget(fallen);
  expect(shown).toEqual([]);
  Turns.isFighting = isFighting;
  await expect.poll(() => shown).toEqual(['risen']);
});

test('over a full window what answers a press comes at once, but never two at a time, and nothing else comes', async () => {
  const [news, look, suit, skill] = Array.from({ length: 4 }, () =>
    Object.assign(new UIBase<Box>(), { _view: new Box() }),
  );
  const areOpen = () => [look, suit, skill].map(({ isShow }) => isShow);
  const isBehindWindow = vi.spyOn(Turns, 'isBehindWindow', 'get').mockReturnValue(true);
  UIManager.changeMainUIVisible(false);
  Turns.answer(news, () => news.show());
  isBehindWindow.mockReturnValue(false);
  for (const one of [look, suit, skill]) Turns.answer(one, () => one.show());
  expect([news.isShow, ...areOpen()]).toEqual([false, true, false, false]);
  look.hide();
  await expect.poll(areOpen).toEqual([false, true, false]);
  suit.hide();
  await expect.poll(areOpen).toEqual([false, false, true]);
  skill.hide();
  expect(news.isShow).toBe(false);
  UIManager.changeMainUIVisible(true);
  await expect.poll(() => news.isShow).toBe(true);
  news.hide();
});
