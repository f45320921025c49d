import { EarnDiamondTaskEnum as Kind } from '../../../../src/modules/earnDiamond/terms';
import type { Player } from '../../Player';
import { rankOf } from '../official';
import { rowOf as goddessOf } from '../pet/goddess';
import { bestPetRow } from '../pet/pets';
import { bone, cutting } from '../weaponCut';
import { wing } from '../wing';

/** The tasks that ask how far he has come, not what he has done: each answers a row of its system's table. */
export const rowReached: Record<
  number,
  ((player: Player) => { id: number | string } | undefined) | undefined
> = {
  [Kind.WEAPON_CUT_LEVEL]: (player) => cutting.at(player),
  [Kind.PET_GRADE]: bestPetRow,
  [Kind.WING_GRADE]: (player) => wing.at(player),
  [Kind.NV_SHEN_GRADE]: goddessOf,
  [Kind.BONE_GRADE]: (player) => bone.at(player),
  [Kind.OFFICIAL_GRADE]: rankOf,
};
