import { timer } from '../../kit/time/Timer';
import { ProtoIDEnums } from '../ProtoIDEnums';
import type { TSocket } from './TSocket';

/** Milliseconds between two messages. */
const PING_PERIOD = 3000;
const HANGING_PERIOD = 60_000;

/** The id of `CS41_OffLineHanging`. */
const OFF_LINE_HANGING = 41;

/** Keeps a `TSocket` alive. */
export class PingControl {
  tSocket?: TSocket;

  starPing() {
    this.ping();
    timer.loop(PING_PERIOD, this, this.ping);
  }

  /** Tells the server that the player is away but still there. */
  start41() {
    this.hang();
    timer.loop(HANGING_PERIOD, this, this.hang);
  }

  closePing() {
    timer.clearAll(this);
  }

  private ping() {
    this.tSocket?.doSendMsgByID(ProtoIDEnums.PING);
  }

  private hang() {
    this.tSocket?.doSendMsgByID(OFF_LINE_HANGING);
  }
}
