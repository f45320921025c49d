/*
 * Draws a group of meshes with one shared texture, lit by the sun and darkened by the shadow map
 * of their scene. `setModelById` loads a group and adds its prefabs through `setObjUrl`, which
 * wraps each mesh in a display of its own. `update` then draws them all with this display's
 * position and turn, so the wrapped displays need no placing.
 */
import { logProblem } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import { ItemType } from '../../files/GroupFile';
import { programOf } from '../../gl/fixedPrograms';
import { Vector3D } from '../../math/Vector3D';
import { GroupDataManager } from '../../res/GroupDataManager';
import { getModelUrl } from '../../res/UnitFunction';
import { Display3DSprite } from '../display/Display3DSprite';
import { Matrix3D } from '../math/Matrix3D';
import { completeMesh } from '../res/completeMesh';
import { DirectShadowDisplay3DShader } from '../shaders/sunShadow';
import { ShadowModel, type ShadowCaster } from './ShadowModel';

/**
 * With no move and a scale of 1, `updateRotationMatrix` composes a matrix of the rotation alone.
 */
const NO_MOVE = new Vector3D();
const NO_SCALE = new Vector3D(1, 1, 1);

/** Meshes with one picture that cast the sun's shadows and show them. They are not drawn before their scene's first pass. */
export class DirectShadowDisplay3DSprite extends Display3DSprite implements ShadowCaster {
  needScanShadow = true;
  /** They lend their meshes; place and turn are this display's. */
  readonly groupItem: Display3DSprite[] = [];
  private readonly _receiver = programOf(DirectShadowDisplay3DShader);
  private _turn = new Matrix3D().tomat3();

  setModelById(name: string | number) {
    GroupDataManager.getInstance().getGroupData(Scene_data.fileRoot + getModelUrl(name), (group) => {
      for (const { types, objUrl, materialInfoArr } of group?.dataAry ?? []) {
        // The group may arrive after this display was destroyed; meshes added then would never be
        // released.
        if (types !== ItemType.PREFAB_TYPE || this._hasDestory) continue;
        this.setObjUrl(objUrl!);
        // Takes the first material entry that has a url, and the mesh stays in the list even if
        // there is none.
        const picture = materialInfoArr?.find(({ url }) => url)?.url;
        if (picture) this.setPicUrl(picture);
        else logProblem('没有指定贴图', name);
      }
    });
  }

  /** Adds a mesh. */
  override setObjUrl(url: string) {
    const item = new Display3DSprite();
    item.setObjUrl(url);
    this.groupItem.push(item);
  }

  override updateRotationMatrix() {
    const turn = new Matrix3D();
    turn.compose(NO_MOVE, this._rotation, NO_SCALE);
    this._turn = turn.tomat3();
  }

  override update() {
    const { context3D: context, light, vpMatrix } = Scene_data;
    const { _receiver: shader, baseTexture: surface } = this;
    const map = ShadowModel.getInstance().mapOf(this._scene);
    const toMap = ShadowModel.shadowViewMatx3D;
    // Nothing is drawn until the shadow map, its matrix and the texture exist. The program is set
    // last, so a display that is not ready leaves the current one in place.
    if (!map || !toMap || !surface || !context.setProgram(shader.program)) return;
    context.setVpMatrix(shader, vpMatrix);
    context.setVc3fv(shader, 'sunDirect', light.sunDirect);
    context.setVc3fv(shader, 'sunColor', light.sunColor);
    context.setVc3fv(shader, 'ambientColor', light.ambientColor);
    context.setVcMatrix4fv(shader, 'shadowViewMatx3D', toMap.m);
    context.setVcMatrix3fv(shader, 'rotationMatrix3D', this._turn);
    context.setVcMatrix4fv(shader, 'posMatrix3D', this.posMatrix.m);
    context.setRenderTexture(shader, 'fs0', surface.texture, 0);
    // The shadow map needs another texture unit than the picture, as both are sampled in the same
    // draw.
    context.setRenderTexture(shader, 'fs1', map, 1);
    for (const { objData } of this.groupItem) {
      // A mesh that has not loaded yet is skipped, while the others are drawn.
      if (!objData) continue;
      completeMesh(objData);
      this.drawMesh(objData);
    }
  }

  override destory() {
    super.destory();
    // `splice(0)` empties the list as it hands the items over, so a second call finds none to
    // destroy again.
    for (const item of this.groupItem.splice(0)) item.destory();
  }
}
