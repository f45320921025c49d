/*
 * Frames messages and sends them over a `SocketClient`, while the `Codec` encodes bodies and reads
 * what arrives. Opening, closing and errors of the client are passed on as `TSocketConst` events.
 * `initServer` has to come before `connect`, which builds the address from its host and port and
 * starts a new client each time.
 */
import { create, type DescMessage, type Message, type MessageInitShape } from '@bufbuild/protobuf';
import { pageFunction } from '../../core/page';
import { serverClock } from '../../core/ServerClock';
import { Trace } from '../../core/Trace';
import { ByteStream } from '../../kit/bytes/ByteStream';
import { EventDispatcher } from '../../kit/events/EventDispatcher';
import { SocketClient } from '../../kit/net/SocketClient';
import { messageId } from '../messageId';

export const TSocketConst = {
  SOCKET_CONNECT: 'TSocket.connect',
  SOCKET_CLOSE: 'TSocket.close',
  SOCKET_NOCONNECT: 'TSocket.noConnect',
} as const;

/** What a server on this connection speaks. */
export interface Codec {
  encode(schema: DescMessage, message: Message): Uint8Array;
  /** One WebSocket message, as it came. */
  receive(socket: TSocket, data: unknown): void;
}

/**
 * Two bytes of length, one of type, two of id and eight of server time.
 */
const HEAD_LENGTH = 13;
const ID_ONLY = 2;
const WITH_BODY = 3;

/**
 * A connection with a frame of its own: a signed length, 0 for a frame that is only an id, type, id, server time and
 * body.
 */
export class TSocket extends EventDispatcher {
  name = '';
  private host = '';
  private port = 0;
  private codec?: Codec;
  private socket?: SocketClient;

  /**
   * Host and port count from the next `connect`, but a new codec is used at once, even on an open
   * line.
   */
  initServer(host: string, port: number, codec: Codec) {
    this.host = host;
    this.port = port;
    this.codec = codec;
  }

  connect() {
    this.socket?.release();
    this.socket = new SocketClient();
    Trace.log(`WebSocket: ${this.host}:${this.port}`);
    // Has to follow the assignment of the new client, since it attaches to `this.socket`.
    this.addEvents();
    this.socket.connect(`ws://${this.host}:${this.port}`);
  }

  addEvents() {
    this.socket
      ?.on('open', this, this.event, [TSocketConst.SOCKET_CONNECT])
      .on('message', this, this.onMessage)
      .on('close', this, this.onEnd, ['关闭事件', TSocketConst.SOCKET_CLOSE])
      .on('error', this, this.onEnd, ['连接出错', TSocketConst.SOCKET_NOCONNECT]);
  }

  /**
   * Does not close the connection; it only stops this object from hearing it.
   */
  removeEvents() {
    this.socket?.offAllCaller(this);
  }

  /** The id is the number in the message's name unless another is given. */
  doSendMsg<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>, id = 0) {
    // Without a codec there is no body to send; `doSendMsgByID` needs none and works regardless.
    if (!this.codec) return;
    this.doSend(id || messageId(schema), WITH_BODY, this.codec.encode(schema, create(schema, fields)));
  }

  doSendMsgByID(id: number) {
    this.doSend(id, ID_ONLY);
  }

  private doSend(id: number, type: number, body?: Uint8Array) {
    // The length includes the head: a body of 20 bytes gives 33. A frame with only an id says 0
    // although it has 13 bytes.
    const length = body ? body.length + HEAD_LENGTH : 0;
    // The length field is a signed 16-bit number, so a body may have at most 32754 bytes; a longer
    // one is logged and not sent.
    if (length > 0x7fff) {
      Trace.error(`协议：${id}长度${length}超过${0x7fff}，未发送`);
      return;
    }
    const bytes = new ByteStream(HEAD_LENGTH + (body?.length ?? 0), false);
    bytes.writeI16(length);
    bytes.writeI8(type);
    bytes.writeI16(id);
    bytes.writeF64(serverClock.now);
    if (body) bytes.writeBytes(body);
    this.socket?.send(bytes.toBytes());
  }

  private onMessage(data: unknown) {
    this.codec?.receive(this, data);
  }

  /**
   * Serves both closing and errors; the text for the player and the event for listeners are bound
   * in `addEvents`.
   */
  private onEnd(text: string, event: string) {
    pageFunction('alert')?.(text);
    this.event(event);
  }
}
