/*
 * Shows which world boss each band of levels shares, with the player's level and present boss
 * below. It sends no request, as everything it needs is read from the model.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { UIBase } from '../../../ui/UIBase';
import { FamilyTip } from '../terms';
import { FamilySharedRulesUI } from './FamilySharedRulesUI';
import { TEXT_AND_BELOW } from './FamilyShareRuleRender';

export class FamilyShareRuleMediator extends UIBase<InstanceType<typeof FamilySharedRulesUI>> {
  override get mdrName() {
    return 'FamilyShareRuleMediator';
  }

  protected override initMdr() {
    this._view = new FamilySharedRulesUI();
    new HelpNotesHandle(this._view.tips, FamilyTip.SHARE_RULES);
  }

  protected override registerN() {
    // A new level can move the player into another band, so the rows are handed over again to
    // renew their highlight.
    this.subscribe(EventEnum.UPDATE_LV, this.opened);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { family, user } = Global.model;
    ui.list.array = Object.values(family.familyShareRule);
    ui.curLv.text = user.roleLvStr;
    // Without a boss only the suffix is shown.
    ui.bossName.text = (family.curFamilyShareBossName ?? '') + Lang.get(TEXT_AND_BELOW);
  }
}
