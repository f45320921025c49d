import { ActivityIds as Id } from '../../../../src/core/ActivityIds';
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import type { Row } from '../../../../src/core/tables/record';
import type { HuodongTempVo } from '../../../../src/modules/daily/HuodongTempVo';
import { ScheduleKind } from '../../../../src/modules/daily/LimitActivityVo';
import {
  BOUNTY_TASK_TYPE,
  dailyTables,
  HuoYueDuTaskMainEnum as Main,
} from '../../../../src/modules/daily/tables';
import { rows, tips } from '../rows';
import { links, system } from '../systems';
import { taskLinks } from '../tasks/aims';
import { BOUNTIES_PER_DAY } from './bountyTask';
import { DEMON_TOWER_LINK } from './demonTower';
import { GOLD_GOD_LINK } from './goldGod';
import { toWorldBoss, WORLD_BOSS_LINK } from './worldBossAct';

const { DAILY, WEEKLY } = ScheduleKind;
/** What the activities' buttons on the main screen follow. */
const ACTIVITY_BUTTON_LINK = 358;

/** It is shown once it has a link, by which one takes part. */
const activity = (
  id: string,
  name: string,
  level: number,
  openType: number,
  sections: string[],
  when: string,
  more: Row<typeof HuodongTempVo> = {},
) => ({
  id,
  huodongName: name,
  openLv: String(level),
  openType,
  sections,
  timeDesc: [[when, when]],
  isShow: more.link ? '1' : '0',
  ...more,
});

const everyHalfHour = Array.from({ length: 24 }, (_, hour) => String(hour).padStart(2, '0')).flatMap(
  (hour) => [`${hour}:00-${hour}:15`, `${hour}:30-${hour}:45`],
);

export const offices = ['布衣', '亭长', '县尉', '县令', '郡丞', '太守', '刺史', '尚书', '太尉', '丞相'];

const task = (id: number, name: string, taskMainType: number, link: number) => ({
  id,
  name,
  taskMainType,
  taskType: 1,
  task_trace: link ? GameEnum.LINK : '',
  task_trace_param: link ? String(link) : '',
  count: 1,
  sort: id,
  index: id,
  preTask: name,
});

export default [
  rows(dailyTables.huodongVos, [
    activity(Id.SIEGE, '攻城战', 80, WEEKLY, ['6,20:00-6,21:00'], '每周六 20:00-21:00'),
    activity(Id.SIEGE_AGAIN, '攻城战', 80, WEEKLY, ['3,20:00-3,21:00'], '每周三 20:00-21:00'),
    activity(Id.ESCORT, '押镖', 40, DAILY, ['00:00-24:00'], '全天开放'),
    activity(Id.GUILD_FEAST, '宗门盛宴', 40, DAILY, ['19:00-19:20'], '每日 19:00-19:20'),
    activity(Id.GOLD_GOD, '钻石财神', 50, DAILY, ['13:15-13:30', '18:15-18:30'], '每日 13:15、18:15', {
      link: GOLD_GOD_LINK,
      preIconUrl: 'goldGod',
      preview: 3,
      text: '财神携宝下凡。击退三波护宝妖，再降服财神，满地元宝任君拾取。',
      fbInfoPanelItems: ['I0101001', 'I0102001'],
    }),
    activity(Id.DEMON_TOWER, '九层妖塔', 60, DAILY, ['19:30-19:50'], '每日 19:30-19:50', {
      link: DEMON_TOWER_LINK,
      preIconUrl: 'demonTower',
      preview: 3,
      text: '妖塔九层，层层有妖将镇守。集镇妖令、斩妖将，一路登顶。',
      fbInfoPanelItems: ['I0102003', 'I0200001', 'I0200004'],
    }),
    activity(Id.BUBBLE_POINT, '激情泡点', 40, DAILY, ['15:00-15:20'], '每日 15:00-15:20'),
    activity(Id.WORLD_FIRST, '天下第一', 70, WEEKLY, ['7,20:00-7,20:30'], '每周日 20:00-20:30'),
    activity(Id.WORLD_BOSS, '全民屠魔', 30, DAILY, everyHalfHour, '每逢整点与半点，持续15分钟', {
      link: WORLD_BOSS_LINK,
      preIconUrl: 'demonKing',
      preview: 3,
      text: '赤焰魔王冲破封印，天下侠士共讨之。伤害越高，奖励越丰厚。',
      fbInfoPanelItems: ['I0200001', 'I0200003', 'I0400001'],
    }),
    activity(Id.OWN_LINK, '夜战', 60, DAILY, ['22:00-22:30'], '每日 22:00-22:30'),
    activity(Id.GUILD_BOSS, '宗门首领', 50, DAILY, ['21:00-21:30'], '每日 21:00-21:30'),
  ]),
  rows(dailyTables.huoyueduTaskVos, [
    { ...task(1, '每日登录', Main.EVERYDAYLOGIN, 0), add: 10, icon: 'daily', describe: '登录游戏即可完成。' },
    {
      ...task(2, '悬赏任务', Main.BOUNTYTASK, taskLinks.bounty),
      taskType: BOUNTY_TASK_TYPE,
      // The client takes the day's bounties from this count.
      count: BOUNTIES_PER_DAY,
      add: 5,
      icon: 'bounty',
      describe: '揭榜除妖，领取赏金。',
      rewardPar: 'I0200001,2',
    },
    {
      ...task(3, '商城购物', Main.DIAMONDSSHOP, taskLinks.shop),
      add: 10,
      icon: 'shop',
      describe: '在商城购买任意商品。',
    },
    {
      ...task(4, '全民屠魔', Main.KILLDRAGON, WORLD_BOSS_LINK),
      condition_params: Id.WORLD_BOSS,
      add: 30,
      icon: 'demonKing',
      describe: '参与击败赤焰魔王。',
    },
  ]),
  rows(
    dailyTables.huoyueduAwardVos,
    ['I0200002,3', 'I0200001,3', 'I0400001,2', 'I0200003,1', 'I0200004,1'].map((rewardMagicPar, i) => ({
      value: (i + 1) * 20,
      rewardMagicName: 'e_AddItem',
      rewardMagicPar,
    })),
  ),
  rows(
    dailyTables.huoyueduVos,
    offices.map((name, i) => ({
      id: i + 1,
      phase: i + 1,
      grade: offices.length - i,
      name,
      need: 50 * (i + 1) ** 2,
      rewardMagicName: 'e_AddItem;e_AddItem',
      rewardMagicPar: `I0200001,${i + 1};I0200002,${2 * (i + 1)}`,
      ...(i && {
        magicName: [P.HP, P.MIN_ATK, P.MAX_ATK].join(';'),
        magicPar: [i * 150, i * 6, i * 9].join(';'),
      }),
    })),
  ),
  ...system({ id: GameEnum.ID_DAILY, name: '日常', level: 20, icon: 'daily' }),
  links({ [ACTIVITY_BUTTON_LINK]: toWorldBoss }),
  tips({
    439: '请先离开符文塔',
    453: '活动开始{minutes}分钟后不能再进入',
    874: '加入宗门后才能参加',
    1584: '活动尚未开启',
  }),
];
