import { ResultTypeEnum } from '#proto/base';
import { SC6_PingSchema, type SC6_Ping } from '#proto/common';
import { CS452_InterServiceLoginSchema, CS453_InterServiceLogoutSchema } from '#proto/interservice';
import {
  CS1_LoginCheckSchema,
  SC14_DoubleLoginTipsSchema,
  SC1_LoginCheckSchema,
  type SC1_LoginCheck,
} from '#proto/login';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ALL_DATA } from '../../core/load/LoaderManager';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { tabStorage } from '../../kit/host/Storage';
import { throwLater } from '../../kit/host/throwLater';
import { HttpError } from '../../kit/net/httpGet';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../ClientSocket';
import { Echo, type Ready } from '../Echo';
import { Heartbeat } from '../Heartbeat';
import { AutoReloadLogic } from './AutoReloadLogic';
import { LoginLan } from './LoginLan';
import { IN_WORLD, LoginModel, noteWorld } from './LoginModel';
import {
  type CharacterEntry,
  type ImportServerReply,
  type ServerListReply,
  loginWebServer,
  parseDatas,
} from './loginWebServer';
import { RunGameInfo } from './RunGameInfo';
import { offerRetryOrRestart, tellAndRestart } from './tellPlayer';

/** In the tab's storage: for which version of the server's tables the page was loaded anew. */
const LOADED_FOR = 'loadedFor';

/** Milliseconds until a login check without an answer counts as a lost connection. */
export const CHECK_TIME = 10_000;

/**
 * The road from an account to a logged-in connection: register or log in, choose a server, find the character, get
 * the game server's address and a token, connect, and pass the login check. Then it keeps the connection alive.
 */
export class LoginProxy extends Single {
  static get instance(): LoginProxy {
    return single(LoginProxy);
  }

  /** From the first connection on: message handlers stand, and a new token leads straight to a login check. */
  private _isSocketInit = false;
  private readonly _echo = new Echo();
  private readonly _heartbeat = new Heartbeat(this._echo);
  /** Counts up with every request and every lost connection: an older request's token is of no use. */
  private tokenRequest = 0;

  // On the login screen. Each resolves with the answer, or when the player has been told that there is none.

  /** Fires `REGISTER_ACCOUNT_COMPLETE` with whether it worked. */
  onHttpRegister(account: string, password: string) {
    Global.userid = account;
    Global.password = password;
    return this.ask(
      () => loginWebServer.register(account, password),
      ({ status }) => {
        if (status === 1) MessageManager.event(EventEnum.REGISTER_ACCOUNT_COMPLETE, true);
        else if (status === 2) {
          this.refuse(LoginLan.ID_23);
          MessageManager.event(EventEnum.REGISTER_ACCOUNT_COMPLETE, false);
        } else tellBusy(`注册失败，返回错误码：${status}`);
      },
    );
  }

  /** Logs the account of `Global` in. Fires `IMPORT_SERVER_COMPLETE` with the reply. */
  onHttpCheckLoginComplete() {
    Global.dot_post('TYPE_IMPORT_SERVER');
    const { userid, password } = Global;
    return this.ask(loginWebServer.importServer, (reply) => {
      const { status, data } = reply;
      if (status === 1) {
        Trace.log('进入服务器成功');
        const model = LoginModel.instance;
        Object.assign(model.rungameInfo, { uid: userid, password });
        void RunGameInfo.Save(model.rungameInfo);
        model.notice = data.notice?.content ?? '';
        MessageManager.event(EventEnum.IMPORT_SERVER_COMPLETE, reply);
      } else if (status === 2) this.refuse(LoginLan.ID_22);
      else tellBusy(`登录失败，返回错误码：${status}`);
    });
  }

  checkLogin() {
    return this.ask(loginWebServer.checkLogin, () => this.onHttpCheckLoginComplete());
  }

  /** Fires `LOGIN_SERVER_LIST` with the reply. */
  queryServerList() {
    return this.ask(loginWebServer.serverList, (reply) => {
      if (reply.flag !== 'success') return tellBusy('服务器列表获取失败！');
      if (!reply.data?.servers) Trace.log('获取不到服务器列表...');
      MessageManager.event(EventEnum.LOGIN_SERVER_LIST, reply);
    });
  }

  // Into the game.

  /** Goes on with the account's first character there, or has the player make one (`CREATE_CHARACTER`). */
  queryAccount(serverId: string) {
    const model = LoginModel.instance;
    model.serverId = serverId;
    Global.dot_post('TYPE_ROLE_INFO');
    void this.ask(
      () => loginWebServer.queryAccount(serverId),
      ({ success, errorMes, datas }) => {
        // Characters count, whatever else the reply says. An empty list beside a refusal must not make a new one.
        if ((success ?? datas) || datas?.includes('{'))
          this.enterWith(parseDatas(model.queryAccountUrl, datas));
        else {
          tellAndRestart(errorMes || LoginLan.ID_3);
          Global.dot_post('TYPE_ROLE_INFO_ERROR');
        }
      },
      offerRetryInGame,
    );
  }

