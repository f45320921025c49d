import { ExpCopyVictoryModule, type ExpResult } from '../ExpCopyVictoryModule';

/** The end of the experience trial. */
export class ExpSettleMediator extends ExpCopyVictoryModule {
  override get mdrName() {
    return 'ExpSettleMediator';
  }

  /** It ends with his points. */
  protected override get isWon() {
    return true;
  }

  protected override fill(result: ExpResult) {
    super.fill(result);
    const ui = this._view;
    const [, exp, , points = 0] = result;
    if (!exp) ui.fc_getValue.text = '';
    ui.box_consumehyd.visible = true;
    ui.lbl_consumehyd.text = String(points);
  }
}
