import { Global } from '../../core/Global';
import { pageFunction } from '../../core/page';
import { LoginModel } from '../../net/login/LoginModel';

/** The page's handler of uncaught errors: tells developers at once, and the hosting page when it asks for reports. */
export function w_onerror(
  message: string | Event,
  _file?: string,
  _line?: number,
  _column?: number,
  error?: unknown,
) {
  const text = typeof message === 'string' ? message : message.type;
  const stack = error ? `\n${(error as Error).stack ?? String(error)}` : '';
  // One alert stops the page; errors that come with every frame would never let it go on.
  if (Global.isLocal && !alerted.has(text)) {
    alerted.add(text);
    alert(`出错啦，请把此信息截图给研发商\n${text}${stack}`);
  }
  if (!error) return;
  const { pid, serverId, playerLv } = LoginModel.instance;
  pageFunction('api_error_info')?.(pid, serverId, Global.userid, playerLv, text + stack);
}

const alerted = new Set<string>();
