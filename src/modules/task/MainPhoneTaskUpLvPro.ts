import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { MainPhoneTaskUpLvProUI, WAY, WayToLevelUI } from './MainPhoneTaskUpLvProUI';

/** Ways to a higher level, beside the task panel. It is shown with "caption,link;caption,link". */
export class MainPhoneTaskUpLvPro extends UIBase<InstanceType<typeof MainPhoneTaskUpLvProUI>, string> {
  showTime = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainPhoneTaskUpLvPro';
  }

  override show(ways: string) {
    // Another task has ways of its own.
    if (!this.isShow || ways !== this._params) super.show(ways);
  }

  protected override initMdr() {
    this._view = new MainPhoneTaskUpLvProUI();
    this._view.pos(mainPlaces.task.width, mainPlaces.task.top);
    this._view.on('out', this, this.pointerLeft);
  }

  protected override registerN() {
    // With the level reached, nobody needs them.
    this.subscribe(EventEnum.CHANGE_TASK, this.hide);
  }

  protected override opened(ways: string) {
    if (ways) this.fill(ways.split(';'));
    this.showTime = timer.now();
    MediatorDisPlayManager.addsuspensionMdr(this._view, this);
  }

  private fill(ways: readonly string[]) {
    const ui = this._view;
    const step = WAY.height + gap.tight;
    ui.list.destroyChildren();
    for (const [i, way] of ways.entries()) {
      const [caption, link] = way.split(',');
      const cell = ui.list.addChild(new WayToLevelUI());
      cell.y = i * step;
      cell.btnImg.skin = `ButtonTitle/${caption}.png`;
      cell.btn.on('click', this, () => Global.model.assist.toLink(Number(link)));
    }
    ui.height = ways.length * step - gap.tight + 2 * gap.item;
  }

  /** Also told when it goes from one button to the next. */
  private pointerLeft() {
    const { x, y } = this._view.globalToLocal(stage.mouseX, stage.mouseY);
    if (!this._view.hitTest(x, y)) this.hide();
  }
}
