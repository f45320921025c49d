import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIBase } from '../../ui/UIBase';
import { OrderWarTaskUI } from './OrderWarTaskUI';
import { TaskClass } from './terms';

const tabs = [
  ['dayBtn', TaskClass.DAILY],
  ['weekBtn', TaskClass.WEEKLY],
  ['oneBtn', TaskClass.ONCE],
] as const;

export class OrderWarTaskMediator extends UIBase<InstanceType<typeof OrderWarTaskUI>> {
  private _class: number = TaskClass.DAILY;

  override get mdrName() {
    return 'OrderWarTaskMediator';
  }

  protected override initMdr() {
    this._view = new OrderWarTaskUI();
    for (const [name, taskClass] of tabs) this._view[name].on('click', this, () => this.choose(taskClass));
  }

  protected override registerN() {
    this.subscribe(EventEnum.ORDER_WAR_TASK, this.redraw);
  }

  protected override opened() {
    this.choose(TaskClass.DAILY);
  }

  private choose(taskClass: number) {
    this._class = taskClass;
    this.redraw();
    this._view.taskList.scrollTo(0);
  }

  private redraw() {
    for (const [name, taskClass] of tabs) {
      const tasks = Global.model.orderWar.getTaskByType(taskClass);
      this._view[name].selected = taskClass === this._class;
      HongdianManager.instance.setHongdian(
        this._view[name],
        tasks.some((task) => task.isDone),
      );
      if (taskClass === this._class) this._view.taskList.array = tasks;
    }
  }
}
