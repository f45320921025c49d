// Two events that keep a list of the lucky: the nightly koi, and the signs of the zodiac that bosses drop.
import { midnightOf } from '../../../../src/core/helpers/days';
import { ID_RARE_BOSS } from '../../../../src/modules/battleBoss/terms';
import type { ActivityKind, Played } from '../../activities/Activity';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { drawByWeight } from '../../rules/draws';
import { post } from '../../rules/post';
import { residentsOf } from '../../rules/residents';
import { describePlayer, playing } from './rankings';

const KEPT = 20;
const FIRST_RECORDS = 5;
/** In gold: what the koi wins at least, and for each who takes part. */
const POOL = { least: 288, each: 20 } as const;
const ZODIAC_SIGN = /^E91(0[1-9]|1[0-2])$/;

function remember<T>(records: T[], record: T) {
  records.unshift(record);
  records.splice(KEPT);
}

/** A record has the midnight at which the day of its draw began. The first ones lie before the day that is asked for. */
const koiRecords = (game: GameServer, today = game.now()) =>
  game.keep('koiRecords', () =>
    residentsOf(game)
      .slice(0, FIRST_RECORDS)
      .map((player, i) => ({
        ...describePlayer(player),
        value: POOL.least + POOL.each * (i + 1),
        time: midnightOf(today, -1 - i),
      })),
  );

const entrants = (played: readonly Played[]) => played.filter(({ tally }) => tally.recharge > 0);
const poolOf = (count: number) => POOL.least + POOL.each * count;

/** Who has topped up on a day takes part in its draw. */
export const newYearKoi: ActivityKind = {
  panel(activity) {
    const { length } = entrants(playing(activity));
    return {
      count: poolOf(length),
      totalConsumeGold: length,
      topThreePlayerRankInfo: koiRecords(activity.player.game).map((one) => ({
        ...one,
        value: String(one.value),
      })),
    };
  },
  ended(game, row, played) {
    const lots = entrants(played).map((entrant) => ({ ...entrant, weight: 1 }));
    const winner = lots.length ? drawByWeight(game, lots) : undefined;
    if (!winner) return;
    const count = poolOf(lots.length);
    remember(koiRecords(game, winner.tally.round), {
      ...describePlayer(winner.player),
      value: count,
      time: winner.tally.round,
    });
    post(winner.player, {
      title: row.titleName,
      content: '恭喜你成为锦鲤，独得奖池！',
      reward: [{ of: 'gold', count }],
    });
  },
};

const zodiacRecords = (game: GameServer) =>
  game.keep('zodiacRecords', () =>
    residentsOf(game)
      .slice(-FIRST_RECORDS)
      .map(({ common }, i) => ({ name: common.name, id: `E910${2 * i + 1}` })),
  );

export const befallZodiac: ActivityKind = {
  leadsTo: ID_RARE_BOSS,
  panel: ({ player }) => ({ topThreePlayerRankInfo: zodiacRecords(player.game) }),
};

export function looted({ game, common }: Player, itemIds: readonly string[]) {
  for (const id of itemIds)
    if (ZODIAC_SIGN.test(id)) remember(zodiacRecords(game), { name: common.name, id });
}
