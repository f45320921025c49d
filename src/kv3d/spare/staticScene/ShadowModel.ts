import { Scene_data } from '../../base/Scene_data';
import type { Display3D } from '../../display/Display3D';
import { programOf } from '../../gl/fixedPrograms';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import type { ObjData } from '../../res/ObjData';
import type { SceneManager } from '../../scene/SceneManager';
import type { Display3DSprite } from '../display/Display3DSprite';
import { FBO } from '../gl/FBO';
import { BaseShadowShader } from '../shaders/sunShadow';

/** Half of the box around the focus within which shadows are cast, as the sun sees it. */
const box = { side: 500, depth: 600 };
/** Where no mesh is, the map says: as far as can be. */
const WHITE = 1;

/** A static display whose meshes cast shadows. */
export interface ShadowCaster extends Display3D {
  readonly needScanShadow: boolean;
  readonly groupItem: readonly Display3DSprite[];
}

const casts = (display: Display3D): display is ShadowCaster =>
  'needScanShadow' in display && !!display.needScanShadow;

let instance: ShadowModel | undefined;

/** Draws a scene's shadow map: how far its meshes are from the sun. Call it in the scene's turn, before the scene. */
export class ShadowModel {
  /** From the world to the shadow map, from 0 to 1 on each axis; absent before the first pass. */
  static shadowViewMatx3D: Matrix3D | null = null;

  sunRotationX = -90;
  readonly sunRotationY = 45;
  private _visible = true;
  private readonly _maps = new WeakMap<SceneManager, FBO>();
  /** The pass has a camera of its own, and leaves the scene's alone. */
  private readonly _sunView = new Matrix3D();

  static getInstance() {
    return (instance ??= new ShadowModel());
  }

  /** Switched off, the maps stay as they are. */
  setShowdowVisible(visible: boolean) {
    this._visible = visible;
    console.log('开关阴影', visible);
  }

  /** Nothing before the scene's first pass. */
  mapOf(scene: SceneManager | null) {
    return scene && this._maps.get(scene);
  }

  getFBO() {
    return new FBO(1024, 1024);
  }

  updateDepth(scene: SceneManager) {
    const map = this._maps.get(scene) ?? this.getFBO();
    this._maps.set(scene, map);
    if (!this._visible) return;
    this.placeSun();
    map.begin(WHITE);
    for (const { objData, posMatrix } of scene.displaySpriteList) this.drawTempSprite(objData, posMatrix);
    for (const display of scene.displayList) {
      if (casts(display))
        for (const { objData } of display.groupItem) this.drawTempSprite(objData, display.posMatrix);
    }
    map.end();
    this.makeUseShadowView();
  }

  private placeSun() {
    const { focus3D, light } = Scene_data;
    const view = this._sunView;
    view.identity();
    view.prependRotation(this.sunRotationX, Vector3D.X_AXIS);
    view.prependRotation(this.sunRotationY, Vector3D.Y_AXIS);
    // The sun looks along its own z.
    for (let i = 0; i < 3; i++) light.sunDirect[i] = -view.m[i * 4 + 2]!;
    view.prependTranslation(-focus3D.x, 0, -focus3D.z);
    view.appendScale(1 / box.side, 1 / box.side, 1 / box.depth);
  }

  drawTempSprite(mesh: ObjData | null, transform: Matrix3D) {
    const context = Scene_data.context3D;
    const shader = programOf(BaseShadowShader);
    if (!mesh?._bufferState || !context.setProgram(shader.program)) return;
    context.setVcMatrix4fv(shader, 'vpMatrix3D', this._sunView.m);
    context.setVcMatrix4fv(shader, 'posMatrix3D', transform.m);
    mesh._bufferState.bind();
    context.drawCallL3d(mesh.treNum);
  }

  private makeUseShadowView() {
    const view = (ShadowModel.shadowViewMatx3D ??= new Matrix3D());
    this._sunView.copyTo(view);
    view.appendTranslation(1, 1, 1);
    view.appendScale(0.5, 0.5, 0.5);
  }
}
