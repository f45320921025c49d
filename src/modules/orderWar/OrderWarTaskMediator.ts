/*
 * Lists the tasks of the pass under three tabs, by class. A click on a tab goes through `choose`,
 * which starts the list afresh from the top. Events from the server go straight to `redraw`, which
 * keeps the scroll position and passes the tasks through `_places`. The tasks themselves live in
 * the model.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { TaskVo } from '../../core/tasks/TaskVo';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIBase } from '../../ui/UIBase';
import { KeptPlaces } from '../../ui/widgets/KeptPlaces';
import { OrderWarTaskUI } from './OrderWarTaskUI';
import { TaskClass } from './terms';

/**
 * The names must match the buttons of `OrderWarTaskUI`, as they are used to look them up.
 */
const tabs = [
  ['dayBtn', TaskClass.DAILY],
  ['weekBtn', TaskClass.WEEKLY],
  ['oneBtn', TaskClass.ONCE],
] as const;

export class OrderWarTaskMediator extends UIBase<InstanceType<typeof OrderWarTaskUI>> {
  private readonly _class = this.choice((): number => TaskClass.DAILY);
  private readonly _places = new KeptPlaces<TaskVo>(({ data }) => data.id);

  override get mdrName() {
    return 'OrderWarTaskMediator';
  }

  protected override initMdr() {
    this._view = new OrderWarTaskUI();
    for (const [name, taskClass] of tabs) this._view[name].on('click', this, () => this.choose(taskClass));
  }

  protected override registerN() {
    this.subscribe(EventEnum.ORDER_WAR_TASK, this.redraw);
    // Level and season decide the marks and the tasks listed, so the pass event matters here too.
    this.subscribe(EventEnum.ORDER_WAR_INFO, this.redraw);
  }

  protected override opened() {
    this.choose(this._class.value!);
  }

  private choose(taskClass: number) {
    this._class.pick(taskClass);
    // Must come before `redraw`, so that the places kept for the last class do not bear on the new
    // one.
    this._places.forget();
    this.redraw();
    this._view.taskList.scrollTo(0);
  }

  private redraw() {
    const { orderWar } = Global.model;
    // At the top, tasks bring nothing more.
    const pays = orderWar.curLv < orderWar.maxLv;
    for (const [name, taskClass] of tabs) {
      const tasks = orderWar.getTaskByType(taskClass);
      const isChosen = taskClass === this._class.value;
      this._view[name].selected = isChosen;
      // Each tab gets its mark, chosen or not, hence the loop over all three. The list is filled
      // for the chosen one only.
      HongdianManager.instance.setHongdian(this._view[name], pays && tasks.some((task) => task.isDone));
      if (isChosen) this._view.taskList.array = this._places.keep(tasks);
    }
  }
}
