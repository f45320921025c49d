import type { ItemInfo } from '#proto/item';
import { IfBetter, PickBy } from '../../core/choosingEquipment';
import { Global } from '../../core/Global';
import { RecordType } from '../../core/helpers/itemInfo';
import { lackFor } from '../../core/helpers/wearing';
import { PromptKind } from '../../core/quickUse';
import type { EquipVo } from '../../core/tables/EquipVo';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { BagSpace } from './BagSpace';

const ratings: Record<number, ((template: EquipVo, piece: ItemInfo) => number) | undefined> = {
  [PickBy.FIRST]: () => 0,
  [PickBy.QUALITY]: ({ quality }) => quality,
  [PickBy.PHASE]: ({ phase }) => phase,
  [PickBy.POWER]: (template, { star }) => template.starFight(star),
};

/** Which piece the player should wear. */
export class EquipChoice extends BagSpace {
  /**
   * Whether a piece beats what is worn at one of its slots; an empty slot wins over a weak piece. `opt` is one of
   * `IfBetter`. `tab` picks one of its slots; `source` is the container that it came from: what the player has just
   * taken off is neither offered nor put on again.
   */
  isBetter(item: ItemInfo, opt: number = IfBetter.NOTHING, tab = -1, source = -1): boolean {
    const template = this.equipVos[item.id];
    if (item.type === RecordType.ITEM || !template || template.autoUseTip <= 0) return false;
    if (lackFor(template, Global.model.user.userData)) return false;
    if (opt !== IfBetter.NOTHING && this.checkIsNormalEquipCont(source)) return false;
    const slot = this.weakestSlot(template, item.star, tab < 0 ? template.poss : [template.poss[tab]]);
    if (slot === undefined) return false;
    if (opt === IfBetter.OFFER)
      UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.BETTER, -1, slot, item, source]);
    if (opt === IfBetter.WEAR) Global.model.propsProxy.send304_EquipPutOn(slot, item.realId, template.rct);
    return true;
  }

  /** Offers every piece of the bag that beats what is worn. */
  onTryUseEquip() {
    for (const piece of this.bagEquipDic.values) this.isBetter(piece, IfBetter.OFFER);
  }

  /** An empty slot, or else the one with the weakest of the pieces that are weaker. */
  private weakestSlot(template: EquipVo, star: number, slots: readonly number[]): number | undefined {
    const worn = this.allEquips[this.getEquipContainerType(template)] ?? {};
    let weakest = template.starFight(star);
    let found: number | undefined;
    for (const slot of slots) {
      const piece = worn[slot];
      if (!piece) return slot;
      const fight = this.equipVos[piece.id]?.starFight(piece.star) ?? 0;
      if (fight >= weakest) continue;
      weakest = fight;
      found = slot;
    }
    return found;
  }

  /** A piece of the bag for a slot; `mode` is one of `PickBy`. */
  getEquipByPos(
    slot: number,
    kind: string,
    mode: number = PickBy.FIRST,
    rebirthLevel = 0,
    isFit?: (template: EquipVo) => boolean,
  ): ItemInfo | undefined {
    const rate = ratings[mode];
    let best = -Infinity;
    let found: ItemInfo | undefined;
    for (const piece of this.getEquipsByPos(kind)) {
      const template = this.equipVos[piece.id];
      if (!template.poss.includes(slot) || template.rct !== rebirthLevel) continue;
      if (isFit && !isFit(template)) continue;
      const value = rate?.(template, piece) ?? -Infinity;
      if (value <= best) continue;
      best = value;
      found = piece;
    }
    return found;
  }
}
