import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { TbLegendEquipSuit } from './tables';

/** How far the suit of a rebirth level, quality step and type has come. */
export class LegendSuitVo {
  /** The slots that have reached its step. */
  private readonly _reached = new Set<number>();
  /** The counts of its tiers that have been reached: each is announced once at most. */
  private readonly _activedSuit = new Set<number>();

  constructor(
    readonly baseData: TbLegendEquipSuit,
    readonly equipPosList: readonly number[],
  ) {}

  get activeCount(): number {
    return this._reached.size;
  }

  getEquipPosStatus(slot: number): 0 | 1 {
    return this._reached.has(slot) ? 1 : 0;
  }

  /** At the suit's own step, whatever step the piece has come to. */
  getEquipPosName(slot: number): string {
    const { zsLv, quality } = this.baseData;
    return Global.model.legendEquip.legendEquipList[`${zsLv}_${slot}`]?.equipDic.get(quality)?.name ?? '';
  }

  reach(slot: number, announces: boolean) {
    this._reached.add(slot);
    for (const { count } of this.baseData.suitPropertys) {
      if (this.activeCount < count || this._activedSuit.has(count)) continue;
      this._activedSuit.add(count);
      if (announces) MessageManager.event(EventEnum.LEGEND_EQUIP_SUIT_ACTIVE, this);
    }
  }
}
