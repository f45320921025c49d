import { Global } from '../../core/Global';
import { pageSetting } from '../../core/page';
import { Single, single } from '../../core/single';
import { tabStorage } from '../../kit/host/Storage';
import { RunGameInfo } from './RunGameInfo';

/** In the tab's storage: the server, the visit and the account that go on by themselves when the page is loaded anew. */
export const IN_WORLD = 'inWorld';

/** Between them. */
const AND = ' ';

/** From now on this tab goes on here by itself. */
export function noteWorld() {
  const { serverId, visit } = LoginModel.instance;
  tabStorage.set(IN_WORLD, [serverId, visit, Global.userid].join(AND));
}

/** Where this tab was playing that account. Only once: what fails on the way back leads to the form. */
export function takeWorld(account: string): { sid: string; visit: string } | undefined {
  const [sid, visit, ...name] = tabStorage.get(IN_WORLD)?.split(AND) ?? [];
  tabStorage.remove(IN_WORLD);
  return account && name.join(AND) === account ? { sid, visit } : undefined;
}

/** Where and as whom the player logs in. Nothing resets it but a page reload; a reconnect renews the token only. */
export class LoginModel extends Single {
  static get instance(): LoginModel {
    return single(LoginModel);
  }

  // Addresses of the login web server. The start-up sets them from the page's address and configuration.

  checkLoginUrl = '';
  registerUrl = '';
  importServerUrl = '';
  loginServerList = '';
  queryAccountUrl = '';
  queryServerUrl = '';

  // The publishing platform, and what the login web server expects with each request.

  platCode = '';
  /** The same as `platCode` once the start-up has read the page's configuration. */
  pid = 'norquil';
  subPid = '';
  /** A fixed number of the protocol, not a clock reading. */
  readonly time = 145433;
  readonly ver = 9324324;
  readonly area = '1';
  /** 1 in a client of the platform that is not its desktop client. */
  isInclient = 0;
  /** 1 in the platform's desktop client. */
  has_micro_client = 0;

  // The chosen server and character.

  /** The bare number; some requests put an "S" before it. */
  serverId = '';
  roleId = '';
  /** What a reconnect names, or a page that is loaded anew: it takes up this visit, and no later one elsewhere. */
  visit = '';
  /** WebSocket address of the game server. */
  serverHost = '';
  notice = '';

  // How far the login has come.

  /** The character was made in this visit and has not yet entered its first map. */
  isNewRole = false;
  /** The main atlases and tables are there. */
  allLoaded = false;
  isLoginCheckSuccess = false;
  /** `GameMain` exists: from now on a login check ends a reconnect. */
  isGameMainInit = false;
  /** While the cross server's socket is open. */
  isInCrossServer = false;

  // After the player's login.

  playerLv = 0;
  crossServerHost = '';
  crossToken = '';

  // The page.

  /** The arguments of the page's address, as written there. */
  urlArgs: Record<string, string> = {};
  rungameInfo = new RunGameInfo();
  showMessage = '0';

  /** The hosting platform lets players share the game, follow it, or prove who they are, as its page says. */
  get is_share(): boolean {
    return offers('is_share');
  }
  get is_focus(): boolean {
    return offers('is_focus');
  }
  get is_realverify(): boolean {
    return offers('is_realverify');
  }

  private _token?: string;

  /** Admits the character to the game server; each login check needs a fresh one. */
  get token(): string {
    return this._token ?? pageSetting('token');
  }

  set token(value: string) {
    this._token = value;
  }

  /** Signs requests to the login web server, which shares it. */
  get appKey(): string {
    return pageSetting('appKey');
  }

  setServerHostUrl(host: string, port?: number | string) {
    this.serverHost = socketAddress(host, port);
  }

  setCrossServerHostUrl(host: string, port?: number | string) {
    this.crossServerHost = socketAddress(host, port);
  }

  /** The picture of a server's state: 0, 1 or 2. */
  getServerStateUrl(state: number): string {
    return `LoginGame/img_serverState${state === 1 || state === 2 ? state : 0}.png`;
  }
}

/** A page may write "0" or "false" for no. */
const offers = (name: string) => !['', '0', 'false'].includes(pageSetting(name));

/** A secure page may open secure sockets only. */
function socketAddress(host: string, port?: number | string): string {
  const scheme = globalThis.location?.protocol === 'https:' ? 'wss' : 'ws';
  return `${scheme}://${host}${Number(port) ? `:${port}` : ''}`;
}
