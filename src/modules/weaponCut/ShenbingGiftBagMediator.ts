/*
 * Shows the paid pack of the weapon with its figure, text and goods. `initMdr` builds the view,
 * and `opened` fills it. `opened` also listens to UPDATE_SKILL_GIFTBAG_ICON, so the state of the
 * payment is redrawn while the window stays open.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { paidOfferView, type PaidOfferView, showPayment } from '../../ui/activity/paidOffer';
import { GiftPack, SKILLS_GIFT_BAG_BUY } from '../../ui/activity/terms';
import { UIBase } from '../../ui/UIBase';

const ShenbingGiftBagUI = paidOfferView('ui.modules.GameActivity.ShenbingGiftBagUI', 'weaponGift');

const pack = () => Global.model.tabBase.tbPetSkillsGiftBagBuyData[GiftPack.WEAPON];

/** The gift pack of the divine weapon. */
export class ShenbingGiftBagMediator extends UIBase<PaidOfferView> {
  override get mdrName() {
    return 'ShenbingGiftBagMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ShenbingGiftBagUI());
    // The goods are read when the check runs, since the list is still empty here and is filled in
    // `opened`.
    ui.btn_buy.isAllowed = () => Global.model.props.checkBagCellNum(ui.list_award.items);
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_SKILL_GIFTBAG_ICON, this.opened);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { tabBase, user, weaponCut } = Global.model;
    const row = pack();
    // The bought packs are looked up by text, and `includes` would not match a number with it.
    const key = String(GiftPack.WEAPON);
    showPayment(ui, `${SKILLS_GIFT_BAG_BUY}-${key}`, user.skillGiftBagKeys.includes(key));
    // Comes after `showPayment`, so that for a pack without a row the closed button is the state
    // that remains.
    if (!row) return void ui.btn_buy.close('暂未开售');
    // `petId` is used here as the id of a weapon cutting step, whose picture becomes the figure.
    const model = weaponCut.WeaponCutDatas[row.petId]?.image;
    if (model) ui.figure.showRole(model);
    ui.lb_text.text = tabBase.tbPetSkillsGiftBagBaseData[GiftPack.WEAPON]?.buyInfo ?? '';
    ui.list_award.showItems(row.addValue);
  }
}
