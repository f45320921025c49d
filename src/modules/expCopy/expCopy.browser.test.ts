/*
 * Tests the dungeon's course from server messages to windows. A fake server feeds messages to the
 * real proxy, which writes into models that each test supplies, while spies on UIManager catch
 * what would be opened. Time passes only where a test moves the timer on, so delays are measured
 * without waiting. The spies and the proxy are shared by all the tests, so their order and the
 * clearing of calls matter.
 */
import { expect, test, vi } from 'vitest';
import { SC2895_JingyanCopyInfoSchema, SC2896_JingyanCopyFinishSchema } from '#proto/jingyancopy';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { fakeServer } from '../../net/testMessages';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { CopyModel } from '../copy/CopyModel';
import { ExpCopyModel } from './ExpCopyModel';
import { ExpCopyProxy } from './ExpCopyProxy';
import { ExpTrailTipMediator } from './ExpTrailTipMediator';
import { ExpCopy } from './kinds';
import { EXP_COPY_COUNT_DOWN, EXP_COPY_VICTORY } from './terms';

await testStage();
vi.spyOn(console, 'warn').mockReturnValue();
const hear = fakeServer();
// The proxy registers its listeners once for the whole file; without this, hear would reach
// nobody.
ExpCopyProxy.instance.init();

test('only a later wave is counted down, and an end time of 0 is no news', () => {
  const shown = vi.spyOn(UIManager, 'show').mockReturnValue();
  const copy = Object.assign(new CopyModel(), { endTime: 500 });
  giveModels({ copy, expCopy: new ExpCopyModel() });
  // The message names no failTime, so it arrives as 0 and must leave the 500 untouched.
  hear(SC2895_JingyanCopyInfoSchema, { wave: 1 });
  expect(copy).toMatchObject({ curMonIndex: 1, endTime: 500 });
  // Wave 1 opens nothing; the single call expected below comes from wave 2.
  for (const wave of [1, 2]) new ExpCopy().onWave(wave);
  expect(shown.mock.calls).toEqual([[EXP_COPY_COUNT_DOWN, [5]]]);
});

test('its page opens again for who has left, but not once a stay was finished', () => {
  const jumped = vi.spyOn(UIManager, 'jumpPage').mockReturnValue();
  giveModels({ expCopy: new ExpCopyModel() });
  // A fresh model has isActive false, so this first call opens the page. The finish message then
  // sets it, and the second call must add nothing.
  new ExpCopy().reopenEntrance();
  hear(SC2896_JingyanCopyFinishSchema);
  new ExpCopy().reopenEntrance();
  expect(jumped.mock.calls).toEqual([[UIEnum.COPY_HALL, 1]]);
});

test.each([
  ['a moment after the last has fallen', false, 3],
  ['some seconds later at most, while loot still lies there', true, 5],
])('the result comes %s', (_until, isDrop, seconds) => {
  // Spying again on the same method gives back the earlier spy with its calls, hence mockClear.
  const shown = vi.spyOn(UIManager, 'show').mockClear().mockReturnValue();
  const prepared = vi.spyOn(UIManager, 'prepare').mockClear().mockReturnValue(undefined);
  const expCopy = new ExpCopyModel();
  giveModels({
    expCopy,
    autoPlay: { defend() {} },
    copy: new CopyModel(),
    drops: { isDrop },
    gameSetting: { setData() {} },
    roleLvUp: { getLevelsFrom: () => 2 },
    settings: { getData: () => 1 },
    user: {},
  });
  const dungeon = new ExpCopy();
  dungeon.onEnter();
  // Set after entering, so the 700 in the result shows that the experience is read at the end and
  // not on the way in.
  expCopy.refreshTime = 700;
  const begun = timer.currTimer;
  hear(SC2896_JingyanCopyFinishSchema, { stayTime: 9 });
  // Else it would still be loading when he is to be led out.
  expect(prepared.mock.calls).toEqual([[EXP_COPY_VICTORY]]);
  // Goes on in steps of 100 milliseconds. The limit of 9 seconds ends the loop if no result comes,
  // so that the test fails instead of hanging.
  while (!shown.mock.calls.length && timer.currTimer < begun + 9000) timer.update(timer.currTimer + 100);
  expect(Math.round((timer.currTimer - begun) / 1000)).toBe(seconds);
  expect(shown.mock.calls).toEqual([[EXP_COPY_VICTORY, [9, 700, 2]]]);
  dungeon.onExit();
});

test('behind the last he fetches his loot, but not who has been told to stop', () => {
  const autoPlay = { isOnHisOwn: true, defend: vi.fn(), stopAutoFight() {} };
  giveModels({ autoPlay, user: {} });
  vi.spyOn(UIManager, 'prepare').mockReturnValue(undefined);
  // The spy is not cleared between the two runs, so the counts add up: 0 and then 1 means that
  // only the second run called defend.
  const fetches = [true, false].map((isOnHisOwn) => {
    autoPlay.isOnHisOwn = isOnHisOwn;
    const dungeon = new ExpCopy();
    dungeon.showResult();
    dungeon.onExit();
    return autoPlay.defend.mock.calls.length;
  });
  expect(fetches).toEqual([0, 1]);
});

test('the hint at a missing bonus is not seen beside a window, and stays closed for who has closed or read it', () => {
  // All three bonuses are missing, so the hint has something to show and does not hide itself.
  const nothing = { isActive: () => false, link: 0, percent: 0 };
  giveModels({ expCopy: { expBonuses: { firstTopUp: nothing, weeklyGift: nothing, goldCard: nothing } } });
  const hint = Object.assign(new ExpTrailTipMediator(), { parent: stage });
  hint.show();
  // The flag alone changes nothing on the screen; the event makes the hint look at it again.
  const seen = [true, false].map((isCovered) => {
    UIManager.mainParts.isCovered = isCovered;
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
    return hint.getView().visible;
  });
  expect(seen).toEqual([false, true]);
  hint.getView().btn_close.event('click');
  hint.show();
  // A second hint is needed, as the first has already been dismissed and each keeps that in its
  // own field.
  const read = Object.assign(new ExpTrailTipMediator(), { parent: stage });
  read.show();
  // Ten seconds are more than the eight allowed for reading, so the timer dismisses this one
  // without a click.
  timer.update(timer.currTimer + 10_000);
  read.show();
  expect([hint.isShow, read.isShow]).toEqual([false, false]);
});
