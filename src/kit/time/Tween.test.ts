/*
 * Checks tweens, time lines and easings against exact places at chosen times. They all hang on the
 * one shared timer, whose time runs on from test to test, so the tests move it by amounts instead
 * of setting it. A tween works out its place from the time passed since its start, so one long
 * frame gives the same place as many short ones.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Ease, type Easing } from './Ease';
import { TimeLine } from './TimeLine';
import { timer } from './Timer';
import { Tween } from './Tween';

const pass = (ms: number) => timer.update(timer.currTimer + ms);

beforeEach(() => pass(1));

test('moves through the setters and ends exactly on the value', () => {
  const seen: number[] = [];
  const target = {
    alpha: 1,
    get x() {
      return seen.at(-1) ?? 0;
    },
    set x(value: number) {
      seen.push(value);
    },
  };
  const onComplete = vi.fn();
  Tween.to(target, { x: 0.3, alpha: 0 }, 300, { delay: 100, onComplete });
  // Still inside the delay, so the new alpha below becomes the start value. At 250 the tween is
  // 150 of 300 along, which gives 0.25.
  pass(50);
  target.alpha = 0.5;
  pass(200);
  expect(target.alpha).toBe(0.25);
  expect(onComplete).not.toHaveBeenCalled();
  pass(151);
  pass(100);
  expect(seen).toEqual([0.15, 0.3]);
  expect(onComplete).toHaveBeenCalledOnce();
});

test('never completes inside the starting call', () => {
  const target = { x: 0, y: 0 };
  Tween.to(target, { x: 5 }, 0);
  // Starts exactly at the next frame, so its progress is 0 / 0; that NaN has to count as done.
  Tween.to(target, { y: 7 }, 0, { delay: 16 });
  Tween.to(target, { x: 5 }, 0.2, { onComplete: () => Tween.to(target, { x: 9 }, 0) });
  expect(target.x).toBe(0);
  pass(16);
  expect(target).toEqual({ x: 5, y: 7 });
  pass(16);
  expect(target.x).toBe(9);
});

test('several run on one target until they are replaced or stopped', () => {
  const target = { x: 0, y: 0 };
  Tween.to(target, { x: 100 }, 100);
  Tween.to(target, { y: 100 }, 100);
  pass(50);
  // Stops the x tween as well, which is why x stays at 50.
  Tween.to(target, { y: 0 }, 50, { replace: true });
  pass(25);
  expect(target).toEqual({ x: 50, y: 25 });
  // One that ends leaves the others.
  Tween.to(target, { x: 60 }, 5);
  pass(5);
  Tween.stopAll(target);
  pass(20);
  expect(target).toEqual({ x: 60, y: 20 });
});

test('counts in seconds, back and forth for ever', () => {
  const target = { y: 0 };
  Tween.seconds(target, { y: 20 }, 0.5, { repeat: Infinity, yoyo: true });
  // The third place is run 1.5, an odd run and so backwards: 1 - 0.5 of 20 is 10. The last is run
  // 202.5, forwards again.
  const places = [250, 250, 250, 250, 250, 100_000].map((ms) => {
    pass(ms);
    return target.y;
  });
  Tween.stopAll(target);
  expect(places).toEqual([10, 20, 10, 0, 10, 10]);

  const late = { x: 0 };
  Tween.seconds(late, { x: 8 }, 0.5, { delay: 0.25 });
  pass(500);
  expect(late.x).toBe(4);

  Tween.to(target, { y: 30 }, 10, { repeat: 1, yoyo: true });
  pass(15);
  expect(target.y).toBe(20);
  // The last run goes backwards, so the tween completes on its start value, 10, not on 30.
  pass(100);
  expect(target.y).toBe(10);
});

test('a time line runs its steps without gaps and tells its labels', () => {
  const target = { height: 0 };
  const seen: unknown[] = [];
  const line = new TimeLine().label('up').to(target, { height: 100 }, 50).label('down');
  line.to(target, { height: 0 }, 50).play();
  // Setting the handlers after play is early enough, as the first label is told in the next frame.
  line.onLabel = (name) => seen.push(name);
  line.onComplete = () => {
    seen.push('done');
    line.destroy();
  };
  expect(seen).toEqual([]);
  const heights = [30, 30, 30, 10, 30].map((ms) => {
    pass(ms);
    return target.height;
  });
  // At 60 the first step is 10 past its end; the second counts from 50, so it is already at 80.
  expect(heights).toEqual([60, 80, 20, 0, 0]);
  expect(seen).toEqual(['up', 'down', 'done']);
});

test('each step of a time line has its own pace', () => {
  const target = { height: 0 };
  const line = new TimeLine().to(target, { height: 100 }, 40, (share) => share ** 2);
  line.to(target, { height: 200 }, 40).play();
  const heights = [20, 20, 20].map((ms) => {
    pass(ms);
    return target.height;
  });
  expect(heights).toEqual([25, 100, 150]);
  line.destroy();
});

test('a time line plays again from its beginning, also before its end', () => {
  const target = { height: 0 };
  const line = new TimeLine().to(target, { height: 100 }, 50).to(target, { height: 0 }, 50);
  // The second play stops the running step at 40 and starts from there: 40 + 60 * 0.6 is 76.
  const heights = [80, 30, 200, 20].map((ms, i) => {
    if (i !== 2) line.play();
    pass(ms);
    return target.height;
  });
  expect(heights).toEqual([40, 76, 0, 40]);
});

test('a time line does not begin on a target whose tweens were stopped in the same frame', () => {
  const target = { height: 0 };
  new TimeLine().to(target, { height: 100 }, 50).play();
  // The wait for the first frame is itself a tween of this target, so this ends the line before
  // any step.
  Tween.stopAll(target);
  pass(60);
  expect(target.height).toBe(0);
});

test('a time line can be ended by its own label', () => {
  const target = { height: 0 };
  const onComplete = vi.fn();
  const line = new TimeLine().label('stop').to(target, { height: 100 }, 50);
  // Destroying empties the steps and drops onComplete while the line is still going through them,
  // so nothing follows.
  Object.assign(line, { onLabel: () => line.destroy(), onComplete });
  line.play();
  pass(10);
  pass(100);
  expect(target.height).toBe(0);
  expect(onComplete).not.toHaveBeenCalled();
});

test('every easing begins at 0, ends at 1 and has no jump', () => {
  for (const [name, ease] of Object.entries<Easing>(Ease)) {
    // Rounding may leave -0, which toEqual tells from 0; adding 0 removes the sign.
    expect(
      [ease(0), ease(1)].map((value) => +value.toFixed(9) + 0),
      name,
    ).toEqual([0, 1]);
    for (let i = 0; i < 1000; i++) {
      // The steepest stretch is the end of circIn, about 0.045 in its last thousandth.
      expect(Math.abs(ease((i + 1) / 1000) - ease(i / 1000)), name).toBeLessThan(0.05);
    }
  }
  expect(Ease.circInOut(0.25)).toBeCloseTo(0.067, 3);
  expect(Ease.backOut(0.6)).toBeGreaterThan(1);
});
