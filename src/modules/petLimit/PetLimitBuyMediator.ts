/*
 * Sells the lease of a pet that is always the same, so its figure is set once, while awards and
 * payment state are redrawn with each update of the activity. Buying requires an active pet.
 */
import { Global } from '../../core/Global';
import { paidOfferView, showPayment } from '../../ui/activity/paidOffer';
import { MainId } from '../../ui/activity/terms';
import { LeasePage } from './LeasePage';
import { LEASED_PET, PET_LEASE_KEY } from './terms';

const TIP_NO_PET = 733;

const NewActivityPetLeaseUI = paidOfferView(
  'ui.modules.GameActivity.NewActivityPetLeaseUI',
  'petLease',
  'dance',
);

/** Leases the dancing pet. */
export class PetLimitBuyMediator extends LeasePage {
  override get mdrName() {
    return 'PetLimitBuyMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new NewActivityPetLeaseUI());
    ui.figure.showRole(LEASED_PET);
    // Without an active pet the purchase stops with a tip; otherwise the room in the bag for the
    // listed awards decides.
    ui.btn_buy.isAllowed = () => {
      const { pet, tips, props } = Global.model;
      if (pet.checkHasActivePet()) return props.checkBagCellNum(ui.list_award.items);
      tips.showTip(TIP_NO_PET);
      return false;
    };
  }

  protected override initData() {
    this.turnTo(MainId.PET_LEASE);
  }

  protected onUpDateInfo() {
    this._view.list_award.showItems(this.firstSub?.subData.clientParam ?? '');
    // Counts as bought once the panel's `count` is above 0, the same test as `hasPetLease` in the
    // model.
    showPayment(this._view, PET_LEASE_KEY, this._panelVo.count > 0);
  }
}
