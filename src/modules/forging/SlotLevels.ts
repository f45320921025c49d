import type { EquipPosLevelInfo } from '#proto/equippos';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { Global } from '../../core/Global';
import { powerOf } from '../../core/tables/derived';
import { NumbersBySlot } from './NumbersBySlot';
import type { CastingSoulSuitVo, RoleCastingSoulVo, RoleEquipStrengVo, StrengSuitVo } from './tables';
import { capOf, reachesTier } from './terms';
import { hasPieces, rebirthLevels, slotsOfKeys, wornAt } from './worn';

export type LevelRow = RoleEquipStrengVo | RoleCastingSoulVo;
export type SuitRow = StrengSuitVo | CastingSoulSuitVo;

/** Whether a slot can be raised, or what keeps it from that: the higher the number, the more is missing. */
export const Readiness = { READY: 0, SHORT: 1, CAPPED: 2, TOP: 3 } as const;

/** A rebirth level, a place in a list of slots, and its `Readiness`. */
export type Suggestion = readonly [rebirths: number, index: number, readiness: number];

/** The lowest level of a suit of which the server has named no slot. */
export const NO_LOWEST = 999;

export interface LevelSource {
  /** By slot and level, joined by "_". */
  rows(): Readonly<Record<string, LevelRow | undefined>>;
  suits(): readonly SuitRow[];
  /** The column of the rebirth rows. */
  readonly caps: 'strengthenLimitLv' | 'castingSoulLimitLv';
  /** Where no slot is ready, the highest rebirth level is suggested, and not the lowest. */
  readonly prefersLatest: boolean;
}

interface Candidate {
  readonly index: number;
  readonly lv: number;
  readonly readiness: number;
}

/** The first of those that rate lowest. */
function lowest<T>(list: readonly T[], rate: (one: T) => number): T | undefined {
  return list.reduce<T | undefined>((best, one) => (best && rate(best) <= rate(one) ? best : one), undefined);
}

/** The levels that strengthening, or casting souls, has given the slots of each rebirth level. */
export class SlotLevels {
  /** As the server has sent it: a record for each rebirth level, from 0. */
  info: EquipPosLevelInfo[] = [];
  private readonly _levels = new NumbersBySlot();
  private _slots: number[] | undefined;

  constructor(private readonly _source: LevelSource) {}

  // ---------------------------------------------------------------- what the server tells

  init(info: EquipPosLevelInfo[]) {
    this.info = info;
    info.forEach(({ equipPosMap }, rebirths) => {
      this._levels.clear(rebirths);
      for (const { key, value } of equipPosMap) this._levels.set(rebirths, key, value);
    });
  }

  /** Answers whether the server had listed that slot. */
  update(rebirths: number, slot: number, lv: number): boolean {
    this._levels.set(rebirths, slot, lv);
    const entry = this.recordOf(rebirths)?.equipPosMap.find(({ key }) => key === slot);
    if (entry) entry.value = lv;
    return !!entry;
  }

  // ---------------------------------------------------------------- slots

  /** Those that have rows, in the table's order. */
  get slots(): readonly number[] {
    return this._slots?.length ? this._slots : (this._slots = slotsOfKeys(this._source.rows(), 0));
  }

  recordOf(rebirths: number): EquipPosLevelInfo | undefined {
    return this.info.find(({ zhuanshengLv }) => zhuanshengLv === rebirths);
  }

  lvOf(rebirths: number, slot: number): number {
    return this._levels.get(rebirths, slot);
  }

  row(slot: number, lv: number): LevelRow | undefined {
    return this._source.rows()[`${slot}_${lv}`];
  }

  capOf(rebirths: number, slot: number): number {
    return capOf(Global.model.user.getZhuanshengVo(rebirths)?.[this._source.caps], slot);
  }

  /**
   * Whether every slot that can wear something stands at its cap. The server's entries are paired with the slots by
   * their order.
   */
  isAllCapped(rebirths: number): boolean {
    const entries = this.info[rebirths]?.equipPosMap ?? [];
    return this.slots.every(
      (slot, i) => !hasPieces(rebirths, slot) || entries[i]?.value >= this.capOf(rebirths, slot),
    );
  }

