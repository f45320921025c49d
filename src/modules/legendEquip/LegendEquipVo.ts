import { AttributeModel, type ShownAttribute } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { powerOf } from '../../core/tables/derived';
import type { TbLegendEquip } from './TbLegendEquip';
import { FIRST_STEP } from './terms';

export interface LegendAttribute extends ShownAttribute {
  /** What the next action adds; nothing at the top. */
  readonly add?: number | string;
}

/** The legend piece of a rebirth level and slot. */
export class LegendEquipVo {
  quality: number = FIRST_STEP;
  /** The server has reported it. */
  isAcitive = false;
  /** Its rows by quality step. */
  readonly equipDic = new Map<number, TbLegendEquip>();

  constructor(
    readonly zsLv: number,
    readonly equipPos: number,
  ) {}

  get baseData(): TbLegendEquip {
    return this.equipDic.get(this.quality)!;
  }

  get nextData(): TbLegendEquip | undefined {
    return this.equipDic.get(this.quality + 1);
  }

  get isMax(): boolean {
    return !this.nextData;
  }

  /** The row that the next action reaches, and whose cost it takes; at the top, its own. */
  get targetData(): TbLegendEquip {
    return (this.isAcitive && this.nextData) || this.baseData;
  }

  get curPower(): number {
    return powerOf(this.baseData.propertys);
  }

  get isEnough(): boolean {
    return checkIsEnough(this.targetData.costTypeArr, this.targetData.costValueArr);
  }

  get isCan(): boolean {
    return !this.isMax && this.isEnough;
  }

  get mergePropertys(): LegendAttribute[] {
    const { isAcitive, isMax, baseData, targetData } = this;
    const model = AttributeModel.instance;
    const now = targetData.propertys.map(({ key }) => ({
      key,
      value: isAcitive ? (baseData.propertyObj[key] ?? 0) : 0,
    }));
    const gains =
      isAcitive && isMax ? [] : model.mergeMaxMinPropertys(model.gains(now, targetData.propertys));
    return model.mergeMaxMinPropertys(now).map((one, i) => ({ ...one, add: gains[i]?.value }));
  }

  get suitType(): number {
    return Global.model.legendEquip.getSuitTypeByEquiPos(this.equipPos);
  }
}
