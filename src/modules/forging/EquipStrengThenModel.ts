/*
 * Keeps what each equipment slot has gained at each rebirth level: strengthening, casting, stars,
 * luck and runes. The `init` methods take whole lists from the server and pass them entry by entry
 * to the `update` and `set` methods, which can also be called for a single change. Getters then
 * read the stored numbers, or turn them into table rows and power. The tables come partly from the
 * base class and partly from `Global.model.tabBase`.
 */
import type { GodJewelryData, LingMaiData } from '#proto/base';
import type { EquipPosLevelInfo, EquipPosRuneInfo, EquipPosRuneSubData, GodCastData } from '#proto/equippos';
import type { RisingStarData } from '#proto/risingstar';
import type { SubjoinMagicData } from '#proto/subjoinmagic';
import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { powerOf } from '../../core/tables/derived';
import { readLater } from '../../core/tables/readLater';
import { NumbersBySlot } from './NumbersBySlot';
import { SlotLevels } from './SlotLevels';
import { forgingTables, type TbForigingLuckVo, type TbForigingUpstarVo } from './tables';

/**
 * The `undefined` makes callers allow for ids that have no entry.
 */
type ById<T> = Record<number, T | undefined>;
export type SetRune = Pick<EquipPosRuneSubData, 'index' | 'lv' | 'itemId'>;

/** What the slots of each rebirth level have gained. It belongs to the slot, whichever piece is worn there. */
export class EquipStrengThenModel extends readLater(forgingTables) {
  /**
   * The same object that `single` gives elsewhere, so there is one shared state.
   */
  static get instance(): EquipStrengThenModel {
    return single(EquipStrengThenModel);
  }

  /** 1 once the levels have arrived since the window last closed. */
  getinfo = 0;
  /** The page that the window would have opened with last, but for a jump. */
  curSelect = 0;

  /** The server has told the stars. */
  knowsStars = false;

  /**
   * The tables are passed as functions, so they are read when `SlotLevels` asks for them and not
   * while this model is being built.
   */
  readonly strengthening = new SlotLevels({
    rows: () => this.roleEquipstrengthenVos,
    suits: () => this.suitattributevos,
    caps: 'strengthenLimitLv',
    prefersLatest: false,
  });
  /**
   * Same machinery as `strengthening`, with its own tables and cap, and with `prefersLatest`
   * turned on.
   */
  readonly castingSoul = new SlotLevels({
    rows: () => this.roleCastingSoulVos,
    suits: () => this.castingSoulSuiteVos,
    caps: 'castingSoulLimitLv',
    prefersLatest: true,
  });

  /** By rebirth level, slot and hole. */
  readonly objRuneInfo: ById<ById<ById<SetRune>>> = {};

  // Kept as the server sends them; no window shows them. Entry i of a list is slot i + 1.
  fumoInfo: SubjoinMagicData[] = [];
  fumosuitlv = 0;
  upcount = 0;
  equipgodcastinfo: GodCastData[] = [];
  accpetcount = 0;
  currentstrengpos = 0;
  lingmaiInfo: LingMaiData[] = [];
  godjewelry: GodJewelryData[] = [];

  /**
   * Stars, holy stars and luck are held apart, each under rebirth level and slot, so raising one
   * leaves the others as they were.
   */
  private readonly _upstarInfo = new NumbersBySlot();
  private readonly _upstarSuperInfo = new NumbersBySlot();
  private readonly _luckInfo = new NumbersBySlot();

  // ---------------------------------------------------------------- strengthening

  getStrengthenPosLvByZslv(rebirths: number, slot: number): number {
    return this.strengthening.lvOf(rebirths, slot);
  }

  /**
   * Power of the row for the slot's present level, despite the name: no level is passed in.
   * Without a row the power is worked out from an empty list.
   */
  getStrengthenPowByLv(rebirths: number, slot: number): number {
    const { strengthening } = this;
    return powerOf(strengthening.row(slot, strengthening.lvOf(rebirths, slot))?.propertys0 ?? []);
  }

  // ---------------------------------------------------------------- stars

