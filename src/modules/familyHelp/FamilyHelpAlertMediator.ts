/*
 * Asks the player to confirm a help that earns him nothing more, naming the asker and the boss.
 * Opening keeps the asker's id, and only `btn_buy` sends the request to join with it; the other
 * two buttons just close. `FamilyHelpItemRender` opens it with the request as its one parameter.
 */
import type { FamilyHelpBossData } from '#proto/family';
import { Global } from '../../core/Global';
import { goodsInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UiModel } from '../../ui/UiModel';
import { FamilyHelpAlertUI } from './FamilyHelpAlertUI';
import { bossKindOf, HelpJoin } from './terms';

const TEXT_EARNS_NOTHING = 3923;

type Params = readonly [request: FamilyHelpBossData];

/** Asks before a help that earns no more contribution today. */
export class FamilyHelpAlertMediator extends UIBase<InstanceType<typeof FamilyHelpAlertUI>, Params> {
  /**
   * The title picture comes from the help window's folder, so that atlas is needed here too.
   */
  protected override _loadAssets = [`${UiModel.UI_PATH}${UIEnum.FamilyHelp}.atlas`];
  private _askerId = '';

  override get mdrName() {
    return 'FamilyHelpAlertMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyHelpAlertUI());
    this.mobileScaleShow(ui);
    for (const button of [ui.btn_close, ui.btn_cancel]) new CloseHandle(this, button);
    ui.btn_buy.on('click', this, () => {
      this.hide();
      Global.model.familyHelpProxy.send946_FamilyHelpJoinOrOutHelp(HelpJoin.JOIN, this._askerId);
    });
  }

  protected override opened([{ playerId, name, bossId }]: Params) {
    const { battleBoss, familyHelp } = Global.model;
    const boss = battleBoss.getFieldBossVoById(bossId);
    // An unknown boss counts as nothing left, and its name stays blank.
    const left = boss ? familyHelp.getHelpLeftValue(bossKindOf(boss)) : 0;
    this._askerId = playerId;
    this._view.html_desc.html = Lang.getSafe(TEXT_EARNS_NOTHING, name, boss?.bossName ?? '');
    // An overdrawn remainder of -20 is shown as 0.
    this._view.list_prop.dataSource = goodsInfo({ of: 'familyMoney', count: Math.max(left, 0) });
  }
}
