import { UIModule } from '../../ui/frame/UIModule';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';

/** A floor's number, perhaps with more behind a comma. */
export type FloorParam = readonly unknown[] | string | undefined;

export class DiamondCopyModule extends UIModule<FloorParam> {
  protected override readonly pages = [async () => (await import('./VipCopyMediator')).VipCopyMediator];

  protected override get firstPage() {
    return this.redPointIndex;
  }

  override show(params?: FloorParam) {
    const wasShown = this.isShow;
    super.show(params);
    if (wasShown) this.listIndex = Math.max(this.firstPage, 0);
  }

  protected override registerN() {
    // Only now: after a refusal the player is still choosing.
    hideOnNewMap(this);
  }

  /** It counts for one showing of the page. */
  protected override pageParams() {
    const params = this._params;
    this._params = undefined;
    return params;
  }
}
