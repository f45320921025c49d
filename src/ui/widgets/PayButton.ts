import { TEXT_CURRENCY } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { doPay } from '../../core/helpers/shortcuts';
import { Lang } from '../../core/Lang';
import { build, control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { fontSize } from '../theme';
import { mainButton } from './controls';
import { BUTTON } from './setInviting';

/** Buys a row of the top-up table, and says its price. */
export class PayButton extends Node {
  readonly button = this.addChild(
    build(mainButton({ name: 'btn_pay', singleClick: true, labelSize: fontSize.body })),
  );
  /** Asked before anything is paid: room in the bag, for example. */
  isAllowed: (() => boolean) | undefined;
  /** A question of the tips' table, and what fills it: asked before much is paid. */
  question: readonly [tip: number, ...values: unknown[]] | undefined;
  private _index = 0;

  constructor() {
    super();
    this.size(BUTTON.width, BUTTON.height);
    this.button.on('click', this, this.pay);
  }

  /** `index` is the row's; `verb` stands behind the price: "30元 续费". */
  show(index: number, verb = '') {
    const row = Global.model.user.topUpVo[index];
    this._index = index;
    this.button.disabled = !row;
    this.button.label = `${row?.id ?? '--'}${Lang.get(TEXT_CURRENCY)} ${verb}`.trim();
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
    const { _index: index, question } = this;
    if (!(this.isAllowed?.() ?? true)) return;
    if (!question) return doPay(index);
    const [tip, ...values] = question;
    Global.model.tips.showTip(tip, (yes) => yes && doPay(index), ...values);
  }
}

export const payButton = control<PayButton, NodeProps>(PayButton);
