/*
 * Runs a `Spin` on a bare dispatcher with mocked steps, moving the shared timer by hand, and
 * checks how often it asked, confirmed and landed.
 */
import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { EventDispatcher } from '../../kit/events/EventDispatcher';
import { timer } from '../../kit/time/Timer';
import { Spin } from './Spin';

const pass = (ms: number) => timer.update(timer.currTimer + ms);

function wheel() {
  const node = Object.assign(new EventDispatcher(), { onStage: true });
  const steps = { ask: vi.fn(), move: vi.fn(), confirm: vi.fn(), landed: vi.fn() };
  const counts = () => [steps.ask, steps.confirm, steps.landed].map((step) => step.mock.calls.length);
  return { spin: new Spin(node, steps), steps, counts, close: () => node.event('undisplay') };
}

test('it asks once until the run has ended on its target; a refusal or silence unlocks it', () => {
  const { spin, steps, counts, close } = wheel();
  spin.press();
  spin.press();
  MessageManager.event(EventEnum.SERVER_TIP);
  spin.press();
  // So long a silence unlocks it, and the next press is the third to ask.
  pass(6000);
  spin.press();
  spin.turn({ to: 25, duration: 8000 });
  // During a run a tip unlocks nothing: the press at 6000 of 8000 ms does not ask.
  MessageManager.event(EventEnum.SERVER_TIP);
  pass(6000);
  spin.press();
  pass(3000);
  // The run has ended and confirmed by now, so closing adds no second confirm.
  close();
  expect(counts()).toEqual([3, 1, 1]);
  expect(steps.move).toHaveBeenLastCalledWith(25);
});

test('each draw turns from its own place; one whose answer comes into a run ends it with its prize', () => {
  const { spin, steps, counts } = wheel();
  const firstMove = () => {
    // Drops the moves of an earlier run, so that the first call shows where this one starts.
    steps.move.mockClear();
    pass(10);
    return steps.move.mock.calls[0][0];
  };
  spin.turn({ from: 70, to: 90, duration: 1000 });
  expect(firstMove()).toBeCloseTo(70, 0);
  // Cuts the first run short: its draw is confirmed but never lands.
  spin.turn({ from: 30, to: 50, duration: 1000 });
  expect([counts(), spin.isBusy]).toEqual([[0, 1, 0], true]);
  expect(firstMove()).toBeCloseTo(30, 0);
  pass(1000);
  expect([counts(), spin.isBusy]).toEqual([[0, 2, 1], false]);
});

test.for([true, false])('closing confirms once and ends the run (answered: %s)', (isAnswered) => {
  const { spin, counts, close } = wheel();
  spin.press();
  if (isAnswered) spin.turn({ to: 25, duration: 100 });
  close();
  // Time enough for the run of 100 ms to land, had closing not stopped it.
  pass(1000);
  expect([counts(), spin.isBusy]).toEqual([[1, 1, 0], false]);
});
