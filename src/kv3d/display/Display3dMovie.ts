import { BaseEvent } from '../base/EventDispatcher';
import { Scene_data } from '../base/Scene_data';
import type { AnimData } from '../char/AnimData';
import type { MeshData } from '../char/MeshData';
import { MeshDataManager } from '../char/MeshDataManager';
import type { SkinMesh } from '../char/SkinMesh';
import { CombineParticle } from '../effect/CombineParticle';
import { ParticleManager } from '../effect/ParticleManager';
import { ItemType, type GroupFileItem } from '../files/GroupFile';
import type { Shader3D } from '../gl/Shader3D';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import { GroupDataManager, type GroupRes } from '../res/GroupDataManager';
import { AnimPlanarShadowShader, useShadowShader } from '../shaders/planarShadow';
import { batch } from './Batch';
import { Display3DSprite } from './Display3DSprite';
import { ShadowManager, type Shadow } from './ShadowManager';

/** What happens when a clip comes to its end. */
export const CompleteState = {
  LOOP: 0,
  /** Shows the last frame, and reports the end in every frame. */
  HOLD: 1,
  /** Reports the end once and goes back to the default action. */
  BACK: 2,
  /** Shows the last frame and reports nothing. */
  FREE: 3,
} as const;

/** Something that a character carries. */
export type PartItem = CombineParticle | Display3DSprite;

/** Of the poses: the pictures of materials have those below. */
const POSES_UNIT = 7;

const bone = new Matrix3D();
const followed = new Matrix3D();

/** An animated character. It plays the actions of its role and carries weapons and effects on its sockets. */
export class Display3dMovie extends Display3DSprite {
  /** Only the skinned meshes; what the character carries stays. */
  meshVisible = true;
  /** Whether it stands on the stage or near it; found out once a frame, before anything is drawn. */
  inView = true;
  isPauseAnim = false;
  isEnableAnimPlanarShadow = false;
  protected _skinMesh: SkinMesh | null = null;
  protected _animDic: ReadonlyMap<string, AnimData> = new Map();
  protected _defaultAction = 'stand';
  protected _curentAction = '';
  protected _completeState: number = CompleteState.LOOP;
  /**
   * Milliseconds of the action that plays, and of its normalised time. In an object of their own: so many classes share
   * this code that a fraction written to `this` takes memory each time.
   */
  protected readonly _clock = { _actionTime: 0, curActionTime: 0 };
  protected _curentFrame = 0;
  protected _isLoaded = false;
  protected readonly _partDic = new Map<string, PartItem[]>();
  protected readonly _partUrl = new Map<string, string>();
  protected _shadow: Shadow | null = null;
  private _visible = true;
  private _clip: AnimData | null = null;
  private _fileScale = 1;
  private _nextScale = 1;
  private _roleUrl = '';
  private _complete = new BaseEvent(BaseEvent.COMPLETE);

  /** Also hides what the character carries. */
  get visible() {
    return this._visible;
  }
  set visible(value: boolean) {
    this._visible = value;
  }
  get skinMesh() {
    return this._skinMesh;
  }
  get isLoaded() {
    return this._isLoaded;
  }
  /** Whether it shows a role or waits for one; not after that one could not be had. */
  get hasRole() {
    return this._roleUrl !== '';
  }
  get pauseAnim() {
    return this.isPauseAnim;
  }
  set pauseAnim(paused: boolean) {
    this.isPauseAnim = paused;
  }

  // The role

  /** Shows another role; the action goes on. While several are on their way, the last one asked for wins. */
  setRoleUrl(url: string) {
    this.clearMesh();
    this._roleUrl = url;
    MeshDataManager.getInstance().getMeshData(url, (mesh) => {
      if (this._hasDestory || this._roleUrl !== url || this._skinMesh) {
        if (mesh) mesh.useNum--;
      } else if (mesh) this.setMesh(mesh);
      else this._roleUrl = '';
    });
  }

  private setMesh(mesh: SkinMesh) {
    this._skinMesh = mesh;
    this.fileScale = mesh.fileScale;
    if (this._onStage) this.addSkinMeshParticle();
    this._animDic = mesh.animDic;
    this.findClip();
    this._scene?.sortCharacters();
    this.onMeshLoaded();
    this._isLoaded = true;
  }

