import type { Place } from '../../../core/helpers/tiles';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import type { MeshData } from '../../../kv3d/char/MeshData';
import { roleActions } from '../../../kv3d/char/readRole';
import { Display3dMovie } from '../../../kv3d/display/Display3dMovie';
import type { Shader3D } from '../../../kv3d/gl/Shader3D';
import { EnumMotion } from '../EnumMotion';
import { AlphaShader } from './AlphaShader';
import { whenRoleReady } from './whenRoleReady';

// Some role files name their standing action otherwise.
roleActions.rename = (name) => (name === 'idle' ? EnumMotion.STAND : name);

/** Milliseconds of a motion that the role lacks. */
const NO_MOTION = 200;
const FRAMES_PER_SECOND = 30;
/** Source alpha over what is there. */
export const BLEND_ALPHA = -1;

/** A character that can fade. Mounts and wings are just this. */
export class StageSceneBaseChar extends Display3dMovie {
  /** What its colours and its alpha are multiplied by. */
  readonly changeColor = new Float32Array([1, 1, 1, 1]);
  private _nextRole = '';

  get alpha(): number {
    return this.changeColor[3];
  }
  set alpha(value: number) {
    this.changeColor.fill(1)[3] = value;
    this.translucent = value < 1;
  }

  /** Shows another role. Until that can be drawn it keeps its looks. */
  changeRole(url: string) {
    this._nextRole = url;
    if (!this.skinMesh) {
      this.setRoleUrl(url);
      return;
    }
    const isWanted = () => this._nextRole === url && !this._hasDestory;
    whenRoleReady(
      url,
      () => isWanted() && this.setRoleUrl(url),
      () => isWanted() && (this._nextRole = ''),
    );
  }

  /** Whether it shows the role that it was to change to, or waits for it. One that could not be had is asked for again. */
  get isInRole(): boolean {
    return this.hasRole && !!this._nextRole;
  }

  /** Places it on a map pixel. Its matrix follows with the frame, as the scene places all its characters then. */
  standOn(place: Place) {
    this._place[0] = place.x;
    this._place[2] = -place.y * Scene_data.SCALE_Z;
    this.changePos();
  }

  /** What is hidden by something throws no shadow onto it, nor does what it carries. */
  override isShadowCaster() {
    return !this.translucent && super.isShadowCaster();
  }

  override getIsShadow() {
    return !this.translucent && super.getIsShadow();
  }

  hasAnimation(motion: string): boolean {
    return this._animDic.has(motion);
  }

  /** Milliseconds. */
  getAnimationTotalDuration(motion: string): number {
    const clip = this._animDic.get(motion);
    return clip ? Math.trunc((clip.frameCount * 1000) / FRAMES_PER_SECOND) : NO_MOTION;
  }

  private get isTinted() {
    const colour = this.changeColor;
    return colour[0] !== 1 || colour[1] !== 1 || colour[2] !== 1 || colour[3] !== 1;
  }

  override looksLike(other: StageSceneBaseChar): boolean {
    const { changeColor: a } = this;
    const { changeColor: b } = other;
    return a[0] === b[0] && a[1] === b[1] && a[2] === b[2] && a[3] === b[3];
  }

  override setLook(mesh: MeshData): Shader3D | null {
    if (!this.isTinted) return super.setLook(mesh);
    const { material, materialParam } = mesh;
    const shader = AlphaShader.getInst();
    const context = Scene_data.context3D;
    if (!material) return null;
    // It is compiled beside the running frames. Until then he doesn't fade, but he is there.
    if (!context.setProgram(shader.program)) return super.setLook(mesh);
    context.cullFaceBack(false);
    context.setBlendParticleFactors(BLEND_ALPHA);
    this.setCam(shader);
    this.setPoses(mesh, shader);
    for (let i = 0; i < material.texList.length; i++) {
      const item = material.texList[i];
      if (!item.isMain) continue;
      const { texture } = materialParam?.replacement(item) ?? item;
      context.setRenderTexture(shader, 'alphatexture', texture, 0);
    }
    context.setVc4fv(shader, 'alphadata', this.changeColor);
    return shader;
  }
}
