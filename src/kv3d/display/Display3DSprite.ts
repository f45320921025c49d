import { defaultProbeLight } from '../base/defaultProbeLight';
import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import * as TimeUtil from '../base/TimeUtil';
import { byteUrl } from '../base/Util';
import type { BindTarget } from '../effect/CombineParticle';
import type { MaterialParam } from '../files/arrays';
import { TexType } from '../files/MaterialFile';
import type { Shader3D } from '../gl/Shader3D';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import type { Material } from '../res/Material';
import { MaterialBaseParam } from '../res/MaterialBaseParam';
import { MaterialManager } from '../res/MaterialManager';
import type { ObjData } from '../res/ObjData';
import { ObjDataManager } from '../res/ObjDataManager';
import { PictureAt } from '../res/PictureSlot';
import type { TexItem } from '../res/TexItem';
import { MaterialShader } from '../shaders/MaterialShader';
import { PlanarShadowShader, useShadowShader } from '../shaders/planarShadow';
import { batch } from './Batch';
import { Display3D } from './Display3D';

const NOWHERE = new Vector3D();
const UNSCALED = new Vector3D(1, 1, 1);

/** A static mesh with a material. It can follow a socket of somebody else: a weapon in a hand. */
export class Display3DSprite extends Display3D {
  /** When the material's clock began. */
  time = 0;
  /** Belongs to something that moves, and is not drawn while it is invisible. */
  dynamic = false;
  /** Drawn after the others, which show through it. */
  translucent = false;
  objurl = '';
  objData: ObjData | null = null;
  material: Material | null = null;
  materialParam: MaterialBaseParam | null = null;
  materialUrl = '';
  bindTarget: BindTarget | null = null;
  bindSocket = '';
  /** The light from all around, as nine coefficients; there once `lightProbe` has been switched on. */
  resultSHVec: readonly Vector3D[] | null = null;
  protected _shader: Shader3D | null = null;
  private _lightMap: PictureAt | null = null;
  private _bindMatrix = new Matrix3D();
  private _groupMatrix: Matrix3D | null = null;
  /** Its turn alone: a normal grows with nothing. */
  private _groupTurn: Matrix3D | null = null;
  /** The turn alone, for materials that light normals. */
  private _rotationData: Float32Array | null = null;
  private _lightProbe = false;

  get lightProbe() {
    return this._lightProbe;
  }
  set lightProbe(on: boolean) {
    this._lightProbe = on;
    if (on) this.resultSHVec ??= defaultProbeLight();
  }

  setObjUrl(url: string) {
    this.objurl = url;
    ObjDataManager.getInstance().getObjData(Scene_data.fileRoot + url, (mesh) => {
      if (this._hasDestory || this.objurl !== url) {
        mesh?.clearUseNum();
        return;
      }
      if (this.objData) this.objData.useNum--;
      this.objData = mesh;
    });
  }

  setMaterialUrl(url: string, params: readonly MaterialParam[] | null = null) {
    const full = Scene_data.fileRoot + byteUrl(url);
    this.materialUrl = full;
    MaterialManager.getInstance().getMaterialByte(full, (material) => {
      if (this._hasDestory || this.materialUrl !== full) material?.clearUseNum();
      else if (material) this.setMaterial(material, params);
    });
  }

  private setMaterial(material: Material, params: readonly MaterialParam[] | null) {
    this.dropMaterial();
    this.material = material;
    this._shader = material.shaderFor(MaterialShader);
    this.translucent = !material.writeZbuffer;
    if (material.usePbr || material.directLight) {
      this._rotationData = new Float32Array(9);
      this.updateRotationMatrix();
    }
    if (!params) return;
    this.materialParam = new MaterialBaseParam();
    this.materialParam.setData(material, params);
  }

  private dropMaterial() {
    if (this.material) this.material.useNum--;
    this.materialParam?.destory();
    this.material = this.materialParam = this._shader = this._rotationData = null;
  }

  setLightMapUrl(url: string) {
    if (!url) return;
    this._lightMap?.destory();
    this._lightMap = new PictureAt(url);
  }

  get lightMapTextureRes() {
    return this._lightMap?.textureRes ?? null;
  }
  get lightMapTexture() {
    return this.lightMapTextureRes?.texture ?? null;
  }

  override update() {
    if (this.dynamic && !this.sceneVisible) return;
    if (this.bindTarget && !(this.bindTarget.visible && this.bindTarget.inView)) return;
    this.updateMaterial();
  }

  protected updateMaterial() {
    const { material, objData, _shader: shader } = this;
    if (!material?.ready || !objData || !shader || this.materialParam?.ready === false) return;
    this.updateBind();
    batch.add(this, objData);
  }

  looksLike(other: Display3DSprite) {
    return this.material === other.material && this.isPlain && other.isPlain;
  }

  /** Whether it shows its material as it is. */
  protected get isPlain() {
    return !this.materialParam && !this._rotationData && !this._lightMap && !this.time;
  }

  setLook(_mesh: ObjData): Shader3D | null {
    const { material, _shader: shader } = this;
    const context = Scene_data.context3D;
    if (!material || !shader || !context.setProgram(shader.program)) return null;
    context.setBlendParticleFactors(material.blendMode);
    context.cullFaceBack(material.backCull);
    context.setWriteDepth(material.writeZbuffer);
    this.setSurface(material, shader, this.materialParam);
    if (this._rotationData) context.setVcMatrix3fv(shader, 'rotationMatrix3D', this._rotationData);
    return shader;
  }

