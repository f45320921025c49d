/*
 * Drives a Timer by hand: a test schedules calls that note their names, hands times to update as
 * if they were frames, and compares the notes. Setup gives a test its own timer and spends frame 1
 * at time 0. Reading through taken also empties the notes, so the next check sees just what came
 * since.
 */
import { expect, test, vi } from 'vitest';
import * as later from '../host/throwLater';
import { Timer } from './Timer';

function setup(clock?: () => number) {
  const timer = new Timer(clock);
  const calls: unknown[] = [];
  const note = (name: string) =>
    function (this: unknown, ...args: unknown[]) {
      calls.push(args.length ? [name, ...args] : name);
    };
  timer.update(0);
  return { timer, calls, note, taken: () => calls.splice(0) };
}

test('calls once, repeats after full periods, and runs what fell due earliest first', () => {
  const { timer, note, taken } = setup();
  timer.loop(50, null, note('loop'));
  timer.once(30, null, note('once'), [7]);
  timer.update(29);
  expect(taken()).toEqual([]);
  timer.update(50);
  // Both fall due in this frame; the call due at 30 runs before the loop due at 50, though it was
  // scheduled later.
  expect(taken()).toEqual([['once', 7], 'loop']);
  timer.update(99);
  timer.update(100);
  expect(taken()).toEqual(['loop']);
});

test('counts frames', () => {
  const { timer, note, taken } = setup();
  timer.frameOnce(2, null, note('second'));
  timer.frameLoop(1, null, note('every'));
  timer.frameLoop(2, null, note('other'));
  for (let time = 1; time <= 4; time++) timer.update(time);
  // The first update here is frame 2. In frame 3 all three are due together and run in the order
  // they were scheduled.
  expect(taken()).toEqual(['every', 'second', 'every', 'other', 'every', 'every', 'other']);
});

test('catches up on periods shorter than a frame, but not on all of a hidden page', () => {
  const { timer, note, taken } = setup();
  timer.loop(10, null, note('step'));
  for (let time = 16; time <= 3008; time += 16) timer.update(time);
  expect(taken()).toHaveLength(300);
  // The loop gives up after 100 turns and sets its next one to 600 010, a period from now.
  timer.update(600_000);
  expect(taken()).toHaveLength(100);
  timer.update(600_010);
  expect(taken()).toHaveLength(1);
});

test('scheduling a pair again replaces its call and restarts its period', () => {
  const { timer, calls, note } = setup();
  const [a, b] = [note('a'), note('b')];
  timer.once(100, timer, a, [1]);
  timer.once(100, null, a, ['other receiver']);
  timer.once(100, timer, b);
  timer.update(60);
  // Moves this call from 100 to 160.
  timer.once(100, timer, a, [2]);
  timer.update(100);
  expect(calls).toEqual([['a', 'other receiver'], 'b']);
  timer.update(160);
  expect(calls.at(-1)).toEqual(['a', 2]);
});

test('clears one call or all of a receiver, also while calls are running', () => {
  const { timer, calls, note } = setup();
  const [owner, kept] = [{}, {}];
  const [a, b] = [note('a'), note('b')];
  timer.once(5, null, () => timer.clearAll(owner));
  timer.once(10, owner, a);
  timer.frameLoop(1, owner, b);
  timer.callLater(owner, a);
  timer.once(10, kept, a);
  // Ten turns are due at time 10, but clearing itself in the first ends the catching up.
  timer.loop(1, kept, function once() {
    calls.push('loop');
    timer.clear(kept, once);
  });
  timer.update(10);
  timer.update(20);
  expect(calls).toEqual(['loop', 'a']);
  expect(timer.entries).toEqual([]);
});

test('deferred calls run once at the end of the frame, with what they defer themselves', () => {
  const { timer, note, taken } = setup();
  const a = note('a');
  const again = () => {
    note('again')();
    // Its record has already run, so this one waits for the next frame, while the new pair below
    // still joins this frame.
    timer.callLater(null, again);
    timer.callLater(null, a, ['nested']);
  };
  timer.callLater(null, again);
  timer.callLater(timer, a, [1]);
  timer.callLater(timer, a, [2]);
  timer.frameOnce(1, null, note('frame'));
  expect(taken()).toEqual([]);
  timer.update(16);
  expect(taken()).toEqual(['frame', 'again', ['a', 2], ['a', 'nested']]);
  timer.update(32);
  expect(taken()).toEqual(['again', ['a', 'nested']]);
  timer.clear(null, again);
  timer.update(48);
  expect(taken()).toEqual([]);
});

test('a failing call is reported and does not stop the others', () => {
  const report = vi.spyOn(later, 'throwLater').mockReturnValue();
  const { timer, calls, note } = setup();
  timer.frameOnce(1, null, () => {
    throw new Error('broken');
  });
  timer.frameOnce(1, null, note('a'));
  timer.update(16);
  expect(calls).toEqual(['a']);
  expect(report).toHaveBeenCalledOnce();
});

test('a period that begins while no frames are drawn counts from the live clock', () => {
  let time = 0;
  const { timer, calls, note } = setup(() => time);
  time = 60_000;
  // The clock is 60 000 ahead of the last frame, so the call is due at 61 000. Counted from that
  // frame it would be due at 1000 and run too early.
  timer.once(1000, null, note('a'));
  timer.update(60_500);
  expect(calls).toEqual([]);
  timer.update(61_000);
  expect(calls).toEqual(['a']);
});
