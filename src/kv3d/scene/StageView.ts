import { Scene_data } from '../base/Scene_data';
import * as TimeUtil from '../base/TimeUtil';
import * as Engine from '../Engine';
import type { Host } from '../Host';
import { CanvasPostionModel, SCENE_2D_ROTATION_45 } from '../math/CanvasPostionModel';
import { getCamView } from '../math/MathClass';
import { RadialBlur } from './RadialBlur';
import { SceneManager } from './SceneManager';

/**
 * A 3D view among the nodes of the 2D stage. Its place on the stage moves all that it shows:
 * the ground point of a map pixel is drawn at that pixel plus x and y.
 */
export class StageView {
  x = 0;
  y = 0;
  readonly tscene: SceneManager;
  /** Lies over the scene and all that the host has drawn below it. */
  readonly blur = new RadialBlur();

  /** The first view starts the engine. */
  constructor(private _host: Host) {
    Engine.init(_host);
    this.tscene = new SceneManager();
    this.tscene.ready = true;
  }

  /** Draws one frame. The host calls this at the view's turn among its nodes, and then takes its GL state back. */
  renderSubmit() {
    const { context3D, focus3D, cam3D } = Scene_data;
    const { stageWidth, stageHeight } = this._host;
    if (stageWidth !== Scene_data.stageWidth || stageHeight !== Scene_data.stageHeight) {
      Engine.resetSize(stageWidth, stageHeight);
    }
    TimeUtil.update();
    focus3D.rotationX = -SCENE_2D_ROTATION_45;
    focus3D.rotationY = 0;
    cam3D.distance = 250;
    const position = CanvasPostionModel.getInstance();
    position.tureMoveV2d.x = this.x + cam3D.offset.x;
    position.tureMoveV2d.y = this.y + cam3D.offset.y;
    position.resetSize();
    getCamView(cam3D, focus3D);

    const canDraw = context3D.begin();
    this.tscene.upFrame(canDraw);
    if (!canDraw) return;
    this.blur.draw();
    context3D.end();
  }
}
