import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import type { Node } from '../../kit/display/Node';
import { tabStorage } from '../../kit/host/Storage';
import { loader } from '../../kit/load/Loader';
import { stage } from '../../kit/stage/Stage';
import { LoginLan } from '../../net/login/LoginLan';
import { IN_WORLD, LoginModel, noteWorld, takeWorld } from '../../net/login/LoginModel';
import { LoginProxy } from '../../net/login/LoginProxy';
import type { ImportServerReply, ServerListReply } from '../../net/login/loginWebServer';
import { coverStage } from './coverStage';
import { greyUntil } from './greyUntil';
import { LoginGameNoticeMediator } from './LoginGameNoticeMediator';
import { LoginGameServerListMediator } from './LoginGameServerListMediator';
import { LoginGameUI } from './LoginGameUI';
import { serverGroups } from './serverGroups';

/** The first screen: log in or register, choose a server, enter the game. */
export class LoginGameMediator extends Single {
  /** What "enter game" does; the start-up sets it. */
  static startGame = () => {};

  private readonly _view = new LoginGameUI();
  private _isCheckSelect = true;

  static get instance(): LoginGameMediator {
    return single(LoginGameMediator);
  }

  static async show() {
    Global.dot_post('TYPE_SHOW_LOGIN');
    const atlas = `${loader.atlasPath}LoginGame.atlas`;
    if (!loader.get(atlas)) await loader.load(atlas);
    this.instance.open();
  }

  constructor() {
    super();
    const ui = this._view;
    const press = (node: Node, action: () => void) => node.on('click', this, action);
    press(ui.btn_enter, this.logIn);
    press(ui.btn_register, this.register);
    press(ui.btn_deleteAccount, () => (ui.input_account.text = ui.input_password.text = ''));
    press(ui.btn_goRegister, () => this.switchLoginView(true, true));
    press(ui.lb_goAccount, () => this.switchLoginView(true, false));
    press(ui.btn_changeAccount, () => this.switchLoginView(true, false));
    press(ui.lb_serverList, () => greyUntil(LoginProxy.instance.queryServerList(), ui.lb_serverList));
    press(ui.box_check, () => this.check(!this._isCheckSelect));
    press(ui.btn_notice, () => LoginGameNoticeMediator.show());
    press(ui.btn_enterGame, this.enterGame);
    ui.input_account.on('enter', this, () => (ui.input_password.focus = true));
    // A new account comes with a proposal, which a phone can hardly delete.
    for (const input of [ui.input_accountReg, ui.input_passwordReg]) input.on('focus', input, input.select);
    ui.input_password.on('enter', this, this.logIn);
    ui.input_accountReg.on('enter', this, () => (ui.input_passwordReg.focus = true));
    ui.input_passwordReg.on('enter', this, this.register);
    // A phone's keyboard adds a space behind a word that it has proposed. An old account may end with one, and is kept so.
    ui.input_account.on('blur', this, () => (ui.input_account.text = ui.input_account.text.trim()));
    ui.bg.on('loaded', this, this.fit);
  }

  switchLoginView(showAccount: boolean, isRegister = false) {
    const ui = this._view;
    ui.box_login.visible = ui.box_tip.visible = showAccount;
    ui.box_left.visible = ui.box_loginGame.visible = !showAccount;
    if (!showAccount) return;
    ui.box_account.visible = !isRegister;
    ui.box_register.visible = isRegister;
    if (isRegister) {
      ui.input_accountReg.text = StringUtils.randomStr([6, 8]);
      ui.input_passwordReg.text = StringUtils.randomStr(6);
    } else {
      const { uid, password } = LoginModel.instance.rungameInfo;
      ui.input_account.text = Global.userid || uid || '';
      ui.input_password.text = Global.password || password || '';
      this.check(true);
    }
  }

  private open() {
    stage.addChild(this._view);
    stage.on('resize', this, this.fit);
    MessageManager.on(EventEnum.IMPORT_SERVER_COMPLETE, this, this.loggedIn);
    MessageManager.on(EventEnum.REGISTER_ACCOUNT_COMPLETE, this, this.registered);
    MessageManager.on(EventEnum.LOGIN_SERVER_LIST, this, this.showServers);
    this.switchLoginView(true);
    this._view.bg.skin = 'bigImage/LoginGame/bg.webp';
    this.fit();
    void this.comeBack();
  }

