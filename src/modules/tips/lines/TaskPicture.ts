import { Global } from '../../../core/Global';
import { Image } from '../../../kit/display/Image';
import { stage } from '../../../kit/stage/Stage';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';
import { layers } from '../../../ui/layers';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { UiModel } from '../../../ui/UiModel';

/** Stage pixels from the bottom edge to its middle, and milliseconds. */
const RAISED = 400;
const FADE = 1000;
/** Milliseconds between two looks whether it may appear. */
const LOOK = 300;

type Params = readonly [name: string, delay: number];

/** A picture that the main task shows over everything, and that fades after so many milliseconds. */
export class TaskPicture extends UIBase<Image, Params> {
  constructor() {
    super(layers.layTopContainer);
  }

  /** The same step often opens a system, too. But a chapter's title comes at its beginning, not after its first fight. */
  override show(params: Params) {
    Turns.take(this, () => super.show(params), { isExpected: true });
  }

  protected override initMdr() {
    this._view = Object.assign(new Image(), { mouseEnabled: false, centerX: 0, anchorY: 0.5 });
    stage.on('resize', this, this.place);
  }

  private place() {
    this._view.y = stage.height - RAISED;
  }

  protected override opened([name]: Params) {
    const image = this._view;
    this.place();
    Tween.stopAll(image);
    image.skin = `${Global.uiModulesPath}task/${name}.png`;
    image.alpha = 0;
    timer.loop(LOOK, this, this.appear);
  }

  /**
   * What the last chapter's reward has raised is told first: its numbers stand in the same place. Over a window it would
   * only cross what the player reads there.
   */
  private appear() {
    const image = this._view;
    if (UIManager.isOccupied && !Global.isRest) {
      if (image.alpha) this.hide();
      return;
    }
    if (image.alpha || UiModel.isGrowthTold) return;
    image.alpha = 1;
    Tween.to(image, { alpha: 0 }, FADE, { delay: this._params![1], onComplete: () => this.hide() });
  }

  override hide() {
    timer.clear(this, this.appear);
    super.hide();
  }
}
