import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { LONGEST_NAME } from '../../core/helpers/playerText';
import { MessageManager } from '../../core/MessageManager';
import { NativeShellManager } from '../../core/NativeShellManager';
import type { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { LoginLan } from '../../net/login/LoginLan';
import { LoginModel } from '../../net/login/LoginModel';
import { LoginProxy } from '../../net/login/LoginProxy';
import { loginWebServer } from '../../net/login/loginWebServer';
import { offerRetryOrRestart } from '../../net/login/tellPlayer';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { coverStage } from './coverStage';
import { CreateRoleUI } from './CreateRoleUI';
import { greyUntil } from './greyUntil';

const MALE = 1;
const FEMALE = 2;

/** Makes the account's first character on a server; by itself when the player presses nothing for a while. */
export class CreateRoleModule extends UIBase<InstanceType<typeof CreateRoleUI>> {
  private readonly job = 1;
  private sex = Math.random() >= 0.5 ? FEMALE : MALE;
  /** Seconds until the character is made without the player. */
  private readonly _interval = 30;
  private _countDown = this._interval;
  /** Only the answer to the newest wish for a name counts. */
  private _nameRequest = 0;
  /** The name is his own: only the dice replaces it. */
  private _isNamed = false;
  /** The press that goes on ends the typing. */
  private _wasTyping = false;

  constructor() {
    super(stage);
  }

  protected override initMdr() {
    const ui = (this._view = new CreateRoleUI());
    const press = (node: Node, action: () => void) => node.on('click', this, action);
    press(ui.btn_man, () => this.updateAvatar(MALE));
    press(ui.btn_woman, () => this.updateAvatar(FEMALE));
    // The figures fill the screen: who taps beside the field to put the keyboard away chooses nobody.
    ui.on('down', this, () => {
      this._wasTyping = ui.lb_name.focus;
      this._countDown = this._interval;
    });
    press(ui.box_role1, () => this._wasTyping || this.updateAvatar(MALE));
    press(ui.box_role0, () => this._wasTyping || this.updateAvatar(FEMALE));
    press(ui.btn_fuwen, () => this.updateAvatar(this.sex));
    for (const other of [ui.btn_shouhu, ui.btn_qumo]) {
      other.gray = true;
      press(other, () => tell(LoginLan.ID_7));
    }
    press(ui.img_random, () => this.randomName());
    press(ui.img_start, () => this.createRole());
    ui.box_role1.on('over', this, () => this.showFigures(MALE, this.sex));
    ui.box_role0.on('over', this, () => this.showFigures(FEMALE, this.sex));
    for (const figure of [ui.box_role0, ui.box_role1])
      figure.on('out', this, () => this.showFigures(this.sex));
    ui.lb_name.on('focus', this, this.nameEntered);
    ui.lb_name.on('blur', this, this.nameLeft);
    ui.lb_name.on('enter', this, () => (ui.lb_name.focus = false));
    ui.lb_name.on('input', this, () => {
      // A proposal that comes late does not replace it.
      this._nameRequest++;
      this._isNamed = !!ui.lb_name.text;
      if (ui.lb_name.text.length > LONGEST_NAME) tell(LoginLan.ID_8);
    });
    ui.img_bg.on('loaded', this, this.fit);
    this.updateAvatar(this.sex);
    this.sendCountDown();
    timer.loop(1000, this, this.sendCountDown);
  }

  /** What follows from `askAccount`: no character yet, or one to enter with. */
  protected override registerN() {
    this.subscribe(EventEnum.CREATE_CHARACTER, this.createRole);
    this.subscribe(EventEnum.START_LOAD_RES, () => {
      UIManager.hide(UIEnum.CREATE_ROLE);
      UIManager.show(UIEnum.LOADING);
    });
  }

  protected override showView() {
    super.showView();
    stage.on('resize', this, this.fit);
    this.fit();
    UIManager.hide(UIEnum.LOADING);
    Global.solvik_post('arriveCreateRoleLog', {});
    Global.dot_post('TYPE_SHOW_CREATE_ROLE');
  }

  /** Shown once in a page's life. */
  override hide() {
    const shown = this.isShow;
    timer.clearAll(this);
    stage.off('resize', this, this.fit);
    super.hide();
    if (!shown) return;
    this._view.destroy();
    Global.dot_post('TYPE_HIDE_CREATE_ROLE');
  }

  updateAvatar(sex: number) {
    this.sex = sex;
    this._view.btn_fuwen.selected = true;
    this._view.btn_man.selected = sex === MALE;
    this._view.btn_woman.selected = sex === FEMALE;
    this.showFigures(sex);
    if (!this._isNamed) void this.randomName();
  }

  /** Proposes a name in place of whatever was typed. */
  async randomName() {
    this._isNamed = false;
    this._countDown = this._interval;
    const request = ++this._nameRequest;
    const { datas } = await loginWebServer.randomName(this.sex).catch(() => ({ datas: '' }));
    if (datas && request === this._nameRequest && this.isShow) this._view.lb_name.text = datas;
  }

  sendCountDown() {
    const { lb_name: input, lb_time: label } = this._view;
    if (input.focus) return;
    const left = this._countDown--;
    if (left === 0) void this.createRole();
    label.text = `进入倒计时：${Math.max(left, 0)}`;
  }

  async createRole() {
    const { lb_name: input, img_start: button } = this._view;
    // The count-down may end while an answer is on its way.
    if (button.disabled) return;
    // A phone's keyboard adds a space behind a word that it has proposed.
    const name = input.text.trim();
    if (!name) return tell(LoginLan.ID_4);
    if (name.length > LONGEST_NAME) return tell(LoginLan.ID_6);
    Global.dot_post('TYPE_CLICK_CREATE_ROLE');
    const creation = loginWebServer.createAccount(name, this.job, this.sex).catch(() => undefined);
    const reply = await greyUntil(creation, button);
    if (reply?.success) {
      this.created(String(reply.chrId), name);
      return;
    }
    Global.dot_post('TYPE_CREATE_ROLE_ERROR');
    if (reply) tell(reply.errorMes || LoginLan.BUSY);
    else offerRetryOrRestart(LoginLan.ID_5, () => this.askAccount());
  }

  /** When no answer comes, the character may have been made all the same. `registerN` hears what the account has. */
  private askAccount() {
    LoginProxy.instance.queryAccount(LoginModel.instance.serverId);
  }

  private created(chrId: string, nickname: string) {
    const { area, serverId } = LoginModel.instance;
    Global.dot_post('TYPE_CREATE_ROLE_SUCCESS');
    LoginProxy.instance.getServerHostForHttp(chrId);
    UIManager.hide(UIEnum.CREATE_ROLE);
    MessageManager.event(EventEnum.START_LOAD_RES);
    Global.solvik_post('createRoleLog', { role_id: chrId, nickname, area, server_id: parseInt(serverId) });
    const now = String(Global.serverTime);
    NativeShellManager.instance.reportUpGrage(`${serverId}服`, serverId, nickname, chrId, '1', now);
  }

  /** What is typed replaces the proposal. */
  private nameEntered() {
    this._view.lb_time.visible = false;
    this._view.lb_name.select();
  }

  private nameLeft() {
    this._countDown = this._interval;
    this._view.lb_time.visible = true;
    this.sendCountDown();
  }

  private showFigures(...sexes: number[]) {
    const ui = this._view;
    const [male, female] = [sexes.includes(MALE), sexes.includes(FEMALE)];
    ui.img_role1.visible = male;
    ui.img_role1_gray.visible = !male;
    ui.img_role0.visible = female;
    ui.img_role0_gray.visible = !female;
  }

  private fit() {
    this._view.dockArea = stage.safeArea;
    this._view.size(stage.width, stage.height);
    coverStage(this._view.img_bg);
  }
}

function tell(text: string) {
  Global.model.tips.showCommonTip(text);
}
