import type { FuWenSelectData } from '#proto/fuwen';
import type { Attribute } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { RuneVo } from './RuneVo';
import { attributesAt, heartBonus, levelId, runeTotals } from './terms';

/** A stack of runes in the bag. */
export interface BagRune {
  readonly realId: string;
  readonly id: string;
  readonly count: number;
  readonly type: number;
  readonly quality: number;
}

export class RuneModel {
  /** The server has told of the slots. */
  isInitData = false;
  heartLv = 0;
  /** The ticks of the resolve dialog, as the server keeps them. */
  ckArr: readonly FuWenSelectData[] = [];
  private _posData: Map<number, RuneVo> | undefined;

  /** The slots by their ids, the lowest first. */
  get posData(): ReadonlyMap<number, RuneVo> {
    return (this._posData ??= new Map(
      Object.values(Global.model.tabBase.tbRunePosData).map(({ id }) => [id, new RuneVo(id)]),
    ));
  }

  get slots(): RuneVo[] {
    return [...this.posData.values()];
  }

  /** The types of the runes that are set. */
  get curPropTypeList(): number[] {
    return this.slots.flatMap(({ itemVo }) => itemVo?.type ?? []);
  }

  get hasRune(): boolean {
    return this.slots.some(({ propID }) => propID);
  }

  /** In the bag's order. */
  get bagRunes(): BagRune[] {
    const { props, tabBase } = Global.model;
    return props.allBags.values.flatMap(({ realId, id, count }) => {
      const row = tabBase.tbRuneItemData[id];
      return row ? { realId, id, count, type: row.type, quality: props.itemVos[id].quality } : [];
    });
  }

  /** Without the heart's bonus. */
  get allPower(): number {
    return this.slots.reduce((sum, { curPower }) => sum + curPower, 0);
  }

  get heartBonus(): number {
    return heartBonus(this.getConfig('addhurt'), this.heartLv);
  }

  get heartText(): string {
    return `${NumberUtils.cut(this.heartBonus * 100, 2)}%`;
  }

  /** What all runes give, with the heart's bonus. */
  get totals(): Attribute[] {
    return runeTotals(
      this.slots.flatMap(({ propertys }) => propertys),
      this.heartBonus,
    );
  }

  /** The slot that the window opens with. */
  get newFirstData(): RuneVo | undefined {
    return this.emptyPlace ?? this.slots.find((slot) => slot.isNewHasHongDian) ?? this.posData.get(1);
  }

  /** An open one for which the bag has a rune. */
  get emptyPlace(): RuneVo | undefined {
    return this.slots.find((slot) => slot.isNewCanAdd && slot.hasGain);
  }

  getConfig(key: string): string {
    return Global.model.tabBase.tbRuneConfigData[key]?.value ?? '';
  }

  /** Where the level rows hold what belongs to a quality. */
  columnOf(quality: number): number {
    return quality - Number(this.getConfig('distinguish'));
  }

  /** What a rune gives when it is newly set. */
  firstAttributes({ type, quality }: BagRune): Attribute[] {
    return attributesAt(Global.model.tabBase.tbRuneUpLevelData[levelId(type, 1)], this.columnOf(quality));
  }

  /** It fits a place that is empty, if only once that opens, or holds a lesser one. */
  isAGain(rune: BagRune): boolean {
    const { curPropTypeList, slots } = this;
    return slots.some((slot) => slot.gainsBy(rune, curPropTypeList));
  }
}
