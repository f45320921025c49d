/*
 * Sets up two ways to earn experience, the copy and the trail: their tiers, constants, entry
 * ticket, bonuses, links, daily task and texts. The tiers of both come from the monster spawns on
 * their maps, which supply the level and the monster of each row. The bonus percentages come from
 * EXP_BONUS and are shown twice, on display items and on buffs, so both tell the same figure.
 */
import { BuffType } from '../../../../src/core/BuffType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { dailyTables, HuoYueDuTaskMainEnum } from '../../../../src/modules/daily/tables';
import { expCopyTables } from '../../../../src/modules/expCopy/tables';
import { EXP_BONUS, SECONDS_A_POINT } from '../../../../src/modules/expCopy/terms';
import { ID_PRIVILEGE, LINK_ID_PRIVILEGE } from '../../../../src/modules/privilege/terms';
import { color } from '../../../../src/ui/theme';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { EXP_COPY_LEVEL, EXP_COPY_MAP, EXP_TRAIL_LEVEL, EXP_TRAIL_MAP } from '../../maps/places/expCopy';
import { buffRows } from '../buffRows';
import { entryTicket } from '../entryTicket';
import { marked, questions, rows, texts, tips } from '../rows';
import { quickBuy } from '../shelves';
import { links, system } from '../systems';
import { EXP_COPY_LINK } from '../tasks/branch';
import { leadsTo } from '../usableItem';
import { spawns } from './maps';

const TICKET = 'I2001001';
/**
 * Serves as the daily number of fights and as the count of the daily task. The rules in tip 282
 * have the 2 written out, so they must be changed along with it.
 */
const FREE = 2;
/**
 * In milliseconds, 604,800,000. The text of the gift's item says 7 days in words of its own.
 */
const WEEK = 7 * 86_400_000;

/**
 * Keeps the order of `spawns`, and the tables number their rows by it from 1. A spawn put in
 * between therefore shifts the ids of the tiers after it.
 */
const tiersOf = (mapId: string) => spawns.filter(({ map }) => map.id === mapId);
/**
 * One row for each setting, with its content as text: buyVip: 0 becomes the content "0".
 */
const constants = (list: Record<string, string | number>) =>
  Object.entries(list).map(([id, content]) => ({ id, content: String(content) }));

/**
 * `until` goes in before the full stop, so it has to bring its own comma. With 50 and nothing else
 * the sentence ends in "提高50%。".
 */
const raised = (percent: number, until = '') => `经验副本与经验试炼的经验提高${percent}%${until}。`;

/** Only shown, in the panel of bonuses. */
const bonus = (id: string, name: string, icon: string, percent: number, until = '') => ({
  id,
  name,
  des: raised(percent, until),
  quality: 4,
  mainType: 3,
  icon: `${icon}.png`,
});

/**
 * The tips part their lines in two ways: 282 with a backslash and an n as two characters, 855 with
 * a <br/> tag. The 10 points needed to enter the trail are written out in both tip 855 and
 * question 796, so they change together. Of the two buffs only that of the gift has a duration;
 * the one for the first top-up is given none. The trail's rows reuse the name and level of the
 * ground where the monsters stand.
 */
