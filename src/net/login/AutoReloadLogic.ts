import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../ClientSocket';
import { LoginLan } from './LoginLan';
import { LoginModel } from './LoginModel';
import { offerRetryOrRestart, tellAndRestart } from './tellPlayer';

const ATTEMPTS = 3;
/** Milliseconds from a failed attempt to the next one. */
const PAUSE = 500;

/**
 * Brings a lost connection back: three attempts by itself, one more when the player asks for it, then a fresh
 * start. Logging in again once the socket is open is the login's work.
 */
export class AutoReloadLogic {
  private static _autoReloadCount = ATTEMPTS;
  private static _isReloading = false;
  private static _tipStatus = 1;
  /** False between attempts, when there is nothing that could fail. */
  private static isTrying = false;

  /** The connection was closed. While a reconnect runs, that is its attempt failing. */
  static startAutoReload() {
    if (this._isReloading) {
      this.reloadError();
    } else if (!isLoggedOut()) {
      this.begin();
      this.tryReconnect();
    }
  }

  /** A connection could not be made. The very first one counts as the first of the attempts. */
  static reloadError() {
    if (isLoggedOut()) return;
    if (!this._isReloading) {
      this.begin();
      this._autoReloadCount--;
      this.isTrying = true;
    }
    if (!this.isTrying) return;
    this.isTrying = false;
    if (this._autoReloadCount > 0) timer.once(PAUSE, this, this.tryReconnect);
    else this.askPlayer();
  }

  /** The login check has passed. */
  static reloadSuccess() {
    this._autoReloadCount = 0;
    this._isReloading = false;
    this.isTrying = false;
    timer.clearAll(this);
  }

  static tryReconnect() {
    this._autoReloadCount--;
    this.reconnect();
  }

  static reconnect() {
    this.isTrying = true;
    Global.isReconnect = true;
    ClientSocket.websocket.connect(LoginModel.instance.serverHost);
  }

  private static begin() {
    this._autoReloadCount = ATTEMPTS;
    this._tipStatus = 1;
    this._isReloading = true;
  }

  private static askPlayer() {
    if (this._tipStatus === 1) {
      offerRetryOrRestart(LoginLan.ID_1, () => this.reconnect(), LoginLan.RECONNECT);
    } else tellAndRestart(LoginLan.ID_1);
    this._tipStatus = 2;
  }
}

/** After a login elsewhere the two clients would throw each other out for ever. */
function isLoggedOut(): boolean {
  return Global.abnormalStatus === 1;
}
