import { GameEnum } from '../../../../src/core/GameEnum';
import { TaskConditionType } from '../../../../src/core/tasks/TaskConditionType';
import {
  BOUNTY_NOTICE,
  BOUNTY_SETTING,
  bountyTables,
  RECYCLE_SETTING,
} from '../../../../src/modules/bountyTask/tables';
import { TIP_OTHER_BOUNTY } from '../../../../src/modules/bountyTask/terms';
import { RECYCLER } from '../../../../src/modules/recycle/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { NoticeAction } from '../../../../src/ui/main/noticeButtons';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { IRON, LUCK_STONE, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { noticeButtons } from '../noticeButtons';
import { questions, rows } from '../rows';
import { links, system } from '../systems';
import { preysFor, RECYCLER_LINK, taskLinks } from '../tasks/aims';
import { bountyTales, orderTales, type Tale } from '../tasks/bountyTales';
import { BOUNTIES_FROM, huntingGround, type Reward, rewardColumns } from '../tasks/branch';
import { gatherables } from '../tasks/gatherables';
import { needExp } from './levels';
import { tile } from './maps';

/** The system of the bounties. */
const ID_BOUNTY = 171;

export const BOUNTIES_PER_DAY = 10;

const bounties = { level: BOUNTIES_FROM, perDay: BOUNTIES_PER_DAY, tab: 1711 };
const recycling = { level: 25, perDay: 3, tab: 1712 };

/** Where each band of levels begins, and the number before that of its first bounty: "TD001" opens the band of 200. */
const bands = [
  [20, 100],
  [30, 110],
  [45, 120],
  [60, 130],
  [80, 140],
];

/**
 * The fourth of a board is about a lord, whom no automatic fight beats. These were about his people before: by the number
 * before the board's first bounty, who has taken their place, and his bounty's number.
 */
const newLords: Record<number, readonly [name: string, no: number] | undefined> = {
  110: ['黑风寨主', 351],
  120: ['镇洞石王', 352],
  130: ['雷鬃天狼', 353],
  140: ['唤尸鬼将', 354],
};
const LORDS_PLACE = 3;

/** Beyond the first chapters, and where nobody fierce lives: the second of a board, in place of a hunt, is about one of these. */
const harvests = [gatherables.spring, gatherables.soulSilk, gatherables.crystal, gatherables.goods];
const HARVEST = { from: 60, place: 1, no: 6, link: 1780, pieces: 5 };

/** Nobody is offered these any more: whoever holds one goes on with it. Their prey is far below whoever had that level. */
const oldBands = [
  [100, 150],
  [150, 160],
  [200, 0],
  [300, 10],
  [400, 20],
  [500, 30],
  [600, 40],
];
/** And here it was the same one all evening. */
const monotonousBands: [level: number, before: number, ...preys: string[]][] = [
  [100, 170, '蚀光蝠', '王座石卫', '王座石卫', '无灯怨魂', '无灯怨魂'],
  [112, 180, '王座石卫', '无灯怨魂', '无灯怨魂', '织梦妖蛛', '织梦妖蛛'],
  [125, 190, '无灯怨魂', '织梦妖蛛', '织梦妖蛛', '守梦石卫', '守梦石卫'],
  [138, 200, '织梦妖蛛', '守梦石卫', '守梦石卫', '迷梦悍匪', '迷梦悍匪'],
  [152, 210, '守梦石卫', '迷梦悍匪', '迷梦悍匪', '玄纹妖蟒', '玄纹妖蟒'],
  [168, 220, '迷梦悍匪', '玄纹妖蟒', '玄纹妖蟒', '吞月妖狼', '吞月妖狼'],
  [182, 230, '玄纹妖蟒', '吞月妖狼', '吞月妖狼', '裂空妖蝠', '裂空妖蝠'],
  ...[196, 230, 270, 320, 380, 440].map((level, i): [number, number, ...string[]] => {
    const before = 240 + i * 10;
    return [level, before, '吞月妖狼', '裂空妖蝠', '裂空妖蝠', '太虚石卫', '太虚石卫'];
  }),
];
const NEVER = 9999;

/**
 * For those who are beyond the story, with whom each bounty is about: four grounds, and the lord of a fifth. The ids follow
 * from the places in this list.
 */
