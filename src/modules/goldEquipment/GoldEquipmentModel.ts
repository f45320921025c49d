import type { ItemInfo } from '#proto/item';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { Global } from '../../core/Global';
import { GoldEquipmentVo } from './GoldEquipmentVo';
import type { TbGoldEquipmentUpLevel } from './tables';

/** The player's gold-body sets. */
export class GoldEquipmentModel {
  /** Of the set whose attributes are looked at. */
  curGoldEquipmentType = 0;
  private _goldEquipments: GoldEquipmentVo[] | undefined;

  /** By their type. */
  get goldEquipmentArr(): readonly GoldEquipmentVo[] {
    return (this._goldEquipments ??= this.makeGoldSets());
  }

  /** Whether that stone has raised sets to their top, and no other needs it. */
  isSpareStone(id: string): boolean {
    const takes = (level?: TbGoldEquipmentUpLevel) => level?.costValues[0] === id;
    const sets = this.goldEquipmentArr;
    return !sets.some((set) => takes(set.levelData)) && sets.some((set) => takes(set.lastLevel));
  }

  /** Pieces of the bag that a set has a place for: each takes what those before it have left. */
  get wanted(): ItemInfo[] {
    const wanted: ItemInfo[] = [];
    for (const set of this.goldEquipmentArr.filter(({ isOpen }) => isOpen)) {
      for (const slot of EquipPosEnum.COMMON_EQUIP_POS_LIST) {
        const piece = set.betterFor(slot, wanted);
        if (piece) wanted.push(piece);
      }
    }
    return wanted;
  }

  /** One of each kind, without pieces. */
  makeGoldSets(): GoldEquipmentVo[] {
    return Object.values(Global.model.tabBase.tbGoldEquipmentTypeData)
      .map((kind) => new GoldEquipmentVo(kind))
      .sort((a, b) => a.type - b.type);
  }
}
