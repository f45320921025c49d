import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { NOT_NEEDED } from '../../ui/widgets/GoodsCell';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { TbSandCityExchange } from './tables';
import { ShobakTip } from './terms';

const size = { width: 338, height: 116 } as const;
/** How far it reaches beyond the price, to each side. */
const STRIKE = { beyond: 4 };

export const ShobakShopItemUI = view(
  'ui.modules.ShobakShow.ShobakShopItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    rewardRow({ name: 'img_bghead', x: gap.edge, y: 34, width: 62 }),
    label({ name: 'lb_title', ...text.heading, x: 94, y: 12 }),
    label({ ...text.caption, text: '积分', x: 94, y: 50 }),
    label({ name: 'lb_num1', ...text.body, x: 140, y: 50 }),
    image({ name: 'sp_no', skin: 'ShobakShow/strike.png', x: 140 - STRIKE.beyond, y: 58 }),
    box({ name: 'box_price2', x: 94, y: 77 }, [
      label({ ...text.caption, text: '现价' }),
      label({ name: 'lb_num2', ...text.body, x: 46 }),
    ]),
    box({ name: 'box_rate', x: 2, y: 4 }, [
      image({ skin: 'Common/DiscountBg.png', width: 62, height: 26 }),
      label({ name: 'fc_1', ...text.overlay, y: 4, width: 56, align: 'center' }),
    ]),
    mainButton({
      name: 'btn_change',
      singleClick: true,
      label: '兑换',
      labelSize: fontSize.body,
      right: gap.edge,
      bottom: gap.edge,
      width: 112,
      height: gap.thumb,
    }),
  ]),
);

export class ShobakShopItem extends ShobakShopItemUI {
  private _row: TbSandCityExchange | undefined;

  constructor() {
    super();
    this.btn_change.on('click', this, this.exchange);
  }

  get dataSource(): TbSandCityExchange | undefined {
    return this._row;
  }
  set dataSource(row: TbSandCityExchange | undefined) {
    this._row = row;
    this.visible = !!row;
    if (!row) return;
    const { consumeMagic: fullPrice, consumeMagicAtt: price } = row;
    const priceColor = Global.model.shobak.score < Number(price) ? color.short : color.white;
    this.img_bghead.showItems(row.getMagicAtt);
    this.lb_title.text = row.name;
    this.box_rate.visible = this.box_price2.visible = this.sp_no.visible = !!fullPrice;
    this.fc_1.text = `${row.rate}折`;
    this.lb_num1.text = fullPrice || price;
    this.lb_num1.color = fullPrice ? color.short : priceColor;
    this.sp_no.width = this.lb_num1.width + 2 * STRIKE.beyond;
    this.lb_num2.text = price;
    this.lb_num2.color = priceColor;
    this.btn_change.disabled = Global.model.shobak.useless.includes(row.id);
    this.btn_change.gray = this.btn_change.disabled || Global.model.shobak.score < Number(price);
    this.btn_change.label = this.btn_change.disabled ? NOT_NEEDED : '兑换';
  }

  private exchange() {
    const { shobak, shobakProxy, tips } = Global.model;
    if (!this._row) return;
    const { id, consumeMagicAtt: price } = this._row;
    if (shobak.score < Number(price)) tips.showTip(ShobakTip.SHORT_OF_SCORE, null, price);
    else shobakProxy.sendExchange(id);
  }
}
