import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Kinds, Params } from '../../core/helpers/goods';
import { secondsToRead } from '../../core/helpers/secondsToRead';
import { MessageManager } from '../../core/MessageManager';
import type { TaskBaseVo } from '../../core/tables/TaskBaseVo';
import type { TaskVo } from '../../core/tasks/TaskVo';
import { SECOND } from '../../core/timeUnits';
import { Dialog } from '../../kit/display/Dialog';
import { dialogs } from '../../kit/display/DialogManager';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { AppModule } from '../../ui/AppModule';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { placeByButton } from '../../ui/frame/placeByButton';
import { isBeneath } from '../../ui/isBeneath';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { openInPeace } from '../../world/auto/openInPeace';
import { nextTale, TALE } from './nextTale';
import { PassingTalk } from './PassingTalk';
import { TalkUI } from './TalkUI';

/** Until then he learns what a talk is, and what it gives. */
const LEARNT_AT = 5;
const MOST_REWARDS = 3;
/** Milliseconds: of the fade, and until a click outside closes it: the first may be meant for what it covers. */
const FADE_IN = 550;
const GRACE = 1000;
const ABOVE_MASK = 2000;

/** What a person says. Closing it, in whatever way, hands in the task that he takes. It is shown with his id. */
export class TalkModule extends UIBase<InstanceType<typeof TalkUI>, number> {
  override readonly isEarly = true;
  private _npcId = 0;
  private _isOfMainTask = false;
  private _closing!: CountDownTimer;

  constructor() {
    super(layers.layTopContainer);
    MessageManager.on(EventEnum.SELECTED_NPC, this, this.show);
  }

  override get mdrName() {
    return 'TalkModule';
  }

  override get canBack() {
    return false;
  }

  /** The reward of the main task; others have none to give. */
  override get guided() {
    return this._isOfMainTask ? this._view.btn_re : undefined;
  }

  /**
   * A person who has to wait, for his turn or the end of a fight, does not follow a player who leaves him. But whom he was
   * led to, and a fight has led him away from, he sees again, if he has begun nothing else since.
   */
  override show(npcId: number) {
    const { assist, autoPlay, scene, task } = Global.model;
    const { isAnswer, plan, wishes } = autoPlay;
    const isNear = () => task.isNear(scene.npcVos[npcId]);
    const wasNear = isNear();
    const arrivedAt = timer.currTimer;
    const comeBack = () => assist.exeLink(GameEnum.MOVE_NPC, [String(npcId)]);
    const isPressed = isAnswer && plan.by === 'hand';
    const hadTask = !!this.taskFor(npcId);
    const show = () => {
      if (!wasNear || isNear()) return this.speak(npcId, isPressed, hadTask);
      const isFree = autoPlay.plan.since <= arrivedAt && !wishes.has('task');
      if (plan.isErrand && isFree) wishes.want('task', comeBack);
    };
    openInPeace(this, show, this.isShow || isPressed);
  }

  /**
   * The story goes on by itself, so it doesn't stop him each time: only who has asked for the talk has a window before him, and
   * who hears the last words of a chapter.
   */
  private speak(npcId: number, isPressed: boolean, hadTask: boolean) {
    const { user } = Global.model;
    this._npcId = npcId;
    // Without a reward it has no end of its own. What he has come for may have been handed in while this had to wait.
    if ((Global.isRest || hadTask) && !this.mainTask && !this.sideTask) return;
    const isShort = user.lv >= LEARNT_AT && !user.hearsEnd;
    const isInPassing = !isPressed && !this.isShow && isShort && this.mainTask;
    if (isInPassing) AppModule.getInstance().showView(PassingTalk, npcId);
    else super.show(npcId);
  }

  protected override initMdr() {
    const ui = (this._view = new TalkUI());
    ui.zOrder = ABOVE_MASK;
    ui.btn_re.on('click', this, this.finish);
    this._closing = new CountDownTimer(ui, (seconds) => (ui.lb_re1.text = `${seconds}秒`));
    // Who reads what a reward is has not read the talk meanwhile.
    this._closing.isHeld = () =>
      !Global.isRest && (!!Global.model.tips.curTooltip?.isShow || isBeneath(this._view));
    placeByButton(ui, ui.btn_re);
  }

  protected override registerN() {
    if (!dialogs.children.some((node) => node instanceof Dialog))
      MediatorDisPlayManager.showMaskLayer(layers.layTopContainer);
    this.listen();
    timer.loop(SECOND, this, this.listen);
    this._view.alpha = 0;
    Tween.to(this._view, { alpha: 1 }, FADE_IN);
    timer.once(GRACE, this, this.closeByClickOutside);
    // On a slow line he asks again before it is told that the task was handed in.
    this.subscribe(EventEnum.CHANGE_TASK, this.closeIfHandedIn);
    this.subscribe(EventEnum.SWITCH_MAP, this.breakOff);
    this.subscribe(EventEnum.UPDATE_STAGE_DISPLAY, this.closeUnread);
  }

