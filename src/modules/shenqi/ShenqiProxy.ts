import {
  CS2200_ArtifactInfoSchema,
  CS2203_ArtifactActivateSchema,
  CS2205_ArtifactOnlineRewardSchema,
  type SC2200_ArtifactInfo,
  SC2200_ArtifactInfoSchema,
  type SC2203_ArtifactActivate,
  SC2203_ArtifactActivateSchema,
  type SC2205_ArtifactOnlineReward,
  SC2205_ArtifactOnlineRewardSchema,
} from '#proto/artifact';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { ShenqiModel } from './ShenqiModel';
import { FIRST_SHENQI } from './tables';

export class ShenqiProxy extends Single {
  static get instance(): ShenqiProxy {
    return single(ShenqiProxy);
  }

  private readonly _model = ShenqiModel.instance;

  init() {
    ClientSocket.listen(SC2200_ArtifactInfoSchema, this, this.artifactInfoRspd);
    ClientSocket.listen(SC2203_ArtifactActivateSchema, this, this.artifactActiveRspd);
    ClientSocket.listen(SC2205_ArtifactOnlineRewardSchema, this, this.artifactOnlineRewardRspd);
  }

  getArtifactInfo() {
    ClientSocket.send(CS2200_ArtifactInfoSchema);
  }

  sendArtifactActive(id: number) {
    ClientSocket.send(CS2203_ArtifactActivateSchema, { type: id });
  }

  sendArtifactOnlineReward(vip: number) {
    ClientSocket.send(CS2205_ArtifactOnlineRewardSchema, { vip: vip === 1 });
  }

  private artifactInfoRspd({ ids, count, time }: SC2200_ArtifactInfo) {
    this._model.haveShenqiIDs = ids;
    this._model.lwdRewardCount = count;
    this._model.setRewardTime(time);
    MessageManager.event(EventEnum.SHENQI_INFO);
  }

  private artifactActiveRspd({ ids }: SC2203_ArtifactActivate) {
    const { _model: model } = this;
    const startsClock = !model.isActivate(FIRST_SHENQI) && ids.includes(FIRST_SHENQI);
    model.haveShenqiIDs = ids;
    if (startsClock) model.setRewardTime(model.shenqiOnlineData?.time ?? 0);
    MessageManager.event(EventEnum.SHENQI_ACTIVE);
  }

  private artifactOnlineRewardRspd({ count, time }: SC2205_ArtifactOnlineReward) {
    this._model.lwdRewardCount = count;
    this._model.setRewardTime(time);
    MessageManager.event(EventEnum.SHENQI_ONLINE_REWARD);
  }
}
