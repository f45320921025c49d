import { Global } from '../../../core/Global';
import { ViewTools } from '../../../core/helpers/ViewTools';
import { LoginProxy } from '../../../net/login/LoginProxy';
import { CloseHandle } from '../../../ui/CloseHandle';
import { CopyResultWindow } from '../../../ui/copy/CopyResultWindow';
import { SceneProxy } from '../../../world/scene/SceneProxy';
import { EmpyrealSettleAccountsUI } from './EmpyrealSettleAccountsUI';
import { placeText } from './placeText';

/** Milliseconds in which a tap beside it, meant for the fight, does nothing. */
const SHIELDED = 3000;
const LEAST_SECONDS = 5;

export class EmpyrealSettleAccountsModule extends CopyResultWindow<
  InstanceType<typeof EmpyrealSettleAccountsUI>
> {
  /** 5 to 9, so that the players don't all leave at once. */
  protected override get seconds() {
    return LEAST_SECONDS + Math.floor(Math.random() * LEAST_SECONDS);
  }

  override show() {
    if (!this.isShow) super.show();
  }

  protected makeView() {
    const ui = new EmpyrealSettleAccountsUI();
    ui.img_title.skin = 'bigImage/CrossHall/over.png';
    new CloseHandle(this, ui.btn_dropout);
    return ui;
  }

  protected fill() {
    const ui = this._view;
    const { empyreal } = Global.model;
    ViewTools.HideDialogOnSide(SHIELDED, ui);
    ui.lb_rank.text = placeText(empyreal.personRank);
    ui.lb_integral.text = String(empyreal.personScore);
    const [own, ofGuild] = [empyreal.personRank, empyreal.familyRank].map((place) =>
      empyreal.rewardOf(place),
    );
    ui.list_award1.showItems(own);
    ui.lb_none1.visible = !own;
    ui.list_award2.showItems(ofGuild);
    ui.lb_none2.visible = !ofGuild;
  }

  /** Wherever he is by then: until he logs out there, all that he asks goes to the event's server. */
  protected override settle() {
    if (Global.model.login.isInCrossServer) LoginProxy.instance.sendCrossServerOut();
  }

  protected override leave() {
    if (!Global.model.login.isInCrossServer) SceneProxy.instance.sendUseHuiChengFu();
  }
}
