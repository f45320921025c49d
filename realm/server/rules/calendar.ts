import { SC23_ZeroRefreshTimeSchema, SC40_GetServerTimeSchema } from '#proto/common';
import { dayNumber, daysBetween, midnightOf, mondayOf, utcOffsetAt } from '../../../src/core/helpers/days';
import { type Goods, mergeGoods } from '../../../src/core/helpers/goods';
import { setAmounts } from '../amounts';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { goodsOf } from './goodsOf';
import { post } from './post';
import { isResident } from './residents';
import type { Terms } from './trade';

declare module '../feature' {
  interface Feature {
    /**
     * By the names that he reads, what he could have claimed today, if it would be lost with the day: then it comes by letter.
     * Asked when the day is over, while all that is kept for it is still there.
     */
    unclaimed?(player: Player): Record<string, Terms>;
  }
}

/**
 * Makes what a new day or week starts with. It is given that of the one just before, if there was any; and the newest,
 * however long ago that was.
 */
export type Remake<T> = (last: T | undefined, newest: T | undefined) => T;

const starts = { day: midnightOf, week: mondayOf };

/** What a keeper holds for the day or the week of a moment. */
export function keepFor<T>(
  period: keyof typeof starts,
  keeper: Player | GameServer,
  now: number,
  name: string,
  make: Remake<T>,
): T {
  const since = starts[period](now);
  const kept = keeper.keep<{ since: number; value: T }>(`${period}:${name}`, () => ({
    since,
    value: make(undefined, undefined),
  }));
  if (kept.since < since) {
    const { value } = kept;
    kept.value = make(kept.since === starts[period](since - 1) ? value : undefined, value);
    kept.since = since;
  }
  return kept.value;
}

interface Calendar {
  /** When he was last brought to the realm's day. */
  today: number;
  /** The end of the day of which his daily records are. */
  until?: number;
  /** What he has not claimed in the days before, until he is there to be sent it. */
  left?: Goods[];
  /** The names of that. Earlier versions have none. */
  of?: string[];
}

const calendarFor = (player: Player) =>
  player.keep<Calendar>('calendar', () => ({ today: player.game.now() }));

/** Whose last days are just being settled. */
const settling = new WeakSet<Player>();

/** The moment for which his records of a day or a week are asked: first it is noted what he has left in each day before. */
export function momentFor(player: Player): number {
  const now = player.game.now();
  const calendar = calendarFor(player);
  // Earlier versions have no such end, and may have begun his records anew while he was away.
  calendar.until ??= midnightOf(now, 1);
  if (now < calendar.until) return now;
  if (settling.has(player)) return calendar.until - 1;
  settling.add(player);
  for (; calendar.until <= now; calendar.until = midnightOf(calendar.until, 1))
    noteUnclaimed(player, calendar);
  settling.delete(player);
  return now;
}

function noteUnclaimed(player: Player, calendar: Calendar) {
  if (isResident(player)) return;
  player.game.callHooks('unclaimed', (unclaimed) => {
    for (const [name, terms] of Object.entries(unclaimed(player))) {
      const goods = terms.flatMap((term) => goodsOf(term) ?? []);
      if (!goods.length) continue;
      calendar.left = mergeGoods([...(calendar.left ?? []), ...goods]);
      calendar.of = [...new Set([...(calendar.of ?? []), name])];
    }
  });
}

/** `serverOpenTime` is the midnight before the realm's first start; `hefuTime` is 0 until servers are merged. */
export const calendarOf = (game: GameServer) =>
  game.keep('calendar', () => ({ serverOpenTime: midnightOf(game.now()), hefuTime: 0, today: game.now() }));

/** The day on which the realm opened is 1. */
export const serverDay = (game: GameServer, at = game.now()) =>
  dayNumber(calendarOf(game).serverOpenTime, at + 1);

/** What clients set their clocks by, a little `ahead` where they must not be behind. */
export function timeOf(game: GameServer, ahead = 0) {
  const serverCurrentTime = game.now() + ahead;
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  return { serverCurrentTime, utcOffset: utcOffsetAt(serverCurrentTime), timeZone };
}

export function startCalendar(game: GameServer) {
  calendarOf(game);
  // What a feature throws here stops the realm: it would play on half made.
  for (const start of game.hooks('start')) start(game);
  turnPage(game);
}

function turnPage(game: GameServer) {
  const calendar = calendarOf(game);
  const days = daysBetween(calendar.today, game.now());
  game.clock.at(midnightOf(game.now(), 1), () => turnPage(game));
  if (days <= 0) return;
  calendar.today = game.now();
  game.callHooks('midnight', (midnight) => midnight(game, days));
  // The clients' clocks may be a little behind, and they work out the day for themselves.
  game.broadcast(SC40_GetServerTimeSchema, timeOf(game, 1));
  game.broadcast(SC23_ZeroRefreshTimeSchema);
  for (const player of game.players.values()) wake(player);
  game.turn.mustSave();
}

/** The realm's dates stand in each character's state, where the conditions read them. */
export function stampDates({ game, state }: Player) {
  const { serverOpenTime, hefuTime } = calendarOf(game);
  Object.assign(state, { serverOpenTime, hefuTime });
}

/** Brings a player to the realm's day. */
export function wake(player: Player) {
  const { game } = player;
  stampDates(player);
  momentFor(player);
  const seen = calendarFor(player);
  const { left: reward, of = ['奖励'] } = seen;
  delete seen.left;
  delete seen.of;
  if (reward)
    post(player, { title: '未领的奖励', content: `你没领的${of.join('、')}，过期后会寄到这里。`, reward });
  const days = daysBetween(seen.today, game.now());
  if (days <= 0) return;
  seen.today = game.now();
  setAmounts(player, { everyDayRecharge: 0 });
  game.callHooks('newDay', (newDay) => newDay(player, days));
  player.changed();
}
