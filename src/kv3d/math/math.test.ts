/*
 * Pins down the conventions of the vectors, matrices, quaternions and plane shapes: which way
 * rotations turn, in which order steps act, and what happens to input without a proper answer.
 * Most expected values are small enough to work out by hand. Matrices come from a callback that
 * gets a fresh one, and results are compared with a tolerance unless a test demands that nothing
 * changed. Matrix rotations take degrees, quaternions radians.
 */
import { describe, expect, test } from 'vitest';
import { _PanelEquationFromThreePt } from '../spare/math/Calculation';
import { Circle } from '../spare/math/Circle';
import { getDisSquare, getLineAndPlaneIntersectPoint, lookAt } from '../spare/math/MathUtil';
import { Matrix3D } from '../spare/math/Matrix3D';
import { Quaternion } from '../spare/math/Quaternion';
import { Rectangle } from '../spare/math/Rectangle';
import { TestTriangle } from '../spare/math/TestTriangle';
import { Vector2D } from './Vector2D';
import { Vector3D } from './Vector3D';

const { X_AXIS, Y_AXIS, Z_AXIS } = Vector3D;
const v = (x: number, y: number, z: number, w = 1) => new Vector3D(x, y, z, w);
/**
 * Leaves out w, so a test that cares about w has to look at it separately.
 */
const parts = ({ x, y, z }: Vector3D) => [x, y, z];

/**
 * The length is compared first, since the loop would not notice surplus numbers in the actual
 * list.
 */
function near(actual: ArrayLike<number>, expected: ArrayLike<number>, digits = 5) {
  expect(actual.length).toBe(expected.length);
  for (let i = 0; i < expected.length; i++) expect(actual[i]).toBeCloseTo(expected[i]!, digits);
}

function matrix(build: (m: Matrix3D) => void) {
  // A new Matrix3D is the identity, so the result holds nothing but the steps of the callback.
  const m = new Matrix3D();
  build(m);
  return m;
}

/** Nothing special about it: turned, scaled, moved. */
const some = () =>
  matrix((m) => {
    m.appendScale(2, 3, 0.5);
    m.appendRotation(35, v(1, 2, 3));
    m.appendTranslation(4, -5, 6);
  });

