import { TIP_ESCORTING, TIP_LEAVE_FIRST, TIP_REVIVE_FIRST } from '../../core/commonWords';
import { Global } from '../../core/Global';

/**
 * The tip that tells why nothing carries him off: out of a dungeon leads only its own way, the dead lie where they fell, and nobody
 * carries a cart.
 */
export function tipKeepingHim(): number | undefined {
  const { scene, user } = Global.model;
  if (scene.isInDungeon) return TIP_LEAVE_FIRST;
  if (user.death) return TIP_REVIVE_FIRST;
  return scene.isInYaBiao ? TIP_ESCORTING : undefined;
}

/** Whether he can't enter a dungeon from where he is; he is told why. */
export function isKeptFromDungeons(showTip = true): boolean {
  const tip = tipKeepingHim();
  if (tip && showTip) Global.model.tips.showTip(tip);
  return !!tip;
}

/**
 * Whether a row of the table of transfers would carry him off now; else he is told why not. Asked before anything ends for it:
 * his fight, his escort, the window that he has pressed in.
 */
export function mayTransfer(id: string | number, showTip = true): boolean {
  const { scene, tabBase } = Global.model;
  if (isKeptFromDungeons(showTip)) return false;
  const map = tabBase.tbMapPublicData[scene.transferData[id]?.mapID];
  return !map || map.checkCanEnter(showTip);
}
