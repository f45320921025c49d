import { Global } from '../../../core/Global';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import type { PersonalBossBaseVo } from '../tables';
import { BossSetting } from '../terms';

/** What the tables say of the boss of a map; by default of the one that the player is on. */
export function personalBossOf(mapId = Global.model.scene.currentMapID) {
  const { battleBoss, scene } = Global.model;
  const row: PersonalBossBaseVo | undefined = Object.hasOwn(battleBoss.personalBossDic, mapId)
    ? battleBoss.personalBossDic[mapId]
    : undefined;
  const monster = row && scene.monsterTemps[row.monsterId];
  return { row, name: monster?.name ?? '', head: monster?.bossHead };
}

/** For which a result shows. */
export const resultSeconds = () => gameSetNumber(BossSetting.personalBoss, 10);
