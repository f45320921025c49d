import { Scene_data } from '../../base/Scene_data';
import { Vector3D } from '../../math/Vector3D';
import { DirectShadowDisplay3DSprite } from '../../spare/staticScene/DirectShadowDisplay3DSprite';
import { ShadowModel } from '../../spare/staticScene/ShadowModel';
import { Reeds } from './Reeds';
import { Sky } from './Sky';
import type { Show, Viewer } from './Viewer';

/** Buildings that cast the sun's shadows on a square, under a sky, behind six reeds. */
export class SunShow implements Show {
  readonly reeds = Object.assign(new Reeds(), { z: -170 });
  private readonly _buildings: DirectShadowDisplay3DSprite[];

  constructor(private readonly _viewer: Viewer) {
    const stand = (name: string, x: number, z: number) => {
      const sprite = Object.assign(new DirectShadowDisplay3DSprite(), { x, z });
      sprite.setModelById(`scene/${name}`);
      _viewer.scene.addDisplay(sprite);
      return sprite;
    };
    _viewer.scene.addDisplay(new Sky());
    stand('paving', -320, -320).needScanShadow = false;
    this._buildings = [
      stand('tower', 60, -20),
      stand('house', -110, 20),
      stand('house', 220, 40),
      stand('tree', -220, -40),
    ];
    _viewer.scene.addDisplay(this.reeds);
    _viewer.lookAt(0, 60, 0, { distance: 620, down: 18 });
    // A shadow takes only a tenth of the sun's light, so nearly all light is the sun's.
    Scene_data.light.setData(Vector3D.Y_AXIS, new Vector3D(1.5, 1.45, 1.35), new Vector3D(0.2, 0.22, 0.26));
    ShadowModel.getInstance().sunRotationX = -35;
  }

  set castsShadows(on: boolean) {
    for (const building of this._buildings) building.needScanShadow = on;
  }

  drawFirst() {
    ShadowModel.getInstance().updateDepth(this._viewer.scene);
  }
}
