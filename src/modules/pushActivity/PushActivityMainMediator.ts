/*
 * Shows the whole ladder as a scrolling list, each row with its system, its rewards and a button
 * to claim them. `opened` hands the rows to the list and picks the one to start at; the list
 * passes each row to a cell through `dataSource`. A claim only sends a request, and the cells
 * change when the result event refreshes the list. The state of a row is asked of the model at
 * each fill and is not kept in the cell.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { claimButton, claimStatus } from '../../ui/widgets/ClaimButton';
import { sideButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { PushActivityModel } from './PushActivityModel';
import type { PushActivityVo } from './tables';
import { TEXT_OPENS_AT } from './terms';

const BANNER = 130;
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

const MainItemUI = view(
  'ui.modules.PushActivity.MainItemUI',
  box({ width: pageSize.width, height: 101 }, [
    image({ skin: 'Common/row.png', ...whole }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...whole }),
    image({ name: 'img_task', x: gap.edge, y: 8, width: 84, height: 84 }),
    image({ name: 'img_name', x: 116, y: 8 }),
    label({ name: 'lb_introduce', ...text.body, x: 120, y: 48 }),
    label({ name: 'lb_introduce1', ...text.hint, x: 120, y: 73 }),
    rewardRow({ name: 'list_award', x: 530, y: 19, width: 210, align: 'right' }),
    label({
      name: 'lb_open',
      ...text.value,
      color: color.white,
      x: 764,
      width: 120,
      align: 'center',
      centerY: 0,
    }),
    sideButton({
      name: 'btn_go',
      label: '查 看',
      labelSize: fontSize.body,
      x: 764,
      y: 26,
      width: 120,
      height: 48,
    }),
    claimButton({ name: 'btn_get', right: gap.edge, y: 26, width: 132, height: 48 }),
  ]),
);

/**
 * One row of the ladder. The click handler is attached once, while the row can change, so the
 * handler reads `_row` at the time of the click.
 */
export class PushActivityTaskItem extends MainItemUI {
  private _row: PushActivityVo | undefined;

  constructor() {
    super();
    this.btn_go.on('click', this, () => this._row && Global.model.assist.toLink(this._row.linkId));
  }

  set dataSource(row: PushActivityVo | undefined) {
    this._row = row;
    if (!row) return;
    const { pushActivity, pushActivityProxy } = Global.model;
    const status = pushActivity.getStatusById(row.id);
    // Statuses rise from 0 to 3, so this covers both 2, a reward that waits, and 3, one that is
    // taken.
    const isReached = status >= PushActivityModel.STATUS_NOT_RECEIVED;
    const isTaken = status === PushActivityModel.STATUS_RECEIVED;
    this.img_task.skin = Global.sysIcon + row.btn_icon;
    this.img_name.skin = Global.sysIcon + row.task_title;
    this.lb_introduce.text = row.task_trace_tips;
    this.lb_introduce1.text = row.talk;
    // The text and `btn_go` share the column at x 764: an unreached row shows its level, a reached
    // one the button.
    this.lb_open.text = isReached ? '' : Lang.get(TEXT_OPENS_AT, pushActivity.levelOf(row));
    this.btn_go.visible = isReached;
    // Has to come before `btn_get.show`, which takes its gains from the items of this list.
    this.list_award.showItems(pushActivity.getAwardArr(row.id));
    this.list_award.received = isTaken;
    this.btn_get.show({
      status: claimStatus(isReached, isTaken),
      gains: this.list_award.items,
      claim: () => pushActivityProxy.getPushActivityAward(row.id),
      goLabel: '未开启',
    });
  }
}

const PushActivityMainUI = view(
  'ui.modules.PushActivity.PushActivityMainUI',
  box(pageSize, [
    image({ name: 'img_bg', skin: 'bigImage/PushActivity/head.jpg', width: pageSize.width, height: BANNER }),
    list({
      name: 'list_task',
      cell: PushActivityTaskItem,
      y: BANNER + gap.item,
      width: pageSize.width,
      height: pageSize.height - BANNER - gap.item,
      repeatX: 1,
      spaceY: gap.tight,
      elastic: 100,
    }),
  ]),
);

/** All systems of the ladder. It opens at the one that matters now, and stays where the player has looked since. */
export class PushActivityMainMediator extends UIBase<InstanceType<typeof PushActivityMainUI>> {
  override get mdrName() {
    return 'PushActivityMainMediator';
  }

  protected override initMdr() {
    this._view = new PushActivityMainUI();
  }

  /**
   * Refreshes the cells instead of calling `opened`, which would select and scroll anew and take
   * the player away from the row he looks at.
   */
  protected override registerN() {
    const refresh = () => this._view.list_task.refresh();
    this.subscribe(EventEnum.PUSH_ACT_AWARD_RESULT, refresh);
    this.subscribe(EventEnum.UPDATE_LV, refresh);
  }

  protected override opened() {
    const { pushActivity } = Global.model;
    const { list_task: tasks } = this._view;
    const { rows } = pushActivity;
    // The first waiting reward, else the first unreached row; undefined once all are reached and
    // taken.
    const focus = pushActivity.getFirstNotReceived() ?? pushActivity.getCurTask();
    tasks.array = rows;
    // `indexOf` compares by identity, which works because the model returns the same row objects
    // that `rows` holds. Without a focus the last row is selected: 12 rows give index 11. An empty
    // ladder gives -1, which the next line raises to 0 for scrolling.
    tasks.selectedIndex = focus ? rows.indexOf(focus) : rows.length - 1;
    tasks.scrollTo(Math.max(tasks.selectedIndex, 0));
  }
}
