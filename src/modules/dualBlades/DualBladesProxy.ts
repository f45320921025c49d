/*
 * Sends the two blade requests and takes in their replies. init registers the listeners, so it has
 * to run before a reply can be handled. Each reply is stored in DualBladesModel first and
 * announced afterwards, so subscribers already read the new position.
 */
import {
  CS2342_ShuangRenInfoSchema,
  CS2343_ShuangRenUpSchema,
  type SC2342_ShuangRenInfo,
  SC2342_ShuangRenInfoSchema,
  type SC2343_ShuangRenUp,
  SC2343_ShuangRenUpSchema,
  type ShenBingData,
} from '#proto/shenbing';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { DualBladesModel } from './DualBladesModel';

export class DualBladesProxy extends Single {
  static get instance(): DualBladesProxy {
    return single(DualBladesProxy);
  }

  init() {
    ClientSocket.listen(SC2342_ShuangRenInfoSchema, this, this.dualBladesInfo);
    ClientSocket.listen(SC2343_ShuangRenUpSchema, this, this.dualBladesResult);
  }

  dualBladesRqst() {
    ClientSocket.send(CS2342_ShuangRenInfoSchema);
  }

  /** `orderBy` is the player's role, from 1. */
  dualBladesUp(orderBy: number) {
    ClientSocket.send(CS2343_ShuangRenUpSchema, { orderBy });
  }

  /**
   * Only the first entry of the list is used. An empty list leaves the stored position as it was,
   * yet the event still goes out.
   */
  private dualBladesInfo({ shenBingData }: SC2342_ShuangRenInfo) {
    this.take(shenBingData.at(0));
    MessageManager.event(EventEnum.GET_DUALBLADES_INFO);
  }

  /**
   * Here the reply holds a single position, not a list.
   */
  private dualBladesResult({ shenBingData }: SC2343_ShuangRenUp) {
    this.take(shenBingData);
    MessageManager.event(EventEnum.DUALBLADES_RESULT);
  }

  /** A reply without a position tells nothing new. */
  private take(position: ShenBingData | undefined) {
    if (position) DualBladesModel.instance.dualBlasdesInfo = position;
  }
}