  /** Sends camera, constants, pictures and light. */
  protected setSurface(material: Material, shader: Shader3D, param: MaterialBaseParam | null) {
    this.setCam(shader);
    this.setMaterialVc(material, shader, param);
    this.setMaterialTexture(material, shader, param);
    this.setDirectLight(material, shader);
  }

  setShadowLook(_mesh: ObjData): Shader3D | null {
    const shader = PlanarShadowShader.getInst();
    return useShadowShader(shader) ? shader : null;
  }

  protected drawMesh({ _bufferState, treNum }: ObjData) {
    if (!_bufferState || !treNum) return;
    _bufferState.bind();
    Scene_data.context3D.drawCallL3d(treNum);
  }

  /** Draws the shadow on the ground when the one whose socket it follows casts one. */
  renderShadow() {
    if (!this.objData || !this.material || !this.isShadowCaster()) return;
    this.updateBind();
    batch.add(this, this.objData);
  }

  isShadowCaster() {
    const target = this.bindTarget;
    return target !== null && target.visible && target.inView && target.getIsShadow();
  }

  protected setCam(shader: Shader3D) {
    Scene_data.context3D.setVpMatrix(shader, Scene_data.vpMatrix);
  }

  protected setDirectLight(material: Material, shader: Shader3D) {
    if (!material.directLight) return;
    const { context3D, light } = Scene_data;
    context3D.setVc3fv(shader, 'ambientColor', light.ambientColor);
    context3D.setVc3fv(shader, 'sunDirect', light.sunDirect);
    context3D.setVc3fv(shader, 'sunColor', light.sunColor);
  }

  /** Brings the material's constants up to date and sends them, unless the program has them already. */
  protected setMaterialVc(material: Material, shader: Shader3D, param: MaterialBaseParam | null = null) {
    if (material.fcNum <= 0) return;
    // The time of the frame, so that all who draw with the material in it share one upload.
    const time = material.hasTime ? (TimeUtil.time - this.time) % 100000 : 0;
    const { x, y, z } = Scene_data.cam3D;
    material.update(time * 0.001);
    material.updateCam(x / 100, y / 100, z / 100);
    param?.update();
    Scene_data.context3D.setConstants(shader, material);
    param?.revert();
  }

  protected setMaterialTexture(material: Material, shader: Shader3D, param: MaterialBaseParam | null = null) {
    const context = Scene_data.context3D;
    const { texList } = material;
    for (let i = 0; i < texList.length; i++) {
      const item = texList[i]!;
      const { name, id, type } = item;
      if (type !== TexType.CUBEMAP || param?.replacement(item))
        context.setRenderTexture(shader, name, this.textureOf(item, param), id);
      else if (!material.useDynamicIBL) context.setRenderTextureCube(shader, name, skyFor(material), id);
    }
  }

  /** What a slot shows on this display, but for the sky. */
  protected textureOf(item: TexItem, param: MaterialBaseParam | null) {
    const own = param?.replacement(item);
    if (own) return own.texture;
    if (item.type === TexType.LIGHTMAP) return this.lightMapTexture;
    return item.type === TexType.LTUMAP ? Scene_data.pubLut : item.texture;
  }

  /** Follows a socket of somebody, or nobody any more. */
  setBind(target: BindTarget | null, socket = '') {
    this.bindTarget = target;
    this.bindSocket = socket;
  }

  /** Places it inside a group; this counts only while it follows a socket. */
  setGroup(pos: Vector3D, rotation: Vector3D, scale: Vector3D) {
    this._groupMatrix ??= new Matrix3D();
    this._groupMatrix.compose(pos, rotation, scale);
    this._groupTurn ??= new Matrix3D();
    this._groupTurn.compose(NOWHERE, rotation, UNSCALED);
  }

  /** Takes up the place and the turn of the socket that it follows. */
  updateBind() {
    if (!this.bindTarget) return;
    const { posMatrix, _bindMatrix: bind } = this;
    this.bindTarget.getSocket(this.bindSocket, bind);
    const place = this._place;
    for (let i = 0; i < 3; i++) place[i] = bind.m[12 + i]!;
    bind.identityPostion();
    const { x, y, z } = scaleWorld;
    // Written in place: as arguments, so many fractions would take memory in each frame.
    const { m } = posMatrix;
    posMatrix.identity();
    if (this._groupMatrix) posMatrix.append(this._groupMatrix);
    // Behind that: the parts of a group grow away from each other as they grow.
    for (let row = 0; row < 16; row += 4) {
      m[row]! *= this._scale.x * x;
      m[row + 1]! *= this._scale.y * y;
      m[row + 2]! *= this._scale.z * z;
    }
    posMatrix.append(bind);
    m[12]! += place[0]! * x;
    m[13]! += place[1]! * y;
    m[14]! += place[2]! * z;
    if (!this._rotationData) return;
    if (this._groupTurn) bind.prepend(this._groupTurn);
    bind.getRotaion(this._rotationData);
  }

  override updateRotationMatrix() {
    if (!this._rotationData) return;
    const turn = new Matrix3D();
    turn.appendRotation(this._rotation.x, Vector3D.X_AXIS);
    turn.appendRotation(this._rotation.y, Vector3D.Y_AXIS);
    turn.appendRotation(this._rotation.z, Vector3D.Z_AXIS);
    turn.getRotaion(this._rotationData);
  }

  override destory() {
    super.destory();
    if (this.objData) this.objData.useNum--;
    this.dropMaterial();
    this._lightMap?.destory();
    this.objData = this._lightMap = null;
    this.bindTarget = this._groupMatrix = this._groupTurn = null;
  }
}

/** The rougher a surface, the more blurred the sky in it. */
export const skyFor = ({ roughness }: Material) => Scene_data.skyCubeMap?.[Math.floor(roughness * 5)] ?? null;
