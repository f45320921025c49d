/*
 * Builds the tables behind the daily window: the timed activities, the daily tasks that earn
 * activity points, the rewards for those points, the medals, and the system with its tabs, links,
 * texts and tips. Small helpers give each row its defaults, and the entries override them by
 * spreading later values over them. Links, maps, levels and daily counts come mostly from the
 * modules of the features themselves, so a change there reaches these rows. Tasks that stand for a
 * timed activity name its id in `condition_params`, which ties the two tables together.
 */
import { ActivityIds as Id } from '../../../../src/core/ActivityIds';
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import type { Row } from '../../../../src/core/tables/record';
import { BOUNTY_TASK_TYPE } from '../../../../src/modules/bountyTask/terms';
import type { HuodongTempVo } from '../../../../src/modules/daily/HuodongTempVo';
import { ScheduleKind } from '../../../../src/modules/daily/LimitActivityVo';
import {
  dailySystems,
  dailyTables,
  HuoYueDuTaskMainEnum as Main,
} from '../../../../src/modules/daily/tables';
import { ID_DAILY } from '../../../../src/modules/daily/terms';
import { CROSS_HALL_SYSTEM, FIRST_LAYER } from '../../../../src/modules/empyreal/terms';
import { awardItemIds } from '../../../../src/modules/yabiao/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { abyssBosses, personalBosses, rareBosses, welfareBosses } from '../../bosses';
import { BUBBLE_MAP, fieldLinks } from '../../fieldPlay';
import { IRON, LUCK_STONE, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { GUILD_BOSS_MAP } from '../../maps/places/familyActive';
import { GOLD_GOD_MAP } from '../../maps/places/goldGod';
import { WORLD_BOSS_MAP } from '../../maps/places/worldBossAct';
import { activityImage, activityLooks, medals } from '../activityLooks';
import { ESCORT_LEVEL, ESCORT_LINK, ESCORT_TOKEN, ESCORTS_PER_DAY } from '../carts';
import { demonStoreys } from '../demonStoreys';
import { rows, texts, tips } from '../rows';
import { links, system } from '../systems';
import { taskLinks } from '../tasks/aims';
import { huntRewards } from './battleBoss';
import { BOUNTIES_PER_DAY } from './bountyTask';
import { DEMON_TOWER_LINK } from './demonTower';
import { CROSS_HALL_LEVEL } from './empyreal';
import { FAMILY_LEVEL, familyLinks } from './family';
import { GUILD_BOSS_LINK, guildBossRewards } from './familyActive';
import { GOLD_GOD_LINK } from './goldGod';
import { siegeEntry } from './shobak';
import { WORLD_BOSS_LINK } from './worldBossAct';

/**
 * Decides how `sections` are written. Daily ones are plain hours such as '19:30-19:50'; weekly
 * ones put the day before both ends, as in '7,20:00-7,20:30' for Sunday. The words shown to
 * players are a separate argument and are not derived from the sections, so both must be edited
 * together.
 */
const { DAILY, WEEKLY } = ScheduleKind;
/** What the activities' buttons on the main screen follow. */
const ACTIVITY_BUTTON_LINK = 358;

/** It is shown once it has a link, by which one takes part. */
const activity = (
  id: keyof typeof activityLooks,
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
  preIconUrl: activityLooks[id][0],
  text: activityLooks[id][3],
  image: activityImage(id),
  isShow: more.link ? '1' : '0',
  ...more,
});

/**
 * Held in a constant because the tower's row is a copy of it. That copy replaces the id, name,
 * level, icon, link and map and sets `isShow` to '0', but keeps the schedule, the picture, the
 * description and the listed items. New hours given here therefore move the tower too, and a new
 * reward list shows up in both rows.
 */
const guildBoss = activity(Id.GUILD_BOSS, '宗门首领', 50, DAILY, ['21:00-21:30'], '每日 21:00-21:30', {
  link: GUILD_BOSS_LINK,
  mapID: GUILD_BOSS_MAP,
  fbInfoPanelItems: guildBossRewards.personReward,
});

/**
 * Two sections for each of the 24 hours, 48 in all and in order: '00:00-00:15', '00:30-00:45', and
 * so on to '23:30-23:45'. `padStart` keeps the hour at two digits, as in the other sections. The
 * quarter of an hour is also named in the words of the activity that uses this list, so a new
 * length must be changed there as well.
 */
const everyHalfHour = Array.from({ length: 24 }, (_, hour) => String(hour).padStart(2, '0')).flatMap(
  (hour) => [`${hour}:00-${hour}:15`, `${hour}:30-${hour}:45`],
);

/**
 * The defaults of a daily task: done once, and sorted by its id. A `link` of 0 means that the task
 * leads nowhere, and then both trace fields are empty strings; the login task uses this. Callers
 * spread the result first and set their own fields after it; the other way round, `count`,
 * `taskType` and the trace would fall back to these values.
 */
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

/** Its link opens a window, from which the back button returns to the list. */
const inWindow = { task_trace: GameEnum.OPEN };

