import { Global } from '../../core/Global';
import { doPay } from '../../core/helpers/shortcuts';
import { build, control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { fontSize } from '../theme';
import { mainButton } from './controls';
import { BUTTON } from './setInviting';

const TIP_PAY = 51_108;

/** Buys a row of the top-up table, and says its price. */
export class PayButton extends Node {
  readonly button = this.addChild(
    build(mainButton({ name: 'btn_pay', singleClick: true, labelSize: fontSize.body })),
  );
  /** Asked before anything is paid: room in the bag, for example. */
  isAllowed: (() => boolean) | undefined;
  /** A question of the tips' table, and what fills it, in place of the plain one for the price. */
  question: readonly [tip: number, ...values: unknown[]] | undefined;
  private _index = 0;

  constructor() {
    super();
    this.size(BUTTON.width, BUTTON.height);
    this.button.on('click', this, this.pay);
  }

  /** `index` is the row's; `verb` stands behind the price: "30充值券 续费". */
  show(index: number, verb = '') {
    const { props, user } = Global.model;
    const row = user.topUpVo[index];
    const unit = props.getPropVoByID(props.TOPUP_ITEM)?.name ?? '';
    this._index = index;
    this.button.disabled = !row;
    this.button.label = `${row?.id ?? '--'}${unit} ${verb}`.trim();
  }

  /** Grey, with a word in place of the price: "已购买". */
  close(word: string) {
    this.button.disabled = true;
    this.button.label = word;
  }

  protected override sizeChanged() {
    this.button.size(this.width, this.height);
    super.sizeChanged();
  }

  private pay() {
    const { _index: index } = this;
    if (!(this.isAllowed?.() ?? true)) return;
    const { props, tips, user } = Global.model;
    const price = user.topUpVo[index]?.id ?? 0;
    // Who is short of them learns that at once.
    if (price > props.getPropCount(props.TOPUP_ITEM)) return doPay(index);
    const [tip, ...values] = this.question ?? [TIP_PAY, price];
    tips.showTip(tip, (yes) => yes && doPay(index), ...values);
  }
}

export const payButton = control<PayButton, NodeProps>(PayButton);
