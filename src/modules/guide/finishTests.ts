import { contributions } from '../../core/contributions';
import type { GuideGoals } from '../../ui/guideGoals';
import { GuideEnum } from './GuideEnum';

const goals: Record<number, keyof GuideGoals | undefined> = {
  [GuideEnum.GUIDE_FUN_TYPE_PET]: 'pet',
  [GuideEnum.GUIDE_FUN_TYPE_BOUNTY]: 'bounty',
  [GuideEnum.GUIDE_FUN_TYPE_REDPACKET_BOSS_TYPE]: 'rankKills',
  [GuideEnum.GUIDE_FUN_TYPE_REDPACKET_ALL_KILL]: 'rankOpen',
  [GuideEnum.GUIDE_FUN_TYPE_IS_TREASURE]: 'treasureMap',
  [GuideEnum.GUIDE_FUN_TYPE_IS_VIPBOSS]: 'trial',
};
/** The event that the guide waits for is all that it asks. */
const byTheirEvent: readonly number[] = [
  GuideEnum.GUIDE_FUN_TYPE_RUNE_PUTON,
  GuideEnum.GUIDE_FUN_TYPE_RUNE_LVUP,
];

/** Whether the player has done what a guide asks of him. Of a feature that is not there, nothing is ever done. */
export function isDone(kind: number, value: number, fromEvent: boolean): boolean {
  const goal = goals[kind];
  if (!goal) return fromEvent && byTheirEvent.includes(kind);
  return contributions.guideGoals?.[goal]?.(value) ?? false;
}
