import { AttributeModel } from '../../core/attributes/AttributeModel';
import { Dictionary } from '../../core/Dictionary';
import { readItemPair } from '../../core/helpers/goods';
import { checkIsEnough } from '../../core/helpers/requirements';
import type { TbPetBase } from '../../core/tables/TbPetBase';
import type { TbPetSkill } from './tables';

/** One kind of pet, and how far the player has raised it. */
export class PetVo {
  readonly petId: number;
  /** Its current row. */
  curId: number;
  readonly petDic = new Dictionary<number, TbPetBase>();
  petMainSkill: TbPetSkill | undefined;
  /** By `skillID`. */
  readonly petPassiveSkill = new Dictionary<string, TbPetSkill>();

  constructor(private readonly _first: TbPetBase) {
    this.petId = _first.petId;
    this.curId = _first.id;
  }

  getDataById(id: number): TbPetBase | undefined {
    return this.petDic.get(id);
  }

  get baseData(): TbPetBase {
    return this.getDataById(this.curId) ?? this._first;
  }

  get nextData(): TbPetBase | undefined {
    return this.getDataById(this.curId + 1);
  }

  get isActivity(): boolean {
    return this.baseData.star !== 0;
  }

  /** Which the item is for. */
  isActivatedBy(itemId: string): boolean {
    return !this.isActivity && this.baseData.costValueArr.some((cost) => readItemPair(cost).id === itemId);
  }

  /** The player's level allows the next step. */
  get limit(): boolean {
    return checkIsEnough(['checkLevel'], [this.baseData.lv]);
  }

  /** It can be raised, or activated. */
  get isCanUp(): boolean {
    const { costTypeArr, costValueArr } = this.baseData;
    return !!this.nextData && checkIsEnough(costTypeArr, costValueArr) && this.limit;
  }

  get curPower(): number {
    return AttributeModel.instance.getPowerByAttarr(this.baseData.propertys);
  }
}
