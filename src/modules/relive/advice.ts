import { BuffType } from '../../core/BuffType';
import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { isAboveHim } from '../../world/combat/targets/overlooks';
import { ownState } from '../../world/combat/targets/ownState';
import { BOSS_QUALITY } from '../../world/entity/data/SceneMonsterData';
import type { MonsterTempVo } from '../../world/scene/MonsterTempVo';

/** Which circle it marks, and where to run: as its traits tell. */
function mannerOf({ buffVisible }: MonsterTempVo): string {
  const trait = buffVisible.find((key) => key.startsWith(BuffType.MANNER)) ?? '';
  const { buffDes } = Global.model.tabBase.tbBuffBaseData[trait] ?? {};
  return buffDes?.replace(':', '').replace(/;.*:/, '，') ?? '红圈会去掉大半条命，一亮就点圈外的地面';
}

/** What would have helped against who has felled the player; nothing while he lives, or where another player did. */
export function defeatAdvice(): string {
  const { props, scene, settings, user } = Global.model;
  const killer = user.death ? scene.monsterTemps[scene.killerName] : undefined;
  if (!killer) return '';
  if (killer.quality === BOSS_QUALITY)
    return isAboveHim(killer, ownState()) ? '自动战斗躲不开它：亲手跑出红圈，或强化装备' : mannerOf(killer);
  const potion = settings.SetVo[SetType.keys.USE_MEDICINE]?.itemId;
  return potion && props.getItemOrLike(potion)
    ? '强化装备，提升武学，再来一战'
    : '备足金创药，穿上更好的装备，再来一战';
}
