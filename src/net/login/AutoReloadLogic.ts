import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../ClientSocket';
import { LoginLan } from './LoginLan';
import { LoginModel } from './LoginModel';
import { offerRetryOrRestart, tellAndRestart } from './tellPlayer';

const ATTEMPTS = 3;
/** Milliseconds from a failed attempt to the next one. */
const PAUSE = 500;
/** A connection that has lasted so long was no mere moment between two drops. */
const STEADY = 60_000;
const LONGEST_PAUSE = 30_000;
/** Milliseconds between two attempts while the player is asked. */
const ASKING_PAUSE = 5000;
/** The world stands still meanwhile: of a pause that one notices the player is told. */
const NOTICEABLE = 2000;

/**
 * Brings a lost connection back: three attempts by itself, one more when the player asks for it, then a fresh
 * start. It tries on while it asks, and a server that answers ends the question: nobody may be there to press. Logging in
 * again once the socket is open is the login's work.
 */
export class AutoReloadLogic {
  private static _autoReloadCount = ATTEMPTS;
  private static _isReloading = false;
  private static _tipStatus = 1;
  /** False between attempts, when there is nothing that could fail. */
  private static isTrying = false;
  private static isAsking = false;
  /**
   * When the login check passed last, and how often the connection was lost soon after that. By the clock on the wall: what a
   * phone loses while it sleeps is no drop.
   */
  private static _admittedAt = -Infinity;
  private static _drops = 0;

  /** The connection was closed. While a reconnect runs, that is its attempt failing. */
  static startAutoReload() {
    if (this._isReloading) {
      this.reloadError();
    } else if (!isLoggedOut()) {
      this.begin();
      const { pause } = this;
      if (pause >= NOTICEABLE) Global.model.tips.showCommonTip(LoginLan.reconnectIn(pause / SECOND));
      if (pause) timer.once(pause, this, this.tryReconnect);
      else this.tryReconnect();
    }
  }

  /** None at first; but a server that admits and then drops would be asked without end. */
  private static get pause(): number {
    if (Date.now() - this._admittedAt >= STEADY) this._drops = 0;
    return this._drops++ ? Math.min(PAUSE * 2 ** (this._drops - 2), LONGEST_PAUSE) : 0;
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
    if (this.isAsking) timer.once(ASKING_PAUSE, this, this.connect);
    else if (this._autoReloadCount > 0) timer.once(PAUSE, this, this.tryReconnect);
    else this.askPlayer();
  }

  /** The login check has passed. */
  static reloadSuccess() {
    this._admittedAt = Date.now();
    this.stop();
  }

  /** The server has answered, and be it by a refusal: there is nothing to try or to ask any more. */
  static stop() {
    this._autoReloadCount = 0;
    this._isReloading = false;
    this.isTrying = false;
    timer.clearAll(this);
    if (this.isAsking) Global.model.tips.hideLoginTip(LoginLan.ID_1);
    this.isAsking = false;
  }

  static tryReconnect() {
    this._autoReloadCount--;
    this.reconnect();
  }

  static reconnect() {
    this.isAsking = false;
    this.connect();
  }

  private static connect() {
    timer.clear(this, this.connect);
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
    this.isAsking = true;
    if (this._tipStatus === 1) {
      offerRetryOrRestart(LoginLan.ID_1, () => this.reconnect(), LoginLan.RECONNECT);
    } else tellAndRestart(LoginLan.ID_1);
    this._tipStatus = 2;
    timer.once(ASKING_PAUSE, this, this.connect);
  }
}

/** After a login elsewhere the two clients would throw each other out for ever. */
function isLoggedOut(): boolean {
  return Global.abnormalStatus === 1;
}
