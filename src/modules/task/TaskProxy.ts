import { create } from '@bufbuild/protobuf';
import {
  CS701_ClickTaskSchema,
  CS726_ClickZhiXianMissionSchema,
  CS727_ZhiXianTaskPushSchema,
  type SC701_ClickTask,
  SC701_ClickTaskSchema,
  type SC727_ZhiXianTaskPush,
  SC727_ZhiXianTaskPushSchema,
  TaskDataSchema,
  TaskStatusEnum,
} from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { Single, single } from '../../core/single';
import { Interrupt, type TaskBaseVo } from '../../core/tables/TaskBaseVo';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import type { TaskVo } from '../../core/tasks/TaskVo';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { playCommonEffect } from '../../ui/effects/commonEffects';
import { layers } from '../../ui/layers';
import { Turns } from '../../ui/Turns';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { anyWindow } from '../../ui/windows';
import { PickupManager } from '../../world/drops/PickupManager';
import { EntityType } from '../../world/entity/EntityType';
import { MapProxy } from '../../world/scene/MapProxy';
import { TASK_ZX_AWARD } from './terms';

const { ACCEPTED, COMPLETED } = TaskStatusEnum;

const DELAY = 200;
/** So long he first fights off who is upon him. Among many there is always a next one. */
const LAST_BLOWS = 30 * SECOND;
const ENTER_COPY = 'e_EnterCopy';
/** The pickup mode in which the character leaves all to his elf. */
const ONLY_ELF_PICKS = 1;
const COMPLETE_EFFECT = 'TaskComplete';
/** Stage pixels from the task panel's upper right corner. */
const EFFECT_OFFSET = 50;

/** Hands tasks in, hears what becomes of them, and leads from one step of the main line to the next. */
export class TaskProxy extends Single {
  static get instance(): TaskProxy {
    return single(TaskProxy);
  }

  /** The last try to go on with the main task started nothing. */
  failTask = false;
  /** He is to go on as soon as the player has read his window. */
  isWaiting = false;
  /** Milliseconds from one step of the main line to the next. */
  _delay = DELAY;
  /** Until then he leaves no foe behind who fights him. */
  private _staysUntil = 0;
  /** Comes before the main task: answers whether it has led him to the reward of what he hunted for. */
  private _reward: (() => boolean) | undefined;

  init() {
    ClientSocket.listen(SC701_ClickTaskSchema, this, this.taskRspd);
    ClientSocket.listen(SC727_ZhiXianTaskPushSchema, this, this.onZhiXianRspd);
    MessageManager.on(EventEnum.SWITCH_MAP, this, this.clearMessage);
    MessageManager.on(EventEnum.STOP_AUTO_FIGHT, this, this.clearMessage);
    MessageManager.on(EventEnum.ZHI_XIAN_TASK_SUBMIT, this, (id) => UIManager.show(TASK_ZX_AWARD, [id]));
  }

  /** Until it is called without a number. */
  setDelay(ms = DELAY) {
    this._delay = ms;
  }

  // Requests

  sendZhiXianPush() {
    ClientSocket.send(CS727_ZhiXianTaskPushSchema);
  }

  /** Hands in the main task, when the bag has room for its rewards. */
  submitTaskRqst() {
    const { props, user } = Global.model;
    const row = user.curTaskVo;
    if (row && props.checkBagCellNum(row.rewardCount))
      ClientSocket.send(CS701_ClickTaskSchema, { taskId: row.id });
  }

  /** Hands in a branch task, or one that guides to a rebirth. */
  send726(taskId: string) {
    ClientSocket.send(CS726_ClickZhiXianMissionSchema, { taskId });
  }

  // What the server tells

  private onZhiXianRspd({ taskList }: SC727_ZhiXianTaskPush) {
    const { branchTask } = Global.model;
    const running = branchTask.all.filter(({ isDone }) => !isDone).map(({ data }) => data.id);
    branchTask.onUpDateZxTask(taskList);
    MessageManager.event(EventEnum.UPDATE_ZHI_XIAN_TASK);
    const done = branchTask.all.find(({ isDone, data }) => isDone && running.includes(data.id));
    // Its row in the task panel, which shines now, hands it in.
    if (done?.branch) this.endHunt(done.branch.linkID, () => false);
  }

