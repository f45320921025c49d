import {
  create,
  type DescMessage,
  type MessageInitShape,
  type MessageShape,
  toBinary,
} from '@bufbuild/protobuf';
import { DebugTools } from '../core/debug/DebugTools';
import type { PlainEvent } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Trace } from '../core/Trace';
import { Handler } from '../kit/events/Handler';
import { throwLater } from '../kit/host/throwLater';
import { warnMissing, warnTwice } from '../kit/host/warnMissing';
import { SocketClient } from '../kit/net/SocketClient';
import { timer } from '../kit/time/Timer';
import { noteAnswer, noteRequest } from './firstAnswers';
import { LoginModel } from './login/LoginModel';
import { messageId } from './messageId';
import { PacketBase } from './PacketBase';
import { ProtoIDEnums } from './ProtoIDEnums';
import { readFrames } from './readFrames';
import { readMessage } from './readMessage';
import { RobotRecord } from './RobotRecord';

/** Milliseconds until a connection that neither opens nor fails counts as failed. */
const CONNECT_TIME = 10_000;

/**
 * The connection to the game server, and a second one to the cross server while the player takes part in a
 * cross-server event.
 *
 *     ClientSocket.listen(SC40_GetServerTimeSchema, this, this.ServerTimeRspd);
 *     ClientSocket.send(CS40_GetServerTimeSchema, { clientTime: 0 });
 */
export class ClientSocket {
  // Events on the bus, without data.

  static readonly SOCKET_CONNETED = 'ClientSocket.connected';
  static readonly SOCKET_CLOSE = 'ClientSocket.close';
  static readonly SOCKET_ERROR = 'ClientSocket.error';
  static readonly CROSS_SOCKET_CONNETED = 'ClientSocket.crossConnected';
  static readonly CROSS_SOCKET_CLOSE = 'ClientSocket.crossClose';
  static readonly CROSS_SOCKET_ERROR = 'ClientSocket.crossError';

  /** What the server's messages are decoded with, by id. */
  static readonly SCPROTOLIST = new Map<number, DescMessage>();

  static readonly websocket = new ClientSocket();

  /**
   * The heartbeat's, since the home server was heard last; what a cross server answers says nothing of that line. Pings that
   * wait for an answer don't count: many presses on a slow line would end it.
   */
  unansweredPings = 0;
  private main?: SocketClient;
  private cross?: SocketClient;
  private readonly handlers = new Map<number, Handler>();
  /**
   * The latest message of each schema. Compiled code lives only as long as objects of the shape that it is for:
   * without these, each collection of garbage threw away what decodes and handles messages.
   */
  private readonly latest = new Map<DescMessage, unknown>();

  /** One decoder per id: the latest counts. */
  static registerSCProto(id: number, schema: DescMessage) {
    this.SCPROTOLIST.set(id, schema);
  }

  /**
   * Decodes and handles a message of the server. The id is the number in the message's name; only a message that
   * also travels under another one needs `id`.
   */
  static listen<T extends DescMessage>(
    schema: T,
    caller: unknown,
    method: (message: MessageShape<T>) => void,
    id = messageId(schema),
  ) {
    this.registerSCProto(id, schema);
    this.websocket.addRspd(id, new Handler(caller, method, undefined, false));
  }

