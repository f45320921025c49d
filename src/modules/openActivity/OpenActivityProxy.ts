import {
  ActivityRewardStatusEnum,
  CS816_OpenPanelSchema,
  CS817_ReciveRewardSchema,
  CS818_CanRewardIdsSchema,
  SC1002_HuodongOpenOrCloseSchema,
  type SC816_OpenPanel,
  SC816_OpenPanelSchema,
  type SC817_ReciveReward,
  SC817_ReciveRewardSchema,
  type SC818_CanRewardIds,
  SC818_CanRewardIdsSchema,
  type SC822_NoticeCanReward,
  SC822_NoticeCanRewardSchema,
} from '#proto/activity';
import { ResultTypeEnum } from '#proto/base';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';

/** Events whose rewards can be taken again and again: only their next state tells how they stand. */
const REPEATING = ['hfhd008', 'srzs02', 'gehd004', 'cjhd003', 'cjhd008'];

const panelOf = (mainId: string) => Global.model.openActivity.getActivityPanelInfoByMainId(mainId);

/** Asks about timed events and claims their rewards; keeps `OpenActivityModel` as the server tells it. */
export class OpenActivityProxy {
  init() {
    ClientSocket.listen(SC816_OpenPanelSchema, this, this.onPanel);
    ClientSocket.listen(SC817_ReciveRewardSchema, this, this.onReward);
    ClientSocket.listen(SC818_CanRewardIdsSchema, this, this.onCanRewardIds);
    ClientSocket.listen(SC822_NoticeCanRewardSchema, this, this.onCanReward);
    ClientSocket.listen(SC1002_HuodongOpenOrCloseSchema, this, () => {});
  }

  // ---------------------------------------------------------------- requests

  activityRqst(mainId: string) {
    ClientSocket.send(CS816_OpenPanelSchema, { id: mainId });
  }

  /** Claims or buys, if the bag has so many free cells. */
  rewardActivity(mainId: string, subId: string, cells: number) {
    if (Global.model.props.checkBagCellNum(cells))
      ClientSocket.send(CS817_ReciveRewardSchema, { id: mainId, index: subId });
  }

  /** `viewType` is the panel type of the window that asks. */
  canRewardIdsRqst(viewType: number) {
    ClientSocket.send(CS818_CanRewardIdsSchema, { viewType });
  }

  // ---------------------------------------------------------------- what the server tells

  private onPanel(reply: SC816_OpenPanel) {
    panelOf(reply.id).update(reply);
    MessageManager.event(EventEnum.ACTIVITY_INFO, reply.id);
  }

  private onReward({ result, id, index, msg }: SC817_ReciveReward) {
    if (result !== ResultTypeEnum.SUCCESS) return Trace.log('SC817_ReciveReward Fail==> ', id, msg, result);
    if (REPEATING.includes(id)) return;
    panelOf(id).updateSubActivity(index, ActivityRewardStatusEnum.RECEIVE);
    Global.model.openActivity.removeOpenActivityHongdian(id, index);
    MessageManager.event(EventEnum.ACTIVITY_REWARDSTATE, id);
  }

  private onCanRewardIds({ result, activityCanRewardInfo }: SC818_CanRewardIds) {
    if (result === ResultTypeEnum.SUCCESS)
      Global.model.openActivity.initOpenActivityHongdian(activityCanRewardInfo);
  }

  private onCanReward({ id, index }: SC822_NoticeCanReward) {
    panelOf(id).updateSubActivity(index, ActivityRewardStatusEnum.NORECEIVE);
    MessageManager.event(EventEnum.ACTIVITY_REWARDSTATE);
  }
}
