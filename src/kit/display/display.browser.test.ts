/*
 * Drives the display nodes on one stage in a browser: presses come from the testing helper's
 * pointer, and frames pass when a test calls for them. The stage and the pointer are made once and
 * shared, so each test adds its own nodes to them and the cleanup after it closes the dialogs and
 * strips the stage of children and listeners. What a test replaces on the pointer or mocks, it
 * puts back itself. Some tests write the pointer's private fields, to begin from a known history
 * of clicks and changes.
 */
import { type Mesh, Texture } from 'pixi.js';
import { afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { line } from '../host/line';
import type { Stage } from '../stage/Stage';
import { pointer, testStage } from '../testing/stage';
import { glyphs } from '../text/GlyphAtlas';
import { timer } from '../time/Timer';
import { Tween } from '../time/Tween';
import { dialogs } from './DialogManager';
import type { Image } from './Image';
import { box, build, button, dialog, image, label, list, panel, richText, textInput, view } from './layout';
import { Node, type PointerInput } from './Node';
import { Sector } from './Sector';
import { Tab } from './Tab';

let stage: Stage;
let mouse: ReturnType<typeof pointer>;
// Ahead of the real clock, so that only the test moves it.
let time = 1e7;

beforeAll(async () => {
  stage = await testStage();
  mouse = pointer(stage);
  // Not in the first frame that a test lets pass: in one so long every movement ends.
  timer.update(time);
});
// The pointer's memory of earlier clicks and of changes on the stage is not reset here; tests that
// depend on it set those fields themselves.
afterEach(() => {
  dialogs.closeAll();
  stage.removeChildren();
  stage.offAll();
});

/** Lets frames pass. */
function pass(ms: number) {
  // A frame is 16 ms, so the time is rounded up to whole frames: pass(400) gives 25 of them, and
  // pass(200) gives 13, which is 208 ms. The clock runs on from test to test.
  for (const end = time + ms; time < end;) timer.update((time += 16));
}

/**
 * An empty canvas as a data URL. The width makes the URLs differ, so painted(1) and painted(2)
 * count as two skins.
 */
const painted = (width: number) => Object.assign(document.createElement('canvas'), { width }).toDataURL();

const square = (size: number, x = 0, y = 0) => new Node().size(size, size).pos(x, y);

test('siblings stand in z-order, and equal ones as they were added', () => {
  const parent = new Node();
  const [a, b, c, d] = [0, 5, 0, 5].map((zOrder) => Object.assign(new Node(), { zOrder }));
  // The z-orders arrive as 5, 0, 5, 0: the two zeros go in front as a, c, and the fives follow as
  // b, d.
  parent.addChildren(b, a, d, c);
  expect(parent.children).toEqual([a, c, b, d]);
  // A node whose z-order changes goes behind its new equals. Merely sorting the old list again,
  // with ties left as they were, would give c, a, b, d.
  a.zOrder = 5;
  expect(parent.children).toEqual([c, b, d, a]);
  // The drawing order comes from the Pixi containers, so their children have to be rearranged
  // along with the nodes.
  expect(parent.view.children).toEqual([c, b, d, a].map((node) => node.view));
});

test('nodes hear of coming onto and leaving the stage, also by way of an ancestor', () => {
  const log: string[] = [];
  const [outer, inner] = [new Node(), new Node()];
  for (const type of ['added', 'removed', 'display', 'undisplay']) inner.on(type, null, () => log.push(type));
  // Outer is not on the stage yet, so inner hears 'added' alone; 'display' follows when outer
  // arrives there.
  outer.addChild(inner);
  stage.addChild(outer);
  outer.removeSelf();
  stage.addChild(outer);
  // Here inner loses its own parent for the first time, which is why 'removed' occurs once, ahead
  // of the second 'undisplay'.
  inner.removeSelf();
  expect(log).toEqual(['added', 'display', 'undisplay', 'display', 'removed', 'undisplay']);
});

test('docked nodes follow the size of their parent and of their own content', () => {
  const parent = new Node().size(400, 300);
  const centred = Object.assign(square(100), { centerX: 10, bottom: 20 });
  const stretched = Object.assign(new Node(), { left: 10, right: 30, height: 5 });
  parent.addChildren(centred, stretched);
  // Centred stands at (400 - 100) / 2 + 10 = 160 and 300 - 20 - 100 = 180; stretched keeps 400 -
  // 10 - 30 = 360.
  expect([centred.x, centred.y, stretched.width]).toEqual([160, 180, 360]);
  // Parent and child both grow by 100. The place comes out the same, (500 - 200) / 2 + 10 = 160
  // and 400 - 20 - 200 = 180, but only if it is worked out again after each of the two changes.
  parent.size(500, 400);
  centred.size(200, 200);
  expect([centred.x, centred.y, stretched.width]).toEqual([160, 180, 460]);
  // addChild returns the child, so this is the docked node. Its parent was given no size, and
  // insets of 40 in all must not make its width negative.
  const early = new Node().addChild(Object.assign(new Node(), { left: 10, right: 30, height: 5 }));
  expect(early.width).toBe(0);
});

test('a rim that is docked beyond the edges hangs over a box that is as large as its content', () => {
  // The rim takes its size from the box, 100 + 8 + 8 by 50 + 8 + 8, and must not count towards the
  // box's own size, or each would enlarge the other.
  const rim = box({ name: 'rim', left: -8, right: -8, top: -8, bottom: -8 });
  const framed = build(box({}, [box({ width: 100, height: 50 }), rim]));
  expect([framed.width, framed.height, framed.rim.width, framed.rim.height]).toEqual([100, 50, 116, 66]);
});

test("a layout's name may not take the place of a node's own member", () => {
  // Named parts become properties of what is built, as framed.rim does above. A part named 'top'
  // would hide the docking inset of that name, so building has to throw.
  const layout = box({}, [box({ name: 'top' })]);
  // @ts-expect-error The compiler refuses it too.
  view('ui.test.TakenUI', layout);
  expect(() => build(layout)).toThrow('"top"');
});

test('a click goes to what was hit, then up to the stage, with the first target', () => {
  const log: string[] = [];
  const listen = (node: Node, name: string) => {
    node.name = name;
    // Each entry reads "who listens<who was hit", which shows the way up and that the target stays
    // the same along it.
    node.on('click', null, ({ target }: PointerInput) => log.push(`${name}<${target.name}`));
    return node;
  };
  const outer = stage.addChild(listen(square(200, 100, 100), 'outer'));
  const inner = outer.addChild(listen(square(50, 10, 10), 'inner'));
  // It covers inner exactly and was added later, so it lies on top.
  const caption = outer.addChild(square(50, 10, 10));
  listen(stage, 'stage');

  mouse.click({ x: 120, y: 120 });
  expect(log.splice(0)).toEqual(['inner<inner', 'outer<inner', 'stage<inner']);

  // The caption above it listens to nothing and lets clicks through, until it is told to take them.
  caption.mouseEnabled = true;
  mouse.click({ x: 120, y: 120 });
  // The caption has no name, hence nothing after the '<'. Inner lies beneath it but is not its
  // ancestor, so it hears nothing.
  expect(log.splice(0)).toEqual(['outer<', 'stage<']);

  // Both children are out of the hit test now, and mouseThrough takes away outer's own area, so
  // the stage itself is what was hit.
  caption.mouseEnabled = inner.mouseEnabled = false;
  outer.mouseThrough = true;
  mouse.click({ x: 120, y: 120 });
  expect(log.splice(0)).toEqual(['stage<stage']);

  outer.mouseThrough = false;
  // A disabled node is still hit and still named as the target, but its own listeners are passed
  // over. With inner enabled by its listener again, that holds for inner as well, since it stands
  // inside the disabled one.
  outer.disabled = true;
  mouse.click({ x: 120, y: 120 });
  expect(log.splice(0)).toEqual(['stage<outer']);
  inner.mouseEnabled = undefined;
  mouse.click({ x: 120, y: 120 });
  expect(log.splice(0)).toEqual(['stage<inner']);

  // Pressed on one node and released over another place, this is no click for anybody, not even
  // for the stage above both.
  mouse.down({ x: 120, y: 120 });
  mouse.up({ x: 600, y: 600 });
  expect(log).toEqual([]);
});

test('a second finger clicks on its own while the first is held', () => {
  const clicked: number[][] = [];
  const stick = stage.addChild(square(100, 0, 600));
  const skill = stage.addChild(square(100, 1100, 600));
  stick.on('down', null, () => {});
  // Notes the pointer's place during the click, which has to be that of the clicking finger, not
  // of the one held on the stick.
  skill.on('click', null, ({ finger }: PointerInput) => clicked.push([finger, Math.round(stage.mouseX)]));
  mouse.down({ x: 50, y: 650, touch: true });
  mouse.click({ x: 1150, y: 650, finger: 1, touch: true });
  mouse.move({ x: 60, y: 640, touch: true });
  expect(clicked).toEqual([[1, 1150]]);
  // The second finger has lifted, so the stage's pointer is back with the first.
  expect([Math.round(stage.mouseX), Math.round(stage.mouseY)]).toEqual([60, 640]);
  // What it has slid off doesn't stay pressed.
  const left = vi.fn();
  skill.on('out', null, left);
  mouse.down({ x: 1150, y: 650, finger: 1, touch: true });
  // There is no move in between: the release alone, at a place off the node, has to bring the
  // 'out'.
  mouse.up({ x: 900, y: 300, finger: 1, touch: true });
  expect(left).toHaveBeenCalledOnce();
  // The first finger was held all along. It is lifted so that the shared pointer does not take it
  // into the next test.
  mouse.up({ x: 60, y: 640, touch: true });
});

test('a finger that the system takes away is lifted, and has clicked nothing', () => {
  const heard: string[] = [];
  const button = stage.addChild(new Node().pos(200, 200).size(50, 50));
  button.on('click', null, () => heard.push('click'));
  // The log doubles as the listener's caller, so that offAllCaller can remove this one listener
  // from the stage.
  stage.on('up', heard, () => heard.push('lifted'));
  const press = { x: 220, y: 220, touch: true };
  mouse.down(press);
  mouse.cancel(press);
  // The cancel has lifted the finger already, so this release must add neither a second 'lifted'
  // nor a 'click'.
  mouse.up(press);
  stage.offAllCaller(heard);
  button.destroy();
  expect(heard).toEqual(['lifted']);
});

test('the pointer is where the followed finger is, and where the first is once that has lifted', () => {
  const skill = stage.addChild(square(100, 1100, 600));
  // From this press on, the stage's pointer goes with this finger, though the other was down
  // first.
  skill.on('down', null, (press: PointerInput) => stage.pointer.follow(press));
  const places: number[] = [];
  const note = () => places.push(Math.round(stage.mouseX));
  mouse.down({ x: 50, y: 50, touch: true });
  mouse.down({ x: 1150, y: 650, finger: 1, touch: true });
  // The first finger moves while the second is followed: the place noted stays 1150. After the
  // second has lifted, the same kind of move is noted, as 90.
  mouse.move({ x: 70, y: 50, touch: true });
  note();
  mouse.move({ x: 1160, y: 650, finger: 1, touch: true });
  note();
  mouse.up({ x: 1160, y: 650, finger: 1, touch: true });
  mouse.move({ x: 90, y: 50, touch: true });
  note();
  mouse.up({ x: 90, y: 50, touch: true });
  expect(places).toEqual([1150, 1160, 90]);
});

// The rows stand on both sides of the limits. At 299 ms and 15 pixels the second click is a repeat
// and a double click; at 300 ms it is neither; at 16 pixels it is still a double click but no
// repeat.
test.each([
  [299, 15, ['click', 'again', 'double']],
  [300, 15, ['click', 'click']],
  [299, 16, ['click', 'click', 'double']],
])('of two clicks %i ms and %i pixels apart, the second is told as %j', (pause, distance, told) => {
  const log: string[] = [];
  const node = stage.addChild(square(100));
  node.on('click', null, (click: PointerInput) =>
    log.push(stage.pointer.isRepeated(click) ? 'again' : 'click'),
  );
  node.on('doubleclick', null, () => log.push('double'));
  // A click remembered from an earlier test could make the first one here count as a repeat.
  stage.pointer['_lastClick'] = undefined;
  mouse.doubleClick({ x: 20, y: 20 }, { x: 20 + distance, y: 20 }, pause);
  expect(log).toEqual(told);
});

test('a button is pressed where it stands, and nowhere beside it', () => {
  const pressed: number[][] = [];
  const one = stage.addChild(build(button({ x: 100, y: 200, width: 80, height: 50 })));
  one.on('click', null, ({ stageX, stageY }: PointerInput) => pressed.push([stageX, stageY]));
  // The left and top edges belong to the button, the right and bottom ones do not: of x from 100
  // with a width of 80, 179 is the last that hits, and of y from 200 with a height of 50, 249.
  for (const x of [99, 100, 179, 180]) mouse.click({ x, y: 225 });
  for (const y of [199, 200, 249, 250]) mouse.click({ x: 140, y });
  expect(pressed).toEqual([
    [100, 225],
    [179, 225],
    [140, 200],
    [140, 249],
  ]);
});

/**
 * The list shows the part named selectBox in the selected cell and hides it in the others, as the
 * selection test reads back.
 */
const CellUI = box({ width: 100, height: 20 }, [label({ name: 'lb', text: '' }), box({ name: 'selectBox' })]);

function makeList(rows: number) {
  const ui = new (view(
    'ui.test.ListUI',
    box({}, [list({ name: 'list', cell: CellUI, width: 100, height: 100 })]),
  ))();
  const drawn: number[] = [];
  const selected: number[] = [];
  // The handlers are set before the array, so that no drawing or selection that it causes is
  // missed in the logs.
  ui.list.renderHandler = (cell, index) => {
    drawn.push(index);
    cell.lb.text = `${ui.list.getItem(index)}`;
  };
  ui.list.selectHandler = (index) => selected.push(index);
  // Rows hold ten times their index, so a cell's text tells which row it was drawn for. Five of
  // them, 20 high, fill the list's 100.
  ui.list.array = Array.from({ length: rows }, (_, index) => index * 10);
  stage.addChild(ui);
  return { list: ui.list, drawn, selected };
}

test('a drag whose release went to another window ends when the mouse comes back, without a click', () => {
  const handle = square(100);
  const log: string[] = [];
  handle.on('click', null, () => log.push('click'));
  stage.on('up', null, () => log.push('up'));
  stage.addChild(handle);
  mouse.down({ x: 50, y: 50 });
  // A move without a button held shows that the release was missed, so the press ends here with an
  // 'up' and no 'click'.
  mouse.hover({ x: 60, y: 50 });
  expect(log).toEqual(['up']);
  mouse.down({ x: 50, y: 50 });
  // This presses again while the press before is still held. That one is ended first, with an 'up'
  // of its own; then come the 'up' and the 'click' of the new one.
  mouse.click({ x: 50, y: 50 });
  expect(log).toEqual(['up', 'up', 'up', 'click']);
});

test('a list builds only the cells in view and reuses them', () => {
  const { list: rows, drawn } = makeList(10_000);
  const made = new Set(rows.cells);
  expect(rows.cells).toHaveLength(5);
  drawn.length = 0;
  // 990 pixels are 49 and a half rows. Each step leaves all former rows behind, so a list that
  // didn't reuse cells would make new ones every time, and every other stop cuts through a row at
  // both ends, where six cells are needed instead of five.
  for (let value = 0; value <= rows.scrollBar.max; value += 990) {
    rows.scrollBar.value = value;
    for (const cell of rows.cells) made.add(cell);
  }
  expect(made.size).toBeLessThanOrEqual(7);
  rows.scrollTo(500);
  expect(rows.startIndex).toBe(500);
  expect(rows.getCell(503)?.lb.text).toBe('5030');
  drawn.length = 0;
  // One row further, rows 501 to 505 are in view. Four of them were there before and keep their
  // cells, so 505 alone is drawn.
  rows.scrollBar.value += 20;
  expect(drawn).toEqual([505]);
});

test('list selection: taps, refills, -1 and emptying', () => {
  const { list: rows, drawn, selected } = makeList(20);
  // At y 30 the tap falls into row 1, which reaches from 20 to 40.
  mouse.click({ x: 50, y: 30 });
  expect(selected).toEqual([1]);
  expect(rows.cells.map((cell) => cell.selectBox.visible)).toEqual([false, true, false, false, false]);
  // Setting the index that is already selected tells the handler nothing.
  rows.selectedIndex = 1;
  expect(selected).toEqual([1]);

  drawn.length = 0;
  rows.scrollBar.value = 40;
  const { array } = rows;
  // Giving the same array again keeps the selection and the scroll position but draws every row in
  // view. At 40 pixels these are rows 2 to 6; slice drops what the scrolling itself has drawn
  // before.
  rows.array = array;
  expect([rows.selectedIndex, rows.scrollBar.value]).toEqual([1, 40]);
  expect(drawn.slice(-5)).toEqual([2, 3, 4, 5, 6]);

  rows.selectedIndex = -1;
  expect(selected).toEqual([1, -1]);
  rows.selectedIndex = 3;
  rows.array = [];
  expect(rows.selectedIndex).toBe(-1);
  expect(rows.cells).toHaveLength(0);
});

test('the selection of a list goes with its row, and stays in its place where rows are made anew', () => {
  const { list: rows, selected } = makeList(0);
  const [a, b, c] = ['a', 'b', 'c'].map((name) => ({ name }));
  rows.array = [a, b, c];
  rows.selectedIndex = 1;
  // The selected b is found again as the same object, now at index 2. The handler is not told,
  // since the selection is still the same row.
  rows.array = [c, a, b];
  expect([rows.selectedIndex, selected]).toEqual([2, [1]]);
  // These are copies, so none of the old objects can be found in the array. The index stays at 2,
  // whichever row is there now.
  rows.array = [{ ...a }, { ...b }, { ...c }];
  expect(rows.selectedIndex).toBe(2);
});

test('dragging a list scrolls it, swings back at its ends and selects nothing', () => {
  const { list: rows, selected } = makeList(10_000);
  rows.elastic = 80;
  mouse.drag({ x: 50, y: 90 }, { x: 50, y: 30 });
  expect(rows.scrollBar.value).toBeGreaterThan(40);
  expect(selected.splice(0)).toEqual([]);
  pass(3000);
  // It has come to rest: a tap no longer has to stop it.
  mouse.click({ x: 50, y: 30 });
  // The row under the tap follows from the scroll position: at a value of 50, y 30 would be 80
  // pixels down, in row 4.
  expect(selected.splice(0)).toEqual([Math.floor((rows.scrollBar.value + 30) / 20)]);
  rows.scrollBar.value = 0;
  mouse.down({ x: 50, y: 20 });
  // Pulled 70 pixels down at the very top, the list goes below 0 because elastic allows it. After
  // the release it has to return to exactly 0.
  for (let y = 20; y <= 90; y += 10) mouse.move({ x: 50, y });
  expect(rows.scrollBar.value).toBeLessThan(-10);
  mouse.up({ x: 50, y: 90 });
  pass(1000);
  expect(rows.scrollBar.value).toBe(0);
  expect(selected).toEqual([]);
});

test('a panel scrolls what it holds', () => {
  const area = stage.addChild(build(panel({ width: 100, height: 100 })));
  const content = area.addChild(new Node().size(80, 250));
  // The content is 250 high and the panel 100, which leaves 150 to scroll.
  expect(area.vScrollBar.max).toBe(150);
  area.vScrollBar.value = 60;
  expect(content.localToGlobal(0, 0)).toEqual({ x: 0, y: -60 });
  // The range shrinks to 120 - 100 = 20, and the value of 60 has to come down with it, or the
  // panel would show empty space.
  content.height = 120;
  expect([area.vScrollBar.max, area.vScrollBar.value]).toEqual([20, 20]);
  // Its lower edge at 300 widens the range to 200. With the former 20 the tween could not reach
  // 150.
  area.addChild(square(100, 0, 200));
  Tween.to(area.vScrollBar, { value: 150 }, 300);
  pass(400);
  expect(area.vScrollBar.value).toBe(150);
  content.removeSelf();
  // With the first content gone, the added square is the first child left. Destroying a child must
  // shrink the range just as removing it does.
  area.content.children[0].destroy();
  expect(area.vScrollBar.max).toBe(0);
});

test('of two that scroll, one in the other, a finger moves the one that it moved first', () => {
  const outer = stage.addChild(build(panel({ width: 100, height: 100 })));
  const inner = outer.addChild(build(panel({ width: 100, height: 300, scroll: 'horizontal' })));
  inner.addChild(square(300));
  // The finger goes 80 pixels sideways and 50 up. The inner panel takes the drag, and the outer
  // one must not move by the vertical part.
  mouse.drag({ x: 90, y: 90 }, { x: 10, y: 40 });
  expect([inner.hScrollBar.value > 30, outer.vScrollBar.value]).toEqual([true, 0]);
  mouse.drag({ x: 90, y: 90 }, { x: 90, y: 40 });
  expect(outer.vScrollBar.value).toBeGreaterThan(30);
});

/**
 * Half of the odd width is 200.5, while the place expected below is in whole pixels, 200 left of
 * the stage's middle.
 */
const AskUI = dialog('ui.test.AskUI', box({ width: 401, height: 200 }));

test('dialogs: centred at once, closed by a click beside, telling how', () => {
  const log: (string | undefined)[] = [];
  const [first, second] = [new AskUI(), new AskUI()];
  first.closeHandler = (type) => log.push(type);
  second.closeHandler = (type) => log.push(`second ${type}`);
  first.popup();
  second.popup();
  // The opening effect is only seen: the place is the final one from the start.
  expect([first.x, first.y]).toEqual([Math.trunc(stage.width / 2) - 200, Math.trunc(stage.height / 2) - 100]);
  // A click beside both closes the topmost alone and passes 'side' to its handler; the first
  // dialog stays open.
  mouse.click({ x: 5, y: 5 });
  expect([first.isPopup, second.isPopup]).toEqual([true, false]);
  mouse.click({ x: stage.width / 2, y: stage.height / 2 });
  expect(first.isPopup).toBe(true);
  first.close();
  // Closing what is closed already does nothing: the log holds one undefined, for the close
  // without a type.
  first.close();
  expect(log).toEqual(['second side', undefined]);
  expect(dialogs.topmost).toBeUndefined();
});

test('a double click does not close the dialog that its first half has opened', () => {
  const ask = new AskUI();
  stage.addChild(Object.assign(square(40), { mouseEnabled: true })).on('click', null, () => ask.popup());
  // The first half opens the dialog in the middle of the stage. The second, at 22, 20, falls
  // beside it and would close it if it were taken as a click of its own.
  mouse.doubleClick({ x: 20, y: 20 }, { x: 22, y: 20 });
  expect(ask.isPopup).toBe(true);
  mouse.click({ x: 60, y: 20 });
  expect(ask.isPopup).toBe(false);
});

test('a button for single clicks takes no other press until the answer is there', () => {
  const pressed = vi.fn();
  const answers: (() => void)[] = [];
  // Keeps the callbacks instead of running them, so that the test decides when the answer has
  // come.
  const asked = vi.spyOn(line, 'whenAnswered').mockImplementation((ready) => void answers.push(ready));
  stage.addChild(build(button({ width: 90, height: 50, singleClick: true }))).on('click', null, pressed);
  // Too far apart for a double click.
  mouse.click({ x: 10, y: 40 });
  // 30 pixels from the first click, beyond the 15 of a repeat. What stops this press is the wait
  // for the answer.
  mouse.click({ x: 40, y: 40 });
  expect(pressed).toHaveBeenCalledTimes(1);
  answers[0]();
  mouse.click({ x: 70, y: 40 });
  expect(pressed).toHaveBeenCalledTimes(2);
  asked.mockRestore();
});

test('a double click presses a button for single clicks once, and so does the row that it is in', () => {
  const pressed = vi.fn();
  const pay = stage.addChild(build(button({ width: 50, height: 50, singleClick: true })));
  pay.on('click', null, () => pressed('pay'));
  stage.on('click', null, () => pressed('row'));
  mouse.doubleClick({ x: 20, y: 20 });
  expect(pressed.mock.calls).toEqual([['pay'], ['row']]);
  // A separate click on the same spot counts again, once for the button and once for the stage,
  // which makes four.
  mouse.click({ x: 20, y: 20 });
  expect(pressed).toHaveBeenCalledTimes(4);
});

test('a double click does only the first on a button that then does something else', () => {
  const pressed = vi.fn();
  const count = stage.addChild(build(button({ x: 150, width: 50, height: 50, label: '3 left' })));
  const wear = stage.addChild(build(button({ x: 50, width: 50, height: 50, label: 'wear' })));
  const earn = stage.addChild(
    build(button({ x: 100, width: 50, height: 50 }, [image({ skin: painted(1) })])),
  );
  const title = earn.children[0] as Image;
  // Runs before the counting listener, so the first click on it finds two calls and writes "1
  // left". From "3 left" only the number differs, so the button still does the same and takes the
  // second half too, unlike the two with another word or picture.
  count.on('click', null, () => (count.label = `${3 - pressed.mock.calls.length} left`));
  wear.on('click', null, () => (wear.label = 'take off'));
  earn.on('click', null, () => (title.skin = painted(2)));
  for (const one of [count, wear, earn]) one.on('click', null, () => pressed(one.x));
  for (const x of [70, 120, 170]) mouse.doubleClick({ x, y: 20 });
  expect(pressed.mock.calls.flat()).toEqual([50, 100, 150, 150]);
  mouse.click({ x: 72, y: 40 });
  expect(pressed).toHaveBeenCalledTimes(5);
});

test('a second press on a dialog that the first has closed does not reach the one beneath', () => {
  const { pointer } = stage;
  const allowed = pointer.isTooEarly;
  // The test stage has put its own isTooEarly over the method of the class. Deleting the property
  // brings that method back for this test.
  Reflect.deleteProperty(pointer, 'isTooEarly');
  pointer['_changes'] = [];
  const [shop, purchase] = [new AskUI(), new AskUI()];
  shop.popup();
  // Forgets that the shop has come, so what follows depends on the purchase dialog alone.
  pointer['_changes'] = [];
  purchase.popup();
  purchase.close();
  const { width, height } = stage;
  // The middle of the stage lay under the closed dialog. 300 to the side is outside it, since it
  // reaches little more than 200 from the middle.
  const isSpared = (dx: number) => pointer.isTooEarly(width / 2 + dx, height / 2);
  expect([isSpared(0), isSpared(300)]).toEqual([true, false]);
  shop.close();
  pointer.isTooEarly = allowed;
});

test('where a window has just come or gone, nothing takes a press for a moment', () => {
  const clock = vi.spyOn(performance, 'now');
  onTestFinished(() => clock.mockRestore());
  let now = 1e7;
  const { pointer } = stage;
  // Reports the changes so far as drawn, then lets 350 ms go by, after which the area takes
  // presses again. The order matters: the wait counts from the drawing.
  const later = () => {
    pointer.drawn();
    clock.mockReturnValue((now += 350));
  };
  const allowed = pointer.isTooEarly;
  Reflect.deleteProperty(pointer, 'isTooEarly');
  const [layer, below, above] = [new Node(), square(200), square(100, 50, 50)];
  stage.addChild(layer).addChildren(below, above);
  const log: string[] = [];
  below.on('click', null, () => log.push('below'));
  above.on('click', null, () => log.push('above'));

  later();
  // A click may have called it.
  pointer['_releasedAt'] = now;
  pointer.spare(above, layer);
  // 60 lies on both squares and is refused because the upper has just come. 10 lies on the lower
  // alone, outside the changed area, and gets through.
  for (const at of [60, 10]) mouse.click({ x: at, y: at });
  // On a busy device it is drawn only now.
  clock.mockReturnValue((now += 1000));
  // A second has gone by, but nothing was drawn since the change, so this press is still refused
  // and adds nothing to the log.
  mouse.click({ x: 60, y: 60 });
  expect(log.splice(0)).toEqual(['below']);
  later();
  // The second press on one spot is meant for what was there at the first.
  Object.assign(pointer, { _released: { x: 60, y: 60 } });
  expect([pointer.isTooEarly(60, 60), pointer.isTooEarly(120, 120)]).toEqual([true, false]);
  later();
  mouse.click({ x: 60, y: 60 });
  above.removeSelf();
  pointer.spare(above, layer);
  // The same after a removal: at 60, where the upper square was, the lower one takes no press yet,
  // while at 10 it does.
  for (const at of [60, 10]) mouse.click({ x: at, y: at });
  expect(log.splice(0)).toEqual(['above', 'below']);
  later();
  mouse.click({ x: 60, y: 60 });
  expect(log).toEqual(['below']);
  pointer.isTooEarly = allowed;
});

test('what comes unasked takes no tap from the button that it covers, but stays in the way of the map', () => {
  const { pointer } = stage;
  const allowed = pointer.isTooEarly;
  Reflect.deleteProperty(pointer, 'isTooEarly');
  const [layer, map, button, notice] = [new Node(), square(300), square(100), square(200)];
  stage.addChild(layer).addChildren(map, button);
  const log: string[] = [];
  map.on('down', null, () => log.push('map'));
  button.on('click', null, () => log.push('button'));
  notice.on('click', null, () => log.push('notice'));
  const come = () => {
    // With no release in the recent past, the notice counts as having come by itself and not in
    // answer to a press.
    pointer['_releasedAt'] = -Infinity;
    layer.addChild(notice);
    pointer.spare(notice, layer);
  };
  // The press begins on the button before the notice covers it, and the release still has to click
  // the button.
  mouse.down({ x: 10, y: 10 });
  come();
  mouse.up({ x: 10, y: 10 });
  come();
  // At 10 the tap goes through the notice to the button beneath. At 150 there is just the map
  // beneath, so neither the map nor the notice hears anything.
  for (const at of [10, 150]) mouse.click({ x: at, y: at });
  expect(log.splice(0)).toEqual(['button', 'button']);
  notice.removeSelf();
  pointer.spare(notice, layer);
  // Once the notice has gone, even the button takes no press at this place for the moment.
  mouse.click({ x: 10, y: 10 });
  expect(log).toEqual([]);
  pointer.isTooEarly = allowed;
});

test('the second half of a double click reaches what it began on, under what the first has opened', () => {
  const { pointer } = stage;
  const allowed = pointer.isTooEarly;
  Reflect.deleteProperty(pointer, 'isTooEarly');
  pointer['_changes'] = [];
  const [layer, item, tooltip] = [new Node(), square(100), square(200)];
  stage.addChild(layer).addChild(item);
  const log: string[] = [];
  const open = () => {
    layer.addChild(tooltip);
    pointer.spare(tooltip, layer);
  };
  item.on('click', null, () => log.push('item'));
  item.on('click', null, open);
  tooltip.on('click', null, () => log.push('tooltip'));
  // The first half opens the tooltip over the item. The second reaches neither the tooltip nor the
  // item as another click, so 'item' is logged once.
  mouse.doubleClick({ x: 10, y: 10 });
  expect(log.splice(0)).toEqual(['item']);
  tooltip.removeSelf();
  // With somebody listening for 'doubleclick', the second half counts as a click as well, and
  // 'double' follows it.
  item.on('doubleclick', null, () => log.push('double'));
  Object.assign(pointer, { _changes: [], _lastClick: undefined });
  mouse.doubleClick({ x: 10, y: 10 });
  expect(log).toEqual(['item', 'item', 'double']);
  pointer.isTooEarly = allowed;
});

test('a row that has just moved takes no press; one that stays does', () => {
  const { pointer } = stage;
  const allowed = pointer.isTooEarly;
  Reflect.deleteProperty(pointer, 'isTooEarly');
  pointer['_changes'] = [];
  const rows = stage.addChild(
    build(list({ width: 100, height: 150, cell: box({ width: 100, height: 50 }) })),
  );
  const clicked: unknown[] = [];
  rows.clickHandler = (_cell, index) => clicked.push(rows.getItem(index));
  // Presses the middle of each of the three rows, which are 50 high.
  const press = () => [25, 75, 125].forEach((y) => mouse.click({ x: 10, y }));
  rows.array = ['claimed', 'first', 'second'];
  press();
  // The first two rows change places and refuse their presses. The third keeps its place, so this
  // round adds 'second' alone.
  rows.array = ['first', 'claimed', 'second'];
  press();
  rows.array = ['new', 'other', 'second'];
  // With the changes forgotten, the rows take presses at once, and all three are logged.
  pointer['_changes'] = [];
  press();
  expect(clicked).toEqual(['claimed', 'first', 'second', 'second', 'new', 'other', 'second']);
  // Whoever has moved it by his own press may be about to press the next.
  const [now, hand] = [performance.now(), 500];
  // Swaps two rows and asks 500 ms later. The place is still spared if a release came just before
  // the swap, and no longer if there was none.
  const isSpared = (releasedAt: number) => {
    Object.assign(pointer, { _changes: [], _releasedAt: releasedAt });
    rows.array = [rows.getItem(1), rows.getItem(0)];
    pointer.drawn();
    return pointer.isTooEarly(10, 25, now + hand);
  };
  expect([isSpared(now), isSpared(-Infinity)]).toEqual([true, false]);
  pointer.isTooEarly = allowed;
});

test('text sizes are known at once, with breaks between Chinese characters and around words', () => {
  const text = build(label({ text: '一二三四', fontSize: 20 }));
  // Each character is as wide as the font size, 4 × 20 = 80, and a line is 24 high.
  expect([text.width, text.height]).toEqual([80, 24]);
  // Two characters of 20 fit into 50 and a third does not, so there are two lines of 24.
  Object.assign(text, { wordWrap: true, width: 50 });
  expect(text.height).toBe(48);
  text.text = 'a bcdefg';
  expect(text.height).toBe(48);
});

/** Left, top, right and bottom of what is painted; the stage is black. */
function inkBox() {
  const { gl } = stage.renderer;
  const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
  const pixels = new Uint8Array(width * height * 4);
  // Draws and reads in one go, since a WebGL canvas need not keep its pixels once the browser has
  // shown them.
  stage.draw();
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  // Begins inside out, so that the first painted pixel sets all four sides.
  const box = [width, height, 0, 0];
  for (let i = 0; i < width * height; i++) {
    // The red channel stands for the brightness; faint pixels at the rim of a glyph don't count.
    if (pixels[i * 4] < 100) continue;
    // WebGL's rows begin at the bottom, so y is turned over to count from the top.
    const [x, y] = [i % width, height - 1 - Math.floor(i / width)];
    box[0] = Math.min(box[0], x);
    box[1] = Math.min(box[1], y);
    box[2] = Math.max(box[2], x);
    box[3] = Math.max(box[3], y);
  }
  return box;
}

test('a text stands in its box as it is told to', () => {
  const wrapped = { wordWrap: true, width: 50 };
  const boxes = [
    {},
    { align: 'center' },
    { align: 'right' },
    { valign: 'middle' },
    { valign: 'bottom' },
    { letterSpacing: 15 },
    { stroke: 10, strokeColor: '#ffffff' },
    wrapped,
    { ...wrapped, leading: 25 },
  ].map((own) => {
    // The text is 80 by 48 at most in these boxes, or 80 by 48 per line, leaving 320 beside it and
    // 152 below: centred it moves by 160, in the middle by 76.
    const place = { x: 200, y: 100, width: 400, height: 200 };
    // The tested settings come last, so a wrapped text gets its width of 50 instead of 400. Its
    // second character then goes below the first: 40 less on the right, 48 more at the bottom, or
    // 73 with a leading of 25.
    const text = stage.addChild(build(label({ text: '口口', fontSize: 40, ...place, ...(own as object) })));
    const box = inkBox();
    text.destroy();
    return box;
  });
  // A precision of -0.7 allows about 2.5 pixels either way, as fonts differ a little in where
  // their ink begins.
  expect(boxes[0]).toEqual([205, 109, 274, 141].map((side) => expect.closeTo(side, -0.7)));
  // By how much each side stands elsewhere than the plain text's.
  expect(boxes.slice(1).map((box) => box.map((side, i) => side - boxes[0][i]))).toEqual([
    [160, 0, 160, 0],
    [320, 0, 320, 0],
    [0, 76, 0, 76],
    [0, 152, 0, 152],
    [0, 0, 15, 0],
    [-5, -5, 5, 5],
    [0, 0, -40, 48],
    [0, 0, -40, 73],
  ]);
});

test('glyphs that join a page on the graphics card look as when all of it is sent', () => {
  const text = stage.addChild(build(label({ text: '甲乙', fontSize: 20, color: '#ffffff' })));
  const picture = () => {
    const { gl } = stage.renderer;
    const pixels = new Uint8Array(100 * 30 * 4);
    stage.draw();
    gl.readPixels(0, gl.drawingBufferHeight - 30, 100, 30, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    return pixels;
  };
  const before = picture();
  text.text = '丙丁g';
  const joined = picture();
  // Unloading takes the pages off the graphics card, so the next picture has to send them whole.
  // It must equal the one where the new glyphs joined pages already there.
  for (const page of glyphs['_pages']) page.texture.source.unload();
  expect(joined).toEqual(picture());
  // Without this, a text that had not changed at all would pass too.
  expect(joined).not.toEqual(before);
});

test('a destroyed node ends its tweens, and frees what was drawn for it', () => {
  const node = square(10);
  const { view } = node.addChild(build(label({ text: 'a' })));
  Tween.to(node, { y: 100 }, 100);
  node.destroy();
  // Longer than the tween's 100 ms, so a tween still alive would have moved y away from 0.
  pass(200);
  expect([node.y, node.view.destroyed, view.destroyed]).toEqual([0, true, true]);
});

test('markup: looks, line breaks, links', () => {
  const text = stage.addChild(
    build(
      richText({ fontSize: 20, html: "<FONT color='#ff0000'>一</FONT><br/><a href='event:go'>二三</a>&lt;" }),
    ),
  );
  const links: string[] = [];
  text.on('link', null, (name: string) => links.push(name));
  // The '&lt;' becomes one more character behind the two of 20, hence more than 40. The break
  // makes two lines of 24.
  expect([text.textWidth > 40, text.textHeight]).toEqual([true, 48]);
  mouse.click({ x: 10, y: 10 });
  // On the second line, from 24 to 48, and in its second character, from 20 to 40. The click
  // before hit the first line, which is no link.
  mouse.click({ x: 30, y: 30 });
  expect(links).toEqual(['go']);
});

test('a text field takes what the page types, within its limits', () => {
  const input = stage.addChild(build(textInput({ width: 100, height: 30, restrict: '0-9', maxChars: 4 })));
  const events: string[] = [];
  for (const type of ['focus', 'input', 'enter', 'blur']) input.on(type, null, () => events.push(type));
  mouse.click({ x: 10, y: 10 });
  const field = document.activeElement as HTMLInputElement;
  field.value = '12ab';
  // Setting the value from a script fires no event, so the typing is announced by hand. The
  // letters are then dropped by the restriction.
  field.dispatchEvent(new InputEvent('input'));
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  // Leaving the stage has to end the typing: 'blur' is told, and the field goes out of the
  // document.
  input.removeSelf();
  expect([input.text, field.maxLength, field.isConnected]).toEqual(['12', 4, false]);
  expect(events).toEqual(['focus', 'input', 'enter', 'blur']);
});

test('the letters of an input method are no text yet, and its enter is no answer', () => {
  const input = stage.addChild(build(textInput({ width: 100, height: 30 })));
  const events: string[] = [];
  for (const type of ['input', 'enter']) input.on(type, null, () => events.push(type + input.text));
  input.focus = true;
  const field = document.activeElement as HTMLInputElement;
  field.value = 'ni';
  // While letters are being composed, the field's value must not reach the text. It does with
  // 'compositionend'.
  field.dispatchEvent(new InputEvent('input', { isComposing: true }));
  field.value = '你';
  field.dispatchEvent(new CompositionEvent('compositionend'));
  // Key code 229 marks a key that the input method has taken for itself, so this Enter merely
  // confirms the characters. The one with 13 is the user's answer.
  for (const keyCode of [229, 13]) {
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode }));
  }
  expect(events).toEqual(['input你', 'enter你']);
  input.destroy();
});

