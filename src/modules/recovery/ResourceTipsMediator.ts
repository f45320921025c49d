/*
 * Lets the player choose how many recoveries of one activity to buy, and sends the purchase.
 * Taking up a recovery sets its name and unit price, and every change of the count goes through
 * choose, which keeps the number, the total and the rewards in step. The count stays between 1 and
 * what is left. If the level or the list changes while the dialog is open, it takes up the new
 * terms or closes.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ConditionUtils } from '../../core/helpers/ConditionUtils';
import { dialogs } from '../../kit/display/DialogManager';
import { box, button, dialog, image, label } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { mainButton, mostButton, sideButton } from '../../ui/widgets/controls';
import { price } from '../../ui/widgets/Price';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { Recovery } from './Recovery';

const SHADE = 0.8;
const { top, side, bottom } = dialogInset;
const WIDTH = 520;
const key = { y: 216, width: gap.thumb, height: gap.thumb } as const;

const ResourceTipsUI = dialog(
  'ui.modules.Daily.ResourceTipsUI',
  box({ width: WIDTH, height: 420 }, [
    dialogFrame('Daily/recoveryTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 270 }),
    label({ name: 'lb_task', ...text.heading, x: 56, y: 76 }),
    label({ ...text.caption, text: '可找回次数：', x: 330, y: 80 }),
    label({ name: 'lb_tasknum', ...text.value, x: 450, y: 80 }),
    rewardRow({ name: 'list_reward', y: 118, width: WIDTH, names: true }),
    image({ skin: 'Common/input.png', x: 182, y: 220, width: 96, height: 36 }),
    label({ name: 'lb_num', ...text.value, x: 182, y: 229, width: 96, align: 'center' }),
    button({ name: 'btn_less', skin: 'Common/btn_less.png', x: 148, ...key }),
    button({ name: 'btn_add', skin: 'Common/btn_more.png', x: 268, ...key }),
    mostButton({ name: 'btn_max', x: 313, y: 218 }),
    price({ name: 'lb_price1', caption: '单价：', x: 70, y: 278 }),
    price({ name: 'lb_money', caption: '总价：', x: 290, y: 278 }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 76, bottom }),
    mainButton({ name: 'btn_sure', label: '找 回', right: 76, bottom }),
  ]),
);

/** Asks how many recoveries of an activity to buy. */
export class ResourceTipsMediator extends UIBase<InstanceType<typeof ResourceTipsUI>, Recovery> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Daily.atlas`];
  private _recovery!: Recovery;
  private _count = 1;

  override get mdrName() {
    return 'ResourceTipsMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ResourceTipsUI());
    this.mobileScaleShow(ui);
    ui.btn_add.on('click', this, this.add);
    // Stops at 1: from 1, the larger of 0 and 1 is 1 again.
    ui.btn_less.on('click', this, () => this.choose(Math.max(this._count - 1, 1)));
    // Takes all that is left without asking whether he can pay; that is checked when he buys.
    ui.btn_max.on('click', this, () => this.choose(this.most));
    ui.btn_sure.on('click', this, this.buy);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    // Another level pays more, and costs more; another day has other things on offer.
    this.subscribe(EventEnum.UPDATE_LV, this.follow);
    this.subscribe(EventEnum.RESOURCE_RECOVERY, this.follow);
  }

  private follow() {
    // Compares the resource, not the recovery: the model builds new recoveries at each read but
    // keeps its resources.
    const now = Global.model.recovery.offers.find(({ resource }) => resource === this._recovery.resource);
    // A count of 3 becomes 2 when only 2 are left. If none is left, or the activity is no longer
    // listed, the dialog closes.
    if (now?.left) this.offer(now, Math.min(this._count, now.left));
    else this.hide();
  }

  protected override opened(recovery: Recovery) {
    // Set at each opening, as the dialog manager is shared.
    dialogs.maskAlpha = SHADE;
    this.offer(recovery, 1);
  }

  private offer(recovery: Recovery, count: number) {
    const ui = this._view;
    // Has to come first, because the most he can buy and the totals are read from it.
    this._recovery = recovery;
    ui.lb_task.text = recovery.resource.name;
    ui.lb_tasknum.text = this.most;
    ui.lb_price1.show(recovery.costKind, recovery.price);
    this.choose(count);
  }

  /**
   * At least 1, so that the count never falls to 0.
   */
  private get most() {
    return this._recovery.left || 1;
  }

  /**
   * Everything is worked out from one recovery: at a price of 20, a count of 3 shows a total of 60
   * and the rewards for 3. The reward list filled here is also what the purchase measures the bag
   * against.
   */
  private choose(count: number) {
    const { costKind, price, rewardKinds, rewardParams } = this._recovery;
    this._count = count;
    this._view.lb_num.text = count;
    this._view.lb_money.show(costKind, price * count);
    this._view.list_reward.show(rewardKinds, rewardParams, count);
  }

  /** Tells what is missing. */
  private canPay(count: number) {
    return ConditionUtils.checkCondition(this._recovery.costKind, this._recovery.price * count);
  }

  private add() {
    // The limit is tested before the money, so at the limit nothing is said about payment. With 2
    // chosen of 5, he must be able to pay for 3.
    if (this._count < this.most && this.canPay(this._count + 1)) this.choose(this._count + 1);
  }

  private buy() {
    const { props, recoveryProxy } = Global.model;
    // Asked again here, since neither the first count nor the most has been checked against what
    // he owns.
    if (!this.canPay(this._count)) return;
    // Read before hiding, as the items belong to the dialog's own list.
    const gains = this._view.list_reward.items;
    this.hide();
    // The dialog is closed by now either way, but the request goes out only if the gains fit in
    // the bag.
    if (props.checkBagCellNum(gains)) recoveryProxy.resourcerecovery(this._recovery.resource, this._count);
  }
}
