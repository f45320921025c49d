/*
 * Carries recycling requests to the server and its replies back to `EquipRecycleModel` and the
 * event bus. `init` registers the listeners, so it has to run before the first request if the
 * reply is to be heard. The replies about a recycling and about the automatic setting change the
 * model first and raise their event afterwards, so that listeners read the new state.
 */
import {
  CS299_RecycleAutoCommandSchema,
  type SC300_RecycleEquip,
  SC300_RecycleEquipSchema,
  CS300_RecycleEquipSchema,
  CS2151_GetRecycleItemIdSchema,
  type ItemContainerTypeEnum,
  type SC299_RecycleAutoCommand,
  SC299_RecycleAutoCommandSchema,
  type SC2150_SaveRecycleItemId,
  SC2150_SaveRecycleItemIdSchema,
} from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { EquipRecycleModel } from './EquipRecycleModel';

export class EquipRecycleProxy extends Single {
  static get instance(): EquipRecycleProxy {
    return single(EquipRecycleProxy);
  }

  init() {
    ClientSocket.listen(SC2150_SaveRecycleItemIdSchema, this, this.getinfo);
    ClientSocket.listen(SC299_RecycleAutoCommandSchema, this, this.autoRecycleRspd);
    ClientSocket.listen(SC300_RecycleEquipSchema, this, this.recycleresult);
  }

  request() {
    ClientSocket.send(CS2151_GetRecycleItemIdSchema);
  }

  /**
   * `posId` and `realId` run in parallel: the model builds both from one list, so index i means
   * the same piece in each.
   */
  sendRecycle(posId: number[], realId: string[], itemContainerType: ItemContainerTypeEnum) {
    ClientSocket.send(CS300_RecycleEquipSchema, { posId, realId, itemContainerType });
  }

  /** Keeps the player's choice on the server. */
  recycleCmd(isAuto: boolean) {
    // The limits are sent, not the menu rows; `restore` later looks up the row for each limit.
    const { withBetter, withUnbound, quality, rebirthLevel } = EquipRecycleModel.instance.recycleFilter;
    ClientSocket.send(CS299_RecycleAutoCommandSchema, {
      isAuto,
      isHighPower: withBetter,
      isUnBinded: withUnbound,
      quality,
      zhuanShengLv: rebirthLevel,
    });
  }

  /**
   * The wait ends before the event, so a listener may already start the next request.
   */
  private recycleresult(result: SC300_RecycleEquip) {
    EquipRecycleModel.instance.answer.end();
    MessageManager.event(EventEnum.RECYCLE_RESULT, result);
  }

  private getinfo(reply: SC2150_SaveRecycleItemId) {
    MessageManager.event(EventEnum.EQUIP_RECYCLE, reply);
  }

  private autoRecycleRspd(reply: SC299_RecycleAutoCommand) {
    EquipRecycleModel.instance.isautoRecycle = reply.isAuto;
    // Does nothing once the player has chosen for himself, or when the reply lacks a limit.
    EquipRecycleModel.instance.restore(reply);
    MessageManager.event(EventEnum.AUTO_RECYCLE_SWITCHED);
  }
}
