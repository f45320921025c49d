import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { SetType } from '../../../core/SetType';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { CombineParticle } from '../../../kv3d/effect/CombineParticle';
import type { Matrix3D } from '../../../kv3d/math/Matrix3D';
import { Vector3D } from '../../../kv3d/math/Vector3D';
import * as UnitFunction from '../../../kv3d/res/UnitFunction';
import { ComponentConst } from '../ComponentConst';
import { EnumMotion, isFallen } from '../EnumMotion';
import type { GameEntity } from '../GameEntity';
import { HeldMesh } from './HeldMesh';
import { hitBoxCovers } from './hitBox';
import { StageSceneBaseChar } from './StageSceneBaseChar';
import { whenRoleReady } from './whenRoleReady';

/** Sockets: the saddle of a mount, the back and the hand of a character. */
const MOUNT_SLOT = 'mountbind';
const WING_SLOT = 'wingbind';
const WEAPON_DEFAULT_SLOT = 'weapon';
const WEAPON_PART = 'weapon';
/** Standing and moving on a mount that the table doesn't know. */
const RIDING = [EnumMotion.IDLE_RIDE, EnumMotion.RUN_RIDE] as const;
/** Map pixels between the feet and the name, until the role has come. */
const TITLE_HEIGHT = 50;
const JUMP = 'jump';
/** Of heights, as they are seen from above at 45 degrees. */
const FORESHORTEN = Math.SQRT1_2;
/** How much of somebody is above his saddle. */
const SITTING = 0.55;
/** How far a mount throws its rider up: his name stays steady. */
const GALLOP = 20;
/** What has less depth is behind the camera. */
const NEAREST = 0.1;

/** The figure of an entity, or of a window: a body with its weapon, its wings and its mount. */
export class StageSceneChar extends StageSceneBaseChar {
  /** The model of the mount that it rides; 0 on foot. */
  mountid: number | string = 0;
  /** Map pixels from its feet up to its name. */
  tittleHeight = TITLE_HEIGHT;

  private _mountChar: StageSceneBaseChar | undefined;
  private _wingDisplay: StageSceneBaseChar | undefined;
  private _wingId = 0;
  private _bikeAction: readonly string[] = RIDING;
  private _optimization = false;
  /** Its body can be drawn: the pictures come some time after the role. */
  private _hasBody = false;
  private _facing = 0;
  /** How high the mount carries it. */
  private _saddle = 0;
  /** False for a blow or a jump, during which the mount is out of sight. */
  private _isSeated = true;

  /** Windows show figures that are no entity. */
  constructor(readonly entity?: GameEntity) {
    super();
  }

  get key(): string {
    return this.entity?.key ?? '';
  }

  // Place

  /** Who stands on the ground: the mount when it rides. */
  private get carrier(): StageSceneBaseChar {
    return this._mountChar ?? this;
  }

  override standOn(place: Place) {
    const { _mountChar: mount } = this;
    if (mount) mount.standOn(place);
    else super.standOn(place);
  }

  set2dPos(mapX: number, mapY: number) {
    this.standOn({ x: mapX, y: mapY });
  }

  override get px(): number {
    return this.carrier.x;
  }
  override set px(value: number) {
    this.carrier.x = value;
  }
  /** How high it is above the ground. */
  override get py(): number {
    return this.carrier.y;
  }
  override set py(value: number) {
    this.carrier.y = value;
  }
  override get pz(): number {
    return this.carrier.z;
  }
  override set pz(value: number) {
    this.carrier.z = value;
  }

  getCurrentPos(): Vector3D {
    const { x, y, z } = this.carrier;
    return new Vector3D(x, y, z);
  }

  /** Degrees: where it looks, with all that belongs to it. */
  get pRotationY(): number {
    return this._facing;
  }
  set pRotationY(degrees: number) {
    if (degrees === this._facing) return;
    this._facing = degrees;
    this.rotationY = degrees;
    if (this._mountChar) this._mountChar.rotationY = degrees;
    if (this._wingDisplay) this._wingDisplay.rotationY = degrees;
  }

  /** Looks at a point of the 3D scene. */
  watch({ x, z }: { x: number; z: number }) {
    const dx = x - this.px;
    const dz = z - this.pz;
    if (dx || dz) this.pRotationY = (Math.atan2(dx, dz) * 180) / Math.PI;
  }

  /** Its size, with all that belongs to it. */
  get pScale(): number {
    return this.scale;
  }
  set pScale(value: number) {
    this.scale = value;
    if (this._mountChar) this._mountChar.scale = value;
    if (this._wingDisplay) this._wingDisplay.scale = value;
    this.setHeadStratumPos();
  }

  /** What has no socket lies around the feet: a rider's on the ground, below his saddle. */
  override getSocket(name: string, target: Matrix3D) {
    super.getSocket(name, target);
    const { _mountChar: mount, skinMesh } = this;
    if (!mount || skinMesh?.boneSocketDic.has(name)) return;
    target.m[12] = mount.x;
    target.m[13] = mount.y;
    target.m[14] = mount.z;
  }