  private taskRspd({ id, status, completedCount }: SC701_ClickTask) {
    const { user } = Global.model;
    const before = user.userData!.taskData;
    user.userData!.taskData = create(TaskDataSchema, { id, status, completedCount });
    const row: TaskBaseVo | undefined = user.curTaskVo;
    const isNew = id !== before?.id;
    const hasChanged = isNew || status !== before.status;
    MessageManager.event(EventEnum.UPDATE_TASK);
    if (!hasChanged) {
      // Fighting goes on by itself; each plant has to be walked to.
      if (row?.conditiontype === TaskConditionType.GATHER) this.continueTask();
      return;
    }
    this._staysUntil = timer.now() + LAST_BLOWS;
    this.moveSign();
    MessageManager.event(EventEnum.CHANGE_TASK);
    if (isNew || user.mainTaskOver) this.taskEffectComplete();
    if (!row) return;
    if (isNew) this.runTaskInterrupt(row.acceptInterrupt);
    if (status === COMPLETED) this.runTaskInterrupt(row.completeInterrupt);
    if (isNew && row.autoTransfer) UIManager.show(UIEnum.AUTO_TRANSFER);
    this.continueTask();
  }

  private moveSign() {
    const { entityMgr, task, user } = Global.model;
    for (const npc of entityMgr.getEntityByType(EntityType.NPC)) npc.headComponent.removeTaskSign();
    const taker = user.mainTaskOver ? undefined : entityMgr.getEntity(`Npc${user.curTaskVo?.npc}`);
    if (taker) task.addEffect(taker);
  }

  runTaskInterrupt(entries: readonly (readonly string[])[]) {
    for (const [kind, image, seconds] of entries) {
      if (kind === Interrupt.PICTURE) Global.model.tips.showTaskTip(image, Number(seconds) * 1000);
    }
  }

  /** Beside the task panel, and above the windows. */
  taskEffectComplete() {
    const box = UiModel.allMdr.MainTaskPhoneMediator?.getView()?.getChildByName('box_task');
    if (!box || MapProxy.instance.changing) return;
    const { x, y } = box.localToGlobal(0, 0);
    const [atX, atY] = [x + box.width + EFFECT_OFFSET, y - EFFECT_OFFSET];
    playCommonEffect(layers.layTopContainer, COMPLETE_EFFECT, atX, atY, { loop: false });
  }

  // Going on

  /** Goes on with the main task in a moment; but first the player picks up what has dropped for him. */
  continueTask() {
    this.clearMessage();
    MessageManager.off(EventEnum.Exit_COPY, this, this.continueTask);
    timer.once(this._delay, this, this.goOnByItself);
  }

  /**
   * A task beside the main line is done. Who was led to its monsters goes on from there; who fights there of his own accord
   * stays.
   */
  endHunt(linkId: number, showReward: () => boolean) {
    const { autoPlay, fightClock, selfDefence, user } = Global.model;
    const monsterId = user.linkVos[linkId]?.magicPars[3];
    // The main task may ask for more of them.
    if (!monsterId || autoPlay.hunt?.targetID !== monsterId || user.appointMonBaseID === monsterId) return;
    this._reward = showReward;
    this._staysUntil = timer.now() + LAST_BLOWS;
    // Or the strong, whose prey falls at one blow, would never be seen at peace.
    autoPlay.stopAutoFight();
    selfDefence.strikeBack(fightClock.foe?.key ?? '');
    this.continueTask();
  }

  clearMessage() {
    MessageManager.off(EventEnum.CONTINUE_TASK, this, this.continueTask);
    timer.clear(this, this.goOnWhenSeen);
    this.isWaiting = false;
  }

  /** Nobody walks off behind the window that he reads, or out of a fight; and where that has led him comes first. */
  private goOnWhenSeen() {
    this.isWaiting = isReading() || this.fightsFirst();
    if (this.isWaiting) timer.once(SECOND, this, this.goOnWhenSeen);
    else if (Global.model.autoPlay.myState !== GameEnum.AUTO_MOVE) this.goOnByItself();
  }

  /**
   * Nobody leaves a foe at his back, or reads in a fight, or two things at once; but in a dungeon all foes are his task.
   */
  private fightsFirst(): boolean {
    const { fightClock, scene, selfDefence, user } = Global.model;
    if (!scene.checkShow()) return false;
    const defendsHimself = timer.now() < this._staysUntil && selfDefence.fightOff();
    const opensWindow = this._reward || user.mainTaskLink?.word.toLowerCase() === GameEnum.LINK;
    return defendsHimself || (!!opensWindow && (fightClock.isOn || !Turns.giveWay()));
  }

