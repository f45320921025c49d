import { Global } from '../../core/Global';
import { Box } from '../../kit/display/Box';
import { AppModule } from '../../ui/AppModule';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { BagMediator } from './BagMediator';

/** Leaves room for the title plate, which stands out above the frame. */
const MOST_SCALE = 1.17;

/** The bag as a window of its own: an empty frame in the middle of the stage that holds the bag page. */
export class BagModule extends UIBase<Box> {
  protected override _needHideMain = true;

  constructor() {
    super(layers.layUiContainer);
  }

  protected override initMdr() {
    this._view = new Box();
  }

  override show() {
    super.show();
    if (this.isShow) this.showPage();
  }

  /** Opens it, also anew, to do something first: `params` hold the name of the page's button, such as "btn_cangku". */
  override jump(page: number, params?: readonly string[]) {
    const { props } = Global.model;
    if (params) [props._paramtype = ''] = params;
    if (this.isShow) this.showPage();
    else super.jump(page);
  }

  override hide() {
    AppModule.getInstance().hideView(BagMediator);
    super.hide();
  }

  private showPage() {
    const page = AppModule.getInstance().showView(BagMediator, [this._view]);
    if (!page) return;
    page.closeHandler = () => this.stepBack();
    page.centerHandler = (width) => this.centerBag(width);
    this.centerBag(page.getView().width);
  }

  private centerBag(width: number) {
    this._view.size(width, BagMediator.HEIGHT);
    this.mobileScaleShow(this._view, Math.min(UIEnum.uiScale, MOST_SCALE));
    LayoutManager.center(this._view);
  }
}
