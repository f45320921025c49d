/*
 * Hosts three pages behind a tab strip and shows one at a time inside its own dialog. Choosing a
 * tab, by click or from `opened`, runs `select`, which hides the old page and shows the new one.
 */
import { AppModule } from '../../../ui/AppModule';
import type { UIBase, WindowClass } from '../../../ui/UIBase';
import { FamilyPopup } from '../FamilyPopup';
import { FamilyShareDayMediator } from './FamilyShareDayMediator';
import { FamilySharedUI } from './FamilySharedUI';
import { FamilyShareRankMediator } from './FamilyShareRankMediator';
import { FamilyShareRuleMediator } from './FamilyShareRuleMediator';

/**
 * The order must match the tab labels in the layout.
 */
const pages: readonly WindowClass[] = [
  FamilyShareDayMediator,
  FamilyShareRankMediator,
  FamilyShareRuleMediator,
];

/** A page, counted from 1, and what that is shown with. */
type Params = readonly [page: number, params?: unknown] | undefined;

/** What the members' deeds earn for all of them. */
export class FamilyShareMediator extends FamilyPopup<InstanceType<typeof FamilySharedUI>, Params> {
  private _page: UIBase | undefined;

  override get mdrName() {
    return 'FamilyShareMediator';
  }

  protected override initMdr() {
    const ui = this.use(new FamilySharedUI(), (view) => [view.btn_close]);
    ui.tab_share.selectHandler = (index) => this.select(index);
  }

  protected override opened(params: Params) {
    // Page 3 becomes index 2; a missing page or 0 becomes index 0.
    this._view.tab_share.selectedIndex = Math.max(params?.[0] ?? 1, 1) - 1;
  }

  override hide() {
    // No page has index -1, so `select` hides the open page and stops there.
    if (this._view) this._view.tab_share.selectedIndex = -1;
    super.hide();
  }

  private select(index: number) {
    this._page?.hide();
    this._page = pages[index] && AppModule.getInstance().viewOf(pages[index]);
    if (!this._page) return;
    this._page.parent = this._view.uiBox;
    this._page.show(this._params?.[1]);
    // The params are meant for the first page shown; later tabs must not receive them.
    this._params = undefined;
  }
}
