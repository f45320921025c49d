/*
 * Shows what a sweep has brought and starts the next one from the same window. The button goes
 * through `offerSweep`, which picks a free or a paid sweep and hands its type to the proxy.
 * `SWEEP_INFO` then redraws the awards together with the price and the button's label, so the
 * window can stay open from one sweep to the next.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { build } from '../../kit/display/layout';
import { AwardBaseMediator } from '../../ui/award/AwardBaseMediator';
import { mainButton } from '../../ui/widgets/controls';
import { offerSweep, sweepLabel } from './climbing';

const TEXT_GOLD = 3134;

/** What a sweep has brought. It offers the next. */
export class RunetowerSweepMediator extends AwardBaseMediator<undefined> {
  /**
   * Built with the mediator, before there is a view; `initMdr` puts it into the view later.
   */
  private readonly _again = build(mainButton({ name: 'btn_again', singleClick: true, centerX: 0, y: 296 }));

  override get mdrName() {
    return 'RunetowerSweepMediator';
  }

  protected override initMdr() {
    super.initMdr();
    const { runeTowerProxy } = Global.model;
    this._view.guanbi.visible = false;
    // What the next one costs stands with its button, not under the title of what he has got.
    this._view.htm_award.y = 350;
    // Hiding is passed as `giveUp`, so the window closes when the player is short of gold for a
    // paid sweep, not after each sweep.
    this._view.addChild(this._again).on('click', this, () =>
      offerSweep(
        (type) => runeTowerProxy.sweep(type),
        () => this.hide(),
      ),
    );
  }

  protected override registerN() {
    this.subscribe(EventEnum.SWEEP_INFO, this.showSweep);
  }

  protected override opened() {
    this.showSweep();
  }

  protected updateDesc() {
    const { Residualtimes, payResidualtimes, sweepCost } = Global.model.runeTower;
    // With no free sweep and 2 paid ones left this is 2, and the price is shown. With a free one
    // left it is false, and with none of either kind it is 0; both leave the text empty.
    const costs = !Residualtimes && payResidualtimes;
    this._view.htm_award.html = costs ? `是否${Lang.get(TEXT_GOLD, sweepCost)}扫荡？` : '';
    this._again.label = sweepLabel();
  }

  protected getAward() {
    return Global.model.runeTower.sweepInfo.map(({ itemId, itemCount }) => itemInfo(itemId, itemCount));
  }

  /**
   * Awards and price are drawn together, because a sweep changes both what was won and how many
   * sweeps are left.
   */
  private showSweep() {
    this.updateAward(this.getAward());
    this.updateDesc();
  }
}
