import { logProblem } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import { byteUrl } from '../base/Util';
import { MAX_BONES, SKIN_STRIDE, type RoleMesh } from '../files/RoleFile';
import type { Shader3D } from '../gl/Shader3D';
import type { Material } from '../res/Material';
import { MaterialBaseParam } from '../res/MaterialBaseParam';
import { MaterialManager } from '../res/MaterialManager';
import { ObjData } from '../res/ObjData';
import { MaterialAnimShader } from '../shaders/MaterialAnimShader';
import { invertBindPoses } from './Pose';
import { PoseTexture } from './PoseTexture';

const attributes = [
  { slot: 0, width: 3, offset: 0 },
  { slot: 1, width: 2, offset: 3 },
  { slot: 2, width: 4, offset: 5 },
  { slot: 3, width: 4, offset: 9 },
];

/** One mesh of a role, with its own share of the bones and its own material. */
export class MeshData extends ObjData {
  /** The skeleton's bone behind each slot that the vertices name. */
  readonly boneNewIDAry: Uint16Array;
  /** `SKIN_STRIDE` numbers each, the place first. The same that its buffer keeps. */
  readonly vertices: Float32Array;
  readonly invertBind: Float64Array;
  readonly poses = new PoseTexture();
  readonly particleAry: RoleMesh['particleAry'];
  readonly materialUrl: string;
  /** Absent until it has come, or when it can't be had. */
  material: Material | null = null;
  materialParam: MaterialBaseParam | null = null;
  shader: Shader3D | null = null;
  private _params: RoleMesh['materialParamData'];
  private _loading = false;
  private _destroyed = false;

  constructor(
    file: RoleMesh,
    readonly uid: number,
    sharedBindPoses: Float32Array | null,
  ) {
    super();
    const { vertices, indices, boneNewIDAry } = file.geometry;
    if (boneNewIDAry.length > MAX_BONES) {
      logProblem(`A mesh with ${boneNewIDAry.length} bones; ${MAX_BONES} fit`);
    }
    this.vertices = vertices;
    this._setBuffer([{ data: vertices, stride: SKIN_STRIDE, attributes }], indices);
    this.boneNewIDAry = boneNewIDAry.subarray(0, MAX_BONES);
    this.invertBind = invertBindPoses(sharedBindPoses ?? file.bindPosAry);
    this.particleAry = file.particleAry;
    this.materialUrl = file.materialUrl;
    this._params = file.materialParamData;
  }

  /** Whether all that it is drawn with has come or can't be had. */
  get ready() {
    return !this._loading && (this.material?.ready ?? true) && (this.materialParam?.ready ?? true);
  }

  /** Fetches what it is drawn with and isn't there yet. */
  loadMaterial() {
    this.material?.loadTextures();
    this.materialParam?.loadTextures();
    if (this.material || this._loading) return;
    this._loading = true;
    MaterialManager.getInstance().getMaterialByte(
      Scene_data.fileRoot + byteUrl(this.materialUrl),
      (material) => {
        this._loading = false;
        if (this._destroyed) material?.clearUseNum();
        else if (material) this.setMaterial(material);
      },
    );
  }

  private setMaterial(material: Material) {
    this.material = material;
    this.shader = material.shaderFor(MaterialAnimShader);
    if (!this._params) return;
    this.materialParam = new MaterialBaseParam();
    this.materialParam.setData(material, this._params);
  }

  override destory() {
    super.destory();
    this.poses.destory();
    this._destroyed = true;
    this.materialParam?.destory();
    this.material?.clearUseNum();
    this.material = this.materialParam = this.shader = null;
  }
}
