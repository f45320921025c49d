/*
 * Checks the matrix that Object3D works out by hand against Matrix3D.compose, with the world's
 * scale and without it.
 */
import { afterEach, expect, test } from 'vitest';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import { Object3D, scaleWorld } from './Object3D';

// The scale is shared by the whole module and would otherwise reach later tests.
afterEach(() => scaleWorld.setTo(1, 1, 1));

test('is scaled first and moved last, in a world with a scale of its own', () => {
  scaleWorld.setTo(0.5, 0.5, 0.5);
  // Upright first, where the sines of x and z are skipped, then turned about all three axes.
  for (const [rotationX, rotationZ] of [
    [0, 0],
    [20, 70],
  ]) {
    const object = new Object3D(5, 6, 7);
    // The constructor builds no matrix; the setters run here do.
    Object.assign(object, { scaleX: 2, scaleY: 3, scaleZ: 4, rotationX, rotationY: -35, rotationZ });
    const rotation = new Vector3D(rotationX, -35, rotationZ);
    const expected = new Matrix3D();
    // The world's 0.5 halves place and scale alike: 5 becomes 2.5, and 2 becomes 1.
    expected.compose(new Vector3D(2.5, 3, 3.5), rotation, new Vector3D(1, 1.5, 2));
    object.posMatrix.m.forEach((value, i) => expect(value).toBeCloseTo(expected.m[i]!, 5));
    expected.compose(new Vector3D(5, 6, 7), rotation, new Vector3D(2, 3, 4));
    object.getOrgPosMatrix().m.forEach((value, i) => expect(value).toBeCloseTo(expected.m[i]!, 5));
  }
});
