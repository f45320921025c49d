/*
 * Fills the battle page from the settings model and opens the pickup filter. Kinds and filter work
 * on the same stored rows, so the page listens for the filter's closing and then draws its list of
 * kinds again. Restoring the defaults refills everything through SetPage.
 */
import { Global } from '../../../core/Global';
import { AppModule } from '../../../ui/AppModule';
import { UIBase } from '../../../ui/UIBase';
import { PickupSetMediator } from '../PickupSetMediator';
import { BattleSetUI } from './BattleSetUI';
import { SetPage } from './SetPage';

export class BattleSetMediator extends SetPage<InstanceType<typeof BattleSetUI>> {
  override get mdrName() {
    return 'BattleSetMediator';
  }

  protected makeView() {
    const ui = new BattleSetUI();
    ui.box_pick.on('click', this, () => AppModule.getInstance().showView(PickupSetMediator));
    return ui;
  }

  protected override registerN() {
    // Keeps the subscription that refills the page after a reset.
    super.registerN();
    this.subscribe(UIBase.HIDE, this.windowClosed);
  }

  updateView() {
    const { settings } = Global.model;
    const ui = this._view;
    const [fightProtect, [autoBuy], [autoSkill]] = settings.getBattleSetData();
    ui.list_battle_set.array = fightProtect;
    ui.box_auto_buy.dataSource = autoBuy;
    // The cell ignores a missing row, so an unused switch has to be hidden here.
    ui.box_auto_buy.visible = !!autoBuy;
    ui.box_auto_skill.dataSource = autoSkill;
    ui.box_auto_skill.visible = !!autoSkill;
    ui.list_pick.array = settings.getBattleTypsSet();
  }

  /** The filter changes the same rows as the switches of the kinds. */
  private windowClosed(window: UIBase) {
    // The hiding of other windows changes nothing in this list.
    if (window instanceof PickupSetMediator) this._view.list_pick.refresh();
  }
}
