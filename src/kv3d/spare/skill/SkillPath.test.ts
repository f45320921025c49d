/*
 * Drives flight paths in fixed time steps against a stub flyer and checks where they are, when
 * they arrive and when they end. Elapsed times are passed in by hand, so no clock or renderer is
 * involved. Expected numbers follow from speed 0.5 and the step length.
 */
import { expect, test, vi } from 'vitest';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { PathKind, PathManager } from '../skill/PathManager';
import { SkillMulPath } from '../skill/SkillMulPath';
import type { SkillPath } from './SkillPath';

const flyer = (target: Vector3D) => ({
  currentPos: new Vector3D(),
  rotationMatrix: new Matrix3D(),
  currentTargetPos: target,
  speed: 0.5,
  // True makes a single-point path take its direction anew in each step.
  setCurrentPos: () => true,
  finish: vi.fn(),
});

function fly(path: SkillPath, steps: number, elapsed = 16) {
  for (let i = 0; i < steps; i++) path.update(elapsed);
}

test.each(Object.entries({ straight: PathKind.STRAIGHT, sine: PathKind.SIN, cosine: PathKind.COS }))(
  'a %s flight along -z arrives a step beyond its target, and ends 200 ms later',
  (_, kind) => {
    const key = flyer(new Vector3D(0, 0, -100));
    const path = PathManager.getNewPath(kind, key);
    // Checks the order too: the hit is told after the finish.
    path.bloodFun = vi.fn(() => expect(key.finish).toHaveBeenCalledOnce());
    path.add();
    fly(path, 6);
    expect([key.currentPos.x > 40, key.currentPos.y > 5]).toEqual([
      kind === PathKind.SIN,
      kind === PathKind.COS,
    ]);
    expect(key.rotationMatrix.transformVector(Vector3D.Z_AXIS).z).toBeCloseTo(-1);
    // Twelve steps of 8 units make 96; the thirteenth exceeds the 4 left, so it overshoots to
    // -104.
    fly(path, 6);
    expect(path.hasReached).toBe(false);
    fly(path, 1);
    expect(Vector3D.distance(key.currentPos, new Vector3D(0, 0, -104))).toBeCloseTo(0);
    // 192 ms isn't yet over the 200 ms linger; the next step makes 208.
    fly(path, 12);
    expect(key.finish).not.toHaveBeenCalled();
    fly(path, 1);
    expect(path.bloodFun).toHaveBeenCalledOnce();
  },
);

test('of several points the farthest decides, and a nearer one waits on the target', () => {
  const key = flyer(new Vector3D());
  const path = new SkillMulPath(key);
  const shown = [new Vector3D(), new Vector3D()];
  path.setInitCurrentPos([new Vector3D(100, 0, 0, 0), new Vector3D(0, 0, 502, 0)]);
  path.add();
  const [near, far] = path.resultAry;
  // 502 units take 1004 ms, hence 30 whole steps of 33 ms.
  expect(far).toHaveLength(6 + (30 + 8) * 2);
  expect(far![7]).toMatchObject({ x: 0, y: 1, z: 0 });
  expect(far![6 + 15 * 2]!.y).toBeCloseTo(62.5, 1);
  expect(near!.at(-2)!.length).toBe(0);

  fly(path, 5, 20);
  expect(key.currentPos).toMatchObject({ x: 50, y: 62.5 });
  // After 1000 ms the far point still has 2 units to go.
  fly(path, 45, 20);
  path.applyData(shown);
  expect(shown[0]!.length).toBeCloseTo(0);
  expect(path.hasReached).toBe(false);
  fly(path, 1, 20);
  expect(path.hasReached).toBe(true);
});