  // Motions

  override play(action: string, completeState = 0, needFollow = true): boolean {
    const mount = this._mountChar;
    if (!mount) return super.play(action, completeState, needFollow);
    const isStanding = action === EnumMotion.STAND;
    const isWalking = !isStanding && /run|walk/.test(action);
    this._isSeated = (isStanding || isWalking) && !action.includes(JUMP);
    mount.visible = this._isSeated && this.visible;
    if (!this._isSeated) super.play(action, completeState, needFollow);
    else super.play(this._bikeAction[isStanding ? 0 : 1]);
    return mount.play(action === EnumMotion.WALK ? EnumMotion.RUN : action, completeState, needFollow);
  }

  /** What it does; when it rides, what its mount does. */
  getCurrentAction(): string {
    return this.carrier.curentAction;
  }

  // Mount

  get isMount(): boolean {
    return !!this._mountChar;
  }

  get mountchar(): StageSceneBaseChar | undefined {
    return this._mountChar;
  }

  /** Mounts, changes the mount, or gets off with 0. Until a mount has come, it goes on as before. */
  setMount(id: number | string): boolean {
    const url = UnitFunction.getRoleUrl(id);
    // One that could not be had is asked for again.
    if (id === this.mountid && (id ? this._mountChar?.skinMesh?.url === url : !this.isMount)) return !!id;
    this.mountid = id;
    if (!id) this.getOff();
    else {
      whenRoleReady(url, () => {
        const isRidden = this._mountChar?.skinMesh?.url === url;
        if (this.mountid === id && !isRidden && !this._hasDestory) this.ride(id, url);
      });
    }
    return !!id;
  }

  private ride(id: number | string, url: string) {
    const { isMoving, isAtEase } = this;
    this._saddle = 0;
    this._bikeAction = Global.model.user.bikeAction[id]?.action ?? RIDING;
    if (!this._mountChar) {
      const mount = new StageSceneBaseChar();
      mount.scale = this.scale;
      mount.standOn(placeOf(this));
      mount.rotationY = this._facing;
      mount.alpha = this.alpha;
      mount.isEnableAnimPlanarShadow = this.isEnableAnimPlanarShadow;
      this._mountChar = mount;
      this.setBind(mount, MOUNT_SLOT);
      this._scene?.addMovieDisplay(mount);
    }
    // Whatever he is at, both do it from now on.
    if (isAtEase) this.play(isMoving ? EnumMotion.RUN : EnumMotion.STAND);
    else this.play(this.curentAction, this._completeState);
    this._mountChar.setRoleUrl(url);
  }

  /** Nothing that a mount would cut short, as a blow, a leap or a harvest. */
  private get isAtEase(): boolean {
    const { curentAction: action } = this;
    const isStanding = !action || action === EnumMotion.STAND || action === this._bikeAction[0];
    return isStanding || (this.isMoving && !action.includes(JUMP));
  }

  private get isMoving(): boolean {
    return /run|walk/.test(this.curentAction) || this.curentAction === this._bikeAction[1];
  }

  private getOff() {
    const mount = this._mountChar;
    if (!mount) return;
    const { isMoving, isAtEase } = this;
    this._mountChar = undefined;
    this.setBind(null);
    this.sceneVisible = true;
    this.y = 0;
    this.standOn(placeOf(mount));
    end(mount);
    this.setHeadStratumPos();
    if (isAtEase) super.play(isMoving ? EnumMotion.RUN : EnumMotion.STAND);
  }

  /** While the mount is out of sight, its rider stands on the ground. */
  override updateBind() {
    super.updateBind();
    this.updateWeapon();
    const mount = this._mountChar;
    if (!mount) return;
    if (!mount.visible) {
      // Its shadow doesn't go with the mount's.
      this.sceneVisible = true;
      this._place.set([mount.x, mount.y, mount.z]);
    } else if (mount.skinMesh && this.y > this._saddle + GALLOP) {
      // In its first frames it may have no bones yet, and no back.
      this._saddle = this.y;
      this.setHeadStratumPos();
    }
  }

  // Wings

  get wing(): StageSceneBaseChar | undefined {
    return this._wingDisplay;
  }

  /** 0 takes them off. */
  setWing(id: number) {
    if (id === this._wingId && this._wingDisplay?.isInRole !== false) return;
    this._wingId = id;
    if (!id) {
      if (this._wingDisplay) end(this._wingDisplay);
      this._wingDisplay = undefined;
      return;
    }
    let wing = this._wingDisplay;
    if (!wing) {
      wing = this._wingDisplay = new StageSceneBaseChar();
      wing.scale = this.scale;
      wing.rotationY = this._facing;
      wing.alpha = this.alpha;
      wing.pauseAnim = isFallen(this.curentAction);
      wing.setBind(this, WING_SLOT);
      this._scene?.addMovieDisplay(wing);
    }
    wing.changeRole(UnitFunction.getRoleUrl(id));
    this.shieldWing();
  }

