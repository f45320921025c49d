/*
 * Tests how a tabbed window picks, loads, shows and leaves its pages, on a stage and partly by
 * mouse clicks. Tabs come from a table row written here and from a stub of the systems, whose
 * answers the tests steer through the sets `closed` and `unseen`. One window class only records
 * which pages it is asked for; the others have loaders, so a page first shows some time after its
 * tab is chosen and the tests wait for it. Stage, table and models are made once, while the sets
 * are reset before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { provideModels } from '../../core/ModelFacade';
import { TabBaseModel } from '../../core/tables/TabBaseModel';
import { TbSysRelevancy } from '../../core/tables/TbSysRelevancy';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { giveModels } from '../../core/testModels';
import { box, build, list, tab, textInput } from '../../kit/display/layout';
import { Node } from '../../kit/display/Node';
import { pointer, testStage } from '../../kit/testing/stage';
import { AppModule } from '../AppModule';
import { HongdianManager } from '../hongdian/HongdianManager';
import { addLayers } from '../layers';
import { fakeContent } from '../testing/fakeContent';
import { UIBase } from '../UIBase';
import type { MainModuleBtn } from './MainModuleBtn';
import { UIModule } from './UIModule';

/**
 * Both sets hold ids of systems, not pages: in the row `Daily`, page 0 is system 11 and page 3 is
 * system 14.
 */
const closed = new Set<number>();
const unseen = new Set<number>();
const told = vi.fn();

/**
 * Answers from the two sets. An id in `closed` is refused, and `told` hears of it only if the
 * caller passes `tell`; an id in `unseen` gets no tab.
 */
class Systems {
  checkSysOpen(id: number, tell = false) {
    if (closed.has(id) && tell) told(id);
    return !closed.has(id);
  }
  isSatisfyTerm = (id: number) => !closed.has(id);
  checkIsShowBtn = () => true;
  checkBtnShowOnly = (id: number) => !unseen.has(id);
  checkIsShowMark = () => false;
  checkIsClickTarget = () => true;
  setTargetClick() {}
}

class Page extends UIBase {
  protected override initMdr() {
    this._view = new Node();
  }
}

/**
 * Its own `tabHandler` loads no code, so `_page` of `UIModule` stays unset and `chosen` lists each
 * page asked for. The page can be made in a field because `getCommonModule` creates the frame on
 * first use, before the window is shown.
 */
class DailyModule extends UIModule {
  readonly chosen: number[] = [];
  readonly page = new Page(this.getCommonModule().view.box_ui);
  /**
   * Counts only where the table has no row for the window: `Other` gets these two tabs, `Daily`
   * those of its systems.
   */
  override get tabNum() {
    return 2;
  }
  override tabHandler(page: number) {
    this.chosen.push(page);
    this.page.show();
  }
}

/**
 * Positions leave out hidden tabs: without system 12, position 1 is page 2.
 */
const tabsOf = (window: UIModule) => window.getCommonModule().view.box_tabs.children;

let mouse: ReturnType<typeof pointer>;

beforeAll(async () => {
  mouse = pointer(await testStage());
  await fakeContent();
  addLayers();
  Global.initTable(
    writeTables([
      [
        'systemOpen_2',
        writeTable('systemOpen_2', TbSysRelevancy, [{ id: 'Daily', subIDS: '11,12,13,14', noticeInfo: '' }]),
      ],
    ]),
  );
  provideModels({ tabBase: TabBaseModel });
  giveModels({ systemPrem: new Systems() });
});
beforeEach(() => {
  closed.clear();
  unseen.clear();
  // `Daily` thus begins each test with three tabs, for pages 0, 2 and 3.
  unseen.add(12);
  told.mockClear();
});

function open(name: string) {
  const window = new DailyModule();
  // The name picks the table row, so it has to be set before the window is shown.
  window.name = name;
  window.show();
  return window;
}

test('tabs stand for the systems of the window, without the hidden ones', () => {
  const window = open('Daily');
  expect(tabsOf(window)).toHaveLength(3);
  window.listIndex = 2;
  window.listIndex = 0;
  window.listIndex = 1;
  window.listIndex = -1;
  // Opening chooses page 0, then 2 and 0 follow as asked. Page 1 has no tab, so the first page
  // opens in its place, and -1 adds nothing: 0, 2, 0, 0.
  expect([window.chosen, window.listIndex]).toEqual([[0, 2, 0, 0], 0]);
  HongdianManager.instance.changeHongDian('Daily_3', true);
  // This is the number of the page, though its tab stands at position 2.
  expect(window.redPointIndex).toBe(3);
  window.hide();
});

