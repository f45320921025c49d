/*
 * Adapts the shared page of login days: it supplies the view and decides which day is shown.
 */
import type { ActivityChoice } from '../../ui/activity/ActivityPage';
import { isClaimable } from '../../ui/activity/claims';
import { LoginDaysPage, loginDaysView } from '../../ui/activity/LoginDaysPage';

const LoginAwardUI = loginDaysView('ui.modules.HefuActivity.LoginAwardUI', 'bigImage/HefuActivity/login.jpg');

export class LoginActivityMediator extends LoginDaysPage {
  protected readonly View = LoginAwardUI;
  protected override readonly hearsOnlyOwn = true;

  override get mdrName() {
    return 'LoginActivityMediator';
  }

  protected override initData(choice: ActivityChoice) {
    // Cleared first, because dayToShow falls back on this index: a day left from an earlier
    // opening would otherwise be taken for the player's choice.
    this._view.list_activity.selectedIndex = -1;
    super.initData(choice);
  }

  /** The first day that waits; without one, the choice stays. */
  protected override get dayToShow(): number {
    // If the third day is the first claimable one, this gives 2. If none waits, a selected 4 stays
    // 4, and the cleared -1 becomes 0.
    const waiting = this.subs.findIndex(isClaimable);
    return waiting >= 0 ? waiting : Math.max(this._view.list_activity.selectedIndex, 0);
  }
}