  clearMesh() {
    this._isLoaded = false;
    this._roleUrl = '';
    this.removeSkinMeshParticle();
    if (this._skinMesh) this._skinMesh.useNum--;
    this._skinMesh = null;
    this._animDic = new Map();
    this._clip = null;
  }

  onMeshLoaded() {
    this.dispatchEvent(this._complete);
  }

  // Actions

  get curentAction() {
    return this._curentAction;
  }
  set curentAction(action: string) {
    this._curentAction = action;
    this.findClip();
  }

  private findClip() {
    this._clip = this._animDic.get(this._curentAction) ?? this._animDic.get(this._defaultAction) ?? null;
  }

  /**
   * Starts an action; the one that plays already just goes on. False when the role doesn't have it:
   * then the default action is shown in its place.
   */
  play(action: string, completeState: number = CompleteState.LOOP, _needFollow = true) {
    if (action === this._curentAction) return false;
    this.startAction(action, completeState);
    return this._animDic.has(action);
  }

  private startAction(action: string, completeState: number) {
    this.curentAction = action;
    this._completeState = completeState;
    this._clock._actionTime = this._clock.curActionTime = 0;
    this.updateFrame(0);
  }

  /** What comes after an action that was to be played once. */
  changeAction(_action: string) {
    this.startAction(this._defaultAction, CompleteState.LOOP);
  }

  /** Moves the clip on by some milliseconds. */
  updateFrame(elapsed: number) {
    if (this.isPauseAnim) return;
    const { _clip: clip, _clock: clock } = this;
    clock._actionTime += elapsed;
    clock.curActionTime += elapsed;
    if (!clip) return;
    this._curentFrame = Math.trunc(clock._actionTime / (Scene_data.frameTime * 2));
    if (this._curentFrame < clip.frameCount) return;
    if (this._completeState === CompleteState.LOOP) {
      // Not simply back to 0: after a pause all characters would move in step.
      const clipTime = clip.frameCount * Scene_data.frameTime * 2;
      // A clip may have no frames at all.
      clock._actionTime = clipTime && clock._actionTime % clipTime;
      this._curentFrame = Math.trunc(clock._actionTime / (Scene_data.frameTime * 2));
      if (clip.inLoop) clock.curActionTime = clock._actionTime;
    } else if (this._completeState === CompleteState.HOLD) {
      this._curentFrame = Math.max(clip.frameCount - 1, 0);
      this.dispatchEvent(this._complete);
    } else if (this._completeState === CompleteState.BACK) {
      this._completeState = CompleteState.LOOP;
      this._curentFrame = 0;
      this.changeAction(this._curentAction);
      this.dispatchEvent(this._complete);
    }
  }

  /** How far the clip has come, from 0 to 1; it goes on growing for one that doesn't go round. */
  get animNormalizerTime() {
    if (!this._clip?.frameCount) return -1;
    return Math.trunc(this._clock.curActionTime / (Scene_data.frameTime * 2)) / this._clip.frameCount;
  }

  /** The frame to show of a clip; one that ran past its end stays at the last. */
  private frameOf(clip: AnimData) {
    return Math.min(this._curentFrame, clip.frameCount - 1);
  }

  // Sockets

  /** Sets a matrix to where a bone stands in the character now; false for a bone without sockets. */
  getFrameMatrix(index: number, target: Matrix3D) {
    return this._clip?.getFrameMatrix(this.frameOf(this._clip), index, target) ?? false;
  }

  /** Where a socket stands in the world before its scale; an unknown one stands where the character does. */
  getSocket(socketName: string, target: Matrix3D) {
    this._getSocket(socketName, target);
    target.append(this.getOrgPosMatrix());
  }

  protected _getSocket(socketName: string, target: Matrix3D) {
    const socket = this._skinMesh?.boneSocketDic.get(socketName);
    if (!socket) {
      target.identity();
      return;
    }
    target.identity();
    // What is held keeps its own size, whatever the character's is.
    target.appendScale(1 / this._scale.x, 1 / this._scale.y, 1 / this._scale.z);
    if (socket.rotationX) target.appendRotation(socket.rotationX, Vector3D.X_AXIS);
    if (socket.rotationY) target.appendRotation(socket.rotationY, Vector3D.Y_AXIS);
    if (socket.rotationZ) target.appendRotation(socket.rotationZ, Vector3D.Z_AXIS);
    target.appendTranslation(socket.x, socket.y, socket.z);
    if (this.getFrameMatrix(socket.index, bone)) target.append(bone);
  }

  // What the character carries

