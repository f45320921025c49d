/*
 * Ranks those who take part in an event, shows the standings while it runs and mails the rewards
 * when it ends. `rank` sorts by the measure of the event's own kind; the score ranking hands out
 * places straight from that order, while the spending ranking first passes it through `spenders`,
 * which may leave places empty. Panel and mail use the same ordering functions, so they follow the
 * same rules.
 */
import { PropertyType } from '#proto/property';
import { readEntries } from '../../../../src/core/helpers/goods';
import type { TbMainActivity } from '../../../../src/core/tables/TbMainActivity';
import type { TbSubActivity } from '../../../../src/ui/activity/TbSubActivity';
import { EventPoints } from '../../../content/tables/eventGifts';
import { type Activity, type ActivityKind, type Played, playedIn } from '../../activities/Activity';
import { subRows } from '../../activities/schedule';
import { propertyOf } from '../../amounts';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { post } from '../../rules/post';
import { reachedAt } from '../../rules/rankings';
import { hasScored, scoreOf } from './score';

const LISTED = 20;
interface Standing {
  readonly player: Player;
  readonly value: number;
}

/** The best first, of those who have so much by the event's own measure. */
export function rank(
  game: GameServer,
  row: TbMainActivity,
  played: readonly Played[],
  least = 1,
): Standing[] {
  // Only a row whose kind has a `measure` may be ranked, as neither lookup is checked. The
  // function is called on its own, so it must not rely on `this`. Equal values are ordered by
  // `reachedAt`, the lower first.
  const measure = game.named('activityKinds', row.completeCondition)!.measure!;
  return game.look(() =>
    played
      .map((one) => ({ player: one.player, value: measure(one) }))
      .filter(({ value }) => value >= least)
      .sort((a, b) => b.value - a.value || reachedAt(a.player, row.id) - reachedAt(b.player, row.id)),
  );
}

/** All who take part in the round that runs. */
export const playing = ({ player: { game }, row, round }: Activity): Played[] =>
  playedIn(game, row, (one) => one === round);

export function describePlayer(player: Player) {
  const looks = [PropertyType.avatorWeaponId, PropertyType.avatorBodyId, PropertyType.avatorWingId];
  const { sex, vocation } = player.data;
  return {
    id: player.id,
    name: player.common.name,
    sex,
    vocation,
    avatarId: looks.map((type) => propertyOf(player, type)).join(),
  };
}

/**
 * An empty place still gives an entry, with its rank alone.
 */
export const entryOf = (standing: Standing | undefined, i: number) => ({
  rank: i + 1,
  ...(standing && { ...describePlayer(standing.player), value: String(standing.value) }),
});

/** Each reward is for the places up to its `otherparam`. */
export const rewardFor = (row: TbMainActivity, place: number) =>
  subRows(row.id).find(({ otherparam }) => place <= Number(otherparam));

export function mailReward(
  player: Player,
  row: TbMainActivity,
  sub: TbSubActivity | undefined,
  place: number,
) {
  // A place beyond the last reward has no row, and gets no mail.
  if (!sub) return;
  const content = `恭喜你获得第${place}名，请收下奖励。`;
  post(player, { title: row.titleName, content, reward: readEntries(sub.award, sub.awardPar) });
}

const byScore = (game: GameServer, row: TbMainActivity, played: readonly Played[]) =>
  rank(game, row, played, EventPoints.toBeRanked);

/** By points. */
export const scoreRank: ActivityKind = {
  hasEarned: hasScored,
  measure: ({ tally }) => scoreOf(tally),
  panel(activity) {
    const all = byScore(activity.player.game, activity.row, playing(activity));
    // The place is sought in the whole ranking, not just among those listed, so it can be 35 while
    // 20 are shown. Whoever is not ranked gets -1 + 1 = 0.
    const place = all.findIndex(({ player }) => player === activity.player) + 1;
    return {
      count: scoreOf(activity.tally),
      param: place,
      topThreePlayerRankInfo: all.slice(0, LISTED).map(entryOf),
    };
  },
  ended(game, row, played) {
    // The first row that reaches the place wins, so rows must ascend: with `otherparam` 1, 3 and
    // 10, place 2 takes the second reward and place 11 none.
    byScore(game, row, played).forEach(({ player }, i) =>
      mailReward(player, row, rewardFor(row, i + 1), i + 1),
    );
  },
};

/** Who holds each place: one stays empty when the next in line has not spent what it asks. */
function spenders(game: GameServer, row: TbMainActivity, played: readonly Played[]) {
  // If the places ask 1000, 500 and 100, and two players spent 800 and 600, the first place stays
  // empty, 800 takes the second and 600 the third. Once the line is empty, the comparison with
  // undefined is false and the remaining places stay empty too.
  const line = rank(game, row, played);
  return subRows(row.id).map((sub) =>
    line[0]?.value >= Number(sub.completeConditionPar) ? line.shift() : undefined,
  );
}

export const consumeRank: ActivityKind = {
  allows: () => false,
  measure: ({ tally }) => tally.consume,
  panel: (activity) => ({
    count: activity.tally.consume,
    topThreePlayerRankInfo: spenders(activity.player.game, activity.row, playing(activity)).map(entryOf),
  }),
  ended(game, row, played) {
    // Empty places are skipped but keep their index, so the holder of the second place gets the
    // second reward even when nobody is first.
    spenders(game, row, played).forEach(
      (holder, i) => holder && mailReward(holder.player, row, subRows(row.id)[i], i + 1),
    );
  },
};
