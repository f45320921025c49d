/*
 * Shows a small card for a followed boss that is due, with a countdown to its revival and a button
 * that leads to its page. The tips belong to `follows` in the boss model; this class keeps only
 * the one on display and writes back `NoTip` when the player closes it or goes there. After that
 * the next due tip takes the card, and with none left it hides. `BossTipRefresh` redraws it while
 * it is open.
 */
import { BossFollowEnum } from '#proto/copymap';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { SECOND } from '../../../core/timeUnits';
import { giveWayToPrompts } from '../../../ui/giveWay';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { getLeftTimeStr } from '../../../ui/main/leftTime';
import { color } from '../../../ui/theme';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { FirstChallenge, TEXT_FIRST_IS_FREE } from '../terms';
import { BossBattleTipUI } from './BossBattleTipUI';
import { type BossBattleTipVo, faceOf, tipKey } from './BossFollows';

const Text = { SOON: 2075, ALIVE: 3877 };
const PLACE = { x: -150, y: -120 };
const Z_ORDER = 1000;

/** With the page of the boss window, from 1. */
const kinds = {
  [BossFollowEnum.PERSON]: { title: 'BossBattleTip/grbs.png', page: 2 },
  [BossFollowEnum.WORLD]: { title: 'BossBattleTip/sjbs.png', page: 3 },
  [BossFollowEnum.ABYSS]: { title: 'BossBattleTip/sybs.png', page: 4 },
};

/** A followed boss is about to revive. Of several, it shows one after the other. */
export class BossBattleTipModule extends UIBase<InstanceType<typeof BossBattleTipUI>> {
  private _shown: BossBattleTipVo | undefined;

  constructor() {
    super(layers.layUiLimitContainer);
  }

  override get mdrName() {
    return 'BossBattleTipModule';
  }

  override show() {
    Turns.afterFight(this, () => super.show());
  }

  protected override initMdr() {
    const ui = (this._view = new BossBattleTipUI());
    ui.zOrder = Z_ORDER;
    // The countdown hands over seconds, while `getLeftTimeStr` is given milliseconds.
    ui.lb_state.format = (seconds) => Lang.get(Text.SOON, getLeftTimeStr(seconds * SECOND));
    ui.but_close.on('click', this, this.dismiss);
    ui.btn_use.on('click', this, this.go);
  }

  protected override registerN() {
    this.mobileScaleShow(this._view);
    LayoutManager.add(this._view, 2, 1, PLACE.x, PLACE.y);
    this.subscribe(EventEnum.BossTipRefresh, this.refresh);
    giveWayToPrompts(this);
  }

  protected override opened() {
    this.showNextBossVo();
  }

  private showNextBossVo() {
    this._shown = Global.model.battleBoss.follows.firstDue;
    if (this._shown) this.updateBossByVo(this._shown);
    else this.hide();
  }

  /**
   * Keeps the same boss on the card as long as its tip is still `Tiped`, so news of another boss
   * does not replace it. A tip that was removed or is no longer due gives way to the next one.
   */
  private refresh() {
    if (!this._shown) return;
    const tip = Global.model.battleBoss.follows.followTipVoDic.get(
      tipKey(this._shown.type, this._shown.bossid),
    );
    if (tip?.state === 'Tiped') this.updateBossByVo(tip);
    else this.showNextBossVo();
  }

  private updateBossByVo(tip: BossBattleTipVo) {
    const { title, img_head, lb_name, lb_state } = this._view;
    const { name, head } = faceOf(tip);
    const entry = Global.model.battleBoss.follows.entryOf(tip);
    const isFirst = !!entry && entry.firstChallenge !== FirstChallenge.USED;
    this._shown = tip;
    title.skin = kinds[tip.type].title;
    lb_name.text = name;
    if (head) img_head.skin = head;
    if (entry && entry.time > Global.serverTime) {
      lb_state.color = color.short;
      // At the moment of revival it calls itself again; the time is then no longer ahead, so the
      // card goes on to the fixed text below.
      return lb_state.until(entry.time, () => this.updateBossByVo(tip));
    }
    // The label may still be counting for the boss shown before, so it is stopped before the fixed
    // text goes in.
    lb_state.stop();
    lb_state.text = Lang.get(isFirst ? TEXT_FIRST_IS_FREE : Text.ALIVE);
    lb_state.color = isFirst ? color.urgent : color.enough;
  }

  private go() {
    if (this._shown) {
      UIManager.hide(UIEnum.BATTLE_BOSS);
      // The page and the boss are read before `dismiss`, which already moves `_shown` on to the
      // next tip.
      UIManager.jumpPage(UIEnum.BATTLE_BOSS, kinds[this._shown.type].page, [this._shown.bossid]);
    }
    this.dismiss();
  }

  private dismiss() {
    // This is the same object that `followTipVoDic` holds, so `firstDue` passes over it from now
    // on, and `checkKind` leaves it alone until the entry has another time.
    if (this._shown) this._shown.state = 'NoTip';
    this.showNextBossVo();
  }
}
