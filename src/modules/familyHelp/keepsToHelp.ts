import { PkModeEnum } from '#proto/base';
import { Global } from '../../core/Global';
import type { Target } from '../../world/contributions';

const TIP_HELPED_AWAY = 884;
const TIP_HELPER = 888;

/** Whoever helps a guild member at a boss must not attack the other helpers, nor fight on his own there. */
export function keepsToHelp({ dataInfo }: Target, tip: boolean): boolean {
  const { user, scene, battleBoss, tips, familyHelp } = Global.model;
  if (user.data.attackMode !== PkModeEnum.NOLIMIT || !familyHelp.isInHelp) return false;
  const boss = battleBoss.getFieldBossVo(scene.currentMapID);
  if (!boss || boss.id !== familyHelp.helpPlayerBossid) return false;
  const isHelper = !!dataInfo && familyHelp.checkIsHelpMember(dataInfo.id);
  if (!isHelper && (!familyHelp.helpPlayerId || familyHelp.helpLeaderInMap)) return false;
  if (tip) tips.showTip(isHelper ? TIP_HELPER : TIP_HELPED_AWAY);
  return true;
}
