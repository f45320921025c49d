import { UIModule } from '../../ui/frame/UIModule';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';

/** A floor's number, perhaps with more behind a comma. */
export type FloorParam = readonly unknown[] | string | undefined;

export class DiamondCopyModule extends UIModule<FloorParam> {
  protected override readonly pages = [async () => (await import('./VipCopyMediator')).VipCopyMediator];
  protected override readonly turnsOnShow = true;
  protected override readonly paramsForOnePage = true;

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override registerN() {
    // Only now: after a refusal the player is still choosing.
    hideOnNewMap(this);
  }
}
