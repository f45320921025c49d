/** The systems that the push button announces, in their order. `icon` is a key of `systemIcons`. */
export const comingSystems = [
  {
    level: 15,
    name: '灵宠',
    icon: 'pet',
    link: 49,
    about: '灵宠随行，与你并肩作战',
    hint: '喂食灵果，可提升星级',
  },
  {
    level: 22,
    name: '锻造',
    icon: 'forging',
    link: 16_101,
    about: '千锤百炼，强化全身装备',
    hint: '更换装备，强化等级不会丢失',
  },
  {
    level: 34,
    name: '祈福',
    icon: 'luck',
    link: 27_003,
    about: '诚心祈福，自有天赐',
    hint: '每天都别忘了来',
  },
  {
    level: 42,
    name: '离线收益',
    icon: 'offline',
    link: 27_004,
    about: '人不在江湖，修行不停歇',
    hint: '上线后即可领取',
  },
  {
    level: 74,
    name: '双刃',
    icon: 'dualBlades',
    link: 15_171,
    about: '双刃在手，所向披靡',
    hint: '进阶可唤醒刀魂',
  },
] as const;
