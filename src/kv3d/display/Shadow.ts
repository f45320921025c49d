import type { Display3dShadow } from './Display3dShadow';

/** A round shadow on the ground. */
export class Shadow {
  /** Its centre and its size. */
  readonly data = new Float32Array([0, 0, 0, 5]);
  /** The batch that draws it. */
  display: Display3dShadow | null = null;
  private _visible = false;

  get visible() {
    return this._visible;
  }
  set visible(value: boolean) {
    this._visible = value;
    this.display?.stateChage();
  }

  set x(value: number) {
    this.data[0] = value;
  }
  set y(value: number) {
    this.data[1] = value;
  }
  set z(value: number) {
    this.data[2] = value;
  }
  set size(value: number) {
    this.data[3] = value;
  }

  setPos(x: number, y: number, z: number) {
    this.data[0] = x;
    this.data[1] = y;
    this.data[2] = z;
  }
}
