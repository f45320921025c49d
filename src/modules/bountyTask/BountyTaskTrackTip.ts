/*
 * Shows a single bounty and the day's count in a small dialog, and draws both anew when a bounty
 * answer comes in or the player's level changes.
 */
import { EventEnum } from '../../core/EventEnum';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { bountyBoard, entriesOf } from './boards';
import { BountyTaskTrackUI } from './BountyTaskUI';

/** The current bounty; without one, the first that is on offer. */
export class BountyTaskTrackTip extends UIBase<InstanceType<typeof BountyTaskTrackUI>> {
  protected override initMdr() {
    const ui = (this._view = new BountyTaskTrackUI());
    new CloseHandle(this, ui.btn_close);
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    this.subscribe(EventEnum.BOUNTY_TASK, this.opened);
    // The level decides which bounties are on offer, and so which one stands here while he holds
    // none.
    this.subscribe(EventEnum.UPDATE_LV, this.opened);
  }

  protected override opened() {
    const board = bountyBoard();
    // `entriesOf` puts the taken task in front, so the first entry is that or else the first
    // offer; with neither, the list is empty.
    this._view.tasks.show(entriesOf(board).slice(0, 1));
    this._view.lb_count.text = `今日已完成 ${board.done}/${board.limit}`;
  }
}
