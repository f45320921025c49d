import { PkModeEnum } from '#proto/base';
import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import type { SceneEntityData } from './data/SceneEntityData';
import { isBystander, spares } from './spares';

/** The colour of another player's name: whether one may attack him. */
export function nameColor(other: SceneEntityData): string {
  const own = Global.model.user.data;
  const { GREEN_TEXT, ORANGE_TEXT, RED_TEXT, WHITE_TEXT, Color_ffffff } = ColorUtils;
  // Guilds at war don't spare those of their teams who belong to another.
  if (other.teamId && other.teamId === own.teamId && spares(own, other)) return GREEN_TEXT;
  if (isBystander(other)) return WHITE_TEXT;
  switch (own.attackMode) {
    case PkModeEnum.PEACE:
      return WHITE_TEXT;
    case PkModeEnum.TEAM:
    case PkModeEnum.NOLIMIT:
      return RED_TEXT;
    case PkModeEnum.FAMILY:
      return spares(own, other) ? ORANGE_TEXT : RED_TEXT;
    default:
      return Color_ffffff;
  }
}
