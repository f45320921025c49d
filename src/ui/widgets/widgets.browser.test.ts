/*
 * Checks the older widgets that take over a ready-made layout and find their parts in it by name:
 * trees, steppers, fixed lists, drop-downs and paged lists. Each test builds such a layout, hands
 * it to the widget, and then clicks, types or drags as a player would. The stage, the mouse and
 * the clock are shared, and some results appear only after the clock has been moved on.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { box, build, button, image, label, list, panel, textInput } from '../../kit/display/layout';
import { Node } from '../../kit/display/Node';
import type { Stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { fillAnew } from '../frame/fillAnew';
import { fakeContent } from '../testing/fakeContent';
import { equipSlot } from './EquipSlot';
import { NewPageList } from './NewPageList';
import { slotGroup } from './SlotGroup';
import { UIComboBox, UIComboBoxVo } from './UIComboBox';
import { UIFixedList } from './UIFixedList';
import { UINumBar, UINumBarEx } from './UINumBar';
import { UITree } from './UITree';
import { UITreeItem } from './UITreeItem';
import { UITreeVo } from './UITreeVo';

let stage: Stage;
let mouse: ReturnType<typeof pointer>;
let time = 1e7;
const pass = (ms: number) => timer.update((time += ms));

beforeAll(async () => {
  stage = await testStage();
  mouse = pointer(stage);
  await fakeContent();
});
afterEach(() => {
  stage.removeChildren();
  // Lets work that is still waiting run out now, so that it does not fall into the next test.
  pass(1000);
});

const click = (node: Node) => mouse.click(node.localToGlobal(5, 5));

/**
 * One class serves both kinds of row: a group with the part "main", 30 high, and an entry with the
 * part "sub", 20 high. The positions expected below follow from these heights.
 */
class Row extends UITreeItem<number> {
  constructor() {
    super(
      build(
        box({ width: 100, height: 30 }, [
          box({ name: 'main' }, [
            button({ name: 'mainBg', width: 100, height: 30 }),
            label({ name: 'mainLabel' }),
          ]),
          box({ name: 'sub' }, [
            button({ name: 'subBg', width: 100, height: 20 }),
            label({ name: 'subLabel' }),
          ]),
        ]),
      ),
    );
  }
}

test('a page that is filled anew gives back the entry of a tree and the chosen slot', () => {
  const slots = build(
    slotGroup({ selectable: true }, [
      equipSlot({ slot: 3, x: 0, y: 0 }),
      equipSlot({ slot: 4, x: 90, y: 0 }),
    ]),
  );
  const shelf = build(panel({ width: 100, height: 300 }));
  const page = stage.addChild(new Node());
  page.addChild(slots);
  page.addChild(shelf);
  const tree = new UITree<number>(shelf, Row);
  // Fills the page as a first opening does, with slot 3 as its own choice. A second filling would
  // lose what the player chose.
  const open = () => {
    tree.dataSource = {
      a: [new UITreeVo('1', 1)],
      b: [2, 3].map((value) => new UITreeVo(`${value}`, value)),
    };
    slots.selected = 3;
  };
  open();
  // Second group, second entry: the value 3.
  tree.setPos(1, 1);
  slots.selected = 4;
  // Set after the choices above, so that it hears only what fillAnew brings about.
  slots.onPick = vi.fn();
  fillAnew(page, open);
  expect([tree.selected?.value, slots.selected]).toEqual([3, 4]);
  // The 3 that open sets again must not be told, only the 4 that is given back.
  expect(slots.onPick).toHaveBeenCalledExactlyOnceWith(4);
});

test('a tree with other entries shows and tells them, though the first was chosen before, too', () => {
  const ui = stage.addChild(build(panel({ width: 100, height: 300 })));
  const select = vi.fn();
  const tree = new UITree<number>(ui, Row, ({ value }) => select(value));
  for (const value of [1, 2]) {
    tree.dataSource = { [`group ${value}`]: [new UITreeVo(`${value}`, value)] };
    // The tree chooses its first entry by itself, but not before the clock has moved.
    pass(20);
  }
  expect(select.mock.calls).toEqual([[1], [2]]);
  // The rows of the first filling are gone, not merely hidden.
  expect(ui.content.children.map((row) => (row as Row).vo!.key)).toEqual(['group 2', '2']);
});

