import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { DateUtils, EQUIP_USERTIMER_TYPE } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import type { Dialog } from '../../../kit/display/Dialog';
import { dialogs } from '../../../kit/display/DialogManager';
import type { Image } from '../../../kit/display/Image';
import type { Label } from '../../../kit/display/Label';
import type { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { isTemplate, type ItemSource, type ItemTemplate, templateOf } from '../../../ui/cells/itemSource';
import { PropsView } from '../../../ui/cells/PropsView';
import { gap } from '../../../ui/theme';
import { TIP_SHADE } from '../../../ui/TipDialog';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { ShopCountMediator } from '../../../ui/widgets/ShopCountMediator';
import { anyWindow } from '../../../ui/windows';
import type { TipButtons } from './TipButtons';
import { BODY, stack } from './tipLayout';
import { type SectionText, TipSection } from './TipSection';

const { BACKPACK } = ItemContainerTypeEnum;
const { ITEM_TIP_CUNRU: STORE, ITEM_TIP_GOUMAI: BUY } = GameEnum;

const TIME_LEFT = 3600;

interface TipView extends Dialog {
  readonly box_tips: Node;
  readonly box_text: Node;
  readonly img_bg: Image;
  readonly img_phase: Image;
  readonly img_shopLine: Image;
  readonly img_propview: Image;
  readonly lb_bind: Image;
  readonly lb_timer: Label;
  readonly buttons: TipButtons;
}

/**
 * What the tooltips of items and of equipment have in common: a head in the colour of the quality, the time that is
 * left, and buttons for what can be done with a held record. A tap anywhere else closes it.
 */
export abstract class PropTip<V extends TipView> extends UIBase<V> {
  protected _data: ItemSource | undefined;
  private _cell: PropsView | undefined;
  private _shopCount: ShopCountMediator | undefined;
  private readonly _sections: TipSection[] = [];

  protected abstract makeView(): V;

  /** Writes the head; answers the parts of the text below it. */
  protected abstract fill(template: ItemTemplate, record?: ItemInfo): (SectionText | undefined)[];

  /** Runs when the tooltip has its height. */
  protected filled(_template: ItemTemplate) {}

  /** What can be done with a record of the bag; in the order of the buttons, from below. */
  protected abstract bagActions(template: ItemTemplate): number[];

  /** Does what a button says; true leaves the tooltip open. */
  protected abstract act(action: number, record: ItemInfo, template: ItemTemplate): boolean;

  protected override initMdr() {
    const ui = (this._view = this.makeView());
    ui.isShowEffect = false;
    ui.buttons.handler = (action) => this.clicked(action);
    this._cell = ui.img_propview.addChild(new PropsView());
    Object.assign(this._cell, { x: 2, y: 2, showTip: false, hasName: false, hasBg: false, hasNum: false });
  }

  /** Shows an item: a template without buttons, a held record with them, a shop's good with its price. */
  data(value: ItemSource, shopId = '', shopType: number = GameEnum.SHOP_COMMON, buyNum = 1) {
    const template = templateOf(value);
    if (!template) return;
    this._data = value;
    this.show();
    dialogs.maskAlpha = TIP_SHADE;

    const { record, _view: ui } = this;
    const { quality, id } = template;
    ui.img_phase.skin = `Tipscommon/SpecialColorBg0${quality}.png`;
    ui.lb_bind.visible = !!record?.bind && !Global.model.props.ignoreBind.includes(id);
    this._cell!.dataSource = value;

    const textEnd = this.showText(this.fill(template, record));
    const end = this.showTime(this.showShop(textEnd, shopId, shopType, buyNum)) + gap.edge;
    ui.img_bg.height = end;
    ui.height = end;
    if (shopId && buyNum) ui.buttons.show([BUY], end);
    else ui.buttons.show(record ? this.actionsOf(record, template) : [], end);
    // A long text may leave less room to enlarge it.
    this.mobileScaleShow(ui);
    // Open already, it may lie below a newer dialog.
    ui.popup();
    this.filled(template);
  }

  private showText(parts: readonly (SectionText | undefined)[]): number {
    const { _sections: sections, _view: ui } = this;
    while (sections.length < parts.length) sections.push(ui.box_text.addChild(new TipSection()));
    sections.forEach((section, i) => section.show(parts[i]));
    return stack(sections, BODY.head);
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.closeGone);
  }

  /** The held record, unless a mere template shows. */
  private get record(): ItemInfo | undefined {
    return this._data && !isTemplate(this._data) ? this._data : undefined;
  }

  /** What was in the bag when it was shown may have left it since. */
  private closeGone() {
    const { record } = this;
    const isGone =
      record?.itemContainerType === BACKPACK && !Global.model.props.getIsHasInBagByItemInfo(record);
    if (isGone) this.hide();
  }

  /** The count panel, for as long as goods are shown; answers where it ends. */
  private showShop(y: number, shopId: string, shopType: number, buyNum: number): number {
    const ui = this._view;
    ui.img_shopLine.visible = !!shopId;
    if (!shopId) {
      this._shopCount?.recovery();
      this._shopCount = undefined;
      return y;
    }
    // Beside the body, which takes no taps.
    const panel = (this._shopCount ??= ui.addChild(ShopCountMediator.create()));
    panel.initShop(shopId, shopType, buyNum);
    ui.img_shopLine.y = y + gap.item;
    panel.pos(BODY.textX, y + gap.wide);
    return panel.y + panel.height;
  }

  // ---------------------------------------------------------------- time that is left

  private showTime(y: number): number {
    const { lb_timer } = this._view;
    const isLimited = !!this.record?.dispearTime;
    lb_timer.visible = isLimited;
    timer.clear(this, this.updateTime);
    if (!isLimited) return y;
    lb_timer.y = y + gap.item;
    this.updateTime();
    timer.loop(1000, this, this.updateTime);
    return lb_timer.y + lb_timer.height;
  }

  private updateTime() {
    const { record, _view: ui } = this;
    if (!this.isShow || !record) timer.clear(this, this.updateTime);
    else {
      const left = DateUtils.gettimer(record.dispearTime, EQUIP_USERTIMER_TYPE);
      ui.lb_timer.text = Lang.get(TIME_LEFT, left);
    }
  }

  override hide() {
    timer.clear(this, this.updateTime);
    super.hide();
  }

  // ---------------------------------------------------------------- what can be done

  protected actionsOf(record: ItemInfo, template: ItemTemplate): number[] {
    const { itemContainerType: container } = record;
    if (container !== BACKPACK) return contributions.itemPlaces?.[container]?.actions(record) ?? [];
    const store = UIManager.isShow(anyWindow('WarehouseMdiator')) ? [STORE] : [];
    return [...store, ...this.bagActions(template)];
  }

  private clicked(action: number) {
    if (this._shopCount) {
      this.hide();
      if (action === BUY) this._shopCount.onBuy();
      return;
    }
    const { record } = this;
    const template = record && templateOf(record);
    const staysOpen = template && this.act(action, record, template);
    if (!staysOpen) this.hide();
  }
}
