import { readFrames } from './frames';

/** Bytes of answers that a client may leave unread. */
const MOST_UNSENT = 4 << 20;
/** Frames of one message; the client sends one. All are worked on in one go, while everybody else waits. */
const MOST_FRAMES = 32;
const PROTOCOL_ERROR = 1002;

/** What the realm needs of a WebSocket. */
export interface Socket {
  readonly bufferedAmount: number;
  send(frame: Uint8Array): void;
  close(code?: number): void;
  terminate(): void;
  on(event: 'message', listener: (data: Uint8Array, isBinary: boolean) => void): void;
  on(event: 'close' | 'error', listener: () => void): void;
}

export type Frame = [id: number, body: Uint8Array];

/** One client's socket, as frames. It ends who sends what no client does, or reads nothing. */
export class Connection {
  private _isOpen = true;
  /** What has to wait, in its order, behind what it waits for. */
  private readonly _queue: (Promise<void> | (() => void))[] = [];

  constructor(
    private readonly _socket: Socket,
    listener: { received(frames: Frame[]): void; closed(): void },
    /** Name and port by which the client has reached the realm. */
    readonly host = 'localhost',
  ) {
    _socket.on('message', (data, isBinary) => {
      if (!this._isOpen) return;
      const frames: Frame[] = [];
      const isWhole = isBinary && readFrames(data, (id, body) => frames.push([id, body]));
      if (isWhole && frames.length <= MOST_FRAMES) listener.received(frames);
      else this.close(PROTOCOL_ERROR);
    });
    _socket.on('close', () => {
      this._isOpen = false;
      listener.closed();
    });
    // What is wrong with a connection ends it; "close" follows.
    _socket.on('error', () => {});
  }

  write(frame: Uint8Array) {
    if (this._isOpen) this.inTurn(() => this.send(frame));
  }

  close(code?: number) {
    this._isOpen = false;
    this.inTurn(() => this._socket.close(code));
  }

  /** What is written from now on leaves once that is done; if it fails, the connection ends instead. */
  waitFor(work: Promise<void>) {
    this._queue.push(work);
    if (this._queue.length === 1) void this.workOff();
  }

  private inTurn(act: () => void) {
    if (this._queue.length) this._queue.push(act);
    else act();
  }

  private async workOff() {
    for (let next; (next = this._queue[0]); this._queue.shift()) {
      try {
        if (next instanceof Promise) await next;
        else next();
      } catch {
        this._isOpen = false;
        this._socket.terminate();
        this._queue.length = 0;
      }
    }
  }

  private send(frame: Uint8Array) {
    this._socket.send(frame);
    if (this._socket.bufferedAmount <= MOST_UNSENT) return;
    this._isOpen = false;
    // A polite close would wait behind all that he does not read.
    this._socket.terminate();
  }
}
