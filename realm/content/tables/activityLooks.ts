import { ActivityIds as Id } from '../../../src/core/ActivityIds';
import { EmpyrealTip } from '../../../src/modules/empyreal/terms';

/** Of each timed activity: its system icon, the colours and the motif of its row in the list, and what it is about. */
export const activityLooks = {
  [Id.SIEGE]: [
    'siege',
    'vermilion',
    'war',
    '加入宗门，与同门合力攻城，占据皇宫者号令天下。你一入城，战事便开始。',
  ],
  [Id.SIEGE_AGAIN]: [
    'siege',
    'vermilion',
    'war',
    '加入宗门，与同门合力攻城，占据皇宫者号令天下。你一入城，战事便开始。',
  ],
  [Id.ESCORT]: [
    'escort',
    'moss',
    'peaks',
    '从西山镇护送镖车前往青野。品质越高，路途越远，奖励越丰厚。当心山贼劫镖。',
  ],
  [Id.GUILD_FEAST]: ['family', 'rose', 'blossoms', '同门齐聚一堂，把酒言欢。'],
  [Id.GOLD_GOD]: [
    'goldGod',
    'gold',
    'clouds',
    '财神携宝下凡。击退三波护宝妖，再降服财神，满地元宝任君拾取。',
  ],
  [Id.DEMON_TOWER]: [
    'demonTower',
    'violet',
    'storm',
    '妖塔九层，层层有妖将镇守。集镇妖令、斩妖将，一路登顶。',
  ],
  [Id.BUBBLE_POINT]: ['activity', 'frost', 'waves', '占据灵台，坐收威望与铜钱。'],
  [Id.WORLD_FIRST]: ['arena', 'night', 'palace', '群雄同场较量，留到最后的便是天下第一。'],
  [Id.WORLD_BOSS]: [
    'demonKing',
    'ember',
    'flames',
    '赤焰魔王冲破封印，天下侠士共讨之。伤害越高，奖励越丰厚。',
  ],
  [Id.OWN_LINK]: ['bossHall', 'ink', 'stars', '各地首领盘踞一方，随时可以前往讨伐，夺取装备与材料。'],
  // After the ";" stands the tip with the tower's rules.
  [Id.GUILD_BOSS]: [
    'guildBoss',
    'jade',
    'trigrams',
    `宗门弟子合力讨伐首领；各服侠客经跨服大厅同登九天至尊塔，不限宗门。按名次发奖。;${EmpyrealTip.RULES}`,
  ],
} as const;

export const activityImage = (id: string) => `bigImage/Daily/${id}.jpg`;

/** What activity points lead to, from the first. */
export const medals = ['初心', '勤勉', '笃行', '有恒', '精进', '不息', '坚毅', '卓然', '超群', '无双'];

export const offices = ['布衣', '亭长', '县尉', '县令', '郡丞', '太守', '刺史', '尚书', '太尉', '丞相'];
