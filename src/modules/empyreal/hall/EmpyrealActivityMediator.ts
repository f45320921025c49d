/*
 * Fills the tower's activity page from `curActivity` of the model and wires its buttons to the
 * ranking, the rules and the way in. The texts are read again whenever `opened` runs, which also
 * sends a mode request.
 */
import { Global } from '../../../core/Global';
import { AppModule } from '../../../ui/AppModule';
import { HostedView } from '../../../ui/HostedView';
import { UIManager } from '../../../ui/UIManager';
import { showTowerRules } from '../showTowerRules';
import { CROSS_HALL, EmpyrealTip, FIRST_LAYER, MAP_COPY_TYPE_EMPYREAL } from '../terms';
import { EmpyrealActivityUI } from './EmpyrealActivityUI';
import { EmpyrealRankMediator } from './EmpyrealRankMediator';

export class EmpyrealActivityMediator extends HostedView<InstanceType<typeof EmpyrealActivityUI>> {
  override get mdrName() {
    return 'EmpyrealActivityMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new EmpyrealActivityUI());
    ui.btn_rank.on('click', this, () => AppModule.getInstance().showView(EmpyrealRankMediator));
    ui.btn_help.on('click', this, showTowerRules);
    ui.btn_go.on('click', this, this.enter);
  }

  protected override opened() {
    const ui = this._view;
    const { empyreal } = Global.model;
    const { fbInfoPanelItems, text, timeDesc } = empyreal.curActivity;
    const [eventTime, dailyTime = ''] = timeDesc[0];
    // The part before the first semicolon is the description; the second part is the tip number
    // that `showTowerRules` reads.
    ui.lb_dec.text = text.split(';')[0];
    ui.lb_dectime.text = eventTime;
    ui.lb_dailytime.text = dailyTime;
    // Caption and value are switched together, and a daily time that only repeats the event time
    // is left out.
    ui.lb_daily.visible = ui.lb_dailytime.visible = dailyTime !== eventTime;
    ui.list_award.showItems(fbInfoPanelItems.map((id) => [id]));
    Global.model.empyrealProxy.sendMode();
  }

  /**
   * The map is checked before the opening hours, so a player already in the tower just has the
   * window closed, even when the activity is over.
   */
  private enter() {
    const { empyreal, copyProxy, scene, tips } = Global.model;
    // He looks at it in the tower itself.
    if (scene.currentMap?.copyType === MAP_COPY_TYPE_EMPYREAL) return UIManager.hide(CROSS_HALL);
    if (!empyreal.curActivity.isOpen) return tips.showTip(EmpyrealTip.CLOSED);
    copyProxy.sendInCopyMap(FIRST_LAYER);
  }
}
