/*
 * Drives a real stage with scripted pointer events and records what a HorizontalDrag reports. The
 * steps share one bar, one knob and the finger state that the step before has left, so their order
 * matters.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Node } from '../../kit/display/Node';
import type { Stage } from '../../kit/stage/Stage';
import { pull, send, Story, storyStage, swipe } from '../../kit/testing/Story';
import { HorizontalDrag } from './HorizontalDrag';

let stage: Stage;
beforeAll(async () => {
  stage = await storyStage();
});
afterAll(() => {
  vi.restoreAllMocks();
});

test('a knob follows the finger that has pressed it, until that lifts or the knob goes', () => {
  const { step, say, lines } = new Story();
  const bar = stage.addChild(new Node().size(200, 20).pos(100, 50));
  const knob = bar.addChild(new Node().size(20, 20));
  new HorizontalDrag(
    knob,
    (x) => say(`at ${Math.round(x)}`),
    () => say('end'),
  );
  // The bar stands at x 100, so the two moves, to stage x 130 and 150, are told as 30 and 50.
  step('a swipe, also beyond the bar', () => swipe([110, 60], [150, 90], 2));
  step('nobody holds it', () => pull([110, 60], [150, 60], 2));
  step('a second finger does not take it', () => {
    send('down', [110, 60]);
    send('down', [112, 60], { finger: 1 });
    pull([112, 60], [190, 60], 2, 1);
    send('up', [190, 60], { finger: 1 });
  });
  step('the first still moves it, where the bar is now', () => {
    // The finger ends at 120: 40 from the bar's new x of 80, where a place remembered from the
    // press would give 20.
    bar.x = 80;
    pull([110, 60], [120, 60], 1);
  });
  step('the system takes the finger away', () => send('cancel', [120, 60]));
  step('its window closes under the finger', () => {
    send('down', [90, 60]);
    // Leaving the stage ends the drag without an "up", so the pull after reopening reports nothing
    // until a new press.
    bar.removeSelf();
  });
  step('and opens again', () => {
    stage.addChild(bar);
    pull([90, 60], [120, 60], 1);
    send('up', [120, 60]);
  });
  expect(lines.filter((line) => !line.startsWith(' '))).toEqual([
    'a swipe, also beyond the bar: at 30, at 50, end',
    'nobody holds it',
    'a second finger does not take it',
    'the first still moves it, where the bar is now: at 40',
    'the system takes the finger away: end',
    'its window closes under the finger: end',
    'and opens again',
  ]);
});
