// Events that rank all characters by how they stand, and pay the places by mail.
import { RankingTypeEnum } from '#proto/base';
import { AttInfoVo, powerOf } from '../../../src/core/attributes/AttributeModel';
import type { TbMainActivity } from '../../../src/core/tables/TbMainActivity';
import { dragonGear } from '../../../src/modules/dragonEquip/terms';
import { AT_RANK_SYSTEM } from '../../../src/modules/newAtRank/terms';
import { Activity, type ActivityKind, type Played, talliesOf } from '../activities/Activity';
import { subRows } from '../activities/schedule';
import type { Feature } from '../feature';
import type { GameServer } from '../GameServer';
import { outfitOf } from '../items/raiseWorn';
import type { Player } from '../Player';
import { reachedAt } from '../rules/rankings';
import { isOpen } from '../rules/systems';
import { table } from '../tables';
import { entryOf, mailReward, playing, rank, rewardFor } from './events/rankings';

const LISTED = 10;
/** The event whose places go by dragon power. */
const DRAGON_CONTEST = 'dragonPlaces';

const dragonPower = (player: Player): number =>
  powerOf(dragonGear(outfitOf(player)).propertys, table('unlike_serverConfig_3', AttInfoVo));

/** Only those who have what the first place's row asks. */
const standings = (game: GameServer, row: TbMainActivity, played: readonly Played[]) =>
  rank(game, row, played, Number(subRows(row.id)[0].completeConditionPar));

const contest = (measure: (one: Played) => number): ActivityKind => ({
  allows: () => false,
  measure,
  panel(activity) {
    const { player, row, tally } = activity;
    const ranked = standings(player.game, row, playing(activity));
    return {
      count: measure({ player, tally }),
      param: ranked.findIndex((one) => one.player === player) + 1,
      topThreePlayerRankInfo: ranked.slice(0, LISTED).map(entryOf),
    };
  },
  ended(game, row, played) {
    standings(game, row, played).forEach(({ player }, i) => {
      if (isOpen(player, AT_RANK_SYSTEM)) mailReward(player, row, rewardFor(row, i + 1), i + 1);
    });
  },
});

export const activityKinds: Feature['activityKinds'] = {
  levelContest: contest(({ player }) => player.common.lv),
  powerContest: contest(({ player }) => player.state.power),
  dragonContest: contest(({ player }) => dragonPower(player)),
  bossContest: contest(({ tally }) => tally.own.bosses ?? 0),
  /** The page reads `count` as the claims that were made. */
  contestTargets: {
    allows: ({ player }) => isOpen(player, AT_RANK_SYSTEM),
    sub: (activity, sub) => ({ count: activity.taken(sub) }),
  },
};

export const activityGoals: Feature['activityGoals'] = {
  reachDragonPower: ({ player }, [power]) => [dragonPower(player), Number(power)],
};

export const rankings: Feature['rankings'] = {
  /** Its page shows this ranking: whoever is on it has the place that is paid. */
  [RankingTypeEnum.DRAGONFIGHT](player) {
    const contest = Activity.of(player, DRAGON_CONTEST);
    if (!contest || talliesOf(player)[DRAGON_CONTEST]?.round !== contest.round) return 0;
    const counter = dragonPower(player);
    if (counter < Number(contest.subs[0].completeConditionPar)) return 0;
    // Of equals, the contest pays who got there first, in whichever round.
    return { counter, value: -reachedAt(player, DRAGON_CONTEST) };
  },
};
