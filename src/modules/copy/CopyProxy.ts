import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { type SC1500_ExpCopyInfo, SC1500_ExpCopyInfoSchema, SC1501_ExpCopyFightSchema } from '#proto/expcopy';
import * as jingyan from '#proto/jingyancopy';
import { type SC2382_XiangYaoBossLv, SC2382_XiangYaoBossLvSchema } from '#proto/player';
import * as vip from '#proto/vip';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { RevivePlace } from '../../core/RevivePlace';
import { Single, single } from '../../core/single';
import { SECOND } from '../../core/timeUnits';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { reopenEntrance } from './reopenEntrance';
import { WAVE_WARNING } from './terms';

const TIP_ALREADY_THERE = 894;
/** A gain of so much soul flies as so many particles, a smaller one as one. */
const SWARM = 10;

const isIn = (copyType: number) => Global.model.scene.currentMap?.copyType === copyType;
const notice = () => MessageManager.event(EventEnum.COPY_INFO_NOTICE);

export class CopyProxy extends Single {
  static get instance(): CopyProxy {
    return single(CopyProxy);
  }

  /** The entries that message 2895 named last. */
  private _count = -1;

  init() {
    ClientSocket.listen(copymap.SC180_CopyInsideInfoSchema, this, this.onInsideInfo);
    ClientSocket.listen(copymap.SC181_UpdateCopyInsideInfoSchema, this, this.onKills);
    ClientSocket.listen(copymap.SC1067_GateInfoNoticeSchema, this, this.onWave);
    ClientSocket.listen(copymap.SC1069_DataUpdateSchema, this, this.onDataUpdate);
    ClientSocket.listen(copymap.SC1070_CopyChallengeResultSchema, undefined, reopenEntrance);
    ClientSocket.listen(copymap.SC1071_MammonCopyDataUpdateSchema, this, this.onGoldGod);
    ClientSocket.listen(copymap.SC1990_MaterialCopyInfoSchema, this, this.onMaterialCounts);
    ClientSocket.listen(copymap.SC1991_MaterialCopyPathSchema, this, this.onMaterialPath);
    ClientSocket.listen(copymap.SC1992_MaterialCopySuccessOrFailSchema, this, this.onMaterialResult);
    ClientSocket.listen(copymap.SC1996_MaterialCopyInsideInfoSchema, this, this.onMaterialProgress);
    ClientSocket.listen(SC1500_ExpCopyInfoSchema, this, this.onExpEntries);
    ClientSocket.listen(SC1501_ExpCopyFightSchema, this, this.onExpFight);
    ClientSocket.listen(jingyan.SC2895_JingyanCopyInfoSchema, this, this.onExpProgress);
    ClientSocket.listen(jingyan.SC2896_JingyanCopyFinishSchema, this, this.onExpResult);
    ClientSocket.listen(jingyan.SC2897_JingyanCopyDataSchema, this, this.onExpCounts);
    ClientSocket.listen(copymap.SC2830_ShiLianBossInfoSchema, this, this.onTrials);
    ClientSocket.listen(SC2382_XiangYaoBossLvSchema, this, this.onTrialResult);
    ClientSocket.listen(vip.SC488_HunZhiChangeSchema, this, this.onSoul);
    ClientSocket.listen(vip.SC489_VipShiLianBossChangeSchema, this, this.onTrialBosses);
    ClientSocket.listen(vip.SC490_OpenVipTrialPanelSchema, this, this.onFloors);
    ClientSocket.listen(vip.SC492_VipTrialCopyResultSchema, this, this.receive492_VipTrialCopyResult);
  }

  // ---------------------------------------------------------------- requests

  /** What `param` means belongs to the dungeon. The answer is a change of the map. */
  sendInCopyMap(mapId: string, param?: string, checkSameMap = false) {
    const { autoPlay, copy, scene, tips } = Global.model;
    if (checkSameMap && mapId === scene.currentMapID) return tips.showTip(TIP_ALREADY_THERE);
    autoPlay.lastTarget = undefined;
    copy.copyInfoFlag = false;
    ClientSocket.send(CS160_InCopyMapSchema, { mapId, param });
  }

  sendOutCopyMap() {
    ClientSocket.send(CS161_OutCopyMapSchema, { mapId: Global.model.scene.currentMapID });
  }

