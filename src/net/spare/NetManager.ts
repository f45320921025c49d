/*
 * Passes messages to the `TSocket` set as `currSocket`; until one is set they are dropped without
 * an error.
 */
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import type { TSocket } from './TSocket';

/** Sends over the second connection (`LocalServerManager`), once it has one. */
export class NetManager {
  static readonly singleton = new NetManager();

  readonly ready = true;
  currSocket?: TSocket;

  constructor() {
    if (NetManager.singleton) throw 'NetManager: only one instance!';
  }

  /**
   * An `id` of 0 lets the socket take the number from the message's name.
   */
  sendToServer<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>, id = 0) {
    this.currSocket?.doSendMsg(schema, fields, id);
  }

  sendToServerByID(id: number) {
    this.currSocket?.doSendMsgByID(id);
  }
}
