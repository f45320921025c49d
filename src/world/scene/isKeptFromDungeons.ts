import { TIP_ESCORTING, TIP_LEAVE_FIRST } from '../../core/commonWords';
import { Global } from '../../core/Global';

/** The tip that tells why nothing carries him off: out of a dungeon leads only its own way, and nobody carries a cart. */
export function tipKeepingHim(): number | undefined {
  const { scene } = Global.model;
  if (scene.isInDungeon) return TIP_LEAVE_FIRST;
  return scene.isInYaBiao ? TIP_ESCORTING : undefined;
}

/** Whether he can't enter a dungeon from where he is; he is told why. */
export function isKeptFromDungeons(): boolean {
  const tip = tipKeepingHim();
  if (tip) Global.model.tips.showTip(tip);
  return !!tip;
}
