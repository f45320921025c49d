/*
 * Asks the player to confirm the price of a sure raise. `fill` shows the price from the given
 * step, and the button leads to `buy`, which checks the purse, sends the request and closes the
 * dialog. The new rate arrives later with the server's reply.
 */
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { TipDialog } from '../../ui/TipDialog';
import { currencyOf } from '../../ui/widgets/currency';
import { SwordRateUpTipUI } from './SwordRateUpTipUI';

const HEAVENLY_COIN = 'consumHeavenlyCoin';

interface Params {
  /**
   * The table keeps the amount as text, so both uses turn it into a number.
   */
  readonly equipPos: number;
  readonly pos: number;
  readonly level: { readonly addSuccessMagic: string; readonly addSuccessPar: string };
}

/** Sells a sure success for the next level of a sword's slot. */
export class SwordRateUpTipMediator extends TipDialog<InstanceType<typeof SwordRateUpTipUI>, Params> {
  override get mdrName() {
    return 'SwordRateUpTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new SwordRateUpTipUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_up.on('click', this, () => this._params && this.buy(this._params));
  }

  protected fill({ level }: Params) {
    const { price } = this._view;
    // A price of another kind is not shown.
    price.visible = level.addSuccessMagic === HEAVENLY_COIN;
    price.show(HEAVENLY_COIN, Number(level.addSuccessPar));
  }

  private buy({ equipPos, pos, level }: Params) {
    // Too few coins send nothing and leave the dialog open.
    if (!currencyOf(HEAVENLY_COIN).check(Number(level.addSuccessPar))) return;
    Global.model.swordProxy.sendSwordOdds(equipPos, pos);
    this.hide();
  }
}
