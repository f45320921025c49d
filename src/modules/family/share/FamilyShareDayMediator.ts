/*
 * Shows the day's share value and the rewards for it. Opening only sends the request; the page is
 * filled from the model when the reward event arrives.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { UIBase } from '../../../ui/UIBase';
import { FamilySharedEveryDayUI } from './FamilySharedEveryDayUI';

export class FamilyShareDayMediator extends UIBase<InstanceType<typeof FamilySharedEveryDayUI>> {
  override get mdrName() {
    return 'FamilyShareDayMediator';
  }

  protected override initMdr() {
    this._view = new FamilySharedEveryDayUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_SHARE_REWARD, () => {
      this._view.shareNumTxt.value = Global.model.family.curfamilyShareValue;
      // Each row reads the share value from the model itself when it gets its data.
      this._view.list.array = Global.model.family.familyShareArr;
    });
  }

  protected override opened() {
    this.inquire(() => Global.model.familyProxy.send910());
  }
}