  initUpstarInfo(list: readonly RisingStarData[]) {
    // Set even when the list is empty: an answer without stars is still an answer.
    this.knowsStars = true;
    for (const { zhuanshengLv, posStarMap } of list) {
      // One entry carries both kinds of star. Slots that the list leaves out are not touched, so
      // they keep earlier values.
      for (const { pos, star, holyStar } of posStarMap) {
        this.updateUpstarInfo(zhuanshengLv, pos, star);
        this.updateUpstarSuperInfo(zhuanshengLv, pos, holyStar);
      }
    }
  }

  updateUpstarInfo(rebirths: number, slot: number, star: number) {
    this._upstarInfo.set(rebirths, slot, star);
  }

  updateUpstarSuperInfo(rebirths: number, slot: number, star: number) {
    this._upstarSuperInfo.set(rebirths, slot, star);
  }

  getUpstarLv(rebirths: number, slot: number): number {
    return this._upstarInfo.get(rebirths, slot);
  }

  getUpstarSuperLv(rebirths: number, slot: number): number {
    return this._upstarSuperInfo.get(rebirths, slot);
  }

  /**
   * Takes the star as a parameter instead of reading the stored one, so a caller can look up the
   * next star as well. Rebirth level 2, slot 3 and star 5 give the key `2_3_5`; a combination
   * without a row gives undefined.
   */
  getUpstarVo(rebirths: number, slot: number, star: number): TbForigingUpstarVo | undefined {
    return Global.model.tabBase.forgingUpstar[`${rebirths}_${slot}_${star}`];
  }

  // ---------------------------------------------------------------- luck

  initLuckInfo(list: readonly EquipPosLevelInfo[]) {
    // In each entry `key` is the slot and `value` its luck level.
    for (const { zhuanshengLv, equipPosMap } of list)
      for (const { key, value } of equipPosMap) this.updateLuckInfo(zhuanshengLv, key, value);
  }

  updateLuckInfo(rebirths: number, slot: number, lv: number) {
    this._luckInfo.set(rebirths, slot, lv);
  }

  getLuckLv(rebirths: number, slot: number): number {
    return this._luckInfo.get(rebirths, slot);
  }

  /**
   * Works like `getUpstarVo`: the key joins rebirth level, slot and luck level, and the level need
   * not be the present one.
   */
  getLuckVo(rebirths: number, slot: number, lv: number): TbForigingLuckVo | undefined {
    return Global.model.tabBase.forgingLucks[`${rebirths}_${slot}_${lv}`];
  }

  // ---------------------------------------------------------------- runes

  /** Rebirth levels that the list leaves out keep their runes. */
  initRuneInfo(list: EquipPosRuneInfo[]) {
    for (const { zhuanshengLv, runeData } of list) {
      // Emptied before it is filled, so a rune that the server no longer lists for this rebirth
      // level disappears instead of lingering in its hole.
      this.objRuneInfo[zhuanshengLv] = {};
      for (const { pos, runeSubData } of runeData)
        for (const rune of runeSubData) this.setRune(zhuanshengLv, pos, rune);
    }
  }

  setRune(rebirths: number, slot: number, rune: SetRune) {
    // Makes the missing levels of the map on the way down. A rune with the same `index` replaces
    // the one before it, so a hole holds one rune at most. The object is kept as given, not
    // copied.
    ((this.objRuneInfo[rebirths] ??= {})[slot] ??= {})[rune.index] = rune;
  }

  /** Only runes in the holes that the slot has count. */
  getRunePowByLv(rebirths: number, slot: number): number {
    // A slot that has never had a rune has no entry here and counts as 0.
    const runes = this.objRuneInfo[rebirths]?.[slot];
    if (!runes) return 0;
    // Walks the positions of `runeTypes`, not the stored runes. With two types and runes at index
    // 0 and 3, hole 0 counts and the rune at 3 is passed over. Hole numbers therefore start at 0
    // and must match `rune.index`.
    return (this.runeOpenVos[slot]?.runeTypes ?? []).reduce((sum, _, hole) => {
      const rune = runes[hole];
      // The row is found by item and level, so item 501 at level 2 is `501_2`. An empty hole or an
      // unknown rune adds the power of an empty list and does not break the sum.
      return sum + powerOf((rune && this.runeVos[`${rune.itemId}_${rune.lv}`]?.propertys0) ?? []);
    }, 0);
  }
}
