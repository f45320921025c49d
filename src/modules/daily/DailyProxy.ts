/*
 * Carries activity points and timed activities between the server and `Global.model.daily`. After
 * `init` has registered the listeners, a reply is first written into the model and then made known
 * by an event, so that whoever hears it reads finished data. Requests return nothing: their effect
 * comes back as a later message. Entering an activity is judged here on the client, before its
 * link is followed.
 */
import { type SC1003_HuodongIconOpenOrClose, SC1003_HuodongIconOpenOrCloseSchema } from '#proto/activity';
import type { IntKeyValue } from '#proto/base';
import {
  CS723_HuoYueDuInfoSchema,
  CS724_HuoYueDuOptSchema,
  type SC723_HuoYueDuInfo,
  SC723_HuoYueDuInfoSchema,
} from '#proto/huoyuedu';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { MINUTE } from '../../core/timeUnits';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { activityRule } from './activityRules';
import type { HuodongTempVo, Refusal } from './HuodongTempVo';
import { ID_DAILY } from './terms';

const TIP_IN_RUNE_TOWER = 439;
const TIP_TOO_LATE = 453;
const TIP_NO_GUILD = 874;

/**
 * If a key comes twice, the later value wins. An empty list gives an empty map, by which
 * `initTaskDatas` changes no counts.
 */
const byKey = (list: readonly IntKeyValue[]) => new Map(list.map(({ key, value }) => [key, value]));

/** Activity points and timed activities. */
export class DailyProxy extends Single {
  static get instance(): DailyProxy {
    return single(DailyProxy);
  }

  init() {
    ClientSocket.listen(SC723_HuoYueDuInfoSchema, this, this.huoyueduInfoRspd);
    ClientSocket.listen(SC1003_HuodongIconOpenOrCloseSchema, this, this.activityIconRspd);
    MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, this, this.onSysOpen);
  }

  onSysOpen(sysID: number) {
    if (sysID === ID_DAILY) this.huoyueduInfoRqst();
  }

  private activityIconRspd({ isOpen, huodongId }: SC1003_HuodongIconOpenOrClose) {
    const closed = Global.model.daily.serverCloseStatus;
    // Opening raises no event: the next pass of `DailyLogicManager` finds the id gone from the set
    // and shows the button if it is due.
    if (isOpen) {
      closed.delete(huodongId);
      return;
    }
    closed.add(huodongId);
    // Hides the button at once instead of with the next pass; the id in the set keeps later passes
    // from showing it again.
    MessageManager.event(EventEnum.ACTIVITY_PRE_ICON_HIDE, [huodongId]);
  }

  // ---------------------------------------------------------------- requests

  huoyueduInfoRqst() {
    ClientSocket.send(CS723_HuoYueDuInfoSchema);
  }

  /** `opt` is one of `HuoyueduOpt`; `param` the chest's value, or the task. */
  huoyueduOptRqst(opt: number, param = 0) {
    ClientSocket.send(CS724_HuoYueDuOptSchema, { type: opt, param });
  }

  /** Follows the link of a timed activity, or tells why not. */
  sendEnterHuodong(huodongId: string) {
    const { assist, daily, tips } = Global.model;
    const activity = daily.huodongVos[huodongId];
    if (!activity) return;
    // Raised before the refusal is judged, so a refused attempt counts as followed too.
    MessageManager.event(EventEnum.ACTIVITY_FOLLOWED, huodongId);
    // Without a refusal the empty list leaves `tip` undefined, and the three checks below do
    // nothing.
    const [tip, ...values] = refusalOf(activity) ?? [];
    if (tip) tips.showTip(tip, null, ...values);
    if (tip === TIP_NO_GUILD) UIManager.show(UIEnum.FAMILYNOIN);
    if (tip) return;
    // Who is refused reads why, and chooses another.
    if (activity.link <= 0 || assist.toLink(activity.link)) UIManager.hide(UIEnum.DAILY);
  }

  // ---------------------------------------------------------------- what the server tells

  private huoyueduInfoRspd(reply: SC723_HuoYueDuInfo) {
    const { daily } = Global.model;
    daily.curOfficeLv = reply.id;
    daily.curOfficeAwardIndex = reply.rewardId;
    daily.curTotalHuoyuedu = reply.allHuoYueDu;
    daily.dailyHuoyuedu = reply.dayHuoYueDu;
    daily.dayRewardMark = reply.dayRewardMark;
    // The first reply also creates the tasks, so `taskDatas` is empty until then.
    daily.initTaskDatas(reply.taskList, byKey(reply.surplusCountList), byKey(reply.canBuyCountList));
    MessageManager.event(EventEnum.HUOYUEDU_INFO);
  }
}

/**
 * The first reason found is the one told: a closed activity is reported as closed even to a player
 * without a guild.
 */
function refusalOf(activity: HuodongTempVo): Refusal | undefined {
  const refusal = activity.refusalToMe;
  if (refusal) return refusal;
  if (activity.lacksGuild) return [TIP_NO_GUILD];
  const { lateMinutes = Infinity } = activityRule(activity.id);
  // `isOpen` has to be asked first, since it sets `openTime`. With 5 `lateMinutes` and a start at
  // 20:00, 20:05 sharp is still admitted and anything later is not; without a limit, Infinity is
  // never exceeded.
  if (activity.isOpen && Global.serverTime - activity.openTime > lateMinutes * MINUTE)
    return [TIP_TOO_LATE, lateMinutes];
  return Global.model.scene.isInRuneTower ? [TIP_IN_RUNE_TOWER] : undefined;
}
