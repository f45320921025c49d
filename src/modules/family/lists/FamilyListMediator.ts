/*
 * Runs the page that lists the server's guilds. Opening it shows the player's own guild from the
 * model at once and asks the server for the list; the answer arrives as `FAMILY_LIST` and goes
 * through `fill`. Selecting a row, by the player or by `fill`, leads to `selectHandler`, which
 * shows that guild's details.
 */
import type { FamilyInfo } from '#proto/family';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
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
      // Clearing the selection gives index -1, which finds no guild, so the details stay as they
      // were.
      if (!guild) return;
      showDetails(ui, guild);
      notice.toTop();
    };
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_LIST, this.fill);
    this.subscribe(EventEnum.FAMILY_INFO_CHANGE, this.showOwn);
    this.subscribe(EventEnum.FAMILY_MEMBER_CHANGE, this.showOwn);
  }

  protected override opened() {
    this.showOwn();
    // Old rows are cleared while the request runs, except when the page is merely filled anew.
    if (!isFilledAnew()) this._view.list_1.array = [];
    Global.model.familyProxy.send871_familyList();
  }

  private showOwn() {
    const { lb_myFmName, lb_myPresident, lb_myFmLv, lb_myFmPower, lb_myFmCount } = this._view;
    showFamilyRow(
      [lb_myFmName, lb_myPresident, lb_myFmLv, lb_myFmPower, lb_myFmCount],
      Global.model.family.myFamily,
    );
  }

  private fill() {
    const { list_1 } = this._view;
    const { familyDatas = [], myFamily } = Global.model.family;
    // Whoever has joined since tells only that the guild has one more.
    const own = familyDatas.find(({ familyId }) => familyId === myFamily?.familyId);
    // Has to come before `showOwn`, which reads the power from `myFamily`.
    if (myFamily && own) myFamily.zhandouli = own.zhandouli;
    this.showOwn();
    // Remembered by id, since a guild may stand at another index in the new list.
    const chosen = (list_1.selectedItem as FamilyInfo | undefined)?.familyId;
    // Dropping the selection first makes the index set below a change even if the guild kept its
    // place.
    list_1.selectedIndex = -1;
    list_1.array = familyDatas;
    const index = familyDatas.findIndex(({ familyId }) => familyId === chosen);
    // A guild that is gone gives -1, which becomes 0 and selects the first row; an empty list
    // stays without a selection.
    if (list_1.length) list_1.selectedIndex = Math.max(0, index);
  }
}
