import { Global } from '../../core/Global';
import type { Target } from '../../world/contributions';
import { EntityType } from '../../world/entity/EntityType';
import { truceAt } from './terms';

/** Whoever takes part in a help is told at its boss whom he must not strike. While the asker is away the realm refuses more. */
export function keepsToHelp({ dataInfo, entityType }: Target, tip: boolean): boolean {
  const { user, scene, battleBoss, tips, familyHelp } = Global.model;
  if (!familyHelp.isInHelp) return false;
  const boss = battleBoss.getFieldBossVo(scene.currentMapID);
  if (!boss || boss.id !== familyHelp.helpPlayerBossid) return false;
  const truce = truceAt({
    mode: user.data.attackMode,
    isWithMate: !!dataInfo && familyHelp.checkIsHelpMember(dataInfo.id),
    isWithMonster: entityType === EntityType.MONSTER,
    isAskerThere: !familyHelp.helpPlayerId || familyHelp.helpLeaderInMap,
  });
  if (truce && tip) tips.showTip(truce);
  return !!truce;
}
