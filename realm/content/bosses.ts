// The bosses of the boss window. Their maps, rows and name pictures are all made from these lists.
import { GameEnum } from '../../src/core/GameEnum';
import type { CopyGround } from './maps/copyMaps';

/** The `subType` of their monsters, beside those of `worldTypes`. */
export const BossType = { PERSONAL: 11, WELFARE: 12, RARE: 13, ABYSS: 14 } as const;

export interface Boss {
  mapId: string;
  /** Of its monster, and of the place where that appears. */
  id: string;
  name: string;
  /** One of the bosses in tables/figures.ts. */
  kind: string;
  level: number;
  mapName: string;
  ground: CopyGround;
}

/** The map's number is for good: players keep by it whom they have beaten. */
type Facts = [map: number, name: string, kind: string, level: number, mapName: string, ground: CopyGround];

const bossesFrom = (list: Facts[]): Boss[] =>
  list.map(([map, name, kind, level, mapName, ground]) => ({
    mapId: String(map),
    id: `${map}01`,
    name,
    kind,
    level,
    mapName,
    ground,
  }));

export const personalBosses = bossesFrom([
  [21110, '赤鬃猪王', 'boarKing', 35, '獠牙窟', 'lair'],
  [21111, '啸月狼王', 'moonWolf', 45, '啸月台', 'altar'],
  [21112, '赤练蛇后', 'snakeQueen', 60, '赤练洞', 'lair'],
  [21113, '千年尸皇', 'corpseKing', 80, '古墓地宫', 'towerFloor'],
  [21114, '金甲蛮王', 'warlord', 100, '蛮王大殿', 'towerFloor'],
  [21115, '玄冰魔像', 'iceIdol', 145, '玄冰祭坛', 'altar'],
]);

export const welfareBosses = bossesFrom([
  [21120, '聚宝金蛛', 'spiderQueen', 55, '聚宝洞', 'lair'],
  [21121, '镇库金刚', 'vaultKeeper', 80, '藏金阁', 'towerFloor'],
  [21122, '招财鬼帝', 'goldGhost', 120, '冥财殿', 'altar'],
]);

/** The page of the boss window that shows them. */
export const LINK_RARE_BOSSES = 21_103;
export const rareBosses = bossesFrom([
  [21130, '紫电天狼', 'wolfKing', 45, '紫电坛', 'altar'],
  [21131, '血翼蝠王', 'batKing', 60, '血蝠巢', 'lair'],
  [21132, '鎏金蛛后', 'rubySpider', 75, '盘丝洞', 'lair'],
  [21133, '幽冥鬼帝', 'ghostKing', 90, '幽冥殿', 'towerFloor'],
  [21134, '朔北冰魔', 'iceKing', 110, '寒渊台', 'altar'],
  [21135, '撼山蛮尊', 'hillShaker', 150, '撼山殿', 'towerFloor'],
]);

export const abyssBosses = bossesFrom([
  [21140, '噬魂蝠魔', 'soulBat', 70, '深渊一层', 'lair'],
  [21141, '吞天蛇母', 'skyEater', 90, '深渊二层', 'lair'],
  [21142, '不化骨王', 'boneKing', 110, '深渊三层', 'towerFloor'],
  [21143, '九幽冥主', 'netherLord', 150, '深渊四层', 'altar'],
]);

export const fieldBosses = [
  {
    type: GameEnum.BATTLE_RARE_BOSS1,
    copyType: GameEnum.MAP_COPY_TYPE_RARE_BOSS1,
    subType: BossType.RARE,
    bosses: rareBosses,
  },
  {
    type: GameEnum.BATTLE_SHENYUAN_BOSS,
    copyType: GameEnum.MAP_COPY_TYPE_FIELD_BOSS,
    subType: BossType.ABYSS,
    bosses: abyssBosses,
  },
];

/** On open maps, two to each. */
export const worldTypes = [
  {
    bossType: 1,
    name: '荒野首领',
    levels: [1, 59],
    bosses: bossesFrom([
      [21150, '裂地猪妖', 'earthBoar', 35, '乱石岗', 'lair'],
      [21151, '夜行狼妖', 'nightWolf', 42, '望月坛', 'altar'],
      [21152, '丹顶蛇妖', 'redCrest', 50, '蛇盘谷', 'lair'],
    ]),
  },
  {
    bossType: 2,
    name: '幽窟首领',
    levels: [60, 99],
    bosses: bossesFrom([
      [21153, '嗜血蝠将', 'bloodBat', 60, '倒悬窟', 'lair'],
      [21154, '金丝蛛母', 'silkSpider', 72, '千丝殿', 'towerFloor'],
      [21155, '铜甲尸将', 'bronzeCorpse', 85, '将军冢', 'towerFloor'],
    ]),
  },
  {
    bossType: 3,
    name: '上古首领',
    levels: [100, 9999],
    bosses: bossesFrom([
      [21156, '蛮荒战将', 'wildGeneral', 100, '点将台', 'altar'],
      [21157, '勾魂鬼王', 'soulCatcher', 125, '森罗殿', 'towerFloor'],
      [21158, '万载冰灵', 'iceWisp', 150, '不化天池', 'altar'],
    ]),
  },
];

/** The link that carries a player to its map. */
export const worldBossLink = ({ mapId }: Boss) => Number(mapId);

export const bossItems = { ticket: 'I2110001', rare: 'I2110002', abyss: 'I2110003' } as const;

/** The first so many personal bosses need no ticket. */
export const TICKETLESS = 3;
/** For the welfare boss at a place. */
export const welfareGold = (place: number) => 20 * (place + 1);
export const LINK_HOME = 21110;
