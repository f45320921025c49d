/*
 * Draws one row of the exchange list and acts on its button. Assigning `dataSource` keeps the
 * offer and fills the row, and whether the offer has a price decides the rest. With a price the
 * button sends the exchange, without one it opens the treasure window. Once the player needs no
 * more of the piece, a label takes the place of the button.
 */
import { Global } from '../../core/Global';
import { readItemPair } from '../../core/helpers/goods';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import type { EquipVo } from '../../core/tables/EquipVo';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { gap, text } from '../../ui/theme';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import { mainButton } from '../../ui/widgets/controls';
import { currencyOf } from '../../ui/widgets/currency';
import { priced } from '../../ui/widgets/Price';

const TEXT_HUNT = 3119;
const TEXT_EXCHANGE = 3120;
const size = { width: 545, height: 88 } as const;
const key = { width: 130, height: 46 } as const;

/**
 * Ownership is worked out by the page and not by the row, because it depends on the place of the
 * offer in the table.
 */
export interface Offer {
  readonly piece: EquipVo;
  readonly costValue: string;
  readonly isOwned: boolean;
}

/**
 * Of `lb_num`, `lb_way` and `img_has` the row shows just one at a time, chosen in `dataSource`.
 */
const DragonOfferUI = view(
  'ui.modules.Equipment.DragonOfferUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...size, visible: false }),
    embed(PropsView, { name: 'prop', x: gap.edge, y: 13 }),
    label({ name: 'lb_equipname', ...text.heading, x: 94, centerY: 0 }),
    box({ right: gap.edge, centerY: 0, width: key.width }, [
      label({ name: 'lb_way', text: '寻宝获得', ...text.caption, centerX: 0, y: 4 }),
      priced({}, { name: 'lb_num' }, mainButton({ name: 'btn_mix', singleClick: true, ...key })),
    ]),
    label({
      name: 'img_has',
      text: '已拥有',
      ...text.heading,
      color: text.hint.color,
      right: 48,
      centerY: 0,
    }),
  ]),
);

/** A piece on offer: for a price, or in the treasure hunt. */
export class DragonOffer extends DragonOfferUI {
  private _offer: Offer | undefined;

  constructor() {
    super();
    this.prop.hasName = false;
    this.btn_mix.on('click', this, this.exchang);
  }

  /**
   * Without an offer the row keeps its last look, but a press then does nothing, because exchang
   * checks for the offer. With one, each mark is set for both cases, so nothing is left over from
   * the offer before.
   */
  set dataSource(offer: Offer | undefined) {
    this._offer = offer;
    if (!offer) return;
    const { piece, isOwned } = offer;
    const { cost } = this;
    this.prop.dataSource = piece;
    this.lb_equipname.text = piece.name;
    this.lb_equipname.color = piece.color;
    this.lb_num.visible = !isOwned && !!cost;
    this.lb_way.visible = !isOwned && !cost;
    if (cost) this.lb_num.show(cost.id, cost.count);
    this.btn_mix.skin = cost ? 'Common/btn_red.png' : 'Common/btn_blue.png';
    this.btn_mix.label = Lang.get(cost ? TEXT_EXCHANGE : TEXT_HUNT);
    this.btn_mix.visible = !isOwned;
    this.img_has.visible = isOwned;
    // The dot means that the price can be paid now: for a count of 50 it shows with 50 held, and
    // not with 49.
    UIHelper.showBtnRedPoint(this.btn_mix, !isOwned && !!cost && currencyOf(cost.id).held >= cost.count);
  }

  /**
   * Undefined for an empty `costValue`, which the other members read as "only in the treasure
   * hunt". It is read anew from the offer each time.
   */
  private get cost() {
    return this._offer?.costValue ? readItemPair(this._offer.costValue) : undefined;
  }

  private exchang() {
    const { props, dragonEquipProxy } = Global.model;
    const { cost, _offer: offer } = this;
    if (!offer) return;
    if (!cost) return UIManager.show(UIEnum.TREASURE);
    // The bag is looked at only once the price has passed. The price goes into the count of cells
    // along with the new piece, and the request is sent only if both checks pass.
    if (
      currencyOf(cost.id).check(cost.count) &&
      props.checkBagCellNum(props.cellsFor([itemInfo(offer.piece.id)], [cost]))
    )
      dragonEquipProxy.DragonExchang(offer.piece.id);
  }
}