test('a system that opens behind an open window gets its tab, and the page keeps its own', () => {
  const window = open('Daily');
  window.listIndex = 2;
  unseen.clear();
  MessageManager.event(EventEnum.SYS_OPEN_NO_PLAY, 12);
  const tabs = tabsOf(window) as MainModuleBtn[];
  // Page 2 moves from position 1 to position 2 as the new tab comes in before it, and stays
  // selected.
  expect(tabs.map(({ page, selected }) => [page, selected])).toEqual([
    [0, false],
    [1, false],
    [2, true],
    [3, false],
  ]);
  window.hide();
});

test('a closed system is told and keeps the page; at the start the first open one shows', () => {
  closed.add(11).add(13);
  const window = open('Daily');
  // Page 0 is tried first, which tells of system 11. Page 1 is hidden and page 2 is passed over
  // without a word, so page 3 opens.
  expect([window.chosen, told.mock.calls]).toEqual([[3], [[11]]]);
  const { x, y } = tabsOf(window)[1].localToGlobal(20, 20);
  mouse.click({ x, y });
  expect([window.chosen, told.mock.calls]).toEqual([[3], [[11], [13]]]);
  window.hide();
});

test('whoever is sent to a closed page sees the first', () => {
  closed.add(13);
  const window = new DailyModule();
  window.name = 'Daily';
  // A jump counts from 1, so 3 means page 2, which belongs to the closed system 13.
  window.jump(3);
  expect(window.chosen).toEqual([0]);
  window.hide();
});

test('closing the window hides its page', () => {
  const window = open('Other');
  window.listIndex = 0;
  expect([tabsOf(window).length, window.page.isShow]).toEqual([2, true]);
  // Set after the opening, so that it counts only what closing does: one call, not two.
  const hidden = vi.spyOn(window.page, 'hide');
  const { x, y } = window.getView().btn_close.localToGlobal(20, 20);
  mouse.click({ x, y });
  expect([window.isShow, window.page.isShow, hidden.mock.calls.length]).toEqual([false, false, 1]);
});

test('a page shows when its code has come, unless the player has gone on; the next time at once', async () => {
  const log: unknown[] = [];
  const pageClass = (name: string) =>
    class extends Page {
      protected override opened(params: unknown) {
        log.push([name, params]);
      }
    };
  let arrive = () => {};
  // Holds back the code of page 0 until the test calls `arrive`.
  const slow = new Promise<void>((resolve) => (arrive = resolve));
  const window = new (class extends UIModule {
    protected override readonly pages = [
      () => slow.then(() => pageClass('slow')),
      async () => pageClass('quick'),
    ];
  })();
  window.name = 'Paged';
  window.show('gift');
  window.listIndex = 1;
  await vi.waitFor(() => expect(log).toEqual([['quick', 'gift']]));
  arrive();
  // A timer fires after the waiting promise callbacks, so the late code has been dealt with by
  // now. Its type is remembered, but `_curPage` is 2 by then, so it is not shown.
  await new Promise((resolve) => setTimeout(resolve));
  expect(log).toHaveLength(1);

  window.hide();
  // Both types are known from here on, so the pages open within the call and nothing has to be
  // awaited. The single child of `box_ui` shows that the page before has left the frame.
  window.jump(1, 'again');
  expect([log.at(-1), window.curPage, window.getView().box_ui.children.length]).toEqual([
    ['slow', 'again'],
    1,
    1,
  ]);
  window.jump(2, 'open already');
  expect([log.at(-1), window.getView().box_ui.children.length]).toEqual([['quick', 'open already'], 1]);
  window.hide();
});

test('a window that is shown once more goes back to its first page, which alone gets the parameters', async () => {
  const log: unknown[] = [];
  const page = (name: string) => {
    // Made outside the loader, so that each load would answer with the same class and thus the
    // same page instance.
    const type = class extends Page {
      protected override opened(params: unknown) {
        log.push([name, params]);
      }
    };
    return async () => type;
  };
  const window = new (class extends UIModule {
    protected override readonly pages = [page('first'), page('second')];
    protected override readonly turnsOnShow = true;
    protected override readonly paramsForOnePage = true;
  })();
  window.name = 'Returning';
  window.show('gift');
  await vi.waitFor(() => expect(log).toEqual([['first', 'gift']]));
  window.listIndex = 1;
  // The first page has used up the parameters: `pageParams` clears them once it has handed them
  // out.
  await vi.waitFor(() => expect(log.at(-1)).toEqual(['second', undefined]));
  window.show('more');
  expect([log.at(-1), window.listIndex]).toEqual([['first', 'more'], 0]);
  window.hide();
});

