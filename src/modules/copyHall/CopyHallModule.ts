import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { lentPage } from '../../ui/windows';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';

/** A link's list may begin with a material dungeon to point at. */
export type HallParams = readonly unknown[] | string | undefined;

/** The window from which dungeons are entered. */
export class CopyHallModule extends UIModule<HallParams> {
  protected override readonly pages = [
    lentPage('NewExpCopyMediator'),
    lentPage('MaterialCopyMediator'),
    lentPage('NewRuneTowerMediator'),
  ];
  protected override readonly turnsOnShow = true;

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override registerN() {
    hideOnNewMap(this);
  }

  override show(params?: HallParams) {
    Global.model.shopProxy.limitShopListRqst();
    super.show(params);
  }
}
