/*
 * Runs the guides on a real stage with three small pages, against rows and a player that the tests
 * write. Input goes in through the manager or as game events; results are read from the mediator's
 * map of arrows, the pages' children and the calls of `continueTask`. Listeners are bound once for
 * the whole run, while `give` swaps table and guide model. Within a test time moves by `pass`, so
 * what is deferred needs one before it is looked at.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import type { Row } from '../../core/tables/record';
import { giveModels, tableOf } from '../../core/testModels';
import { Trace } from '../../core/Trace';
import { Box } from '../../kit/display/Box';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIBase } from '../../ui/UIBase';
import { start } from './feature';
import { GuideEnum } from './GuideEnum';
import { GuideManager } from './GuideManager';
import { GuideMediator } from './GuideMediator';
import { GuideModel } from './GuideModel';
import { GuideView } from './GuideView';
import { TbGuide } from './TbGuide';

const TASK = GuideEnum.GUIDE_CLOSE_TYPE_TASK;
const CLICK = GuideEnum.GUIDE_CLOSE_TYPE_CLICK;
const MDR = GuideEnum.GUIDE_CLOSE_TYPE_MDR;
const FUN = GuideEnum.GUIDE_CLOSE_TYPE_FUN;

const page = (name: string) =>
  class extends UIBase<Box> {
    readonly column = new Box();
    override get mdrName() {
      return name;
    }
    protected override initMdr() {
      this._view = new Box();
      this._view.addChild(this.column);
    }
    getGuideMdrByType(type: string) {
      return type === '1' ? this.column : this._view;
    }
  };
const [a, b, middle] = ['AMediator', 'BMediator', 'MainMiddleMediator'].map((name) => new (page(name))());

const task = { id: '1001', status: 1, completedCount: 0 };
const user = { userData: { taskData: task }, curTaskVo: { id: '1001', guides: '' }, mainTaskStatus: 1 };
const taskProxy = { continueTask: vi.fn() };
const manager = new GuideManager();
let guide: GuideModel;

/**
 * A new `GuideModel` comes with the rows because it indexes them once, at first use; the old one
 * would go on answering from the former table. By default a row sits in AMediator, on side 2 of
 * the point 100,50, without a ring and with its arrow 10 px off.
 */
function give(...rows: Row<typeof TbGuide>[]) {
  const plain = { mdrName: 'AMediator', mobilePos: '2,100,50', effectInfo: '0,1,10' };
  const tbGuideData = tableOf(
    TbGuide,
    'id',
    rows.map((row) => ({ ...plain, ...row })),
  );
  giveModels({ tabBase: { tbGuideData }, guide: (guide = new GuideModel()) });
}

/** The ids of the arrows that hang in a window. */
const shown = () => [...AppModule.getInstance().viewOf(GuideMediator)['_displayed'].keys()];
const showAll = (...ids: number[]) => ids.forEach((id) => manager.onShowGuide(id));
const arrowIn = (window: UIBase) => window.getView().children.find((node) => node instanceof GuideView);

/**
 * The fake clock covers only `Date` and `performance`, so the game's timer is driven by hand.
 * Steps of 50 ms let the 100 ms delays and the 500 ms tick fall due in their order.
 */
function pass(ms: number) {
  for (let i = 0; i < ms; i += 50) {
    vi.advanceTimersByTime(50);
    timer.update(performance.now());
  }
}

function changeTask(change: Partial<typeof task>) {
  Object.assign(task, change);
  MessageManager.event(EventEnum.CHANGE_TASK);
  pass(100);
}

const click = (name: string) => MessageManager.event(EventEnum.CLICK_TARGET, name);

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  vi.spyOn(Trace, 'warn').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  giveModels({ guideManager: manager, user, taskProxy });
  contributions.guidedTasks = [() => [1, 2].map((id) => ({ id, status: 2 }))];
  start();
});
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  give();
  Object.assign(task, { id: '1001', status: 1, completedCount: 0 });
  a.show();
  pass(100);
  taskProxy.continueTask.mockClear();
});
afterEach(() => {
  // The guides go first: if a window hid before them, its arrows would count as not followed, and
  // their chains and `continueTask` would run.
  AppModule.getInstance().hideView(GuideMediator);
  for (const window of [a, b, middle]) window.hide();
});

