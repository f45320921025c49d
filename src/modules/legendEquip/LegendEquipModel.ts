/*
 * Keeps the player's legend pieces and the progress of their suits. Table rows are grouped into
 * one piece per rebirth level and slot at first use. `updateServerData` then changes those pieces
 * in place and passes their steps on to the suits, which announce their own tiers. Pieces and
 * suits are made once and kept, so callers can compare them by identity.
 */
import type { LegendEquipData } from '#proto/legend';
import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { UIManager } from '../../ui/UIManager';
import { LegendEquipVo } from './LegendEquipVo';
import { LegendSuitVo } from './LegendSuitVo';
import { LegendEquipSuitTypeEnum, suitTypeOf, LEGEND_TIP, LEGEND_SUIT_TIP } from './terms';

export class LegendEquipModel extends Single {
  static get instance(): LegendEquipModel {
    return single(LegendEquipModel);
  }

  private _list: Record<string, LegendEquipVo> | undefined;
  /**
   * Kept because a suit remembers its slots and announced tiers; a new one would count from zero.
   */
  private readonly _suits = new Map<string, LegendSuitVo>();

  /** By rebirth level and slot, joined by "_". */
  get legendEquipList(): Readonly<Record<string, LegendEquipVo | undefined>> {
    return this.pieces;
  }

  private get pieces(): Record<string, LegendEquipVo> {
    if (!this._list) {
      this._list = {};
      for (const row of Object.values(Global.model.tabBase.tbLegendEquipData)) {
        // Rows that differ in quality alone share a piece: four rows for level 0, slot 201 end up
        // in the `equipDic` of "0_201".
        const piece = (this._list[`${row.zsLv}_${row.equipPos}`] ??= new LegendEquipVo(
          row.zsLv,
          row.equipPos,
        ));
        piece.equipDic.set(row.quality, row);
      }
    }
    return this._list;
  }

  getCurZsLegendEquip(zhuansheng: number): LegendEquipVo[] {
    // The filter makes a new array, so sorting it leaves the record alone.
    return Object.values(this.pieces)
      .filter(({ zsLv }) => zsLv === zhuansheng)
      .sort((a, b) => a.equipPos - b.equipPos);
  }

  /** Of the pieces of these rebirth levels that can be activated or raised, the first of the lowest step. */
  suggest(...levels: number[]): LegendEquipVo | undefined {
    const ready = levels.flatMap((level) => this.getCurZsLegendEquip(level)).filter(({ isCan }) => isCan);
    // The sort is stable: among equal steps the order of the given levels, then of the slots,
    // decides. Steps 4, 3, 3 yield the second piece.
    return ready.sort((a, b) => a.quality - b.quality)[0];
  }

  getSuitTypeByEquiPos(equipPos: number): number {
    return suitTypeOf(Global.model.tabBase.tbLegendEquipRelationData, equipPos);
  }

  getLegendEquipSuitVo(zhuansheng: number, quality: number, type: number): LegendSuitVo | undefined {
    const { tbLegendEquipSuitData, tbLegendEquipRelationData } = Global.model.tabBase;
    const key = `${zhuansheng}_${quality}_${type}`;
    const row = tbLegendEquipSuitData[key];
    // Nothing is stored for a missing row, so the caller gets undefined.
    if (!row) Trace.error(`没有风云套装： ${key}`);
    else if (!this._suits.has(key))
      this._suits.set(key, new LegendSuitVo(row, tbLegendEquipRelationData[type]?.place ?? []));
    return this._suits.get(key);
  }

  /** With `checkSuitActive`, the tiers that are newly reached are announced. */
  updateServerData(list: readonly LegendEquipData[], checkSuitActive = false) {
    for (const { zhuansheng, LegendEquipInfo } of list) {
      for (const { key: slot, value: quality } of LegendEquipInfo) {
        const piece = this.legendEquipList[`${zhuansheng}_${slot}`];
        // `baseData` relies on a row for the current quality, so an unknown slot or step must not
        // get through.
        if (!piece?.equipDic.has(quality)) continue;
        const before = piece.quality;
        piece.quality = quality;
        piece.isAcitive = true;
        // Starts at the old step itself, since a piece that isn't active yet has the first step as
        // its quality without being counted there. A first report of 5 counts for 3, 4 and 5;
        // counting a step twice does no harm.
        for (let step = before; step <= quality; step++) {
          // The suit of the piece's side comes first, so its tier is announced before that of all
          // slots.
          for (const type of [piece.suitType, LegendEquipSuitTypeEnum.ALL])
            this.getLegendEquipSuitVo(zhuansheng, step, type)?.reach(slot, checkSuitActive);
        }
      }
    }
  }

  showLegendEquipTip(piece: LegendEquipVo) {
    if (!UIManager.isShow(LEGEND_TIP)) UIManager.show(LEGEND_TIP, piece);
  }

  showLegendEquipSuitTip(rebirthLevel: number, kind: number) {
    if (!UIManager.isShow(LEGEND_SUIT_TIP)) UIManager.show(LEGEND_SUIT_TIP, [rebirthLevel, kind]);
  }
}
