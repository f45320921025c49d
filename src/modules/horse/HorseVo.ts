import { type Attribute, AttributeModel } from '../../core/attributes/AttributeModel';
import { Dictionary } from '../../core/Dictionary';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import type { TbHorse, TbhorseSkill } from './tables';
import { isSpeed, rowAfter } from './terms';

/** One type of mount, and where the player stands with it. */
export class HorseVo {
  readonly horseId: number;
  /** Its level row; the first until the server tells. */
  curId: number;
  isActivity = false;
  curProgress = 0;
  readonly horseDic = new Dictionary<number, TbHorse>();
  horseSkill: Dictionary<string, TbhorseSkill> | undefined;
  private _attributeInfos: readonly Attribute[] | undefined;

  constructor(first: TbHorse) {
    this.horseId = first.horseId;
    this.curId = first.id;
    this.setData(first);
  }

  get id(): number {
    return this.horseId;
  }

  /** As the server has them, with the speed last. */
  get attributeInfos(): readonly Attribute[] | undefined {
    return this._attributeInfos;
  }
  set attributeInfos(list: readonly Attribute[]) {
    this._attributeInfos = [...list].sort((a, b) => Number(isSpeed(a)) - Number(isSpeed(b)));
  }

  get baseData(): TbHorse {
    return this.getDataById(this.curId) ?? this.horseDic.values[0];
  }

  get nextData(): TbHorse | undefined {
    return rowAfter(Global.model.tabBase.tbHorseBaseData, this.baseData);
  }

  /** It is at the top, and its last bar is full. */
  get limit(): boolean {
    return !this.nextData && this.curProgress >= this.baseData.totalValue;
  }

  /** Before the activation: that can be paid. */
  get isCanUp(): boolean {
    return !this.limit && checkIsEnough(this.baseData.costTypeArr, this.baseData.costValueArr);
  }

  get isCanJiHuo(): boolean {
    return !this.isActivity && this.isCanUp;
  }

  /** It is worn. */
  get isZb(): boolean {
    return Global.model.horse.curId === this.horseId;
  }

  get nameImg(): string {
    return this.baseData.nameImg;
  }

  get curPower(): number {
    return AttributeModel.instance.getPowerByAttarr(this.attributeInfos ?? this.baseData.propertys);
  }

  /** What activates it. */
  get needItem() {
    return Global.model.props.itemVos[this.horseDic.values[0].costValue.split(',')[0]];
  }

  /** What the next row adds to each attribute that panels show: "+12". */
  get nextAttPoor(): string[] {
    const { baseData, nextData = baseData } = this;
    return AttributeModel.instance.shownGains(baseData.propertys, nextData.propertys);
  }

  setData(row: TbHorse) {
    this.horseDic.set(row.id, row);
  }

  setSkill(row: TbhorseSkill) {
    (this.horseSkill ??= new Dictionary()).set(row.skillID, row);
  }

  getDataById(id: number): TbHorse | undefined {
    return this.horseDic.get(id);
  }
}
