import type { Attribute } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { checkIdEnoughByStr } from '../../core/helpers/requirements';
import { powerOf } from '../../core/tables/derived';
import type { ItemVo } from '../../core/tables/ItemVo';
import type { TbPlace } from '../../core/tables/simpleRecords';
import type { BagRune } from './RuneModel';
import type { TbRuneItem, TbRuneUpLevel } from './tables';
import { attributesAt, costAt, gainsByRune, levelId, takesRune } from './terms';

/** A rune slot. */
export class RuneVo {
  level = 1;
  /** The rune in it. */
  propID: string | undefined = undefined;

  constructor(readonly id: number) {}

  get baseData(): TbPlace {
    return Global.model.tabBase.tbRunePosData[this.id];
  }

  get itemVo(): TbRuneItem | undefined {
    return this.propID ? Global.model.tabBase.tbRuneItemData[this.propID] : undefined;
  }

  get propVo(): ItemVo | undefined {
    return this.propID ? Global.model.props.itemVos[this.propID] : undefined;
  }

  get lvID(): number {
    return this.itemVo ? levelId(this.itemVo.type, this.level) : 0;
  }

  get levelData(): TbRuneUpLevel | undefined {
    return this.itemVo && Global.model.tabBase.tbRuneUpLevelData[this.lvID];
  }

  get nextData(): TbRuneUpLevel | undefined {
    return this.itemVo && Global.model.tabBase.tbRuneUpLevelData[this.lvID + 1];
  }

  get propertys(): Attribute[] {
    return attributesAt(this.levelData, this.column);
  }

  get nextPropertys(): Attribute[] {
    return attributesAt(this.nextData, this.column);
  }

  /** The item and the count that the next level takes. */
  get costValue(): string[] | undefined {
    return costAt(this.levelData, this.column);
  }

  get curPower(): number {
    return powerOf(this.propertys);
  }

  get isOpen(): boolean {
    return checkIdEnoughByStr(this.baseData.needGod, this.baseData.addExp);
  }

  get isNewCanAdd(): boolean {
    return this.isOpen && !this.propID;
  }

  get isNewHasHongDian(): boolean {
    if (!this.isOpen) return false;
    if (this.hasGain) return true;
    const [itemId, count] = this.costValue ?? [];
    return !!this.nextData && Global.model.props.checkItemEnough(itemId, Number(count));
  }

  private get kind() {
    return this.itemVo && { type: this.itemVo.type, quality: this.quality };
  }

  /** The bag's stacks that may take its place. */
  get candidates(): BagRune[] {
    const { bagRunes, curPropTypeList } = Global.model.rune;
    return bagRunes.filter((rune) => takesRune(rune, this.kind, curPropTypeList));
  }

  /** Whether a rune may take the place of its own and is better, as any is while it is empty. */
  gainsBy(rune: BagRune, setTypes: readonly number[]): boolean {
    return gainsByRune(rune, this.kind, setTypes);
  }

  /** The bag has such a rune, and no empty place that would take one first: a raised rune is replaced last. */
  get hasGain(): boolean {
    if (this.propID && Global.model.rune.emptyPlace) return false;
    const { bagRunes, curPropTypeList } = Global.model.rune;
    return bagRunes.some((rune) => this.gainsBy(rune, curPropTypeList));
  }

  /** Its rune's; below all others while it is empty. */
  get quality(): number {
    return this.propVo?.quality ?? -1;
  }

  private get column(): number {
    return Global.model.rune.columnOf(this.quality);
  }
}
