import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { ROW } from './MainTaskRowUI';
import { MainTaskUI } from './MainTaskUI';

const LARGE_TITLES = 1;

const NEWS = [
  EventEnum.UPDATE_TASK,
  EventEnum.UPDATE_LV,
  EventEnum.UPDATE_ZHI_XIAN_TASK,
  EventEnum.ZHUAN_SHENG_INFO,
  EventEnum.BOUNTY_TASK,
  EventEnum.FAMILY_TASK_INFO,
  EventEnum.FAMILY_LEFT,
  EventEnum.HUOYUEDU_INFO,
  EventEnum.RECONNECTED,
] as const;

/** The tasks that the player follows, at the left edge of the main screen. */
export class MainTaskPhoneMediator extends UIBase<InstanceType<typeof MainTaskUI>> {
  /** The clue that he has put away: his other tasks are back in its place. */
  private _folded = '';

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainTaskPhoneMediator';
  }

  protected override initMdr() {
    this._view = new MainTaskUI();
    this._view.box_clue.on('click', this, this.fold);
  }

  protected override registerN() {
    for (const event of NEWS) this.subscribe(event, this.refresh);
  }

  protected override opened() {
    this.refresh();
  }

  /** What he is to find himself stands first, and below it what he was told of it, until he has read enough. */
  private refresh() {
    const { box_task, box_clue, lb_clue, list_task } = this._view;
    const { task, taskProxy } = Global.model;
    const lines = task.taskObj(LARGE_TITLES);
    lb_clue.text = taskProxy.clue;
    box_clue.visible = !!taskProxy.clue && this._folded !== taskProxy.clue;
    if (box_clue.visible) lines.splice(1);
    // Below the last row, a touch belongs to the map.
    list_task.height = Math.min(box_task.height, lines.length * (ROW.height + list_task.spaceY));
    list_task.array = lines;
  }

  private fold() {
    this._folded = this._view.lb_clue.text;
    this.refresh();
  }
}
