/*
 * Draws one task of the pass as a row of a list. The list hands a task to the `dataSource` setter,
 * which finds the table row for the task's id, fills the named parts of the layout and picks what
 * stands on the right by status: claim, go or the received stamp. The click handlers read the same
 * row through the `row` getter, so they act on the task that the cell holds at that moment.
 */
import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { progressColor, type TaskVo } from '../../core/tasks/TaskVo';
import { box, image, label, richText, view } from '../../kit/display/layout';
import { followLinkFrom } from '../../ui/followLinkFrom';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { ORDER_WAR } from './terms';

const size = { width: 770, height: 82 } as const;
/**
 * Both buttons lie on this one spot. The setter gives each its own status, so at most one of them
 * is visible.
 */
const action = { right: gap.edge, centerY: 0, width: 130, height: 46, labelSize: fontSize.body } as const;

export const OrderWarTaskRenderUI = view(
  'ui.modules.OrderWar.OrderWarTaskRenderUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ skin: 'assets/ui/module/OrderWar/pass.png', x: gap.item, y: 9, width: 64, height: 64 }),
    label({ name: 'expTxt', ...text.heading, color: color.enough, x: 78, y: 29 }),
    richText({ name: 'titleHtml', ...text.value, x: 150, y: 16, width: 440 }),
    label({ name: 'desTxt', ...text.hint, color: color.caption, x: 150, y: 48 }),
    mainButton({ name: 'getBtn', singleClick: true, label: '领取', ...action }),
    sideButton({ name: 'goBtn', label: '前往', ...action }),
    image({ name: 'isHas', skin: 'Common/HasReceived.png', right: 42, centerY: 0 }),
  ]),
);

export class OrderWarTaskRender extends OrderWarTaskRenderUI {
  private _task: TaskVo | undefined;

  constructor() {
    super();
    // The row is looked up at the click and not captured here, because the cell can be given
    // another task after it was built.
    this.goBtn.on('click', this, () => this.row && followLinkFrom(ORDER_WAR, this.row.linkId));
    this.getBtn.on('click', this, () => this.row && Global.model.orderWarProxy.sendReceiveTask(this.row.id));
  }

  get dataSource(): TaskVo | undefined {
    return this._task;
  }
  set dataSource(task: TaskVo | undefined) {
    this._task = task;
    const { row } = this;
    // A cell without a task, or with an id that `datasTask` does not have, is hidden and left with
    // its old texts.
    this.visible = !!row;
    if (!task || !row) return;
    const { status } = task.data;
    this.expTxt.text = row.rewardPar;
    this.titleHtml.html = task.acceptReward + StringUtils.color(task.stateInfo, progressColor(status));
    this.desTxt.text = row.completed;
    this.isHas.visible = status === TaskStatusEnum.SUBMIT;
    const { curLv, maxLv } = Global.model.orderWar;
    // Once `curLv` has reached `maxLv`, neither button shows, whatever the status. The stamp above
    // depends on the status alone.
    this.getBtn.visible = status === TaskStatusEnum.COMPLETED && curLv < maxLv;
    this.goBtn.visible = status === TaskStatusEnum.ACCEPTED && curLv < maxLv;
  }

  private get row() {
    return this._task && Global.model.orderWar.datasTask[this._task.data.id];
  }
}
