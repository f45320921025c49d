// The engine of timed events; `activities/README.md` tells how a feature declares one.
import {
  CS816_OpenPanelSchema,
  CS817_ReciveRewardSchema,
  CS818_CanRewardIdsSchema,
  CS844_ActivityShowSubTabSchema,
  SC816_OpenPanelSchema,
  SC817_ReciveRewardSchema,
} from '#proto/activity';
import { midnightOf } from '../../../src/core/helpers/days';
import { standIns } from '../../../src/core/helpers/goods';
import { BossType } from '../../content/bosses';
import { Activity, type Goal, playedIn, talliesOf } from '../activities/Activity';
import { beginNews, review, sumOf, tellClaimable, tellTabs, waitingFor } from '../activities/news';
import { mainRow, mainRows, runningRounds, subRows } from '../activities/schedule';
import { refuse, resultOf } from '../amounts';
import { bossFelledBy } from '../bosses/felled';
import { type Feature, on } from '../feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { calendarOf, stampDates } from '../rules/calendar';
import type { Deed } from '../rules/deeds';
import { post } from '../rules/post';
import type { RedDots } from '../rules/redDots';
import { TIP_NOT_RUNNING } from '../rules/tips';

const counted =
  (count: (activity: Activity) => number): Goal =>
  (activity, [target]) => [count(activity), Number(target)];

export const activityGoals: Record<string, Goal> = {
  loginDays: counted(({ tally }) => tally.logins),
  totalRecharge: counted(({ tally }) => tally.recharge),
  totalConsume: counted(({ tally }) => tally.consume),
  killMonsters: counted(({ tally }) => tally.kills),
  reachLevel: counted(({ player }) => player.common.lv),
  /** "gold,days": days with a top-up of at least so much. */
  rechargeDays: ({ tally }, [gold, days]) => [
    Object.values(tally.dayRecharge).filter((paid) => paid >= Number(gold)).length,
    Number(days),
  ],
  /** It is only shown, or comes with a top-up. */
  never: () => [0, 1],
};

// ---------------------------------------------------------------- counting

function countDay(player: Player) {
  const today = midnightOf(player.game.now());
  for (const { tally } of Activity.allOf(player)) {
    if (tally.lastDay !== today) Object.assign(tally, { lastDay: today, logins: tally.logins + 1 });
  }
}

/** Those that the events name: "稀有、深渊或福利首领". */
const COUNTED_BOSSES: readonly number[] = [BossType.RARE, BossType.ABYSS, BossType.WELFARE];

function count(player: Player, deed: Deed) {
  const today = midnightOf(player.game.now());
  const isBoss = COUNTED_BOSSES.includes(bossFelledBy(deed) ?? 0);
  for (const { tally } of Activity.allOf(player)) {
    if (isBoss) tally.own.bosses = (tally.own.bosses ?? 0) + 1;
    if (deed.kind === 'kill') tally.kills++;
    else if (deed.kind === 'spend') tally.consume += deed.count;
    else if (deed.kind === 'topUp') {
      tally.recharge += deed.gold;
      tally.dayRecharge[today] = (tally.dayRecharge[today] ?? 0) + deed.gold;
    }
  }
}

/** The event whose page the client has opened last. */
const watched = (player: Player) => player.visit('watchedActivity', () => ({ id: '' }));

export function happened(player: Player, deed: Deed) {
  const isSpending = deed.kind === 'spend' && deed.id === standIns.gold;
  if (deed.kind === 'gain' || deed.kind === 'receive' || (deed.kind === 'spend' && !isSpending)) return;
  count(player, deed);
  if (!player.isOnline) return;
  const seen = Activity.of(player, watched(player).id);
  if (deed.kind === 'kill' && seen?.kind.hasEarned?.(seen)) seen.show();
  // Kills are too many to look at every event after each.
  if (deed.kind === 'kill' && !Activity.allOf(player).some((one) => one.hasKilledEnough)) return;
  review(player);
  if (isSpending || deed.kind === 'topUp') seen?.show();
}

