/*
 * Offers the four PK modes and sends the chosen one to the server. It doesn't set the mode itself:
 * it hides after sending, and also whenever the mode changes or the main screen is shown or
 * hidden.
 */
import { PkModeEnum } from '#proto/base';
import { CS360_ChangePkModeSchema } from '#proto/skill';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Node } from '../../../kit/display/Node';
import { ClientSocket } from '../../../net/ClientSocket';
import { layers } from '../../../ui/layers';
import { UIBase } from '../../../ui/UIBase';
import { PlayerPKStateUI } from './PlayerPKStateUI';

const TIP_NO_GUILD = 146;
const BELOW_ANCHOR = 45;

/** The choice of whom the player attacks. It hangs below the node that it is shown with. */
export class PlayerPkStateMediator extends UIBase<InstanceType<typeof PlayerPKStateUI>, { item: Node }> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'PlayerPkStateMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new PlayerPKStateUI());
    // The mode travels as a bound argument, so one handler serves all four rows.
    ui.box_state0.on('click', this, this.onSelectPkState, [PkModeEnum.PEACE]);
    ui.box_state1.on('click', this, this.onSelectPkState, [PkModeEnum.TEAM]);
    ui.box_state2.on('click', this, this.onSelectPkState, [PkModeEnum.FAMILY]);
    ui.box_state3.on('click', this, this.onSelectPkState, [PkModeEnum.NOLIMIT]);
  }

  protected override registerN() {
    this.subscribe(EventEnum.CHANGE_PK_MODE, this.hide);
    this.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, this.hide);
  }

  protected override opened({ item }: { item: Node }) {
    const { x, y } = item.localToGlobal(0, 0);
    // In the player's corner the tag lies at y 78, so the panel starts at 123, just under the
    // touch box that ends at 120.
    this._view.pos(x, y + BELOW_ANCHOR);
  }

  private onSelectPkState(type: PkModeEnum) {
    const { tips, user } = Global.model;
    // Without a guild nothing is sent, and the panel stays open for another choice.
    if (type === PkModeEnum.FAMILY && !user.data.commonData.familyId) return void tips.showTip(TIP_NO_GUILD);
    ClientSocket.send(CS360_ChangePkModeSchema, { type });
    this.hide();
  }
}
