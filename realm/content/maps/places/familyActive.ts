import { GameEnum } from '../../../../src/core/GameEnum';
import { copyMap, copySpots, loneBoss } from '../copyMaps';
import type { Places } from '../Places';

const TOWN = '1001';

export const GUILD_BOSS_MAP = '19130';
export const guildBoss = { id: `${GUILD_BOSS_MAP}01`, name: '玄冥冰魔', level: 50 } as const;

export const FENGMO_MAP = 'F1910';
export const FENGMO_LINK = 19_131;
export const FENGMO_KEEPER = 19_130;
/** Milliseconds from the arrival to the fight. The client has a picture for each of three seconds. */
export const FENGMO_READY = 3000;

const demons = [
  ['boarKing', '獠牙魔'],
  ['moonWolf', '啸月魔'],
  ['snakeQueen', '碧鳞魔'],
  ['spiderQueen', '罗网魔'],
  ['batKing', '血翼魔'],
  ['corpseKing', '不化魔'],
  ['ghostKing', '幽冥魔'],
  ['warlord', '修罗魔'],
];

/** Fewer than the highest guild may challenge, so that the last one is told as the last. */
export const fengmoLayers = Array.from({ length: 48 }, (_, i) => {
  const [kind, name] = demons[i % demons.length];
  return { layer: i + 1, bossId: FENGMO_MAP + String(i + 1).padStart(2, '0'), kind, name, level: 30 + 5 * i };
});

export default {
  npcs: {
    [TOWN]: [
      {
        id: FENGMO_KEEPER,
        name: '封魔长老',
        role: 'fengmo',
        at: [3420, 4100],
        dir: 6,
        row: { title: '宗门封魔', link: `link,${FENGMO_LINK}` },
      },
    ],
  },
  maps: [
    copyMap({
      id: GUILD_BOSS_MAP,
      name: '宗门禁地',
      ground: 'lair',
      music: 'boss',
      copyType: GameEnum.MAP_COPY_TYPE_FAMILY_BOSS,
      config: { autoTime: 1000 },
      monsters: [
        {
          ...guildBoss,
          kind: 'iceKing',
          wave: 0,
          count: 1,
          at: copySpots.far,
          radius: 0,
          // The realm calls it with the level of each who fights it, and with life for many.
          template: { hpPbCount: 30, monsterScale: 1.8 },
        },
      ],
    }),
    copyMap({
      id: FENGMO_MAP,
      name: '封魔坛',
      ground: 'altar',
      music: 'boss',
      copyType: GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO,
      config: { autoTime: FENGMO_READY },
      monsters: fengmoLayers.map(({ bossId, kind, name, level }) => ({
        ...loneBoss(bossId, kind, name, level),
        wave: 0,
      })),
    }),
  ],
} satisfies Places;
