/*
 * Carries the tower's messages between the server and the runeTower model. Requests send and
 * return at once; each answer is stored in the model by its handler, which then raises an event
 * for the windows. The event comes last in each handler, because its listeners read the model and
 * not the message. Two helpers store the fields that different answers share: the wheel's state,
 * and how far the player has come.
 */
import * as copymap from '#proto/copymap';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import type { SweepType } from './tables';

const DECADE = 10;

export class RuneTowerProxy extends Single {
  static get instance(): RuneTowerProxy {
    return single(RuneTowerProxy);
  }

  /**
   * Has to run before the first answer is expected, since nothing is listened for until then.
   * Changing the map drops a result that nobody has shown, so that it cannot turn up in a later
   * fight.
   */
  init() {
    ClientSocket.listen(copymap.SC1300_TianGuanInfoSchema, this, this.onInfo);
    ClientSocket.listen(copymap.SC1301_TianGuanSweepSchema, this, this.onSweep);
    ClientSocket.listen(copymap.SC1302_TianGuanRankSchema, this, this.onRank);
    ClientSocket.listen(copymap.SC1303_TianGuanLotterySchema, this, this.onWheel);
    ClientSocket.listen(copymap.SC1304_TianGuanMonsterInfoSchema, this, this.onMonster);
    ClientSocket.listen(copymap.SC1306_TianGuanProduceAailySchema, this, this.onDraw);
    ClientSocket.listen(copymap.SC1308_TianGuanCrossLayerInfoSchema, this, this.onResult);
    MessageManager.on(EventEnum.SWITCH_MAP, this, () => (Global.model.runeTower.isResultDue = false));
  }

  /**
   * Two requests with separate answers: the page hears of the layer through TIANGUAN_INFO and of
   * the ranking through TIANGUAN_RANK.
   */
  getinfo() {
    ClientSocket.send(copymap.CS1300_TianGuanInfoSchema);
    ClientSocket.send(copymap.CS1302_TianGuanRankSchema);
  }

  sweep(type: SweepType) {
    ClientSocket.send(copymap.CS1301_TianGuanSweepSchema, { type });
  }

  draw() {
    ClientSocket.send(copymap.CS1306_TianGuanProduceAailySchema);
  }

  /** Has the wheel's prize handed out. */
  confirmDraw(lotteryIndex: number) {
    // The index is the one that onDraw stored; the wheel sends it back once the arrow has come to
    // rest.
    ClientSocket.send(copymap.CS1303_TianGuanLotterySchema, { lotteryIndex });
  }

  /** Goes on to a layer, from inside the tower. */
  cross(cell: number, iscross: number) {
    ClientSocket.send(copymap.CS1307_TianGuanCrossLayerSchema, {
      challengeIndex: cell,
      isCrossLayerIndex: iscross,
    });
  }

  private onInfo(info: copymap.SC1300_TianGuanInfo) {
    const { runeTower } = Global.model;
    runeTower.currentchallenge = info.id;
    runeTower.Residualtimes = info.freeSweepCount;
    runeTower.payResidualtimes = info.paySweepCount;
    // The name sounds like a flag, but the value is used as the player's place, the same field
    // that onRank fills.
    runeTower.rankcount = info.isHasRanking;
    runeTower.isFinish = info.copyFinish;
    storeWheel(info);
    MessageManager.event(EventEnum.TIANGUAN_INFO);
  }

  private onSweep({ freeSweepCount, paySweepCount, sweepItems }: copymap.SC1301_TianGuanSweep) {
    const { runeTower } = Global.model;
    runeTower.Residualtimes = freeSweepCount;
    runeTower.payResidualtimes = paySweepCount;
    runeTower.sweepInfo = sweepItems;
    MessageManager.event(EventEnum.SWEEP_INFO);
  }

  private onRank({ rankData, myRanking }: copymap.SC1302_TianGuanRank) {
    const { runeTower } = Global.model;
    runeTower.runeRank = rankData;
    runeTower.rankcount = myRanking;
    MessageManager.event(EventEnum.TIANGUAN_RANK);
  }

  private onWheel(wheel: copymap.SC1303_TianGuanLottery) {
    storeWheel(wheel);
    MessageManager.event(EventEnum.TIANGUAN_DRAW_INFO);
  }

  private onMonster(info: copymap.SC1304_TianGuanMonsterInfo) {
    const { runeTower } = Global.model;
    runeTower.currentchallenge = info.id;
    runeTower.autoTimer = info.exitCopyTime;
    storeStanding(info);
    MessageManager.event(EventEnum.REFRESH_MONSTER);
  }

  /**
   * Stores just where the arrow is to stop. The list of drawn sectors and the draws left change
   * later, with the wheel's own answer.
   */
  private onDraw({ lotteryItemIndex }: copymap.SC1306_TianGuanProduceAaily) {
    Global.model.runeTower.drawIndex = lotteryItemIndex;
    MessageManager.event(EventEnum.TIANGUAN_DRAW);
  }

  private onResult(result: copymap.SC1308_TianGuanCrossLayerInfo) {
    const { runeTower } = Global.model;
    runeTower.crossReward = result.crossLayerInfo;
    // Stands one above the highest layer cleared, so it moves on with a victory that raises the
    // highest layer.
    runeTower.currentchallenge = result.fuwentaMaxIndex + 1;
    // For 37 this is floor(4.7) × 10 = 40; a full ten leads to the next, so 40 gives 50.
    runeTower.crossCell = Math.floor(result.fuwentaMaxIndex / DECADE + 1) * DECADE;
    runeTower.issuccess = result.status;
    storeStanding(result);
    // Must be set before the event: an open tracker clears it while handling that event, and
    // setting it afterwards would have the result shown again.
    runeTower.isResultDue = true;
    MessageManager.event(EventEnum.CROSS_INFO);
  }
}

/**
 * Replaces the drawn sectors as a whole, so a new pool does not keep marks from the one before.
 */
function storeWheel(wheel: copymap.SC1300_TianGuanInfo | copymap.SC1303_TianGuanLottery) {
  const { runeTower } = Global.model;
  runeTower.rewardcount = wheel.lotteryCount;
  runeTower.idlist = wheel.AlreadlyLotteryItems.map(({ pos }) => pos);
  runeTower.lotteryPond = wheel.lotteryPond;
}

function storeStanding(standing: copymap.SC1304_TianGuanMonsterInfo | copymap.SC1308_TianGuanCrossLayerInfo) {
  const { runeTower, user } = Global.model;
  runeTower.isFinish = standing.copyFinish;
  runeTower.ischallenge = standing.meetGrade;
  // Without user data the highest layer is not noted here, while the two flags above are stored
  // all the same.
  if (user.userData) user.userData.fuwentaMaxIndex = standing.fuwentaMaxIndex;
}
