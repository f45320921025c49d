/*
 * Defines two login pages on the shared `LoginDaysPage`. They differ in view and name, and the
 * second also takes its banner from its data.
 */
import { LoginDaysPage, loginDaysView, NewActivityLoginAwardUI } from '../../ui/activity/LoginDaysPage';

const LoginAwardUI = loginDaysView(
  'ui.modules.OperationActivity.LoginAwardUI',
  'bigImage/OperationActivity/login.jpg',
);

export class OALoginRewardMediator extends LoginDaysPage {
  protected readonly View = LoginAwardUI;

  override get mdrName() {
    return 'OALoginRewardMediator';
  }
}

/** Its first day names its banner. */
export class OASevenDaysLoginMediator extends LoginDaysPage {
  protected readonly View = NewActivityLoginAwardUI;

  override get mdrName() {
    return 'OASevenDaysLoginMediator';
  }

  protected override onUpDateInfo() {
    const picture = this.firstSub?.subData.titleIcon;
    // Without a first day or a picture name, the banner keeps the skin it has.
    if (picture) this._view.img_bg.skin = `bigImage/GameActivity/${picture}.jpg`;
    super.onUpDateInfo();
  }
}
