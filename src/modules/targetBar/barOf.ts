import { UIEnum } from '../../ui/UIEnum';
import { SceneMonsterData } from '../../world/entity/data/SceneMonsterData';
import { EntityType } from '../../world/entity/EntityType';
import type { GameEntity } from '../../world/entity/GameEntity';
import { PLAYER_BLOOD } from './terms';

/** A monster's `bigBloodType`: the large bar of one that can't be hurt, and that of a boss. */
const BAR_INVINCIBLE = 1;
const BAR_BOSS = 2;

/** The window of somebody's large health bar; most have none. */
export function barOf({ entityType, dataInfo, isBoss }: GameEntity) {
  if (entityType === EntityType.PLAYER) return PLAYER_BLOOD;
  const type = dataInfo instanceof SceneMonsterData ? dataInfo.xml?.bigBloodType : undefined;
  if (type === BAR_INVINCIBLE) return UIEnum.INVINCIBLE_BOSS_BLOOD;
  return isBoss && type === BAR_BOSS ? UIEnum.BOSS_BLOOD : undefined;
}