describe('Matrix3D', () => {
  test('turns counter-clockwise when the axis points at the viewer', () => {
    const turned = (axis: Vector3D, p: Vector3D) =>
      parts(matrix((m) => m.prependRotation(90, axis)).transformVector(p));
    // The axis is the first argument: z turns x onto y. Its length of 2 makes no difference.
    near(turned(v(0, 0, 2), X_AXIS), [0, 1, 0]);
    near(turned(X_AXIS, Y_AXIS), [0, 0, 1]);
    near(turned(Y_AXIS, Z_AXIS), [1, 0, 0]);
  });

  test('append adds a step behind the others, prepend before them', () => {
    const appended = matrix((m) => {
      m.appendTranslation(1, 2, 3);
      m.appendRotation(90, Z_AXIS);
    });
    // The origin moves to (1, 2, 3) first; the quarter turn about z then takes (x, y) to (-y, x).
    near(parts(appended.transformVector(v(0, 0, 0))), [-2, 1, 3]);
    const prepended = matrix((m) => {
      m.prependTranslation(1, 2, 3);
      m.prependRotation(90, Z_AXIS);
    });
    // The turn was prepended last and acts first: (1, 0, 0) becomes (0, 1, 0), and the move adds
    // (1, 2, 3).
    near(parts(prepended.transformVector(v(1, 0, 0))), [1, 3, 3]);
    // With w = 0 the point is a direction, which the translation leaves alone.
    near(parts(prepended.transformVector(v(1, 0, 0, 0))), [0, 1, 0]);
  });

  test('a product may be written over its factors', () => {
    const [a, b] = [some(), matrix((m) => m.perspectiveFieldOfViewLH(1, 1, 500, 5000))];
    const product = new Float32Array(16);
    Matrix3D.mul(product, a.m, b.m);
    const [left, right] = [a.clone(), b.clone()];
    // Both calls make the product a * b, in which b acts first, but each overwrites a different
    // factor.
    left.prepend(b);
    right.append(a);
    near(left.m, product);
    near(right.m, product);
    // Here the target is both factors at once, so no entry may be overwritten while it is still
    // needed.
    left.prepend(left);
    Matrix3D.mul(product, product, product);
    near(left.m, product, 3);
  });

  test('inverts any matrix that has an inverse, and leaves the others', () => {
    const seen = some();
    // The perspective fills the row that is 0, 0, 0, 1 in a plain move or turn, so a shortcut for
    // such matrices would fail here.
    seen.append(matrix((m) => m.perspectiveFieldOfViewLH(1, 1.5, 5, 50)));
    for (const m of [some(), seen]) {
      const inverse = m.clone();
      inverse.invert();
      inverse.prepend(m);
      near(inverse.m, new Matrix3D().m);
    }
    // A scale of 0 flattens y and makes the determinant 0, so there is no inverse and the target
    // must keep its content.
    const flat = matrix((m) => m.appendScale(1, 0, 1));
    const target = some();
    flat.invertToMatrix(target);
    expect(target.m).toEqual(some().m);
    const broken = some();
    broken.m[5] = Number.NaN;
    const before = broken.clone();
    broken.invert();
    // toEqual takes NaN as equal to NaN, so the broken entry is compared too.
    expect(broken.m).toEqual(before.m);
  });

  test('an axis too short to turn about changes nothing', () => {
    const m = some();
    m.prependRotation(30, v(0, 0, 0));
    m.appendRotation(30, v(0.0000001, 0, 0));
    // Compared exactly: even a rounding error would count as a change.
    expect(m.m).toEqual(some().m);
  });

  test('maps depth from 0 to 1 and looks along +z', () => {
    const view = matrix((m) => m.perspectiveFieldOfViewLH(1, 1, 500, 5000));
    const depth = (z: number) => {
      const p = view.transformVector(v(0, 0, z));
      return p.z / p.w;
    };
    // Depth is not linear: halfway values crowd towards 1. For z = 1000 it is 5000 / 4500 * (1 -
    // 500 / 1000) = 0.5556.
    near([depth(500), depth(1000), depth(5000)], [0, 0.5556, 1], 4);
    const look = matrix((m) => m.buildLookAtLH(v(0, 0, -10), v(0, 0, 0), Y_AXIS));
    // Seen from z = -10 the point lies 10 ahead, and x keeps its sign.
    near(parts(look.transformVector(v(1, 0, 0))), [1, 0, 10]);
  });

  test('turns one direction onto another, opposite ones too', () => {
    const diagonal = v(1, 1, 1);
    // A rotation keeps the length 1 of X_AXIS, so the target must have that length as well.
    diagonal.normalize();
    // Equal and opposite directions have a cross product of zero, which gives no axis to turn
    // about.
    for (const to of [v(1, 0, 0), v(-1, 0, 0), v(0, 0, 1), diagonal]) {
      const m = matrix((m) => m.fromVtoV(X_AXIS, to));
      near(parts(m.transformVector(X_AXIS)), parts(to));
    }
  });

  test('its rotation alone is nine numbers', () => {
    const m = matrix((m) => m.appendRotation(90, Z_AXIS));
    m.appendTranslation(7, 8, 9);
    // Three numbers for each turned axis: x lands on (0, 1, 0) and y on (-1, 0, 0). The
    // translation does not appear.
    near(m.tomat3(), [0, 1, 0, -1, 0, 0, 0, 0, 1]);
  });

  test('gives back the angles it was turned by', () => {
    const m = matrix((m) => m.compose(v(0, 0, 0), v(20, -35, 70), v(1, 1, 1)));
    // compose takes degrees, while toEulerAngles answers in radians.
    near(
      parts(m.toEulerAngles()).map((angle) => (angle * 180) / Math.PI),
      [20, -35, 70],
      4,
    );
  });
});

