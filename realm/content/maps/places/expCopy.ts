/*
 * Builds two experience dungeons from one ladder of monsters, a row for each level tier. Both maps
 * share the same monster entries, and the trial leaves out the lowest.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { copyMap, crowd } from '../copyMaps';
import type { Places } from '../Places';

export const EXP_COPY_MAP = '2001';
export const EXP_TRAIL_MAP = '2002';
export const EXP_COPY_LEVEL = 26;
export const EXP_TRAIL_LEVEL = 45;
/** Activity points that the trial asks for. */
const LEAST_POINTS = 10;

/**
 * The order matters: ids count up by position, and the trial drops the first row, so its weakest
 * foe is the wolf at EXP_TRAIL_LEVEL. A row put in the middle would shift the ids of those after
 * it.
 */
const tiers: [level: number, kind: string, name: string][] = [
  [EXP_COPY_LEVEL, 'boar', '蛮鬃山彘'],
  [EXP_TRAIL_LEVEL, 'wolf', '啸月妖狼'],
  [70, 'snake', '碧磷妖蛇'],
  [100, 'bat', '血翼妖蝠'],
  [145, 'spider', '千丝蛛妖'],
  [200, 'ghost', '幽冥鬼火'],
  [280, 'chiyanlang', '焚野火狼'],
  [380, 'stoneGuard', '太古石傀'],
];

/**
 * Index 0 becomes 2001001, the boar, and index 7 becomes 2001008.
 */
const FIRST_MONSTER = 2_001_001;

/** One kind for each tier; the realm calls that of the player's. */
const monsters = tiers.map(([level, kind, name], i) => ({
  ...crowd(String(FIRST_MONSTER + i), kind, name, level),
  wave: 0,
}));

export default {
  maps: [
    copyMap({
      id: EXP_COPY_MAP,
      name: '经验副本',
      ground: 'altar',
      copyType: GameEnum.MAP_COPY_TYPE_EXP,
      level: EXP_COPY_LEVEL,
      config: { autoTime: 1000 },
      monsters,
    }),
    copyMap({
      id: EXP_TRAIL_MAP,
      name: '经验试炼',
      ground: 'towerFloor',
      copyType: GameEnum.MAP_COPY_TYPE_EXP_TRAIL,
      config: { autoTime: 1000 },
      rules: {
        enterCheckFunc: 'checkLv;checkHuoYueDu',
        enterCheckParam: `${EXP_TRAIL_LEVEL};${LEAST_POINTS}`,
      },
      monsters: monsters.slice(1),
    }),
  ],
} satisfies Places;
