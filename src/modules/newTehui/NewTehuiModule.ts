import { Global } from '../../core/Global';
import type { ActivityChoice } from '../../ui/activity/ActivityPage';
import { UIModule } from '../../ui/frame/UIModule';
import { OPEN_NEW_TEHUI, OPEN_NEW_TEHUI_0 } from './terms';

/** The place of the pack to select, from 1, leads a link's list. */
type Params = readonly unknown[] | undefined;

/** The special offers. */
export class NewTehuiModule extends UIModule<Params> {
  protected override readonly pages = [
    async () => (await import('./DiscountGiftMediator')).DiscountGiftMediator,
  ];

  override jump(page: number, params?: Params) {
    if (params?.length) Global.model.newTehui.curSubType = Number(params[0]) - 1;
    super.jump(page, params);
  }

  /** Closed before the packs have come: the choice is not for the next opening. */
  override hide() {
    Global.model.newTehui.curSubType = -1;
    super.hide();
  }

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override pageParams(): ActivityChoice {
    return { tabType: OPEN_NEW_TEHUI_0, panelType: OPEN_NEW_TEHUI };
  }
}
