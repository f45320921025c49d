/*
 * Carries the messages about exchanges, healing and the holy fires between the game and the
 * server. Answers are written to the npcEnter model first and announced by an event afterwards, so
 * that listeners find the new values there. init must register the handlers before the requests
 * whose answers they take.
 */
import * as base from '#proto/base';
import { CS45_NpcAddHpSchema } from '#proto/common';
import * as npc from '#proto/npc';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { LIGHT_NEXT } from './tables';

const TIP_LIT = 541;
const TIP_NOT_LIT = 542;

export class NpcEnterProxy {
  init() {
    ClientSocket.listen(npc.SC405_NpcExchangeOpenSchema, this, this.npcExchangeOpenRspd);
    ClientSocket.listen(base.SC2625_FireBossInfoSchema, this, this.fireBossInfoRspd);
    ClientSocket.listen(base.SC2626_FireBossActiveSchema, this, this.fireBossActiveRspd);
  }

  npcExchangeOpenRqst(id: number) {
    ClientSocket.send(npc.CS405_NpcExchangeOpenSchema, { id });
  }

  npcExchangeRqst(type: number, id: number) {
    ClientSocket.send(npc.CS406_NpcExchangeSchema, { type, id });
  }

  npcAddHpRqst() {
    ClientSocket.send(CS45_NpcAddHpSchema);
  }

  fireBossInfoRqst() {
    ClientSocket.send(base.CS2625_FireBossInfoSchema);
  }

  /**
   * Without an argument it asks for the next fire, the one type whose answer is handled below.
   */
  fireBossActiveRqst(type = LIGHT_NEXT) {
    ClientSocket.send(base.CS2626_FireBossActiveSchema, { type });
  }

  private npcExchangeOpenRspd({ leftCount }: npc.SC405_NpcExchangeOpen) {
    Global.model.npcEnter.npcExchangeTime = leftCount;
    MessageManager.event(EventEnum.NPC_EXCHANGE_INFO);
  }

  private fireBossInfoRspd({ num }: base.SC2625_FireBossInfo) {
    Global.model.npcEnter.fireBossFireCount = num;
    // The argument says that no fire was just lit, so the window shows the burning ones without a
    // flare.
    MessageManager.event(EventEnum.FIRE_BOSS_INFO, false);
  }

  private fireBossActiveRspd({ type, result }: base.SC2626_FireBossActive) {
    const { npcEnter, tips } = Global.model;
    // Answers for another type are dropped without a tip, and leave the count alone.
    if (type !== LIGHT_NEXT) return;
    if (result !== base.ResultTypeEnum.SUCCESS) return tips.showTip(TIP_NOT_LIT);
    // The count is raised here by one, say from 1 to 2, as no total is read from this answer; the
    // next inquiry overwrites it with the server's number. It must rise before the event, because
    // the window flares up the fire at count - 1.
    npcEnter.fireBossFireCount++;
    MessageManager.event(EventEnum.FIRE_BOSS_INFO, true);
    tips.showTip(TIP_LIT);
  }
}