test('a task shows its guides until it has progress; then a course task has its turn', () => {
  give(
    { id: 10, openTerm: '1,1001,1', closeTerm: `${TASK}` },
    { id: 20, openTerm: `${GuideEnum.GUIDE_OPEN_COURSE_TASK},2,2,1001` },
  );
  changeTask({});
  expect(shown()).toEqual([10]);
  // With progress `curTaskInfo` is undefined, so the course tasks are asked in turn: 1 looks up
  // "1_2_1001" and finds nothing, 2 finds row 20 under "2_2_1001".
  changeTask({ completedCount: 1 });
  expect(shown()).toEqual([20]);
});

test("who hasn't followed a task's guides has read them: side tasks that move on don't bring them back", () => {
  give({ id: 10, openTerm: '1,1001,1', autoClose: 1000 }, { id: 30, autoClose: 1000 });
  user.curTaskVo = { id: '1001', guides: '500;30' };
  changeTask({});
  pass(500);
  expect(shown()).toEqual([10, 30]);
  pass(1500);
  for (const event of [EventEnum.COURSE_INFO, EventEnum.COURSE_REWARD] as const) {
    MessageManager.event(event, []);
    // Long enough for the manager's 100 ms and for the 500 + 100 of row 30. Row 10 still fits the
    // task, but its `openTime` is set, so `checkTask` drops it.
    pass(700);
    expect(shown()).toEqual([]);
  }
});

test('of two windows that open together, only the later one with guides is looked at', () => {
  give({ id: 10, openTerm: '2,1001,1' }, { id: 20, openTerm: '2,1001,1', mdrName: 'BMediator' });
  manager.onShowMdr('AMediator');
  b.show();
  // Has no guides, so it does not replace BMediator as the window to look at after the delay.
  middle.show();
  pass(100);
  expect(shown()).toEqual([20]);
});

test('a chain counts clicks, waits for its next window, and ends with that window', () => {
  give(
    { id: 10, closeTerm: `${CLICK},btn_add,2`, nextId: '11', coverSysModName: '205;Shop,2;I01' },
    { id: 11, mdrName: 'BMediator', nextId: '12', isContinue: 1 },
    { id: 12 },
  );
  showAll(10);
  click('btn_add');
  expect(guide.coverModName[205]).toEqual({ modName: 'Shop,2', param: 'I01' });
  click('btn_add');
  expect([shown(), guide.coverModName[205]]).toEqual([[], undefined]);
  b.show();
  pass(100);
  expect(shown()).toEqual([11]);
  // Row 11 was armed while BMediator was closed, so it ends here without its chain. Had it gone by
  // `leave`, row 12 would show in the open AMediator and the task would continue.
  b.hide();
  expect([shown(), guide.getIsActByMdr('BMediator'), taskProxy.continueTask.mock.calls]).toEqual([
    [],
    undefined,
    [],
  ]);
});

test('a window that hides takes all its guides along; their chains and the task go on', () => {
  give({ id: 10, nextId: '30', isContinue: 1 }, { id: 20 }, { id: 30, mdrName: 'BMediator' });
  b.show();
  showAll(10, 20);
  a.hide();
  expect([shown(), arrowIn(a), taskProxy.continueTask.mock.calls]).toEqual([[30], undefined, [[]]]);
});

test('a guide that goes leaves the others of its task to end with it', () => {
  give(...[10, 20].map((id) => ({ id, openTerm: '3,1001,1', closeTerm: `${TASK}` })));
  showAll(10, 20);
  manager.onHideGuide(10);
  expect(shown()).toEqual([20]);
  changeTask({ status: 2 });
  expect(shown()).toEqual([]);
});

test('a guide ends its neighbours without their chains, and ends at once when its wish is met already', () => {
  contributions.guideGoals = { pet: (id) => id <= 3 };
  give(
    { id: 9, nextId: '50' },
    { id: 10, closeTerm: `${MDR},AMediator`, nextId: '20' },
    { id: 20, closeTerm: `${FUN},${GuideEnum.GUIDE_FUN_TYPE_PET},3`, nextId: '30' },
    { id: 30, closeTerm: `${FUN},${GuideEnum.GUIDE_FUN_TYPE_RUNE_PUTON},0` },
    { id: 50 },
  );
  // Row 10 removes its neighbour 9 without asking for 50. AMediator is open already, so 10 ends
  // and leads to 20; `pet` holds for 3, so 20 ends in the same call and leads to 30. That one
  // needs a rune event, and `fromEvent` is false here, so it stays.
  showAll(9, 10);
  expect(shown()).toEqual([30]);
  MessageManager.event(EventEnum.RUNE_PUTON);
  expect(shown()).toEqual([]);
});

