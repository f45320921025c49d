import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { NOT_NEEDED } from '../../ui/widgets/GoodsCell';
import { PRICE_LINE, struckOut } from '../../ui/widgets/Price';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { TbSandCityExchange } from './tables';
import { ShobakTip } from './terms';

const size = { width: 338, height: 116 } as const;
const key = { width: 112, height: gap.thumb } as const;

export const ShobakShopItemUI = view(
  'ui.modules.ShobakShow.ShobakShopItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    rewardRow({ name: 'img_bghead', x: gap.edge, y: 34, width: 62 }),
    label({ name: 'lb_title', ...text.heading, x: 94, y: gap.item }),
    box({ name: 'box_rate', x: 2, y: 4 }, [
      image({ skin: 'Common/DiscountBg.png', width: 62, height: 26 }),
      label({ name: 'fc_1', ...text.overlay, y: 4, width: 56, align: 'center' }),
    ]),
    box({ right: gap.edge, bottom: gap.item, width: key.width, height: PRICE_LINE + key.height }, [
      // Siege score is neither money nor an item.
      box({ centerX: 0, height: PRICE_LINE }, [
        label({ name: 'lb_price', ...text.body, y: 4 }),
        struckOut({ name: 'lb_oldPrice' }),
      ]),
      mainButton({
        name: 'btn_change',
        singleClick: true,
        label: '兑换',
        labelSize: fontSize.body,
        bottom: 0,
        ...key,
      }),
    ]),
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
    this.box_rate.visible = this.lb_oldPrice.visible = !!fullPrice;
    this.fc_1.text = `${row.rate}折`;
    this.lb_price.text = `积分 ${price}`;
    this.lb_price.color = priceColor;
    // In this order: what both take is centred with the text.
    this.lb_oldPrice.x = this.lb_price.width + gap.item;
    this.lb_oldPrice.text = fullPrice;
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
