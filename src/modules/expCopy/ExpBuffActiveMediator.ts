/*
 * Opens a window that lists three bonuses and leads to the source of each. A buff or privilege
 * event runs the same filling as the opening does, so the list follows a purchase while the window
 * stands open.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import type { ShownBonus } from './ExpBonusRow';
import { ExpBuffActiveUI } from './ExpBuffActiveUI';

/** The three sources of more experience; those that are missing stand first. */
export class ExpBuffActiveMediator extends UIBase<InstanceType<typeof ExpBuffActiveUI>> {
  override get mdrName() {
    return 'ExpBuffActiveMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ExpBuffActiveUI());
    this.mobileScaleShow(ui);
    // The link is followed first, then this window makes way for what it opens.
    const go = (link: number) => {
      Global.model.assist.toLink(link);
      this.hide();
    };
    ui.list_bonus.renderHandler = (row) => (row.onGo = go);
    new CloseHandle(this, ui.btn_back);
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_MY_BUFF, this.opened);
    this.subscribe(EventEnum.PRIVILEGE_INFO, this.opened);
  }

  protected override opened() {
    const { firstTopUp, goldCard, weeklyGift } = Global.model.expCopy.expBonuses;
    const rows: ShownBonus[] = [
      { bonus: firstTopUp, name: '激活首充', itemId: 'I27010006' },
      { bonus: goldCard, name: '激活王者特权', itemId: 'I27010005' },
      { bonus: weeklyGift, name: '购买每周礼包', itemId: 'I27010007' },
    ];
    // False counts as 0 and true as 1. The sort is stable: with only the first top-up active, the
    // order is gold card, weekly gift, first top-up.
    this._view.list_bonus.array = rows.sort(
      (a, b) => Number(a.bonus.isActive()) - Number(b.bonus.isActive()),
    );
  }
}
