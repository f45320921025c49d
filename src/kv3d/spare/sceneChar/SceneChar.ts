import { Scene_data } from '../../base/Scene_data';
import { CompleteState } from '../../display/Display3dMovie';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { SceneManager } from '../../scene/SceneManager';
import { randomByItem } from '../base/Util';
import { LineDisplaySprite } from '../display/LineDisplaySprite';
import { math3DWorldtoDisplay2DPos as onStage } from '../math/MathUtil';
import { TestTriangle } from '../math/TestTriangle';
import { CharAction } from '../sceneChar/CharAction';
import type { Avatar, SceneBaseChar } from '../sceneChar/SceneBaseChar';
import { PlayingSkills } from '../skill/PlayingSkills';
import type { Skill } from '../skill/Skill';
import { StageOverride2dSkillManager } from '../skill/StageOverride2dSkillManager';
import { WalkingChar } from './WalkingChar';

/** The hit box's twelve triangles, by its corners. */
// prettier-ignore
const triIndex = [
  [0, 1, 2], [0, 2, 3], [4, 5, 6], [4, 6, 7], [0, 4, 5], [0, 5, 1],
  [1, 5, 6], [1, 6, 2], [2, 6, 7], [2, 7, 3], [3, 7, 4], [3, 4, 0],
] as const;
/** Stage pixels around the feet that count while there is no role. */
const NEAR = 20;
const TEST_WEAPONS = [500001, 500002];
const followUps: Record<string, string | undefined> = {
  [CharAction.ATTACK_01]: CharAction.ATTACK_010,
  [CharAction.ATTACK_02]: CharAction.ATTACK_020,
};

/** A character of the engine's own scenes: it walks, rides, wears wings and a weapon, plays skills, and can be picked. */
export class SceneChar extends WalkingChar {
  static readonly WEAPON_PART = 'weapon';
  static readonly WEAPON_DEFAULT_SLOT = 'weapon';
  static readonly WING_SLOT = 'wingbind';
  static readonly MOUNT_SLOT = 'mountbind';

  isBoss = false;
  /** How high above the feet its name stands. */
  tittleHeight = 50;
  /** The skill that it played last. */
  skillVo: Skill | null = null;
  showHitBox = false;
  protected _wingDisplay: SceneBaseChar | null = null;
  private _optimization = false;
  private _hitBoxLines: LineDisplaySprite | null = null;

  constructor() {
    super();
    this.shadow = true;
  }

  override getSceneCharAvatarUrl(avatar: Avatar) {
    if (avatar === 0) throw new Error('衣服为getSceneCharAvatarUrl');
    return super.getSceneCharAvatarUrl(avatar);
  }

  /** It tells nobody. */
  override onMeshLoaded() {
    this.tittleHeight = this._skinMesh!.tittleHeight;
    this.dropHitBoxLines();
  }

  // ---------------------------------------------------------------- actions

  /** While it casts, it neither walks nor stands. A mount plays the action, and its rider sits accordingly. */
  override play(action: string, completeState: number = CompleteState.LOOP, needFollow = true) {
    const isGait = action === CharAction.WALK || action === CharAction.STANAD;
    if (this.isSinging && isGait) return true;
    const state = this.isSinging ? CompleteState.LOOP : completeState;
    const mount = this.isMount && this.mountChar;
    if (!mount) return super.play(action, state, needFollow);
    if (action === CharAction.WALK) super.play(CharAction.WALK_MOUNT);
    else super.play(action === CharAction.JUMP ? CharAction.JUMP : CharAction.STAND_MOUNT);
    this.showCompanions();
    return mount.play(action, state, needFollow);
  }

  override changeAction(action: string) {
    const next = followUps[action];
    if (next) this.play(next, CompleteState.BACK);
    else super.changeAction(action);
  }

  /** In the scene that it stands in. */
  playSkill(skill: Skill) {
    const scene = this._scene ?? SceneManager.getInstance();
    const { skillManager: skills } = scene;
    this._walkPath = null;
    (skills instanceof PlayingSkills ? skills : new StageOverride2dSkillManager(scene)).playSkill(skill);
    this.skillVo = skill;
  }

  msgSpellStop() {
    this.isSinging = false;
    if (this.stopSkill()) this.play(this._defaultAction);
  }

  /** A skill that has ended may be somebody else's by now. */
  private stopSkill() {
    const skill = this.skillVo;
    this.skillVo = null;
    if (skill?.active === this) skill.removeSkillForce();
    return !!skill;
  }

  // ---------------------------------------------------------------- what it wears and rides

