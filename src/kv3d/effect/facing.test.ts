/*
 * Turns one point by the matrix for several camera angles, which change one at a time and finally
 * return to the start, so that a matrix kept too long would show.
 */
import { expect, test } from 'vitest';
import { Scene_data } from '../base/Scene_data';
import { Vector3D } from '../math/Vector3D';
import { facing } from './facing';

test('what faces the viewer follows the camera, there and back', () => {
  const { cam3D } = Scene_data;
  const seen = [
    [0, 0],
    [-90, 0],
    [-90, 90],
    [0, 90],
    [0, 0],
  ].map(([rotationX, rotationY]) => {
    Object.assign(cam3D, { rotationX, rotationY });
    const { x, y, z } = facing().transformVector(new Vector3D(1, 2, 3));
    return [x, y, z].map((value) => Math.round(value) + 0).join(' ');
  });
  expect(seen).toEqual(['1 2 3', '1 -3 2', '-2 -3 1', '-3 2 1', '1 2 3']);
});
