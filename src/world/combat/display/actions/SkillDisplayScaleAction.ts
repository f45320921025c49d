/*
 * Multiplies the scale of the chosen entities, starts a timer that finishes the entry, and divides
 * by the same factor in destory.
 */
import { timer } from '../../../../kit/time/Timer';
import type { GameEntity } from '../../../entity/GameEntity';
import { numberOf } from '../displayInfo';
import { SkillDisplayActionBase } from './SkillDisplayActionBase';

/** Makes entities larger or smaller for a while. Parameters: 0–2 whom, 3 the factor, 4 milliseconds. */
export class SkillDisplayScaleAction extends SkillDisplayActionBase {
  /**
   * A missing, zero or unreadable factor becomes 1, so the later division is never by 0.
   */
  private readonly _factor = numberOf(this.model.pars[3]) || 1;
  private _entities: readonly GameEntity[] = [];

  begin() {
    this._entities = this.choose();
    // Multiplied, not set, so other changes of scale survive: 2 becomes 3 at factor 1.5, then 2
    // again.
    for (const { positionComponent } of this._entities) positionComponent.scale *= this._factor;
    timer.once(numberOf(this.model.pars[4]), this, this.finish);
  }

  protected override destory() {
    for (const entity of this._entities) {
      if (!entity.isDestroy()) entity.positionComponent.scale /= this._factor;
    }
    this._entities = [];
  }
}
