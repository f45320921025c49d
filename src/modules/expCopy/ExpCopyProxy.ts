/*
 * Connects the server's messages about the experience dungeon and the trial with the model and the
 * windows. Answers are first written into the shared model and then announced by an event, so that
 * listeners can read the model; the trial's panel and progress are passed on without being stored.
 * The requests carry no fields, and their answers come back through the listeners that init
 * registers, so init has to run before the first request.
 */
import {
  CS1320_GetLevelCopyPanelSchema,
  CS1321_SendLevelCopyInfoSchema,
  SC1320_GetLevelCopyPanelSchema,
  SC1321_SendLevelCopyInfoSchema,
  type SC1322_SendLevelCopyResult,
  SC1322_SendLevelCopyResultSchema,
} from '#proto/copymap';
import { type SC1500_ExpCopyInfo, SC1500_ExpCopyInfoSchema } from '#proto/expcopy';
import * as jingyan from '#proto/jingyancopy';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { EXP_TRAIL_SETTLE } from './terms';

export class ExpCopyProxy extends Single {
  static get instance(): ExpCopyProxy {
    return single(ExpCopyProxy);
  }

  /** The entries that message 2895 named last. */
  private _count = -1;

  init() {
    ClientSocket.listen(SC1500_ExpCopyInfoSchema, this, this.onEntries);
    ClientSocket.listen(jingyan.SC2895_JingyanCopyInfoSchema, this, this.onProgress);
    ClientSocket.listen(jingyan.SC2896_JingyanCopyFinishSchema, this, this.onResult);
    ClientSocket.listen(jingyan.SC2897_JingyanCopyDataSchema, this, this.onCounts);
    // The trial's page and tracker take these two messages straight from the event, as the model
    // keeps none of their values.
    ClientSocket.listen(SC1320_GetLevelCopyPanelSchema, this, (panel) =>
      MessageManager.event(EventEnum.EXP_LEVEL_PANEL, panel),
    );
    ClientSocket.listen(SC1321_SendLevelCopyInfoSchema, this, (progress) =>
      MessageManager.event(EventEnum.EXP_LEVEL_UPDATE, progress),
    );
    ClientSocket.listen(SC1322_SendLevelCopyResultSchema, this, this.onTrialResult);
  }

  ExpCopyInfoRequst() {
    ClientSocket.send(jingyan.CS2897_JingyanCopyDataSchema);
  }

  copyBuyCount() {
    ClientSocket.send(jingyan.CS2899_JingyanCopyBuyCountSchema);
  }

  /** Of the trial: what its page shows, and its progress. */
  sendLevelCopyPanel() {
    ClientSocket.send(CS1320_GetLevelCopyPanelSchema);
  }

  sendLevelCopyInfo() {
    ClientSocket.send(CS1321_SendLevelCopyInfoSchema);
  }

  private onEntries({ enterCount }: SC1500_ExpCopyInfo) {
    const { expCopy } = Global.model;
    // This message tells the entries used, not those left: with a limit of 2 and one entry used, 1
    // remains.
    expCopy.expCount = Number(expCopy.getExpBaseByKey('fightCount')) - enterCount;
    MessageManager.event(EventEnum.EXP_COPY_UPDATE);
  }

  private onProgress(info: jingyan.SC2895_JingyanCopyInfo) {
    const { copy, expCopy } = Global.model;
    expCopy.monsterkillNum = info.killCount;
    expCopy.refreshTime = info.refreshTime;
    // An unset time arrives as 0. It is turned into undefined so that the end time known so far is
    // kept.
    copy.setWave(info.wave, info.failTime || undefined);
    // Kills and experience must be in the model by now, because the tracker reads them from there
    // and not from the message.
    MessageManager.event(EventEnum.TRIAL_COPY_EXP_INFO, info);
    // Progress comes again and again with the same entries, while other messages may have set a
    // newer count. Only a changed number is taken over: after 2 here and 3 from message 2897,
    // another 2 leaves the 3 standing. The start at -1 lets the first count through.
    if (info.entryCount !== this._count) expCopy.expCount = this._count = info.entryCount;
  }

  private onResult(result: jingyan.SC2896_JingyanCopyFinish) {
    const { expCopy } = Global.model;
    // Set before the event, so that a listener already finds the stay finished.
    expCopy.isActive = true;
    MessageManager.event(EventEnum.TRIAL_COPY_EXP_RESULT, result);
  }

  private onCounts({ dayFightCount, buyCount }: jingyan.SC2897_JingyanCopyData) {
    const { expCopy } = Global.model;
    expCopy.expCount = dayFightCount;
    expCopy.buyCount = buyCount;
    MessageManager.event(EventEnum.EXP_COPY_UPDATE);
  }

  private onTrialResult({ stayTime, getExp, consumeActivity }: SC1322_SendLevelCopyResult) {
    const { expCopy, user } = Global.model;
    // Without a level noted at the start the difference is 0. Who began at 97 and now has 99
    // gained 2.
    const levels = user.lv - (expCopy.preLv ?? user.lv);
    UIManager.show(EXP_TRAIL_SETTLE, [stayTime, getExp, levels, consumeActivity]);
  }
}