  getServerHostForHttp(characterid: string | number) {
    const model = LoginModel.instance;
    model.roleId = String(characterid);
    if (model.serverHost) {
      this.requestTokenUrl();
      return;
    }
    Global.dot_post('TYPE_SERVER_HOST');
    void this.ask(
      () => loginWebServer.gameServer(model.roleId),
      ({ gameSvrAddr, gameSvrPort }) => {
        if (!model.serverHost) model.setServerHostUrl(gameSvrAddr, gameSvrPort);
        Trace.log('获取服务器地址成功 serverHost ==> ', model.serverHost);
        this.requestTokenUrl();
      },
      offerRetryInGame,
    );
  }

  requestTokenUrl() {
    Global.dot_post('TYPE_REGISTER_TOKEN');
    const request = ++this.tokenRequest;
    const isNewest = () => request === this.tokenRequest;
    void this.ask(
      loginWebServer.token,
      (token) => {
        if (!isNewest()) return;
        Trace.log('创建游戏服登录安全令牌成功');
        LoginModel.instance.token = token;
        if (this._isSocketInit) this.send_loginCheck();
        else this.connectToServer();
      },
      // Without a token an open connection is of no use: that attempt to reconnect has failed.
      this._isSocketInit ? () => isNewest() && ClientSocket.websocket.close() : offerRetryInGame,
    );
  }

  /** Goes on with the account's first character, or has the player make one (`CREATE_CHARACTER`). */
  enterWith(characters: CharacterEntry[]) {
    if (Array.isArray(characters) && characters.length) {
      MessageManager.event(EventEnum.START_LOAD_RES);
      this.getServerHostForHttp(characters[0].id);
      return;
    }
    Trace.log('无角色信息前往创角>>>');
    Global.dot_post('TYPE_CREATE_ROLE');
    LoginModel.instance.isNewRole = true;
    MessageManager.event(EventEnum.CREATE_CHARACTER);
  }

  // The connection.

  connectToServer() {
    if (!this._isSocketInit) {
      ClientSocket.listen(SC1_LoginCheckSchema, this, this.checkRspd);
      ClientSocket.listen(SC6_PingSchema, this, this.pingRspd);
      ClientSocket.listen(SC14_DoubleLoginTipsSchema, this, this.receive14_DoubleLoginTips);
      MessageManager.on(ClientSocket.SOCKET_CONNETED, this, this.connectHandler);
      MessageManager.on(ClientSocket.SOCKET_CLOSE, this, this.socketCloseHandler, [0]);
      MessageManager.on(ClientSocket.SOCKET_ERROR, this, this.socketCloseHandler, [1]);
      MessageManager.on(ClientSocket.CROSS_SOCKET_CONNETED, this, this.sendCrossConnectHandler);
      MessageManager.event(EventEnum.START_LOAD_RES);
      this._heartbeat.start();
      this._isSocketInit = true;
    }
    const { serverHost } = LoginModel.instance;
    ClientSocket.websocket.connect(serverHost);
    Trace.log('连接socket ==> ', serverHost);
    Global.dot_post('TYPE_SOCKET_CONNECT');
  }

  private connectHandler() {
    this._echo.begin();
    // A token admits once.
    if (Global.isReconnect) this.requestTokenUrl();
    else this.send_loginCheck();
  }

  send_loginCheck() {
    const { roleId, token, visit } = LoginModel.instance;
    ClientSocket.send(CS1_LoginCheckSchema, { id: roleId, name: 'test', token, visit });
    timer.once(CHECK_TIME, this, this.onNetworkError);
    Trace.log('登陆验证:', roleId);
    Global.dot_post('TYPE_LOGIN_CHECK');
  }

  private checkRspd({ result, visit, tables }: SC1_LoginCheck) {
    timer.clear(this, this.onNetworkError);
    if (result === ResultTypeEnum.SUCCESS) {
      LoginModel.instance.visit = visit;
      // The server has begun anew with other tables: this page would know nothing of their new rows. But who couldn't come back by
      // himself is better off with the old ones.
      if (RunGameInfo.admits(Global.userid) && isOutdated(tables)) {
        noteWorld();
        Global.reloadPage();
      } else this.onLoginChecked();
    } else if (result === ResultTypeEnum.FAILURE) {
      Global.dot_post('TYPE_LOGIN_CHECK_FAILURE');
      this.end(LoginLan.ID_2);
    } else {
      Global.dot_post('TYPE_LOGIN_CHECK_EXCEPTION');
      this.end(LoginLan.ID_3);
    }
  }

