/*
 * Sends labels up from a node along a bent path, fades them and destroys them. A label goes from
 * the rise to the fade to its removal, and membership in one shared set decides whether the next
 * step still applies. Leaving the stage cuts this short, and the owner is told once the set is
 * empty.
 */
import { ColorUtils } from '../../core/ColorUtils';
import type { Label } from '../../kit/display/Label';
import type { Node } from '../../kit/display/Node';
import { Tween } from '../../kit/time/Tween';
import { curveThrough, placeOn } from './curve';

export interface RiseOptions {
  /** Swells once at the start. */
  useZoom?: boolean;
  /** Seconds of the way up, before it fades. */
  duration?: number;
  /**
   * Pixels to the right as well as up: with 80 the curve ends 80 right of its start and 80 above
   * it.
   */
  moveHeight?: number;
  fontSize?: number;
}

/** The labels that rise from one node. */
export class UIRiseAnimationVo {
  private readonly _labels = new Set<Label>();

  /** `emptied` runs when the last label is gone. */
  constructor(
    readonly target: Node,
    private readonly emptied: (vo: UIRiseAnimationVo) => void,
  ) {}

  addAndPlayGoUpTxt(
    label: Label,
    { useZoom = false, duration = 1, moveHeight = 60, fontSize = 14 }: RiseOptions = {},
  ) {
    const { target } = this;
    Object.assign(label, { alpha: 1, color: ColorUtils.GREEN_TEXT, fontSize, valign: 'middle' });
    label.size(target.width, 15).pos(target.x, target.y);
    target.parent?.addChild(label);
    this._labels.add(label);
    label.once('undisplay', this, this.drop, [label]);

    const from = { x: label.x, y: label.y };
    const curve = curveThrough(
      from,
      { x: from.x + 10, y: from.y - 30 },
      { x: from.x + moveHeight, y: from.y - moveHeight },
    );
    // Tweened apart from the label, so stopping the label's tweens does not reach it; the update
    // must stop it itself.
    const way = { share: 0 };
    Tween.seconds(way, { share: 1 }, duration, {
      // Its window may close while it rises.
      onUpdate: () => (this._labels.has(label) ? placeOn(curve, way.share, label) : Tween.stopAll(way)),
      onComplete: () => this.fade(label),
    });
    if (useZoom) Tween.seconds(label, { scale: 1.5 }, 0.125, { repeat: 1, yoyo: true });
  }

  private fade(label: Label) {
    if (!this._labels.has(label)) return;
    Tween.seconds(label, { y: label.y - 20, alpha: 0 }, 0.5, { onComplete: () => this.drop(label) });
  }

  private drop(label: Label) {
    // Both the end of the fade and leaving the stage lead here; only the first call finds the
    // label and goes on.
    if (!this._labels.delete(label)) return;
    Tween.stopAll(label);
    label.destroy();
    if (!this._labels.size) this.emptied(this);
  }
}
