import { FashionModel as Used } from '../FashionModel';

/** `FashionModel` with the last star of a piece. */
export class FashionModel extends Used {
  getMaxLv(id: string): number {
    return Math.max(0, ...Object.keys(this.strengthenVo[id] ?? {}).map(Number));
  }
}
