import { Global } from '../../core/Global';
import type { TargetData } from './TargetBar';

/** What a monster's bar says of it; its level as a player's, so that he can compare. */
export function monsterFace({ templateId, name, lv, curHp, maxHp }: TargetData) {
  const { scene, user } = Global.model;
  const template = scene.monsterTemps[templateId];
  return {
    template,
    head: `${Global.monsterHeadPath}${template?.bossHead || 'unknown'}.png`,
    name: template?.name ?? name,
    level: user.getRoleLvStrByLv(lv || (template?.lv ?? 0)),
    health: `${curHp}/${maxHp}`,
  };
}
