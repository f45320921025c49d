/*
 * Runs the marquee on a plain object with a clock moved by hand. Started texts are read off the
 * jumps of `x`. The time is kept across the tests, so it only goes forward.
 */
import { afterEach, expect, test } from 'vitest';
import { Lang } from '../../../core/Lang';
import { giveModels } from '../../../core/testModels';
import { timer } from '../../../kit/time/Timer';
import { Marquee } from './Marquee';

/** A text of this width takes ten seconds. */
const strip = { sayTxt: { x: 0, text: '', width: 330 }, clipBg: { alpha: 1 } };
const STEP = 50;
let now = 0;
let marquee: Marquee;

Object.assign(Lang.all, { 1: 'a', 2: 'b', 3: 'c' });
afterEach(() => marquee.stop());

function start(
  gmContentData: object = { 1: { time: 2000, content: '1,2' }, 2: { time: 100, content: '3' } },
) {
  giveModels({ chat: { gmContentData } });
  timer.update(now);
  marquee = new Marquee(strip);
  marquee.start();
}

/** The texts that set out in that time. */
function pass(seconds: number): string {
  let begun = '';
  for (const end = now + seconds * 1000; now < end;) {
    const { x } = strip.sayTxt;
    timer.update((now += STEP));
    // A scroll only lowers `x`, so a rise means a new start at 470. The first one, made by
    // `start`, comes too early to be counted.
    if (strip.sayTxt.x > x) begun += strip.sayTxt.text;
  }
  return begun;
}

test('each text scrolls three times; a row ends with a fade and its pause; the last leads to the first', () => {
  start();
  expect(strip.sayTxt).toMatchObject({ text: 'a', x: 470 });
  // At ten seconds a scroll, a ends at 30 and b at 60. The pause of 2000 * 10 ms lasts until 80,
  // so at 75 the strip has faded.
  expect([pass(75), strip.clipBg.alpha]).toEqual(['aabbb', 0]);
  expect([pass(10), strip.clipBg.alpha]).toEqual(['c', 1]);
  expect(pass(30)).toBe('cca');
});

test('a scroll that is cut short counts, and a pause that is cut short ends its row', () => {
  start();
  marquee.stop();
  expect(pass(30)).toBe('');
  marquee.start();
  // The cut scroll was the first of a and the restarted one the second, which leaves one.
  expect(pass(55)).toBe('abbb');
  marquee.stop();
  marquee.start();
  expect(strip.sayTxt.text).toBe('c');
});

test('without rows it stays empty', () => {
  start({});
  expect([pass(30), strip.sayTxt.text]).toEqual(['', '']);
});
