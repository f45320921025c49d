import { PickBy } from '../../core/choosingEquipment';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { readItemPair } from '../../core/helpers/goods';
import { powerOf } from '../../core/tables/derived';
import type { EquipVo } from '../../core/tables/EquipVo';
import { readLater } from '../../core/tables/readLater';
import { type DragonEquipVo, dragonTables, ENDLESS_OFFERS, nextStepKey, outdoes } from './tables';
import { dragonGear, fillsAll } from './terms';

/** The tables of the dragon set, and what they say of the player's pieces. */
export class DragonEquipModel extends readLater(dragonTables) {
  get currentbattle(): number {
    return powerOf(dragonGear(Global.model.props.getOutfit()).propertys);
  }

  wornAt(slot: number): EquipVo | undefined {
    const { props } = Global.model;
    return props.equipVos[props.getIsWear(-1, slot)?.id ?? ''];
  }

  /** The strongest piece in the bag for a slot, unless the worn one has come as far. */
  spareFor(slot: number) {
    const { props } = Global.model;
    const spare = props.getEquipByPos(slot, GameEnum.DRAGON_EQUIP, PickBy.POWER);
    return spare && outdoes(props.equipVos[spare.id], this.wornAt(slot)) ? spare : undefined;
  }

  /** Nothing at the top. */
  nextStep(slot: number): DragonEquipVo | undefined {
    return this.dragonequipvos[nextStepKey(slot, this.wornAt(slot)?.phase ?? 0)];
  }

  /** A piece waits for the slot, or the worn one can be raised. */
  isRed(slot: number): boolean {
    if (this.spareFor(slot)) return true;
    const step = this.wornAt(slot) && this.nextStep(slot);
    if (!step) return false;
    const { id, count } = readItemPair(step.propertyValues);
    return Global.model.props.checkItemEnough(id, count);
  }

  /** Whether the player needs no more of the offer at that place: any worn piece fills a slot, or one that waits to be worn. */
  isOwned(piece: EquipVo, place: number): boolean {
    if (place < ENDLESS_OFFERS) return false;
    const { props } = Global.model;
    const container = props.getEquipContainerType(piece);
    const spares = props.getEquipsByPos(piece.subType).map(({ id }) => props.equipVos[id]);
    return fillsAll(piece, (slot) => !!props.getIsWear(-1, slot, container), spares);
  }
}
