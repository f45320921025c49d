import type { BallHead } from '../../files/effectKinds';
import type { Vector4 } from '../../files/Velk3dByteArray';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';

// What each particle of a cloud is born with. It is drawn once for a file, so all its effects show the same.

const DEGREE = Math.PI / 180;

/** What a cone is turned from: not quite z, so that a cone along z still has an axis to turn about. */
const CONE_AXIS = new Vector3D(0, 0.0101, 0.99994);

/** From -1 to 1. */
export const signed = () => Math.random() * 2 - 1;

const isSet = ({ x, y, z }: Vector4) => x !== 0 || y !== 0 || z !== 0;

export function unit(x: number, y: number, z: number) {
  const vector = new Vector3D(x, y, z);
  vector.normalize();
  return vector;
}

/** A point of the emission shape. */
export function shapePoint({ isRandom, round, isEven, closeSurface, halfCircle }: BallHead) {
  if (!isRandom) return new Vector3D();
  const [x, y, z] = [round.x * round.w, round.y * round.w, round.z * round.w];
  const around = Math.random() * 2 * Math.PI;
  if (isEven) {
    const radius = closeSurface ? z : z * signed();
    return new Vector3D(Math.sin(around) * radius, y * signed(), Math.cos(around) * radius);
  }
  if (closeSurface) {
    const up = Math.random() * (halfCircle ? Math.PI : 2 * Math.PI);
    const radius = Math.cos(up) * z;
    return new Vector3D(Math.sin(around) * radius, Math.sin(up) * z, Math.cos(around) * radius);
  }
  return new Vector3D(x * signed(), y * (halfCircle ? Math.random() : signed()), z * signed());
}

/** Where a particle flies that is born at a place: the sum of cone, spread and the way outwards. */
export function flightDirection({ shootAngly, lixinForce, islixinAngly, isEven }: BallHead, place: Vector3D) {
  let sum = new Vector3D();
  if (isSet(shootAngly)) sum = sum.add(coneDirection(shootAngly));
  if (isSet(lixinForce)) {
    const eitherWay = (value: number) => (Math.random() > 0.5 ? -value : value);
    sum = sum.add(unit(eitherWay(lixinForce.x), eitherWay(lixinForce.y), eitherWay(lixinForce.z)));
  }
  return islixinAngly ? sum.add(unit(place.x, isEven ? 0 : place.y, place.z)) : sum;
}

function coneDirection({ x, y, z, w }: Vector4) {
  // The angle is divided by the axis's length too.
  const cone = new Vector3D(x, y, z, w);
  cone.normalize();
  const radius = Math.tan(Math.random() * cone.w * DEGREE);
  const around = Math.random() * 2 * Math.PI;
  const turn = new Matrix3D();
  turn.fromVtoV(CONE_AXIS, cone);
  const direction = turn.transformVector(
    new Vector3D(Math.sin(around) * radius, Math.cos(around) * radius, 1),
  );
  if (Number.isNaN(direction.x)) throw new Error('发射锥角，可能有问题，确定是否有取膜');
  direction.normalize();
  return direction;
}

/** The first angle in radians, and the radians a frame. */
export function spin({ x, y, z, w }: Vector4) {
  return [y === 1 ? x * Math.random() : x, z * (w === 1 ? Math.random() : w === -1 ? signed() : 1)];
}

/** Red, green, blue and alpha from 0 to 1, out of a random texel of a gradient. */
export function randomColor(gradient: Uint8ClampedArray) {
  const texel = Math.trunc((gradient.length / 4) * Math.random());
  return Array.from(gradient.subarray(texel * 4, texel * 4 + 4), (byte) => byte / 255);
}
