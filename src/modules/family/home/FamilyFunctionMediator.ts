/*
 * Shows one of three sub-pages under a tab bar and swaps the background with it. Opening sets the
 * tab's index, whose handler `select` hides the old page and shows the new one, so clicks and
 * openings take the same path.
 */
import { AppModule } from '../../../ui/AppModule';
import { UIBase, type WindowClass } from '../../../ui/UIBase';
import { FamilyListMediator } from '../lists/FamilyListMediator';
import { FamilyMemberMediator } from '../lists/FamilyMemberMediator';
import { FamilyFunctionUI } from './FamilyFunctionUI';
import { FamilyInfoMediator } from './FamilyInfoMediator';

const subPages: readonly { type: WindowClass; ground: string }[] = [
  { type: FamilyInfoMediator, ground: 'bigImage/Family/bgZonglan.jpg' },
  { type: FamilyMemberMediator, ground: 'bigImage/Family/bgLiebiao.jpg' },
  { type: FamilyListMediator, ground: 'bigImage/Family/bgZongmen.jpg' },
];

/** The guild window's first page. It is shown with a sub-tab, counted from 1, and that page's parameter. */
export class FamilyFunctionMediator extends UIBase<InstanceType<typeof FamilyFunctionUI>> {
  private _page: UIBase | undefined;
  private _pending: unknown;

  override get mdrName() {
    return 'FamilyFunctionMediator';
  }

  protected override initMdr() {
    this._view = new FamilyFunctionUI();
    this._view.tab_fmInfo.selectHandler = (index) => this.select(index);
  }

  protected override opened(params: unknown) {
    // Accepts a bare value or a pair: 2 and [2, 'salary'] both pick the second tab.
    const [subTab, pending] = [params].flat();
    this._pending = pending;
    // Without a usable number the first tab opens. `_pending` has to be set before this, as
    // `select` reads it.
    this._view.tab_fmInfo.selectedIndex = Math.max(Number.parseInt(String(subTab)) || 1, 1) - 1;
  }

  override hide() {
    // There is no page at -1, so `select` hides the current one and stops.
    if (this._view) this._view.tab_fmInfo.selectedIndex = -1;
    super.hide();
  }

  private select(index: number) {
    this._page?.hide();
    this._page = undefined;
    if (!subPages[index]) return;
    this._view.img_bg.skin = subPages[index].ground;
    this._page = AppModule.getInstance().viewOf(subPages[index].type);
    this._page.parent = this._view.box_ui;
    this._page.show(this._pending);
    // The parameter serves one showing; later tab clicks must not repeat it.
    this._pending = undefined;
  }
}
