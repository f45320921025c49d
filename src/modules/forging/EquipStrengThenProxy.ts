/*
 * Sends the player's forging steps to the server and turns its answers into changes of the
 * equipStrengThen model. Requests return nothing: a result comes back through the handlers that
 * `init` registers, so `init` has to run before the first request. The handlers write the model
 * first and fire their event afterwards, because listeners read the model and not the message.
 * Strengthening and soul casting share `raised`, which also decides on the popup, while stars and
 * luck test their own numbers.
 */
import * as slots from '#proto/equippos';
import * as stars from '#proto/risingstar';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { keepUnshownGrowth } from './keepUnshownGrowth';
import type { SlotLevels } from './SlotLevels';
import { type Success, SuccessKind } from './Success';
import { StarType, FORGING_TIPS } from './terms';

/**
 * Keys for `Lang.get`, which `say` looks up at the moment of showing.
 */
const TEXT = { runeSet: 3616, strengthened: 3791, runeRaised: 3796, soulCast: 3805 } as const;
/** A suit is celebrated at every fifth level, a slot at every fifth star, and at every fifth level of its luck. */
const TIER = 5;

const say = (text: number) => Global.model.tips.showCommonTip(Lang.get(text));
/**
 * Opens the popup with the whole tuple as its parameters, so the order of `Success` is also the
 * order that the popup unpacks.
 */
const celebrate = (...success: Success) => UIManager.show(FORGING_TIPS, success);

/** Carries the steps of forging to the server, and its answers into the model. The pages test the costs. */
export class EquipStrengThenProxy extends Single {
  static get instance(): EquipStrengThenProxy {
    return single(EquipStrengThenProxy);
  }

  /**
   * Looked up at each use, so no reference to the model is kept in the proxy.
   */
  private get model() {
    return Global.model.equipStrengThen;
  }

  /**
   * A message whose schema isn't registered here never reaches this class. Each handler is given
   * `this` beside it, since the methods are passed unbound.
   */
  init() {
    ClientSocket.listen(slots.SC1236_StrengthenInfoSchema, this, this.equipinfoRspd);
    ClientSocket.listen(slots.SC1237_StrengthenSchema, this, this.strengresult);
    ClientSocket.listen(slots.SC1233_CastingSoulPosInfoSchema, this, this.castingSoulInfoRspd);
    ClientSocket.listen(slots.SC1232_CastingSoulPosSchema, this, this.castingSoulResult);
    ClientSocket.listen(stars.SC1251_RisingStarInfoSchema, this, this.receive1251_RisingStarInfo);
    ClientSocket.listen(stars.SC1252_RisingStarSchema, this, this.receive1252_RisingStar);
    ClientSocket.listen(slots.SC1244_LuckInfoSchema, this, this.receive1244_LuckInfo);
    ClientSocket.listen(slots.SC1245_LuckUpSchema, this, this.receive1245_LuckUp);
    ClientSocket.listen(slots.SC1257_RuneInfoSchema, this, this.runeInfoRspd);
    ClientSocket.listen(slots.SC1258_RunePutOnSchema, this, this.runePutOnRspd);
    ClientSocket.listen(slots.SC1259_RuneLevelUpSchema, this, this.runeLevelUpRspd);
    keepUnshownGrowth(this.model);
  }

  // ---------------------------------------------------------------- requests

  askAll() {
    ClientSocket.send(slots.CS1257_RuneInfoSchema);
    this.eqiupstrenginit();
    this.send1244_LuckInfo();
    ClientSocket.send(slots.CS1246_LingMaiInfoSchema);
    this.send1251_RisingStarInfo();
  }

  /**
   * ForgingModule calls this too, when `getinfo` is 0, and then waits for EQUIP_STRENG before it
   * fills a page of levels.
   */
  eqiupstrenginit() {
    ClientSocket.send(slots.CS1235_DuanZaoInfoSchema);
  }

  /**
   * Changes nothing in the model by itself. The new level is taken from the answer in
   * `strengresult`, so a refused step leaves the old level standing.
   */
  equipstreng(zhuanshengLv: number, pos: number) {
    ClientSocket.send(slots.CS1237_StrengthenSchema, { zhuanshengLv, pos });
  }

  castingSoul(zhuanshengLv: number, pos: number) {
    ClientSocket.send(slots.CS1232_CastingSoulPosSchema, { zhuanshengLv, pos });
  }

  send1251_RisingStarInfo() {
    ClientSocket.send(stars.CS1251_RisingStarInfoSchema);
  }

  /** `consumeItems` are the `realId`s of the spare pieces; `type` is a `StarType`. */
  send1252_RisingStar(zhuanshengLv: number, pos: number, consumeItems: string[], type: number) {
    // `type` comes back in the answer, where `receive1252_RisingStar` uses it to choose between
    // plain and super stars.
    ClientSocket.send(stars.CS1252_RisingStarSchema, { zhuanshengLv, pos, consumeItems, type });
  }

  send1244_LuckInfo() {
    ClientSocket.send(slots.CS1244_LuckInfoSchema);
  }

  send1245_LuckUp(zhuanshengLv: number, pos: number) {
    ClientSocket.send(slots.CS1245_LuckUpSchema, { zhuanshengLv, pos });
  }

  // ---------------------------------------------------------------- strengthening and souls

