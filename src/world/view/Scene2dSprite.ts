import { BaseStage3dSprite } from '../../core/BaseStage3dSprite';
import { Global } from '../../core/Global';
import { Node } from '../../kit/display/Node';
import { ClickMark } from './ClickMark';

/** What stands on the ground, from bottom to top. Its nodes live in map pixels; the 3D level follows by its own x and y. */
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
    this.isLayer = true;
    this.nameSceneContainer.mouseEnabled = false;
    this.addChildren(this.lowSceneContainer, this.nameSceneContainer, this.stageSceneLevel);
    if (!Global.hideUI) this.addChild(this.topSceneContainer);
  }
}
