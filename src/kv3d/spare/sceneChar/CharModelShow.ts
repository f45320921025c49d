import { SceneManager } from '../../scene/SceneManager';
import { CharAction } from '../sceneChar/CharAction';
import { MountChar, SceneBaseChar, type Avatar } from './SceneBaseChar';
import { SceneChar } from './SceneChar';

/** A character that is dressed by ids. */
export class ModelSceneChar extends SceneChar {
  override setWeaponByAvatar(avatar: Avatar, suffix = '') {
    this.addPart(
      SceneChar.WEAPON_PART,
      SceneChar.WEAPON_DEFAULT_SLOT,
      this.getSceneCharWeaponUrl(avatar, suffix),
    );
  }

  setWingByID(id: Avatar) {
    const wings = (this._wingDisplay ??= new SceneBaseChar());
    wings.setBind(this, SceneChar.WING_SLOT);
    wings.setAvatar(id);
    this.bringCompanions();
  }

  setMountById(id: Avatar) {
    const mount = (this.mountChar ??= new MountChar());
    Object.assign(mount, { x: this.px, y: this.py, z: this.pz, rotationY: this.pRotationY });
    mount.setAvatar(id);
    const wasOnFoot = !this.isMount;
    this.isMount = true;
    this.setBind(mount, SceneChar.MOUNT_SLOT);
    // Whatever he is at, both do it from now on.
    if (wasOnFoot) this.play(this.curentAction, this._completeState);
    this.bringCompanions();
  }
}

/** Puts a rider with wings and a weapon into the engine's own scene. */
export class CharModelShow {
  readonly rider = new ModelSceneChar();

  constructor() {
    const { rider } = this;
    rider.setAvatar('zs_nan_1');
    rider.setWingByID(70001);
    rider.setMountById(60001);
    rider.setWeaponByAvatar(500011);
    rider.play(CharAction.STAND_MOUNT);
    SceneManager.getInstance().addMovieDisplay(rider);
  }
}
