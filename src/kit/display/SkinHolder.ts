import { warnMissing } from '../host/warnMissing';
import { loader, type Picture } from '../load/Loader';
import type { Node } from './Node';

/** Finds the picture that a node shows, loads it when it is not there, and holds it while the node is on the stage. */
export class SkinHolder {
  picture: Picture | undefined;
  private _skin = '';
  private _held: Picture | undefined;

  /** `changed` runs when another picture, or none, is to be drawn. */
  constructor(
    private readonly _node: Node,
    private readonly _changed: () => void,
  ) {}

  /** To be called when the node came onto the stage or left it. */
  stageChanged() {
    if (this._node.onStage) this.find();
    else this.letGo();
  }

  get skin() {
    return this._skin;
  }
  set skin(value: string) {
    value ??= '';
    if (value === this._skin) return;
    this.letGo();
    this._skin = value;
    this.picture = undefined;
    if (value) this.find();
    if (!this.picture) this._changed();
  }

  letGo() {
    if (this._held) loader.release(this._held);
    this._held = undefined;
  }

  private find() {
    const skin = this._skin;
    if (!skin) return;
    const picture = loader.picture(skin);
    if (!picture) return this.load(skin);
    if (this._node.onStage && this._held !== picture) {
      this.letGo();
      this._held = picture;
      loader.hold(picture);
    }
    if (picture === this.picture) return;
    this.picture = picture;
    this._changed();
    this._node.event('loaded');
  }

  private load(skin: string) {
    loader.loadPicture(skin, this, () => {
      if (this._skin !== skin || this._node.destroyed) return;
      if (loader.picture(skin)) this.find();
      else warnMissing('picture', skin);
    });
  }
}
