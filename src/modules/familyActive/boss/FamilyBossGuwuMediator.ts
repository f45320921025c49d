/*
 * Offers two ways to strengthen the damage against the boss, one for each kind of inspire, and
 * shows the bonus and how many inspires are left. A click checks the cost and hands the request to
 * the currency's spending step. The server's new counts arrive as an event, which runs `opened`
 * again and redraws everything.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { idOf, readCost, standIns } from '../../../core/helpers/goods';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { checkCost, currencyOf } from '../../../ui/widgets/currency';
import { FamilyActiveTip, InspireKind } from '../terms';
import { FamilyBossGuwuUI } from './FamilyBossGuwuUI';
import { bonusText, inspireRow, inspiresLeft } from './inspires';

/** Sells more damage against the guild boss. */
export class FamilyBossGuwuMediator extends UIBase<InstanceType<typeof FamilyBossGuwuUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}FamilyActive.atlas`];

  override get mdrName() {
    return 'FamilyBossGuwuMediator';
  }

  /**
   * Ties each kind to its button and price label, so that drawing and clicking cannot mix them up.
   * It reads `_view`, so it may be used only after `initMdr` has set that.
   */
  private get offers() {
    const ui = this._view;
    return [
      { kind: InspireKind.COINS, button: ui.btn1, price: ui.lb_gold },
      { kind: InspireKind.GOLD, button: ui.btn2, price: ui.lb_diamond },
    ];
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyBossGuwuUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    for (const { kind, button } of this.offers) button.on('click', this, () => this.inspire(kind));
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_BOSS_GUWU, this.opened);
  }

  protected override opened() {
    // Never below 0, so the text cannot show a negative count and the test for what is left stays
    // a plain truth test.
    const left = Math.max(inspiresLeft(), 0);
    for (const { kind, button, price } of this.offers) {
      // No row means nothing to buy, either because no inspires are left or because the kind has
      // no further row. The button is then disabled and the price hidden.
      const next = left ? inspireRow(kind) : undefined;
      // Only the first cost has room on the label; `inspire` checks them all.
      const [cost] = next ? readCost(next.costMagic, next.costParam) : [];
      button.disabled = !next;
      price.visible = !!cost;
      if (cost) price.show(idOf(cost), cost.count);
    }
    this._view.lb_add.text = bonusText(inspireRow(InspireKind.COINS), inspireRow(InspireKind.COINS, 0));
    this._view.lb_left.text = `本场还可鼓舞${left}次`;
  }

  /**
   * Looks up the row at the click, not when drawing, so the cost fits the present count. The gold
   * part goes to `spend` together with `send`: a cost of 50 gold passes 50, a cost without gold
   * passes 0. Without a row, or if `checkCost` refuses, nothing is sent.
   */
  private inspire(kind: number) {
    const next = inspireRow(kind);
    const costs = next ? readCost(next.costMagic, next.costParam) : [];
    const gold = costs.find(({ of }) => of === 'gold')?.count ?? 0;
    const send = () => Global.model.familyActiveProxy.send891_FamilyBossInspire(kind);
    if (next && checkCost(costs)) currencyOf(standIns.gold).spend(gold, FamilyActiveTip.INSPIRE, send);
  }
}
