/*
 * Draws one gift pack at a time from two tables: the page number finds a base row, whose `buyID`
 * finds the pack with its goods, price state and pet. Menu clicks, the opening and the update
 * event all go through `showPage`, which keeps the page in `_curPage` so that an event redraws
 * what is in view. What is owned or useless is read afresh from the user model at each drawing.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { NOT_NEEDED } from '../../ui/widgets/GoodsCell';
import { SkillsGiftBagUI } from './SkillsGiftBagUI';

/** The buttons of the menu: the pack that each stands for, the page that it opens, and that page's `sysSort`. */
const menu = [
  { button: 'btnLeft', stamp: 'img_has01', pack: 1, page: 1, place: 1 },
  { button: 'btnMiddle', stamp: 'img_has02', pack: 2, page: 3, place: 2 },
  { button: 'btnMiddle2', stamp: 'img_has03', pack: 6, page: 5, place: 4 },
  { button: 'btnRight', stamp: 'img_has04', pack: 3, page: 6, place: 3 },
] as const;

/**
 * Both lists hold strings and `includes` compares strictly, so a number must be converted first.
 */
const owns = (pack: number) => Global.model.user.skillGiftBagKeys.includes(String(pack));

const isUseless = (pack: number | string) => Global.model.user.uselessGiftBags.includes(String(pack));

/** The packs of pet skills, each bought once with a top-up. */
export class SkillsGiftBagMediator extends UIBase<InstanceType<typeof SkillsGiftBagUI>> {
  override get mdrName() {
    return 'SkillsGiftBagMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new SkillsGiftBagUI());
    // The goods are read when the check runs, so it concerns the page then in view.
    ui.btn_buy.isAllowed = () => Global.model.props.checkBagCellNum(ui.list_icon.items);
    for (const { button, page } of menu) ui[button].on('click', this, () => this.showPage(page));
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_SKILL_GIFTBAG_ICON, () => this.showPage(this._curPage));
  }

  protected override opened() {
    this.showPage(1);
    // What he can use changes with what he raises.
    Global.model.userProxy.sendSkillGiftBagInfo();
  }

  private showPage(page: number) {
    const ui = this._view;
    const { openActivity, pet, tabBase, user } = Global.model;
    const row = tabBase.tbPetSkillsGiftBagBaseData[(this._curPage = page)];
    const pack = tabBase.tbPetSkillsGiftBagBuyData[row?.buyID];
    // A page without a row, or a row without a pack, leaves the former drawing as it was, though
    // `_curPage` has already moved.
    if (!pack) return;
    for (const one of menu) {
      ui[one.stamp].visible = owns(one.pack);
      ui[one.button].selected = one.place === row.sysSort;
      UIHelper.showBtnRedPoint(ui[one.button], !owns(one.pack) && !isUseless(one.pack));
    }
    if (!row.sysSort) ui.boxMenu.visible = false;
    ui.lb_text.text = row.buyInfo;
    ui.list_icon.showItems(pack.addValue);
    ui.btn_buy.show(user.topUpVoDic[`${openActivity.e_SkillsGiftBagBuy}-${pack.id}`]?.index ?? 0, '购买');
    // A useless pack keeps its button in view but closed; only owning the pack hides the button.
    if (isUseless(pack.id)) ui.btn_buy.close(NOT_NEEDED);
    ui.buyOver.visible = owns(pack.id);
    ui.btn_buy.visible = !ui.buyOver.visible;
    const role = pet.petList.get(pack.petId)?.baseData.act;
    ui.box_player.show(role ? { role } : undefined);
  }
}