  private equipinfoRspd({ strengthenInfo }: slots.SC1236_StrengthenInfo) {
    // The levels have to be in the model before the event goes out: ForgingModule fills the
    // waiting page on EQUIP_STRENG, and the page would otherwise be built from the old levels.
    // `getinfo` lets later tab changes skip the request until the window is hidden, which sets it
    // back to 0.
    this.model.strengthening.init(strengthenInfo);
    this.model.getinfo = 1;
    MessageManager.event(EventEnum.EQUIP_STRENG);
  }

  private castingSoulInfoRspd({ strengthenInfo }: slots.SC1233_CastingSoulPosInfo) {
    // Fires no event, so a page that is waiting is filled by the EQUIP_STRENG of `equipinfoRspd`
    // and not by this answer.
    this.model.castingSoul.init(strengthenInfo);
    this.model.getinfo = 1;
  }

  private strengresult({ zhuanshengLv, pos, strengthenLv }: slots.SC1237_Strengthen) {
    // The tuple has the slot before the rebirth level, the reverse of the message. All four are
    // numbers, so the compiler wouldn't notice a swap.
    const step: Success = [SuccessKind.STRENGTHEN, pos, zhuanshengLv, strengthenLv];
    this.raised(this.model.strengthening, step, TEXT.strengthened);
    MessageManager.event(EventEnum.STRENG_RESULT);
  }

  private castingSoulResult({ zhuanshengLv, pos, CastingSoulPosLv }: slots.SC1232_CastingSoulPos) {
    const step: Success = [SuccessKind.CASTING_SOUL, pos, zhuanshengLv, CastingSoulPosLv];
    this.raised(this.model.castingSoul, step, TEXT.soulCast);
    MessageManager.event(EventEnum.CastingSoul_RESULT);
  }

  /**
   * Stores the new level, then opens the popup if this step has lifted the whole suit to a tier.
   * Example: a slot reaches 10 while the lowest of its suit is now 10 as well, so it is
   * celebrated; with another slot still at 9, `suitLv` gives 9 and nothing opens.
   */
  private raised(levels: SlotLevels, step: Success, text: number) {
    const [, slot, rebirths, lv] = step;
    // Has to come before `suitLv`, which reads the same server records that `update` changes. The
    // message is shown just for a slot that those records list.
    if (levels.update(rebirths, slot, lv)) say(text);
    // A slot without a suit is asked for as suit 0. If no listed slot has that type, `suitLv`
    // gives 999, which can't equal a multiple of five.
    const suitType = EquipPosEnum.getEquipSuitType(slot) ?? 0;
    // Level 0 needs its own test, since 0 % 5 is 0 too.
    if (lv > 0 && lv % TIER === 0 && levels.suitLv(rebirths, suitType) === lv) celebrate(...step);
  }

  // ---------------------------------------------------------------- stars and luck

  private receive1251_RisingStarInfo({ risingStarInfo }: stars.SC1251_RisingStarInfo) {
    this.model.initUpstarInfo(risingStarInfo);
    MessageManager.event(EventEnum.UPSTAR_INFO);
  }

  private receive1252_RisingStar({ type, zhuanshengLv, pos, star }: stars.SC1252_RisingStar) {
    // Plain and super stars are kept apart in the model and have separate events, so this one flag
    // has to steer the update, the event and the popup alike.
    const isSuper = type === StarType.SUPER;
    if (isSuper) this.model.updateUpstarSuperInfo(zhuanshengLv, pos, star);
    else this.model.updateUpstarInfo(zhuanshengLv, pos, star);
    MessageManager.event(isSuper ? EventEnum.UPSTAR_SUPER_RESULT : EventEnum.UPSTAR_RESULT);
    // The star count alone decides here, without a look at the rest of the suit: 5 and 10 open the
    // popup, 7 doesn't.
    if (star % TIER === 0)
      celebrate(isSuper ? SuccessKind.SUPER_STAR : SuccessKind.STAR, pos, zhuanshengLv, star);
  }

  private receive1244_LuckInfo({ luckInfo }: slots.SC1244_LuckInfo) {
    this.model.initLuckInfo(luckInfo);
    MessageManager.event(EventEnum.LUCK_INIT);
  }

  private receive1245_LuckUp({ zhuanshengLv, pos, luckStar }: slots.SC1245_LuckUp) {
    this.model.updateLuckInfo(zhuanshengLv, pos, luckStar);
    MessageManager.event(EventEnum.LUCK_RESULT);
    // At luck 5 the popup compares the rows of luck 4 and 5, so it shows the gain of this last
    // step and not of all five.
    if (luckStar % TIER === 0) celebrate(SuccessKind.LUCK, pos, zhuanshengLv, luckStar);
  }

  // ---------------------------------------------------------------- runes in the slots

  private runeInfoRspd({ runeInfo }: slots.SC1257_RuneInfo) {
    this.model.initRuneInfo(runeInfo);
  }

  private runePutOnRspd({ zhuanshengLv, pos, index, itemId }: slots.SC1258_RunePutOn) {
    // The message carries no level: a rune that has just been put on is entered at level 1.
    this.model.setRune(zhuanshengLv, pos, { index, lv: 1, itemId });
    say(TEXT.runeSet);
    MessageManager.event(EventEnum.RUNE_PUTON);
  }

  private runeLevelUpRspd({ zhuanshengLv, pos, index, lv }: slots.SC1259_RuneLevelUp) {
    // A rune that the model doesn't know is skipped without an error. The message and the event
    // follow in either case.
    const rune = this.model.objRuneInfo[zhuanshengLv]?.[pos]?.[index];
    if (rune) rune.lv = lv;
    say(TEXT.runeRaised);
    MessageManager.event(EventEnum.RUNE_LVUP);
  }
}
