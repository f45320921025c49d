/*
 * Builds the arena's content: its settings, the stages of each tier with their rewards, the
 * robots, the rewards for challenges and for ranks, the daily task, links and words. A tier's
 * number is its place in arenaTiers plus one, and stages, robots and badges all go by it. Ranks
 * and their mails are joined by mail id alone, which is why both are built from the same list of
 * places. ARENA_HOLD ties the delayMove setting to the buff row that keeps fighters still.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { mailTables } from '../../../../src/core/tables/EmailVo';
import { arenaTables } from '../../../../src/modules/arena/tables';
import { ARENA_LINK, type ArenaSetting, ArenaTip, ARENA_RANK } from '../../../../src/modules/arena/terms';
import { dailySystems, dailyTables, HuoYueDuTaskMainEnum } from '../../../../src/modules/daily/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { IRON, LUCK_STONE, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { maps } from '../../maps';
import { copySpots } from '../../maps/copyMaps';
import { ARENA_HOLD, ARENA_MAP, arenaRobots, arenaTiers } from '../arenaTiers';
import { buffRows } from '../buffRows';
import { questions, rows, texts, tips } from '../rows';
import { links } from '../systems';
import { spawnOf, tile } from './maps';

/**
 * The daily task hands it to checkLv as the level a player needs.
 */
const LEVEL = 45;
/**
 * Serves the challengeNumber setting and the count of the daily task alike, so that both stay
 * equal.
 */
const FREE = 5;
const RANK_LINK = 22_200;
/**
 * The mail for first place. The other places follow without a gap, up to 22220 for the twentieth,
 * so no other mail may take a number in between.
 */
const FIRST_MAIL = 22_201;
const PLACES = 20;
/**
 * The numerals run down while the stages count up: stage 1 is written 五 and stage 5 一. The length
 * of the list also decides how many row ids a tier takes up.
 */
const STAGES = ['五', '四', '三', '二', '一'];
const [GOLD, COINS] = [standIns.gold, standIns.bindMoney];

/**
 * Numbers and texts may be mixed, as the export turns each into text. For limitMap, a map without
 * a copyType gives an empty list, which flatMap drops, so that no empty part gets between the
 * commas. delayMove is the id of a buff and not a time: how long it lasts stands in the buff's row
 * below.
 */
const settings: Record<ArenaSetting, string | number> = {
  replyCountTime: 3600,
  challengeNumber: FREE,
  // Whoever has no nobility has these.
  buyNumber: 3,
  buyExpend: '10,20,30,50',
  limitTime: '',
  actionTime: '220;140;220',
  playersNum: 4,
  limitMap: maps.flatMap(({ id, config }) => (config?.copyType ? id : [])).join(','),
  mapId: ARENA_MAP,
  fastChallenge: 'consumBindMoney;2000|consumGold;2',
  rankingNumber: PLACES,
  delayMove: ARENA_HOLD,
  // On his own side of the middle: his opponent comes to him, too.
  coordinates: tile([copySpots.middle[0] + 60, copySpots.middle[1]]).join(','),
  quitCopyCD: 10,
};

const places = Array.from({ length: PLACES }, (_, i) => i + 1);

/**
 * The rewards by rank fall with the place and are rounded up, so that even the last place gets
 * something: the first has 300 gold and 6 star stones, the fourth 80 and 2, the twentieth 20 and
 * 1.
 */
