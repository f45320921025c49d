/*
 * Takes the server's trial messages, writes them into the trialCopy model and, for most of them,
 * raises an event. The model is written first, so that listeners already read the new values. A
 * gain of soul is also queued there with its particle count, for the flight that SOUL_CHANGE sets
 * off.
 */
import {
  CS2830_ShiLianBossInfoSchema,
  type SC2830_ShiLianBossInfo,
  SC2830_ShiLianBossInfoSchema,
} from '#proto/copymap';
import { type SC2382_XiangYaoBossLv, SC2382_XiangYaoBossLvSchema } from '#proto/player';
import {
  type SC488_HunZhiChange,
  SC488_HunZhiChangeSchema,
  type SC489_VipShiLianBossChange,
  SC489_VipShiLianBossChangeSchema,
} from '#proto/vip';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

/** A gain of so much soul flies as so many particles, a smaller one as one. */
const SWARM = 10;

export class TrialCopyProxy extends Single {
  static get instance(): TrialCopyProxy {
    return single(TrialCopyProxy);
  }

  /**
   * Until this has run, none of the four messages reaches the model.
   */
  init() {
    ClientSocket.listen(SC2830_ShiLianBossInfoSchema, this, this.onTrials);
    ClientSocket.listen(SC2382_XiangYaoBossLvSchema, this, this.onTrialResult);
    ClientSocket.listen(SC488_HunZhiChangeSchema, this, this.onSoul);
    ClientSocket.listen(SC489_VipShiLianBossChangeSchema, this, this.onTrialBosses);
  }

  getTrialCopyInfo() {
    ClientSocket.send(CS2830_ShiLianBossInfoSchema);
  }

  private onTrials({ boss, hunZhi }: SC2830_ShiLianBossInfo) {
    const { trialCopy } = Global.model;
    trialCopy.trialCopySoul = hunZhi;
    // The record is replaced as a whole and keyed by fuBenId, so a trial absent from the message
    // has no entry afterwards.
    trialCopy.trialCopyInfoObj = Object.fromEntries(boss.map((one) => [one.fuBenId, one]));
    MessageManager.event(EventEnum.TRIAL_COPY_INFO);
  }

  private onTrialResult(result: SC2382_XiangYaoBossLv) {
    const { scene, trialCopy } = Global.model;
    trialCopy.trialCopyResult = result;
    MessageManager.event(EventEnum.TRIAL_COPY_RESULT);
    // The result has to be stored before this call, since showResult picks the window for victory
    // or failure by its type. On a map of another kind it is only stored and announced.
    if (scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_TRIAL) scene.curCopy?.showResult();
  }

  /** Only gains count here; a loss comes with message 2830. */
  private onSoul({ hunZhi }: SC488_HunZhiChange) {
    const { trialCopy } = Global.model;
    // If no total is known yet, the first one becomes the base: the change is then 0 and nothing
    // flies.
    trialCopy.trialCopySoul ??= hunZhi;
    const change = Math.floor(hunZhi - trialCopy.trialCopySoul);
    // A rise of less than 1 is not stored either, so it counts towards the next: from 40, a total
    // of 40.5 does nothing, and 41 then gives a gain of 1.
    if (change <= 0) return;
    trialCopy.changeSoulValue.push(change);
    // Pushed along with the gain, one entry each. From 40 to 65 the gain is 25 with 10 particles;
    // from 40 to 47 it is 7 with one.
    trialCopy.changeSoulLen.push(change < SWARM ? 1 : SWARM);
    trialCopy.trialCopySoul = hunZhi;
    MessageManager.event(EventEnum.SOUL_CHANGE);
  }

  private onTrialBosses(bosses: SC489_VipShiLianBossChange) {
    // Stored without an event; readers find it when they next look at the model.
    Global.model.trialCopy.trialCopyBoss = bosses;
  }
}
