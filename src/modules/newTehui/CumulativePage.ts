/*
 * Holds what the recharge and consumption pages have in common: the view, the sorted list and the
 * sum beneath it, which each subclass words for itself.
 */
import { type ActivityChoice, ActivityPage } from '../../ui/activity/ActivityPage';
import { CumulativeConsumeUI } from './layouts';

/** Targets of a sum, the claimable ones first. */
export abstract class CumulativePage extends ActivityPage<InstanceType<typeof CumulativeConsumeUI>> {
  protected override readonly hearsOnlyOwn = true;

  protected abstract get total(): string;

  protected override initMdr() {
    this._view = new CumulativeConsumeUI();
  }

  protected override opened(choice: ActivityChoice) {
    super.opened(choice);
    this._view.list_item.scrollTo(0);
  }

  protected onUpDateInfo() {
    const { lb_num, list_item } = this._view;
    // Sorting comes first so that the list is filled in the new order.
    this._panelVo.sortSubActivity();
    lb_num.text = this.total;
    list_item.array = this.subs;
  }
}
