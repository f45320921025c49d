import { scaleWorld } from '../base/Object3D';
import { Scene_data } from '../base/Scene_data';
import * as TimeUtil from '../base/TimeUtil';
import { batch } from '../display/Batch';
import type { Display3D } from '../display/Display3D';
import type { Display3dMovie } from '../display/Display3dMovie';
import type { Display3DSprite } from '../display/Display3DSprite';
import { ParticleManager } from '../effect/ParticleManager';
import { Matrix3D } from '../math/Matrix3D';

let instance: SceneManager | undefined;

/** What one 3D view shows, and the passes that advance and draw it. It owns nothing that it lists. */
export class SceneManager {
  /** The scale of the whole 3D world. */
  static readonly scaleWorld = scaleWorld;

  /** Until then the characters' clocks run, but nothing is drawn. */
  ready = false;
  render = true;
  readonly particleManager = new ParticleManager();
  /** Advances the skills that play here; a `StageOverride2dSkillManager` puts itself in. */
  skillManager: { update(): void } | null = null;
  /** The camera of the frame that the player sees; absent before the first. */
  cameraMatrix: Matrix3D | null = null;
  viewMatrx3D = Scene_data.viewMatrx3D;

  private _displayList: Display3D[] = [];
  private _displaySpriteList: Display3DSprite[] = [];
  private _displayRoleList: Display3dMovie[] = [];
  /** The characters in the order in which they are drawn: those of one role after another. */
  private _drawList: Display3dMovie[] = [];
  private _sorted = true;
  private _time = TimeUtil.getTimer();

  /** The scene of what stands in no view. */
  static getInstance() {
    return (instance ??= new SceneManager());
  }

  get displayList(): readonly Display3D[] {
    return this._displayList;
  }
  get displaySpriteList(): readonly Display3DSprite[] {
    return this._displaySpriteList;
  }
  get displayRoleList(): readonly Display3dMovie[] {
    return this._displayRoleList;
  }

  addDisplay(display: Display3D) {
    if (this._displayList.includes(display)) return;
    this._displayList.push(display);
    this.enter(display);
  }

  removeDisplay(display: Display3D) {
    this.leave(display, this._displayList);
  }

  /** Those with the same material stand next to each other. */
  addSpriteDisplay(sprite: Display3DSprite) {
    if (this._displaySpriteList.includes(sprite)) return;
    const list = this._displaySpriteList;
    const index = list.findIndex(({ materialUrl }) => materialUrl === sprite.materialUrl);
    list.splice(index < 0 ? list.length : index, 0, sprite);
    this.enter(sprite);
  }

  removeSpriteDisplay(sprite: Display3DSprite) {
    this.leave(sprite, this._displaySpriteList);
  }

  addMovieDisplay(character: Display3dMovie) {
    this._displayRoleList.push(character);
    this.sortCharacters();
    this.enter(character);
  }

  addMovieDisplayTop(character: Display3dMovie) {
    this._displayRoleList.unshift(character);
    this.sortCharacters();
    this.enter(character);
  }

  removeMovieDisplay(character: Display3dMovie) {
    this.leave(character, this._displayRoleList);
    this.sortCharacters();
  }

  /** Empties the list of static displays, without telling them. */
  clearDisplays() {
    this._displayList.length = 0;
  }

  /** Empties the list of characters, without telling them. */
  clearScene() {
    this._displayRoleList.length = 0;
    this.sortCharacters();
  }

  private enter(display: Display3D) {
    display._scene = this;
    display.addStage();
  }

  private leave(display: Display3D, list: Display3D[]) {
    const index = list.indexOf(display);
    if (index >= 0) list.splice(index, 1);
    display.removeStage();
    if (display._scene === this) display._scene = null;
  }

  /** Tells that a character has come, gone or changed its looks. */
  sortCharacters() {
    this._sorted = false;
  }

  /** Moves all characters to the lower corner of a new walk grid. */
  fixAstart(corner: { x: number; y: number }) {
    for (const character of this._displayRoleList) character.fixAstartData(corner);
  }

  /** One frame. Without `visible` only the clocks go on. */
  upFrame(visible = true) {
    this.updateMovieFrame();
    if (!this.ready) return;
    this.particleManager.updateTime();
    this.skillManager?.update();
    if (this.render && visible) this.draw();
    this.cameraMatrix ??= new Matrix3D();
    Scene_data.cam3D.cameraMatrix.copyTo(this.cameraMatrix);
    this.viewMatrx3D = Scene_data.viewMatrx3D;
  }

  private draw() {
    const { context3D } = Scene_data;
    context3D.setDepthTest(true);
    context3D.setWriteDepth(true);
    this.updateStaticDiplay();
    this.updateSpriteDisplay();
    this.updateMovieDisplay();
    this.updateTranslucent();
    context3D.setWriteDepth(false);
    this.particleManager.update();
    this.renderShadow();
  }

  /** Moves the characters' clips on and settles where they stand. */
  updateMovieFrame() {
    const now = TimeUtil.getTimer();
    const elapsed = now - this._time;
    this._time = now;
    const list = this._displayRoleList;
    for (let i = 0; i < list.length; i++) list[i]!.updateFrame(elapsed);
    for (let i = 0; i < list.length; i++) list[i]!.place();
  }

  updateStaticDiplay() {
    const list = this._displayList;
    for (let i = 0; i < list.length; i++) list[i]!.update();
  }

  updateSpriteDisplay() {
    drawSolid(this._displaySpriteList);
  }

  updateMovieDisplay() {
    if (!this._sorted) {
      this._sorted = true;
      this._drawList = this._displayRoleList.toSorted((a, b) => looks(a) - looks(b));
    }
    // A static mesh may have switched it off.
    Scene_data.context3D.setWriteDepth(true);
    drawSolid(this._drawList);
  }

  /** Draws what the others show through: faded characters, then the glow of weapons. */
  private updateTranslucent() {
    const characters = this._drawList;
    const sprites = this._displaySpriteList;
    batch.begin();
    for (let i = 0; i < characters.length; i++) if (characters[i]!.translucent) characters[i]!.update();
    for (let i = 0; i < sprites.length; i++) if (sprites[i]!.translucent) sprites[i]!.update();
    batch.end();
  }

  /** Draws shadows on the ground; where several lie, it gets no darker than under one. */
  renderShadow() {
    const { context3D } = Scene_data;
    // Those of one role follow each other here, too.
    const characters = this._drawList;
    const sprites = this._displaySpriteList;
    let drawn = false;
    for (let i = 0; i < characters.length + sprites.length; i++) {
      const display = i < characters.length ? characters[i]! : sprites[i - characters.length]!;
      if (!display.sceneVisible || !display.isShadowCaster()) continue;
      if (!drawn) {
        context3D.beginOncePerPixel();
        batch.begin(true);
      }
      drawn = true;
      display.renderShadow();
    }
    if (!drawn) return;
    batch.end();
    context3D.endOncePerPixel();
  }
}

function drawSolid(list: readonly Display3DSprite[]) {
  batch.begin();
  for (let i = 0; i < list.length; i++) if (!list[i]!.translucent) list[i]!.update();
  batch.end();
}

/** Characters of one role share buffers, pictures and programs. */
function looks(character: Display3dMovie) {
  return character.skinMesh?.id ?? 0;
}