test('enter begins a new line in a field of several', () => {
  const input = stage.addChild(build(textInput({ width: 100, height: 60, multiline: true })));
  const answered = vi.fn();
  input.on('enter', null, answered);
  input.focus = true;
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  expect([document.activeElement!.tagName, answered.mock.calls]).toEqual(['TEXTAREA', []]);
  input.destroy();
});

test('the first digit takes the place of the number; a letter goes behind the text', () => {
  const selected = (restrict: string) => {
    const input = stage.addChild(build(textInput({ width: 100, height: 30, restrict, text: '800' })));
    mouse.click({ x: 10, y: 10 });
    const { selectionStart, selectionEnd } = document.activeElement as HTMLInputElement;
    input.destroy();
    // Length of the selection after the click: 3 means that typing replaces all of '800', 0 that
    // there is just a caret.
    return selectionEnd! - selectionStart!;
  };
  expect([selected('0-9'), selected('')]).toEqual([3, 0]);
});

test('of two pictures, the second shows the chosen tab, and never the one that is pointed at', () => {
  const [chosen, other, plain] = [true, false, undefined].map((selected, i) => {
    const one = build(button({ x: i * 100, width: 80, height: 40 }));
    // An own property hides the picture of the class, so the two states are there without anything
    // being loaded.
    Object.defineProperty(one, 'picture', { value: { states: [Texture.EMPTY, Texture.WHITE] } });
    // A button whose selected was never set counts as a plain one, and shows the second picture
    // when it is pointed at. Setting it, even to false, makes it a tab.
    if (selected !== undefined) one.selected = selected;
    return stage.addChild(one);
  });
  const shown = [chosen, other, plain].map((one) => {
    mouse.hover({ x: one.x + 40, y: 20 });
    return one['state'];
  });
  expect(shown).toEqual([1, 0, 1]);
});

