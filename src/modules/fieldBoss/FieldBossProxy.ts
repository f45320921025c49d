/*
 * Receives the server's messages about a shared boss, writes them into the model and then informs
 * the windows. The model is written before an event is raised or a window shown, because the
 * windows read the model and not the message. The ranking is requested repeatedly by
 * `FieldBossTrackModule`, and its answer updates the boards, the player's own row, the owner and
 * the state of the guild's help.
 */
import * as copymap from '#proto/copymap';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { FIELD_BOSS_TRACK, FIELD_BOSS_END, FIELD_BOSS_HELP_SUCCESS } from './terms';

/** For a guild member whose request is gone. */
const NO_NAME = '  ';

/** Keeps `FieldBossModel` as the server tells it. */
export class FieldBossProxy {
  init() {
    ClientSocket.listen(copymap.SC1050_YeWaiBossSettlePanelSchema, this, this.fieldBossResult);
    // What it tells is shown nowhere.
    ClientSocket.listen(copymap.SC1052_YeWaiBossGetPointSchema, this, () => {});
    ClientSocket.listen(copymap.SC1053_YeWaiBossBroadCastBossWuDiSchema, this, this.onBossWuDiRspd);
    ClientSocket.listen(
      copymap.SC1054_YeWaiBossBroadCastBelongerSchema,
      this,
      this.onBossBroadCastBelongerRspd,
    );
    ClientSocket.listen(copymap.SC1055_YeWaiBossShowInfoSchema, this, this.onYeWaiBossShowInfoRspd);
  }

  rqstYeWaiBossShowInfo() {
    ClientSocket.send(copymap.CS1055_YeWaiBossShowInfoSchema);
  }

  private fieldBossResult(result: copymap.SC1050_YeWaiBossSettlePanel) {
    const { fieldBoss, familyHelp } = Global.model;
    // Stored before the choice below, since both result windows read it.
    fieldBoss.fieldBossEndInfo = result;
    // Whoever helps nobody gets the ordinary result; a helper gets a window naming the member
    // helped.
    if (!familyHelp.helpPlayerId) return UIManager.show(FIELD_BOSS_END);
    UIManager.show(FIELD_BOSS_HELP_SUCCESS, [
      familyHelp.getHelpDataByPlayerId(familyHelp.helpPlayerId)?.name ?? NO_NAME,
    ]);
  }

  private onBossWuDiRspd({ isWuDi }: copymap.SC1053_YeWaiBossBroadCastBossWuDi) {
    Global.model.fieldBoss.bossIsWuDi = isWuDi;
    MessageManager.event(EventEnum.FIELD_BOSS_CHANGE_WUDI);
  }

  /** The mark has to move now: the next ranking names the same owner, and changes nothing. */
  private onBossBroadCastBelongerRspd({ playerId }: copymap.SC1054_YeWaiBossBroadCastBelonger) {
    Global.model.fieldBoss.changeCurOwnerID(playerId);
    MessageManager.event(EventEnum.FIELD_BOSS_CHANGE_OWN);
  }

  private onYeWaiBossShowInfoRspd({
    totalDamageRank,
    helperDamageRank,
    inRequestHelpMap,
  }: copymap.SC1055_YeWaiBossShowInfo) {
    const { fieldBoss, user, familyHelp } = Global.model;
    // Sorted into a new array, highest damage first, and numbered from 0: damages of 50, 900 and
    // 300 become 900 with rank 0, 300 with rank 1 and 50 with rank 2. Equal damages keep the order
    // in which they came.
    const helpers = helperDamageRank
      .toSorted((a, b) => b.damage - a.damage)
      .map((one, rank) => ({ ...one, rank }));
    fieldBoss.totalDamageRank = totalDamageRank;
    fieldBoss.helperDamageRank = helpers;
    // Undefined for a player who isn't in the ranking, which the tracker shows as a damage of 0.
    fieldBoss.bossMyRank = totalDamageRank.find(({ id }) => id === user.data.commonData.id);
    // The total ranking is taken in the order it arrives, and its first row is the owner; an empty
    // one clears the owner. The check matters for an answer that arrives after the tracker has
    // closed, which would otherwise bring back the mark that closing removed.
    if (UIManager.isShow(FIELD_BOSS_TRACK)) fieldBoss.changeCurOwnerID(totalDamageRank[0]?.id ?? '');
    familyHelp.setFight(inRequestHelpMap === 1, helpers);
    MessageManager.event(EventEnum.FIELD_BOSS_ShowInfo);
  }
}
