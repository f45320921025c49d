/*
 * Compares the guild's present level with the next one and lets a member with the right to do so
 * pay for the upgrade. `opened` draws everything from the model and also runs whenever the guild's
 * info changes, so the popup stays current while it is open. The click checks the right and the
 * funds before anything is sent.
 */
import { TEXT_PEOPLE } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { standIns } from '../../../core/helpers/goods';
import { Lang } from '../../../core/Lang';
import { FamilyPopup } from '../FamilyPopup';
import { FamilyQuanxian, FamilyTip } from '../terms';
import { FamilyUpgradeUI } from './FamilyUpgradeUI';
import { convertFontImg } from './texts';

/**
 * The default turns a missing level's undefined count into 0.
 */
const people = (count = 0) => count + Lang.get(TEXT_PEOPLE);

/**
 * False without a guild or without a record for its level. Funds equal to the cost are enough: a
 * cost of 500 is met by 500, not by 499.
 */
function hasFunds(): boolean {
  const { myFamily, myLvVo } = Global.model.family;
  return !!myFamily && !!myLvVo?.canRiseWith(myFamily.familyMoney);
}

export class FamilyUpgradeMediator extends FamilyPopup<InstanceType<typeof FamilyUpgradeUI>> {
  override get mdrName() {
    return 'FamilyUpgradeMediator';
  }

  protected override initMdr() {
    const ui = this.use(new FamilyUpgradeUI(), (view) => [view.btn_close]);
    ui.btn_upGrade.on('click', this, this.upgrade);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_INFO_CHANGE, this.opened);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { familyLvs, myFamily, myLvVo: now } = Global.model.family;
    const lv = myFamily?.lv ?? 1;
    // Undefined at the highest level; the loop below then hides the text and numbers of the right
    // card.
    const next = familyLvs[lv + 1];
    ui.fc_lv1.value = convertFontImg(lv);
    ui.lb_count1.text = people(now?.totalNum);
    ui.lb_tangCount1.text = people(now?.tangzhuNum);
    for (const node of [ui.lb_text1, ui.lb_text2, ui.fc_lv2, ui.img_ex2, ui.lb_count2, ui.lb_tangCount2])
      node.visible = !!next;
    // At level 9 this is 10, which `convertFontImg` writes as "/" alone.
    ui.fc_lv2.value = convertFontImg(lv + 1);
    ui.lb_count2.text = people(next?.totalNum);
    ui.lb_tangCount2.text = people(next?.tangzhuNum);
    // The cost stands in the record of the present level, not of the next.
    ui.price.show(standIns.familyFunds, Number(now?.needzijin ?? 0));
  }

  private upgrade() {
    const { family, familyProxy, tips } = Global.model;
    // The right is checked first, so a member without it gets that tip even when funds are short
    // too.
    if (!family.hasRight(FamilyQuanxian.UPGRADE)) return tips.showTip(FamilyTip.MAY_NOT_UPGRADE);
    if (!hasFunds()) return tips.showTip(FamilyTip.SHORT_OF_FUNDS);
    familyProxy.send880_familyUpgrade();
    this.hide();
  }
}