test('a picture stays below what lies on it, however often it is drawn in another way', async () => {
  const one = stage.addChild(
    build(image({ skin: painted(1), width: 80, height: 40 }, [label({ text: 'x' })])),
  );
  // The skin loads in its own time, and before that there is no picture to put in order.
  await vi.waitFor(() => expect(one.picture).toBeTruthy());
  // Each change of the grid switches between a stretched and a sliced picture. The new one has to
  // take the old one's place at the bottom, not join on top of the label.
  for (const sizeGrid of ['4,4,4,4', '', '4,4,4,4', '']) one.sizeGrid = sizeGrid;
  expect(one.view.children).toHaveLength(2);
  expect(one.view.children[1]).toBe(one.children[0].view);
});

test('a tab bar has as many tabs as it has names, also when there were more', () => {
  const tab = Object.assign(new Tab(), { labels: '一,二,三' });
  tab.labels = '甲,乙';
  expect(tab.items.map(({ label }) => label)).toEqual(['甲', '乙']);
});

test('a picture takes another tint while it shows', async () => {
  const picture = stage.addChild(build(image({ skin: painted(3), tint: 0xff0000 })));
  await expect.poll(() => picture.picture).toBeTruthy();
  picture.tint = 0x00ff00;
  // Reads the sprite that is drawn, since the node's own property would hold the new tint in any
  // case.
  expect(picture['_sprite']!.tint).toBe(0x00ff00);
});

