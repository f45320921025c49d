import type { RoleSocket } from '../files/RoleFile';

/** A place on a bone where things are held. All users of a role share it. */
export class BoneSocketData {
  declare name: string;
  declare boneName: string;
  declare index: number;
  declare x: number;
  declare y: number;
  declare z: number;
  /** Degrees, like the other two. */
  declare rotationX: number;
  declare rotationY: number;
  declare rotationZ: number;

  constructor(file: RoleSocket) {
    Object.assign(this, file);
  }

  /** A private copy under a name of its own. */
  clone() {
    return new BoneSocketData({ ...this, name: `${this.name}_clone` });
  }
}
