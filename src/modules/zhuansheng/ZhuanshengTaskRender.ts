/*
 * Draws one task of the stage and acts on its button. The setter of `dataSource` joins the
 * server's task with its table row and sets the parts that vary, so a row can be given another
 * task at any time. A click goes to `act`, which works from the task kept last and either sends a
 * request, follows a link or offers gold. The row itself never changes the task.
 */
import { TaskStatusEnum } from '#proto/task';
import type { ZhuanShengTaskData } from '#proto/zhuansheng';
import { TEXT_TIMES } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { MoneyType } from '../../core/helpers/goods';
import { Lang } from '../../core/Lang';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { box, button, image, label, view } from '../../kit/display/layout';
import { followLinkFrom } from '../../ui/followLinkFrom';
import { progressBox } from '../../ui/frame/taskPage';
import { color, text } from '../../ui/theme';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { currencyOf } from '../../ui/widgets/currency';
import { TIP_OFFER_GOLD } from './terms';

const TEXT_ROUNDS = 3136;
const DOT_X = 125;

/**
 * `img_complete` and `btn_link` lie over each other at the right end, so the setter shows just one
 * of them.
 */
const ZhuanshengTaskRenderUI = view(
  'ui.modules.ZhuanSheng.ZhuanshengTaskRenderUI',
  box({ width: 716, height: 92 }, [
    image({ skin: 'Common/row.png', width: 716, height: 92 }),
    image({ skin: 'ZhuanSheng/points.png', x: 10, y: 6, width: 80, height: 80 }),
    label({ name: 'lb_point', ...text.title, x: 10, y: 20, width: 80, align: 'center' }),
    label({
      ...text.overlay,
      color: color.text,
      text: '修为',
      x: 10,
      y: 52,
      width: 80,
      align: 'center',
    }),
    label({ name: 'lb_desc', ...text.value, x: 108, y: 18 }),
    progressBox({ name: 'box_progress', x: 108, y: 50, width: 400 }),
    button({
      name: 'btn_link',
      // What has handed a task in may pay for its next round.
      singleClick: true,
      skin: 'ZhuanSheng/btn_zhuizong.png',
      x: 556,
      y: 12,
      width: 144,
      height: 48,
    }),
    label({
      name: 'lb_round',
      ...text.hint,
      color: color.caption,
      x: 546,
      y: 64,
      width: 164,
      align: 'center',
    }),
    image({ name: 'img_complete', skin: 'ZhuanSheng/done.png', x: 580, centerY: 0, visible: false }),
  ]),
);

/** A task of the stage. Its button leads to it, pays for it, or hands it in. */
export class ZhuanshengTaskRender extends ZhuanshengTaskRenderUI {
  /**
   * Field initialisers run after `super()`, by which time the layout has created `box_progress`.
   */
  private readonly _bar = new UIProgressBar(this.box_progress, 'scale');
  private _task: ZhuanShengTaskData | undefined;

  constructor() {
    super();
    this.btn_link.on('click', this, this.act);
  }

  get dataSource(): ZhuanShengTaskData | undefined {
    return this._task;
  }
  /**
   * `undefined` is kept as well, so `act` does nothing on an emptied row; its parts stay as last
   * drawn. Any other task needs a row in `zhuanshengTaskVos`, which is read without a check.
   */
  set dataSource(task: ZhuanShengTaskData | undefined) {
    this._task = task;
    if (!task) return;
    const { zhuansheng: model } = Global.model;
    const row = model.zhuanshengTaskVos[task.id];
    // Relies on the order of the status numbers: whatever lies below COMPLETED is still running.
    const isRunning = task.status < TaskStatusEnum.COMPLETED;
    const isUsedUp = model.isUsedUp(task.id);
    const whileRunning = row.type === TaskConditionType.SUBMIT_GOLD ? 'tijiao' : 'zhuizong';
    const rounds = `(${model.zhuanshengTaskRound[task.id] ?? 0}/${row.roundCount})`;
    this.lb_point.text = String(row.addPoint);
    this.lb_desc.text = isRunning ? row.descAccept : row.descComplete;
    // With a `taskCount` of 5, a running task at 3 shows 3 of 5; once it no longer runs the bar is
    // full, whatever count was sent.
    this._bar.changeValue(isRunning ? task.completedCount : row.taskCount, row.taskCount);
    this.btn_link.skin = `ZhuanSheng/btn_${isRunning ? whileRunning : 'complete'}.png`;
    // Once the points reach the target there is no red point, and the button is disabled further
    // down.
    const isDue = task.status === TaskStatusEnum.COMPLETED && !model.hasReachedTarget;
    UIHelper.showBtnRedPoint(this.btn_link, isDue, DOT_X);
    // A task with 3 rounds and 1 recorded gets `(1/3)` between the two texts; a task with a single
    // round gets no text.
    this.lb_round.text = row.roundCount > 1 ? Lang.get(TEXT_ROUNDS) + rounds + Lang.get(TEXT_TIMES) : '';
    this.img_complete.visible = isUsedUp;
    this.btn_link.visible = this.lb_round.visible = !isUsedUp;
    this.btn_link.disabled = model.hasReachedTarget;
  }

  private act() {
    const { zhuansheng, zhuanshengProxy: proxy } = Global.model;
    // A task in SUBMIT can still show its button while rounds are left, and a click then does
    // nothing.
    if (!this._task || this._task.status === TaskStatusEnum.SUBMIT) return;
    // `taskCount` is the last entry of `par`: `31,10` gives 10, and a kill task passes just `31`
    // to the page. With `10` alone there is only the count, and nothing is passed.
    const { id, type, taskCount, linkID, par } = zhuansheng.zhuanshengTaskVos[this._task.id];
    // Tested before the type, so a gold task that is complete is handed in and not paid for again.
    // One still running sends its request from the callback of `spend`, with the same `taskCount`
    // as price and as `gold`.
    if (this._task.status === TaskStatusEnum.COMPLETED) proxy.send216_ZhuanShengSubmitTask(id);
    else if (type !== TaskConditionType.SUBMIT_GOLD)
      // A task for one monster names it first, and the page opens at that.
      followLinkFrom(
        UIEnum.ZhuanSheng,
        linkID,
        type === TaskConditionType.KILL && par.length > 1 ? par.slice(0, 1) : [],
      );
    else
      currencyOf(MoneyType.GOLD).spend(taskCount, TIP_OFFER_GOLD, () =>
        proxy.send760_SubmitGoldTask(id, taskCount),
      );
  }
}
