import { Scene_data } from '../../base/Scene_data';
import * as TimeUtil from '../../base/TimeUtil';

let instance: ShockUtil | undefined;

/** Shakes the camera, which all views share. */
export class ShockUtil {
  /** The shake's length and how much of it has passed, in milliseconds. */
  time = 0;
  ctime = 0;
  amp = 0;

  static getInstance() {
    return (instance ??= new ShockUtil());
  }

  /** It replaces a shake that is going on. */
  shock(time: number, amp: number) {
    this.time = time;
    this.ctime = 0;
    this.amp = amp;
    TimeUtil.addFrameTick(this.update);
  }

  readonly update = (elapsed: number) => {
    const { offset } = Scene_data.cam3D;
    this.ctime += elapsed;
    if (this.ctime <= this.time) return offset.setTo(this.random(), this.random(), this.random());
    TimeUtil.removeFrameTick(this.update);
    offset.setTo(0, 0, 0);
  };

  private random() {
    return (Math.random() - 0.5) * this.amp;
  }
}
