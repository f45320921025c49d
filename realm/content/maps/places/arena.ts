import { GameEnum } from '../../../../src/core/GameEnum';
import { ARENA_MAP, arenaRobots } from '../../tables/arenaTiers';
import { strengthOf } from '../../tables/skills/strength';
import { copyMap, copySpots } from '../copyMaps';
import type { Places } from '../Places';

/**
 * By tier: a robot has so many times the health and the attack of a monster. The first are for who comes from the story, the
 * others for those who have raised their systems for some evenings.
 */
const robots = [
  { hp: 3, atk: 1.2 },
  { hp: 44, atk: 13 },
  { hp: 50, atk: 14 },
  { hp: 60, atk: 16 },
];

const [X, Y] = copySpots.middle;
/** In sight of each other, the player facing left. */
const corners = { player: [X + 150, Y], rival: [X - 150, Y] } satisfies Record<string, [number, number]>;

const monsters = arenaRobots.map(({ id, name, level, model, group }) => {
  const { hp, atk } = strengthOf(level, model, false);
  const robot = robots[group - 1];
  const template = { hp: String(Number(hp) * robot.hp), atk: Math.round(atk * robot.atk) };
  // One that came alone would be a boss.
  return { id, kind: model, name, level, count: 2, wave: 0, at: corners.rival, radius: 0, template };
});

export default {
  maps: [
    copyMap({
      id: ARENA_MAP,
      name: '竞技场',
      ground: 'altar',
      spawn: corners.player,
      music: 'arena',
      copyType: GameEnum.MAP_COPY_TYPE_ARENA,
      config: { autoTime: 4000 },
      // The button that skips has the map box's place, and no button at the sides leads away.
      rules: { mainDisplayState: '1;0;0;0;0;1;0;1;0;0' },
      monsters,
    }),
  ],
} satisfies Places;
