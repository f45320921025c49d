import { Scene_data } from '../base/Scene_data';
import { Vector2D } from './Vector2D';

/** How far the camera looks down, in degrees. */
export const SCENE_2D_ROTATION_45 = 45;

let instance: CanvasPostionModel | undefined;

/** Where the view that draws next stands on the stage. */
export class CanvasPostionModel {
  tureMoveV2d = new Vector2D();

  static getInstance() {
    return (instance ??= new CanvasPostionModel());
  }

  /** Looks at the map point that the view shows in the middle of the stage. */
  resetSize() {
    const { stageWidth, stageHeight, SCALE_Z, focus3D } = Scene_data;
    focus3D.x = stageWidth / 2 - this.tureMoveV2d.x;
    focus3D.z = (this.tureMoveV2d.y - stageHeight / 2) * SCALE_Z;
  }
}
