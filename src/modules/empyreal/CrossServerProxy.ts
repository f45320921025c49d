import * as interservice from '#proto/interservice';
import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { IN_CROSS_EVENT } from './terms';

/** Opens and gives up the second socket. `LoginProxy` logs in on it once it is open. */
export class CrossServerProxy extends Single {
  static get instance(): CrossServerProxy {
    return single(CrossServerProxy);
  }

  init() {
    ClientSocket.listen(interservice.SC451_InterServiceLoginPrepareSchema, this, this.connect);
    ClientSocket.listen(interservice.SC453_InterServiceLogoutSchema, this, this.disconnect);
  }

  /** After each login, also that of a reconnect. */
  followLogin() {
    const { kuafuStatus, kuafuToken: token, address, port } = Global.model.user.userData!;
    this.disconnect();
    if (kuafuStatus === IN_CROSS_EVENT) this.connect({ address, port, token });
  }

  private connect({ address, port, token }: Omit<interservice.SC451_InterServiceLoginPrepare, '$typeName'>) {
    const { login } = Global.model;
    login.crossToken = token;
    login.setCrossServerHostUrl(address, port);
    ClientSocket.websocket.connectKf(login.crossServerHost);
  }

  private disconnect() {
    ClientSocket.websocket.stopCross();
  }
}
