import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { FortifiersProxy } from './FortifiersProxy';
import { FortifiersUI } from './FortifiersUI';

const model = () => Global.model.fortifiers;

/** The potions, by their types. It may be shown with the number of a tab, from 1. */
export class FortifiersModule extends UIBase<InstanceType<typeof FortifiersUI>, number | string | undefined> {
  private readonly _tab = this.choice(() => Math.max(model().redPointIndex, 0));

  override get mdrName() {
    return 'FortifiersModule';
  }

  protected override initMdr() {
    const ui = (this._view = new FortifiersUI());
    ui.isShowEffect = false;
    ui.list_type.selectHandler = (index) => {
      if (index >= 0) this._tab.pick(index);
      this.refresh();
    };
    ui.list_type.renderHandler = ({ btn_bottom, img_point }, index) => {
      btn_bottom.skin = `Fortifiers/table0${index + 1}.png`;
      img_point.visible = model().getHongdian(model().getType()[index]);
    };
    new CloseHandle(this, ui.btn_close);
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    this.subscribe(EventEnum.YAOSHUI_INFO, this.init);
    this.subscribe(EventEnum.USE_YAOSHUI, this.refresh);
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
    this.subscribe(EventEnum.UPDATE_LV, this.refresh);
  }

  protected override opened(tab: number | string | undefined) {
    const wanted = Number(tab) - 1;
    if (wanted in model().getType() && !isFilledAnew()) this._tab.pick(wanted);
    this._view.list_type.array = this._view.list_info.array = [];
    FortifiersProxy.instance.sendFortifiersInfo();
  }

  private init() {
    const { list_type } = this._view;
    list_type.array = model().getType();
    if (list_type.selectedIndex < 0) list_type.selectedIndex = this._tab.value!;
    else this.refresh();
  }

  private refresh() {
    const { list_type, list_info } = this._view;
    list_type.refresh();
    list_info.array = model().getDataByType(model().getType()[list_type.selectedIndex]);
  }
}
