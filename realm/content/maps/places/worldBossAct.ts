import { GameEnum } from '../../../../src/core/GameEnum';
import type { Places } from '../Places';

export const WORLD_BOSS_MAP = '3101';

export default {
  maps: [
    {
      id: WORLD_BOSS_MAP,
      name: '屠魔台',
      ground: 'youdong',
      // Side by side on the flagstones: whoever came from below would have the boss behind its bar of life, and nothing below him.
      spawn: [3180, 1180],
      music: 'boss',
      config: {
        copyType: GameEnum.MAP_COPY_TYPE_WORLD_BOSS,
        canfly: 0,
        randomfly: 0,
        backcity: 0,
        autoMainTask: false,
        autoTime: 1000,
      },
      monsters: [
        {
          id: '31011',
          kind: 'stoneKing',
          name: '赤焰魔王',
          level: 30,
          count: 1,
          at: [3680, 1130],
          radius: 90,
          template: { res: 'yanmo', hpPbCount: 10, monsterScale: 1.7 },
        },
      ],
    },
  ],
} satisfies Places;
