/*
 * Exchanges knife soul messages with the server, writes the answers into `KnifeSoulModel` and then
 * raises an event, so listeners find the new state there. `init` must run before a request, or its
 * answer finds no listener.
 */
import {
  CS2344_DaoPoInfoSchema,
  CS2345_DaoPoUpSchema,
  type SC2344_DaoPoInfo,
  SC2344_DaoPoInfoSchema,
  type SC2345_DaoPoUp,
  SC2345_DaoPoUpSchema,
} from '#proto/shenbing';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { KnifeSoulModel } from './KnifeSoulModel';

export class KnifeSoulProxy extends Single {
  static get instance(): KnifeSoulProxy {
    return single(KnifeSoulProxy);
  }

  init() {
    ClientSocket.listen(SC2344_DaoPoInfoSchema, this, this.onInfo);
    ClientSocket.listen(SC2345_DaoPoUpSchema, this, this.onAttempt);
  }

  requestInfo() {
    ClientSocket.send(CS2344_DaoPoInfoSchema);
  }

  requestUp(type: number) {
    ClientSocket.send(CS2345_DaoPoUpSchema, { type });
  }

  private onInfo({ shenBingData }: SC2344_DaoPoInfo) {
    KnifeSoulModel.instance.knifesoulInfo = shenBingData;
    MessageManager.event(EventEnum.KNIFESOUL_INFO);
  }

  /** It comes also after a failure, with the state as it was. */
  private onAttempt({ shenBingData: soul }: SC2345_DaoPoUp) {
    const souls = KnifeSoulModel.instance.knifesoulInfo;
    // Replaced, not changed in place: the window compares the old object with the new. Without a
    // loaded list the soul is dropped, but the event still goes out.
    if (soul && souls?.[soul.type - 1]) souls[soul.type - 1] = soul;
    MessageManager.event(EventEnum.UP_KNIFESOUL_INFO);
  }
}
