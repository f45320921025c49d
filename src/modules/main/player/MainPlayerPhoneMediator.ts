import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { pageValue } from '../../../core/page';
import type { Button } from '../../../kit/display/Button';
import type { Node, PointerInput } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { FontclipEffect } from '../../../ui/effects/FontclipEffect';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { CoinFlight } from '../flights/CoinFlight';
import { MainPlayerUI } from './MainPlayerUI';
import { PlayerPkStateMediator } from './PlayerPkStateMediator';
import { pkModeSkin } from './PlayerPKStateUI';

// Milliseconds
const DOUBLE_TAP = 400;
const BUFF_DELAY = 500;

/** Of the number: with the word before it, and all the room above the money. */
const powerArea = { x: -52, y: -7, width: 200, height: 46 };

/** The corner with the player's portrait, level, power and gold, his PK mode and his buffs. */
export class MainPlayerPhoneMediator extends UIBase<InstanceType<typeof MainPlayerUI>> {
  private _power!: FontclipEffect;
  private lastClickTime = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainPlayerPhoneMediator';
  }

  protected override initMdr() {
    const { assist, user } = Global.model;
    const ui = (this._view = new MainPlayerUI());
    this._power = new FontclipEffect(ui.fc_combatnum);
    ui.img_role.skin = user.getroleicon(user.data.sex, user.data.vocation);
    ui.img_role.on('click', this, () => assist.exeLink(GameEnum.OPEN, [UIEnum.EQUIPMENT]));
    ui.fc_combatnum.hitArea = powerArea;
    ui.fc_combatnum.on('click', this, () => UIManager.show(UIEnum.ATTRIBUTE));
    ui.img_state.on('click', this, () => assist.toLink(GameEnum.LINK_ID_NOBLE));
    ui.btn_add2.on('click', this, () => user.showChargeWindow());
    this.connect(ui.vipMarkBtn, ui.img_pk, this.vipClickHandler);
    this.connect(ui.buffMarkBtn, ui.btn_jingjian, this.buffClickHandler);
    MessageManager.on(EventEnum.UPDATE_LV, this, this.onUpDateLevel);
    MessageManager.on(EventEnum.ZHUAN_SHENG, this, this.onUpDateLevel);
    MessageManager.on(EventEnum.UPDATE_POWER, this, this.updatePower);
    MessageManager.on(EventEnum.CHANGE_PK_MODE, this, this.onUpdatePkMode);
    MessageManager.on(EventEnum.CHANGE_GOLD, this, this.updateData);
    // A reconnect brings all anew without an event for each, and the character only with its map.
    MessageManager.on(EventEnum.MAP_COMPLETED, this, this.opened);
  }

  protected override opened() {
    this.onUpDateLevel();
    this.updatePower();
    this.updateData();
    this.onUpdatePkMode();
    CoinFlight.portrait = this._view.img_role.localToGlobal(0, 0);
  }

  private connect(area: Node, button: Button, onClick: (input: PointerInput) => void) {
    area.on('click', this, onClick);
    area.on('over', this, () => (button.selected = true));
    area.on('out', this, () => (button.selected = false));
  }

  private onUpDateLevel() {
    this._view.lb_lv.text = Global.model.user.roleLvStr;
  }

  private updatePower() {
    const { entityMgr, user } = Global.model;
    this._power.value = entityMgr.getMainChar()?.dataInfo?.power ?? user.userData!.power;
  }

  private updateData() {
    this._view.lb_num2.text = Global.model.user.gold;
  }

  private onUpdatePkMode() {
    this._view.img_pk.skin = pkModeSkin(Global.model.user.data.attackMode ?? 0);
  }

  private vipClickHandler() {
    const popup = AppModule.getInstance().showView(PlayerPkStateMediator, { item: this._view.img_pk });
    if (popup) MediatorDisPlayManager.addsuspensionMdr(this._view.vipMarkBtn, popup);
  }

  /**
   * The buffs wait a moment: a second tap opens the developers' window instead, unless the page says that its server obeys
   * no commands. It counts when it was made, not when a slow machine gets round to it.
   */
  private buffClickHandler({ ctrlKey, time: now }: PointerInput) {
    if (pageValue('obeysCommands') === false) return this.delayShowBuf();
    timer.clear(this, this.delayShowBuf);
    if ((Global.isLocal && ctrlKey) || now - this.lastClickTime < DOUBLE_TAP)
      UIManager.show(UIEnum.GM_COMMAND);
    else timer.once(BUFF_DELAY, this, this.delayShowBuf);
    this.lastClickTime = now;
  }

  private delayShowBuf() {
    MessageManager.event(EventEnum.SHOW_BUFFS);
  }
}
