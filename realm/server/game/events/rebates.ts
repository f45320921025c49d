import { mergeGoods, readRewards } from '../../../../src/core/helpers/goods';
import type { TbMainActivity } from '../../../../src/core/tables/TbMainActivity';
import { ID_RARE_BOSS } from '../../../../src/modules/battleBoss/terms';
import { pointsTerms } from '../../../../src/modules/operationActivity/terms';
import type { TbSubActivity } from '../../../../src/ui/activity/TbSubActivity';
import { TREASURE_SYSTEM } from '../../../content/tables/treasurePools';
import type { Activity, ActivityKind, Tally } from '../../activities/Activity';
import { subRows } from '../../activities/schedule';
import { post } from '../../rules/post';
import { poolOf } from '../treasure';
import { hasScored, scoreOf } from './score';

/** Its page reads what was spent from `totalRecharge`. */
export const shownAsRecharge: ActivityKind = { panel: ({ tally }) => ({ totalRecharge: tally.consume }) };

/** It shows the pool from which he would draw now. */
export const treasurePool: ActivityKind = {
  leadsTo: TREASURE_SYSTEM,
  panel: ({ player }) => ({ param: poolOf(player).id }),
};

const itemsWaiting = (activity: Activity, sub: TbSubActivity) =>
  Math.floor(activity.tally.recharge / Number(sub.otherparam)) - activity.taken(sub);

/** One item for every `otherparam` gold that is topped up; a claim takes all that wait. */
export const chargeRebate: ActivityKind = {
  isToppedUpFor: true,
  allows: (activity, sub) => itemsWaiting(activity, sub) > 0,
  times: itemsWaiting,
  sub: (activity, sub) => ({ count: itemsWaiting(activity, sub) }),
};

/** At the rate of the highest tier reached: each has "rate,least" in `otherparam`. */
function goldBack(row: TbMainActivity, { consume }: Tally): number {
  const rates = subRows(row.id).map((sub) => sub.otherparam.split(',').map(Number));
  const [rate = 0] = rates.findLast(([, least]) => consume >= least) ?? [];
  return Math.floor((consume * Math.round(rate * 100)) / 100);
}

export const diamondBack: ActivityKind = {
  panel: ({ row, tally }) => ({ count: tally.consume, param: goldBack(row, tally) }),
  ended(_game, row, played) {
    for (const { player, tally } of played) {
      const count = goldBack(row, tally);
      const content = `你在活动中消费了${tally.consume}元宝，现返还${count}元宝。`;
      if (count) post(player, { title: row.titleName, content, reward: [{ of: 'gold', count }] });
    }
  },
};

/** The reward is mailed once for each field boss, up to `otherparam` times. */
export const thanksForBosses: ActivityKind = {
  leadsTo: ID_RARE_BOSS,
  ended(_game, row, played) {
    const [sub] = subRows(row.id);
    for (const { player, tally } of played) {
      const bosses = Math.min(tally.own.bosses ?? 0, Number(sub.otherparam));
      const reward = mergeGoods(readRewards(sub.award, sub.awardPar), bosses);
      const content = `讨伐稀有、深渊或福利首领的谢礼，共${bosses}份。`;
      if (bosses) post(player, { title: row.titleName, content, reward });
    }
  },
};

const pointsOf = ({ tally }: Activity) => scoreOf(tally) - (tally.own.spent ?? 0);
const exchangesToday = ({ player }: Activity) =>
  player.daily<Record<string, number>>('pointsShops', () => ({}));

function termsOf(activity: Activity, sub: TbSubActivity) {
  const { price: points, inADay } = pointsTerms(sub.otherparam);
  return { points, leftToday: inADay ? inADay - (exchangesToday(activity)[sub.id] ?? 0) : undefined };
}

/** Goods for the event's points; `clientParam` is the lowest VIP level. Their numbers tell what is left. */
export const pointsShop: ActivityKind = {
  isShop: true,
  hasEarned: hasScored,
  panel: (activity) => ({ count: pointsOf(activity) }),
  sub: (activity, sub) => ({
    count: Math.max(sub.receiveCount - activity.taken(sub), 0),
    conditionValue: termsOf(activity, sub).leftToday,
  }),
  allows(activity, sub) {
    const { points, leftToday = 1 } = termsOf(activity, sub);
    return (
      leftToday > 0 && pointsOf(activity) >= points && activity.player.data.vipLv >= Number(sub.clientParam)
    );
  },
  claimed(activity, sub) {
    const { own } = activity.tally;
    const today = exchangesToday(activity);
    own.spent = (own.spent ?? 0) + termsOf(activity, sub).points;
    today[sub.id] = (today[sub.id] ?? 0) + 1;
  },
};
