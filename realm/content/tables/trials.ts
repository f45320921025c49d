// The stages of the VIP trial, and the trial bosses. Their maps and their rows are made from these lists.
import type { CopyGround } from '../maps/copyMaps';

export const VIP_COPY_LEVEL = 44;
export const TRIAL_MAP = '20230';
/** The buff of a stage's boss that takes most of each blow. */
export const TRIAL_SHIELD = 'trialShield';

const STAGES = 12;
const SHIELDED_EVERY = 3;
export const isShielded = (stage: number) => stage % SHIELDED_EVERY === 0;

type Boss = [kind: string, name: string];

interface Floor {
  /** For good: players keep by it how far they have come. */
  id: number;
  vip: number;
  level: number;
  ground: CopyGround;
  bosses: Boss[];
}

/** By the VIP level that each needs. */
const floors: Floor[] = [
  {
    id: 1,
    vip: 1,
    level: 40,
    ground: 'lair',
    bosses: [
      ['boarKing', '撼山彘'],
      ['spiderQueen', '缚影蛛'],
      ['stoneKing', '金甲石灵'],
    ],
  },
  {
    id: 2,
    vip: 3,
    level: 76,
    ground: 'altar',
    bosses: [
      ['wolfKing', '逐电狼'],
      ['snakeQueen', '吞云蟒'],
      ['iceKing', '寒甲冰魔'],
    ],
  },
  {
    id: 3,
    vip: 5,
    level: 112,
    ground: 'towerFloor',
    bosses: [
      ['batKing', '蔽日蝠'],
      ['corpseKing', '铜皮尸'],
      ['warlord', '铁壁蛮王'],
    ],
  },
  {
    id: 4,
    vip: 8,
    level: 148,
    ground: 'altar',
    bosses: [
      ['ghostKing', '摄魂鬼'],
      ['warlord', '焚城将'],
      ['yanmo', '不灭炎魔'],
    ],
  },
];

export const vipFloors = floors.map(({ id, vip, level, ground, bosses }, i) => ({
  id,
  place: i + 1,
  vip,
  ground,
  mapId: String(20_220 + id),
  stages: Array.from({ length: STAGES }, (_, s) => ({
    id: s + 1,
    boss: { id: String(2_022_001 + id * 100 + s), level: level + s * 3, of: bosses[s % bosses.length] },
  })),
}));

/** Seconds for each grade. Only an S is a pass: who has the boss's level and the gear of his tasks needs up to 41. */
export const trialSeconds = { s: 45, a: 90 } as const;

/** By level. The id is for good: players keep by it which they have passed. */
const bosses: [id: number, level: number, ...boss: Boss][] = [
  [1, 24, 'wolfKing', '贪狼星君'],
  [2, 40, 'snakeQueen', '巨门星君'],
  [3, 56, 'boarKing', '禄存星君'],
  [4, 72, 'spiderQueen', '文曲星君'],
  [5, 88, 'corpseKing', '廉贞星君'],
  [6, 104, 'warlord', '武曲星君'],
  [7, 120, 'iceKing', '破军星君'],
  [8, 136, 'ghostKing', '紫微帝君'],
];

export const trialBosses = bosses.map(([id, level, ...of], i) => ({
  id,
  place: i + 1,
  boss: { id: String(2_023_000 + id), level, of },
}));