  /** The player may do without the wings of others on the map; windows show them all the same. */
  shieldWing() {
    const { entity, _wingDisplay: wing } = this;
    if (!wing) return;
    const isOther = !!entity && !entity.isMain;
    const isBlocked = isOther && Global.model.settings.isOn(SetType.keys.BLOCK_OTHER_WING);
    wing.visible = this.visible && this._hasBody && !isBlocked;
  }

  // Weapon

  /** The number of its model; 0 for none. */
  setWeapon(weapon: number) {
    if (weapon > 0) this.setWeaponByAvatar(weapon);
    else this.removePart(WEAPON_PART);
  }

  protected override makeMesh() {
    return new HeldMesh(this);
  }

  /**
   * A weapon grows and fades with whoever holds it. So do its effects grow: in a window, fire would hang below the staff's
   * head.
   */
  private updateWeapon() {
    const items = this._partDic.get(WEAPON_PART);
    if (!items) return;
    for (let i = 0; i < items.length; i++) {
      const item = items[i];
      if (item instanceof CombineParticle) item.growth = this.scale;
      else if (item.scale !== this.scale) item.scale = this.scale;
      if (item instanceof HeldMesh) item.fade();
    }
  }

  override clearMesh() {
    super.clearMesh();
    this.showBody(false);
  }

  setWeaponByAvatar(weapon: number, suffix = '') {
    this.addPart(WEAPON_PART, WEAPON_DEFAULT_SLOT, UnitFunction.getModelUrl(`${weapon}${suffix}`));
  }

  // Seen or not

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    if (this._mountChar) this._mountChar.visible = visible && this._isSeated;
    this.shieldWing();
    this.applyVisible();
  }

  get resultVisible(): boolean {
    return this.visible && !this._optimization;
  }

  /** A weapon waits for the hand that holds it, and wings for the back. */
  private showBody(isReady: boolean) {
    this._hasBody = isReady;
    this.shieldWing();
    this.applyVisible();
  }

  override applyVisible() {
    const visible = this.resultVisible && this._hasBody;
    for (const item of this._partDic.get(WEAPON_PART) ?? []) item.sceneVisible = visible;
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(value: number) {
    super.alpha = value;
    if (this._mountChar) this._mountChar.alpha = value;
    if (this._wingDisplay) this._wingDisplay.alpha = value;
  }

  override set enableAnimPlaranShadow(on: boolean) {
    this.isEnableAnimPlanarShadow = on;
    if (this._mountChar) this._mountChar.isEnableAnimPlanarShadow = on;
  }

  // Coming and going

  override addStage() {
    super.addStage();
    for (const own of [this._mountChar, this._wingDisplay]) if (own) this._scene?.addMovieDisplay(own);
  }

  override removeStage() {
    super.removeStage();
    for (const own of [this._mountChar, this._wingDisplay]) if (own) own._scene?.removeMovieDisplay(own);
  }

  override onMeshLoaded() {
    const { skinMesh } = this;
    whenRoleReady(skinMesh!.url, () => {
      if (this.skinMesh === skinMesh) this.showBody(true);
    });
    this.setHeadStratumPos();
    super.onMeshLoaded();
  }

  /** Puts the name above its head, or above a gate. */
  setHeadStratumPos() {
    const mesh = this.skinMesh;
    if (mesh) {
      const height = mesh.tittleHeight * this.scale;
      this.tittleHeight = this.isMount ? height * SITTING + this._saddle * FORESHORTEN : height;
    }
    this.entity?.getComponent(ComponentConst.HEAD)?.updatePos();
    this.entity?.getComponent(ComponentConst.TITLE)?.updatePos();
  }

  /** Whether it lies under a point of the ground, as the player sees it. A rider is as tall as his mount with him. */
  mouseClik(point: Vector3D): boolean {
    const scene = this._scene;
    if (!scene?.cameraMatrix) return false;
    // Without perspective nobody is behind the camera, however high he flies.
    const hasPerspective = scene.viewMatrx3D.m[11] !== 0;
    const isBehind = hasPerspective && scene.cameraMatrix.transformVector(this.getCurrentPos()).z < NEAREST;
    return !isBehind && hitBoxCovers(this.carrier, scene, point);
  }

  override destory() {
    if (this._hasDestory) return;
    if (this._mountChar) end(this._mountChar);
    if (this._wingDisplay) end(this._wingDisplay);
    this._mountChar = this._wingDisplay = undefined;
    super.destory();
  }
}

function end(character: StageSceneBaseChar) {
  character._scene?.removeMovieDisplay(character);
  character.destory();
}

/** The map pixel that a character stands on. */
function placeOf({ x, z }: StageSceneBaseChar): Place {
  return { x, y: -z / Scene_data.SCALE_Z };
}