  /** Who has loaded the page anew, or whose phone had thrown it away, goes on in the world. */
  private async comeBack() {
    const { input_account: account, box_loginGame } = this._view;
    const world = takeWorld(account.text);
    if (!world) return;
    await this.logIn();
    if (!box_loginGame.visible) return;
    LoginModel.instance.rungameInfo.sid = world.sid;
    // Who plays on at another device is not thrown out there.
    LoginModel.instance.visit = world.visit;
    this.enterGame();
  }

  /** The scene stays behind the next screens until the world is there: their own pictures take a while. */
  private close() {
    const { _view: ui } = this;
    for (const part of ui.children.slice()) if (part !== ui.bg) part.removeSelf();
    MessageManager.dispatcher.offAllCaller(this);
    MessageManager.once(EventEnum.HIDE_ALL_WINDOWS, this, () => tabStorage.remove(IN_WORLD));
    MessageManager.once(EventEnum.ENTER_GAME, this, () => {
      noteWorld();
      ui.removeSelf();
      stage.off('resize', this, this.fit);
    });
  }

  private fit() {
    this._view.dockArea = stage.safeArea;
    this._view.size(stage.width, stage.height);
    coverStage(this._view.bg);
  }

  private check(selected: boolean) {
    this._isCheckSelect = selected;
    this._view.sp_gou.visible = selected;
  }

  /** One at a time: an answer concerns the account that was used last. */
  private whileAsking(answer: Promise<unknown>) {
    return greyUntil(answer, this._view.btn_enter, this._view.btn_register);
  }

  private async logIn() {
    const { text: account } = this._view.input_account;
    const { text: password } = this._view.input_password;
    // The enter key comes here, too.
    if (this._view.btn_enter.disabled || !isValid(account, password)) return;
    Global.userid = account;
    Global.password = password;
    await this.whileAsking(LoginProxy.instance.onHttpCheckLoginComplete());
  }

  private register() {
    const account = this._view.input_accountReg.text.trim();
    const password = this._view.input_passwordReg.text.trim();
    if (this._view.btn_register.disabled || !isValid(account, password)) return;
    void this.whileAsking(LoginProxy.instance.onHttpRegister(account, password));
  }

  private registered(done: boolean) {
    if (!done) return;
    this.switchLoginView(true, false);
    // From here on the password is hidden, and this browser may forget both.
    const [account, password] = [Global.userid, Global.password].map(markup);
    Global.model.tips.showLoginTip(LoginLan.keep(account, password));
  }

  private loggedIn({ flag, data }: ImportServerReply) {
    if (flag !== 'success') return;
    this.switchLoginView(false);
    this._view.btn_notice.visible = !!LoginModel.instance.notice;
    this.showServer(data.server.name, Number(data.server.status));
    LoginModel.instance.rungameInfo.sid = String(data.server.sid);
  }

  private showServers({ flag, data }: ServerListReply) {
    if (flag !== 'success') return;
    LoginGameServerListMediator.show(serverGroups(data), (name, state) => this.showServer(name, state));
  }

  private showServer(name: string, state: number) {
    this._view.lb_serverName.text = name;
    this._view.img_serverState.skin = LoginModel.instance.getServerStateUrl(state);
  }

  private enterGame() {
    LoginGameMediator.startGame();
    this.close();
  }
}

/** Any text, as a rich text shows it unchanged. */
function markup(text: string): string {
  return text.replace(/&/g, '&amp;').replace(/</g, '&lt;');
}

/** Tells the player what is wrong with an account or password. */
function isValid(account: string, password: string): boolean {
  const refusal = faultOf(account, password);
  if (refusal) Global.model.tips.showCommonTip(refusal);
  return !refusal;
}

function faultOf(account: string, password: string): string | undefined {
  const fits = ({ length }: string) => length >= 6 && length <= 14;
  if (!account) return LoginLan.ID_20;
  if (!fits(account)) return LoginLan.ID_24;
  // It parts account and password on their way to the server.
  if (account.includes('*')) return LoginLan.NO_STAR;
  if (!password) return LoginLan.ID_21;
  return fits(password) ? undefined : LoginLan.ID_25;
}
