import { Global } from '../core/Global';
import { Trace } from '../core/Trace';
import { timer } from '../kit/time/Timer';
import { ClientSocket } from './ClientSocket';
import type { Echo } from './Echo';

/** Milliseconds between two pings. */
const PERIOD = 2000;
/** A connection is dead when this many of them in a row stay without an answer. */
const MAX_UNANSWERED = 5;
/** A ping that is late by so many milliseconds comes from a page that has slept. */
const SLEEP = 4000;
/** Milliseconds that a doubtful connection has to prove itself. */
const PROOF_TIME = 3000;

/** Keeps the game server's connection, and ends it when nothing answers: a network that vanished closes nothing by itself. */
export class Heartbeat {
  /** By the clock on the wall, which goes on while a phone sleeps. */
  private _due = 0;

  constructor(private readonly _echo: Echo) {}

  start() {
    this.await();
    globalThis.addEventListener?.('online', () => this.doubt());
  }

  private beat() {
    const { websocket } = ClientSocket;
    if (Date.now() - this._due > SLEEP) this.doubt();
    else if (websocket.unansweredPings >= MAX_UNANSWERED) this.end();
    this._echo.ping();
    websocket.unansweredPings++;
    this.await();
  }

  /** Not a loop: that would make up for all that a sleeping page has missed. */
  private await() {
    this._due = Date.now() + PERIOD;
    timer.once(PERIOD, this, this.beat);
  }

  /** The page has slept, or has another network: mostly the line has gone without a word, and the world stands still. */
  private doubt() {
    ClientSocket.websocket.unansweredPings = 0;
    timer.once(PROOF_TIME, this, this.end);
    // What came before the sleep may be read only now, so an answer to this very question counts.
    this._echo.whenAnswered(() => timer.clear(this, this.end));
  }

  /** Its close starts the reconnect. */
  private end() {
    if (!Global.isSocketConnect) return;
    Trace.log('连接无响应判断网络已断开');
    ClientSocket.websocket.close();
  }
}
