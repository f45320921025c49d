import { SpriteTypeEnum } from '#proto/base';
import { Global } from '../../core/Global';
import { type Place, tile2world } from '../../core/helpers/tiles';
import { Node } from '../../kit/display/Node';
import { CommonEffect } from '../../ui/effects/CommonEffect';

/** Milliseconds between two looks at whether it is in view. */
const LOOP_TIME = 100;

type Rect = NonNullable<Node['hitArea']>;

/** A picture on the map that is no entity. */
export abstract class SceneObjBase<Data> extends Node {
  readonly spType: SpriteTypeEnum = SpriteTypeEnum.COMMON;
  /** Nothing while it lies in a pool. */
  data: Data | undefined;
  /** It is in view; `update` heeds a change. */
  visualField = true;

  private _wasInView = true;
  private _runTime = 0;
  private _commonEffect: CommonEffect | undefined;

  protected abstract get tile(): Place | undefined;

  get posX(): number {
    return this.tile?.x ?? 0;
  }
  get posY(): number {
    return this.tile?.y ?? 0;
  }
  /** Greater is nearer to the viewer. */
  get sort(): number {
    return this.y;
  }

  init(data: Data | undefined): boolean {
    this.data = data;
    this.visualField = true;
    return !!data;
  }

  /** Puts it into the middle of its tile. */
  updatePos() {
    const { x, y } = tile2world(this.posX, this.posY);
    this.pos(x, y);
    this.posChange();
  }

  /** Centred, and standing on the origin unless it has a `y`. Without a size it takes that of its kind. */
  setHitArea(rect?: Rect) {
    const size = rect?.width ? rect : Global.model.tabBase.tbAvatarBaseData[this.spType]?.newRect;
    if (!size || (size.width === this.hitArea?.width && size.height === this.hitArea.height)) return;
    const { width, height, y } = size;
    this.hitArea = { x: -width / 2, y: y || -height, width, height };
  }

  update(elapsed: number) {
    if ((this._runTime += elapsed) <= LOOP_TIME) return;
    this._runTime = 0;
    if (this.visualField !== this._wasInView) {
      this._wasInView = this.visualField;
      this.changeVisible();
    }
    this.onTimeeLoop();
  }

  protected changeVisible() {
    this.visible = this.visualField;
  }
  protected posChange() {}
  protected onTimeeLoop() {}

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
    this.scale = this.alpha = 1;
    this.visible = this.visualField = this._wasInView = true;
    this.hitArea = this.data = undefined;
    this._runTime = 0;
  }
}
