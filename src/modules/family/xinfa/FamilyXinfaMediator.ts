/*
 * Shows the player's current skill level beside the next one and lets him buy the step with his
 * guild money. Opening asks the server for the level; its answer and a change of the role's level
 * both lead to `fill`, which redraws the page from the model. A click sends the upgrade, or offers
 * a quick purchase when money is short. Nothing is raised locally: the page changes only when
 * `fill` runs again.
 */
import { ColorUtils } from '../../../core/ColorUtils';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { checkIsEnough } from '../../../core/helpers/requirements';
import { powerOf } from '../../../core/tables/derived';
import { UIBase } from '../../../ui/UIBase';
import { setInviting } from '../../../ui/widgets/setInviting';
import type { FamilyXinfaVo } from '../tables';
import { FamilyXinfaUI } from './FamilyXinfaUI';

const BURST = 'shengjie';

/**
 * The row at a distance from the current level, with the level used as index into the table. It is
 * undefined while the level is unknown and beyond the last row, which is how `fill` notices the
 * highest level.
 */
function rowAt(offset: number): FamilyXinfaVo | undefined {
  const { familyXinfas, xinfaLevel } = Global.model.family;
  return xinfaLevel === undefined ? undefined : familyXinfas[xinfaLevel + offset];
}

const money = () => Global.model.family.personalFamilyMoney ?? 0;

/** A member's own skill, raised with his guild money. */
export class FamilyXinfaMediator extends UIBase<InstanceType<typeof FamilyXinfaUI>> {
  /** The level that was drawn last since the page opened. */
  private _shown = Infinity;

  override get mdrName() {
    return 'FamilyXinfaMediator';
  }

  protected override initMdr() {
    this._view = new FamilyXinfaUI();
    this._view.btn_upgrade.on('click', this, this.upgrade);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_XINFA_INFO, this.fill);
    this.subscribe(EventEnum.UPDATE_LV, this.fill);
  }

  /**
   * Hides the parts whose state depends on the server's answer, so that nothing from an earlier
   * visit shows meanwhile. They must be hidden before the request, as `fill` decides on them
   * again.
   */
  protected override opened() {
    const { box_limitLv, box_upgrade, box_power2, img_max2 } = this._view;
    box_limitLv.visible = box_upgrade.visible = box_power2.visible = img_max2.visible = false;
    this._shown = Infinity;
    Global.model.familyProxy.send980_familyXinfaInfo();
  }

  private fill() {
    const { _view: ui } = this;
    const [row, next] = [rowAt(0), rowAt(1)];
    if (!row) return;
    // Plays the burst only on a rise seen while the page is open. The first fill compares with
    // Infinity and stays quiet; after drawing 4, a row 5 plays it, while a redraw of 4 does not.
    if (row.id > this._shown)
      this.playEffect(ui.box_stage, BURST, ui.box_stage.width / 2, ui.box_stage.height / 2, { loop: false });
    ui.fc_lv.value = this._shown = row.id;
    ui.fc_power1.value = powerOf(row.propertys);
    ui.list_attribute.show(row.propertys, next?.propertys);
    ui.box_power2.visible = !!next;
    ui.img_max2.visible = !next;
    if (next) ui.fc_power2.value = powerOf(next.propertys);

    const isAllowed = checkIsEnough(row.conditionType, row.conditionPars);
    // At most one of the two boxes shows. Without a next row both stay hidden, and the mark for
    // the highest level stands in their place.
    ui.box_upgrade.visible = !!next && isAllowed;
    ui.box_limitLv.visible = !!next && !isAllowed;
    ui.lb_money1.text = String(money());
    // Having exactly the cost counts as enough, here as in the button's invitation and in
    // `upgrade`. The three comparisons have to agree.
    ui.lb_money1.color = row.cost > money() ? ColorUtils.redStr : ColorUtils.greenStr;
    ui.lb_money2.text = `/${row.cost}`;
    setInviting(ui.btn_upgrade, ui.box_upgrade.visible && row.cost <= money());
    ui.lb_limitLv.text = `继续参悟需要角色${Global.model.user.getRoleLvStrByLv(Number(row.conditionPars[0]))}`;
  }

  private upgrade() {
    const { family, familyProxy, tips } = Global.model;
    // With a cost of 500 and 320 in hand, 180 are missing and the tip offers just that amount.
    // Zero or less means that he can pay, so the request goes out.
    const missing = (rowAt(0)?.cost ?? 0) - money();
    if (missing > 0) tips.showFastBuy(family.familyConfig.xinfaConsume, 0, missing);
    else familyProxy.send981_familyXinfaUpgrade();
  }
}
