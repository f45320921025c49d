import { EventEnum } from '../../../core/EventEnum';
import type { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { RewardPromptModel } from './RewardPromptModel';
import { promptHeight, RewardPromptUI } from './RewardPromptUI';

/** From the foot of its button to its own. */
const RAISED = 38;
/** Milliseconds: the click that opens it is over by then, and cannot close it. */
const BEFORE_SLIDE = 100;
const SLIDE = 50;

/** What waits to be claimed or done, above the notice button that it is shown with. It lists them as they were then. */
export class RewardPromptModule extends UIBase<InstanceType<typeof RewardPromptUI>, Node> {
  constructor() {
    super(layers.layUiContainer);
  }

  protected override initMdr() {
    this._view = new RewardPromptUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, this.giveWay);
  }

  /** Who dies while he reads it needs the buttons of his revival. */
  private giveWay() {
    if (UIManager.mainParts.isCovered) this.hide();
  }

  protected override opened(anchor: Node) {
    const ui = this._view;
    const { x, y } = anchor.localToGlobal(0, 0);
    const rows = RewardPromptModel.instance.rewardPromptArr;
    ui.height = promptHeight(rows.length);
    ui.box_stripes.children.forEach((stripe, i) => (stripe.visible = i < rows.length));
    ui.pos(x, y + anchor.height - RAISED - ui.displayHeight);
    ui.list.array = rows;
    ui.lb_empty.visible = !rows.length;
    ui.visible = false;
    timer.once(BEFORE_SLIDE, this, this.slideIn, [anchor]);
  }

  override hide() {
    timer.clear(this, this.slideIn);
    MediatorDisPlayManager.removeSuspension(this.name);
    super.hide();
  }

  private slideIn(anchor: Node) {
    MediatorDisPlayManager.addsuspensionMdr(anchor, this);
    MediatorDisPlayManager.playView(this._view, MediatorDisPlayManager.DIR_RIGHT, true, SLIDE);
  }
}
