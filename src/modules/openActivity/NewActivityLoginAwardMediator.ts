/*
 * Gives the shared login-days page its view and name; all behaviour is inherited.
 */
import { LoginDaysPage, NewActivityLoginAwardUI } from '../../ui/activity/LoginDaysPage';

export class NewActivityLoginAwardMediator extends LoginDaysPage {
  protected readonly View = NewActivityLoginAwardUI;

  override get mdrName() {
    return 'NewActivityLoginAwardMediator';
  }
}
