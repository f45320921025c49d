import { Global } from '../../core/Global';
import { GoldEquipmentVo } from './GoldEquipmentVo';

/** The player's gold-body sets. */
export class GoldEquipmentModel {
  /** Of the set whose attributes are looked at. */
  curGoldEquipmentType = 0;
  private _goldEquipments: GoldEquipmentVo[] | undefined;

  /** By their type. */
  get goldEquipmentArr(): readonly GoldEquipmentVo[] {
    return (this._goldEquipments ??= this.makeGoldSets());
  }

  /** Whether that stone has raised a set that is now at its top. */
  isSpareStone(id: string): boolean {
    return this.goldEquipmentArr.some(
      (set) =>
        set.isOpen && !set.nextLevel && !set.levelData?.costValue && set.lastLevel?.costValues[0] === id,
    );
  }

  /** One of each kind, without pieces. */
  makeGoldSets(): GoldEquipmentVo[] {
    return Object.values(Global.model.tabBase.tbGoldEquipmentTypeData)
      .map((kind) => new GoldEquipmentVo(kind))
      .sort((a, b) => a.type - b.type);
  }
}