  /** After a failure. */
  reviveOrLeave() {
    const { id, death } = Global.model.user.data.commonData;
    if (death) SceneProxy.instance.myReliveRqst(id, RevivePlace.point);
    else this.sendOutCopyMap();
  }

  sendMaterialCopyInfo() {
    ClientSocket.send(copymap.CS1990_MaterialCopyInfoSchema);
  }

  sendSweepCopy(mapId: string) {
    ClientSocket.send(copymap.CS1993_MaterialCopySweepSchema, { mapId });
  }

  /** Claims what was won or swept: with `type` 1 twice as much, for gold. */
  sendCopyDouble(mapId: string, type: number) {
    ClientSocket.send(copymap.CS1994_MaterialCopyDoubleSchema, { mapId, type });
  }

  materialBuyCount(mapId: string) {
    ClientSocket.send(copymap.CS1995_MaterialCopyBuyCountSchema, { mapId });
  }

  ExpCopyInfoRequst() {
    ClientSocket.send(jingyan.CS2897_JingyanCopyDataSchema);
  }

  copyBuyCount() {
    ClientSocket.send(jingyan.CS2899_JingyanCopyBuyCountSchema);
  }

  getTrialCopyInfo() {
    ClientSocket.send(copymap.CS2830_ShiLianBossInfoSchema);
  }

  send490_OpenVipTrialPanel() {
    ClientSocket.send(vip.CS490_OpenVipTrialPanelSchema);
  }

  /** `id` is the number of stages that the reward is for. */
  send491_ReceiveVipTrial(ceng: number, id: number) {
    ClientSocket.send(vip.CS491_ReceiveVipTrialSchema, { ceng, id });
  }

  // ---------------------------------------------------------------- progress

  private onInsideInfo(info: copymap.SC180_CopyInsideInfo) {
    const { copy } = Global.model;
    copy.monsterCount = info.monsterCount;
    copy.killNum = info.killCount;
    if (info.endTime) copy.endTime = info.endTime;
    copy.overCd = info.overCd / SECOND;
    copy.extraParam = info.extraParam;
    copy.copyInfoFlag = true;
    notice();
  }

  private onKills({ killCount }: copymap.SC181_UpdateCopyInsideInfo) {
    Global.model.copy.killNum = killCount;
    notice();
  }

  private onWave({ wave, endTime }: copymap.SC1067_GateInfoNotice) {
    const { copy } = Global.model;
    if (isIn(GameEnum.MAP_COPY_TYPE_EXP)) {
      copy.isOpenFight = true;
      if (wave > copy.curMonIndex) UIManager.show(UIEnum.EXP_COPY_COUNT_DOWN, [WAVE_WARNING]);
    }
    copy.curMonIndex = wave;
    copy.endTime = endTime;
    copy.upDateCopyrefreshCount();
    notice();
  }

  private onDataUpdate({ killNum, callNum, levelItemNum }: copymap.SC1069_DataUpdate) {
    const { copy } = Global.model;
    copy.killNum = killNum;
    copy.callNum = callNum;
    copy.explevelItemNum = levelItemNum;
    notice();
  }

  private onGoldGod(info: copymap.SC1071_MammonCopyDataUpdate) {
    const { copy } = Global.model;
    copy.goldGodCopyInfo = info;
    copy.goldGodKillMonsters = Object.fromEntries(info.killMonsters.map(({ key, value }) => [key, value]));
    notice();
  }

  // ---------------------------------------------------------------- material dungeons

  private onMaterialCounts({ info }: copymap.SC1990_MaterialCopyInfo) {
    for (const { mapId, leftChallengeCount, buyCount, guanKa, areadyKill } of info) {
      const record = Global.model.copy.getCopyUIDataByID(mapId);
      Object.assign(record, { leftChallengeCount, buyCount, guanKa, areadyKill });
    }
    if (info.length) MessageManager.event(EventEnum.MATERIAL_COPY_UPDATE);
  }

  private onMaterialPath({ point }: copymap.SC1991_MaterialCopyPath) {
    Global.model.copy.nextFindPos = point;
  }

  private onMaterialProgress(info: copymap.SC1996_MaterialCopyInsideInfo) {
    Global.model.copy.materialInfo = info;
    notice();
  }

