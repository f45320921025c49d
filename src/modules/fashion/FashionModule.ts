/*
 * Shows the three appearance pages in one window, one tab for each entry of `pageTypes`. What the
 * window was shown with waits in `_params`: a number there chooses the first tab, while a list
 * passes its first id to the page that opens. Closing it wipes the looks last tried on and each
 * page's current choice.
 */
import { Global } from '../../core/Global';
import { AppModule } from '../../ui/AppModule';
import { ModuleTemplate } from '../../ui/frame/ModuleTemplate';
import { UIModule } from '../../ui/frame/UIModule';
import type { WindowClass } from '../../ui/UIBase';
import type { FashionBaseMediator } from './FashionBaseMediator';
import { FashionMediator, FashionTitleMediator, FashionWeaponMediator } from './fashionPages';

const pageTypes: WindowClass<FashionBaseMediator>[] = [
  FashionMediator,
  FashionWeaponMediator,
  FashionTitleMediator,
];

/** A tab, or from a link the appearance to select. */
type Params = number | readonly string[] | undefined;

export class FashionModule extends UIModule<Params> {
  protected override readonly pages = pageTypes.map((type) => () => Promise.resolve(type));

  constructor() {
    super(undefined, ModuleTemplate.SPECIAL1);
  }

  /**
   * With 2 the title page opens, being third in `pageTypes`. A negative number, a list or nothing
   * at all leaves the choice to `redPointIndex`.
   */
  protected override get firstPage() {
    return typeof this._params === 'number' && this._params >= 0 ? this._params : this.redPointIndex;
  }

  /** Only the first page that shows is told of the appearance. */
  protected override pageParams(): string | undefined {
    const params = this._params;
    this._params = undefined;
    return typeof params === 'object' ? params[0] : undefined;
  }

  override hide() {
    super.hide();
    const { fashion } = Global.model;
    fashion.lastBody = fashion.lastArm = fashion.lastTitle = '';
    // Goes through all the page classes, not just the tab in view.
    for (const type of pageTypes) AppModule.getInstance().viewOf(type).curData = undefined;
  }
}