export default [
  rows(
    arenaTables.tbArenaConfigData,
    Object.entries(settings).map(([id, content]) => ({ id, content: String(content) })),
  ),
  rows(
    arenaTables.tbArenaLevelData,
    arenaTiers.flatMap(({ name, stars }, tier) =>
      STAGES.map((numeral, i) => {
        const level = tier + 1;
        // Ids run on from tier to tier: the third stage of the second tier is 1 * 5 + 2 + 1 = 8. A
        // win there gives 6000 coins and 3 stones, a loss 2000 coins, the same as in the tier's
        // other stages. awardType names one action for each part of awardParam, so a fourth reward
        // needs a fourth action.
        return {
          id: tier * STAGES.length + i + 1,
          level,
          stage: i + 1,
          star: stars,
          matchRule: `1#${level}`,
          // The realm takes these two as the rewards themselves.
          winLootId: `${COINS},${3000 * level};${STONE},${level + 1}`,
          failLootId: `${COINS},${1000 * level}`,
          awardType: 'e_AddItem;e_AddItem;e_AddItem',
          awardParam: `${GOLD},${20 * level};${STONE},${10 * level};${STAR_STONE},${level}`,
          levelBg: `Badge0${level}`,
          lvTxt: `${name}${numeral}段`,
        };
      }),
    ),
  ),
  rows(
    arenaTables.tbArenaRobotData,
    arenaTiers.map((_, tier) => {
      const robots = arenaRobots.filter(({ group }) => group === tier + 1);
      // templateId and sex are read side by side: both come from the same filtered list, so the
      // second sex belongs to the second template.
      return {
        id: tier + 1,
        templateId: robots.map(({ id }) => spawnOf(id)).join(';'),
        sex: robots.map(({ sex }) => sex).join(';'),
      };
    }),
  ),
  rows(arenaTables.tbArenaChallengeData, [
    { id: 1, conts: 1, awardParam: `${COINS},5000;${IRON},3` },
    { id: 2, conts: 3, awardParam: `${COINS},10000;${STONE},3` },
    { id: 3, conts: 5, awardParam: `${GOLD},5;${SKILL_PAGE},2` },
    { id: 4, conts: 10, awardParam: `${GOLD},10;${LUCK_STONE},1;${STAR_STONE},1` },
  ]),
  rows(
    arenaTables.tbArenaRankData,
    places.map((id) => ({ id, email: FIRST_MAIL + id - 1 })),
  ),
  rows(
    mailTables.emailVo,
    places.map((place) => ({
      id: FIRST_MAIL + place - 1,
      title: '竞技场排名奖励',
      content: `本赛季已经结束，少侠力压群雄，名列第${place}。特此奉上奖励。`,
      rewardType: 'e_AddItem;e_AddItem',
      reward: `${GOLD},${Math.ceil(30 / place) * 10};${STAR_STONE},${Math.ceil(6 / place)}`,
    })),
  ),
  rows(dailyTables.huoyueduTaskVos, [
    {
      id: 26,
      name: '竞技场',
      taskMainType: HuoYueDuTaskMainEnum.ARENA,
      taskType: 1,
      task_trace: GameEnum.LINK,
      task_trace_param: String(ARENA_LINK),
      conditions: 'checkLv',
      condition_params: String(LEVEL),
      count: FREE,
      add: 4,
      sort: 26,
      index: 26,
      preTask: '竞技场',
      icon: 'arena',
      describe: '与各路豪杰切磋，无论胜负都可获得活跃度。',
    },
  ]),
  buffRows([
    {
      id: ARENA_HOLD,
      name: '蓄势待发',
      icon: 'invincible',
      des: '比武即将开始，暂时不能行动。',
      lasts: 3000,
      res: { canMove: false, canSkill: false },
    },
  ]),
  links({
    [ARENA_LINK]: { name: '竞技场', icon: 'arena', system: dailySystems.arena, opens: [UIEnum.DAILY, 3] },
    [RANK_LINK]: { name: '竞技排行', icon: 'arena', system: dailySystems.arena, opens: [ARENA_RANK] },
  }),
  texts({
    3395: '胜',
    3838: '今日挑战{count}次',
    3839: '每日奖励零点重置，未领的寄到邮箱；赛季奖励每周一零点按段位寄出。',
    3840: '是否快速挑战{count}次？<br/>每次消耗2000铜钱，不足时消耗2元宝。',
    3919: '赛季结算中',
  }),
  tips({
    [ArenaTip.IN_PK]: '正在与其他玩家交战，不能参加',
    502: '今日购买次数已用完',
    [ArenaTip.CLOSED]: '赛季结算中，暂时不能挑战',
    [ArenaTip.CLOSED_FOR_BUYING]: '赛季结算中，暂时不能购买',
    [ArenaTip.BOUGHT_ALL]: '今日购买次数已用完，提升贵宾等级可购买更多',
    [ArenaTip.SHORT]: '快速挑战所需的货币不足',
    [ArenaTip.NONE_LEFT]: '挑战次数不足',
    [ArenaTip.NOT_NOBLE]: '贵宾2级起可以快速挑战',
    533: '押镖途中不能参加',
  }),
  questions({
    484: '当前地图不能参加竞技，是否离开这里？',
    492: '挑战次数不足，是否花费{price}元宝购买1次？<br/>（今日已购买{count}次）',
  }),
];
