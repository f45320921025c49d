/*
 * Drives a `RepeatingRaise` on a real stage with a simulated pointer and a clock moved by hand, so
 * holds and pauses take no real waiting. `send` stands in for the request and says whether it went
 * out; the tests call `answered` themselves to play the server. Each test gets a new button, while
 * stage, timer and clock are shared and the clock only runs forward.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import type { Stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { RepeatingRaise } from './RepeatingRaise';

const HOLD = 500;
const BETWEEN = 100;
const spot = { x: 20, y: 20 };
const aside = { x: 20, y: 300 };

let stage: Stage;
let button: Node;
let raise: RepeatingRaise;
let time = 1e9;
const pass = (ms: number) => timer.update((time += ms));
const send = vi.fn<(goesOn: boolean) => boolean>();

function click() {
  pointer(stage).down(spot);
  pointer(stage).up(spot);
}

beforeAll(async () => {
  stage = await testStage();
  // Read as "500;100": 500 ms until a hold repeats, then 100 ms from an answer to the next raise.
  giveModels({ user: { getGameSetVo: () => ({ value: `${HOLD};${BETWEEN}` }) } });
  pass(0);
});
beforeEach(() => {
  send.mockReset().mockReturnValue(true);
  button = stage.addChild(new Node().size(100, 50));
  raise = new RepeatingRaise(button, send);
});
afterEach(() => {
  // Lifts a finger that a test left down; emptying the stage then ends a repeat that still runs,
  // so no timer of this raise may remain.
  pointer(stage).up(spot);
  stage.removeChildren();
  expect(timer.entries.filter(({ caller }) => caller === raise)).toEqual([]);
});

test('a click raises once, and the next only when that is answered', () => {
  click();
  click();
  raise.answered();
  // Long enough for a hold to begin, had the release not cleared its timer.
  pass(HOLD);
  expect(send).toHaveBeenCalledTimes(1);
  click();
  expect(send).toHaveBeenCalledTimes(2);
});

test.each<[string, () => void]>([
  ['a release before the answer', () => (pointer(stage).up(spot), raise.answered())],
  ['a release behind the answer', () => (raise.answered(), pointer(stage).up(spot))],
  ['the finger slides off', () => (pointer(stage).move(aside), raise.answered())],
  ['the top', () => raise.answered(true)],
  ['a refusal', () => MessageManager.event(EventEnum.SERVER_TIP)],
  ['hiding', () => (button.removeSelf(), raise.answered())],
])('a hold repeats with each answer, until %s', (_, end) => {
  pointer(stage).down(spot);
  pass(HOLD);
  raise.answered();
  pass(BETWEEN);
  // Only the first may offer what is missing.
  expect(send.mock.calls).toEqual([[false], [true]]);
  // The second request is still unanswered here, so each case also settles how its answer or
  // refusal is met.
  end();
  // 500 ms outlasts both the pause of 100 and the 300 after which a tip counts as a refusal.
  pass(HOLD);
  expect([send.mock.calls.length, raise.isRepeating]).toEqual([2, false]);
});

test('the end of a hold is no click, but the next click is one', () => {
  pointer(stage).down(spot);
  pass(HOLD);
  // Without this answer the waiting request would block a second raise, and the test would pass
  // even if the release counted as a click.
  raise.answered();
  pointer(stage).up(spot);
  expect(send).toHaveBeenCalledTimes(1);
  click();
  expect(send).toHaveBeenCalledTimes(2);
});

test('who slides off before the hold begins raises nothing; who wavers on the button does', () => {
  pointer(stage).down(spot);
  pointer(stage).move(aside);
  pass(HOLD);
  pointer(stage).up(aside);
  expect(send).not.toHaveBeenCalled();
  pointer(stage).down(spot);
  pointer(stage).move({ ...spot, x: 60 });
  pass(HOLD);
  expect(send).toHaveBeenCalledTimes(1);
});

test('an automatic raise uses up what he has, and offers no more for it', () => {
  raise.start();
  raise.answered();
  send.mockReturnValueOnce(false);
  pass(BETWEEN);
  expect([send.mock.calls, raise.isRepeating]).toEqual([[[false], [true]], false]);
});

test('a shortage ends the automatic raise, and neither it nor silence locks the button', () => {
  send.mockReturnValueOnce(false);
  raise.start();
  expect(raise.isRepeating).toBe(false);
  click();
  // No answer comes to the click before; the third call shows that waiting for one ends by itself
  // within this time.
  pass(10_000);
  click();
  expect(send).toHaveBeenCalledTimes(3);
});
