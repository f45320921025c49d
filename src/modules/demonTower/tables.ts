import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A storey of the demon tower. */
export class TbDemonTower extends record({
  id: i32,
  mapId: names('map', str),
  mapName: str,
  /** Whom the tracker walks to; empty: there is nobody to pass. */
  npcId: names('npc', str),
  rewardMagic: str,
  /** Rewards; the count of the first is shown. */
  rewardMagicAtt: str,
  /** Item and count for the single reward. */
  needToken: str,
  /** For the double reward. */
  needGold: i32,
  bossIda: names('spawn', str),
  bossIdb: names('spawn', str),
}) {}

export const demonTowerTables = {
  tbDemonTowerData: byKey('map_demonTower_1', TbDemonTower),
};
