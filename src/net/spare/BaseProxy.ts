import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import { Single } from '../../core/single';
import { Handler, type Listener } from '../../kit/events/Handler';
import { ClientSocket } from '../ClientSocket';
import { NetManager } from './NetManager';
import { NetMsgCenter } from './NetMsgCenter';

/** What the world's protocol classes have in common. New ones can do with `ClientSocket.listen` and `send`. */
export class BaseProxy extends Single {
  /** The message's decoder is registered apart. */
  protected addRspd(id: number, handler: Handler) {
    ClientSocket.websocket.addRspd(id, handler);
  }

  protected listeningServerMsg(type: DescMessage, handler: Handler) {
    NetMsgCenter.singleton.addListenerByProto(type, handler);
  }

  /**
   * For the first message only. Its handler must not listen again at once: who comes meanwhile hears the same
   * message.
   */
  protected listeningServerMsgOnce(type: DescMessage, handler: Handler) {
    const first: Listener = (...args: unknown[]) => {
      NetMsgCenter.singleton.removeListenerByProto(type, first);
      handler.runWith(args);
    };
    this.listeningServerMsg(type, new Handler(this, first));
  }

  protected sendToServer<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>, id = 0) {
    NetManager.singleton.sendToServer(schema, fields, id);
  }

  protected sendToServerByID(id: number) {
    NetManager.singleton.sendToServerByID(id);
  }
}
