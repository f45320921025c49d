/*
 * Lists the guild's requests for help, with the player's help value against its maximum and a box
 * that turns the question before a fruitless help off. Opening draws what the model already holds
 * and then asks the server; three events redraw the window when news arrives. Each redraw also
 * marks the listed requests as seen and puts out the red dot.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { color, fontSize } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { FamilyHelpUI } from './FamilyHelpUI';
import { HelpTip } from './terms';

/** The guild's open requests for help against shared bosses. */
export class FamilyHelpMediator extends UIBase<InstanceType<typeof FamilyHelpUI>> {
  override get mdrName() {
    return 'FamilyHelpMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyHelpUI());
    const { tips, familyHelp } = Global.model;
    ui.sp_help.on('click', this, () => tips.showModuleFuncTip(HelpTip.RULES));
    ui.check_remind.on('click', this, () => {
      // The flag in the model is what counts: it is flipped first, and the box takes the new
      // value.
      ui.check_remind.selected = familyHelp.isSelectHelpNotip = !familyHelp.isSelectHelpNotip;
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_GetFamilyHelpInfo, this.redraw);
    this.subscribe(EventEnum.FAMILY_FamilyHelpJoinOrOutHelp, this.redraw);
    this.subscribe(EventEnum.FAMILY_UpdateFamilyHelpInfo, this.redraw);
  }

  protected override opened() {
    const { battleBossProxy, familyHelpProxy } = Global.model;
    this.redraw();
    familyHelpProxy.send941_GetFamilyHelpInfo();
    // Without these, no boss can be entered.
    battleBossProxy.getFieldBossInfo(GameEnum.BATTLE_RARE_BOSS1);
    battleBossProxy.getFieldBossInfo(GameEnum.BATTLE_SHENYUAN_BOSS);
  }

  /** What it lists has been seen. */
  private redraw() {
    const ui = this._view;
    const { familyHelp } = Global.model;
    const { helpList, helpValue } = familyHelp;
    ui.list_item1.visible = helpList.length > 0;
    // A new array at each redraw, so the list does not hold the model's own.
    ui.list_item1.array = [...helpList];
    ui.img_noResource.showIf(!helpList.length);
    ui.check_remind.selected = familyHelp.isSelectHelpNotip;
    // Two pieces, since the colours differ: 30 of 100 reads 30/100.
    ui.lb_reward.html =
      StringUtils.formatHtml(String(helpValue), color.enough, fontSize.body) +
      StringUtils.formatHtml(`/${familyHelp.getHelpValueByKey('maxValue')}`, color.white, fontSize.body);
    // Kept by the asker's id, so requests of the same member share one entry.
    for (const { playerId } of helpList) familyHelp.familyHelpOldHongdian[playerId] = 1;
    HongdianManager.instance.changeHongDian(familyHelp.Family_Help_Boss, false);
  }
}
