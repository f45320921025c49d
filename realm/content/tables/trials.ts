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

const floors: { vip: number; level: number; ground: CopyGround; bosses: Boss[] }[] = [
  {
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

export const vipFloors = floors.map(({ vip, level, ground, bosses }, f) => ({
  id: f + 1,
  vip,
  ground,
  mapId: String(20_221 + f),
  stages: Array.from({ length: STAGES }, (_, s) => ({
    id: s + 1,
    boss: { id: String(2_022_101 + f * 100 + s), level: level + s * 3, of: bosses[s % bosses.length] },
  })),
}));

/** Seconds for each grade. Only an S is a pass: who has the boss's level and the gear of his tasks needs up to 41. */
export const trialSeconds = { s: 45, a: 90 } as const;

const bosses: Boss[] = [
  ['wolfKing', '贪狼星君'],
  ['snakeQueen', '巨门星君'],
  ['boarKing', '禄存星君'],
  ['spiderQueen', '文曲星君'],
  ['corpseKing', '廉贞星君'],
  ['warlord', '武曲星君'],
  ['iceKing', '破军星君'],
  ['ghostKing', '紫微帝君'],
];

export const trialBosses = bosses.map((of, i) => ({
  id: i + 1,
  boss: { id: String(2_023_001 + i), level: 24 + i * 16, of },
}));
