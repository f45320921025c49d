/*
 * Fills the display page with its rows in one list; SetPage decides when, and handles the buttons
 * at the foot.
 */
import { Global } from '../../../core/Global';
import { DisplaySetUI } from './DisplaySetUI';
import { SetPage } from './SetPage';

export class DisplaySetMediator extends SetPage<InstanceType<typeof DisplaySetUI>> {
  override get mdrName() {
    return 'DisplaySetMediator';
  }

  protected makeView() {
    return new DisplaySetUI();
  }

  updateView() {
    this._view.list_set.array = Global.model.settings.getDisplaySetData();
  }
}
