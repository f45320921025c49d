/*
 * A small dialog for spending a stack of one item. It learns the item from the shared
 * `rewardCard.itemid`, which has to be set before the window is shown, and the wanted number from
 * its opening parameter. Filling the view and sending the request both go through `count`, so the
 * number shown and the number sent follow the same rule. A change in the bag fills the view again
 * while it is open.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { RewardCardUI } from './RewardCardUI';

/** Uses so many of the reward card that `RewardCardModel.itemid` names. */
export class RewardCardModule extends UIBase<InstanceType<typeof RewardCardUI>, number> {
  constructor() {
    super(layers.layUiContainer);
  }

  /** It opens over the bag, which stays. */
  override get canBack() {
    return false;
  }

  /**
   * 1 is wanted if the window was opened without a number. The result is 0 when the item has no
   * table row or no stack in the bag, and 0 disables the use button.
   */
  private get count(): number {
    const { props, rewardCard } = Global.model;
    const [template, stack] = [props.itemVos[rewardCard.itemid], props.getItemByID(rewardCard.itemid)];
    return template && stack ? props.usedAtOnce(template, stack.count, this._params ?? 1) : 0;
  }

  protected override initMdr() {
    const ui = (this._view = new RewardCardUI());
    ui.btn_use.on('click', this, this.use);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.BAG_CHANGE, this.opened);
  }

  /**
   * Takes everything from the models and `_params`, not from an argument, so it also serves as the
   * handler of `BAG_CHANGE`.
   */
  protected override opened() {
    const ui = this._view;
    const { props, rewardCard } = Global.model;
    ui.item.show(rewardCard.itemid, props.getPropCount(rewardCard.itemid));
    ui.lb_des.text = props.itemVos[rewardCard.itemid]?.des ?? '';
    ui.lb_count.text = `使用数量：${this.count}`;
    ui.btn_use.disabled = !this.count;
  }

  private use() {
    const { propsProxy, rewardCard } = Global.model;
    propsProxy.usePropByBaseID(rewardCard.itemid, this.count);
    this.hide();
  }
}