  /** Holds what a group file describes on a socket, in place of what was held under the key. */
  addPart(key: string, socket: string, url: string) {
    if (this._partUrl.get(key) === url) return;
    this.removePart(key);
    const items: PartItem[] = [];
    this._partDic.set(key, items);
    this._partUrl.set(key, url);
    GroupDataManager.getInstance().getGroupData(Scene_data.fileRoot + url, (group) => {
      if (this._partDic.get(key) !== items) return;
      if (group) this.loadPartRes(socket, group, items);
      // So that the same one can be asked for again.
      else this.removePart(key);
    });
  }

  loadPartRes(socket: string, group: GroupRes, items: PartItem[]) {
    if (this._hasDestory) return;
    for (const entry of group.dataAry) {
      const item = this.makePart(socket, entry);
      if (!item) continue;
      if (entry.transform) {
        const { position, rotation, scale } = entry.transform;
        item.setGroup(vector(position), vector(rotation), vector(scale));
      }
      items.push(item);
      if (this._onStage) this.show(item);
    }
    this.applyVisible();
  }

  private makePart(
    socket: string,
    { types, objUrl, materialUrl, materialInfoArr, particleUrl }: GroupFileItem,
  ) {
    if (types === ItemType.SCENE_PARTICLE_TYPE) return this.makeEffect(particleUrl!, socket);
    if (types !== ItemType.PREFAB_TYPE) return null;
    const mesh = this.makeMesh();
    mesh.setObjUrl(objUrl!);
    mesh.setMaterialUrl(materialUrl!, materialInfoArr);
    mesh.dynamic = true;
    mesh.setBind(this, socket);
    return mesh;
  }

  protected makeMesh() {
    return new Display3DSprite();
  }

  private makeEffect(url: string, socket: string) {
    const effect = this.effects.getParticleByte(Scene_data.fileRoot + url, false);
    effect.dynamic = true;
    effect.bindTarget = this;
    effect.bindSocket = socket;
    return effect;
  }

  private get effects() {
    return this._scene?.particleManager ?? ParticleManager.getInstance();
  }

  /** Puts an item into the view that the character stands in. */
  private show(item: PartItem) {
    if (item instanceof CombineParticle) this.effects.addParticle(item);
    else this._scene?.addSpriteDisplay(item);
  }

  /** Takes an item out of the view that lists it, which may no longer be the character's. */
  private hide(item: PartItem) {
    if (item instanceof CombineParticle) item.manager?.removeParticle(item);
    else item._scene?.removeSpriteDisplay(item);
  }

  removePart(key: string) {
    for (const item of this._partDic.get(key) ?? []) {
      this.hide(item);
      item.destory();
    }
    this._partDic.delete(key);
    this._partUrl.delete(key);
  }

  /** Called when something new is carried, which may have to be hidden. */
  applyVisible() {}

  /** Plays the effects that belong to the role's meshes. */
  addSkinMeshParticle() {
    if (!this._skinMesh) return;
    this.removeSkinMeshParticle();
    const effects = this._skinMesh.meshAry.flatMap(({ particleAry }) =>
      particleAry.map(({ url, socketName }) => this.makeEffect(url, socketName)),
    );
    this._partDic.set('mesh', effects);
    for (const effect of effects) this.show(effect);
  }

  removeSkinMeshParticle() {
    this.removePart('mesh');
  }

  override addStage() {
    super.addStage();
    this.addSkinMeshParticle();
    for (const [key, items] of this._partDic) if (key !== 'mesh') items.forEach((item) => this.show(item));
    if (this._shadow) this._shadow.visible = true;
  }

  override removeStage() {
    super.removeStage();
    this.shadow = false;
    for (const items of this._partDic.values()) items.forEach((item) => this.hide(item));
  }

  // Place and size

  override changePos() {
    // Copied as a whole: three fractions as arguments would take memory with each step.
    this._shadow?.data.set(this._place);
  }

  /** The size asked for; the role's own scale comes on top of it. */
  override get scale() {
    return this._nextScale;
  }
  override set scale(value: number) {
    this._nextScale = value;
    super.scale = value * this._fileScale;
  }

  set fileScale(value: number) {
    this._fileScale = value;
    this.scale = this._nextScale;
  }

