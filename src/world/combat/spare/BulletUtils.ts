import { BulletUtils as Used } from '../bullet/BulletUtils';

/** `BulletUtils` with the other name of one that it has. */
export class BulletUtils extends Used {
  static readonly getBulletPar = this.getParsByMainMagicPar;
}