test('a new connection, a new day, or the way back to it fills the page anew, with what the player has chosen, scrolled and typed', async () => {
  const rows = Array.from({ length: 20 }, (_, i) => i);
  const ui = build(
    box({ width: 400, height: 200 }, [
      list({ name: 'goods', cell: box({ width: 100, height: 50 }), width: 100, height: 200, repeatX: 1 }),
      tab({ name: 'kinds', labels: '装备,道具' }),
      textInput({ name: 'amount', width: 100, height: 30 }),
    ]),
  );
  // Choosing a kind puts the list back to row 0. The list stands before the tab in the box, so its
  // choice is restored first and lost again when the tab is restored; only the second round of
  // `fillAnew` brings back row 7.
  ui.kinds.selectHandler = () => {
    ui.goods.array = rows;
    ui.goods.selectedIndex = 0;
  };
  class Goods extends UIBase {
    protected override initMdr() {
      this._view = ui;
    }
    protected override opened() {
      // With -1 in between, choosing 0 is a change even if 0 was selected already.
      ui.kinds.selectedIndex = -1;
      ui.kinds.selectedIndex = 0;
      ui.goods.scrollTo(0);
      ui.amount.text = '1';
    }
  }
  const window = new (class extends UIModule {
    protected override readonly pages = [async () => Goods];
  })();
  window.name = 'Goods';
  window.show();
  await vi.waitFor(() => expect(ui.onStage).toBe(true));
  ui.kinds.selectedIndex = 1;
  ui.goods.selectedIndex = 7;
  ui.goods.scrollTo(6);
  ui.amount.text = '12';
  // Set after the first opening, so the count starts at 0 and each moment below must add exactly
  // one.
  const opened = vi.spyOn(Goods.prototype, 'opened' as never);
  const { kinds, goods, amount } = ui;
  const comeBack = () => {
    window.setAside();
    window.comeBack();
  };
  const moments = UIBase.beginnings.map((moment) => () => MessageManager.event(moment));
  // The rounds build on each other: what one restores is what the next has to keep.
  for (const [i, begin] of [...moments, comeBack].entries()) {
    begin();
    expect(opened).toHaveBeenCalledTimes(i + 1);
    expect([kinds.selectedIndex, goods.selectedIndex, goods.startIndex, amount.text]).toEqual([
      1,
      7,
      6,
      '12',
    ]);
  }
  window.hide();
});

test('what he has chosen on a tab holds until the window closes, also where tabs share a page', async () => {
  const start = { slot: 'weapon' };
  class Slots extends Page {
    readonly slot = this.choice(() => start.slot);
  }
  const shown = () => AppModule.getInstance().viewOf(Slots) as Slots;
  const window = new (class extends UIModule {
    /**
     * Two loaders with one class: tabs 0 and 1 show the same instance, yet `_choices` keeps an
     * entry for each page number.
     */
    protected override readonly pages = [async () => Slots, async () => Slots, async () => Page];
  })();
  window.name = 'Chosen';
  const turnTo = async (page: number) => {
    window.listIndex = page;
    // Lets the loader's promise settle, as a page whose type is not known yet shows only after
    // that.
    await new Promise((resolve) => setTimeout(resolve));
    return shown().slot;
  };
  window.show();
  (await turnTo(0)).pick('ring');
  expect((await turnTo(1)).value).toBe('weapon');
  // Would show up on a tab that began anew instead of getting its choice back.
  start.slot = 'helmet';
  await turnTo(2);
  // Each value is read before the next turn, because both tabs answer with the same `slot` object.
  expect([(await turnTo(0)).value, (await turnTo(1)).value]).toEqual(['ring', 'weapon']);
  window.hide();
  window.show();
  // Opening the window clears `_choices`, so neither the ring nor the weapon is left and the new
  // start value holds.
  expect((await turnTo(0)).value).toBe('helmet');
  window.hide();
});
