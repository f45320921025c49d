import type { BindTarget } from '../../effect/EffectPlace';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';

/** Who plays a skill. */
export interface Caster extends BindTarget {
  x: number;
  y: number;
  z: number;
  rotationY: number;
}

/** Somebody, or a mere point. */
export interface Target {
  x: number;
  y: number;
  z: number;
  getSocket?: BindTarget['getSocket'];
}

const scratch = new Matrix3D();

/** The place at an offset from a caster, which turns with it. */
export function besideCaster({ x, y, z, rotationY }: Caster, offset: Vector3D, place = new Vector3D()) {
  scratch.identity();
  scratch.appendRotation(rotationY, Vector3D.Y_AXIS);
  scratch.transformVector(offset, place);
  place.addByNum(x, y, z);
  return place;
}

/** The place of a socket; a mere point has all its sockets where it is. */
export function atSocket(owner: Target, socket: string, place: Vector3D) {
  owner.getSocket?.(socket, scratch);
  const { x, y, z } = owner.getSocket ? scratch : owner;
  place.setTo(x, y, z);
}