test('a tree opens one group at a time and tells the selected entry', () => {
  const ui = stage.addChild(build(panel({ width: 100, height: 300 })));
  const select = vi.fn();
  const tree = new UITree<number>(ui, Row, ({ value }) => select(value));
  const entries = (...values: number[]) => values.map((value) => new UITreeVo(`${value}`, value));
  // Rows of closed groups do not count.
  const rows = () => ui.content.children.filter((row) => row.visible) as Row[];
  const keys = () => rows().map(({ vo, y }) => [vo!.key, y]);
  tree.dataSource = { a: entries(1, 2), b: entries(3) };
  pass(20);
  // A group takes 30 and an entry 20, so b stands at 30 + 2 * 20 = 70.
  expect(keys()).toEqual([
    ['a', 0],
    ['1', 30],
    ['2', 50],
    ['b', 70],
  ]);
  click(rows()[2]);
  // The same entry again: it is told once.
  click(rows()[2]);
  pass(20);
  // A click on the open group closes it, and b moves up to 30.
  click(rows()[0]);
  pass(20);
  expect(keys()).toEqual([
    ['a', 0],
    ['b', 30],
  ]);
  click(rows()[1]);
  // Opening b chose its first entry without a further click.
  expect(select.mock.calls).toEqual([[1], [2], [3]]);

  // What a page selects is scrolled into sight, and stays where the player has scrolled to afterwards.
  ui.height = 60;
  tree.dataSource = { a: entries(1, 2, 3, 4, 5) };
  tree.setPos(0, 3);
  pass(20);
  // The fourth entry ends at 30 + 4 * 20 = 110. With 60 in sight, 50 is the least scroll that
  // shows it whole.
  expect(ui.vScrollBar.value).toBe(50);
  ui.scrollTo(0, 10);
  tree.refresh();
  // A refresh must not jump back to the selected entry.
  expect(ui.vScrollBar.value).toBe(10);
});

test('steppers hold the number between their limits, and let the player empty the field', () => {
  const make = () =>
    build(
      box({ width: 200, height: 30 }, [
        button({ name: 'btnLeft', width: 20, height: 20 }),
        button({ name: 'btnMax', x: 30, width: 20, height: 20 }),
        textInput({ name: 'lb_value', x: 60, width: 60, height: 20 }),
      ]),
    );
  // Setting the text alone tells nobody; typing also sends the event.
  const type = (ui: ReturnType<typeof make>, text: string) => {
    ui.lb_value.text = text;
    ui.lb_value.event('input');
  };
  const [plain, full] = [
    stage.addChild(make()),
    stage.addChild(make().pos(0, 50) as ReturnType<typeof make>),
  ];
  const [changed, asked] = [vi.fn(), vi.fn()];
  const bar = new UINumBar(plain, changed, { maxNum: 20, curNum: 5 });
  click(plain.btnLeft);
  click(plain.btnMax);
  // Already at 20, so this click changes nothing and is not told.
  click(plain.btnMax);
  type(plain, '');
  // The field may stay empty while the player types, though the value already counts as 1. Leaving
  // the field writes the 1 into it.
  expect([plain.lb_value.text, bar.value]).toEqual(['', 1]);
  plain.lb_value.event('blur');
  expect([plain.lb_value.text, changed.mock.calls.flat()]).toEqual(['1', [4, 20, 1]]);

  const ex = new UINumBarEx(full, asked, { maxNum: 20 });
  type(full, '9x9');
  click(full.btnMax);
  ex.maxNum = 0;
  // The letter is dropped and 99 goes out as typed, marked false because it is above 20. The
  // button gives 20 with true, and a limit of 0 pulls the number down to 0, false again.
  expect([ex.value, asked.mock.calls]).toEqual([
    0,
    [
      [99, false],
      [20, true],
      [0, false],
    ],
  ]);
});

