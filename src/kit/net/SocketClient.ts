import { EventDispatcher } from '../events/EventDispatcher';

/**
 * One connection; another try takes a new object. Events: "open"; "message" with the bytes of each binary
 * message as an `ArrayBuffer` (a text message as text); "error"; "close", which also follows an error.
 */
export class SocketClient extends EventDispatcher {
  private socket?: WebSocket;

  get connected(): boolean {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  connect(url: string): void {
    if (this.socket) throw new Error('This connection was already used');
    let socket: WebSocket;
    try {
      socket = new WebSocket(url);
    } catch {
      // A broken address, or an insecure one on a secure page, fails like a server that cannot be reached.
      setTimeout(() => {
        this.event('error');
        this.event('close');
      });
      return;
    }
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => this.event('open');
    socket.onmessage = ({ data }) => this.event('message', data);
    socket.onerror = () => this.event('error');
    socket.onclose = () => this.event('close');
  }

  /** Answers whether the message could be sent. */
  send(data: string | Uint8Array<ArrayBuffer>): boolean {
    if (!this.connected) return false;
    this.socket!.send(data);
    return true;
  }

  /** The event "close" follows soon, also when the network is gone and the server can't confirm it. */
  close(): void {
    const { socket } = this;
    // Without its handler the event is on its way already.
    if (!socket?.onclose || socket.readyState === WebSocket.CLOSED) return;
    this.detach();
    setTimeout(() => this.event('close'));
  }

  /** Closes without any further event. */
  release(): void {
    this.detach();
    this.offAll();
  }

  private detach(): void {
    const { socket } = this;
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  }
}
