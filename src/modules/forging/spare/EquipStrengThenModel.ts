import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { powerOf } from '../../../core/tables/derived';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { EquipStrengThenModel as Used } from '../EquipStrengThenModel';
import { type UpStartSuitVo } from '../tables';

/** The setting with the least quality of a piece that may bear stars of its own. */
const LEAST_STAR_QUALITY = 'equipRisingStaColor';

/** `EquipStrengThenModel` with what cells and tooltips would ask of stars. */
export class EquipStrengThenModel extends Used {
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
