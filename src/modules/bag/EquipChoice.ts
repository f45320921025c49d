import type { ItemInfo } from '#proto/item';
import { IfBetter, PickBy } from '../../core/choosingEquipment';
import { Global } from '../../core/Global';
import { RecordType } from '../../core/helpers/itemInfo';
import { lackFor, slotFor, toBeWorn, wouldBeWorn } from '../../core/helpers/wearing';
import { PromptKind } from '../../core/quickUse';
import type { EquipVo } from '../../core/tables/EquipVo';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { BagSpace } from './BagSpace';
import { getEquips } from './equipLookups';
import { powerOf } from './heldPieces';

const ratings: Record<number, ((template: EquipVo, piece: ItemInfo) => number) | undefined> = {
  [PickBy.FIRST]: () => 0,
  [PickBy.QUALITY]: ({ quality }) => quality,
  [PickBy.PHASE]: ({ phase }) => phase,
  [PickBy.POWER]: (template, { star }) => template.starFight(star),
};

/** Which piece the player should wear. */
export class EquipChoice extends BagSpace {
  /**
   * Whether the player can wear a piece that beats what is worn at one of its slots, or fills an empty one. `opt` is one
   * of `IfBetter`; only templates that ask for it are offered. `tab` picks one of its slots; `source` is the container that it came from: what the player has just
   * taken off is neither offered nor put on again.
   */
  isBetter(item: ItemInfo, opt: number = IfBetter.NOTHING, tab = -1, source = -1): boolean {
    const template = this.equipVos[item.id];
    if (item.type === RecordType.ITEM || !template) return false;
    if (lackFor(template, Global.model.user.userData)) return false;
    if (opt !== IfBetter.NOTHING && this.checkIsNormalEquipCont(source)) return false;
    const slot = this.slotFor(template, item.star, tab < 0 ? template.poss : [template.poss[tab]]);
    if (slot === undefined) return false;
    if (opt === IfBetter.OFFER && template.autoUseTip > 0)
      UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.BETTER, -1, slot, item, source]);
    if (opt === IfBetter.WEAR) Global.model.propsProxy.send304_EquipPutOn(slot, item.realId, template.rct);
    return true;
  }

  /** Of the bag and the treasure hunt's store, what the player will put on, be it at a higher level. */
  get toWear(): ReadonlySet<ItemInfo> {
    const worn = toBeWorn(this.spares, Global.model.user.userData, this.powerAt);
    return new Set([...worn].map(({ piece }) => piece));
  }

  /** Whether the player would put on such a piece if he had it, be it at a higher level. */
  wouldWear(template: EquipVo): boolean {
    return wouldBeWorn(
      template,
      template.starFight(0),
      this.spares,
      Global.model.user.userData,
      this.powerAt,
    );
  }

  private get spares() {
    return [...getEquips(), ...this.treasureStoreDic.values].flatMap((piece) => {
      const template = this.equipVos[piece.id];
      const { bind, realId, star } = piece;
      return template ? { piece, template, power: template.starFight(star), bind, realId } : [];
    });
  }

  private readonly powerAt = (template: EquipVo, slot: number) => {
    const worn = this.allEquips[this.getEquipContainerType(template)]?.[slot];
    return worn && powerOf(worn);
  };

  /** Whose place a piece would take: the weakest that he wears there. */
  wornFor(template: EquipVo): ItemInfo | undefined {
    const worn = this.allEquips[this.getEquipContainerType(template)] ?? {};
    const rivals = template.poss.flatMap((slot) => worn[slot] ?? []);
    return rivals.sort((a, b) => powerOf(a) - powerOf(b)).at(0);
  }

  private slotFor(template: EquipVo, star: number, slots = template.poss): number | undefined {
    return slotFor(template, template.starFight(star), (slot) => this.powerAt(template, slot), slots);
  }

  /** A piece of the bag for a slot; `mode` is one of `PickBy`, and of equals the stronger one is picked. */
  getEquipByPos(
    slot: number,
    kind: string,
    mode: number = PickBy.FIRST,
    rebirthLevel = 0,
    isFit?: (template: EquipVo) => boolean,
  ): ItemInfo | undefined {
    const rate = ratings[mode];
    let best = [-Infinity, -Infinity];
    let found: ItemInfo | undefined;
    for (const piece of this.getEquipsByPos(kind)) {
      const template = this.equipVos[piece.id];
      if (!template.poss.includes(slot) || template.rct !== rebirthLevel) continue;
      if (isFit && !isFit(template)) continue;
      const value = rate?.(template, piece) ?? -Infinity;
      const power = mode === PickBy.FIRST ? 0 : template.starFight(piece.star);
      if (value < best[0] || (value === best[0] && power <= best[1])) continue;
      best = [value, power];
      found = piece;
    }
    return found;
  }
}