  /** Does nothing while there is no connection. The answer, if any, comes as a message of its own. */
  static send<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>, id = messageId(schema)) {
    const body = toBinary(schema, create(schema, fields));
    new PacketBase(id, body).send(this.websocket);
    if (this.SCPROTOLIST.has(id) && this.websocket.connected) noteRequest(id, body);
    if (id !== ProtoIDEnums.PING) Trace.log('clientSocket send==>  ', id);
  }

  get connected(): boolean {
    return !!this.main?.connected;
  }

  /** Stays as it is when already connected. */
  connect(url: string) {
    if (this.connected) return;
    this.main?.release();
    const socket = (this.main = new SocketClient());
    socket.on('open', this, this.onOpen);
    socket.on('message', this, this.onHomeMessage);
    socket.on('close', this, this.onClose);
    socket.on('error', this, this.onError);
    timer.once(CONNECT_TIME, this, this.onError);
    socket.connect(url);
  }

  /** The event `SOCKET_CLOSE` follows. */
  close() {
    this.main?.close();
  }

  connectKf(url: string) {
    Trace.log('链接跨服:', url);
    this.cross?.release();
    const socket = (this.cross = new SocketClient());
    socket.on('open', this, this.onCrossOpen);
    socket.on('message', this, this.onMessage);
    socket.on('close', this, this.onCrossEnd, ['kfsocket close!', ClientSocket.CROSS_SOCKET_CLOSE]);
    socket.on('error', this, this.onCrossEnd, ['kfsocket error!', ClientSocket.CROSS_SOCKET_ERROR]);
    socket.connect(url);
  }

  stopCross() {
    this.cross?.release();
    LoginModel.instance.isInCrossServer = false;
  }

  /** One handler per id: the latest counts, however often its message comes. */
  addRspd(id: number, { caller, method, args }: Handler) {
    const earlier = this.handlers.get(id);
    if (earlier && earlier.caller !== caller) warnTwice('handler', id);
    this.handlers.set(id, new Handler(caller, method, args, false));
  }

  /** Writes a finished frame to the server that it concerns. */
  send(id: number, frame: Uint8Array<ArrayBuffer>) {
    if (!this.connected) return;
    const inCross = !!this.cross?.connected;
    if (inCross && !isMainLogin(id)) this.cross!.send(frame);
    if (!inCross || isMainLogin(id) || id === ProtoIDEnums.PING) this.main!.send(frame);
    if (RobotRecord.isOn) RobotRecord.robotRecorder.record(frame);
  }

  private onOpen() {
    timer.clear(this, this.onError);
    this.unansweredPings = 0;
    Trace.log('socket connected!');
    MessageManager.event(ClientSocket.SOCKET_CONNETED);
  }

  private onClose() {
    this.end('socket close!', ClientSocket.SOCKET_CLOSE);
  }

  private onError() {
    this.end('socket error!', ClientSocket.SOCKET_ERROR);
  }

  /** A lost connection reports itself once: a close after an error does not count again. */
  private end(log: string, event: PlainEvent) {
    timer.clear(this, this.onError);
    Trace.log(log);
    this.main?.release();
    MessageManager.event(event);
  }

  private onCrossOpen() {
    Trace.log('kfsocket connected!');
    LoginModel.instance.isInCrossServer = true;
    MessageManager.event(ClientSocket.CROSS_SOCKET_CONNETED);
  }

  private onCrossEnd(log: string, event: PlainEvent) {
    Trace.log(log);
    this.stopCross();
    MessageManager.event(event);
  }

  private onHomeMessage(data: unknown) {
    this.unansweredPings = 0;
    this.onMessage(data);
  }

  private onMessage(data: unknown) {
    if (data instanceof ArrayBuffer) readFrames(data, (id, body) => this.handle(id, body));
  }

  /** A frame that fails is reported and does not keep the next ones from being handled. */
  private handle(id: number, body: Uint8Array) {
    DebugTools.trackProto(false, id, body.length);
    const handler = this.handlers.get(id);
    const schema = ClientSocket.SCPROTOLIST.get(id);
    if (!handler || !schema) {
      Trace.warn(handler ? `协议：${id}未注册解析类~` : `协议：${id}未添加处理函数~`);
      warnMissing('handler', id);
    } else {
      try {
        const message = readMessage(schema, body);
        this.latest.set(schema, message);
        handler.runWith(message);
        noteAnswer(id);
      } catch (error) {
        throwLater(error);
      }
    }
  }
}

/** The home server's login stays with the home server, also during a cross-server event. */
function isMainLogin(id: number): boolean {
  return id === ProtoIDEnums.LOGIN_CHECK || id === ProtoIDEnums.PLAYER_LOGIN;
}

declare module '../core/EventEnum' {
  interface EventData {
    [ClientSocket.SOCKET_CONNETED]: [];
    [ClientSocket.SOCKET_CLOSE]: [];
    [ClientSocket.SOCKET_ERROR]: [];
    [ClientSocket.CROSS_SOCKET_CONNETED]: [];
    [ClientSocket.CROSS_SOCKET_CLOSE]: [];
    [ClientSocket.CROSS_SOCKET_ERROR]: [];
  }
}
