import { Global } from '../../core/Global';
import { pageSetting } from '../../core/page';
import { Single, single } from '../../core/single';
import { LoginModel } from '../login/LoginModel';
import { LoginServer } from './LoginServer';

/** How a publishing platform runs the page. */
export const RunGameType = { debug: 'debug', internal: 'internal', official: 'official' } as const;

const runTypes = Object.values(RunGameType);

/** Logs in with what a publishing platform put into the page's address, instead of an account and a password. */
export class LoginManager extends Single {
  static get ins(): LoginManager {
    return single(LoginManager);
  }

  private _developType: (typeof runTypes)[number] = RunGameType.debug;

  get developType() {
    return this._developType;
  }

  /** 0 debug, 1 internal, 2 official. */
  setDevelopType(type: number) {
    this._developType = runTypes[type] ?? this._developType;
  }

  OfficialProcess() {
    const query = {
      pid: configured('platCode'),
      sid: given('server_id', 'serverId'),
      accountid: given('qid', 'accountid'),
      sign: given('sign'),
      time: given('time'),
      isAdult: LoginModel.instance.urlArgs.isAdult || '0',
    };
    if (!Global.isDebug && Object.values(query).includes(''))
      throw new Error('LoginManager:登陆请求参数缺少...');
    // The requests that follow escape these themselves, and sign them as they are.
    Global.userid = decodeURIComponent(query.accountid);
    LoginModel.instance.serverId = decodeURIComponent(query.sid);
    // The platform has none; a saved login's would be refused.
    Global.password = '';
    const pairs = Object.entries({ ...query, r: Math.random() }).map(([name, value]) => `${name}=${value}`);
    LoginServer(`${pageSetting('loginServer')}?${pairs.join('&')}`);
  }
}

/** From the address, escaped as it stands there; developers may leave it to the page's configuration. */
function given(argument: string, key = argument): string {
  return LoginModel.instance.urlArgs[argument] || (Global.isDebug ? configured(key) : '');
}

function configured(key: string): string {
  return encodeURIComponent(pageSetting(key));
}
