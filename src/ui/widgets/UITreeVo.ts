/** Rows of a tree: groups, and what they hold. */
export const UITREE_TYPE_MAIN = 1;
const UITREE_TYPE_SUB = 2;

/** An entry of a tree: a group, or something in one. */
export class UITreeVo<T = unknown> {
  selected = false;

  constructor(
    readonly key: string,
    readonly value?: T,
    readonly type: number = UITREE_TYPE_SUB,
  ) {}
}
