/*
 * Prices and values the two arts that share one scheme, strengthening and castingSoul, which
 * differ only in their tables and in the column of their caps. The base class asks for the next
 * step's price and does the raising; the attributes are worked out anew from the stored levels at
 * each call.
 */
import { readEntries } from '../../../../src/core/helpers/goods';
import type { LevelSource } from '../../../../src/modules/forging/SlotLevels';
import { forgingTables } from '../../../../src/modules/forging/tables';
import { capOf, reachesTier } from '../../../../src/modules/forging/terms';
import { userTables } from '../../../../src/modules/user/tables';
import type { Player } from '../../Player';
import { rowsOf } from '../../tables';
import { levelAt, pieceAt, type Place, rebirthLevels, wornPlaces } from './slots';
import { SlotSteps } from './SlotSteps';

/** Levels with a cap for each rebirth, and with tiers for whole suits. */
class CappedLevels extends SlotSteps {
  constructor(
    art: 'strengthen' | 'castingSoul',
    private readonly _source: Omit<LevelSource, 'prefersLatest'>,
  ) {
    super(art);
  }

  /**
   * Undefined means the top, reached by the cap or by the end of the table. With a cap of 10,
   * level 9 in slot 21 is priced by row 21_10, and level 10 has no price.
   */
  protected priceOf(player: Player, place: Place) {
    const lv = levelAt(player, this.art, place);
    const caps = rowsOf(userTables.zhuanshengVos)[place.zhuanshengLv]?.[this._source.caps];
    const next = lv < capOf(caps, place.pos) ? this.row(place, lv + 1) : undefined;
    return next && readEntries(next.itemcost, next.needsl);
  }

  attributes(player: Player) {
    // A stored level outlasts its piece, so an empty slot must count as 0 here, or a suit would
    // keep its tier without it.
    const lvAt = (place: Place) => (pieceAt(player, place) ? levelAt(player, this.art, place) : 0);
    const ofSlots = wornPlaces(player).map((place) => lvAt(place) && this.row(place, lvAt(place)));
    // Each rebirth level is its own suit, and every tier that it reaches adds its properties.
    const ofSuits = rebirthLevels(player).flatMap((zhuanshengLv) =>
      this._source.suits().filter((tier) => reachesTier(tier, (pos) => lvAt({ zhuanshengLv, pos }))),
    );
    return [...ofSlots, ...ofSuits].flatMap((row) => (row ? row.propertys0 : []));
  }

  /**
   * The key has no rebirth level: a slot's steps cost and give the same in all of them, and only
   * the caps differ.
   */
  private row({ pos }: Place, lv: number) {
    return this._source.rows()[`${pos}_${lv}`];
  }
}

export const strengthening = new CappedLevels('strengthen', {
  // Passed as a function, so the table is looked up at each use and not on import.
  rows: () => rowsOf(forgingTables.roleEquipstrengthenVos),
  suits: () => rowsOf(forgingTables.suitattributevos),
  caps: 'strengthenLimitLv',
});

export const castingSoul = new CappedLevels('castingSoul', {
  rows: () => rowsOf(forgingTables.roleCastingSoulVos),
  suits: () => rowsOf(forgingTables.castingSoulSuiteVos),
  caps: 'castingSoulLimitLv',
});