test('whether anything of a node is drawn in an area: its own picture, or a part that no edge cuts off', () => {
  const outer = stage.addChild(new Node().size(100, 60).pos(200, 100));
  outer.scale = 2;
  outer.pivotX = 10;
  outer.pivotY = 5;
  outer.clip = true;
  // With the pivot scaled too, outer begins at 200 - 20 = 180 and 100 - 10 = 90, and its edge lies
  // at 380 and 210. The part begins at 180 + 160 = 340 and 90 + 80 = 170.
  const part = outer.addChild(build(image({ x: 80, y: 40, width: 40, height: 50 })));
  const isDrawn = (...area: [number, number, number, number]) => outer.isDrawnIn(...area);
  // Of a part without a picture nothing is.
  expect(isDrawn(0, 0, 900, 900)).toBe(false);
  part.addChild(new Sector(0xffffff)).size(30, 20);
  // It covers 340 to 400 and 170 to 210 of the stage, of which the box leaves 340 to 380.
  const seen = [
    isDrawn(300, 150, 341, 171),
    isDrawn(300, 150, 340, 300),
    isDrawn(300, 100, 400, 170),
    isDrawn(379, 209, 500, 500),
    isDrawn(380, 150, 500, 300),
    isDrawn(300, 210, 500, 300),
  ];
  // Areas that merely touch don't count: one that ends at 340 or begins at 380 misses, while a
  // single pixel at 340, 170 or at 379, 209 is enough.
  expect(seen).toEqual([true, false, false, true, false, false]);
  // The same as the stage sees it, for a part of it.
  const isOver = (x: number, y: number) => part.isDrawnOver({ x, y, width: 2, height: 2 });
  // Here the part's full extent counts, also beyond outer's edge at 380: the square of 2 by 2 at
  // 399, 209 still meets it, the one at 400 doesn't.
  expect([isOver(339, 169), isOver(337, 169), isOver(399, 209), isOver(400, 209)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
  part.alpha = 0;
  expect(isDrawn(300, 150, 500, 300)).toBe(false);
});

test('a slice of a disc grows from twelve o’clock to the left, as the time that is left', () => {
  const slice = new Sector(0xff0000);
  slice.draw(10, 0.25);
  const [mesh] = slice.view.children as Mesh[];
  const { positions, indices } = mesh.geometry;
  // Adding 0 turns a -0 from the rounding into 0, which toEqual would otherwise tell apart.
  const points = Array.from(positions, (at) => Math.round(at) + 0);
  // The centre comes first, then the top at 0, -10. A quarter further, the rim ends at -10, 0,
  // which is the left, as y grows downwards.
  expect([points.slice(0, 4), points.slice(-2)]).toEqual([
    [0, 0, 0, -10],
    [-10, 0],
  ]);
  // The triangles fan out from the centre, point 0, and each shares a rim point with the one
  // before.
  expect(Array.from(indices.slice(0, 6))).toEqual([0, 1, 2, 0, 2, 3]);
});
