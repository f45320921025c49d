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
  EventEnum.HUOYUEDU_INFO,
  EventEnum.RECONNECTED,
] as const;

/** The tasks that the player follows, at the left edge of the main screen. */
export class MainTaskPhoneMediator extends UIBase<InstanceType<typeof MainTaskUI>> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainTaskPhoneMediator';
  }

  protected override initMdr() {
    this._view = new MainTaskUI();
  }

  protected override registerN() {
    for (const event of NEWS) this.subscribe(event, this.refresh);
  }

  protected override opened() {
    this.refresh();
  }

  private refresh() {
    const { box_task, list_task } = this._view;
    const lines = Global.model.task.taskObj(LARGE_TITLES);
    // Below the last row, a touch belongs to the map.
    list_task.height = Math.min(box_task.height, lines.length * (ROW.height + list_task.spaceY));
    list_task.array = lines;
  }
}
