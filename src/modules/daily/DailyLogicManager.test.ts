/*
 * Runs a real `DailyLogicManager` over five made-up activities and records which buttons it shows
 * and which windows it opens. The clock stands first before the start, then exactly on it. No
 * timer is waited for: the passes come from starting the check, from setting the clock and from
 * forcing it once the player's story has changed.
 */
import { expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { DailyLogicManager } from './DailyLogicManager';

vi.mock('../../ui/UIManager', () => ({ UIManager: { show: vi.fn() } }));

test('when the clock is set, buttons and announcements of activities follow at once, each where there is one', () => {
  const opensAt = Date.now() + HOUR;
  const timed = (id: string, hasButton = true) => ({
    id,
    openLv: '',
    showTip: true,
    openTime: opensAt,
    get showBtn() {
      return hasButton && this.isOpen;
    },
    get isOpen() {
      return Global.serverTime >= opensAt;
    },
  });
  const [boss, bubbles, unlisted] = [timed('boss'), timed('bubbles'), timed('unlisted', false)];
  // Open from the first pass on, so only the missing guild keeps its start from being announced.
  // `escort` drops out earlier, by `isDone`, before its button is looked at.
  const siege = { id: 'siege', showTip: true, isOpen: true, openTime: opensAt, lacksGuild: true };
  const escort = {
    showBtn: true,
    showTip: true,
    isOpen: true,
    openTime: opensAt,
    id: 'escort',
    isDone: true,
  };
  // This skips `checkButton`, so the start of `bubbles` is announced even within a chapter,
  // although its `showBtn` is true by then.
  contributions.activityRules = { bubbles: { hasNoButton: true } };
  const user = { lv: 1, mainTaskRests: false, taskVos: { second: { isSequel: true } } };
  giveModels({
    user,
    daily: { huodongVos: { boss, bubbles, escort, siege, unlisted }, serverCloseStatus: new Set() },
  });
  const shown = vi.fn();
  MessageManager.on(EventEnum.ACTIVITY_PRE_ICON_SHOW, null, shown);

  const checker = new DailyLogicManager();
  checker.startDailyCheck();
  Global.serverTime = Date.now() + 1000;
  expect(shown).not.toHaveBeenCalled();
  Global.serverTime = opensAt;
  expect(shown.mock.calls).toEqual([[['boss']]]);
  // In the middle of the story a button tells enough, where there is one.
  expect(vi.mocked(UIManager.show).mock.calls).toEqual(
    ['bubbles', 'unlisted'].map((id) => [UIEnum.ACTIVITY_PUSH, id]),
  );
  // At its end it is news, and so it is where the main line has no chapters.
  for (const rest of [{ mainTaskRests: true }, { mainTaskRests: false, taskVos: {} }]) {
    vi.mocked(UIManager.show).mockClear();
    Object.assign(user, rest);
    // Without the force a check that already runs would return at once, and the changed user would
    // go unread.
    checker.startDailyCheck(true);
    expect(UIManager.show).toHaveBeenCalledWith(UIEnum.ACTIVITY_PUSH, 'boss');
  }
  // Takes the listener and the timers away, which would otherwise outlast the test.
  checker.stopDailyCheck();
});
