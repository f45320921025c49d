import { GameEnum } from '../../core/GameEnum';

/** An entry of a tree: a group, or something in one. */
export class UITreeVo<T = unknown> {
  selected = false;

  constructor(
    readonly key: string,
    readonly value?: T,
    readonly type: number = GameEnum.UITREE_TYPE_SUB,
  ) {}
}
