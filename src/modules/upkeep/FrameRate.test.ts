/*
 * Feeds `FrameRate` with evenly spaced frames and collects the tiers it tells. Clock and history
 * run on between the expectations.
 */
import { expect, test } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { FrameRate } from './FrameRate';

const { FPS_GREAT, FPS_BAD, FPS_POOR } = EventEnum;

test('the tier falls after twenty slow seconds, rises after a good minute, and no hitch moves it', () => {
  const rate = new FrameRate();
  let now = 0;
  const draw = (fps: number, seconds: number) => {
    const told: string[] = [];
    for (const end = now + seconds * 1000; now < end;) told.push(rate.count((now += 1000 / fps)) ?? '');
    return told.filter(Boolean);
  };
  expect(draw(60, 30)).toEqual([]);
  expect([draw(12, 11), draw(60, 10), draw(12, 11)].flat()).toEqual([]);
  expect(draw(12, 11)).toEqual([FPS_POOR]);
  expect(draw(24, 50)).toEqual([]);
  // Rising takes six periods that agree: the 50 seconds before complete five, and the sixth ends
  // within these 20.
  expect(draw(24, 20)).toEqual([FPS_BAD]);
  expect(draw(60, 75)).toEqual([FPS_GREAT]);
});
