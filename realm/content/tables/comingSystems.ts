import { laterLevels } from './laterLevels';

/**
 * The systems that the push button announces, in the order in which they open: whoever ends an evening reads what the
 * next one brings. `icon` is a key of `systemIcons`, and `gifts` what the first step takes, where nothing else brings it.
 */
export const comingSystems = [
  {
    id: 1,
    level: 15,
    name: '灵宠',
    icon: 'pet',
    link: 49,
    about: '灵宠随行，与你并肩作战',
    hint: '喂食灵兽仙果，可提升星级',
  },
  {
    id: 2,
    level: 22,
    name: '锻造',
    icon: 'forging',
    link: 16_101,
    about: '千锤百炼，强化全身装备',
    hint: '更换装备，强化等级不会丢失',
  },
  {
    id: 3,
    level: 34,
    name: '祈福',
    icon: 'luck',
    link: 27_003,
    about: '诚心祈福，自有天赐',
    hint: '每天都别忘了来',
  },
  {
    id: 4,
    level: 42,
    name: '离线收益',
    icon: 'offline',
    link: 27_004,
    about: '人不在江湖，修行不停歇',
    hint: '上线后即可领取',
  },
  {
    id: 5,
    level: laterLevels.dualBlades,
    name: '双刃',
    icon: 'dualBlades',
    link: 15_171,
    about: '双刃在手，所向披靡',
    hint: '以刀魄提升刀魂，威力更胜',
  },
  {
    id: 6,
    level: laterLevels.relics,
    name: '圣物',
    icon: 'relic',
    link: 23_161,
    about: '四件圣物，各有神通',
    hint: '玲珑塔所赠的锦囊，正是为它而备',
  },
  {
    id: 7,
    level: laterLevels.handBook,
    name: '图鉴',
    icon: 'handBook',
    link: 26_004,
    about: '将会过的妖魔，一一收入画卷',
    hint: '集得越多，根基越厚',
  },
  {
    id: 8,
    level: laterLevels.swords,
    name: '神剑',
    icon: 'divineSword',
    link: 24_110,
    about: '六柄上古名剑，等一位主人',
    hint: '剑的品质越高，可唤醒的剑魂越多',
    // A sword, what unlocks its place, and its first raises.
    gifts: [
      ['I2411002', 1],
      ['I35060006', 20],
    ],
  },
] as const;
