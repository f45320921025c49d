/*
 * Builds the content rows of a carnival: one system with four tabs, the target activities of five
 * days, a progress activity over them, two recharge activities, and the texts they refer to.
 * `days` is the source for the targets: its outer index gives the opening day and the sort order,
 * and each entry's kind leads through `kinds` to a title and through `textOf` to a text id. The
 * progress activity asks for `carnivalTargets`, so its steps must be weighed against the number of
 * values in `days`.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { CarnivalTab, CARNIVAL_TARGET } from '../../../../src/modules/carnivalTarget/terms';
import { MainId } from '../../../../src/ui/activity/terms';
import { activity, fromDay } from '../activities';
import { coins, luckStones, petFood, rechargeDays, starStones, stones, tiers } from '../eventGifts';
import { texts } from '../rows';
import { system } from '../systems';

/**
 * The four tabs take the ids that follow, 28162 to 28165, by their order in the list of names.
 */
const SYSTEM = 28_161;
const TEXTS = 28_160;

/** The kinds of targets: the goal, the name of its tab, and its text. */
const kinds = {
  reachLevel: ['等级', '角色等级达到{roleLv}'],
  carnivalKills: ['除妖', '累计击败{n}只怪物'],
  reachPower: ['战力', '战力达到{n}'],
  carnivalConsume: ['消费', '累计消费{n}元宝'],
  reachGoddess: ['神女', '神女提升至{step}'],
  loginDays: ['登录', '第五日起累计登录{n}天'],
};

/**
 * Ties `days` to the keys of `kinds`, so a misspelt kind does not compile.
 */
type Kind = keyof typeof kinds;

/** Each day's targets. They open with that day of the realm, and stay: who has reached one keeps it. */
const days: [id: string, kind: Kind, targets: number[]][][] = [
  [
    ['khqd001', 'reachLevel', [25, 35, 45]],
    ['khqd002', 'carnivalKills', [50, 200, 500]],
    ['khqd003', 'reachPower', [3000, 6000, 10_000]],
  ],
  [
    ['khqd004', 'reachLevel', [50, 55, 60]],
    ['khqd005', 'carnivalConsume', [100, 300, 800]],
  ],
  [
    ['khqd006', 'carnivalKills', [800, 1500, 3000]],
    ['khqd007', 'reachPower', [15_000, 20_000, 30_000]],
  ],
  [
    ['khqd008', 'reachLevel', [65, 70, 80]],
    [MainId.CARNIVAL_GODDESS, 'reachGoddess', [3, 6, 12]],
  ],
  [
    ['khqd010', 'loginDays', [1, 2, 3]],
    ['khqd011', 'reachPower', [40_000, 60_000, 90_000]],
  ],
];

/**
 * The position in `kinds` makes the id: `reachPower` is third, so 28160 + 2 = 28162. Activities
 * and texts both ask here, so they agree after a reordering, though the ids shift. An unknown kind
 * would give 28159.
 */
const textOf = (kind: string) => TEXTS + Object.keys(kinds).indexOf(kind);
/**
 * Targets and progress both use page 0 and thus share one dot; the recharge tabs have pages 1 and
 * 2.
 */
const onPage = (tab: number, page: number) => ({
  panel: GameEnum.OPEN_CARNIVAL_TARGET,
  tab,
  dot: `${CARNIVAL_TARGET}_${page}`,
});
/**
 * Order sets the need: 6, 12, 18, 24 and 30 targets. `days` holds 11 entries of three values, 33
 * in all, so the last gift leaves three to spare.
 */
const milestones = [coins(100_000), stones(35), luckStones(8), petFood(60), starStones(10)];

export default [
  ...system({
    id: SYSTEM,
    name: '开服狂欢',
    level: 25,
    icon: 'carnival',
    window: CARNIVAL_TARGET,
    menu: { place: 'top', lines: 2, sort: 921 },
    popup: 'none',
    tabs: ['狂欢目标', '连充豪礼', '累计充值', '狂欢礼包'].map((name, i) => ({ id: SYSTEM + 1 + i, name })),
  }),
  ...days.flatMap((targets, day) =>
    targets.flatMap(([id, kind, values], i) =>
      activity({
        id,
        title: kinds[kind][0],
        ...onPage(CarnivalTab.TARGETS, 0),
        runs: fromDay(day),
        subs: tiers(kind, values, 1, { clientParam: textOf(kind) }),
        // With a kind of page, the days to come are listed too.
        more: { viewType: 1, sort: day * 10 + i },
      }),
    ),
  ),
  ...activity({
    id: MainId.CARNIVAL_PROGRESS,
    title: '狂欢进度',
    ...onPage(CarnivalTab.PROGRESS, 0),
    kind: 'carnivalProgress',
    subs: milestones.map((gift, i) => ({
      needs: { carnivalTargets: 6 * (i + 1) },
      otherparam: 6 * (i + 1),
      gives: [gift],
    })),
  }),
  ...activity({
    id: 'khqd013',
    title: '连充豪礼',
    about: '每天用满6张充值券充值，记为一天；记满五天，再得终极大奖',
    ...onPage(CarnivalTab.RECHARGE, 1),
    subs: [
      ...rechargeDays(60, 5),
      { needs: { rechargeDays: '60,5' }, otherparam: 5, gives: [starStones(8)] },
    ],
  }),
  ...activity({
    id: MainId.CARNIVAL_CHARGE,
    title: '累计充值',
    about: '狂欢期间累计充值达标，即可领取奖励',
    ...onPage(CarnivalTab.TOTAL, 2),
    subs: tiers('totalRecharge', [180, 680, 1280, 3280, 9980]),
  }),
  texts({
    2020: '{grade}阶{star}星',
    ...Object.fromEntries(Object.entries(kinds).map(([kind, [, words]]) => [textOf(kind), words])),
  }),
];
