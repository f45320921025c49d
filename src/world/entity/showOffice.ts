import { ColorUtils } from '../../core/ColorUtils';
import { contributions } from '../../core/contributions';
import type { GameEntity } from './GameEntity';

/** The rank with which everybody begins. */
const NO_OFFICE = 1;

/** Shows the office that another player holds above him. */
export function showOffice({ dataInfo, headComponent: head }: GameEntity) {
  const { huoyueduId = 0 } = dataInfo?.player ?? {};
  const office = huoyueduId > NO_OFFICE ? contributions.entityFacts?.officeName?.(huoyueduId) : undefined;
  if (office !== undefined) head.setOfficeName(office, ColorUtils.Color_e9a118);
  else head.removeOfficeName();
}
