import { GlView } from '../kit/display/GlView';
import { sendPicture } from '../kit/stage/sendPicture';
import { stage } from '../kit/stage/Stage';
import type { Host } from '../kv3d/Host';
import { StageView } from '../kv3d/scene/StageView';
import { Trace } from './Trace';

const host: Host = {
  get gl() {
    return GlView.gl;
  },
  get stageWidth() {
    return stage.width;
  },
  get stageHeight() {
    return stage.height;
  },
  sendPicture,
  log: (text) => Trace.warn(text),
};

/**
 * A 3D view among the nodes of the stage, with a scene of its own (`tscene`). Its own x and y move what it shows;
 * those of its parents do not.
 */
export class BaseStage3dSprite extends GlView {
  private readonly _stageView: StageView;

  constructor() {
    const view = new StageView(host);
    super(() => {
      view.x = this.x;
      view.y = this.y;
      view.renderSubmit();
    });
    this._stageView = view;
  }

  get tscene() {
    return this._stageView.tscene;
  }

  /** Smears the view, and the nodes below it, away from a point of the stage: see `RadialBlur`. */
  blur(x: number, y: number, strength: number, time: number) {
    this._stageView.blur.start(x, y, strength, time);
  }

  /** Takes its characters out; effects go on. */
  onExit() {
    this.tscene.clearScene();
  }
}
