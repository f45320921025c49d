/*
 * Exchanges the messages about the player's rank and kills with the server. Both answers end in
 * update(), which stores the data and then announces it, so windows read the model and never the
 * message.
 */
import type { StringIntKeyValue } from '#proto/base';
import {
  CS2380_XiangYaoInfoSchema,
  CS2381_XiangYaoRewardSchema,
  type SC2380_XiangYaoInfo,
  SC2380_XiangYaoInfoSchema,
  type SC2381_XiangYaoReward,
  SC2381_XiangYaoRewardSchema,
} from '#proto/player';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class RedPacketProxy extends Single {
  /**
   * Keeps the guide from being told more than once that the kills are complete, however often the
   * info arrives.
   */
  private _hasToldGuide = false;

  init() {
    ClientSocket.listen(SC2380_XiangYaoInfoSchema, this, this.infoRspd);
    ClientSocket.listen(SC2381_XiangYaoRewardSchema, this, this.rewardRspd);
  }

  getRedPacketInfo() {
    ClientSocket.send(CS2380_XiangYaoInfoSchema);
  }

  claim() {
    ClientSocket.send(CS2381_XiangYaoRewardSchema);
  }

  private infoRspd({ xiangYaoId, kills }: SC2380_XiangYaoInfo) {
    this.update(xiangYaoId, kills);
    // Needs update() to have run, since isComplete() reads the new rank and kills.
    if (this._hasToldGuide || !Global.model.redPacket.isComplete()) return;
    this._hasToldGuide = true;
    Global.model.guideManager.onTaskChange();
  }

  private rewardRspd({ xiangYaoId }: SC2381_XiangYaoReward) {
    // A new rank starts with no kills counted.
    this.update(xiangYaoId, []);
  }

  private update(rank: number, kills: readonly StringIntKeyValue[]) {
    const { user, redPacket } = Global.model;
    if (user.userData) user.userData.xiangYaoId = rank;
    redPacket.kills = Object.fromEntries(kills.map(({ key, value }) => [key, value]));
    // Sent last, because listeners read rank and kills at once.
    MessageManager.event(EventEnum.RED_PACKET_INIT);
  }
}
