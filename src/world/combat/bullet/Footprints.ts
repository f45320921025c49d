/*
 * Leaves an effect at each `STRIDE` along a bullet's way, measured straight from the last mark, so
 * that the rest of a stride counts towards the next call.
 */
import type { Place } from '../../../core/helpers/tiles';
import { SkillDisplayUtils } from '../display/SkillDisplayUtils';

/** Map pixels. */
const STRIDE = 70;

/** The effects that a bullet leaves along its way. */
export class Footprints {
  private _last: Place;

  constructor(
    private readonly _effect: string,
    { x, y }: Place,
  ) {
    this._last = { x, y };
  }

  follow(bullet: Place) {
    const from = this._last;
    const dx = bullet.x - from.x;
    const dy = bullet.y - from.y;
    const distance = Math.sqrt(dx * dx + dy * dy);
    if (distance <= STRIDE) return;
    // A frame of 170 pixels marks 70 and 140; 30 are left over.
    for (let at = STRIDE; at <= distance; at += STRIDE) {
      this._last = { x: from.x + (dx * at) / distance, y: from.y + (dy * at) / distance };
      SkillDisplayUtils.addSceneEffectById(this._effect, this._last);
    }
  }
}
