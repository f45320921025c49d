import { TIP_ESCORTING, TIP_LEAVE_FIRST } from '../../core/commonWords';
import { Global } from '../../core/Global';

/** Whether he can't enter a dungeon from where he is; he is told why. */
export function isKeptFromDungeons(): boolean {
  const { scene, tips } = Global.model;
  const tip = scene.isInDungeon ? TIP_LEAVE_FIRST : scene.isInYaBiao ? TIP_ESCORTING : 0;
  if (tip) tips.showTip(tip);
  return !!tip;
}
