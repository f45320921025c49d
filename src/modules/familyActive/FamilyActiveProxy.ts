/*
 * Carries the messages about the guild's boss and its fengmo between the server and the model.
 * Replies are written into `FamilyActiveModel`, and those about the boss then raise an event on
 * which the open pages redraw. The result of a fengmo fight is not stored but handed straight to
 * its window.
 */
import * as family from '#proto/family';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { FAMILY_FENGMO_RESULT } from './terms';

/** The guild's boss and its fengmo. */
export class FamilyActiveProxy {
  private get _model() {
    return Global.model.familyActive;
  }

  /**
   * Has to run before the first request, or the answer would find no listener.
   */
  init() {
    ClientSocket.listen(family.SC889_FamilyBossInfoSchema, this, this.receive889_bossInfo);
    ClientSocket.listen(family.SC890_FamilyBossInspireCountSchema, this, this.receive890_inspires);
    ClientSocket.listen(family.SC893_FamilyFengMoInfoSchema, this, this.receive893_fengmoInfo);
    ClientSocket.listen(family.SC899_FamilyFengMoChallengeResultSchema, this, this.receive899_fengmoResult);
  }

  send889_FamilyBossInfo() {
    ClientSocket.send(family.CS889_FamilyBossInfoSchema);
  }

  send891_FamilyBossInspire(type: number) {
    ClientSocket.send(family.CS891_FamilyBossInspireSchema, { type });
  }

  /**
   * The model is written before the event, because the listeners read the model and get no data
   * with the event.
   */
  private receive889_bossInfo(reply: family.SC889_FamilyBossInfo) {
    this._model.bossInfo = reply;
    MessageManager.event(EventEnum.FAMILY_BOSS_INFO);
  }

  /**
   * Counts are replaced one by one under their type, so a type that the reply leaves out keeps its
   * old count. The list of bonuses is replaced as a whole.
   */
  private receive890_inspires({ myBuffCount, buffCount }: family.SC890_FamilyBossInspireCount) {
    for (const { key, value } of myBuffCount) this._model.bossGuwu[key] = value;
    this._model.bossGuwuAttri = buffCount;
    MessageManager.event(EventEnum.FAMILY_BOSS_GUWU);
  }

  private receive893_fengmoInfo({ showLayer }: family.SC893_FamilyFengMoInfo) {
    this._model.fengmoGrade = showLayer;
  }

  private receive899_fengmoResult({ result }: family.SC899_FamilyFengMoChallengeResult) {
    UIManager.show(FAMILY_FENGMO_RESULT, result);
  }
}
