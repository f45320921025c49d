import { ColorUtils } from '../../core/ColorUtils';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { GameEntity } from './GameEntity';

/** The rank with which everybody begins. */
const NO_OFFICE = 1;

/** Shows a player's office above his head; the main character's, too, as the other players see it. */
export function showOffice({ dataInfo, isMain, headComponent: head }: GameEntity) {
  const { huoyueduId = 0 } = (isMain ? Global.model.user.data : dataInfo?.player) ?? {};
  const office = huoyueduId > NO_OFFICE ? contributions.entityFacts?.officeName?.(huoyueduId) : undefined;
  if (office !== undefined) head.setOfficeName(office, ColorUtils.Color_e9a118);
  else head.removeOfficeName();
}
