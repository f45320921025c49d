import { Node } from '../../kit/display/Node';
import { UIModule } from '../../ui/frame/UIModule';
import { layers } from '../../ui/layers';
import { LittleMapMediator } from './LittleMapMediator';

/** The whole of the current map. */
export class LittleMapModule extends UIModule {
  protected override readonly pages = [async () => LittleMapMediator];
  /** Takes the taps beside the window: they close it, and are no walk. */
  private readonly _beside = new Node();

  constructor() {
    super(layers.layUiContainer);
    Object.assign(this._beside, { name: 'beside', left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: true });
    this._beside.on('click', this, this.hide);
  }

  protected override addToParent() {
    layers.layUiContainer.addChild(this._beside);
    super.addToParent();
  }

  override hide() {
    this._beside.removeSelf();
    super.hide();
  }
}
