/*
 * Tests the dungeon windows against a fake game: results that settle and leave, the question
 * before leaving, trackers, the links after a failure and the state of a plus button. The tests
 * steer plain objects that stand in for the models, and many read the outcome from `done`, to
 * which the fakes push words in the order of their calls. One result window serves several tests,
 * so each of them has to close it before it ends.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { MINUTE } from '../../core/timeUnits';
import { dialogs } from '../../kit/display/DialogManager';
import { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { pass } from '../../kit/testing/pass';
import { testStage } from '../../kit/testing/stage';
import { CopyTrackUI } from '../spare/CopyTrackUI';
import { BossFailBaseMediator } from './BossFailBaseMediator';
import { CopyBase } from './CopyBase';
import { CopyTracker } from './CopyTracker';
import { AddState, addStateOf } from './EntryOffer';
import { openFailLinks, readFailLinks } from './failLinks';

await testStage();
vi.spyOn(console, 'warn').mockReturnValue();

let done: string[] = [];
/**
 * Holds the callback of the latest question, so a test can answer more than once, or after the
 * dungeon has changed.
 */
let answer: (yes: boolean) => void;
const [TOWN, TOWER, NEXT_LAYER] = ['town', 'tower', 'tower2'];
const scene = {
  curCopy: new CopyBase(),
  isHideMainByUI: false,
  currentMapID: TOWER,
  mapCfgClient: { [TOWN]: { copyType: 0 }, [TOWER]: { copyType: 9 }, [NEXT_LAYER]: { copyType: 9 } },
};
/**
 * The id changes before the event goes out, so that a listener which reads the scene finds the new
 * map.
 */
const switchMap = (to: string) => {
  scene.currentMapID = to;
  MessageManager.event(EventEnum.SWITCH_MAP);
};
const copy = { copyInfoFlag: false };
giveModels({
  scene,
  tips: { showTip: (_: number, callback: typeof answer) => (answer = callback) },
  user: { skillGiftBagKeys: ['pet1'] },
});
// Both ways out push the same word: the tests ask whether the map was left, not by which call.
contributions.copies = {
  sendInCopyMap() {},
  reviveOrLeave: () => void done.push('leave'),
  sendOutCopyMap: () => void done.push('leave'),
  isInformed: () => copy.copyInfoFlag,
  endTime: () => 0,
};
contributions.takenRemedies = { [GameEnum.TRIAL_KEY_WEEK_CARD]: () => true };

class Result extends BossFailBaseMediator {
  protected override settle() {
    done.push('settle');
  }
}
const result = new Result();

// The fakes look up `done` when they run, so a new array is enough. The copy flag is not reset
// here; a test that depends on it sets it itself.
beforeEach(() => {
  done = [];
  scene.curCopy = new CopyBase();
  scene.currentMapID = TOWER;
});

test.each<[string, () => void, string[]]>([
  ['its button', () => result.getView().btn_drop.event('click'), ['settle', 'leave']],
  ['its count-down', () => pass(10_100), ['settle', 'leave']],
  ['the closing of all dialogs', () => dialogs.closeAll(), ['settle', 'leave']],
  ['an order to the next dungeon', () => switchMap(NEXT_LAYER), ['settle']],
])('a result closed by %s settles once, and leaves only its own map', (_, close, expected) => {
  result.show();
  close();
  // Longer than the count-down needs, so a timer that outlived the window would show up as a
  // second "settle".
  pass(11_000);
  expect(result.isShow).toBe(false);
  // Hiding a window that is already closed must add nothing to `done`.
  result.hide();
  expect(done).toEqual(expected);
});

test.each([
  ['leads out of the layer that is still loading', NEXT_LAYER, ['settle', 'leave']],
  ['has nothing to leave', TOWN, ['settle']],
])('a result that comes on the way to another map %s', (_, map, expected) => {
  switchMap(map);
  result.show();
  // Stands for a layer that arrives while the result is already open. The player must still be led
  // out of it.
  scene.curCopy = new CopyBase();
  result.hide();
  expect(done).toEqual(expected);
});

