/*
 * Sells a gift that requires the elves to be the player's own. The base page supplies the
 * activity's data once `initData` has turned to it, and `onUpDateInfo` redraws the figure, the
 * awards and the state of payment from that.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { isClaimed } from '../../ui/activity/claims';
import { paidOfferView, showPayment } from '../../ui/activity/paidOffer';
import { MainId } from '../../ui/activity/terms';
import { LeasePage } from './LeasePage';
import { GENIUS_LEASE_KEY } from './terms';

const TIP_NO_ELVES = 488;
const FIRST_ELVES = 1;

const NewActivityPetLease1UI = paidOfferView('ui.modules.GameActivity.NewActivityPetLease1UI', 'genius');

/** The gift for who keeps the elves. */
export class LCGiftLimitBuyMediator extends LeasePage {
  override get mdrName() {
    return 'LCGiftLimitBuyMediator';
  }

  protected override initMdr() {
    this._view = new NewActivityPetLease1UI();
    const ui = this._view;
    // Ownership is checked first, so the bag is only looked at, and any tip of its own only shown,
    // once the elves are there.
    ui.btn_buy.isAllowed = () => this.hasElves() && Global.model.props.checkBagCellNum(ui.list_award.items);
  }

  protected override initData() {
    this.turnTo(MainId.GENIUS_LEASE);
  }

  protected onUpDateInfo() {
    const { _view: ui, firstSub: gift } = this;
    const elves = Global.model.tabBase.tbElvesBaseData[FIRST_ELVES];
    if (elves) ui.figure.showRole(elves.act);
    ui.list_award.showItems(gift?.subData.awardPar ?? '');
    showPayment(ui, GENIUS_LEASE_KEY, isClaimed(gift));
  }

  private hasElves(): boolean {
    const { pet, systemPrem, tips, assist } = Global.model;
    // Not those on trial.
    if (systemPrem.checkSysOpen(GameEnum.ID_ELVES) && !pet.ElvesTrialTime) return true;
    // The refusal doesn't wait for the answer: false is returned at once, and a later yes merely
    // leads to the gift's link, or to 0 if no gift is loaded.
    tips.showTip(TIP_NO_ELVES, (yes) => yes && assist.toLink(this.firstSub?.subData.linkID ?? 0));
    return false;
  }
}
