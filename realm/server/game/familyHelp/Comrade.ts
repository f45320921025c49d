import type { Fighter } from '../../combat/Fighter';
import { Monster } from '../../combat/Monster';
import { fighterOf } from '../../combat/PlayerFighter';
import { ResidentFighter } from '../../combat/ResidentFighter';
import type { Player } from '../../Player';
import type { SceneMap } from '../../scene/SceneMap';
import type { HelpRequest } from './HelpRequest';

/** One of the realm's own people who answers a guild member's call. What he takes from a boss counts for the asker. */
export class Comrade extends ResidentFighter {
  protected override readonly isBystander = true;

  constructor(
    resident: Player,
    map: SceneMap,
    readonly request: HelpRequest,
  ) {
    const { asker } = request;
    const { x, y } = fighterOf(asker).sprite;
    const level = Math.min(resident.common.lv, asker.common.lv);
    super(resident, map, [x, y], level, { group: request.guildId });
  }

  /** He helps who fights, and fights for nobody who only looks on. */
  helpsAgainst(foe: Fighter): boolean {
    const { isAskerThere, asker } = this.request;
    return isAskerThere && foe instanceof Monster && foe.ledger.has(asker);
  }
}