  private listen() {
    MessageManager.event(EventEnum.MAIN_CHAR_LISTENS);
  }

  /** Who has gone away would stand there until he comes back. */
  private closeUnread() {
    if (Global.isRest && !this._closing.isRunning) this.hide();
  }

  /** A window beneath has led him away: from afar nobody takes anything in. */
  private breakOff() {
    this._npcId = 0;
    this.hide();
  }

  private closeIfHandedIn() {
    if (this._isOfMainTask && !this.mainTask) this.hide();
  }

  private closeByClickOutside() {
    MediatorDisPlayManager.addsuspensionMdr(this._view, this);
  }

  protected override opened(npcId: number) {
    this._npcId = npcId;
    const { _view: ui, mainTask } = this;
    this._isOfMainTask = !!mainTask;
    const npc = Global.model.scene.npcVos[npcId];
    const side = mainTask ? undefined : this.sideTask;
    const isAsked = !!side && !side.isDone;
    if (side) Global.model.branchTask.hear(side);
    ui.lb_name.text = npc.name;
    ui.lb_ins1.text = (mainTask ?? side)?.talk ?? smallTalkOf(npcId);
    ui.img_icon.showRole(npc.res);
    for (const node of [ui.box_title, ui.list_ins, ui.box_re]) node.visible = !!(mainTask ?? side);
    for (const node of [ui.lb_re1, ui.lb_re2]) node.visible = ui.box_re.visible && !isAsked;
    ui.btn_re.label = isAsked ? '我去试试' : '领取奖励';
    ui.lb_leave.visible = !ui.box_re.visible;
    if (mainTask) this.offer(mainTask.rewardIF, mainTask.rewardPars);
    else if (side?.branch) this.offer(side.branch.rewards, side.branch.rewardParams);
    // What he is asked for he begins himself.
    if (!ui.lb_re1.visible) this._closing.stop();
  }

  private offer(kinds: Kinds, params: Params) {
    this._view.list_ins.showItems(Global.model.props.formatReward(kinds, params).slice(0, MOST_REWARDS));
    this._closing.start(secondsToRead(this._view.lb_ins1.text), () => this.finish());
  }

  /** The main task, if it is done and this person takes it in. */
  private get mainTask(): TaskBaseVo | undefined {
    return this.taskFor(this._npcId);
  }

  private taskFor(npcId: number): TaskBaseVo | undefined {
    const { curTaskVo, mainTaskStatus } = Global.model.user;
    return curTaskVo?.npc === npcId && mainTaskStatus === TaskStatusEnum.COMPLETED ? curTaskVo : undefined;
  }

  /** The branch task that leads to this person. */
  private get sideTask(): TaskVo | undefined {
    return Global.model.branchTask.taskOf(this._npcId);
  }

  /** Whom he was asked to do something for, he goes and does it. */
  private finish() {
    const { scene, taskProxy } = Global.model;
    if (scene.isInJJC) return;
    const side = this.mainTask ? undefined : this.sideTask;
    this.hide();
    if (side && !side.isDone) taskProxy.GoTask(side);
  }

  override hide() {
    if (this.isShow) {
      this.handIn();
      this.clear();
      // He is done with the person, whose mark goes.
      Global.model.scene.delSelObj(`Npc${this._npcId}`);
    }
    super.hide();
  }

  private handIn() {
    const { scene, task, taskProxy } = Global.model;
    const side = this.sideTask;
    // Whoever has attacked him meanwhile may have led him away.
    if (this.mainTask && !task.isNear(scene.npcVos[this._npcId])) taskProxy.continueTask();
    else if (this.mainTask) taskProxy.submitTaskRqst();
    else if (side?.isDone) taskProxy.handInTo(side.data.id);
  }

  private clear() {
    const ui = this._view;
    MediatorDisPlayManager.removeMaskLayer();
    MediatorDisPlayManager.removeSuspension(this.mdrName);
    timer.clearAll(this);
    Tween.stopAll(ui);
    ui.lb_ins1.text = '';
    ui.list_ins.showItems([]);
    ui.img_icon.clear();
  }
}

function smallTalkOf(npcId: number): string {
  const { scene, task, user } = Global.model;
  const words = scene.npcVos[npcId].words ?? '';
  if (words.includes(TALE)) return nextTale() ?? words.replace(TALE, '');
  // Between two chapters, whoever has ended the last one also says when the next will be.
  const { curTaskVo: row, sequel } = user;
  return sequel && row.npc === npcId ? `${words}\n（${sequel}，${task.whenItGoesOn()}）` : words;
}
