/*
 * Runs the interface effects on a real stage, with a clock that the tests move by hand. The tests
 * share that stage and clock, so time only goes forward from one to the next, and the stage gets
 * its size back after each. Most start something, let a stretch of time pass and compare places,
 * opacity or children with worked-out numbers.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { FontClip } from '../../kit/display/FontClip';
import { Node } from '../../kit/display/Node';
import type { Stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers, layers } from '../layers';
import { LayoutManager } from '../LayoutManager';
import { fakeContent } from '../testing/fakeContent';
import { CommonEffect } from './CommonEffect';
import { playCommonEffect, removeCommonEffect } from './commonEffects';
import { FlyUtils } from './FlyUtils';
import { FontclipEffect } from './FontclipEffect';
import { MediatorDisPlayManager } from './MediatorDisPlayManager';
import { playRiseTxtAnimation } from './playRiseTxtAnimation';

let stage: Stage;
let time = 1e7;
const pass = (ms: number) => {
  // Whole frames of 16 ms, so the time is rounded up: 100 becomes 7 frames, or 112 ms.
  for (const end = time + ms; time < end;) timer.update((time += 16));
};

beforeAll(async () => {
  stage = await testStage();
  await fakeContent((address) => address.includes('absent'));
  addLayers();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => stage.size(1280, 720));

const node = () => stage.addChild(new Node().size(100, 50));

test('a parent has each effect once, and loses it with itself or when it is removed', () => {
  const parent = node();
  playCommonEffect(parent, 'glow', 1, 2);
  playCommonEffect(parent, 'glow', 3, 4);
  playCommonEffect(parent, 'glow', 5, 6, { id: 1 });
  expect(parent.children.map(({ x, y }) => [x, y])).toEqual([
    [3, 4],
    [5, 6],
  ]);
  // Without an id this means id 0, so the effect with id 1 stays until the parent leaves the
  // stage.
  removeCommonEffect(parent, 'glow');
  expect(parent.children).toHaveLength(1);
  parent.removeSelf();
  expect(parent.children).toHaveLength(0);

  stage.addChild(parent);
  // Leaving the stage no longer clears this one, so its removal has to be noticed when the parent
  // is destroyed.
  playCommonEffect(parent, 'glow', 0, 0, { autoRemove: false });
  const [lost] = parent.children;
  parent.destroy();
  // What was destroyed with its parent never comes out of the pool again.
  const fresh = Array.from({ length: 5 }, () => CommonEffect.create());
  expect([fresh.includes(lost as CommonEffect), fresh.some(({ destroyed }) => destroyed)]).toEqual([
    false,
    false,
  ]);
});

test('an effect that plays once goes by itself, also when its pictures are missing', async () => {
  const parent = node();
  const done = vi.fn();
  playCommonEffect(parent, 'absent', 0, 0, { loop: false, onComplete: done });
  // Waits in real time, as the pictures load asynchronously. The effect is taken away before its
  // callback runs, so the parent is already empty here.
  await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(1));
  expect(parent.children).toHaveLength(0);
});

test('a view slides in to its place, and is back there after it slid away', () => {
  const view = node().pos(200, 0);
  MediatorDisPlayManager.playView(view, MediatorDisPlayManager.DIR_RIGHT, true, 80);
  // Sliding in to the right starts 80 short of the place: 200 - 80 = 120, fully transparent.
  expect([view.x, view.alpha]).toEqual([120, 0]);
  pass(100);
  // Turns round in mid-slide. The place remembered from the first call must hold, or the view
  // would end where it was caught instead of at 200.
  MediatorDisPlayManager.playView(view, MediatorDisPlayManager.DIR_RIGHT, false, 80);
  pass(400);
  expect([view.x, view.alpha, view.visible]).toEqual([200, 1, false]);
});

test('flying pictures tell the first arrival, and none stays', () => {
  const arrived = vi.fn();
  FlyUtils.flyImg({
    from: { x: 0, y: 0 },
    to: { x: 500, y: 300 },
    count: 10,
    skin: 'Common/any.png',
    onArrive: arrived,
  });
  pass(600);
  expect(layers.layTopContainer.children).toHaveLength(10);
  pass(1200);
  expect([arrived.mock.calls.length, layers.layTopContainer.children.length]).toEqual([1, 0]);
});

test('placed views follow the stage, also one that was away while it changed', () => {
  const [corner, middle] = [node(), node()];
  LayoutManager.add(corner, 2, 2, -10, -20);
  LayoutManager.center(middle);
  middle.removeSelf();
  stage.size(1600, 720);
  // The corner keeps its margins: 1600 - 100 - 10 = 1490 and 720 - 50 - 20 = 650. The absent view
  // still has its old centre, (1280 - 100) / 2 = 590.
  expect([corner.x, corner.y, middle.x]).toEqual([1490, 650, 590]);
  stage.addChild(middle);
  expect([middle.x, middle.y]).toEqual([750, 335]);
});

test('texts rise over a node one beside the other, and go', () => {
  const target = node().pos(200, 300);
  const first = playRiseTxtAnimation(target, '+1');
  pass(500);
  const second = playRiseTxtAnimation(target, '+2', { duration: 2 });
  pass(600);
  // After about 1120 ms the one-second rise is over, at 200 + 80 and 300 - 80, and the fade has
  // begun to lift the label further. The precision of -1 allows for that with a tolerance of 5
  // pixels.
  expect([first.x, first.y]).toEqual([280, expect.closeTo(220, -1)]);
  expect(first.alpha).toBeLessThan(1);
  pass(500);
  // The first needs 1.5 seconds with its fade and has had over 1.6; the second needs 2.5 and has
  // had about 1.1.
  expect([first.destroyed, second.destroyed]).toEqual([true, false]);
  pass(2000);
  expect(second.destroyed).toBe(true);
});

test('a number rolls to its new value and ends on it, also when it leaves the stage on the way', () => {
  const digits = stage.addChild(new FontClip());
  const rolling = new FontclipEffect(digits);
  // Reads the number twice: after 128 ms, while it should still roll, and after another second,
  // when it should rest.
  const seen = (value: number) => {
    rolling.value = value;
    pass(16 * 8);
    const under = Number(digits.value);
    pass(1000);
    return [under, Number(digits.value)];
  };
  expect(seen(100)).toEqual([100, 100]);
  // The order matters, since every row starts from the value on which the one before it ended.
  for (const [value, before] of [
    [1007, 100],
    [3, 1007],
    [8, 3],
  ]) {
    const [under, end] = seen(value);
    // The product is positive only if the number has moved towards its goal: from 1007 to 3 both
    // differences are negative.
    expect([(under - before) * (value - before) > 0, end]).toEqual([true, value]);
  }
  rolling.value = 500;
  // No time passes after this, so leaving the stage alone must bring the number to its end.
  digits.removeSelf();
  expect(Number(digits.value)).toBe(500);
});
