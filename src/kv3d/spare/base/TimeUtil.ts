/*
 * Adds a stopwatch to the base clock: saveNowTime sets the mark from which getUseTime counts.
 */
import * as used from '../../base/TimeUtil';

export * from '../../base/TimeUtil';
export * from './timeTexts';

/** The clock when `saveNowTime` was last called. */
export let lastTime = 0;

export function init() {
  used.init();
  lastTime = 0;
}

export function getTimerSecond() {
  return used.getTimer() / 1000;
}

export function saveNowTime() {
  lastTime = used.getTimer();
}

export function getUseTime() {
  // With no mark saved, this is the whole timer reading.
  return used.getTimer() - lastTime;
}
