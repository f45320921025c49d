// The five material dungeons. Their maps, their rows and their pictures are all made from this list.
import { COIN_BAG, IRON, LUCK_STONE, SKILL_BOOK, SKILL_PAGE, STAR_STONE, STONE } from '../items';
import type { CopyGround } from '../maps/copyMaps';

export interface MaterialCopy {
  id: string;
  /** Its monsters have the ids of the hundred behind this one, ten for each difficulty. */
  firstMonster: number;
  name: string;
  /** That opens it. */
  level: number;
  ground: CopyGround;
  /** Kinds of `figures.ts` or models, and names. */
  crowd: [kind: string, name: string];
  boss: [kind: string, name: string];
  /** Of the first difficulty; each further one adds as much again. */
  reward: [itemId: string, count: number][];
}

export const materialCopies: MaterialCopy[] = [
  {
    id: 'F400',
    firstMonster: 2_004_000,
    name: '灵石矿洞',
    level: 32,
    ground: 'lair',
    crowd: ['spider', '噬矿蛛'],
    boss: ['spiderQueen', '噬矿蛛后'],
    reward: [
      [STONE, 8],
      [IRON, 4],
    ],
  },
  {
    id: 'F403',
    firstMonster: 2_004_100,
    name: '聚宝密库',
    level: 32,
    ground: 'towerFloor',
    crowd: ['bandit', '守库悍匪'],
    boss: ['warlord', '铁算盘'],
    reward: [[COIN_BAG, 5]],
  },
  {
    id: 'F402',
    firstMonster: 2_004_200,
    name: '玄铁熔窟',
    level: 42,
    ground: 'lair',
    crowd: ['chiyanlang', '熔窟火狼'],
    boss: ['yanmo', '炉心炎魔'],
    reward: [
      [IRON, 12],
      [LUCK_STONE, 1],
    ],
  },
  {
    id: 'F404',
    firstMonster: 2_004_300,
    name: '藏经古阁',
    level: 52,
    ground: 'towerFloor',
    crowd: ['ghost', '护经残魂'],
    boss: ['ghostKing', '守阁鬼王'],
    reward: [
      [SKILL_PAGE, 4],
      [SKILL_BOOK, 1],
    ],
  },
  {
    id: 'F401',
    firstMonster: 2_004_400,
    name: '摘星祭坛',
    level: 62,
    ground: 'altar',
    crowd: ['wolf', '逐星狼'],
    boss: ['wolfKing', '吞星天狼'],
    reward: [
      [STAR_STONE, 2],
      [STONE, 4],
    ],
  },
];

/** Levels beyond the first that open each difficulty. */
const STEPS = [0, 35, 90, 160];

export const difficultiesOf = ({ id, level }: MaterialCopy) =>
  STEPS.map((step, i) => ({ index: i + 1, mapId: i ? `${id}_${i + 1}` : id, level: level + step }));

/** The link to their page of the hall. */
export const MATERIAL_COPIES_LINK = 20102;
const CARD_LINKS = 20110;

/** The link that opens the hall at a dungeon's card: for the `way` of what it gives. */
export const cardLinkOf = (id: string) => CARD_LINKS + Number(id.at(-1));
