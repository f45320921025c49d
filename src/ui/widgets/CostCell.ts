import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { type Goods, idOf } from '../../core/helpers/goods';
import { goodsInfo } from '../../core/helpers/itemInfo';
import { StringUtils } from '../../core/helpers/StringUtils';
import { build, image, richText } from '../../kit/display/layout';
import { PropsView } from '../cells/PropsView';
import { color, fontSize } from '../theme';
import { currencyOf, type Hidable } from './currency';

/** With the numbers below the icon, which are wider than it. */
export const COST_CELL = { icon: 62, width: 120, height: 84 } as const;

/** One part of a cost: held and needed. While it is short it bears a plus, and a click leads to more of it. */
export class CostCell extends PropsView {
  private _goods: Goods | undefined;
  private readonly _plus = this.addChild(
    build(image({ skin: 'Common/Add.png', x: 36, y: 36, width: 28, height: 28 })),
  );
  private readonly _numbers = this.addChild(
    build(
      richText({
        x: (COST_CELL.icon - COST_CELL.width) / 2,
        y: COST_CELL.icon + 2,
        width: COST_CELL.width,
        align: 'center',
        fontSize: fontSize.small,
        color: color.text,
      }),
    ),
  );

  constructor() {
    super();
    this.hasName = this.hasNum = this.showNotSp = false;
  }

  get isEnough(): boolean {
    return this.held >= (this._goods?.count ?? 0);
  }

  private get held(): number {
    return this._goods ? currencyOf(idOf(this._goods)).held + this.worn : 0;
  }

  /** Of an ingredient that may be a worn piece. */
  private get worn(): number {
    const { _goods: goods } = this;
    return goods?.of === 'item' && goods.orWorn ? Global.model.props.isInwear(goods.id) : 0;
  }

  show(goods: Goods) {
    this._goods = goods;
    this.dataSource = Object.assign(goodsInfo(goods), { bind: false });
    this.drawHeld();
  }

  drawHeld() {
    const { isEnough } = this;
    const held = StringUtils.color(amountText(this.held), isEnough ? color.enough : color.short);
    this._numbers.html = `${held}/${amountText(this._goods?.count ?? 0)}`;
    this._plus.visible = !isEnough;
  }

  tellShort(window?: Hidable) {
    if (this._goods) currencyOf(idOf(this._goods)).tellShort(this._goods.count - this.worn, window);
  }

  override tipHandler() {
    if (this.isEnough) super.tipHandler();
    else this.tellShort();
  }
}
