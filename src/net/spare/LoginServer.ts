/*
 * Asks the given address through `LoginProxy.ask` and acts on the answer: an accepted account
 * enters with the data received, a refused one is logged and left to the page's `errorJump`, if it
 * has one. The function returns before the answer is there.
 */
import { pageFunction } from '../../core/page';
import { Trace } from '../../core/Trace';
import { LoginModel } from '../login/LoginModel';
import { LoginProxy, offerRetryInGame } from '../login/LoginProxy';
import { getObject, parseDatas, type AccountReply } from '../login/loginWebServer';

interface OfficialLoginReply extends AccountReply {
  server: { ip: string; port?: number | string };
}

/** Goes on with an address that a publishing platform's page made: the platform has checked the account. */
export function LoginServer(url: string) {
  const proxy = LoginProxy.instance;
  void proxy.ask(
    () => getObject<OfficialLoginReply>(url),
    ({ success, errorMes, server, datas }) => {
      if (!success) {
        Trace.error('login errer message:', errorMes);
        pageFunction('errorJump')?.();
        return;
      }
      // Set first, so that the host is in place when `enterWith` runs.
      LoginModel.instance.setServerHostUrl(server.ip, server.port);
      proxy.enterWith(parseDatas(url, datas));
    },
    offerRetryInGame,
  );
}
