import type { TbGem } from './TbGem';

/** A kind of equipment with its holes. */
export class GemVo {
  /** By their numbers, in the table's order. */
  readonly placeDic = new Map<number, TbGem>();
  readonly id: number;
  readonly icon: string;
  readonly name: string;

  constructor(firstHole: TbGem) {
    ({ id: this.id, icon: this.icon, name: this.name } = firstHole);
  }

  get holes(): TbGem[] {
    return [...this.placeDic.values()];
  }

  get isRedPoint(): boolean {
    return this.holes.some((hole) => hole.isRedPoint);
  }
}