export default [
  rows(
    expCopyTables.ExpCopyBaseData,
    tiersOf(EXP_COPY_MAP).map(({ id, ground }, i) => ({
      id: i + 1,
      checkmagic: 'checkLevel',
      checklv: String(ground.level),
      monsterId: id,
    })),
  ),
  rows(
    expCopyTables.ExpCopyConstantData,
    constants({ mapid: EXP_COPY_MAP, buyCost: `${TICKET},1`, buyVip: 0, bagNum: 5, successNum: 32 }),
  ),
  rows(expCopyTables.tbExpCopyBaseData, constants({ fightCount: FREE })),
  rows(
    expCopyTables.ExpTrailList,
    tiersOf(EXP_TRAIL_MAP).map(({ id, ground }, i) => ({
      id: i + 1,
      name: ground.name,
      consumPar: 'checkLevel',
      consumVal: String(ground.level),
      monsterId: id,
    })),
  ),
  rows(expCopyTables.ExpTrailData, constants({ mapid: EXP_TRAIL_MAP })),

  rows(propsTables.itemVos, [
    { ...entryTicket(TICKET, '经验副本', 'expTicket'), ...leadsTo(EXP_COPY_LINK) },
    bonus('I27010005', '特权加成', 'expByCard', EXP_BONUS.goldCard),
    bonus('I27010006', '首充加成', 'expByTopUp', EXP_BONUS.firstTopUp),
    bonus('I27010007', '礼包加成', 'expByGift', EXP_BONUS.weeklyGift, '，每次购买有效7天，可以累加'),
  ]),
  quickBuy(TICKET, 30, { noble: 'expCopy', rise: 10 }),
  buffRows([
    {
      id: BuffType.PLAYER_BUFF.SK_expRate2,
      name: '首充加成',
      icon: 'expBonus',
      des: raised(EXP_BONUS.firstTopUp),
    },
    {
      id: BuffType.PLAYER_BUFF.SK_expRate3,
      name: '礼包加成',
      icon: 'expBonus',
      des: raised(EXP_BONUS.weeklyGift),
      lasts: WEEK,
    },
  ]),

  ...system({ id: GameEnum.ID_DENGJISHILIAN, name: '经验试炼', level: EXP_TRAIL_LEVEL, icon: 'expTrail' }),
  links({
    [EXP_COPY_LINK]: {
      name: '经验副本',
      icon: 'copy',
      system: GameEnum.ID_FUBEN,
      opens: [UIEnum.COPY_HALL, 1],
    },
    621: { name: '首充', icon: 'firstCharge', opens: [UIEnum.FIRST_CHARGE] },
    [LINK_ID_PRIVILEGE]: { name: '特权', icon: 'title', system: ID_PRIVILEGE, opens: [UIEnum.PRIVILEGE] },
  }),
  rows(dailyTables.huoyueduTaskVos, [
    {
      id: 20,
      name: '经验副本',
      taskMainType: HuoYueDuTaskMainEnum.EXPCOPY,
      taskType: 1,
      task_trace: GameEnum.LINK,
      task_trace_param: String(EXP_COPY_LINK),
      conditions: 'checkLv',
      condition_params: String(EXP_COPY_LEVEL),
      count: FREE,
      add: 10,
      sort: 20,
      index: 20,
      preTask: '经验副本',
      icon: 'copy',
      describe: '斩尽祭坛上的妖物。',
    },
  ]),

  texts({
    3726: marked('{noble}起可购买次数', color.short),
    3728: marked('今日次数已全部用完', color.short),
    3920: '预计获得经验',
    3921: '预计提升等级',
  }),
  tips({
    531: '你已在该地图中',
    282: [
      '1. 每日可免费进入2次，贵宾等级越高，可购买的次数越多。',
      '2. 妖物分四波涌来，5分钟内斩杀越多，经验越多。',
      '3. 等级提升后自动进入更高的层数。',
      '4. 首充、王者特权与每周礼包的经验加成可以叠加。',
      '5. 通关才扣除次数。中途退出后再次挑战，已得的击败奖励不会重复发放。',
    ].join('\\n'),
    855: [
      `1. 今日可用活跃度达到${marked('10点', color.enough)}即可进入。`,
      `2. 试炼中每${SECONDS_A_POINT}秒将1点活跃度化为经验，斩妖另有经验。`,
      '3. 中途退出，余下的活跃度当日仍可使用。',
      '4. 试炼不影响日常的活跃度宝箱与勋章。',
    ].join('<br/>'),
  }),
  questions({
    666: '背包空位不足，是否前往整理？',
    796: '确定要结束试炼吗？余下的活跃度今日仍可使用，满10点可再次进入。',
    809: '活跃度不足，是否前往完成日常？',
  }),
];
