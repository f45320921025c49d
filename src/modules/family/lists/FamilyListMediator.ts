import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { UIBase } from '../../../ui/UIBase';
import { ScrollLabel } from '../../../ui/widgets/ScrollLabel';
import { showDetails } from './familyDirectory';
import { showFamilyRow } from './FamilyListRender';
import { FamilyListUI } from './FamilyListUI';

/** The server's guilds beside the player's own. */
export class FamilyListMediator extends UIBase<InstanceType<typeof FamilyListUI>> {
  override get mdrName() {
    return 'FamilyListMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyListUI());
    const notice = new ScrollLabel(ui.text_notice);
    ui.list_1.selectHandler = (index) => {
      const guild = Global.model.family.familyDatas?.[index];
      if (!guild) return;
      showDetails(ui, guild);
      notice.toTop();
    };
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_LIST, this.fill);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { family, familyProxy } = Global.model;
    showFamilyRow(
      [ui.lb_myFmName, ui.lb_myPresident, ui.lb_myFmLv, ui.lb_myFmPower, ui.lb_myFmCount],
      family.myFamily,
    );
    ui.list_1.array = [];
    familyProxy.send871_familyList();
  }

  private fill() {
    const { list_1 } = this._view;
    list_1.selectedIndex = -1;
    list_1.array = Global.model.family.familyDatas;
    if (list_1.length) list_1.selectedIndex = 0;
  }
}
