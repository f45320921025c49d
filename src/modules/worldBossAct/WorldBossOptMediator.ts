/*
 * Offers the two ways to buy inspiration. A click goes through the price widget, the proxy sends
 * the request, and the event of the server's answer redraws the view from the model. Nothing is
 * counted down here, so the number left changes only with what the server tells.
 */
import { ActivityIds } from '../../core/ActivityIds';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { ActivityTracker } from './ActivityTracker';
import { Inspiration, TIP_INSPIRE } from './terms';
import { WorldBossOptUI } from './TrackerUIs';
import { WorldBossActProxy } from './WorldBossActProxy';

const TIP_RULES = 17801;

/** What can be done at the world boss: inspiration, the rules, leaving. */
export class WorldBossOptMediator extends ActivityTracker<InstanceType<typeof WorldBossOptUI>> {
  protected readonly activityId = ActivityIds.WORLD_BOSS;

  /**
   * Once the boss is dead there is nothing left to inspire, so a later call does not open the
   * tracker.
   */
  override show(host?: readonly [Node]) {
    if (!Global.model.worldBossAct.bossDied) super.show(host);
  }

  protected makeView() {
    return new WorldBossOptUI();
  }

  /** In the order of the terms. */
  private get ways() {
    // Matched to `inspireTerms` by index without a check, so a third way there needs a third entry
    // here, or the destructuring throws.
    const ui = this._view;
    return [
      { button: ui.btn_coins, price: ui.price_coins, note: ui.lb_coins },
      { button: ui.btn_gold, price: ui.price_gold, note: ui.lb_gold },
    ];
  }

  protected override initMdr() {
    super.initMdr();
    new HelpNotesHandle(this._view.btn_help, TIP_RULES);
    Global.model.worldBossAct.inspireTerms.forEach(({ type }, i) => {
      const { button, price } = this.ways[i];
      button.on('click', this, () =>
        price.spend(TIP_INSPIRE, () => WorldBossActProxy.instance.inspire(type)),
      );
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.QMTL_ZHANWEI_INFO, this.redraw);
    // Asked after subscribing, so the event of the answer finds its listener.
    WorldBossActProxy.instance.inspire(Inspiration.ASK);
  }

  protected override redraw() {
    const { inspireEffect, inspireLeft, inspireTerms } = Global.model.worldBossAct;
    this._view.lb_effect.text = `当前鼓舞：伤害 +${inspireEffect}%`;
    inspireTerms.forEach((terms, i) => {
      const { button, price, note } = this.ways[i];
      // Before the first answer the list is empty and the full number of the terms is shown. A 0
      // from the server stays 0, since `??` replaces only a missing value.
      const left = inspireLeft[i] ?? terms.times;
      price.show(terms.moneyType, terms.price);
      // Without the setting nobody knows what it costs.
      price.visible = terms.price > 0;
      note.text = `${terms.percent ? `+${terms.percent}%，` : ''}余${left}次`;
      button.disabled = left <= 0 || !terms.price;
    });
  }
}
