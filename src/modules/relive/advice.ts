import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { bossAdvice, needsHisHand } from '../../world/combat/targets/bossAdvice';
import { BOSS_QUALITY } from '../../world/entity/data/SceneMonsterData';

/** After so many defeats by one boss he knows what it asks of him. */
const OFTEN = 3;
const GROW = '把亮红点的都练一练，再来一战';

/** What would have helped against who has felled the player so often; nothing while he lives, or where another player did. */
export function defeatAdvice(falls = 1): string {
  const { props, scene, settings, user } = Global.model;
  const killer = user.death ? scene.monsterTemps[scene.killerName] : undefined;
  if (!killer) return '';
  if (killer.quality === BOSS_QUALITY && needsHisHand(killer))
    return falls < OFTEN ? bossAdvice(killer) : GROW;
  const potion = settings.SetVo[SetType.keys.USE_MEDICINE]?.itemId;
  return potion && props.getItemOrLike(potion) ? GROW : '备足伤药，穿上更好的装备，再来一战';
}
