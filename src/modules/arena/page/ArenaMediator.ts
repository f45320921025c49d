/*
 * Shows the player's standing in the arena and leads him from the match button into the fight.
 * Opening the page requests the standing and the claimed rewards, and the events for their replies
 * fill the view. A match runs in steps: the request, the server's choice, a short pause, the slide
 * of portraits, another pause, and the entry. The waiting answer and _isMatching together keep a
 * second match from starting in between, and hiding the page cancels whatever step is pending.
 */
import type { SC2610_ArenaInfo } from '#proto/arena';
import { TEXT_TIMES } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { color, gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { AwaitedAnswer } from '../../../ui/widgets/AwaitedAnswer';
import { arenaAtlas } from '../look';
import { ArenaQuickChallengeMediator } from '../quick/ArenaQuickChallengeMediator';
import { ArenaRankMediator2 } from '../ranking/ArenaRankMediator2';
import { ArenaRewardMediator } from '../rewards/ArenaRewardMediator';
import { ArenaUI } from './ArenaUI';
import { askForMatch, enterArena, mayChallengeQuickly, offerChallenges } from './challenges';
import { PortraitSlide } from './PortraitSlide';

const TEXT_SETTLING = 3919;
/** Milliseconds from the server's choice to the first portrait, and from the last one to the arena. */
const BEFORE_SLIDE = 250;
const BEFORE_ENTERING = 600;

/** The arena's page of the daily window. A match is abandoned when the page hides. */
export class ArenaMediator extends UIBase<InstanceType<typeof ArenaUI>> {
  protected override _loadAssets = arenaAtlas();
  private _slide: PortraitSlide | undefined;
  private readonly _answer = new AwaitedAnswer();
  /** From the server's choice until he enters. */
  private _isMatching = false;
  /** A refresh asks for an overdue challenge only once: the answer is another refresh. */
  private _hasAskedRecovery = false;

  override get mdrName() {
    return 'ArenaMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ArenaUI());
    const app = AppModule.getInstance();
    this._slide = new PortraitSlide(ui.box_chllange, ui.img_matchrole);
    ui.jieSuanTxt.text = Lang.get(TEXT_SETTLING);
    ui.btn_match.on('click', this, this.match);
    // What opens while the portraits pass by would lie over the fight.
    const opens = (button: Node, open: () => void) =>
      button.on('click', this, () => this._isMatching || open());
    opens(ui.btn_add, offerChallenges);
    opens(ui.quickBtn, () => mayChallengeQuickly() && ArenaQuickChallengeMediator.prompt());
    opens(ui.btn_reward, () => app.showView(ArenaRewardMediator));
    opens(ui.btn_rank, () => app.showView(ArenaRankMediator2));
  }

  protected override registerN() {
    this.subscribe(EventEnum.ARENA_INIT, this.refresh);
    this.subscribe(EventEnum.ARENA_CHALLENGE_REWARD, this.showRewardDot);
    this.subscribe(EventEnum.ARENA_MATCH, this.matched);
  }

  protected override opened() {
    const { img_role, img_vs, btn_match, lb_name } = this._view;
    const { arenaProxy, user } = Global.model;
    // A page hidden in the middle of a match leaves this set, which would block the buttons.
    this._isMatching = false;
    img_role.skin = `bigImage/Daily/Avatar0${user.data.sex + 1}.png`;
    lb_name.text = user.playerName;
    this.playEffect(img_vs, 'VS', img_vs.width / 2, img_vs.height / 2);
    this.playEffect(btn_match, 'CombatStart', btn_match.width / 2, btn_match.height / 2);
    arenaProxy.arenaInit();
    arenaProxy.send_2608();
  }

  /**
   * Stops all that could still lead into the arena: the pending pauses, the wait for an answer and
   * the slide.
   */
  override hide() {
    timer.clearAll(this);
    this._answer.end();
    this._slide?.stop();
    super.hide();
  }

  private refresh() {
    const ui = this._view;
    const info = Global.model.arena.arenaInitInfo;
    if (!info) return;
    const { leftCount, winCount, seasonAllCount } = info;
    ui.badge.show(info, ui.box_star);
    ui.lb_num.text = leftCount + Lang.get(TEXT_TIMES);
    ui.lb_num.color = leftCount > 0 ? color.enough : color.short;
    // Placed after the text is set, since its width changes with the number.
    ui.btn_add.x = ui.lb_num.x + ui.lb_num.width + gap.item;
    ui.lb_count.text = `${winCount}/${seasonAllCount}`;
    // Without a win the 0 is shown as it is, which also avoids 0 / 0 at the start of a season. 7
    // wins of 20 give 35%.
    ui.lb_winCount.text = `(${winCount && Math.round((winCount / seasonAllCount) * 100)}%)`;
    ui.lb_winCount.x = ui.lb_count.x + ui.lb_count.width + gap.item;
    HongdianManager.instance.setHongdian(ui.btn_match, leftCount !== 0, ui.btn_match.width - 30);
    this.showRecovery(info);
    this.showSeason(info.seasonEndTime);
  }

  /** Bought challenges hold nothing back: the free ones recover beside them. */
  private showRecovery({ time }: SC2610_ArenaInfo) {
    const { box_time, lb_time } = this._view;
    const { arena, arenaProxy } = Global.model;
    const recovers = Number(arena.setting('replyCountTime')) > 0;
    // A time of 0 means that nothing is recovering.
    const isPending = recovers && time !== 0;
    box_time.visible = isPending && time > Global.serverTime;
    lb_time.stop();
    // A time still ahead is counted down and the request follows at its end; one already past is
    // requested now.
    if (box_time.visible) lb_time.until(time, () => arenaProxy.recoverArenaCount());
    else if (isPending && !this._hasAskedRecovery) {
      this._hasAskedRecovery = true;
      arenaProxy.recoverArenaCount();
    }
  }

  private showSeason(end: number) {
    const { unJieSuanSp, jieSuanTxt, lb_counttime } = this._view;
    unJieSuanSp.visible = end > Global.serverTime;
    jieSuanTxt.visible = !unJieSuanSp.visible;
    // At the end it calls itself with 0, which is never later than the server's time, so the text
    // for the settling appears.
    if (unJieSuanSp.visible) lb_counttime.until(end, () => this.showSeason(0));
    else lb_counttime.stop();
  }

  private showRewardDot() {
    HongdianManager.instance.setHongdian(this._view.btn_reward, Global.model.arena.hasRewardCanReceive);
  }

  private match() {
    // askForMatch comes last because it acts: it may show a tip, buy an entry or send the request.
    // It returns true only if a match was asked for, and only then is an answer awaited.
    if (!this._isMatching && !this._answer.isWaiting && askForMatch()) this._answer.begin();
  }

  private matched() {
    this._answer.end();
    this._isMatching = true;
    timer.once(BEFORE_SLIDE, this, this.slide);
  }

  private slide() {
    // splice(0) takes the portraits out of the model, so the same row is not played twice.
    const candidates = Global.model.arena.arenaMatchPlayer?.splice(0) ?? [];
    this._slide?.play(candidates, () => timer.once(BEFORE_ENTERING, this, this.enter));
  }

  /**
   * The daily window goes first, and the page with it. The flag is cleared even if enterArena
   * refuses, so that the buttons work again.
   */
  private enter() {
    UIManager.hide(UIEnum.DAILY);
    enterArena();
    this._isMatching = false;
  }
}