  /** Takes the weapon away for 0 and less. Giving one is `setWeaponByAvatar`'s business. */
  setWeapon(num: number) {
    if (num <= 0) this.removePart(SceneChar.WEAPON_PART);
  }

  setWeaponByAvatar(_avatar: Avatar, _suffix = '') {}

  /** One more in its hand, with every call. */
  addTestWeapon() {
    const url = this.getSceneCharWeaponUrl(randomByItem(TEST_WEAPONS)!);
    this.addPart(`test${Math.random()}`, SceneChar.WEAPON_DEFAULT_SLOT, url);
  }

  override addStage() {
    super.addStage();
    this.applyVisible();
    this.bringCompanions();
  }

  /** The mount first and the wings last: each takes its place from the one before. */
  protected bringCompanions() {
    const { _scene: scene, mountChar: mount, _wingDisplay: wings } = this;
    this.showCompanions();
    if (mount && !mount.onStage) scene?.addMovieDisplayTop(mount);
    if (wings && !wings.onStage) scene?.addMovieDisplay(wings);
  }

  override removeStage() {
    super.removeStage();
    for (const companion of [this.mountChar, this._wingDisplay])
      companion?._scene?.removeMovieDisplay(companion);
  }

  // ---------------------------------------------------------------- being seen

  override get visible() {
    return super.visible;
  }
  override set visible(value: boolean) {
    super.visible = value;
    this.applyVisible();
  }

  /** Hidden to save drawing. */
  get optimization() {
    return this._optimization;
  }
  set optimization(value: boolean) {
    this._optimization = value;
    this.applyVisible();
  }

  get resultVisible() {
    return this.visible && !this._optimization;
  }

  override applyVisible() {
    const { resultVisible } = this;
    for (const item of this._partDic.get(SceneChar.WEAPON_PART) ?? []) item.sceneVisible = resultVisible;
    this.showCompanions();
    this.shadow = resultVisible;
    this.changePos();
  }

  /** They are seen with it; but it jumps without its mount. */
  private showCompanions() {
    const { resultVisible } = this;
    if (this._wingDisplay) this._wingDisplay.visible = resultVisible;
    if (this.isMount && this.mountChar)
      this.mountChar.visible = resultVisible && this.curentAction !== CharAction.JUMP;
  }

  override isShadowCaster() {
    return this.resultVisible && super.isShadowCaster();
  }

  override update() {
    if (!this._skinMesh || this._optimization) return;
    super.update();
    if (!this.showHitBox) return;
    const lines = (this._hitBoxLines ??= outline(this._skinMesh.hitPosItem));
    this.posMatrix.copyTo(lines.posMatrix);
    lines.update();
  }

  /** Whether the stage shows it where it shows `lineB`. No answer while it is right before the camera, or behind it. */
  mouseClik(_lineA: Vector3D, lineB: Vector3D): boolean | undefined {
    const { cam3D, viewMatrx3D } = Scene_data;
    const { cameraMatrix, distance } = cam3D;
    // Without perspective nobody stands before the camera, however deep he is.
    const hasPerspective = viewMatrx3D.m[11] !== 0;
    if (hasPerspective && cameraMatrix.transformVector(this.getCurrentPos()).z < distance / 3)
      return undefined;
    const mouse = onStage(lineB);
    if (!this._skinMesh) return Vector2D.distance(mouse, onStage(this.posMatrix.position)) < NEAR;
    const corners = this._skinMesh.hitPosItem.map((corner) =>
      onStage(this.posMatrix.transformVector(corner)),
    );
    return triIndex.some(([a, b, c]) => {
      TestTriangle.baseTri.setAllPoint(corners[a]!, corners[b]!, corners[c]!);
      return TestTriangle.baseTri.checkPointIn(mouse);
    });
  }

  private dropHitBoxLines() {
    this._hitBoxLines?.destory();
    this._hitBoxLines = null;
  }

  /** The mount stays: it is its owner's. */
  override destory() {
    if (this._hasDestory) return;
    super.destory();
    this.stopSkill();
    this.dropHitBoxLines();
    this._wingDisplay?.destory();
  }
}

function outline(corners: readonly Vector3D[]) {
  const lines = new LineDisplaySprite();
  lines.clear();
  lines.baseColor = new Vector3D(1, 0, 0);
  for (const triangle of triIndex) {
    triangle.forEach((corner, i) => lines.makeLineMode(corners[corner]!, corners[triangle[(i + 1) % 3]!]!));
  }
  lines.upToGpu();
  return lines;
}
