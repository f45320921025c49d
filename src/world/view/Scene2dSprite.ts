import { BaseStage3dSprite } from '../../core/BaseStage3dSprite';
import { Global } from '../../core/Global';
import { Node } from '../../kit/display/Node';
import { ClickMark } from './ClickMark';

/**
 * The map's ground, once there is one, and what stands on it, from bottom to top. Its nodes live in map pixels; the 3D
 * level follows by its own x and y.
 */
export class Scene2dSprite extends Node {
  /** On the ground, below the characters: drops, shadows. */
  readonly lowSceneContainer = new Node();
  /** The names of drops. */
  readonly nameSceneContainer = new Node();
  readonly stageSceneLevel = new BaseStage3dSprite();
  /** Head bars and floating texts of everybody but the player. */
  readonly topSceneContainer = new Node();

  readonly clickMark = this.lowSceneContainer.addChild(new ClickMark());

  constructor() {
    super();
    this.name = 'scene2d';
    // Drops and pieces of the ground come and go often: the many head bars are not put in order anew for them.
    this.isLayer = this.topSceneContainer.isLayer = true;
    this.nameSceneContainer.mouseEnabled = false;
    this.addChildren(this.lowSceneContainer, this.nameSceneContainer, this.stageSceneLevel);
    if (!Global.hideUI) this.addChild(this.topSceneContainer);
  }
}
