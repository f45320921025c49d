/*
 * Shows the packs as tabs, with the rewards, worth and remaining time of the chosen one.
 * Registering empties the kept ids and subscribes, opening does the first refresh, and later
 * events lead to refresh or straight to showPack. Refresh rebuilds the tabs from the shared model
 * and then draws the chosen pack, or hides the window when no tab is left.
 */
import type { TargetGiftBagData } from '#proto/welfare';
import { TEXT_CURRENCY } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { TARGET_GIFT_BAG_BUY } from './tables';
import { isBought } from './TargetGiftBagModel';
import { TargetGiftBagUI } from './TargetGiftBagUI';

/** The packs on sale, a tab for each. */
export class TargetGiftBagModule extends UIBase<InstanceType<typeof TargetGiftBagUI>> {
  protected override _needHideMain = true;
  /** These keep their tabs until it closes, also when they are bought or over. */
  private readonly _shownIds = new Set<number>();
  private _tabs: readonly TargetGiftBagData[] = [];
  /** By its id: packs change their places, and a new one may come while he looks at another. */
  private readonly _shown = this.choice(
    () => this._tabs[0]?.id,
    (wanted) => this._tabs.some(({ id }) => id === wanted),
  );

  constructor() {
    super(layers.layUiContainer);
  }

  protected override initMdr() {
    const ui = (this._view = new TargetGiftBagUI());
    this.mobileScaleShow(ui);
    ui.list_title.renderHandler = ({ btn_title }, index) => {
      btn_title.label = `礼包${index + 1}`;
      btn_title.selected = this._tabs[index]?.id === this._shown.value;
    };
    ui.list_title.clickHandler = (_cell, index) => {
      this._shown.pick(this._tabs[index].id);
      this.showPack();
    };
    ui.btn_buy.isAllowed = () => Global.model.props.checkBagCellNum(ui.list_award.items);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this._shownIds.clear();
    this.subscribe(EventEnum.GetTargetGiftBagInfo, this.refresh);
    this.subscribe(EventEnum.DrawTargetGiftBagReward, this.refresh);
    // The same event makes the model follow a rest, so the clock is set again when one begins or
    // ends.
    this.subscribe(EventEnum.UPDATE_STAGE_DISPLAY, this.showPack);
    this.subscribe(EventEnum.TargetGiftBagNotice, this.refresh);
  }

  protected override opened() {
    this.refresh();
  }

  private refresh() {
    const { dataList, activeList, targetGiftBagVos } = Global.model.targetGiftBag;
    // Ids are only added here. A pack without a table row gets no tab, because showPack reads its
    // row unchecked.
    for (const { id } of activeList) if (targetGiftBagVos[id]) this._shownIds.add(id);
    // Taken from dataList, since activeList drops a pack once it is bought or over.
    this._tabs = dataList.filter(({ id }) => this._shownIds.has(id));
    if (!this._tabs.length) return this.hide();
    this._view.list_title.array = this._tabs;
    this.showPack();
  }

  private showPack() {
    const ui = this._view;
    const { targetGiftBag, user } = Global.model;
    const pack = this._tabs.find(({ id }) => id === this._shown.value);
    if (!pack) return;
    const row = targetGiftBag.targetGiftBagVos[pack.id];
    ui.list_title.refresh();
    ui.lb_desc.html = row.desc;
    ui.lb_worth.text = `价值 ${row.price}${Lang.get(TEXT_CURRENCY)}`;
    ui.list_award.show(row.itemMagicId, row.itemMagicPar);
    ui.img_yigoumai.visible = isBought(pack);
    ui.btn_buy.visible = !isBought(pack);
    // Pack 7 has its top-up row under `e_TargetGiftBagBuy-7`; without a row the index is 0.
    ui.btn_buy.show(user.topUpVoDic[`${TARGET_GIFT_BAG_BUY}-${pack.id}`]?.index ?? 0, '购买');
    const close = () => ui.btn_buy.close('已过期');
    // A pack that is off sale gets 0, an end long past.
    ui.lb_time.until(targetGiftBag.isOnSale(pack) ? targetGiftBag.endOf(pack) : 0, close);
    if (!targetGiftBag.isOnSale(pack)) close();
    // Has to follow until, which sets the time to freeze. With 30 minutes left when the rest
    // began, endOf still gives 30 after ten minutes of rest, since it adds those ten.
    if (targetGiftBag.isRest) ui.lb_time.freeze();
  }
}
