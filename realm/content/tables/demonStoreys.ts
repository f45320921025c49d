// The nine storeys of the demon tower. Their maps and their rows are made from this list.

export const DEMON_TOKEN = 'I2020001';

const dwellers: [guard: string, guardName: string, boss: string, bossName: string][] = [
  ['boar', '塔底山彘', 'boarKing', '蛮牙妖将'],
  ['wolf', '巡塔妖狼', 'wolfKing', '苍狼妖将'],
  ['snake', '盘柱妖蛇', 'snakeQueen', '碧鳞妖将'],
  ['bat', '倒悬妖蝠', 'batKing', '血翼妖将'],
  ['spider', '结网妖蛛', 'spiderQueen', '千丝妖将'],
  ['stoneGuard', '镇塔石傀', 'iceKing', '玄冰妖将'],
  ['bandit', '入魔悍匪', 'warlord', '蛮王妖将'],
  ['ghost', '塔中怨魂', 'ghostKing', '幽冥妖将'],
  ['chiyanlang', '塔顶火狼', 'yanmo', '九幽妖皇'],
];

const numerals = '一二三四五六七八九';

export const demonStoreys = dwellers.map(([guard, guardName, boss, bossName], i) => ({
  id: i + 1,
  mapId: String(20_211 + i),
  name: `妖塔第${numerals[i]}层`,
  level: 55 + i * 7,
  guard: { id: String(2_021_010 + i * 10), kind: guard, name: guardName },
  boss: { id: String(2_021_011 + i * 10), kind: boss, name: bossName },
  /** The top has no keeper: its boss pays. */
  npcId: i < dwellers.length - 1 ? 20_211 + i : undefined,
}));
