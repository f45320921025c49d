/*
 * Measures how far a player has come in the carnival. A goal turns an activity and the text
 * parameters of its row into a pair, what he has and what is needed. Kills and spending are read
 * from the tally of the progress event, the rest from the player's present state, and the progress
 * panel shows the same count of targets that `carnivalTargets` uses.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { CarnivalTab } from '../../../../src/modules/carnivalTarget/terms';
import { ID_DUAL_BLADES } from '../../../../src/modules/dualBlades/terms';
import { MainId } from '../../../../src/ui/activity/terms';
import { Activity, type ActivityKind, CARNIVAL_KILLS, type Goal } from '../../activities/Activity';
import { isOpen } from '../../rules/systems';
import { blades } from '../dualBlades';
import { rowOf as goddessOf } from '../pet/goddess';

function targetsReached({ player }: Activity): number {
  const isTarget = ({ row }: Activity) =>
    row.panelType === GameEnum.OPEN_CARNIVAL_TARGET && row.tabType === CarnivalTab.TARGETS;
  // A target whose reward is taken counts on even if its goal no longer holds, and one both taken
  // and reached counts once.
  return Activity.allOf(player)
    .filter(isTarget)
    .flatMap((target) => target.subs.filter((sub) => target.taken(sub) || target.isReached(sub))).length;
}

/** The milestones run from the first day on, so they know what was done before a target opened. */
const sinceOpening = ({ player }: Activity) => Activity.of(player, MainId.CARNIVAL_PROGRESS)?.tally;

export const carnivalGoals: Record<string, Goal> = {
  [CARNIVAL_KILLS]: (activity, [count]) => [sinceOpening(activity)?.kills ?? 0, Number(count)],
  carnivalConsume: (activity, [gold]) => [sinceOpening(activity)?.consume ?? 0, Number(gold)],
  carnivalTargets: (activity, [count]) => [targetsReached(activity), Number(count)],
  reachPower: ({ player }, [power]) => [player.state.power, Number(power)],
  /** The id of a row of her table. */
  reachGoddess: ({ player }, [id]) => [goddessOf(player).id, Number(id)],
  // Until the system is open, or while he has no blades, his order counts as 0.
  reachBladeOrder: ({ player }, [order]) => [
    isOpen(player, ID_DUAL_BLADES) ? (blades.at(player)?.lv ?? 0) : 0,
    Number(order),
  ],
};

/** The client's bar reads `totalRecharge`. */
export const carnivalProgress: ActivityKind = {
  panel: (activity) => ({ totalRecharge: targetsReached(activity) }),
};
