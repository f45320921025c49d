/*
 * Turns each row of demonStoreys into one dungeon map on a common ground, with guards and a boss
 * that share wave 0. Where a storey has an npcId, a keeper also stands a little off the entrance
 * and carries KEEPER_LINK.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { demonStoreys } from '../../tables/demonStoreys';
import { copyMap, copySpots, crowd, loneBoss } from '../copyMaps';
import type { Npc } from '../layout/MapLayout';
import type { Places } from '../Places';

/** Opens the keeper's window. */
export const KEEPER_LINK = 20202;

const [x, y] = copySpots.entrance;
const keeper = (id: number): Npc => ({
  id,
  name: '守塔道人',
  role: 'shouta',
  at: [x + 140, y - 60],
  dir: 5,
  row: { link: `${GameEnum.LINK},${KEEPER_LINK}` },
});

/**
 * The count is written after the spread of crowd, so six guards stand whatever number crowd gives.
 */
export default {
  maps: demonStoreys.map(({ mapId, name, level, guard, boss, npcId }) =>
    copyMap({
      id: mapId,
      name,
      ground: 'towerFloor',
      music: 'tower',
      copyType: GameEnum.MAP_COPY_TYPE_DEMON_TOWER,
      config: { autoTime: 1000 },
      npcs: npcId ? [keeper(npcId)] : [],
      monsters: [
        { ...crowd(guard.id, guard.kind, guard.name, level), count: 6, wave: 0 },
        { ...loneBoss(boss.id, boss.kind, boss.name, level), wave: 0 },
      ],
    }),
  ),
} satisfies Places;