/** Of the rounds in which he takes part: who is away begins none. */
export const contests: Feature['contests'] = (player) => {
  const { game } = player;
  const tallies = talliesOf(player);
  const standings: Record<string, number> = {};
  for (const [row, round] of runningRounds(game)) {
    const tally = tallies[row.id];
    const { measure } = game.named('activityKinds', row.completeCondition) ?? {};
    if (measure && tally?.round === round) standings[row.id] = measure({ player, tally });
  }
  return standings;
};

const UNCLAIMED = '活动已经结束，这是你已达成而尚未领取的奖励。';

/** Closes the rounds that are over, before anybody begins the next. What was paid for comes by mail. */
function closeRounds(game: GameServer) {
  for (const row of mainRows()) {
    const round = runningRounds(game).get(row);
    const played = playedIn(game, row, (one) => one !== round);
    for (const { player, tally } of played) {
      const reward = Activity.past(player, row, tally).owed();
      if (reward.length) post(player, { title: row.titleName, content: UNCLAIMED, reward });
      delete talliesOf(player)[row.id];
    }
    if (played.length) game.named('activityKinds', row.completeCondition)?.ended?.(game, row, played);
  }
}

export const midnight = closeRounds;
export const enter = countDay;
export const ready = beginNews;

export function newDay(player: Player) {
  countDay(player);
  review(player);
  Activity.of(player, watched(player).id)?.show();
}

/** A main row names its red dot in `otherparam`. */
export function redDots(player: Player): RedDots {
  const dots: Record<string, number> = {};
  for (const [id, subs] of waitingFor(player)) {
    const key = mainRow(id)?.otherparam;
    if (key) dots[key] = (dots[key] ?? 0) + sumOf(subs);
  }
  return dots;
}

// ---------------------------------------------------------------- asking and claiming

function open(player: Player, id: string) {
  const activity = Activity.of(player, id);
  if (!activity) {
    // The client keeps the state of each reward that is not named.
    const activityInfo = subRows(id).map((sub) => ({ id: sub.id }));
    return player.send(SC816_OpenPanelSchema, { id, activityInfo });
  }
  watched(player).id = id;
  activity.show();
  activity.kind.opened?.(activity);
}

function claim(player: Player, id: string, index: string) {
  const activity = Activity.of(player, id);
  const sub = activity?.subs.find((one) => one.id === index);
  const isPaid =
    activity && sub ? activity.demandWindow() && activity.claim(sub) : refuse(player, TIP_NOT_RUNNING);
  const result = resultOf(isPaid);
  player.send(SC817_ReciveRewardSchema, { result, id, index });
  // The client has marked it as taken, though it may be had again.
  activity?.show();
  review(player);
}

export const messages = [
  on(CS816_OpenPanelSchema, (player, { id }) => open(player, id)),
  on(CS817_ReciveRewardSchema, (player, { id, index }) => claim(player, id, index)),
  on(CS818_CanRewardIdsSchema, (player, { viewType }) => tellClaimable(player, viewType)),
  on(CS844_ActivityShowSubTabSchema, (player, { panelType }) => tellTabs(player, panelType)),
];

export const rewards: Feature['rewards'] = {
  /** "main,sub": a row of the top-up table buys a reward of an event. */
  e_ActivityDraw(player, [id, index]) {
    const activity = Activity.of(player, id);
    const sub = activity?.subs.find((one) => one.id === index);
    if (!activity || !sub) return refuse(player, TIP_NOT_RUNNING);
    if (!activity.grant(sub)) return false;
    activity.show();
    return true;
  },
};

export const commands: Feature['commands'] = {
  /** The realm counts as merged from today on. A client learns of it with its next login. */
  merge({ game }) {
    calendarOf(game).hefuTime = midnightOf(game.now());
    // The events of an earlier merge may still run.
    closeRounds(game);
    game.turn.mustSave();
    for (const player of game.players.values()) {
      stampDates(player);
      newDay(player);
    }
    return true;
  },
};
