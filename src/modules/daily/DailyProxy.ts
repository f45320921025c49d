import { type SC1003_HuodongIconOpenOrClose, SC1003_HuodongIconOpenOrCloseSchema } from '#proto/activity';
import {
  CS2606_ArenaFastChallengeSchema,
  CS2607_ArenaChallengeReceiveSchema,
  CS2608_ArenaChallengeInfoSchema,
  CS2610_ArenaInfoSchema,
  CS2611_ArenaMatchSchema,
  CS2612_ArenaReplyCountSchema,
  CS2613_ArenaBuyCountSchema,
  type SC2606_ArenaFastChallenge,
  SC2606_ArenaFastChallengeSchema,
  type SC2608_ArenaChallengeInfo,
  SC2608_ArenaChallengeInfoSchema,
  type SC2610_ArenaInfo,
  SC2610_ArenaInfoSchema,
  type SC2611_ArenaMatch,
  SC2611_ArenaMatchSchema,
} from '#proto/arena';
import type { IntKeyValue } from '#proto/base';
import { type SC1066_CopyFightResult, SC1066_CopyFightResultSchema } from '#proto/copymap';
import {
  CS723_HuoYueDuInfoSchema,
  CS724_HuoYueDuOptSchema,
  type SC723_HuoYueDuInfo,
  SC723_HuoYueDuInfoSchema,
} from '#proto/huoyuedu';
import {
  CS2360_GetShenWeiInfoSchema,
  CS2361_ShenWeiLvUpSchema,
  type SC2360_GetShenWeiInfo,
  SC2360_GetShenWeiInfoSchema,
} from '#proto/shenbing';
import {
  CS1208_GetResourceRecoveryLIstSchema,
  CS1209_RecoveryResourceSchema,
  type SC1208_GetResourceRecoveryLIst,
  SC1208_GetResourceRecoveryLIstSchema,
  type SC1209_RecoveryResource,
  SC1209_RecoveryResourceSchema,
} from '#proto/welfare';
import { ActivityIds } from '../../core/ActivityIds';
import { TIP_OPENS_AT_LEVEL } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { sortArrayRandom } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { MINUTE } from '../../core/timeUnits';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import type { HuodongTempVo } from './HuodongTempVo';
import { ID_DAILY } from './terms';

const TIP_CLOSED = 430;
const TIP_IN_RUNE_TOWER = 439;
const TIP_TOO_LATE = 453;
const TIP_NO_GUILD = 874;

const FOR_GUILDS: readonly string[] = [ActivityIds.SIEGE, ActivityIds.SIEGE_AGAIN, ActivityIds.GUILD_BOSS];
/** The contest for the world's first admits nobody later than so many minutes after its start. */
const LATE_MINUTES = 5;

const byKey = (list: readonly IntKeyValue[]) => new Map(list.map(({ key, value }) => [key, value]));

/** The requests of activity points, god power, the arena and recovery; it keeps `DailyModel` as the server tells. */
export class DailyProxy extends Single {
  static get instance(): DailyProxy {
    return single(DailyProxy);
  }