  /** The loot of the last kill may be told of after the task: it is looked for only now. */
  private goOnByItself() {
    this.clearMessage();
    const isInDungeon = !Global.model.scene.checkShow();
    // A level that is reached there must not lead the player out of its fight, and he may leave it from its last window.
    MessageManager.off(EventEnum.Exit_COPY, this, this.continueTask);
    if (isInDungeon) MessageManager.on(EventEnum.Exit_COPY, this, this.continueTask);
    // He would be pulled from under the thumb that steers him.
    if (Global.model.scene.isRockerMoving) timer.once(SECOND, this, this.goOnByItself);
    else if (isReading() || this.fightsFirst()) this.goOnWhenSeen();
    else if (hasLoot()) {
      // In a moment, too: more may fall as he takes the last.
      MessageManager.on(EventEnum.CONTINUE_TASK, this, this.continueTask);
      // Who has fought by hand would walk away from it, too.
      if (Global.model.autoPlay.myState === GameEnum.HAND_CONTROL) Global.model.autoPlay.startAutoFight();
    } else if (!isInDungeon) this.nextTask();
  }

  nextTask(needOpen = true) {
    const { autoPlay, scene, user } = Global.model;
    const reward = this._reward;
    this._reward = undefined;
    scene.delSelObj();
    if (reward) {
      autoPlay.stopAutoFight();
      // Left standing there, or once he has read what he got, he goes on.
      autoPlay.goOnAlone(true);
    }
    this.failTask = !reward?.() && !user.goOnTask(needOpen);
  }

  /** Once more, if the last try has started nothing. */
  tryAgain() {
    if (this.failTask) this.goOnByItself();
  }

  /** What a click on a task does. */
  GoTask(task: TaskVo) {
    const { assist, bountyTask, scene, user } = Global.model;
    this._reward = undefined;
    scene.delSelObj();
    if (task.type === GameEnum.TASK_TYPE_MAIN)
      return this.goMainTask(user.taskVos[task.data.id], task.data.status);
    if (task.type === GameEnum.TASK_TYPE_BOUNTY) return bountyTask.goTask();
    if (task.isComplete) return this.send726(task.data.id);
    if (!task.branch) return;
    const { linkID, extraParam } = task.branch;
    const hasExtra = extraParam && task.type !== TaskConditionType.ZHI_XIAN_RESOLVE_COMPOSE;
    assist.toLink(linkID, true, hasExtra ? extraParam.split(',').slice(0, 1) : []);
  }

  private goMainTask(row: TaskBaseVo, status: TaskStatusEnum) {
    const { assist } = Global.model;
    if (status === COMPLETED && !row.npc) return this.submitTaskRqst();
    const onlyShows = row.link1.toLowerCase() === GameEnum.TASK_LINK;
    if (status === ACCEPTED && (onlyShows || opensItsOwnWay(row))) return;
    const isFirst = !onlyShows && (status === ACCEPTED || row.conditiontype === TaskConditionType.ONE_LINK);
    if (isFirst) assist.exeLink(row.link1, row.linkpars1);
    else assist.exeLink(row.link2, row.linkpars2);
  }
}

/** A window lies over the screen, the chat covers half of it, or he has opened a small one, or just closed it. */
function isReading(): boolean {
  return UIManager.mainParts.isCovered || UiModel.isPageShown || Turns.hasOwnWindow;
}

/** Of a running task that does not begin with its link: begins it. */
function opensItsOwnWay({ magic, magicPars, conditiontype, acceptInterrupt }: TaskBaseVo): boolean {
  const { scene, treasureMap } = Global.model;
  const [kind, value] = acceptInterrupt[0] ?? [];
  if (magic === ENTER_COPY && magicPars[1] !== scene.currentMapID)
    UIManager.show(UIEnum.MAP_ENTER_LGF, value);
  else if (conditiontype === TaskConditionType.KNOW_TREASURE && treasureMap.isInTreasureMap)
    treasureMap.goToTreasure();
  else if (kind === Interrupt.WINDOW) UIManager.show(anyWindow(value));
  else return false;
  return true;
}

/** Something lies in sight that the character fetches by himself, if he is left to it. */
function hasLoot(): boolean {
  const { autoPlay, drops, entityMgr, props, settings, user } = Global.model;
  return (
    (autoPlay.myState === GameEnum.AUTO_FIGHT || autoPlay.myState === GameEnum.HAND_CONTROL) &&
    drops.isDrop &&
    PickupManager.instace.hasNear &&
    // Without an elf he does it himself.
    (user.data.pickItem !== ONLY_ELF_PICKS || !entityMgr.getMainElvesChar()) &&
    settings.isOn(SetType.keys.AUTO_PICK_UP) &&
    props.emptyCellNum > 0
  );
}
