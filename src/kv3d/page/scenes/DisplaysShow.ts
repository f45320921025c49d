/*
 * Shows three simple displays under one light and turns the camera around them. The triangle and
 * the house are drawn by the scene, while the tower is kept out of it and is resized and drawn by
 * hand once the scene is done. The house fetches its model when it is made and skips its drawing
 * until everything has arrived. The light, focus and context belong to the shared `Scene_data`, so
 * what is set here holds for the whole engine.
 */
import { Scene_data } from '../../base/Scene_data';
import { Display3DSprite } from '../../display/Display3DSprite';
import { programOf } from '../../gl/fixedPrograms';
import { Vector3D } from '../../math/Vector3D';
import { GroupDataManager } from '../../res/GroupDataManager';
import { getModelUrl } from '../../res/UnitFunction';
import { BaseDiplay3dSprite } from '../../spare/display/BaseDiplay3dSprite';
import { Display3DUISprite } from '../../spare/display/Display3DUISprite';
import { placeWith } from '../../spare/gl/placeWith';
import { BuildShader } from '../../spare/shaders/simpleShaders';
import type { Show, Viewer } from './Viewer';

const TINT = [1.5, 0.3, 0.1, 1];
/** Degrees in a millisecond. */
const CIRCLING = 0.02;

/** A house that takes only its picture from its material. */
class TintedHouse extends Display3DSprite {
  constructor() {
    super();
    GroupDataManager.getInstance().getGroupData(Scene_data.fileRoot + getModelUrl('scene/house'), (group) => {
      const [item] = group?.dataAry ?? [];
      // A group that is missing or empty leaves the house without a mesh, and so undrawn.
      if (!item) return;
      this.setObjUrl(item.objUrl!);
      this.setMaterialUrl(item.materialUrl!);
    });
  }

  override update() {
    const context = Scene_data.context3D;
    const shader = programOf(BuildShader);
    // Checked on each frame, since mesh and material arrive separately and at any time after the
    // constructor.
    if (!this.objData || !this.material?.ready || !placeWith(shader, this.posMatrix)) return;
    context.setVc4fv(shader, 'testconst', TINT);
    context.setRenderTexture(shader, 's_texture', this.material.texList[0]!.texture, 0);
    this.drawMesh(this.objData);
  }
}

/** The simple displays. The camera circles around two of them; the tower has its own, and stands still. */
export class DisplaysShow implements Show {
  readonly triangle = Object.assign(new BaseDiplay3dSprite(), { x: -140, z: -40 });
  readonly house = Object.assign(new TintedHouse(), { x: 50 });
  readonly tower = Object.assign(new Display3DUISprite(), { x: -250, y: -100 });

  constructor(viewer: Viewer) {
    viewer.scene.addDisplay(this.triangle);
    viewer.scene.addDisplay(this.house);
    viewer.lookAt(0, 0, 0, { distance: 600 });
    this.tower.loadRes('scene/lone_tower');
    Scene_data.light.setData(
      new Vector3D(-0.5, 0.6, -0.6),
      new Vector3D(0.8, 0.8, 0.7),
      new Vector3D(0.45, 0.45, 0.5),
    );
  }

  step(elapsed: number) {
    // A frame of 50 ms turns it by 1 degree, and a full circle takes 18 seconds.
    Scene_data.focus3D.rotationY += elapsed * CIRCLING;
  }

  drawLast() {
    this.tower.resize();
    this.tower.update();
  }
}
