import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { daysBetween } from '../../core/helpers/days';
import { MessageManager } from '../../core/MessageManager';
import { single } from '../../core/single';
import { numbers } from '../../core/tables/derived';
import { readLater } from '../../core/tables/readLater';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import type { TaskState } from '../../core/tasks/TaskVo';
import { line } from '../../kit/host/line';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import type { SideTask } from '../../world/auto/AutoPlay';
import { BountyTaskProxy } from './BountyTaskProxy';
import { BOUNTY_SETTING, bountyTables, type BountyTaskVo, RECYCLE_SETTING } from './tables';
import { BountyTaskTrackTip, refusalOf } from './terms';

const TIP_BOUNTY_DONE = 604;
const TIP_NOT_IN_TRIAL = 727;

const wordsOf = (npcId: string, words?: string) =>
  words ? `${Global.model.scene.npcVos[npcId]?.name}：${words}` : '';

const setting = (key: string) => numbers(Global.model.user.gameSet[key]?.value ?? '10,0,0,0');

/** The two kinds of tasks that are taken again and again, one of each at a time: bounties, and tasks to recycle. */
export class BountyTaskModel extends readLater(bountyTables) {
  static get instance(): BountyTaskModel {
    return single(BountyTaskModel);
  }

  curBountyTask: TaskState | undefined;
  curRecycleTask: TaskState | undefined;
  /** Finished today. */
  bountyTaskCount = 0;
  recycleTaskCount = 0;
  /** What was said to him when he has handed in his last one of each. */
  readonly thanks = { bounty: '', recycle: '' };
  /** Of the bounty that he holds. */
  private _tale: readonly string[] = [];

  get haveBountyTask(): boolean {
    return !!this.curBountyTask && this.curBountyTask.status !== TaskStatusEnum.NONE;
  }

  private isRunning(id: string): boolean {
    return this.curBountyTask?.id === id && this.curBountyTask.status === TaskStatusEnum.ACCEPTED;
  }

  /** His bounty asks for more of what has that template. */
  gathers(templateId = ''): boolean {
    const { id = '', status } = this.curBountyTask ?? {};
    const row = status === TaskStatusEnum.ACCEPTED ? this.getTaskRow(id) : undefined;
    return row?.conditiontype === TaskConditionType.GATHER && row.conditionpars[0] === templateId;
  }

  private get isDone(): boolean {
    return this.curBountyTask?.status === TaskStatusEnum.COMPLETED;
  }

  get dayLimit(): number {
    return setting(BOUNTY_SETTING)[0];
  }

  get recycleLimit(): number {
    return setting(RECYCLE_SETTING)[0];
  }

  /** Whether a link may open that page, else the player is told: 1 has the bounties, 2 the tasks to recycle. */
  mayOpen(page: string | undefined): boolean {
    if (page !== '1' && page !== '2') return true;
    const { user, tips } = Global.model;
    const isBounty = page === '1';
    const done = isBounty ? this.bountyTaskCount : this.recycleTaskCount;
    const refusal = refusalOf(setting(isBounty ? BOUNTY_SETTING : RECYCLE_SETTING), user.lv, done);
    if (refusal) tips.showTip(refusal[0], null, ...refusal.slice(1));
    return !refusal;
  }

  getTaskRow(id: string): BountyTaskVo | undefined {
    return this.bountyIdTask[id];
  }

  /** Somebody of the town, and how he asks for it. */
  asksFor(row: BountyTaskVo): string {
    const [of, asks] = this.taleOf(row);
    return wordsOf(of, asks);
  }

  /** His id; nobody's, where there is no bounty for the player yet. */
  whoAsks(row?: BountyTaskVo): string {
    return row ? this.taleOf(row)[0] : '';
  }

  private taleOf(row: BountyTaskVo): readonly string[] {
    return row.id === this.curBountyTask?.id ? this._tale : this.nextTaleOf(row);
  }

  /** Another each time and each day: by the time alone, some would never have their turn. */
  private nextTaleOf({ tales }: BountyTaskVo): readonly string[] {
    return tales[(daysBetween(0, Global.serverTime) + this.bountyTaskCount) % tales.length];
  }

  /** Takes in how things stand. */
  update(task: TaskState | undefined, count: number) {
    const { curBountyTask: before } = this;
    if (this.isDone && !task) this.hearThanks('bounty', this._tale);
    this.bountyTaskCount = count;
    this.curBountyTask = task;
    const row = this.getTaskRow(task?.id ?? '');
    if (row && task?.id !== before?.id) this._tale = this.nextTaleOf(row);
    const isGathered = row?.conditiontype === TaskConditionType.GATHER && task?.id === before?.id;
    if (isGathered && task!.completedCount > before!.completedCount) this.gatherOn(row);
  }

  updateRecycling(task: TaskState | undefined, count: number) {
    const before = this.curRecycleTask;
    const row = this.recycleIdTask[before?.id ?? ''];
    if (row && before?.status === TaskStatusEnum.COMPLETED && !task) this.hearThanks('recycle', row.tales[0]);
    this.curRecycleTask = task;
    this.recycleTaskCount = count;
  }

  /** They reach him wherever he is; who looks at the board reads them there. */
  private hearThanks(kind: keyof typeof this.thanks, [of, , thanks]: readonly string[]) {
    this.thanks[kind] = wordsOf(of, thanks);
    if (thanks && !UIManager.isShow(UIEnum.BOUNTY_TASK))
      MessageManager.event(EventEnum.TOLD_FROM_AFAR, of, thanks);
  }

  /** Of several he goes from one to the next by himself, and is paid where he finds the last. */
  private gatherOn(row: BountyTaskVo) {
    if (this.isDone) BountyTaskProxy.instance.submitBountyTask();
    else this.hunt(row);
  }

  /** Goes on with the bounty: to its monsters while it runs, else to the window, where it is taken and handed in. */
  goTask() {
    const task = this.curBountyTask;
    const row = task?.status === TaskStatusEnum.ACCEPTED && this.getTaskRow(task.id);
    if (row) this.follow(row);
    else UIManager.jumpPage(UIEnum.BOUNTY_TASK, 1);
  }

  /** From the button that stands while the player holds a bounty. */
  openFromNotice() {
    const { scene, tips } = Global.model;
    if (scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_TRIAL) tips.showTip(TIP_NOT_IN_TRIAL);
    else if (this.isDone) tips.showTip(TIP_BOUNTY_DONE);
    else this.showTrackTip();
  }

  showTrackTip() {
    UIManager.show(BountyTaskTrackTip);
  }

  /** He sets off for it at once, unless he has been sent elsewhere before the answer. */
  accept(id: string) {
    const { autoPlay } = Global.model;
    const { plan } = autoPlay;
    BountyTaskProxy.instance.acceptBountyTask(id);
    line.whenAnswered(() => {
      const isFree = autoPlay.plan === plan || !autoPlay.plan.isErrand;
      if (isFree && this.isRunning(id)) this.follow(this.bountyIdTask[id]);
    });
  }

  /** The player wants to go where a task is done. Where he can't, he reads on. */
  follow(row: BountyTaskVo) {
    if (!this.hunt(row)) return;
    UIManager.hide(UIEnum.BOUNTY_TASK);
    UIManager.hide(BountyTaskTrackTip);
  }

  /** Sends him there, behind whatever is open. */
  private hunt(row: BountyTaskVo): boolean {
    const task: SideTask = {
      isRunning: () => this.isRunning(row.id),
      takeReward: () => this.isDone && BountyTaskProxy.instance.submitBountyTask(),
    };
    return Global.model.assist.toLink(row.link, true, [], task);
  }
}