export const laterBands: [level: number, ...preys: string[]][] = [
  [100, '缚魂蛛', '蚀光蝠', '王座石卫', '吞灯鬼王', '无灯怨魂'],
  [112, '王座石卫', '无灯怨魂', '守梦石卫', '吞灯鬼王', '织梦妖蛛'],
  [125, '无灯怨魂', '织梦妖蛛', '迷梦悍匪', '守梦石将', '守梦石卫'],
  [138, '织梦妖蛛', '守梦石卫', '玄纹妖蟒', '守梦石将', '迷梦悍匪'],
  [152, '守梦石卫', '迷梦悍匪', '吞月妖狼', '玄纹蟒母', '玄纹妖蟒'],
  [168, '迷梦悍匪', '玄纹妖蟒', '裂空妖蝠', '吞月狼王', '吞月妖狼'],
  [182, '玄纹妖蟒', '吞月妖狼', '太虚石卫', '裂空蝠王', '裂空妖蝠'],
  ...[196, 230, 270, 320, 380, 440].map((level): [number, ...string[]] => [
    level,
    '玄纹妖蟒',
    '吞月妖狼',
    '裂空妖蝠',
    '太虚门神',
    '太虚石卫',
  ]),
];
const FIRST_LATER = 700;

/** In the story's levels so many kills for bounties are worth one; beyond them a level is to last longer. */
const KILLS_PER_LEVEL = { early: 20, later: 30 };

/** Three boards of a band have the same prey in another order. Those of the later bands, which are long, differ in pay, too. */
const changes = [
  { order: [0, 1, 2, 3, 4], formerOrder: [0, 1, 2, 3, 4] },
  { order: [4, 2, 0, 3, 1], formerOrder: [2, 0, 4, 1, 3] },
  { order: [1, 0, 4, 3, 2], formerOrder: [4, 3, 0, 2, 1] },
];
/** Levels that the last band is taken to be long. */
const LAST_BAND = 60;

/** The levels for which a band's boards pay. */
function startsOf(bands: readonly [level: number, ...unknown[]][], i: number) {
  const [level] = bands[i];
  const length = (bands[i + 1]?.[0] ?? level + LAST_BAND) - level;
  return changes.map((_, change) => level + Math.round((length * change) / changes.length));
}

const inOrder = (order: number[], names: string[]) => order.map((place) => huntingGround(names[place]));

const laterBoards = laterBands.flatMap(([from, ...names], i) =>
  changes.map(({ order }, change) => ({
    level: startsOf(laterBands, i)[change],
    before: FIRST_LATER + (i * changes.length + change) * 10,
    from,
    pace: KILLS_PER_LEVEL.later,
    preys: inOrder(order, names),
  })),
);

const FIRST_EARLY = 1100;

/** Besides the board with which each of the first bands begins. */
const earlyBoards = bands.flatMap(([from, first], i) => {
  const names = preysFor(from).map(
    ({ name }, place) => (place === LORDS_PLACE && newLords[first]?.[0]) || name,
  );
  return changes.slice(1).map(({ order }, change) => ({
    level: from,
    before: FIRST_EARLY + (i * (changes.length - 1) + change) * 10,
    from,
    pace: KILLS_PER_LEVEL.early,
    preys: inOrder(order, names),
  }));
});

const formerBoards = monotonousBands.flatMap(([, before, ...names], i) =>
  changes.map(({ formerOrder }, change) => ({
    level: startsOf(monotonousBands, i)[change],
    before: before + 200 * change,
    from: NEVER,
    pace: KILLS_PER_LEVEL.later,
    preys: inOrder(formerOrder, names),
  })),
);

/** The five on the board: more work, more reward. */
const notices = [
  { title: '【黄榜】', kills: 4, item: IRON },
  { title: '【玄榜】', kills: 6, item: STONE },
  { title: '【地榜】', kills: 8, item: SKILL_PAGE },
  { title: '【天榜】', kills: 10, item: LUCK_STONE },
  { title: '【神榜】', kills: 15, item: STAR_STONE },
];
const orders = [
  { no: 1, title: '【修补农具】', pieces: 2 },
  { no: 2, title: '【打造箭头】', pieces: 4 },
  { no: 3, title: '【重铸镇钟】', pieces: 6 },
  { no: 4, title: '【加固城门】', pieces: 10 },
  { no: 5, title: '【整备军械】', pieces: 15 },
];

const payFor = (level: number, kills: number, pace: number) => ({
  exp: Math.round((needExp(level) * kills) / pace),
  money: Math.round(level * kills * 10),
});

const TYPICAL_KILLS = notices.reduce((sum, { kills }) => sum + kills, 0) / notices.length;

/** What a bounty pays on average from each level on. */
export const typicalPay = [
  ...bands.map(([level]) => ({ level, ...payFor(level, TYPICAL_KILLS, KILLS_PER_LEVEL.early) })),
  ...laterBands.map(([level]) => ({ level, ...payFor(level, TYPICAL_KILLS, KILLS_PER_LEVEL.later) })),
];

/** Each board begins with somebody else. */
function talesOf(name: string, board: number): Tale[] {
  const tales = bountyTales[name];
  if (!tales) throw new Error(`Nobody in \`bountyTales\` asks for ${name}`);
  const first = board % tales.length;
  return [...tales.slice(first), ...tales.slice(0, first)];
}