test('a yes to leaving counts only in the dungeon that asked', () => {
  scene.curCopy.onCloseHandler();
  answer(false);
  answer(true);
  const taken = vi.fn();
  // Listens only from here on, so the one call counted below is that of `onExit`, which takes the
  // open question away.
  MessageManager.on(EventEnum.HIDE_ALERT, null, taken);
  scene.curCopy.onExit();
  expect(taken).toHaveBeenCalledTimes(1);
  scene.curCopy = new CopyBase();
  // This answers the question of the dungeon before, so `done` keeps the single "leave" of the
  // first yes.
  answer(true);
  expect(done).toEqual(['leave']);
});

test('a tracker waits for the news of its own dungeon, and a refused entry elsewhere does not stop it', () => {
  class Tracker extends CopyTracker<InstanceType<typeof CopyTrackUI>> {
    /**
     * Leaves nothing to load, so the test can go on right after `show`.
     */
    protected override _loadAssets = [];
    protected override makeView = () => new CopyTrackUI();
    protected override refresh = () => void done.push('refresh');
  }
  const tracker = new Tracker();
  tracker.show([stage.addChild(new Node())]);
  // Each entry is the number of refreshes so far. The first notice comes before the dungeon is
  // informed and gives 0, the second gives 1. The third gives 2 although the flag has dropped
  // again: a tracker once informed keeps listening.
  const counts = [false, true, false].map((flag) => {
    copy.copyInfoFlag = flag;
    MessageManager.event(EventEnum.COPY_INFO_NOTICE);
    return done.length;
  });
  tracker.hide();
  expect(counts).toEqual([0, 1, 2]);
});

test('behind a result the time that was left stands still', () => {
  class Tracker extends CopyTracker<InstanceType<typeof CopyTrackUI>> {
    protected override _loadAssets = [];
    protected override makeView = () => new CopyTrackUI();
  }
  copy.copyInfoFlag = true;
  vi.spyOn(contributions.copies!, 'endTime').mockReturnValue(Global.serverTime + MINUTE);
  const tracker = new Tracker();
  tracker.show([stage.addChild(new Node())]);
  const { lb_time } = tracker.getView();
  const before = lb_time.isRunning;
  result.show();
  // No time passes between `show` and this line, so the clock stands on the full minute.
  expect([before, lb_time.isRunning, lb_time.text]).toEqual([true, false, '00:01:00']);
  result.hide();
  tracker.hide();
});

test('a failure offers only what the player lacks', () => {
  const keys = ['pet1,pet2', 'pet1', GameEnum.TRIAL_KEY_WEEK_CARD, 'forge'];
  // Of "pet1,pet2" the player has the first, which leaves "pet2" with link "2". The second entry
  // and the week card are taken already, and "forge" stays with "5".
  const links = openFailLinks(readFailLinks(keys, ['a', 'b', 'c', 'd'], ['1,2', '3', '4', '5']));
  expect(links.map(({ linkID }) => linkID)).toEqual(['2', '5']);
  expect(readFailLinks([''], [''], [''])).toEqual([]);
});

// At 1 of 1 bought a higher nobility would still allow more, as the top allows 15. At 15 of 15
// nothing would.
test.each([
  [1, 0, AddState.OPEN],
  [1, 1, AddState.NEEDS_NOBILITY],
  [0, 0, AddState.NEEDS_NOBILITY],
  [15, 15, AddState.SPENT],
])('with nobility %i and %i bought, the plus button has state %i', (own, bought, state) => {
  contributions.allowances = { today: () => own, atTop: () => 15 };
  contributions.store = { boughtToday: () => bought } as never;
  expect(addStateOf({ itemId: 'key', allowance: 'expCopy' })).toBe(state);
});
