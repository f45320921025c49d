/*
 * Keeps an image on the low layer of the 2D scene under an entity. The constructor gives it the
 * default look and a first place; after that each step copies the entity's exact map pixels, and a
 * change of kind swaps picture and scale.
 */
import { Global } from '../../../core/Global';
import { Image } from '../../../kit/display/Image';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import type { GameEntity } from '../GameEntity';

/** A soft spot on the ground under the entity. */
export class ShadowComponent extends Component {
  private readonly _shadow = new Image();
  private _kind = '';

  constructor(entity: GameEntity) {
    super(entity);
    this._shadow.anchorX = this._shadow.anchorY = 0.5;
    this._shadow.mouseEnabled = false;
    // Takes over the figure's present visibility, since the setter below only brings later
    // changes; without a figure the shadow shows.
    this._shadow.visible = entity.getComponent(ComponentConst.RENDER)?.visible ?? true;
    this.updateShadowUrl();
    Global.model.world.scene2d.lowSceneContainer.addChild(this._shadow);
    this.updatePos();
  }

  updateShadowUrl(kind = 'shadow', scaleX = 3, scaleY = 1.5) {
    // Only the kind is compared: new scales for the same kind change nothing.
    if (kind === this._kind) return;
    this._kind = kind;
    this._shadow.skin = `assets/base/${kind}.png`;
    this._shadow.scaleX = scaleX;
    this._shadow.scaleY = scaleY;
  }

  /** Follows the entity. */
  override step() {
    this.updatePos();
  }

  updatePos() {
    const position = this.entity.getComponent(ComponentConst.POSITION);
    if (!position) return;
    const { _shadow: shadow } = this;
    if (shadow.x !== position.x) shadow.x = position.x;
    if (shadow.y !== position.y) shadow.y = position.y;
  }

  set isShowShadow(visible: boolean) {
    this._shadow.visible = visible;
  }

  override destroy() {
    this._shadow.destroy();
  }
}
