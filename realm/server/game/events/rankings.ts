import { PropertyType } from '#proto/property';
import { readEntries } from '../../../../src/core/helpers/goods';
import type { TbMainActivity } from '../../../../src/core/tables/TbMainActivity';
import type { TbSubActivity } from '../../../../src/ui/activity/TbSubActivity';
import {
  type Activity,
  type ActivityKind,
  type Played,
  talliesOf,
  type Tally,
} from '../../activities/Activity';
import { subRows } from '../../activities/schedule';
import { propertyOf } from '../../amounts';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { calendarOf } from '../../rules/calendar';
import { post } from '../../rules/post';
import { isResident, residentsOf } from '../../rules/residents';
import { hasScored, scoreOf } from './score';

const LISTED = 20;
/** So many of the realm's own people take part, each with so much for every level of his by the end of a round. */
const RIVALS = { count: 8, perLevel: 6 } as const;

interface Standing {
  readonly player: Player;
  readonly value: number;
}

/** What has passed of the round that runs. */
function shareOf({ player: { game }, row, round }: Activity): number {
  const { until } = row.round(game.now(), calendarOf(game));
  return (game.now() - round) / (until - round);
}

function standings(
  game: GameServer,
  played: readonly Played[],
  valueOf: (tally: Tally) => number,
  share: number,
): Standing[] {
  const rivals = residentsOf(game).slice(0, RIVALS.count);
  return [
    ...rivals.map((player) => ({ player, value: Math.floor(player.common.lv * RIVALS.perLevel * share) })),
    ...played
      .filter(({ player }) => !isResident(player))
      .map(({ player, tally }) => ({ player, value: valueOf(tally) })),
  ]
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value);
}

/** All who take part in the round that runs. */
export function playing({ player: { game }, row, round }: Activity): Played[] {
  return game.look(() =>
    game.characters.flatMap((player) => {
      const tally = talliesOf(player)[row.id];
      return tally?.round === round ? [{ player, tally }] : [];
    }),
  );
}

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

const entryOf = (standing: Standing | undefined, i: number) => ({
  rank: i + 1,
  ...(standing && { ...describePlayer(standing.player), value: String(standing.value) }),
});

/** Each reward is for the places up to its `otherparam`. */
export const rewardFor = (row: TbMainActivity, place: number) =>
  subRows(row.id).find(({ otherparam }) => place <= Number(otherparam));

/** The realm's own people hold their places, but win nothing. */
export function mailReward(
  player: Player,
  row: TbMainActivity,
  sub: TbSubActivity | undefined,
  place: number,
) {
  if (!sub || isResident(player)) return;
  const content = `恭喜您获得第${place}名，请收下奖励。`;
  post(player, { title: row.titleName, content, reward: readEntries(sub.award, sub.awardPar) });
}

/** By points. */
export const scoreRank: ActivityKind = {
  hasEarned: hasScored,
  panel(activity) {
    const all = standings(activity.player.game, playing(activity), scoreOf, shareOf(activity));
    const place = all.findIndex(({ player }) => player === activity.player) + 1;
    return {
      count: scoreOf(activity.tally),
      param: place,
      topThreePlayerRankInfo: all.slice(0, LISTED).map(entryOf),
    };
  },
  ended(game, row, played) {
    standings(game, played, scoreOf, 1).forEach(({ player }, i) =>
      mailReward(player, row, rewardFor(row, i + 1), i + 1),
    );
  },
};

/** Who holds each place: one stays empty when the next in line has not spent what it asks. */
function spenders(game: GameServer, row: TbMainActivity, played: readonly Played[], share: number) {
  const line = standings(game, played, ({ consume }) => consume, share);
  return subRows(row.id).map((sub) =>
    line[0]?.value >= Number(sub.completeConditionPar) ? line.shift() : undefined,
  );
}

export const consumeRank: ActivityKind = {
  allows: () => false,
  panel: (activity) => ({
    count: activity.tally.consume,
    topThreePlayerRankInfo: spenders(
      activity.player.game,
      activity.row,
      playing(activity),
      shareOf(activity),
    ).map(entryOf),
  }),
  ended(game, row, played) {
    spenders(game, row, played, 1).forEach(
      (holder, i) => holder && mailReward(holder.player, row, subRows(row.id)[i], i + 1),
    );
  },
};
