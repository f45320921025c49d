import { type ActivityPlayerRankInfo, ActivityRewardStatusEnum, type SC816_OpenPanel } from '#proto/activity';
import { Global } from '../../core/Global';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import type { TbSubActivity } from './TbSubActivity';

const { UNDERWAY, NORECEIVE, RECEIVE, NEEDLESS } = ActivityRewardStatusEnum;

/** What can be claimed, what runs, what is over. They overlap from a `sort` of 100 on. */
const sortGroups: Record<number, number | undefined> = {
  [NORECEIVE]: 100,
  [UNDERWAY]: 200,
  [RECEIVE]: 300,
  [NEEDLESS]: 300,
};

/** What the server has told of one reward or offer of an event. */
export class ReportedSubInfo {
  /** Progress, times taken or times left: each page reads it in its own way. */
  rewardCount = 0;
  status: ActivityRewardStatusEnum = UNDERWAY;
  conditionValue = 0;

  constructor(readonly subid: string) {}
}

/** The same, for one that the table has. */
export class OpenActivitySubInfo extends ReportedSubInfo {
  totalRecharge = 0;

  constructor(readonly subData: TbSubActivity) {
    super(subData.id);
  }

  get subSort(): number {
    return (sortGroups[this.status] ?? 0) + this.subData.sort + this.status;
  }
}

/** The state of one event. What `count`, `param` and `extraParam` mean is up to its page. */
export class ActivityPanelVo {
  readonly subActivityInfo: OpenActivitySubInfo[];
  /** As the last reply listed them. Like the other optional fields, it is absent until the first. */
  serverActivityInfo?: ReportedSubInfo[];
  count = 0;
  param = 0;
  extraParam?: string;
  /** Gold topped up, and gold spent, while it ran. */
  totalRecharge?: number;
  totalConsume?: number;
  rankInfo: readonly ActivityPlayerRankInfo[] = [];

  constructor(
    readonly mainId: string,
    subs: readonly TbSubActivity[],
  ) {
    this.subActivityInfo = subs.map((row) => new OpenActivitySubInfo(row));
  }

  get mainData(): TbMainActivity | undefined {
    return Global.model.tabBase.tbMainActivityData[this.mainId];
  }

  getSubActivity(subId: string): OpenActivitySubInfo | undefined {
    return this.subActivityInfo.find(({ subid }) => subid === subId);
  }

  sortSubActivity() {
    this.subActivityInfo.sort((a, b) => a.subSort - b.subSort);
  }

  update(reply: SC816_OpenPanel) {
    const { activityInfo, subId, count, param, extraParam, totalRecharge } = reply;
    const unnamed = (subId ? subId.split(',') : []).filter(
      (id) => !activityInfo.some((one) => one.id === id),
    );
    const reported = (this.serverActivityInfo = unnamed.map((id) => new ReportedSubInfo(id)));
    for (const { id, count: rewardCount, rewardStatus: status, conditionValue } of activityInfo) {
      const state = { rewardCount, status, conditionValue };
      const configured = this.getSubActivity(id);
      if (configured) Object.assign(configured, state, { totalRecharge });
      reported.push(Object.assign(new ReportedSubInfo(id), state));
    }
    Object.assign(this, { subId, count, param, extraParam, totalRecharge });
    this.totalConsume = reply.totalConsumeGold;
    this.rankInfo = reply.topThreePlayerRankInfo;
  }

  /** Nothing changes before the first reply. */
  updateSubActivity(subId: string, status: ActivityRewardStatusEnum) {
    if (!this.serverActivityInfo) return;
    for (const one of this.serverActivityInfo) if (one.subid === subId) one.status = status;
    const configured = this.getSubActivity(subId);
    if (configured) configured.status = status;
  }
}
