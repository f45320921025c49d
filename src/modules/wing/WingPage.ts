/*
 * Draws a wing record into the view that initMdr builds. One method fills power, attribute lines
 * and stars from the level reached, the other the grade digits, figure and name picture from the
 * previewed level. The record comes in as an argument, so the same drawing serves either player.
 */
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { levelLines } from './levelLines';
import { lookOfGrade, pillBonus } from './terms';
import { WingUI } from './WingUI';
import type { WingUIVo } from './WingUIVo';

/** What the own wing's page and another player's both show. */
export abstract class WingPage extends UIBase<InstanceType<typeof WingUI>> {
  protected override initMdr() {
    this._view = new WingUI();
  }

  /** Power, attributes and the pills' bonus. */
  protected upDate({ baseData, nextData }: WingUIVo, isOther: boolean) {
    if (!baseData) return;
    const { wing } = Global.model;
    const ui = this._view;
    const bonus = { list: pillBonus(baseData, wing.ofPills(isOther)), sign: isOther ? '' : '+' };
    ui.power.value = wing.upDataPower(isOther) ?? 0;
    ui.attributes.showLines(levelLines(baseData, nextData, bonus), !nextData);
    // Without a next level there is no star left to gain, so lb_full shows instead.
    ui.box_stars.visible = !!nextData;
    ui.lb_full.visible = !nextData;
  }

  /** Of the previewed grade. */
  protected onUpDateAvatar({ baseData, curSelData }: WingUIVo) {
    if (!baseData || !curSelData) return;
    const ui = this._view;
    ui.fc_2.value = curSelData.grade;
    ui.figure.showRole(lookOfGrade(curSelData.grade));
    // Grade 3 gives A_10003.png and grade 12 gives A_10012.png.
    ui.img_name.skin = `${Global.uiModulesPath}wing/A_100${String(curSelData.grade).padStart(2, '0')}.png`;
  }
}
