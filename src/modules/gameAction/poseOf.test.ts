/*
 * Checks which role, zoom and angles `poseOf` takes from a row of advice.
 */
import { expect, test } from 'vitest';
import { poseOf } from './poseOf';

const plain = { zoom: 1, tilt: 0, turn: 0 };

test.each([
  ['a weapon is shown by the player', '500001', '3', plain],
  ['a model takes its own zoom and angles', '60001', '3', { role: '60001', zoom: 2, tilt: 10, turn: -30 }],
  ['without a zoom its angles do not count', '60001', '0', { ...plain, role: '60001' }],
  ['of two models, that of the sex is shown', '60001;60002', '3', { ...plain, role: '60002' }],
])('%s', (_, icon, controlZoom, pose) => {
  // Sex 1 picks the second id, 60002. Of '10;150' the tilt is 10 and the turn 150 - 180 = -30.
  expect(poseOf({ icon, controlZoom, controlAngle: '10;150' }, 1)).toEqual(pose);
});
