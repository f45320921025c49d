/*
 * Runs the page of first boss kills as a chain: choosing a type fills the list of bosses, choosing
 * a boss draws his model and rewards, and `drawPanel` adds what the server knows of him. Opening
 * the page asks for that record. The first answer chooses a boss, if possible one with a waiting
 * reward; later answers only redraw, so that the player's choice stays. The chosen boss and his
 * record are looked up at each use, from the list's selection and the model, so they can't go out
 * of date.
 */
import type { ZsRecycleBossKillData } from '#proto/zsrecycle';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { nested, rewards } from '../../core/tables/derived';
import { Tween } from '../../kit/time/Tween';
import { followLinkFrom } from '../../ui/followLinkFrom';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { fitText } from '../../ui/widgets/fitText';
import { zoomOf } from '../../ui/widgets/modelScale';
import { showActivityTime } from './activityTime';
import type { BossCellUI } from './BossFirstKillUI';
import { BOSS_LIST_HEIGHT, BossFirstKillUI, JOIN_SIGN_Y } from './BossFirstKillUI';
import { BossClaim, type BossFirstKillVo, BossReward } from './tables';

const TEXT_KILLER = 1052;
const TEXT_NOBODY = 3652;
const TEXT_KILL_TIME = 3880;
const TEXT_REVIVAL = 3883;
/** Bosses of this type never count down. */
const FIRST_TYPE = 1;
/** The list counts as at its end within so many pixels. */
const NEAR = 5;
const PAGE_TIME = 500;
const sign = { rise: 70, riseTime: 2000, ticked: 30 } as const;
const { NONE, CLAIMABLE } = BossReward;

/** The bosses by type; the chosen one in 3D, with his first killer and his three rewards. */
export class BossFirstKillMediator extends UIBase<InstanceType<typeof BossFirstKillUI>> {
  private _types: number[] = [];
  private _bosses: BossFirstKillVo[] = [];
  /** The server has answered since the page opened. */
  private _hasHeard = false;

  override get mdrName() {
    return 'BossFirstKillMediator';
  }

  /**
   * Undefined while nothing is selected, as index -1 finds no boss. Whoever uses it must check.
   */
  private get boss(): BossFirstKillVo | undefined {
    return this._bosses[this._view.list_boss.selectedIndex];
  }

  /**
   * Also undefined when the server has sent nothing yet, or nothing about this boss.
   */
  private get state(): ZsRecycleBossKillData | undefined {
    return this.boss && Global.model.goldRecovery.bossServerInfo?.[this.boss.monsterID];
  }

