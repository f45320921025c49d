/*
 * Taps beside controls, links and windows with real pointer events and checks which of them is
 * pressed. Controls put their names into `clicked`, and `tap` takes them out again, so it returns
 * only what that one tap pressed. Gaps are given in page pixels and places in stage pixels, as the
 * reach of a finger is measured on the page. The tests share one stage, so what one leaves there
 * can lie in the way of the next.
 */
import { expect, test, vi } from 'vitest';
import { build, label, richText } from '../display/layout';
import { Node, type PointerInput } from '../display/Node';
import { View } from '../display/View';
import { Browser } from '../host/Browser';
import { pointer, testStage } from '../testing/stage';

const stage = await testStage();
const finger = pointer(stage);
const clicked: string[] = [];

function area(name: string, x: number, y: number, width: number, height: number, parent: Node = stage) {
  const node = parent.addChild(new Node());
  node.on('click', null, () => clicked.push(name));
  return node.pos(x, y).size(width, height);
}

/** A tap so many page pixels beside a stage point, or below it. */
function tap(x: number, y: number, pagePixels = 0, touch = true, below = 0) {
  finger.click({ x: x + pagePixels * stage.pageScale, y: y + below * stage.pageScale, touch });
  return clicked.splice(0);
}

function windowAt(x: number) {
  const window = stage.addChild(new View());
  window.pos(x, 100).size(400, 300);
  return window;
}

test('a finger that just misses a control of a window presses it, and a mouse does not', () => {
  const window = windowAt(100);
  const near = area('near', 100, 100, 20, 20, window);
  const other = area('other', 140, 100, 20, 20, window);
  // The window stands at 100, so `near` covers 200 to 220 both ways, and this is the middle of its
  // right side: 220, 210.
  const edge = { x: 100 + near.x + near.width, y: 210 };
  expect(tap(edge.x, edge.y, 6)).toEqual(['near']);
  const foot = 200 + near.height;
  // 6 page pixels are within `REACH`, which is 8; 12 are not.
  expect([tap(210, foot, 0, true, 6), tap(210, foot, 0, true, 12)]).toEqual([['near'], []]);
  expect(tap(edge.x, edge.y, 12, false)).toEqual([]);
  expect(tap(edge.x, edge.y, 6, false)).toEqual([]);
  expect(tap(100 + other.x, edge.y, -2)).toEqual(['other']);
  expect(tap(100 + other.x + other.width, edge.y, 12)).toEqual([]);
  near.disabled = true;
  expect(tap(edge.x, edge.y, 2)).toEqual([]);
  window.destroy();
});

test('a finger that just misses a link in a text follows the nearest, and a mouse does not', () => {
  const html = '一二三四五<br><a href="event:one">一</a><br><a href="event:two">二</a>';
  const window = windowAt(100);
  const text = window.addChild(build(richText({ fontSize: 20, html })));
  text.on('link', null, (name: string) => clicked.push(name));
  const [top, foot] = [100 + text.height / 3, 100 + text.height];
  expect(tap(110, top, 0, false, -4)).toEqual([]);
  vi.spyOn(Browser, 'isTouched', 'get').mockReturnValue(true);
  expect([tap(110, top, 0, true, -4), tap(110, foot, 0, true, 6)]).toEqual([['one'], ['two']]);
  expect([tap(110, top, 0, true, -12), tap(120, foot - 2, 12)]).toEqual([[], []]);
  vi.restoreAllMocks();
  window.destroy();
});

test('above the map a small control answers as far as a thumb is wide, and a large one only where it stands', () => {
  const ground = stage.addChild(Object.assign(new Node(), { mouseEnabled: true }));
  // It listens to `down`, not to `click`, so `controlAt` finds nothing to press in it and the
  // search beside the finger goes on.
  ground.size(1280, 720).on('down', null, () => clicked.push('ground'));
  const controls = [area('small', 480, 200, 20, 20), area('large', 480, 400, 90, 90)];
  // The small control ends 10 stage pixels from its middle, and a thumb reaches 20 page pixels
  // from there. At a `pageScale` of 1 that leaves 10: a tap 8 beside it presses it, one 12 beside
  // it is the ground's.
  const thumb = 20 - 10 / stage.pageScale;
  expect([tap(500, 210, thumb - 2), tap(500, 210, thumb + 2), tap(500, 210, thumb - 2, false)]).toEqual([
    ['small'],
    ['ground'],
    ['ground'],
  ]);
  expect(tap(570, 440, 3)).toEqual(['ground']);
  for (const one of [ground, ...controls]) one.destroy();
});

test('it reaches neither through a window nor past what it hits', () => {
  const window = windowAt(500);
  expect(tap(500, 210, 2)).toEqual([]);
  area('hidden', 200, 100, 20, 20, window);
  const above = stage.addChild(new View());
  // This covers `hidden` whole, so `hitAt` gives this view there, which is not in the window and
  // has no control to offer.
  above.pos(690, 150).size(40, 100);
  expect(tap(690, 210, -2)).toEqual([]);
  above.destroy();

  area('row', 0, 200, 400, 40, window);
  area('button', 100, 240, 40, 40, window);
  // This is on the row, 2 above the button, which begins at 340. The row is a control itself, so
  // only a link inside it could take the press.
  expect(tap(620, 338)).toEqual(['row']);
});

test('in a row that can be pressed itself, a finger beside a link means the link, and one on it no other', () => {
  const window = windowAt(100);
  const row = area('row', 0, 0, 400, 100, window);
  const links = ['upper', 'lower'].map((text, i) => {
    const link = row.addChild(build(label({ text, fontSize: 20, x: 20, y: 24 + i * 26, height: 24 })));
    // Without the stop the row would hear the same click and add its own name.
    link.on('click', null, (input: PointerInput) => (input.stopPropagation(), clicked.push(text)));
    return 100 + link.y;
  });
  expect([tap(130, links[0], 0, true, -4), tap(130, links[1] + 24, 0, true, 4)]).toEqual([
    ['upper'],
    ['lower'],
  ]);
  // The upper link ends at 148 and the lower begins at 150. Taps at 146 and 152 are close to both,
  // but the link that is hit is then the control, and it does not contain the other.
  expect([tap(130, links[0] + 22), tap(130, links[1] + 2), tap(400, 110)]).toEqual([
    ['upper'],
    ['lower'],
    ['row'],
  ]);
  window.destroy();
});