test('it acts once, and times out', () => {
  const autoGo = `3000;${GuideEnum.GUIDE_AUTO_MAIN_TASK}`;
  give({ id: 10, autoGo, autoClose: 5000, isContinue: 1 });
  showAll(10);
  pass(4900);
  expect([shown(), taskProxy.continueTask.mock.calls.length]).toEqual([[10], 1]);
  // Without `hideView` a click puts nothing off: at 5500 ms the guide is past its 5000, and
  // leaving it continues the task a second time.
  click('btn_other');
  pass(600);
  expect([shown(), taskProxy.continueTask.mock.calls.length]).toEqual([[], 2]);
});

test('a time-out may close the window, but not soon over who has pressed something in it, and reads', () => {
  give({ id: 10, autoClose: 1000, hideView: 'AMediator' });
  showAll(10);
  pass(900);
  click('btn_other');
  // The click at 900 ms moves `openTime` to 40900, so the window is due at 41900: still open at
  // 40900, gone by 42400.
  pass(40_000);
  expect(a.isShow).toBe(true);
  pass(1500);
  expect([shown(), a.isShow]).toEqual([[], false]);
});

test('a guide for the parameters of a window is left to that window', () => {
  give({ id: 10, mdrName: 'BMediator', openTerm: '4,2,1' });
  guide.actGuide(10);
  b.show();
  pass(100);
  expect([shown(), guide.getIsActByMdr('BMediator')]).toEqual([[], [10]]);
  // Compared as text and by place: numbers match, a surplus 7 is ignored, a missing or different
  // second value fails.
  const params = [[2, 1], ['2', '1', 7], [2], [2, 2], undefined];
  expect(params.map((one) => guide.checkGuideNeedShow(10, one))).toEqual([true, true, false, false, false]);
});

test('in the middle menu it hangs in the column, follows its button, and bobs on its side', () => {
  middle.show();
  const menuBtnObj = { 2: { 205: middle.column.addChild(new Box()).pos(30, 40) } };
  giveModels({ mainMenu: { menuBtnObj } });
  const follow = (system: number) => ({ mdrName: 'MainMiddleMediator,1', followTarget: `1;1,2,${system}` });
  give({ id: 10, ...follow(205) }, { id: 20, ...follow(206) });
  showAll(10, 20);
  const arrow = middle.column.children[1];
  // The button's 30,40 plus the row's 100,50 give 130,90, and the bob starts at its far end, 10 +
  // 16. There is no button 206, hence no arrow for row 20.
  expect([shown(), arrow.x, arrow.y, arrow.children[0].y]).toEqual([[10], 130, 90, 26]);
  const ys = Array.from({ length: 25 }, () => (pass(50), arrow.children[0].y));
  expect([Math.min(...ys), Math.max(...ys)]).toEqual([10, 26]);
  menuBtnObj[2][205].pos(80, 60);
  pass(2000);
  expect([arrow.x, arrow.y]).toEqual([180, 110]);
});

test('a hint stays on the stage, and off the words above and below a button', () => {
  // In the third, the arrow's reach of 50 + 16 leaves 84 of the 150 px on the left; gap and
  // padding take 20 + 28 of them, too much for four characters in a line, so they run downwards.
  const steps = [
    { mobilePos: '2,1200,600' },
    { mobilePos: '1,1130,300' },
    { mobilePos: '3,150,300' },
    { mobilePos: '1,100,300' },
  ];
  const places = steps.map((step, i) => {
    give({ id: 10 * i + 10, info: '点击强化', effectInfo: '0,1,50', ...step });
    showAll(10 * i + 10);
    const arrow = arrowIn(a) as GuideView;
    const plate = arrow['_ui'].img_plate;
    // Measured before the guide is hidden, since that takes the arrow out of the window.
    const { x, y } = plate.localToGlobal(0, 0);
    manager.onHideGuide(10 * i + 10);
    const end = x + plate.width;
    return { isIn: x >= 0 && end <= stage.width, isLine: plate.width > plate.height, y, end };
  });
  expect(places.map(({ isIn, isLine }) => [isIn, isLine])).toEqual([
    [true, true],
    [true, false],
    [true, false],
    [true, true],
  ]);
  expect(places[0].y).toBeGreaterThan(600);
  // Nor under its own arrow, where the stage ends beside that.
  expect(places[0].end).toBeLessThan(1200);
});
