/*
 * Moves a plain object with the tweens of HelpClass and looks at it between steps of the shared
 * timer. Time passes only through pass, so each position follows from the milliseconds given.
 */
import { expect, test, vi } from 'vitest';
import { Handler } from '../../kit/events/Handler';
import { timer } from '../../kit/time/Timer';
import { giveModels } from '../testModels';
import { HelpClass } from './HelpClass';

const pass = (ms: number) => timer.update(timer.currTimer + ms);
const somebody = () => ({ pixel_x: 0, pixel_y: 0, height: 0 });

test('straight to a point, with the camera if it is free', () => {
  const [syncMap, complete] = [vi.fn(), vi.fn()];
  giveModels({ world: { syncMap } });
  pass(1);
  const mover = somebody();
  HelpClass.single.doPostionTween(mover, { x: 100, y: 50 }, 100, {
    mapLocked: false,
    complete: new Handler(null, complete),
    completeArgs: ['there'],
  });
  pass(50);
  // Half of the 100 ms is over, so the mover and the camera are halfway to (100, 50).
  expect([mover.pixel_x, syncMap.mock.lastCall]).toEqual([50, [50, 25]]);
  // 110 ms in all: the tween stops at its end and does not overshoot.
  pass(60);
  expect([mover, complete.mock.calls]).toEqual([{ pixel_x: 100, pixel_y: 50, height: 0 }, [['there']]]);
});

test('a curve arrives with its first step, and ends with its last', () => {
  const complete = vi.fn();
  pass(1);
  const mover = somebody();
  const controls = [
    { x: 10, y: 0 },
    { x: 20, y: 0 },
  ];
  HelpClass.single.doCurveTween(mover, controls, { x: 60, y: 0 }, 100, {
    complete: new Handler(null, complete),
  });
  pass(60);
  // Two control points share the 100 ms, 50 for each step. Both steps aim at the end, so the mover
  // is there after the first, while completion waits for the second.
  expect([mover.pixel_x, complete.mock.calls.length]).toEqual([60, 0]);
  for (let i = 0; i < 3; i++) pass(60);
  expect([mover.pixel_x, complete.mock.calls.length]).toEqual([60, 1]);
});

test('up to a height, and down again', () => {
  pass(1);
  const mover = somebody();
  HelpClass.single.doHeightTween(mover, 40, 100);
  // Each half takes 50 ms, so samples 25 ms apart catch the peak, and the last one comes after the
  // landing.
  const heights = Array.from({ length: 5 }, () => (pass(25), mover.height));
  expect([Math.max(...heights), heights.at(-1)]).toEqual([40, 0]);
});
