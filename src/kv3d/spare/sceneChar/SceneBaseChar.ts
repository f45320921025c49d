import { defaultProbeLight } from '../../base/defaultProbeLight';
import { Scene_data } from '../../base/Scene_data';
import type { Shader3D } from '../../gl/Shader3D';
import { Vector3D } from '../../math/Vector3D';
import { getModelUrl, getRoleUrl } from '../../res/UnitFunction';
import { Display3dMovie } from '../display/Display3dMovie';
import { LightProbeManager } from '../staticScene/LightProbeManager';

/** The probes' light is taken so far above the feet. */
const PROBE_HEIGHT = 10;
const point = new Vector3D();
const coefficients = new Float32Array(27);

export type Avatar = number | string;

/** A character of the engine's own scenes, known by the id of its role. The game has its own kind. */
export class SceneBaseChar extends Display3dMovie {
  protected _avatar: Avatar = -1;
  private _probeLight: Vector3D[] | undefined;

  setAvatar(avatar: Avatar) {
    // A file that could not be had is asked for again.
    if (avatar === this._avatar && this.hasRole) return;
    this.setRoleUrl(this.getSceneCharAvatarUrl(avatar));
    this._avatar = avatar;
  }

  getSceneCharAvatarUrl(avatar: Avatar) {
    return getRoleUrl(avatar);
  }

  getSceneCharWeaponUrl(weapon: Avatar, suffix = '') {
    return getModelUrl(`${weapon}${suffix}`);
  }

  /** Riders and wings also turn with whoever carries them. */
  override updateBind() {
    super.updateBind();
    if (this.bindTarget instanceof Display3dMovie) this._rotation.y = this.bindTarget.rotationY;
  }

  override update() {
    if (this._shadow && this._shadow.visible !== this.visible) this._shadow.visible = this.visible;
    if (!this.visible) return;
    if (this.lightProbe) {
      point.setTo(this.x, this.y + PROBE_HEIGHT, this.z);
      this.resultSHVec = LightProbeManager.getInstance().getData(
        point,
        (this._probeLight ??= defaultProbeLight()),
      );
    }
    super.update();
  }

  /** Each stands in a light of its own. */
  override looksLike(other: SceneBaseChar) {
    return !this.lightProbe && !other.lightProbe && super.looksLike(other);
  }

  protected override setCam(shader: Shader3D) {
    super.setCam(shader);
    // Only a material that is lit by probes has it; from the next frame on, they are asked.
    if (!shader.getWebGLUniformLocation('sh')) return;
    this.lightProbe = true;
    this.resultSHVec!.forEach(({ x, y, z }, i) => {
      coefficients[i * 3] = x;
      coefficients[i * 3 + 1] = y;
      coefficients[i * 3 + 2] = z;
    });
    Scene_data.context3D.setVc3fv(shader, 'sh', coefficients);
  }
}

/** What a `SceneChar` rides. */
export class MountChar extends SceneBaseChar {}