  /** A round shadow under the feet. */
  set shadow(on: boolean) {
    if (on === (this._shadow !== null)) return;
    if (this._shadow) ShadowManager.getInstance().removeShadow(this._shadow);
    this._shadow = on ? ShadowManager.getInstance().addShadow() : null;
    if (this._shadow) this._shadow.visible = this._onStage;
  }

  fixAstartData(_corner: { x: number; y: number }) {}

  // Drawing

  /** Takes the place of the socket that it follows; its turn and its size stay its own. */
  override updateBind() {
    if (!this.bindTarget) return;
    this.bindTarget.getSocket(this.bindSocket, followed);
    for (let i = 0; i < 3; i++) this._place[i] = followed.m[12 + i]!;
    this.sceneVisible = this.bindTarget.visible;
  }

  /** Settles where it stands in this frame, before anybody asks for its sockets. */
  place() {
    this.updateBind();
    this.updateMatrix();
    this.checkView();
  }

  /** Finds out whether anything of it can be seen on the stage. */
  private checkView() {
    const { m } = Scene_data.vpMatrix;
    const { stageWidth, stageHeight } = Scene_data;
    const p = this.posMatrix.m;
    const x = m[0]! * p[12]! + m[4]! * p[13]! + m[8]! * p[14]! + m[12]!;
    const y = m[1]! * p[12]! + m[5]! * p[13]! + m[9]! * p[14]! + m[13]!;
    // With room for wings, weapons and shadows.
    const room = 200 + (this._skinMesh?.span ?? 0) * this._scale.y;
    // 1 but for a camera with perspective.
    const w = m[3]! * p[12]! + m[7]! * p[13]! + m[11]! * p[14]! + m[15]!;
    this.inView = Math.abs(x) < w * (1 + room / stageWidth) && Math.abs(y) < w * (1 + room / stageHeight);
  }

  override update() {
    if (!this._skinMesh || !this.visible || !this.meshVisible || !this.inView) return;
    const { meshAry } = this._skinMesh;
    for (let i = 0; i < meshAry.length; i++) this.updateMaterialMesh(meshAry[i]!);
  }

  updateMaterialMesh(mesh: MeshData) {
    this.drawSkin(mesh);
  }

  /** Draws one mesh in its pose once everything that belongs to it has come. */
  private drawSkin(mesh: MeshData) {
    const clip = this._clip;
    if (mesh.ready && mesh.material && clip?.frameCount)
      batch.addSkin(this, mesh, clip.boneQPAry[mesh.uid]!, this.frameOf(clip));
  }

  override setLook(mesh: MeshData): Shader3D | null {
    const { material, shader, materialParam } = mesh;
    const context = Scene_data.context3D;
    if (!material || !shader || !context.setProgram(shader.program)) return null;
    context.cullFaceBack(false);
    context.setBlendParticleFactors(material.blendMode);
    this.setSurface(material, shader, materialParam);
    this.setPoses(mesh, shader);
    return shader;
  }

  protected setPoses(mesh: MeshData, shader: Shader3D) {
    const context = Scene_data.context3D;
    if (!context.isWebGL2) return;
    context.setRenderTexture(shader, 'poses', mesh.poses, POSES_UNIT);
    context.setVc1fv(shader, 'poseRows', mesh.poses.rows);
  }

  getIsShadow() {
    return this.isEnableAnimPlanarShadow;
  }
  set enableAnimPlaranShadow(on: boolean) {
    this.isEnableAnimPlanarShadow = on;
  }

  /** Riders and wings cast a shadow when those do who carry them. */
  isRenderAnimPlanarShadow() {
    return this.bindTarget?.getIsShadow() || this.isEnableAnimPlanarShadow;
  }

  override isShadowCaster() {
    const seen = this.visible && this.meshVisible && this.inView && this._skinMesh !== null;
    return seen && this.isRenderAnimPlanarShadow();
  }

  override renderShadow() {
    const { meshAry } = this._skinMesh!;
    for (let i = 0; i < meshAry.length; i++) this.drawSkin(meshAry[i]!);
  }

  override setShadowLook(mesh: MeshData): Shader3D | null {
    const shader = AnimPlanarShadowShader.getInst();
    if (!useShadowShader(shader)) return null;
    this.setPoses(mesh, shader);
    return shader;
  }

  override destory() {
    super.destory();
    this.clearMesh();
    this.shadow = false;
    for (const key of this._partDic.keys()) this.removePart(key);
  }
}

function vector({ x, y, z }: { x: number; y: number; z: number }) {
  return new Vector3D(x, y, z);
}
