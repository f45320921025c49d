import { Scene_data } from '../base/Scene_data';
import type { GpuTexture } from '../gl/GpuTexture';
import { ProgramManager } from '../gl/ProgramManager';
import { ObjData } from '../res/ObjData';
import { BATCH, Display3DShadowShader } from '../shaders/Display3DShadowShader';
import type { Shadow } from './Shadow';

const attributes = [
  { slot: 0, width: 3, offset: 0 },
  { slot: 1, width: 3, offset: 3 },
];

/** Of a square on the ground: position, then texture coordinate. */
const corners = [
  [-1, 0, 1, 0, 0],
  [1, 0, 1, 0, 1],
  [1, 0, -1, 1, 1],
  [-1, 0, -1, 1, 0],
];

/** Round shadows that are drawn together. Moving or hiding one changes a uniform only. */
export class Display3dShadow {
  /** The picture of all shadows; there are none until the game has set it. */
  static texture: GpuTexture | null = null;

  readonly shadowList: Shadow[] = [];
  readonly objData = new ObjData();
  needUpdate = false;
  private _places = new Float32Array(BATCH * 4);

  hasIdle() {
    return this.shadowList.length < BATCH;
  }

  addShadow(shadow: Shadow) {
    this.shadowList.push(shadow);
    shadow.display = this;
    this.applyObjData();
  }

  removeShadow(shadow: Shadow) {
    const index = this.shadowList.indexOf(shadow);
    if (index < 0) return;
    this.shadowList.splice(index, 1);
    this.applyObjData();
    this.stateChage();
  }

  stateChage() {
    this.needUpdate = this.shadowList.some(({ visible }) => visible);
  }

  /** One square for each shadow; its slot says where it lies. */
  private applyObjData() {
    const vertices = this.shadowList.flatMap((_, slot) => corners.flatMap((corner) => [...corner, slot]));
    const indices = this.shadowList.flatMap((_, slot) => [0, 1, 2, 0, 2, 3].map((i) => slot * 4 + i));
    const data = new Float32Array(vertices);
    this.objData._setBuffer([{ data, stride: 6, attributes }], new Uint16Array(indices));
  }

  update() {
    if (!this.needUpdate || !Display3dShadow.texture) return;
    const { context3D, viewMatrx3D, cam3D } = Scene_data;
    const shader = ProgramManager.getInstance().getProgram(Display3DShadowShader.key)!;
    if (!context3D.setProgram(shader.program)) return;
    this.shadowList.forEach(({ visible, data }, slot) => {
      // A hidden one shrinks to a point.
      if (visible) this._places.set(data, slot * 4);
      else this._places.fill(0, slot * 4, slot * 4 + 4);
    });
    context3D.setBlendParticleFactors(0);
    context3D.setVcMatrix4fv(shader, 'viewMatrix3D', viewMatrx3D.m);
    context3D.setVcMatrix4fv(shader, 'camMatrix3D', cam3D.cameraMatrix.m);
    context3D.setVc4fv(shader, 'pos', this._places);
    context3D.setRenderTexture(shader, 's_texture', Display3dShadow.texture, 0);
    this.objData._bufferState!.bind();
    context3D.drawCallL3d(this.objData.treNum);
  }
}
