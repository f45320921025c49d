import { type Place, tile2world } from '../../core/helpers/tiles';
import { Node } from '../../kit/display/Node';
import { CommonEffect } from '../../ui/effects/CommonEffect';

/** A picture on the map that is no entity. */
export abstract class SceneObjBase<Data> extends Node {
  /** Nothing while it lies in a pool. */
  data: Data | undefined;
  private _commonEffect: CommonEffect | undefined;

  protected abstract get tile(): Place | undefined;

  get posX(): number {
    return this.tile?.x ?? 0;
  }
  get posY(): number {
    return this.tile?.y ?? 0;
  }

  /** Puts it into the middle of its tile. */
  updatePos() {
    const { x, y } = tile2world(this.posX, this.posY);
    this.pos(x, y);
  }

  /** Plays behind it, again and again. */
  addCommonEffect(url: string) {
    this.removeCommonEffect();
    this._commonEffect = this.addChildAt(CommonEffect.create(), 0);
    this._commonEffect.createAni(url, { loop: true });
  }

  removeCommonEffect() {
    this._commonEffect?.recovery();
    this._commonEffect = undefined;
  }

  /** As it was when it was new. */
  protected reset() {
    this.removeCommonEffect();
    this.visible = true;
    this.data = undefined;
  }
}
