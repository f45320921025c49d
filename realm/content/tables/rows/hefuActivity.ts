/*
 * Sets up everything that opens after servers merge: two windows with their tabs, and the
 * activities shown in them. The small helpers below hold what the entries share, namely the
 * opening terms, the tabs and the run time, and the export spreads them into each entry.
 * Activities reach their place through `merge`, which names the panel and tab and, when given a
 * page, the red dot to light. Most numbers derive from `DAYS`, so the windows, contests and
 * activities close together, except for the shop.
 */
import { ShowType } from '../../../../src/core/tables/TbSysOpen';
import {
  MergeTab,
  HEFU_ACTIVITY,
  HefuActivity,
  HefuSports,
} from '../../../../src/modules/hefuActivity/terms';
import { MainId } from '../../../../src/ui/activity/terms';
import { activity, afterMerge, type Gift, type Reward } from '../activities';
import {
  gold,
  coins,
  loginWeek,
  luckStones,
  mergeTokens,
  petFood,
  rechargeDays,
  starStones,
  stepGifts,
  stones,
  tiers,
} from '../eventGifts';
import { texts } from '../rows';
import { system } from '../systems';
import { TREASURE_LEVEL, TREASURE_SYSTEM } from '../treasurePools';

/**
 * The tabs of this window take the numbers right after it, 28_151 to 28_155.
 */
const SYSTEM = 28_150;
/**
 * This is the next number after the first window's five tabs, so a sixth tab there would clash
 * with it.
 */
const SPORTS = 28_156;
/**
 * The conditions in `opening` are parted by semicolons, and their values stand in the same order:
 * 14 days give `30;1,14`, level 30 and days 1 to 14.
 */
const DAYS = 14;
/** Its last tokens come by mail when the other events end. */
const SHOP_DAYS = DAYS + 7;

/** Only the buttons wait for a merge; without one, the tabs are empty. */
const opening = (days: number) =>
  ({
    popup: 'none',
    more: { termType: 'checkLevel;checkHeFuTime', termValue: `30;1,${days}` },
  }) as const;
/**
 * Ids follow the order of the names, so a new name belongs at the end, or the later tabs change
 * their numbers.
 */
const tabs = (first: number, ...names: string[]) => names.map((name, i) => ({ id: first + i, name }));

/** The shop outlasts the contests, for the tokens that come when they end. */
const contest = (id: number, name: string, level?: number) => ({
  id,
  name,
  level,
  show: ShowType.WHEN_OPEN,
  terms: { checkHeFuTime: `1,${DAYS}` },
});

/** `page` is the tab of the merge window that its red dot lights. */
const merge = (tab: number, page?: number) => ({
  panel: HEFU_ACTIVITY,
  tab,
  runs: afterMerge(DAYS),
  dot: page === undefined ? undefined : `${HefuActivity}_${page}`,
});

/**
 * One offer of the shop: the tokens are its condition, written as a comma-joined string, and
 * `gives` is what the player gets.
 */
const good = (tokens: number, gives: Gift, times: number): Reward => ({
  needs: { consumItemCondition: mergeTokens(tokens).join() },
  gives: [gives],
  times,
});

/**
 * The order of spreads matters in the shop, whose own `runs` must follow `merge` to replace 14
 * days with 21. The three charge activities get their ids and sort from the tier: 100 vouchers is
 * tier 1, so it becomes `hfhd005`, asks 1000 for a day and 5000 in total, and ends with 10 star
 * stones.
 */
export default [
  ...system({
    id: SYSTEM,
    name: '合服活动',
    icon: 'merge',
    window: HefuActivity,
    menu: { place: 'top', lines: 2, sort: 910 },
    tabs: tabs(SYSTEM + 1, '登录有礼', '首充再享', '合服充值', '累计充值', '投资'),
    ...opening(DAYS),
  }),
  ...system({
    id: SPORTS,
    name: '合服竞技',
    icon: 'mergeSports',
    window: HefuSports,
    menu: { place: 'top', lines: 2, sort: 911 },
    tabs: [
      contest(28_181, '合服寻宝', TREASURE_LEVEL),
      { id: 28_182, name: '合服商店' },
      contest(28_183, '消费排行'),
      contest(28_184, '攻城奖励'),
    ],
    ...opening(SHOP_DAYS),
  }),

  ...activity({
    id: 'hfhd001',
    title: '登录有礼',
    about: '合服期间累计登录，天天领取同心令',
    ...merge(MergeTab.LOGIN, 0),
    subs: loginWeek(3, (day) => mergeTokens(5 * day)),
  }),
  ...activity({
    id: 'hfhd003',
    title: '首充再享',
    about: '合服后首次充值任意金额，再享一回元宝厚礼。',
    ...merge(MergeTab.RESET, 1),
    subs: [{ needs: { totalRecharge: 1 }, gives: [gold(188), mergeTokens(10)] }],
  }),
  ...[20, 100, 300].flatMap((money, tier) =>
    activity({
      id: `hfhd00${4 + tier}`,
      title: '合服充值',
      about: `每天用满${money}张充值券充值，即可领取当日奖励`,
      ...merge(MergeTab.CHARGE, 2),
      subs: [
        ...rechargeDays(money * 10, 4, tier + 1),
        { needs: { totalRecharge: money * 50 }, gives: [starStones(5 * (tier + 1))] },
      ],
      more: { sort: tier },
    }),
  ),
  ...activity({
    id: MainId.MERGE_CHARGE,
    title: '累计充值',
    about: '合服期间累计充值达标，即可领取奖励',
    ...merge(MergeTab.TOTAL, 3),
    subs: tiers('totalRecharge', [300, 980, 1980, 3280, 6480], 2),
  }),
  ...activity({
    id: MainId.MERGE_TREASURE,
    title: '合服寻宝',
    about: '两服宝库合而为一，寻宝正当时',
    ...merge(MergeTab.TREASURE),
    kind: 'treasurePool',
    subs: [{ needs: { never: 0 }, titleIcon: 'merge;shrine', linkID: TREASURE_SYSTEM }],
  }),
  ...activity({
    id: 'hfhd008',
    title: '合服商店',
    about: '同心令来自合服登录与首充再享',
    ...merge(MergeTab.SHOP),
    runs: afterMerge(SHOP_DAYS),
    subs: [
      good(5, stones(10), 5),
      good(10, petFood(10), 3),
      good(15, luckStones(3), 3),
      good(30, starStones(3), 2),
      good(2, coins(10_000), 0),
    ],
  }),
  ...activity({
    id: MainId.MERGE_RANK,
    title: '消费排行',
    about: '活动结束后，奖励通过邮件发放',
    ...merge(MergeTab.RANK),
    kind: 'consumeRank',
    subs: [800, 600, 400, 200, 100].map((least, i) => ({
      needs: { totalConsume: least },
      clientParam: i + 1,
      gives: stepGifts(4 - i, 3),
    })),
  }),
  texts({ 3360: '去充值' }),
];