  private onMaterialResult({ isSuccess, itemId, mapId }: copymap.SC1992_MaterialCopySuccessOrFail) {
    const { copy, scene } = Global.model;
    copy.settleSuccess = isSuccess;
    copy.settleItemId = itemId;
    copy.settleMapID = mapId;
    if (!isSuccess) return;
    if (scene.curCopy) scene.curCopy.showResult();
    // Who has just swept sees his rewards already.
    else if (!copy.isSweepIng) UIManager.show(UIEnum.COPY_SETTLE_SWEEP);
  }

  // ---------------------------------------------------------------- the experience dungeon

  private onExpEntries({ enterCount, levelItemNum }: SC1500_ExpCopyInfo) {
    const { copy } = Global.model;
    copy.expCount = Number(copy.getExpBaseByKey('fightCount')) - enterCount;
    copy.explevelItemNum = levelItemNum;
    MessageManager.event(EventEnum.EXP_COPY_UPDATE);
  }

  private onExpFight() {
    Global.model.copy.isOpenFight = true;
  }

  private onExpProgress(info: jingyan.SC2895_JingyanCopyInfo) {
    const { copy } = Global.model;
    copy.monsterkillNum = info.killCount;
    copy.rewardCount = info.levelItemNum;
    copy.curMonIndex = info.wave;
    copy.curChallangeCell = info.unlockLayer;
    if (info.failTime) copy.endTime = info.failTime;
    copy.refreshTime = info.refreshTime;
    MessageManager.event(EventEnum.TRIAL_COPY_EXP_INFO, info);
    if (info.entryCount !== this._count) copy.expCount = this._count = info.entryCount;
  }

  private onExpResult(result: jingyan.SC2896_JingyanCopyFinish) {
    Global.model.copy.isActive = true;
    MessageManager.event(EventEnum.TRIAL_COPY_EXP_RESULT, result);
  }

  private onExpCounts({ dayFightCount, buyCount, finishLayer, finishGrade }: jingyan.SC2897_JingyanCopyData) {
    const { copy } = Global.model;
    copy.expCount = dayFightCount;
    copy.buyCount = buyCount;
    copy.curCroessCell = finishLayer;
    copy.CroessSorce = finishGrade;
    MessageManager.event(EventEnum.EXP_COPY_UPDATE);
  }

  // ---------------------------------------------------------------- trials

  private onTrials({ boss, hunZhi }: copymap.SC2830_ShiLianBossInfo) {
    const { copy } = Global.model;
    copy.trialCopyInfoArr = boss;
    copy.trialCopySoul = hunZhi;
    copy.trialCopyInfoObj = Object.fromEntries(boss.map((one) => [one.fuBenId, one]));
    MessageManager.event(EventEnum.TRIAL_COPY_INFO);
  }

  private onTrialResult(result: SC2382_XiangYaoBossLv) {
    const { copy, scene } = Global.model;
    copy.trialCopyResult = result;
    MessageManager.event(EventEnum.TRIAL_COPY_RESULT);
    if (isIn(GameEnum.MAP_COPY_TYPE_TRIAL)) scene.curCopy?.showResult();
  }

  /** Only gains count here; a loss comes with message 2830. */
  private onSoul({ hunZhi }: vip.SC488_HunZhiChange) {
    const { copy } = Global.model;
    copy.trialCopySoul ??= hunZhi;
    const change = Math.floor(hunZhi - copy.trialCopySoul);
    if (change <= 0) return;
    copy.changeSoulValue.push(change);
    copy.changeSoulLen.push(change < SWARM ? 1 : SWARM);
    copy.trialCopySoul = hunZhi;
    MessageManager.event(EventEnum.SOUL_CHANGE);
  }

  private onTrialBosses(bosses: vip.SC489_VipShiLianBossChange) {
    Global.model.copy.trialCopyBoss = bosses;
  }

  private onFloors({ vipTrialData, isSwitchTab }: vip.SC490_OpenVipTrialPanel) {
    Global.model.copy.updateVipTrialInfo(vipTrialData);
    MessageManager.event(EventEnum.VIP_TRIAL_INFO, isSwitchTab);
  }

  private receive492_VipTrialCopyResult({ result, rewards }: vip.SC492_VipTrialCopyResult) {
    UIManager.show(UIEnum.VIP_COPY_RESULT, [result, rewards]);
  }
}