  /** Of the worn slots, and of all tiers that their suits have reached. */
  powerAt(rebirths: number): number {
    const ofSlots = this.slots.flatMap((slot) => {
      const lv = wornAt(rebirths, slot) ? this.lvOf(rebirths, slot) : 0;
      return (lv && this.row(slot, lv)) || [];
    });
    const ofSuits = this._source.suits().filter((tier) => this.hasReached(rebirths, tier));
    return [...ofSlots, ...ofSuits].reduce((sum, row) => sum + powerOf(row.propertys0), 0);
  }

  // ---------------------------------------------------------------- suits

  /** Of the suit that a slot belongs to. */
  tiersOf(slot: number): SuitRow[] {
    const suitType = EquipPosEnum.getEquipSuitType(slot);
    return this._source.suits().filter((tier) => tier.suitType === suitType);
  }

  /** The lowest level in a suit; 0 unless all of it is worn. */
  suitLv(rebirths: number, suitType: number): number {
    const levels = this.suitEntries(rebirths, suitType)?.map(({ key, value }) =>
      wornAt(rebirths, key) ? value : 0,
    );
    return levels ? Math.min(NO_LOWEST, ...levels) : 0;
  }

  /** How many slots of a suit are worn and have that level. */
  suitCount(rebirths: number, lv: number, suitType: number): number {
    const entries = this.suitEntries(rebirths, suitType) ?? [];
    return entries.filter(({ key, value }) => value >= lv && wornAt(rebirths, key)).length;
  }

  hasReached(rebirths: number, tier: SuitRow): boolean {
    return reachesTier(tier, (slot) => (wornAt(rebirths, slot) ? this.lvOf(rebirths, slot) : 0));
  }

  private suitEntries(rebirths: number, suitType: number) {
    const entries = this.recordOf(rebirths)?.equipPosMap;
    // A record without slots tells nothing, not that a suit is complete.
    if (!entries?.length) return undefined;
    return entries.filter(({ key }) => EquipPosEnum.getEquipSuitType(key) === suitType);
  }

  // ---------------------------------------------------------------- where to go on

  /**
   * The lowest slot that is ready, at the highest rebirth level that has one; or else the first of those that are
   * nearest to it. Nothing while nothing is worn.
   */
  suggest(): Suggestion | undefined {
    for (const rebirths of rebirthLevels().reverse()) {
      const index = this.readyIndex(rebirths);
      if (index >= 0) return [rebirths, index, Readiness.READY];
    }
    const order = this._source.prefersLatest ? rebirthLevels().reverse() : rebirthLevels();
    const all = order.flatMap((rebirths) =>
      this.candidates(rebirths).map(({ index, readiness }): Suggestion => [rebirths, index, readiness]),
    );
    return lowest(all, ([, , readiness]) => readiness);
  }

  /** The place of the lowest slot that is ready; -1 for none. */
  readyIndex(rebirths: number): number {
    const ready = this.candidates(rebirths).filter(({ readiness }) => readiness === Readiness.READY);
    return lowest(ready, ({ lv }) => lv)?.index ?? -1;
  }

  /** The first worn slot of those that are nearest to being ready; 0 for none. */
  suggestSlot(rebirths: number): number {
    const best = lowest(this.candidates(rebirths), ({ readiness }) => readiness);
    return best ? this.slots[best.index] : 0;
  }

  private candidates(rebirths: number): Candidate[] {
    if (!Global.model.user.getZhuanshengVo(rebirths)) return [];
    return this.slots.flatMap((slot, index) => {
      if (!wornAt(rebirths, slot)) return [];
      const lv = this.lvOf(rebirths, slot);
      return { index, lv, readiness: this.readiness(slot, lv, this.capOf(rebirths, slot)) };
    });
  }

  private readiness(slot: number, lv: number, cap: number): number {
    const next = this.row(slot, lv + 1);
    if (!next) return Readiness.TOP;
    if (lv >= cap) return Readiness.CAPPED;
    const isHeld = Global.model.props.checkConsumeAllByMagic(next.itemcost, next.needsl);
    return isHeld ? Readiness.READY : Readiness.SHORT;
  }
}
