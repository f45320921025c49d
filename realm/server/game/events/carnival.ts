import { GameEnum } from '../../../../src/core/GameEnum';
import { CarnivalTab } from '../../../../src/modules/carnivalTarget/terms';
import { ID_DUAL_BLADES } from '../../../../src/modules/dualBlades/terms';
import { Activity, type ActivityKind, type Goal } from '../../activities/Activity';
import { isOpen } from '../../rules/systems';
import { blades } from '../dualBlades';
import { rowOf as goddessOf } from '../pet/goddess';

function targetsReached({ player }: Activity): number {
  const isTarget = ({ row }: Activity) =>
    row.panelType === GameEnum.OPEN_CARNIVAL_TARGET && row.tabType === CarnivalTab.TARGETS;
  return Activity.allOf(player)
    .filter(isTarget)
    .flatMap((target) => target.subs.filter((sub) => target.taken(sub) || target.isReached(sub))).length;
}

export const carnivalGoals: Record<string, Goal> = {
  carnivalTargets: (activity, [count]) => [targetsReached(activity), Number(count)],
  reachPower: ({ player }, [power]) => [player.state.power, Number(power)],
  /** The id of a row of her table. */
  reachGoddess: ({ player }, [id]) => [goddessOf(player).id, Number(id)],
  reachBladeOrder: ({ player }, [order]) => [
    isOpen(player, ID_DUAL_BLADES) ? (blades.at(player)?.lv ?? 0) : 0,
    Number(order),
  ],
};

/** The client's bar reads `totalRecharge`. */
export const carnivalProgress: ActivityKind = {
  panel: (activity) => ({ totalRecharge: targetsReached(activity) }),
};
