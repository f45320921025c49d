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

  /** One of each kind, without pieces. */
  makeGoldSets(): GoldEquipmentVo[] {
    return Object.values(Global.model.tabBase.tbGoldEquipmentTypeData)
      .map((kind) => new GoldEquipmentVo(kind))
      .sort((a, b) => a.type - b.type);
  }
}