  init() {
    ClientSocket.listen(SC723_HuoYueDuInfoSchema, this, this.huoyueduInfoRspd);
    ClientSocket.listen(SC2360_GetShenWeiInfoSchema, this, this.godPowerInfoRspd);
    ClientSocket.listen(SC2610_ArenaInfoSchema, this, this.arenaInfoRspd);
    ClientSocket.listen(SC2611_ArenaMatchSchema, this, this.arenaMatchRspd);
    ClientSocket.listen(SC1066_CopyFightResultSchema, this, this.onArenaResult);
    ClientSocket.listen(SC2606_ArenaFastChallengeSchema, this, this.onArenaQuickChallenge);
    ClientSocket.listen(SC2608_ArenaChallengeInfoSchema, this, this.onArenaChallengeReward);
    ClientSocket.listen(SC1208_GetResourceRecoveryLIstSchema, this, this.getresourcelist);
    ClientSocket.listen(SC1209_RecoveryResourceSchema, this, this.refreshrecoverystate);
    ClientSocket.listen(SC1003_HuodongIconOpenOrCloseSchema, this, this.activityIconRspd);
    MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, this, this.onSysOpen);
  }

  onSysOpen(sysID: number) {
    if (sysID === ID_DAILY) this.huoyueduInfoRqst();
  }

  private activityIconRspd({ isOpen, huodongId }: SC1003_HuodongIconOpenOrClose) {
    const closed = Global.model.daily.serverCloseStatus;
    if (isOpen) {
      closed.delete(huodongId);
      return;
    }
    closed.add(huodongId);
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

  godPowerInfoRqst() {
    ClientSocket.send(CS2360_GetShenWeiInfoSchema);
  }

  godPowerPromote() {
    ClientSocket.send(CS2361_ShenWeiLvUpSchema);
  }

  arenaInit() {
    ClientSocket.send(CS2610_ArenaInfoSchema);
  }

  arenaMatch() {
    ClientSocket.send(CS2611_ArenaMatchSchema);
  }

  recoverArenaCount() {
    ClientSocket.send(CS2612_ArenaReplyCountSchema);
  }

  arenaByCount(count = 1) {
    ClientSocket.send(CS2613_ArenaBuyCountSchema, { buyCount: count });
  }

  /** So many quick challenges. */
  send_2606(count: number) {
    ClientSocket.send(CS2606_ArenaFastChallengeSchema, { count });
  }

  /** Claims the day's reward for so many challenges. */
  send_2607(count: number) {
    ClientSocket.send(CS2607_ArenaChallengeReceiveSchema, { count });
  }

  /** Asks which of those rewards are claimed. */
  send_2608() {
    ClientSocket.send(CS2608_ArenaChallengeInfoSchema);
  }

  resourcelist() {
    ClientSocket.send(CS1208_GetResourceRecoveryLIstSchema);
  }

  resourcerecovery(info: { readonly id: number }, count: number) {
    ClientSocket.send(CS1209_RecoveryResourceSchema, { recoveryId: info.id, recoveryNum: count });
  }

  /** Follows the link of a timed activity, or tells why not. */
  sendEnterHuodong(huodongId: string) {
    const { assist, daily, tips } = Global.model;
    const activity = daily.huodongVos[huodongId];
    if (!activity) return;
    const [tip, ...values] = refusalOf(activity) ?? [];
    if (tip) return void tips.showTip(tip, null, ...values);
    if (activity.link > 0) assist.exeLink(GameEnum.LINK, [String(activity.link)]);
    UIManager.hide(UIEnum.DAILY);
  }

  // ---------------------------------------------------------------- what the server tells

  private huoyueduInfoRspd(reply: SC723_HuoYueDuInfo) {
    const { daily } = Global.model;
    daily.curOfficeLv = reply.id;
    daily.curOfficeAwardIndex = reply.rewardId;
    daily.curTotalHuoyuedu = reply.allHuoYueDu;
    daily.dailyHuoyuedu = reply.dayHuoYueDu;
    daily.dayRewardMark = reply.dayRewardMark;
    daily.initTaskDatas(reply.taskList, byKey(reply.surplusCountList), byKey(reply.canBuyCountList));
    MessageManager.event(EventEnum.HUOYUEDU_INFO);
  }

  private godPowerInfoRspd(reply: SC2360_GetShenWeiInfo) {
    Global.model.daily.godPowerInfoInit(reply);
    MessageManager.event(EventEnum.GOD_POWER_INIT);
  }

  private arenaInfoRspd(reply: SC2610_ArenaInfo) {
    Global.model.daily.arenaInitInfo = reply;
    MessageManager.event(EventEnum.ARENA_INIT);
  }

  private arenaMatchRspd(reply: SC2611_ArenaMatch) {
    const { daily, tabBase } = Global.model;
    const robots = sortArrayRandom(tabBase.tbArenaRobotData[daily.getRobotId()].templateId.split(';'));
    const isOpponent = (id: string) => id === reply.monsterRefreshId;
    const line = reply.robot
      ? [...robots.filter((id) => !isOpponent(id)), ...robots.filter(isOpponent)]
      : [...robots.slice(0, -1), reply];
    daily.arenaMatchInfo = reply;
    daily.arenaMatchPlayer = line.slice(-Number(tabBase.tbArenaConfigData.playersNum.content));
    MessageManager.event(EventEnum.ARENA_MATCH);
  }

  private onArenaResult(reply: SC1066_CopyFightResult) {
    Global.model.daily.arenaResult = reply;
    UIManager.show(UIEnum.ARENA_END);
  }

  private onArenaQuickChallenge({ resultList }: SC2606_ArenaFastChallenge) {
    Global.model.arena.quickChallengeList = resultList;
  }

  private onArenaChallengeReward({ count, receiveCounts }: SC2608_ArenaChallengeInfo) {
    const { arena } = Global.model;
    arena.alreadyNum = count;
    arena.alreadyRewardReward = receiveCounts;
    MessageManager.event(EventEnum.ARENA_CHALLENGE_REWARD);
  }

  private getresourcelist({ resourcelist }: SC1208_GetResourceRecoveryLIst) {
    const { resourceDic } = Global.model.daily;
    resourceDic.clear();
    for (const record of resourcelist) resourceDic.set(record.recoveryid, record);
    MessageManager.event(EventEnum.RESOURCE_RECOVERY);
  }

  private refreshrecoverystate({ recoveryInfo }: SC1209_RecoveryResource) {
    if (!recoveryInfo) return;
    Global.model.daily.resourceDic.set(recoveryInfo.recoveryid, recoveryInfo);
    MessageManager.event(EventEnum.REFRESH_RESOURCE_RECOVERY, recoveryInfo);
  }
}

function refusalOf(activity: HuodongTempVo): [tip: number, ...values: (string | number)[]] | undefined {
  const { runeTower, scene, user } = Global.model;
  const { id, openLv } = activity;
  if (user.lv < Number(openLv)) return [TIP_OPENS_AT_LEVEL, openLv];
  if (!activity.isOpen) return [TIP_CLOSED, activity.timeDescArr[0]];
  const { familyId } = user.data.commonData;
  if (FOR_GUILDS.includes(id) && (!familyId || familyId === '0')) return [TIP_NO_GUILD];
  const isLate = Global.serverTime - activity.openTime > LATE_MINUTES * MINUTE;
  if (id === ActivityIds.WORLD_FIRST && isLate) return [TIP_TOO_LATE, LATE_MINUTES];
  return runeTower.runecontent.mapId?.content === scene.currentMapID ? [TIP_IN_RUNE_TOWER] : undefined;
}