function paid(reward: Reward) {
  const [rewardIF, rewardPars] = rewardColumns(reward);
  return { rewardIF, rewardPars, completed: '已完成，点击领取赏金' };
}

export default [
  rows(
    bountyTables.bountyIdTask,
    [
      ...bands.map(([level, before]) => ({
        level,
        before,
        from: level,
        pace: KILLS_PER_LEVEL.early,
        preys: preysFor(level),
      })),
      ...oldBands.map(([level, before]) => ({
        level,
        before,
        from: NEVER,
        pace: KILLS_PER_LEVEL.early,
        preys: preysFor(level),
      })),
      ...formerBoards,
      ...laterBoards,
      ...earlyBoards,
    ].flatMap(({ level, before, from, pace, preys }, board) =>
      notices.flatMap(({ title, kills, item }, i) => {
        const row = (no: number, name: string, since: number) => ({
          id: `TD${String(no).padStart(3, '0')}`,
          level: since,
          title,
          tales: talesOf(name, board).map((tale) => tale.map(String)),
          ...paid({ ...payFor(level, kills, pace), items: [[item, 1]] }),
        });
        const hunt = (no: number, { id, name, count, link }: (typeof preys)[number], since: number) => ({
          ...row(no, name, since),
          conditiontype: TaskConditionType.KILL,
          // A lord is worth as much as so many of his people.
          conditionpars: [id, String(count === 1 ? 1 : kills)],
          accept: `讨伐${name}`,
          link,
        });
        const isOffered = from !== NEVER;
        if (isOffered && level >= HARVEST.from && i === HARVEST.place) {
          const kind = board % harvests.length;
          const { id, name } = harvests[kind];
          const harvest = {
            ...row(before + HARVEST.no, name, from),
            conditiontype: TaskConditionType.GATHER,
            conditionpars: [id, String(HARVEST.pieces)],
            accept: `收集${name}`,
            link: HARVEST.link + kind,
          };
          return [hunt(before + i + 1, preys[i], NEVER), harvest];
        }
        const [lord, no] = (i === LORDS_PLACE && isOffered && newLords[before]) || [];
        const usual = hunt(before + i + 1, preys[i], lord ? NEVER : from);
        return lord && no ? [usual, hunt(no, huntingGround(lord), from)] : [usual];
      }),
    ),
  ),
  links(
    Object.fromEntries(
      harvests.map(({ id, name, mapId, spots: [spot] }, i) => [
        HARVEST.link + i,
        {
          name,
          icon: 'bounty',
          does: [GameEnum.TRANSFER, id, GameEnum.AUTO_MOVE_CAIJI, mapId, ...tile(spot)],
        },
      ]),
    ),
  ),
  rows(
    bountyTables.recycleIdTask,
    orders.map(({ no, title, pieces }) => ({
      id: `HS00${no}`,
      level: recycling.level,
      title,
      conditiontype: TaskConditionType.RECYCLE,
      conditionpars: [String(pieces)],
      accept: '回收旧装备',
      link: RECYCLER_LINK,
      tales: [orderTales[title]!.map(String)],
      ...paid({ exp: pieces * 600, money: pieces * 500, items: [[STONE, Math.ceil(pieces / 3)]] }),
    })),
  ),
  rows(userTables.gameSet, [
    { id: BOUNTY_SETTING, value: `${bounties.perDay},0,0,${bounties.level}` },
    { id: RECYCLE_SETTING, value: `${recycling.perDay},0,0,${recycling.level}` },
  ]),
  ...system({
    id: ID_BOUNTY,
    name: '悬赏',
    level: bounties.level,
    icon: 'bounty',
    window: UIEnum.BOUNTY_TASK,
    // Behind the three that also stand in a folded menu.
    menu: { place: 'top', sort: 225 },
    tabs: [
      { id: bounties.tab, name: '悬赏任务' },
      { id: recycling.tab, name: '回收任务', level: recycling.level },
    ],
  }),
  questions({ [TIP_OTHER_BOUNTY]: '已有的进度（{count}）将作废，确定改接吗？' }),
  noticeButtons({ [BOUNTY_NOTICE]: { icon: 'bounty', linkID: NoticeAction.BOUNTY } }),
  links({
    [taskLinks.bounty]: {
      name: '悬赏任务',
      icon: 'bounty',
      system: bounties.tab,
      opens: [UIEnum.BOUNTY_TASK, 1],
    },
    [taskLinks.recycleTask]: {
      name: '回收任务',
      icon: 'bounty',
      system: recycling.tab,
      opens: [UIEnum.BOUNTY_TASK, 2],
    },
    [RECYCLER_LINK]: { name: '收甲人老钱', icon: 'recycling', does: [GameEnum.MOVE_NPC, RECYCLER] },
  }),
];