/**
 * The order of the spreads matters: `inWindow` must follow `task`, or the trace would stay a plain
 * link, and `count` must follow too, or it would stay 1. `count` is also printed in the
 * description, so the limit shown and the limit set are the same number: for the rare bosses both
 * say 3. The callers pass the level of the first boss in each list, so those lists must begin with
 * the one that opens earliest.
 */
const bossTask = (
  id: number,
  name: string,
  mainType: number,
  link: number,
  level: number,
  count: number,
) => ({
  ...task(id, name, mainType, link),
  ...inWindow,
  conditions: 'checkLv',
  condition_params: String(level),
  count,
  add: 5,
  icon: 'bossHall',
  describe: `击败${name}可获得活跃度，每日最多${count}次。`,
});

/**
 * Activities without a link, such as the guild feast, get `isShow` '0'. The point rewards stand at
 * 20, 40, 60, 80 and 100. Medals need 50 times the square of their number: 50, 200, 450 and so on,
 * while `grade` counts down to 1 at the last. The third medal, with `i` at 2, gives 3 `STONE` and
 * 6 `IRON`, and 300, 12 and 18 for its three attributes. For the first, `i` is 0, and spreading 0
 * adds nothing, so it has no attribute fields at all.
 */
export default [
  rows(dailyTables.huodongVos, [
    activity(Id.SIEGE, '攻城战', 80, DAILY, ['20:00-21:00'], '每日 20:00-21:00', siegeEntry),
    activity(
      Id.SIEGE_AGAIN,
      '攻城战',
      80,
      WEEKLY,
      ['6,16:00-6,17:00', '7,16:00-7,17:00'],
      '周六、周日 16:00-17:00',
      siegeEntry,
    ),
    activity(
      Id.ESCORT,
      '押镖',
      ESCORT_LEVEL,
      DAILY,
      ['09:00-14:00', '17:00-23:00'],
      '每日 9:00-14:00、17:00-23:00',
      {
        link: ESCORT_LINK,
        fbInfoPanelItems: [...awardItemIds],
      },
    ),
    activity(Id.GUILD_FEAST, '宗门盛宴', 40, DAILY, ['19:00-19:20'], '每日 19:00-19:20'),
    activity(Id.GOLD_GOD, '散宝财神', 50, DAILY, ['13:15-13:30', '18:15-18:30'], '每日 13:15、18:15', {
      link: GOLD_GOD_LINK,
      mapID: GOLD_GOD_MAP,
      preview: 3,
      fbInfoPanelItems: [standIns.gold, standIns.bindMoney],
    }),
    activity(Id.DEMON_TOWER, '九层妖塔', 60, DAILY, ['19:30-19:50'], '每日 19:30-19:50', {
      link: DEMON_TOWER_LINK,
      mapID: demonStoreys[0].mapId,
      preview: 3,
      fbInfoPanelItems: [standIns.exp, STONE, STAR_STONE],
    }),
    activity(Id.BUBBLE_POINT, '灵台聚气', 40, DAILY, ['15:00-15:20'], '每日 15:00-15:20', {
      link: fieldLinks.bubbles,
      mapID: BUBBLE_MAP,
      fbInfoPanelItems: [standIns.prestige, standIns.bindMoney],
    }),
    activity(Id.WORLD_FIRST, '天下第一', 70, WEEKLY, ['7,20:00-7,20:30'], '每周日 20:00-20:30'),
    activity(Id.WORLD_BOSS, '全民屠魔', 30, DAILY, everyHalfHour, '每逢整点与半点，持续15分钟', {
      link: WORLD_BOSS_LINK,
      mapID: WORLD_BOSS_MAP,
      preview: 3,
      fbInfoPanelItems: [STONE, LUCK_STONE, SKILL_PAGE],
    }),
    activity(Id.OWN_LINK, '首领狩猎', personalBosses[0].level, DAILY, ['00:00-24:00'], '全天开放', {
      link: GameEnum.LINK_ID_YEWAI_BOSS,
      fbInfoPanelItems: huntRewards,
    }),
    guildBoss,
    // The tower shares that row. This one is in no list: it only tells who may climb, with a guild or without, that it has opened.
    {
      ...guildBoss,
      id: 'hd13',
      huodongName: '九天至尊塔',
      openLv: String(CROSS_HALL_LEVEL),
      preIconUrl: 'crossHall',
      isShow: '0',
      link: CROSS_HALL_SYSTEM,
      mapID: FIRST_LAYER,
    },
  ]),
  rows(dailyTables.huoyueduTaskVos, [
    {
      ...task(1, '每日登录', Main.EVERYDAYLOGIN, 0),
      add: 10,
      icon: 'daily',
      describe: '人来了就算。李伯说，镇上的灯，天黑了也给你留着。',
    },
    {
      ...task(2, '悬赏任务', Main.BOUNTYTASK, taskLinks.bounty),
      ...inWindow,
      taskType: BOUNTY_TASK_TYPE,
      showType: 1,
      // The client takes the day's bounties from this count.
      count: BOUNTIES_PER_DAY,
      add: 5,
      icon: 'bounty',
      describe: '全镇的烦心事都贴在榜上。揭一张，办一件，领赏金。',
      rewardPar: `${STONE},2`,
    },
    {
      ...task(3, '商城购物', Main.DIAMONDSSHOP, taskLinks.shop),
      ...inWindow,
      add: 10,
      icon: 'shop',
      describe: '在商城买一样东西。掌柜说，只看不买也欢迎，就是不算。',
    },
    {
      ...task(4, '全民屠魔', Main.KILLDRAGON, WORLD_BOSS_LINK),
      condition_params: Id.WORLD_BOSS,
      add: 30,
      icon: 'demonKing',
      describe: '同大伙儿一起打赤焰魔王，出过手便算。赵刚每回都去喊加油。',
    },
    {
      ...task(5, '押镖', Main.ESCORT, ESCORT_LINK),
      ...inWindow,
      condition_params: Id.ESCORT,
      count: ESCORTS_PER_DAY,
      add: 5,
      icon: 'escort',
      describe: `${ESCORT_LEVEL}级起，把镖车平安送到。孙七说路是通的，劫道的也通。`,
      rewardPar: `${ESCORT_TOKEN},4`,
    },
    {
      ...task(6, '散宝财神', Main.DIAMONDSGOD, GOLD_GOD_LINK),
      condition_params: Id.GOLD_GOD,
      add: 20,
      icon: activityLooks[Id.GOLD_GOD][0],
      describe: '活动时间内打倒散宝财神。他不记仇，每天还来。',
    },
    {
      ...task(7, '九层妖塔', Main.DEMONTOWER, DEMON_TOWER_LINK),
      condition_params: Id.DEMON_TOWER,
      add: 20,
      icon: activityLooks[Id.DEMON_TOWER][0],
      describe: '活动时间内闯九层妖塔，领任意一层的奖励。道长说，别往下看。',
    },
    bossTask(22, '个人首领', Main.PERSIONBOSS, 21_102, personalBosses[0].level, 2),
    bossTask(23, '稀有首领', Main.WORLDBOSS, 21_103, rareBosses[0].level, 3),
    bossTask(24, '深渊首领', Main.ABYSSBOSS, 21_104, abyssBosses[0].level, 2),
    bossTask(25, '福利首领', Main.WELFAREBOSS, 21_105, welfareBosses[0].level, 1),
    {
      ...task(30, '宗门商店', Main.FAMILYSHOP, familyLinks.shop),
      ...inWindow,
      conditions: 'checkLv',
      condition_params: String(FAMILY_LEVEL),
      add: 10,
      icon: 'familyShop',
      describe: '拿宗门贡献在宗门商店换样东西。贡献放久了，也不会下崽。',
    },
  ]),
  rows(
    dailyTables.huoyueduAwardVos,
    [`${IRON},3`, `${STONE},3`, `${SKILL_PAGE},2`, `${LUCK_STONE},1`, `${STAR_STONE},1`].map(
      (rewardMagicPar, i) => ({
        value: (i + 1) * 20,
        rewardMagicName: 'e_AddItem',
        rewardMagicPar,
      }),
    ),
  ),
  rows(
    dailyTables.huoyueduVos,
    medals.map((name, i) => ({
      id: i + 1,
      phase: i + 1,
      grade: medals.length - i,
      name,
      res_yin: `seal${i + 1}.png`,
      need: 50 * (i + 1) ** 2,
      rewardMagicName: 'e_AddItem;e_AddItem',
      rewardMagicPar: `${STONE},${i + 1};${IRON},${2 * (i + 1)}`,
      ...(i && {
        magicName: [P.HP, P.MIN_ATK, P.MAX_ATK].join(';'),
        magicPar: [i * 150, i * 6, i * 9].join(';'),
      }),
    })),
  ),
  ...system({
    id: ID_DAILY,
    name: '日常',
    level: 20,
    icon: 'daily',
    window: UIEnum.DAILY,
    menu: { place: 'top' },
    tabs: [
      { id: dailySystems.tasks, name: '日常' },
      { id: dailySystems.timed, name: '限时活动' },
      { id: dailySystems.arena, name: '竞技场', level: 45 },
      { id: dailySystems.recovery, name: '资源找回', level: 26 },
      { id: dailySystems.offline, name: '离线收益', level: 42 },
    ],
  }),
  links({
    [ACTIVITY_BUTTON_LINK]: {
      name: '限时活动',
      icon: 'daily',
      system: dailySystems.timed,
      opens: [UIEnum.DAILY, 2],
    },
    [dailySystems.tasks]: {
      name: '日常',
      icon: 'daily',
      system: dailySystems.tasks,
      opens: [UIEnum.DAILY, 1],
    },
  }),
  texts({
    2076: '剩余{count}次',
    3239: '开启',
    3720: '活跃度+{points}',
    3835: '不限次数',
    3872: '点/次',
    3873: '不限',
    3929: '可购买',
    3930: '贵宾{level}级可加{count}次',
  }),
  tips({
    70: '累计活跃度不足',
    439: '请先离开符文塔',
    453: '活动开始{minutes}分钟后不能再进入',
    874: '加入宗门后才能参加',
    1584: '活动尚未开启',
  }),
];
