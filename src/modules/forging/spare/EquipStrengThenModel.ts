import type { GodJewelryData, LingMaiData } from '#proto/base';
import type { GodCastData } from '#proto/equippos';
import type { SubjoinMagicData } from '#proto/subjoinmagic';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { powerOf } from '../../../core/tables/derived';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { EquipStrengThenModel as Used } from '../EquipStrengThenModel';
import { type UpStartSuitVo } from '../tables';

/** The setting with the least quality of a piece that may bear stars of its own. */
const LEAST_STAR_QUALITY = 'equipRisingStaColor';

/** `EquipStrengThenModel` with what cells and tooltips would ask of stars, and with what `keepUnshownGrowth` hears. */
export class EquipStrengThenModel extends Used {
  // Kept as the server sends them; no window shows them. Entry i of a list is slot i + 1.
  fumoInfo: SubjoinMagicData[] = [];
  fumosuitlv = 0;
  upcount = 0;
  equipgodcastinfo: GodCastData[] = [];
  accpetcount = 0;
  currentstrengpos = 0;
  lingmaiInfo: LingMaiData[] = [];
  godjewelry: GodJewelryData[] = [];

  /** Whether a piece is good enough to bear stars of its own. */
  getQualityLimitUpStar(template: EquipVo | undefined): boolean {
    const least = gameSetNumber(LEAST_STAR_QUALITY);
    return !!template && template.quality >= least;
  }

  getStarPowByLv(rebirths: number, slot: number, star: number): number {
    return powerOf(this.upStartVos[`${rebirths}_${slot}_${star}`]?.propertys0 ?? []);
  }

  getUpstarItemAttrs(ids: readonly (number | string)[]): UpStartSuitVo[] {
    return ids.flatMap((id) => this.upStartSuitVos[id] ?? []);
  }
}
