import type { ItemInfo } from '#proto/item';
import { PromptKind } from '../../core/quickUse';
import { EquipVo } from '../../core/tables/EquipVo';
import type { ItemVo } from '../../core/tables/ItemVo';

/** `posType` is -1 for a piece that is to be worn; `soruce` is the container that the record came from. */
export type PromptParams = readonly [
  type: number,
  posType: number,
  pos: number,
  item: ItemInfo,
  soruce?: number,
];

/** A prompt that waits, or shows. */
export class AutoUseVo {
  readonly type: number;
  /** One above what the caller gave. */
  readonly posType: number;
  /** The slot of a better piece. */
  readonly pos: number;
  readonly soruce: number;
  item: ItemInfo;

  constructor(
    [type, posType, pos, item, soruce = -1]: PromptParams,
    readonly propVo: ItemVo | EquipVo,
  ) {
    // A title is offered like an item, but only its link can activate it.
    this.type = type === PromptKind.ITEM && propVo instanceof EquipVo ? PromptKind.FASHION : type;
    this.posType = posType + 1;
    this.pos = pos;
    this.item = item;
    this.soruce = soruce;
  }

  get fight(): number {
    return this.propVo instanceof EquipVo ? this.propVo.starFight(this.item.star) : 0;
  }

  get autoUseTip(): number {
    return this.propVo.autoUseTip;
  }
}
