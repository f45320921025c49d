/*
 * Keeps the damage boards current during a fight against a shared boss and lets the player call
 * the guild. While open it requests the ranking every two seconds; `FieldBossProxy` puts the
 * answer into the model and raises an event, upon which `refresh` draws from the model. Changes in
 * the guild's help go to `updateView` instead, which sets the button and the helpers' board. Both
 * timers are bound to this window and must end when it hides.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { layers } from '../../ui/layers';
import { showFightThrough } from '../../ui/main/hides';
import { UIBase } from '../../ui/UIBase';
import { FieldAwardViewMediator } from './FieldAwardViewMediator';
import { FieldBossTrackUI } from './FieldBossTrackUI';
import { MyKillTipMediator } from './MyKillTipMediator';

const TIP_NO_GUILD = 146;
const TIP_ASKED_ALREADY = 905;
/** Milliseconds between two requests for the ranking, and at least between two redraws for blows. */
const POLL = 2000;
const THROTTLE = 200;

const bossHere = () => Global.model.battleBoss.getFieldBossVo(Global.model.scene.currentMapID);

/** Who has hurt the shared boss how much, and the guild's help against it. */
export class FieldBossTrackModule extends UIBase<InstanceType<typeof FieldBossTrackUI>> {
  /**
   * When a blow last caused an immediate redraw. From -Infinity any first blow is far enough away
   * to draw at once.
   */
  private _hurtAt = -Infinity;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'FieldBossTrackModule';
  }

  protected override initMdr() {
    const ui = (this._view = new FieldBossTrackUI());
    showFightThrough(ui);
    ui.btn_qqxz.on('click', this, this.askForHelp);
    ui.btn_guishujiangli.on('click', this, () => AppModule.getInstance().showView(FieldAwardViewMediator));
  }

  protected override registerN() {
    this.subscribe(EventEnum.FIELD_BOSS_CHANGE_OWN, this.refresh);
    this.subscribe(EventEnum.FIELD_BOSS_ShowInfo, this.refresh);
    this.subscribe(EventEnum.CHANGE_HURT_ME_ID, this.refresh);
    this.subscribe(EventEnum.CHANGE_SELECT, this.refresh);
    // Blows can come in quick succession, so they go through `onHurt`, which spaces out the
    // redraws.
    this.subscribe(EventEnum.SCENE_OBJ_HURT, this.onHurt);
    this.subscribe(EventEnum.MY_KILL_OTHER, (name) =>
      AppModule.getInstance().showView(MyKillTipMediator, name),
    );
    this.subscribe(EventEnum.FAMILY_GetFamilyHelpInfo, this.updateView);
    this.subscribe(EventEnum.FAMILY_FamilyHelpJoinOrOutHelp, this.updateView);
    this.subscribe(EventEnum.FAMILY_UpdateFamilyHelpInfo, this.updateView);
  }

  protected override opened() {
    this._view.lb_boss.text = bossHere()?.bossName ?? '伤害排行';
    // Has to precede `refresh`, or the rows of the previous boss would stand until the first
    // answer.
    Global.model.fieldBoss.forgetRanking();
    this.refresh();
    this.updateView();
    // Asks at once; the loop then repeats it.
    this.poll();
    timer.loop(POLL, this, this.poll);
  }

  override hide() {
    timer.clear(this, this.poll);
    // A redraw put off by `onHurt` may still be waiting.
    timer.clear(this, this.refresh);
    super.hide();
    // An empty id makes the former owner's head redraw without the mark.
    Global.model.fieldBoss.changeCurOwnerID('');
  }

  private poll() {
    Global.model.fieldBossProxy.rqstYeWaiBossShowInfo();
  }

  private refresh() {
    const { fieldBoss, user, familyHelp } = Global.model;
    const { totalDamageRank, helperDamageRank, bossMyRank } = fieldBoss;
    const ui = this._view;
    ui.list_competion.array = totalDamageRank;
    ui.list_xiezhu.array = helperDamageRank;
    this.showHelpers();
    const asHelper = helperDamageRank.find(({ id }) => id === user.data.commonData.id);
    // A helper's damage is taken from the helpers' board, and the text stays empty until he is
    // listed there. Anyone else reads the total ranking, where being absent means 0.
    const damage = familyHelp.helpPlayerId ? asHelper?.damage : (bossMyRank?.damage ?? 0);
    ui.lb_mydamage.text = damage === undefined ? '' : amountText(damage);
  }

  /** Until somebody has come, the board would only cover the fight. */
  private showHelpers() {
    const { familyHelp, fieldBoss } = Global.model;
    // The request must be for the boss of this map; one made for another boss leaves the board
    // hidden. The first test keeps two missing ids from passing as equal.
    const hasAsked = !!familyHelp.helpBossid && familyHelp.helpBossid === bossHere()?.id;
    this._view.box_xiezhu.visible = hasAsked && fieldBoss.helperDamageRank.length > 0;
  }

  private onHurt() {
    // After blows at 0, 50 and 120 ms, the first draws at once, the second plans a redraw for 250,
    // and the third replaces that with one for 320. A blow at 210 would drop the plan and draw
    // immediately, so steady blows can't postpone the redraw forever.
    timer.clear(this, this.refresh);
    if (timer.now() - this._hurtAt < THROTTLE) return timer.once(THROTTLE, this, this.refresh);
    this._hurtAt = timer.now();
    this.refresh();
  }

  private updateView() {
    const { helpBossid, helpPlayerId } = Global.model.familyHelp;
    const ui = this._view;
    this.showHelpers();
    ui.btn_qqxz.disabled = !!helpPlayerId;
    // Helping takes precedence over having asked. Only helping disables the button; after a
    // request it stays live, so that a press can explain itself with a tip.
    ui.btn_qqxz.label = helpPlayerId ? '正在协助' : helpBossid ? '已请求' : '求 援';
  }

  private askForHelp() {
    const { tips, user, familyHelp, familyHelpProxy } = Global.model;
    // The request goes out only for a guild member who has none open and is helping nobody.
    if (!user.data.commonData.familyId) return tips.showTip(TIP_NO_GUILD);
    if (familyHelp.helpBossid) return tips.showTip(TIP_ASKED_ALREADY);
    if (familyHelp.helpPlayerId) return;
    familyHelpProxy.send945_FamilyHelpRequestHelp();
  }
}
