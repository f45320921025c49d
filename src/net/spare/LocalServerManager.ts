/*
 * Pairs one `TSocket` with one `PingControl` for the whole page. `initialize` makes a closing
 * socket end the pings, `connect` opens the line, and `startPing` hands the socket to the ping
 * control, which sends nothing before that.
 */
import { PingControl } from './PingControl';
import { type Codec, TSocket, TSocketConst } from './TSocket';

/** Owns the second connection, to a server that the page's address names (`NetConfig`). */
export class LocalServerManager {
  static readonly singleton = new LocalServerManager();

  readonly socket = new TSocket();
  readonly pingControl = new PingControl();

  /**
   * While the static field is being filled it is still undefined, so the first construction passes
   * and a later one throws.
   */
  constructor() {
    if (LocalServerManager.singleton) throw 'LocalServerManager: only one instance!';
  }

  initialize() {
    const { socket, pingControl } = this;
    socket.on(TSocketConst.SOCKET_CLOSE, pingControl, pingControl.closePing);
  }

  connect(host: string, port: number, codec: Codec) {
    this.socket.name = `本地服:${host}`;
    this.socket.initServer(host, port, codec);
    this.socket.connect();
  }

  startPing() {
    this.pingControl.tSocket = this.socket;
    this.pingControl.starPing();
  }

  /** After `startPing`. */
  start41() {
    this.pingControl.start41();
  }
}
