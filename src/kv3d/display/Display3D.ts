import { Object3D } from '../base/Object3D';
import type { SceneManager } from '../scene/SceneManager';

/** Something that a scene lists and draws. */
export class Display3D extends Object3D {
  sceneVisible = true;
  /** The scene that lists it, which is also the one to take it out. */
  _scene: SceneManager | null = null;
  protected _onStage = false;
  protected _hasDestory = false;

  get onStage() {
    return this._onStage;
  }

  update() {}

  addStage() {
    this._onStage = true;
  }

  removeStage() {
    this._onStage = false;
  }

  resize() {}

  /** Gives back what it holds. Its owner has taken it out of its scene before. */
  destory() {
    this.sceneVisible = false;
    this._hasDestory = true;
  }
}
