/*
 * Compares the entity's ids with the player's own. An id that the player lacks matches nobody, so
 * two people without a team are no mates; nor is he his own.
 */
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { GameEntity } from './GameEntity';

/** Of his team, his guild or his friends. */
export function isMate({ isMain, key, dataInfo }: GameEntity): boolean {
  const { teamId, commonData } = Global.model.user.data;
  if (isMain || !dataInfo) return false;
  const isOfHisTeam = !!teamId && dataInfo.teamId === teamId;
  const isOfHisGuild = !!commonData?.familyId && dataInfo.commonData.familyId === commonData.familyId;
  return isOfHisTeam || isOfHisGuild || !!contributions.entityFacts?.isFriend?.(key);
}
