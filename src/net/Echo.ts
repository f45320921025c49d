import { CS6_PingSchema } from '#proto/common';
import { Global } from '../core/Global';
import { ClientSocket } from './ClientSocket';

/** Hears whether the answer has come, or nothing is to be waited for any more. */
export type Ready = (isAnswered: boolean) => void;

interface Waiting {
  /** The number of the ping that was sent behind the request. */
  readonly ping: number;
  /** The server knew who was asking. Until the login check has passed it answers pings alone. */
  readonly isHeard: boolean;
  readonly ready: Ready;
}

/** Pings. The server answers in order: once one is back, so is all that was asked before it. */
export class Echo {
  private _sent = 0;
  private _heard = 0;
  private _waiting: Waiting[] = [];

  /** A new connection: what was sent on the last is never answered. */
  begin() {
    this._sent = this._heard = 0;
    this.release(() => true, false);
  }

  ping() {
    this._sent++;
    ClientSocket.send(CS6_PingSchema);
  }

  /** During an event between servers both answer. */
  pong() {
    this._heard = Math.min(this._heard + 1, this._sent);
    this.release(({ ping }) => ping <= this._heard, true);
  }

  /**
   * Runs once all is answered that has been asked until now, or the next connection stands; at once without one. However
   * long the line stalls: what is pressed again meanwhile would arrive, and be paid, twice.
   */
  whenAnswered(ready: Ready) {
    if (!ClientSocket.websocket.connected) return ready(false);
    this.ping();
    this._waiting.push({ ping: this._sent, isHeard: Global.isSocketConnect, ready });
  }

  private release(isDue: (one: Waiting) => boolean, isAnswered: boolean) {
    const due = this._waiting.filter(isDue);
    this._waiting = this._waiting.filter((one) => !due.includes(one));
    for (const { isHeard, ready } of due) ready(isAnswered && isHeard);
  }
}