  private onLoginChecked() {
    const model = LoginModel.instance;
    AutoReloadLogic.reloadSuccess();
    Global.isSocketConnect = true;
    model.isLoginCheckSuccess = true;
    Trace.log('登录验证成功');
    if (model.isGameMainInit) {
      MessageManager.event(EventEnum.RECONNECT_CHECK_SUCCESS);
      Global.dot_post('TYPE_SOCKET_RECONNECT_SUCCESS');
    } else {
      // The game has yet to begin: nothing of it can be taken up again.
      Global.isReconnect = false;
      Global.dot_post('TYPE_LOGIN_CHECK_SUCCESS');
      MessageManager.event(EventEnum.LOGIN_CHECK_SUCCESS);
    }
  }

  /** Runs once the server has answered all that was asked until now, or is not going to. */
  whenAnswered(ready: Ready) {
    this._echo.whenAnswered(ready);
  }

  private pingRspd({ result, serverCurTime }: SC6_Ping) {
    this._echo.pong();
    if (result === ResultTypeEnum.SUCCESS) Global.serverTime = serverCurTime;
  }

  /** The login check stays without an answer. The close starts the reconnect. */
  private onNetworkError() {
    Trace.log('登录验证十秒无响应判断网络已断开');
    ClientSocket.websocket.close();
  }

  private receive14_DoubleLoginTips() {
    // This page may not log in by itself when it is loaded anew: he plays on elsewhere.
    tabStorage.remove(IN_WORLD);
    Global.dot_post('TYPE_LOGIN_CHECK_EXCEPTION');
    this.end(LoginLan.ID_13);
    ClientSocket.websocket.close();
  }

  private socketCloseHandler(type: 0 | 1) {
    timer.clear(this, this.onNetworkError);
    Global.isSocketConnect = false;
    this.tokenRequest++;
    Trace.error('服务器连接已断开', type);
    Global.dot_post('TYPE_SOCKET_CLOSE');
    if (type === 0) AutoReloadLogic.startAutoReload();
    else AutoReloadLogic.reloadError();
  }

  // The cross server.

  private sendCrossConnectHandler() {
    const { user } = Global.model;
    ClientSocket.send(CS452_InterServiceLoginSchema, {
      id: user.id,
      serverId: user.userData?.playerData?.serverId,
      token: LoginModel.instance.crossToken,
    });
  }

  sendCrossServerOut() {
    ClientSocket.send(CS453_InterServiceLogoutSchema);
  }

  // What the player is told.

  private refuse(text: string) {
    Global.userid = '';
    Global.password = '';
    Global.model.tips.showCommonTip(text);
  }

  private end(text: string) {
    // The connection closes now; reconnecting would only be refused again.
    Global.abnormalStatus = 1;
    AutoReloadLogic.stop();
    tellAndRestart(text);
  }

  /** Sends a request to the login web server. `failed` gets a function that sends it again. */
  ask<T>(request: () => Promise<T>, done: (reply: T) => unknown, failed = offerRetry): Promise<unknown> {
    return request()
      .then(done)
      .catch((error: unknown) => {
        if (!(error instanceof HttpError)) return throwLater(error);
        Trace.error('连接失败', error.message);
        failed(() => this.ask(request, done, failed));
      });
  }
}

/** Once for each version: the page's own host may never have it. */
function isOutdated(tables: number): boolean {
  const own = Global.versions[`/${ALL_DATA}`];
  if (Global.isDevelop || !tables || !own || own === tables || tabStorage.get(LOADED_FOR) === String(tables))
    return false;
  tabStorage.set(LOADED_FOR, String(tables));
  return true;
}

/** The login web server could not do what the player asked for; the form stays. */
function tellBusy(log: string) {
  Trace.warn(log);
  Global.model.tips.showCommonTip(LoginLan.BUSY);
}

function offerRetry(again: () => void) {
  Global.model.tips.showLoginTip(LoginLan.ID_5, again, () => {}, [LoginLan.RETRY]);
}

/** For what happens under the loading screen, where there is no form to go back to. */
export function offerRetryInGame(again: () => void) {
  offerRetryOrRestart(LoginLan.ID_5, again);
}

declare module '../../core/EventEnum' {
  interface EventData {
    /** The account has no character on the chosen server: the player makes one. */
    CREATE_CHARACTER: [];
    START_LOAD_RES: [];
    LOGIN_CHECK_SUCCESS: [];
    /** The running game has its connection back: log the player in again. */
    RECONNECT_CHECK_SUCCESS: [];
    REGISTER_ACCOUNT_COMPLETE: [done: boolean];
    IMPORT_SERVER_COMPLETE: [reply: ImportServerReply];
    LOGIN_SERVER_LIST: [reply: ServerListReply];
  }
}
