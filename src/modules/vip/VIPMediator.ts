/*
 * Shows the player's VIP level beside what the next one would grant, and below it the first trial
 * on offer. Opening draws what the models already hold and then asks the server for both parts;
 * the events redraw them when news arrives. The trial last drawn is kept, so the enter button acts
 * on what the player sees.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UIProgressBar } from '../../ui/UIProgressBar';
import type { TbTrialCopy } from '../trialCopy/TbTrialCopy';
import type { VIPVo } from './tables';
import { VIPUI } from './VIPUI';

/** The VIP level with what it grants, and the next trial boss. */
export class VIPMediator extends UIBase<InstanceType<typeof VIPUI>> {
  private _bar!: UIProgressBar;
  /**
   * Set by `showTrial` and read by `enter`; undefined while there is no trial to offer.
   */
  private _trial: TbTrialCopy | undefined;

  override get mdrName() {
    return 'VIPMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new VIPUI());
    this._bar = new UIProgressBar(ui.box_progress);
    ui.btn_lilian.on('click', this, () => Global.model.assist.toLink(GameEnum.LINK_ID_TRIALS));
    ui.btn_enter.on('click', this, this.enter);
  }

  /**
   * Souls and the role's level bear on the trial alone, the blessing bag on the level part alone;
   * a new VIP level redraws both.
   */
  protected override registerN() {
    this.subscribe(EventEnum.GetGoldBlessingBagInfo, this.showLevel);
    this.subscribe(EventEnum.TRIAL_COPY_INFO, this.showTrial);
    this.subscribe(EventEnum.SOUL_CHANGE, this.showTrial);
    this.subscribe(EventEnum.UPDATE_LV, this.showTrial);
    this.subscribe(EventEnum.VIP_LEVEL_UPDATE, this.refresh);
  }

  protected override opened() {
    const { vipProxy, trialCopyProxy } = Global.model;
    // Comes before the requests, so the view is not blank while the answers are on their way.
    this.refresh();
    vipProxy.getVIPInfo();
    trialCopyProxy.getTrialCopyInfo();
  }

  private refresh() {
    this.showLevel();
    this.showTrial();
  }

  private showLevel() {
    const ui = this._view;
    const { vipLv, vipExp, curVipVo: now, VIPMainVo } = Global.model.vip;
    const next: VIPVo | undefined = VIPMainVo[vipLv + 1];
    // Compares the finished texts, not the numbers: rates of 0.1 and 0.15 read "+10%（下一级 +15%）",
    // but two that round to the same percent show just one.
    const grant = (read: (row?: VIPVo) => string) =>
      next && read(next) !== read(now) ? `${read(now)}（下一级 ${read(next)}）` : read(now);
    ui.lb_level.text = `侠名 ${vipLv} 级`;
    // On the highest level there is no next row and so no `needExp` to measure against.
    if (next) this._bar.changeValue(vipExp, next.needExp);
    else this._bar.changeValue(1);
    ui.attributes.show(now?.propertys ?? [], next?.propertys);
    ui.lb_grants.text = [
      `回收收益：${grant((row) => `+${Math.round(Number(row?.recycleEquip ?? 0) * 100)}%`)}`,
      `每日元宝福袋：${grant((row) => `${row?.blessingBags ?? 0} 个`)}`,
      ...(next ? [`升至下一级，需要角色${Global.model.user.getRoleLvStrByLv(Number(next.openPar))}`] : []),
    ].join('\n');
  }

  private showTrial() {
    const ui = this._view;
    const { vip, scene, trialCopy } = Global.model;
    // An empty list gives undefined here, which also clears the trial kept from before.
    const trial = (this._trial = trialCopy.getTrialCopyData().at(0));
    ui.note.showIf(!trial);
    ui.box_trial.visible = !!trial;
    // Takes away the boss of an earlier trial; everything below needs a trial.
    if (!trial) return ui.figure.clear();
    const first = vip.getTrialCopyAReward(trial);
    // A count below zero is shown as 0.
    const [soul, needed] = [
      Math.max(trialCopy.getCurSoulNum(trial.id), 0),
      trialCopy.getNeedSoulNum(trial.id),
    ];
    ui.lb_boss.text = scene.monsterTemps[trial.BossId]?.name ?? '';
    ui.figure.showMonster(trial.BossId);
    ui.list_a.showItems(first.map(({ data }) => data));
    // One received item is enough to mark the whole list as received.
    ui.list_a.received = first.some(({ received }) => received);
    ui.list_s.showItems(vip.getTrialCopySReward(trial));
    const { user } = Global.model;
    // The level comes first: the trial's own condition shows only once the role is old enough for
    // it.
    const isTooYoung = user.lv < trial.level;
    ui.lb_condition.text = isTooYoung
      ? `达到${user.getRoleLvStrByLv(trial.level)}后可挑战`
      : trial.conditionTip;
    ui.lb_power.text = `推荐战力：${amountText(trial.needPower)}`;
    ui.lb_soul.text = `今日魂力：${soul}/${needed}`;
    // Exactly the needed number counts as enough: 30/30 is not short, 29/30 is.
    ui.lb_soul.color = soul < needed ? color.short : color.enough;
  }

  private enter() {
    const { trialCopy } = Global.model;
    const trial = this._trial;
    const close = () => UIManager.hide(UIEnum.VIP);
    // The order matters: without a trial, or with one out of reach, the souls are not checked at
    // all. That check is handed `close`, with which it can hide this view.
    if (!trial?.isWithinReach(true) || !trialCopy.checkSoulEnough(trial.id, true, close)) return;
    trialCopy.enter(trial.id);
  }
}
