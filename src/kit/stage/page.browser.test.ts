/*
 * Runs the stage in a page whose size, edges, keyboard and clock are set by hand, and checks how
 * it fits and turns, where docked nodes and text fields land, which keys it tells of and when its
 * frames run. `turnPage` sets the size and fits the stage at once; the padding of `probe` stands
 * for the edges that a screen can't use, and is set before it. The tests share one stage, so after
 * each of them the page goes back to the design size without edges.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Dialog } from '../display/Dialog';
import { dialogs } from '../display/DialogManager';
import { List } from '../display/List';
import { Node } from '../display/Node';
import { TextInput } from '../display/TextInput';
import { testStage } from '../testing/stage';
import { timer } from '../time/Timer';

const stage = await testStage();
const page = vi.spyOn(window, 'innerWidth', 'get');
const height = vi.spyOn(window, 'innerHeight', 'get');
const probe = document.getElementById('screenEdges')!;

function turnPage(toWidth: number, toHeight: number) {
  page.mockReturnValue(toWidth);
  height.mockReturnValue(toHeight);
  stage.fit();
}

afterEach(() => {
  probe.style.padding = '0';
  turnPage(1280, 720);
});

test('what a notch and the home bar leave holds the whole design, in any turn of the phone', () => {
  probe.style.padding = '0px 47px 21px 47px';
  turnPage(844, 390);
  // The edges leave 750 by 369 page pixels. The height decides: at 720 / 369 = 1.95, 47 becomes
  // 91.7, rounded up to 92, and 21 becomes 41.
  const { x, y, width, height: high } = stage.safeArea;
  expect([x, y, stage.width - x - width, stage.height - high]).toEqual([92, 0, 92, 41]);
  expect(width).toBeGreaterThan(1280);
  expect(high).toBe(720);

  probe.style.padding = '47px 0px 34px 0px';
  turnPage(390, 844);
  // The stage is turned in a page higher than wide, so the page's top edge is the stage's left. At
  // 720 / 390, 47 becomes 87.
  expect([stage.safeArea.x, stage.safeArea.y]).toEqual([Math.ceil(47 * stage.pageScale), 0]);
  expect([stage.safeArea.height, stage.height]).toEqual([720, 720]);
});

test('a notch that comes to the other side moves what is docked, but not what covers all', async () => {
  const layer = stage.addChild(new Node());
  stage.on('resize', layer, () => {
    layer.dockArea = stage.safeArea;
    layer.size(stage.width, stage.height);
  });
  const part = layer.addChild(Object.assign(new Node(), { width: 100, height: 50, left: 10, bottom: 0 }));
  const cover = layer.addChild(Object.assign(new Node(), { left: 0, right: 0, top: 0, bottom: 0 }));
  const inner = cover.addChild(Object.assign(new Node(), { width: 10, height: 10, left: 0, top: 0 }));
  const dialog = new Dialog();
  dialog.size(200, 100).popup(false, false);
  probe.style.padding = '0px 0px 20px 40px';
  turnPage(844, 390);
  const inset = stage.safeArea.x;
  // At 720 / 370, 40 page pixels become 78, so `part` stands at 88. `cover` is docked on all four
  // sides and fills the stage, yet its child starts at 78.
  expect([part.x, part.y + 50, inner.x]).toEqual([inset + 10, 720, inset]);
  expect([cover.x, cover.width]).toEqual([0, stage.width]);
  const middle = dialog.x + 100;
  probe.style.padding = '0px 40px 20px 0px';
  // The page keeps its size and `turnPage` isn't called, so the stage has to notice the new
  // padding by itself, which may take a while.
  await expect.poll(() => part.x).toBe(10);
  expect(middle - dialog.x - 100).toBe(inset);
  dialogs.closeAll();
  stage.offAllCaller(layer);
  layer.destroy();
});

test('a field that is typed in closes when its list is scrolled, before its cell shows another row', () => {
  const rows = stage.addChild(new List<TextInput>());
  rows.size(200, 80);
  rows.itemRender = TextInput;
  rows.renderHandler = (cell, index) => (cell.size(200, 40).text = String(rows.getItem(index)));
  rows.array = ['a', 'b', 'c', 'd'];
  const [first] = rows.cells;
  first.focus = true;
  rows.scrollTo(2);
  // This is read right after the scroll, with no frame between: the field must be gone before its
  // cell serves another row.
  expect([first.focus, document.querySelector('input')]).toEqual([false, null]);
  rows.destroy();
});

test('a keyboard leaves the stage as it is, and the field stands above it', () => {
  turnPage(390, 844);
  const before = [stage.width, stage.height, stage.turned];
  // The keyboard leaves 300 page pixels, but the field would end at 1500 of the stage, which is
  // 812 down the page.
  const room = vi.spyOn(window.visualViewport!, 'height', 'get').mockReturnValue(300);
  const input = stage.addChild(new TextInput());
  input.size(200, 40).pos(1300, 600);
  const settle = () => timer.update(timer.currTimer + 100);
  input.focus = true;
  settle();
  // By itself a page of 390 by 370, wider than high, would turn the stage back.
  turnPage(390, 370);
  expect([stage.width, stage.height, stage.turned]).toEqual(before);
  const field = document.querySelector('input')!.getBoundingClientRect();
  expect(field.bottom).toBeLessThanOrEqual(300);
  expect(field.top).toBeGreaterThan(0);
  const corner = stage.fromPage(field.right, field.top);
  expect([corner.x, corner.y]).toEqual([expect.closeTo(1300, 0), expect.closeTo(600, 0)]);

  const next = stage.addChild(new TextInput());
  next.size(200, 40).pos(1500, 600);
  const { lift } = stage.keyboard;
  next.focus = true;
  // Going from field to field leaves the lift alone until the timer has run.
  expect(stage.keyboard.lift).toBe(lift);
  settle();
  const { right, top, bottom } = document.querySelector('input')!.getBoundingClientRect();
  expect(bottom).toBeLessThanOrEqual(300);
  expect(stage.fromPage(right, top).x).toBeCloseTo(1500, 0);

  // As what covers the whole stage does.
  stage.keyboard.leave();
  settle();
  expect([stage.keyboard.lift, stage.turned]).toEqual([0, true]);
  stage.fit();
  expect(stage.turned).toBe(true);
  // What stays that low is no keyboard's doing.
  timer.update(timer.currTimer + 1000);
  expect(stage.turned).toBe(false);
  room.mockRestore();
  input.destroy();
});

test('keys are told of, and whether they are typed into a field', () => {
  const told = vi.fn();
  for (const type of ['keydown', 'keyup']) stage.on(type, null, (key: unknown) => told(type, key));
  const field = document.body.appendChild(document.createElement('textarea'));
  const press = { key: 'b', ctrlKey: true, bubbles: true };
  window.dispatchEvent(new KeyboardEvent('keydown', press));
  field.dispatchEvent(new KeyboardEvent('keyup', press));
  expect(told.mock.calls).toEqual([
    ['keydown', { key: 'b', ctrlKey: true, typing: false }],
    ['keyup', { key: 'b', ctrlKey: true, typing: true }],
  ]);
  field.remove();
});

test('frames run until they are stopped; of a hidden page only the timers, once a second', () => {
  const frames: FrameRequestCallback[] = [];
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation((frame) => frames.push(frame));
  let tick = () => {};
  // Keeps the interval's callback for the test to call, and gives 7 as the id that `clearInterval`
  // must get back.
  vi.spyOn(window, 'setInterval').mockImplementation(((act: () => void) => ((tick = act), 7)) as never);
  const clear = vi.spyOn(window, 'clearInterval').mockReturnValue();
  const draw = vi.spyOn(stage, 'draw').mockReturnValue();
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  // The timer takes the later of its times, so this clock has to start ahead of where the earlier
  // tests left it.
  let now = timer.now() + 1e5;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  const next = () => frames.splice(0).forEach((frame) => frame(now));
  const counts = () => [frames.length, draw.mock.calls.length, timer.currTimer - begin];
  const begin = now;
  stage.start();
  stage.start();
  next();
  expect(counts()).toEqual([1, 1, 0]);
  now += 5000;
  tick();
  expect(counts()).toEqual([1, 1, 0]);
  hidden.mockReturnValue(true);
  tick();
  now += 400;
  tick();
  // The first hidden tick catches up 5000. One 400 later changes nothing, while one 600 later,
  // below, counts.
  expect(counts()).toEqual([1, 1, 5000]);
  now += 200;
  tick();
  expect(counts()).toEqual([1, 1, 5600]);
  stage.stop();
  next();
  now += 5000;
  tick();
  // The frame that still waited at `stop` neither draws nor asks for another, and the timer stays
  // at 5600 though the page is hidden.
  expect([counts(), clear.mock.calls]).toEqual([[0, 1, 5600], [[7]]]);
  // This gives back the page's real size too, so a test that needs `turnPage` has to stand before
  // this one.
  vi.restoreAllMocks();
});
