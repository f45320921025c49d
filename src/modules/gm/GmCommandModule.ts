import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { GmCommandUI } from './GmCommandUI';

/** The developers' commands. Anybody can open it: they are chat texts, and the server decides whom it obeys. */
export class GmCommandModule extends UIBase<InstanceType<typeof GmCommandUI>> {
  protected override initMdr() {
    this._view = new GmCommandUI();
    this._view.list1.selectHandler = (index) => this.showGroup(index);
  }

  protected override opened() {
    const { list1 } = this._view;
    list1.array = Global.model.user.gmCommandMainTypeList;
    if (list1.selectedIndex === 0) this.showGroup(0);
    else list1.selectedIndex = 0;
  }

  private showGroup(index: number) {
    const { gmCommandData, gmCommandMainTypeList } = Global.model.user;
    this._view.list2.array = gmCommandData[gmCommandMainTypeList[index]];
    this._view.list2.scrollTo(0);
  }
}