  protected override initMdr() {
    const ui = (this._view = new BossFirstKillUI());
    ui.lb_refreshTime.pattern = `${Lang.get(TEXT_REVIVAL)}:{time}`;
    ui.list_bossType.renderHandler = (cell, index) => {
      const { goldRecovery } = Global.model;
      const type = this._types[index];
      const isRed = goldRecovery.getBossListByType(type)?.some((boss) => goldRecovery.hasBossReward(boss));
      // Types count from 1 and the names in the config from 0: type 2 takes the second name.
      cell.lb_type.text = goldRecovery.goldRecoveryConfig.bossType?.split(',')[type - 1] ?? '';
      cell.btn.selected = index === ui.list_bossType.selectedIndex;
      // The model may still hold the record of an earlier visit, so no type gets a dot before the
      // server has answered.
      UIHelper.showBtnRedPoint(cell, this._hasHeard && !!isRed);
    };
    ui.list_bossType.selectHandler = () => this.selectType();
    ui.list_boss.renderHandler = (cell, index) => this.drawBoss(cell, this._bosses[index]);
    ui.list_boss.selectHandler = () => this.selectBoss();
    ui.btn_prev.on('click', this, () => this.turnPage(-1));
    ui.btn_next.on('click', this, () => this.turnPage(1));
    ui.btn_opt.on('click', this, this.press);
    ui.box_canyu.on('click', this, this.claimJoin);
    ui.on('undisplay', this, this.rest);
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZSRECYCLE_BOSS_KILL_INFO, this.heard);
  }

  protected override opened() {
    const ui = this._view;
    const { goldRecovery, goldRecoveryProxy } = Global.model;
    // On a page that is filled anew the next answer counts as a later one: it redraws and leaves
    // the selection alone.
    this._hasHeard = isFilledAnew();
    ui.list_bossType.array = this._types = goldRecovery.getAllBossType();
    showActivityTime(ui.lb_sysTime, ui.lb_endless);
    goldRecoveryProxy.send2102_ZsRecycleBossKillInfo();
  }

  private rest() {
    this._hasHeard = false;
    // The join sign moves in an endless tween, which would go on after the page is gone.
    Tween.stopAll(this._view.img_statusCanyu);
    Tween.stopAll(this._view.list_boss.scrollBar);
  }

  private heard() {
    const { list_bossType: types, list_boss: bosses } = this._view;
    const isFirst = !this._hasHeard;
    this._hasHeard = true;
    types.refresh();
    // Setting the index reaches `selectType` through the select handler. Where a type is chosen
    // already the index would not change, so the method is called directly.
    if (isFirst && types.selectedIndex < 0) types.selectedIndex = 0;
    else if (isFirst) this.selectType();
    else {
      bosses.refresh();
      this.drawPanel();
    }
  }

  private selectType() {
    const { list_bossType: types, list_boss: bosses } = this._view;
    const { goldRecovery } = Global.model;
    types.refresh();
    // Clears the choice first, so that setting the index below is a change even if it was 0 before
    // and is 0 again; `selectBoss` depends on that.
    bosses.selectedIndex = -1;
    bosses.array = this._bosses = goldRecovery.getBossListByType(this._types[types.selectedIndex]) ?? [];
    // The first boss with a reward to claim, or else the first of the list: `findIndex` then gives
    // -1, which becomes 0.
    bosses.selectedIndex = Math.max(
      this._bosses.findIndex((boss) => goldRecovery.hasBossReward(boss)),
      0,
    );
    bosses.scrollTo(bosses.selectedIndex);
  }

  private drawBoss(cell: InstanceType<typeof BossCellUI>, boss: BossFirstKillVo) {
    const { goldRecovery, scene } = Global.model;
    cell.img_boss.skin = `${Global.iconBossHeadPath}${scene.monsterTemps[boss.monsterID]?.bossHead}.png`;
    cell.img_select.visible = boss === this.boss;
    cell.sp_kill.visible = !!goldRecovery.bossServerInfo?.[boss.monsterID]?.personBossKillStatus;
    UIHelper.showBtnRedPoint(cell, goldRecovery.hasBossReward(boss), 50);
  }

  private selectBoss() {
    const { _view: ui, boss } = this;
    if (!boss) return;
    ui.list_boss.refresh();
    ui.box_bossNameInfo.visible = !!boss.bossName;
    ui.img_bossName.skin = boss.bossName && `${Global.uiModulesPath}battleboss/${boss.bossName}.png`;
    ui.list_item1.show(boss.awardMagic1, boss.awardMagicPar1);
    ui.list_item2.show(boss.awardMagic3, boss.awardMagicPar3);
    // Only the first of the join rewards shows. If there is none, the whole box is hidden.
    ui.canyu.showItems(rewards(boss.awardMagic2.split(';'), nested(boss.awardMagicPar2)).slice(0, 1));
    ui.box_canyu.visible = ui.canyu.items.length > 0;
    ui.box_boss.zoom = zoomOf(boss.scale);
    ui.box_boss.showMonster(boss.monsterID);
    this.drawPanel();
  }

  private drawPanel() {
    const { _view: ui, boss, state } = this;
    // Comes before anything else, so that the sign of the boss shown before stops moving even when
    // no boss is chosen now.
    Tween.stopAll(ui.img_statusCanyu);
    if (!boss) return;
    // A boss without a record counts as never killed, with nothing to claim.
    const {
      bossKillPlayerName: killer = '',
      bossKillTime = 0,
      personBossKillStatus: status = NONE,
    } = state ?? {};
    const nobody = Lang.get(TEXT_NOBODY);
    const time = killer ? DateUtils.dateFormat('Y-M-D h:m:s', bossKillTime) : nobody;
    ui.lb_firstKillName.text = `${Lang.get(TEXT_KILLER)}：${killer || nobody}`;
    fitText(ui.lb_firstKillTime, `${Lang.get(TEXT_KILL_TIME)}：${time}`);
    if (state && boss.type > FIRST_TYPE && status === NONE) ui.lb_refreshTime.until(state.reliveTime);
    else ui.lb_refreshTime.stop();

    // One button serves two states: with NONE it leads to the boss, with CLAIMABLE it takes the
    // reward. For any other status the picture stands in its place.
    ui.btn_opt.visible = status === NONE || status === CLAIMABLE;
    ui.img_receive.visible = !ui.btn_opt.visible;
    ui.btn_opt.label = status === NONE ? '立即前往' : '领取奖励';
    UIHelper.showBtnRedPoint(ui.btn_opt, status === CLAIMABLE);
    this.drawJoin(state?.isReceiveJoinReward ?? NONE);
  }

  private drawJoin(status: number) {
    const { img_statusCanyu: image, canyu } = this._view;
    const isClaimable = status === CLAIMABLE;
    // While the reward can be claimed the item gives up the mouse, because the press is meant for
    // `box_canyu`, which sends the claim.
    canyu.mouseEnabled = !isClaimable;
    image.visible = status !== NONE;
    image.skin = isClaimable ? 'Common/img_djlq.png' : 'Common/duigou.png';
    // The tween may have left the sign anywhere on its way, so its place is set each time: the
    // tick stands 30 above the starting line, the sign to claim on it.
    image.y = JOIN_SIGN_Y - (image.visible && !isClaimable ? sign.ticked : 0);
    // From there it rises by 70 in two seconds, over and over, until `drawPanel` or `rest` stops
    // it.
    if (isClaimable) Tween.to(image, { y: JOIN_SIGN_Y - sign.rise }, sign.riseTime, { repeat: Infinity });
  }

  private press() {
    const { boss, state } = this;
    // Without the server's record a killed boss would look like one still to be fought, so the
    // button does nothing until it has come.
    if (!boss || !Global.model.goldRecovery.bossServerInfo) return;
    if (state?.personBossKillStatus) this.claim(boss.monsterID, BossClaim.KILL);
    else followLinkFrom(UIEnum.GOLD_RECOVERY, boss.linkId);
  }

  private claimJoin() {
    const { state } = this;
    if (state?.isReceiveJoinReward === CLAIMABLE) this.claim(state.monsterId, BossClaim.JOIN);
  }

  private claim(monsterId: string, type: number) {
    const { goldRecoveryProxy } = Global.model;
    goldRecoveryProxy.send2103_ZsRecycleBossKillReceive(monsterId, type);
    // Asked for after the claim, so that the answer can bring the new status; nothing on the page
    // changes before it arrives.
    goldRecoveryProxy.send2102_ZsRecycleBossKillInfo();
  }

  private turnPage(direction: 1 | -1) {
    const { scrollBar: bar } = this._view.list_boss;
    // What is left to scroll in that direction: at 100 of 130 there are 30 forward and 100 back.
    const room = direction > 0 ? bar.max - bar.value : bar.value;
    if (room <= NEAR) return;
    // Moves by the height of the list, or by what is left if that is less, so the bar never passes
    // its end. A press during the move starts a new one from where the bar stands.
    Tween.to(bar, { value: bar.value + direction * Math.min(room, BOSS_LIST_HEIGHT) }, PAGE_TIME, {
      replace: true,
    });
  }
}
