import { GameEnum } from '../../../../src/core/GameEnum';
import { copyMap, copySpots, crowd, loneBoss } from '../copyMaps';
import type { Places } from '../Places';

export const GOLD_GOD_MAP = '20240';
export const GOLD_GOD = '2024009';
/** What a cleared wave leaves stands among the loot of monsters under this name. */
export const WAVE_HOARD = 'waveHoard';

const LEVEL = 50;
const boars = crowd('2024001', 'boar', '驮宝金猪', LEVEL);
const god = loneBoss(GOLD_GOD, 'caishen', '散宝财神', LEVEL);
// His model is a bandit's, his face is not.
god.template = { ...god.template, bossHead: 'unknown' };
const ghosts = crowd('2024002', 'ghost', '招财灵火', LEVEL);

export default {
  maps: [
    copyMap({
      id: GOLD_GOD_MAP,
      name: '散宝财神',
      ground: 'altar',
      copyType: GameEnum.MAP_COPY_TYPE_GOLD_GOD,
      config: { autoTime: 1000 },
      monsters: [
        // The client takes a wave of one row for the boss.
        ...[1, 2, 3].flatMap((wave) => [
          { ...boars, wave, count: 2 + wave, at: copySpots.left },
          { ...ghosts, wave, count: 2 + wave, at: copySpots.right },
        ]),
        { ...god, wave: 4 },
      ],
    }),
  ],
} satisfies Places;
