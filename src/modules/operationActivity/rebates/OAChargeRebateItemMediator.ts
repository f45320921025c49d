/*
 * Shows a poster page for a reward that can pile up, with one button that either claims what waits
 * or leads to topping up. `onUpDateInfo` draws the count, the total and the button from the first
 * sub-activity. `pressed` reads that sub-activity afresh on each click, so both must split on the
 * same test, a `rewardCount` above 0.
 */
import { Global } from '../../../core/Global';
import { NumberUtils } from '../../../core/helpers/NumberUtils';
import { Lang } from '../../../core/Lang';
import { box, embed, label, view } from '../../../kit/display/layout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { posterButton, posterHead } from '../../../ui/activity/posterLayout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { setInviting } from '../../../ui/widgets/setInviting';

const TEXT_CLAIM = 1049;
const TEXT_TOP_UP = 3420;

const ChargeRebateUI = view(
  'ui.modules.OperationActivity.ChargeRebateUI',
  box(pageSize, [
    ...posterHead('bigImage/OperationActivity/rebateItem.jpg'),
    embed(Showpiece, { name: 'box_icon', x: 540, y: 392 }),
    label({ name: 'lb_money', ...text.body, x: 710, y: 392 }),
    label({ ...text.body, text: '可领取：', x: 710, y: 440 }),
    label({ name: 'lb_key', ...text.title, x: 788, y: 433 }),
    mainButton({ name: 'btn_go', singleClick: true, ...posterButton }),
  ]),
);

/** Every so much that is topped up earns one item; `rewardCount` of them wait. */
export class OAChargeRebateItemMediator extends ActivityPage<InstanceType<typeof ChargeRebateUI>> {
  override get mdrName() {
    return 'OAChargeRebateItemMediator';
  }

  protected override initMdr() {
    this._view = new ChargeRebateUI();
    this._view.btn_go.on('click', this, this.pressed);
  }

  protected onUpDateInfo() {
    const { _view: ui, firstSub: sub } = this;
    // Without a sub-activity nothing waits, which gives the top-up label, the yellow skin and no
    // invitation.
    const waiting = sub?.rewardCount ?? 0;
    ui.box_icon.show(sub?.subData.awardItems[0]?.id ?? '');
    ui.lb_key.text = `×${waiting}`;
    ui.lb_money.text = `已充值：${NumberUtils.getRmbByGold(this._panelVo.totalRecharge ?? 0)}`;
    ui.btn_go.label = Lang.get(waiting > 0 ? TEXT_CLAIM : TEXT_TOP_UP);
    ui.btn_go.skin = waiting > 0 ? 'Common/btn_red.png' : 'Common/btn_yellow.png';
    setInviting(ui.btn_go, waiting > 0);
  }

  private pressed() {
    const { props, assist, openActivityProxy } = Global.model;
    if (!this.firstSub) return;
    const { rewardCount, subid, subData } = this.firstSub;
    // The return also keeps a claim for zero items from going out.
    if (rewardCount <= 0) return void assist.toLink(subData.linkID);
    // One press claims all that wait: an item with a count of 2 and 3 rewards waiting gives 6. New
    // objects are built, so the counts in the shared `awardItems` stay as they are for the next
    // claim.
    const gains = subData.awardItems.map(({ id, bind, count }) => ({ id, bind, count: count * rewardCount }));
    openActivityProxy.rewardActivity(subData.mainId, subid, props.cellsFor(gains));
  }
}
