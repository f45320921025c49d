/*
 * Shows tiers of topping up as a row of tall cards, each with a picture, two rows of rewards, the
 * progress and a claim button. `initData` first settles which of the tab's events is shown, and
 * `onUpDateInfo` then hands that event's `subs` to the cards. Each card draws itself when its
 * `dataSource` is set.
 */
import { Global } from '../../../core/Global';
import { NumberUtils } from '../../../core/helpers/NumberUtils';
import { box, image, label, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, cardRow } from '../../../ui/activity/activityLayout';
import { type ActivityChoice, ActivityPage } from '../../../ui/activity/ActivityPage';
import { claimOf, type SubState } from '../../../ui/activity/claims';
import { progressOf, reachedColor } from '../../../ui/activity/SubRow';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { text } from '../../../ui/theme';
import { claimButton } from '../../../ui/widgets/ClaimButton';
import { rewardRow } from '../../../ui/widgets/RewardRow';

/**
 * The panel picture and both reward rows take their width from here, and the height follows the
 * body, so that a card fills it from top to bottom.
 */
const CARD = { width: 250, height: activityBody.height } as const;

const RechargeRebateItemUI = view(
  'ui.modules.OperationActivity.RechargeRebateItemUI',
  box(CARD, [
    image({ skin: 'Common/panel.png', ...CARD }),
    image({ name: 'mcImage', centerX: 0, y: 6, width: 140, height: 140 }),
    rewardRow({ name: 'list_award1', y: 148, width: CARD.width }),
    rewardRow({ name: 'list_award2', y: 218, width: CARD.width }),
    label({ name: 'lb_num', ...text.value, centerX: 0, y: 292 }),
    claimButton({ name: 'btn_get', centerX: 0, y: 322, width: 140, height: 48 }),
  ]),
);

export class OARechargeRebateRender extends RechargeRebateItemUI {
  set dataSource(sub: SubState | undefined) {
    if (!sub) return;
    const { titleIcon, awardItems } = sub.subData;
    const { count, target, isReached } = progressOf(sub);
    // Rounding down puts the odd item in the lower row: 5 items split into 2 and 3, and a single
    // item leaves the upper row empty.
    const half = Math.floor(awardItems.length / 2);
    this.mcImage.skin = `bigImage/RechargeRebate/${titleIcon}.png`;
    this.list_award1.showItems(awardItems.slice(0, half));
    this.list_award2.showItems(awardItems.slice(half));
    this.lb_num.text = `(${NumberUtils.getRmbByGold(count, false)}/${NumberUtils.getRmbByGold(target)})`;
    this.lb_num.color = reachedColor(isReached);
    this.btn_get.show(claimOf(sub));
  }
}

/**
 * In the list `activityBody` is spread after `cardRow`, so its measures win where both give the
 * same key.
 */
const RechargeRebateUI = view(
  'ui.modules.OperationActivity.RechargeRebateUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/rebate.jpg'),
    list({ name: 'list_award', cell: OARechargeRebateRender, ...cardRow, ...activityBody, spaceX: 17 }),
  ]),
);

/** Tiers of topping up. Its tab has two events: the second serves outside the dates of the first. */
export class OARechargeRebateMediator extends ActivityPage<InstanceType<typeof RechargeRebateUI>> {
  override get mdrName() {
    return 'OARechargeRebateMediator';
  }

  protected override initMdr() {
    this._view = new RechargeRebateUI();
  }

  /**
   * The base class takes the choice first, so that the turn to the second event comes on top of it
   * and is not undone.
   */
  protected override initData(choice: ActivityChoice) {
    super.initData(choice);
    const [first, second] = this._activityDatas;
    // The first event wins whenever its condition holds, even if the second is open too. A tab
    // with a single event stays on it in any case.
    if (second && !Global.model.openActivity.checkMainCondition(first)) this.turnTo(second.id);
  }

  protected onUpDateInfo() {
    this._view.list_award.array = this.subs;
  }
}
