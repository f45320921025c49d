import { TEXT_LEVEL } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { TargetData } from './TargetBar';

/** What a monster's bar says of it. Monsters are never reborn, so their levels read as they are. */
export function monsterFace({ templateId, name, lv, curHp, maxHp }: TargetData) {
  const template = Global.model.scene.monsterTemps[templateId];
  return {
    template,
    head: `${Global.monsterHeadPath}${template?.bossHead || 'unknown'}.png`,
    name: template?.name ?? name,
    level: `${lv || template?.lv}${Lang.get(TEXT_LEVEL)}`,
    health: `${curHp}/${maxHp}`,
  };
}
