import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { readEntries } from '../../../../src/core/helpers/goods';
import type { LevelRow, LevelSource } from '../../../../src/modules/forging/SlotLevels';
import { forgingTables } from '../../../../src/modules/forging/tables';
import { capOf, forgingSystems } from '../../../../src/modules/forging/terms';
import { zhuanshengTables } from '../../../../src/modules/zhuansheng/tables';
import { refuse } from '../../amounts';
import type { Player } from '../../Player';
import { isOpen } from '../../rules/systems';
import { canPay, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import {
  levelAt,
  mayForge,
  pieceAt,
  type Place,
  raise,
  rebirthLevels,
  TIP_AT_TOP,
  wornPlaces,
} from './slots';

const costOf = (row: LevelRow) => readEntries(row.itemcost, row.needsl);

/** Levels with a cap for each rebirth, and with tiers for whole suits. */
class CappedLevels {
  constructor(
    private readonly _art: 'strengthen' | 'castingSoul',
    private readonly _source: Omit<LevelSource, 'prefersLatest'>,
  ) {}

  /** Answers the new level. Every refusal is told: the page waits for one or the other. */
  raise(player: Player, place: Place): number | false {
    if (!mayForge(player, forgingSystems[this._art], place)) return false;
    const next = this.next(player, place);
    if (!next) return refuse(player, TIP_AT_TOP);
    return trade(player, costOf(next)) && raise(player, this._art, place);
  }

  isReady(player: Player): boolean {
    return (
      isOpen(player, forgingSystems[this._art]) &&
      wornPlaces(player).some((place) => {
        const next = this.next(player, place);
        return next && canPay(player, costOf(next));
      })
    );
  }

  attributes(player: Player) {
    const lvAt = (place: Place) => (pieceAt(player, place) ? levelAt(player, this._art, place) : 0);
    const ofSlots = wornPlaces(player).map((place) => lvAt(place) && this.row(place, lvAt(place)));
    const ofSuits = rebirthLevels(player).flatMap((zhuanshengLv) =>
      this._source
        .suits()
        .filter(({ suitType, threshold }) =>
          EquipPosEnum.getEquipSuit(suitType)?.every((pos) => lvAt({ zhuanshengLv, pos }) >= threshold),
        ),
    );
    return [...ofSlots, ...ofSuits].flatMap((row) => (row ? row.propertys0 : []));
  }

  private row({ pos }: Place, lv: number) {
    return this._source.rows()[`${pos}_${lv}`];
  }

  private next(player: Player, place: Place) {
    const lv = levelAt(player, this._art, place);
    const caps = rowsOf(zhuanshengTables.zhuanshengVos)[place.zhuanshengLv]?.[this._source.caps];
    return lv < capOf(caps, place.pos) ? this.row(place, lv + 1) : undefined;
  }
}

export const strengthening = new CappedLevels('strengthen', {
  rows: () => rowsOf(forgingTables.roleEquipstrengthenVos),
  suits: () => rowsOf(forgingTables.suitattributevos),
  caps: 'strengthenLimitLv',
});

export const castingSoul = new CappedLevels('castingSoul', {
  rows: () => rowsOf(forgingTables.roleCastingSoulVos),
  suits: () => rowsOf(forgingTables.castingSoulSuiteVos),
  caps: 'castingSoulLimitLv',
});
