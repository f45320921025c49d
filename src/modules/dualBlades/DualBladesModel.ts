/*
 * Holds the player's blade position and answers questions about levels and steps from two keyed
 * tables. The proxy writes the position; stepAt and stepAfter work on whichever position they are
 * given.
 */
import type { ShenBingData } from '#proto/shenbing';
import { type LadderPosition, nextPosition, stepKey } from '../../core/helpers/ladderKeys';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { dualBladesTables, type DualBladesVo } from './tables';

export class DualBladesModel extends readLater(dualBladesTables) {
  static get instance(): DualBladesModel {
    return single(DualBladesModel);
  }

  /** The player's own position; known once the window has asked. */
  dualBlasdesInfo: ShenBingData | undefined;

  dualbladesName(level: number): string {
    return this.dualbladescontent[level]?.name ?? '';
  }

  stepAt(position: LadderPosition): DualBladesVo | undefined {
    return this.dualblades[stepKey(position)];
  }

  /** Nothing at the top. */
  stepAfter(position: LadderPosition): DualBladesVo | undefined {
    // The level's star count goes along, or 0 if the level has no row.
    return this.stepAt(nextPosition(position, this.dualbladescontent[position.level]?.advanced ?? 0));
  }
}