describe('Quaternion', () => {
  test('goes through a matrix and comes back as the same rotation', () => {
    // Turns near half a circle have a w close to 0 and a negative matrix trace, 1 + 2 * cos 3.1 =
    // -0.998, while 0.4 gives 2.84. The large turns thus cover each of the three axes as the
    // biggest component.
    const turns: [Vector3D, number][] = [
      [X_AXIS, 3.1],
      [Y_AXIS, 3.1],
      [Z_AXIS, -3],
      [Z_AXIS, 0.4],
    ];
    for (const [axis, angle] of turns) {
      const q = new Quaternion();
      q.fromAxisAngle(axis, angle);
      const back = new Quaternion();
      back.fromMatrix(q.toMatrix3D());
      // q and -q are the same rotation, so the sign of their dot product brings both to the same
      // side before comparing.
      const sign = Math.sign(q.x * back.x + q.y * back.y + q.z * back.z + q.w * back.w);
      near([back.x, back.y, back.z, back.w], [q.x * sign, q.y * sign, q.z * sign, q.w * sign]);
      near(q.toMatrix3D().m, matrix((m) => m.prependRotation((angle * 180) / Math.PI, axis)).m);
    }
  });

  test('gives back the angle about an axis', () => {
    const q = new Quaternion();
    q.fromAxisAngle(X_AXIS, 0.7);
    near(parts(q.toEulerAngles()), [0.7, 0, 0]);
  });

  test('derives a w that is never positive', () => {
    const w = (x: number, y: number) => {
      const q = new Quaternion(x, y, 0);
      q.setMd5W();
      return q.w;
    };
    // The length is taken as 1: for x = 0.6, w is -sqrt(1 - 0.36) = -0.8. For (1, 1) the root
    // would be of -1, and w becomes 0.
    near([w(0, 0), w(1, 1), w(0.6, 0)], [-1, 0, -0.8]);
  });

  test('interpolates along the shorter arc', () => {
    const [a, b, q] = [new Quaternion(), new Quaternion(), new Quaternion()];
    b.fromAxisAngle(Z_AXIS, 2);
    // The negated b is the same rotation but lies on the far side of a. Halfway to b is a turn of
    // 1 radian, stored as the sine and cosine of 0.5.
    q.slerp(a, new Quaternion(-b.x, -b.y, -b.z, -b.w), 0.5);
    near([q.x, q.y, q.z, q.w], [0, 0, Math.sin(0.5), Math.cos(0.5)]);
    // The same rotation with opposite sign: the arc is 0, and a division by its sine would give
    // NaN.
    q.slerp(a, new Quaternion(0, 0, 0, -1), 0.3);
    near([q.x, q.y, q.z, q.w], [0, 0, 0, 1]);
  });
});

test('vectors treat their fourth component as callers expect', () => {
  const long = v(3, 0, 4, 1);
  long.normalize();
  // The length is 5 without w, yet w is divided too: 1 / 5 = 0.2.
  near([long.x, long.y, long.z, long.w], [0.6, 0, 0.8, 0.2]);
  expect(v(1, 2, 3, 0).clone().w).toBe(1);
  const divided = v(1, 2, 3, 5);
  divided.divideScalar(0);
  // Dividing by 0 gives zeros instead of Infinity, and w is not touched.
  expect(divided).toEqual(v(0, 0, 0, 5));
  expect(v(0, 0, 0).distanceToSquared(v(3, 4, 0))).toBe(5);

  const flat = new Vector2D(3, 4);
  flat.vAngle = Math.PI / 2;
  near([flat.x, flat.y], [0, 5]);
  expect(new Vector2D(3, 4).sub(new Vector2D(1, 1))).toEqual(new Vector2D(-2, -3));
});

test('lines meet planes, and a plane is known by three of its points', () => {
  const [p1, p2, p3] = [v(0, 5, 0), v(1, 5, 0), v(0, 5, 1)];
  const { a, b, c, d } = _PanelEquationFromThreePt(p1, p2, p3);
  for (const { x, y, z } of [p1, p2, p3, v(-9, 5, 9)]) expect(a * x + b * y + c * z + d).toBeCloseTo(0);
  // Four zeros would satisfy the loop above for any points.
  expect(Math.abs(b)).toBeGreaterThan(0);
  // The line reaches y = 5 at 2.5 times its second point, so it is not limited to the stretch
  // between the two.
  near(parts(getLineAndPlaneIntersectPoint(v(0, 0, 0), v(2, 2, 4), p1, Y_AXIS)), [5, 5, 10]);
  near(parts(lookAt(v(0, 0, -10), v(0, 0, 0)).transformVector(v(1, 0, 0))), [1, 0, 10]);
  expect(getDisSquare(0, 0, 3, 4)).toBe(5);
});

test('a circle ends before its edge, a triangle at its sides', () => {
  const circle = new Circle();
  circle.setData(1, 1, 5);
  // The first point is 4.9 from the centre (1, 1). The second is exactly 5 away, on the edge, and
  // counts as outside.
  expect([circle.testPoint({ x: 5.9, y: 1 }), circle.testPoint({ x: 4, y: 5 })]).toEqual([true, false]);
  const triangle = new TestTriangle();
  triangle.setAllPoint(new Vector2D(0, 0), new Vector2D(10, 0), new Vector2D(0, 10));
  // (5, 5) lies on the slanted side, where x + y = 10, and still counts as inside.
  expect([5, 6].map((at) => triangle.checkPointIn(new Vector2D(at, 5)))).toEqual([true, false]);
});

test('a rectangle owns its edges', () => {
  const r = new Rectangle(5, 5, 5, 5);
  // Overwrites all of 5, 5, 5, 5 with the default, which reaches from (0, 0) to (1, 1).
  r.setRec(new Rectangle());
  expect([r.isHitByPoint(0, 0), r.isHitByPoint(1, 1), r.isHitByPoint(1.0001, 0.5)]).toEqual([
    true,
    true,
    false,
  ]);
});
