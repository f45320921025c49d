import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { type Board, entriesOf } from './boards';
import { BountyTaskProxy } from './BountyTaskProxy';
import { BountyTaskUI } from './BountyTaskUI';

/** Either page of the window. */
export class BountyTaskMediator extends UIBase<InstanceType<typeof BountyTaskUI>, () => Board> {
  override get mdrName() {
    return 'BountyTaskMediator';
  }

  /** The button of what he has taken, wherever that stands, or else of the first on offer. */
  override get guided() {
    const { cells } = this._view.tasks.list;
    const taken = cells.find(({ dataSource }) => dataSource && dataSource.status !== TaskStatusEnum.NONE);
    return (taken ?? cells.at(0))?.claim;
  }

  protected override initMdr() {
    this._view = new BountyTaskUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.BOUNTY_TASK, this.opened);
    this.subscribe(EventEnum.RECYCLE_TASK, this.opened);
    this.subscribe(EventEnum.UPDATE_LV, this.opened);
    // A server may tell of progress, and of a new day, only when it is asked.
    this.inquire(() => {
      BountyTaskProxy.instance.getBountyTaskInfo();
      BountyTaskProxy.instance.getRecycleTaskInfo();
    });
  }

  protected override opened() {
    const ui = this._view;
    const board = this._params!();
    ui.img_banner.skin = board.banner;
    ui.lb_head.text = board.title;
    ui.lb_hint.text = board.hint;
    ui.lb_count.text = `今日已完成 ${board.done}/${board.limit}`;
    ui.lb_count.color = board.done < board.limit ? color.enough : color.short;
    ui.tasks.show(entriesOf(board));
    const person = Global.model.scene.npcVos[board.asks ?? ''];
    ui.lb_of.text = person?.name ?? '';
    if (person) ui.figure.showRole(person.res);
    else ui.figure.clear();
  }
}
