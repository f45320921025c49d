import * as sandcity from '#proto/sandcity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class ShobakProxy extends Single {
  static get instance(): ShobakProxy {
    return single(ShobakProxy);
  }

  init() {
    ClientSocket.listen(sandcity.SC692_SandCityActivityInfoSchema, this, this.onShobakActivityInfo);
    ClientSocket.listen(sandcity.SC691_SandCityInfoSchema, this, this.onShobakShowInfo);
    ClientSocket.listen(sandcity.SC694_SandCityRewardInfoSchema, this, this.SandCityRewardInfoRspd);
  }

  sendShobakShowInfo() {
    ClientSocket.send(sandcity.CS691_SandCityInfoSchema);
  }

  sendExchange(id: number) {
    ClientSocket.send(sandcity.CS693_SandCityExchangeSchema, { id });
  }

  SandCityRewardInfoRqst() {
    ClientSocket.send(sandcity.CS694_SandCityRewardInfoSchema);
  }

  /** `type` is a `SiegeReward`. */
  SandCityRewardRqst(type: number) {
    ClientSocket.send(sandcity.CS695_SandCityRewardInfoSchema, { type });
  }

  private onShobakShowInfo(reply: sandcity.SC691_SandCityInfo) {
    const { shobak } = Global.model;
    shobak.familyId = reply.familyId;
    shobak.useless = reply.useless;
    MessageManager.event(EventEnum.SHOBAK_SHOW_INFO, reply);
  }

  private onShobakActivityInfo(info: sandcity.SC692_SandCityActivityInfo) {
    Global.model.shobak.activityInfo = info;
    MessageManager.event(EventEnum.SHOBAK_TRACK_INFO);
  }

  private SandCityRewardInfoRspd({ id, type, claimed }: sandcity.SC694_SandCityRewardInfo) {
    Global.model.shobak.reward = type;
    MessageManager.event(EventEnum.SHOBAK_REWARD_INFO, id, type, claimed);
  }
}
