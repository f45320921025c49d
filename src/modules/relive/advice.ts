import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { bossAdvice, needsHisHand } from '../../world/combat/targets/bossAdvice';
import { BOSS_QUALITY } from '../../world/entity/data/SceneMonsterData';

/** What would have helped against who has felled the player; nothing while he lives, or where another player did. */
export function defeatAdvice(): string {
  const { props, scene, settings, user } = Global.model;
  const killer = user.death ? scene.monsterTemps[scene.killerName] : undefined;
  if (!killer) return '';
  if (killer.quality === BOSS_QUALITY && needsHisHand(killer)) return bossAdvice(killer);
  const potion = settings.SetVo[SetType.keys.USE_MEDICINE]?.itemId;
  return potion && props.getItemOrLike(potion)
    ? '强化装备，提升武学，再来一战'
    : '备足金创药，穿上更好的装备，再来一战';
}
