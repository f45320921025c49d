import { Display3dMovie as Used } from '../../display/Display3dMovie';
import type { Matrix3D } from '../../math/Matrix3D';
import type { Vector3D } from '../../math/Vector3D';

/** `Display3dMovie` with what the game's own characters don't need. */
export class Display3dMovie extends Used {
  isSinging = false;

  /** The same in the scaled world. */
  getSocketByScale(socketName: string, target: Matrix3D) {
    this._getSocket(socketName, target);
    target.append(this.posMatrix);
  }

  setPos(v: Vector3D) {
    this.x = v.x;
    this.y = v.y + 10;
    this.z = v.z;
    this._shadow?.setPos(v.x, v.y + 8, v.z);
  }

  setShadowSize(size: number) {
    if (this._shadow) this._shadow.size = size;
  }

  setCollision(_radius: number, _height: number) {}
}