test('a fixed list hides cells without a value and shows which one is selected', () => {
  const cell = (name: string, x: number) =>
    box({ name, x, width: 40, height: 40 }, [image({ name: 'selectBox', width: 40, height: 40 })]);
  const ui = stage.addChild(
    build(box({ width: 200, height: 40 }, [cell('item0', 0), cell('item1', 50), cell('item2', 100)])),
  );
  const tabs = new UIFixedList(ui);
  const [render, select] = [vi.fn(), vi.fn()];
  tabs.renderHandler = (_cell, index) => render(index);
  tabs.selectHandler = select;
  // A 0 counts as no value: its cell is hidden and never rendered.
  tabs.array = ['a', 0, 'c'];
  click(ui.item2);
  click(ui.item2);
  expect(tabs.cells.map((one) => [one.visible, one.getChildByName('selectBox')!.visible])).toEqual([
    [true, false],
    [false, false],
    [true, true],
  ]);
  tabs.selectedIndex = -1;
  tabs.selectEnabled = false;
  click(ui.item0);
  // The second click on item2 was not told, taking the selection back was not told either, and
  // with selecting switched off item0 does nothing.
  expect([render.mock.calls.flat(), select.mock.calls.flat(), tabs.selectedIndex]).toEqual([[0, 2], [2], -1]);
});

test('a drop-down tells every choice and closes with a press elsewhere', () => {
  class Choice extends Node {
    constructor() {
      super();
      this.size(100, 20);
    }
  }
  const ui = stage.addChild(
    build(
      box({ x: 200, y: 100, width: 100, height: 30 }, [
        box({ name: 'head', width: 100, height: 30 }, [label({ name: 'lb_name' })]),
        list({ name: 'list', y: 30, width: 100, height: 100 }),
      ]),
    ),
  );
  const select = vi.fn();
  const combo = new UIComboBox(ui, Choice, select);
  // Filling the list chooses the first entry and tells it, which is the 0 in the calls below.
  combo.array = ['全部', '武器'].map((key, index) => new UIComboBoxVo(index, index, key));
  click(ui.head);
  click(ui.list.getCell(1)!);
  expect([select.mock.calls, combo.selectedItem?.key, combo.isOpen]).toEqual([[[0], [1]], '武器', false]);
  click(ui.head);
  expect(combo.isOpen).toBe(true);
  // A press far from both the head and the list.
  mouse.down({ x: 10, y: 600 });
  mouse.up({ x: 10, y: 600 });
  expect(combo.isOpen).toBe(false);

  // New entries alone would choose the first again; within fillAnew the second one is kept.
  fillAnew(ui, () => (combo.array = [...combo.array]));
  expect(combo.selectedItem?.key).toBe('武器');
});

test('a swipe turns the page, not past the ends', () => {
  class Cell extends Node {
    dataSource: unknown;
    constructor() {
      super();
      this.size(50, 50);
    }
  }
  const ui = stage.addChild(
    build(
      box({ width: 300, height: 200 }, [
        list({ name: 'list', cell: Cell, repeatX: 2, repeatY: 2, width: 300, height: 110 }),
        list({ name: 'dots', cell: Cell, y: 150, repeatX: 9, repeatY: 1 }),
      ]),
    ),
  );
  const pages = new NewPageList(ui.list, ui.dots);
  // A negative distance drags to the left, which leads to the next page. The time afterwards lets
  // the turn finish.
  const swipe = (distance: number) => {
    mouse.drag({ x: 150, y: 50 }, { x: 150 + distance, y: 50 });
    pass(500);
  };
  // Four cells to a page, so six entries make two pages.
  pages.initData([1, 2, 3, 4, 5, 6]);
  swipe(120);
  expect(pages.page).toBe(0);
  swipe(-120);
  // Already on the last page, so this swipe changes nothing.
  swipe(-120);
  expect([pages.page, ui.list.array, ui.dots.selectedIndex]).toEqual([1, [5, 6], 1]);
  pages.refreshData([1, 2]);
  // Two entries need one page, so the second page falls back to the first and one dot remains.
  expect([pages.page, ui.list.array, ui.dots.length]).toEqual([0, [1, 2], 1]);
});
