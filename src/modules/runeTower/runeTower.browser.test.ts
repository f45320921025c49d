/*
 * Opens the tower's result windows, its wheel and its tracker on a test stage, with hand-made
 * models in place of real ones. Time is moved on by `pass`, and `done` notes in order how a window
 * leaves the map or follows a link. The scene and the ways out are set once for all tests; each
 * test gives the tower's data it needs before it shows a window.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import { pass } from '../../kit/testing/pass';
import { testStage } from '../../kit/testing/stage';
import { AppModule } from '../../ui/AppModule';
import { WheelPrize } from '../../ui/cells/WheelPrize';
import { CopyBase } from '../../ui/copy/CopyBase';
import { fakeContent } from '../../ui/testing/fakeContent';
import { CopyFaileMediator } from './CopyFaileMediator';
import { LuckyTurnplateMediator } from './LuckyTurnplateMediator';
import { NewRuneTowerRewardMediator } from './NewRuneTowerRewardMediator';
import { NewRunetowerTrackMediator } from './NewRunetowerTrackMediator';

// Awaited at the top level, so that the stage stands before the first window is made.
await testStage();
vi.spyOn(console, 'warn').mockReturnValue();

let done: string[] = [];
const mapCfgClient = { tower: { copyType: GameEnum.MAP_COPY_TYPE_RUNE_TOWER } };
const scene = { curCopy: new CopyBase(), isHideMainByUI: false, currentMapID: 'tower', mapCfgClient };
giveModels({
  scene,
  user: { skillGiftBagKeys: [] },
});
const leave = () => void done.push('leave');
// Both ways out leave the same note, so the tests tell that the map was left, not by which way.
contributions.copies = { reviveOrLeave: leave, sendOutCopyMap: leave } as never;
// `leave` reads the variable, not the array, at each call, so it writes into the fresh list.
beforeEach(() => void (done = []));

test("a lost layer of the tower shows that layer's links, for the tower's own time", () => {
  const layer = { failgiftkey: ['forge'], failgifticon: ['forging'], failygiftlink: ['7'] };
  giveModels({
    runeTower: { currentchallenge: 2, runeinfo: { 2: layer }, runecontent: { outTime: { content: '3000' } } },
  });
  const failure = new CopyFaileMediator();
  failure.show();
  // The layer's time is 3000: after 2900 the window must still be open, and after 200 more, at
  // 3100, it must have left.
  pass(2900);
  expect([failure.getView().list_method.length, failure.isShow]).toEqual([1, true]);
  pass(200);
  expect(done).toEqual(['leave']);

  // The note records whether the window is still open at the moment the link is followed.
  giveModels({ assist: { toLink: (id: number) => done.push(`link ${id}, covered: ${failure.isShow}`) } });
  failure.show();
  failure.getView().list_method.selectedIndex = 0;
  // The first entry comes from the time running out above. What remains shows the order: the map
  // is left and the window closed before the link is followed.
  expect(done.slice(1)).toEqual(['leave', 'link 7, covered: false']);
});

test('a layer that is won offers the next only to who may fight it, and lets him go to whom he has to tell of it', () => {
  const result = new NewRuneTowerRewardMediator();
  // Shows the window anew for a given level and returns whether the next layer is offered, with
  // the title. The layer asks for level 51.
  const offer = (lv: number, isErrandDone = false) => {
    giveModels({
      branchTask: { isErrandDone },
      runeTower: {
        currentLayer: { checklvmagic: 'checkLevel', lv: '51' },
        crossReward: [],
        runecontent: { outTime: { content: '3000' } },
      },
      tips: { showTip() {} },
      user: {
        lv,
        getRoleLvStrByLv: (level: number) => `${level}级`,
      },
    });
    result.show();
    const { btn_combat, lb_text } = result.getView();
    return [btn_combat.visible, lb_text.text];
  };
  // Having exactly the level is enough, as 51 >= 51. At 50 the button goes and the title names the
  // level that is missing.
  expect(offer(51)).toEqual([true, '获得奖励']);
  result.hide();
  expect(offer(50)).toEqual([false, '获得奖励 · 下一层需51级']);
  result.hide();
  expect(offer(51, true)).toEqual([true, '获得奖励']);
  done = [];
  // With the errand done the window still offers the next layer, yet leaves by itself once its
  // 3000 have passed.
  pass(3100);
  expect(done).toEqual(['leave']);
});

test('a result stays while the server tells of the next layer', () => {
  giveModels({ branchTask: {}, runeTower: { crossReward: [], runecontent: {}, currentLayer: undefined } });
  const result = new NewRuneTowerRewardMediator();
  result.show();
  // This event comes while the result is still being read, so it must not close the window.
  MessageManager.event(EventEnum.REFRESH_MONSTER);
  expect(result.isShow).toBe(true);
  result.hide();
});

test('a pool that the last draw has emptied stays until the wheel is opened anew', async () => {
  await fakeContent();
  // The prizes are not drawn; only the arguments of each call are kept, to be compared below.
  const show = vi.spyOn(WheelPrize.prototype, 'show').mockReturnValue();
  const runereward = { 1: { rewardValue: ['first,1'] }, 2: { rewardValue: ['second,1'] } };
  const runeTower = { runereward, lotteryPond: 1, idlist: [], rewardcount: 1 };
  giveModels({ runeTower });
  const wheel = new LuckyTurnplateMediator();
  wheel.show();
  await vi.waitFor(() => expect(wheel.isShow).toBe(true));
  // Changed in place, so the wheel finds the next pool in the same object it was opened with.
  Object.assign(runeTower, { lotteryPond: 2, rewardcount: 0 });
  MessageManager.event(EventEnum.TIANGUAN_DRAW_INFO);
  wheel.hide();
  wheel.show();
  wheel.hide();
  // Calls without a prize are dropped, since the pools fill one sector each. The first pool is
  // shown twice, the second time after the model has already moved on to pool 2; the second pool
  // comes only with the new opening.
  expect(show.mock.calls.filter(([prize]) => prize)).toEqual([
    ['first,1', false],
    ['first,1', true],
    ['second,1', false],
  ]);
});

test('whose layer was won while his page was loaded anew is told so, once', async () => {
  await fakeContent();
  const showView = vi.spyOn(AppModule.getInstance(), 'showView').mockReturnValue(undefined as never);
  // The challenge already stands at 6 while the only layer given is 5: the result that is due
  // belongs to the layer before.
  const runeTower = {
    isResultDue: true,
    issuccess: true,
    currentchallenge: 6,
    runeinfo: { 5: { monsterId: 'giant', showicon: [] } },
  };
  const monsterTemps = { giant: { name: '5层·磐石巨灵' } };
  giveModels({ copy: {}, runeTower, scene: { monsterTemps }, tips: { tipVos: {} } });
  Object.assign(contributions.copies!, { isInformed: () => false });
  const tracker = new NewRunetowerTrackMediator();
  tracker.show([new Node()]);
  await vi.waitFor(() => expect(tracker.isShow).toBe(true));
  // Shown a second time, the tracker must not open the result again, so the list below holds a
  // single call.
  tracker.show([new Node()]);
  expect(showView.mock.calls).toEqual([[NewRuneTowerRewardMediator]]);
});
