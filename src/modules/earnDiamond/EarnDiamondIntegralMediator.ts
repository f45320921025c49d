/*
 * Shows the tasks of the current cycle, their progress and the time until they change. opened
 * takes them from the model in its order, and entryOf turns each into an entry for the task list.
 * Claiming only sends a request; the page is drawn again when ZHANLING_TASK arrives.
 */
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, label, view } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { taskList } from '../../ui/widgets/TaskList';
import { goFrom, type TaskEntry } from '../../ui/widgets/TaskRow';
import { passPage } from './EarnDiamondMainUI';
import { timeText } from './passTexts';
import type { EarnDiamondTaskVo } from './records';
import { EARN_DIAMOND } from './terms';

const TEXT_LIMIT = 3590;

/**
 * The list is one line shorter than the page, which leaves room for the time at the bottom.
 */
const EarnDiamondIntegralUI = view(
  'ui.modules.EarnDiamond.EarnDiamondIntegralUI',
  box(passPage, [
    taskList({ name: 'tasks', width: passPage.width, height: passPage.height - gap.line }),
    emptyNote({ name: 'img_top', text: '战令已满级，下个赛季再来历练' }),
    label({ name: 'lb_time', ...text.hint, right: 0, bottom: 0 }),
  ]),
);

/**
 * The status is tested in order: with 3 of 3 rewards received a task is SUBMIT, even if the server
 * still counts one as claimable. Count and target both pass through getTaskCount, so for a graded
 * system both are grades and can be compared.
 */
function entryOf(task: EarnDiamondTaskVo): TaskEntry {
  const { id, baseData, totalCount, rewardCount, completeCount, score } = task;
  const { earnDiamond, earnDiamondProxy } = Global.model;
  const { SUBMIT, COMPLETED, ACCEPTED } = TaskStatusEnum;
  return {
    title: baseData.taskDesc,
    note: `战令经验+${score}\u3000${Lang.get(TEXT_LIMIT)}${rewardCount}/${totalCount}`,
    status: rewardCount >= totalCount ? SUBMIT : earnDiamond.isClaimable(task) ? COMPLETED : ACCEPTED,
    count: earnDiamond.getTaskCount(baseData.type, completeCount),
    target: earnDiamond.getTaskCount(baseData.type, Number(baseData.taskParArr[0])),
    rewards: [[], []],
    claim: () => earnDiamondProxy.CertifyReceiveExpRqst(id),
    go: goFrom(EARN_DIAMOND, baseData.linkId),
  };
}

/** The tasks of the cycle. */
export class EarnDiamondIntegralMediator extends UIBase<InstanceType<typeof EarnDiamondIntegralUI>> {
  override get mdrName() {
    return 'EarnDiamondIntegralMediator';
  }

  protected override initMdr() {
    this._view = new EarnDiamondIntegralUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZHANLING_TASK, this.opened);
  }

  protected override opened() {
    const { earnDiamond } = Global.model;
    const { isAtTop } = earnDiamond;
    this._view.tasks.show(isAtTop ? [] : earnDiamond.getTaskArr().map(entryOf));
    this._view.img_top.showIf(isAtTop);
    this._view.lb_time.visible = !isAtTop;
    // The time is worked out here once and doesn't count down by itself; it moves on when opened
    // runs again.
    this._view.lb_time.text = `${timeText(earnDiamond.cycleLeftTime)}后刷新任务`;
  }
}
