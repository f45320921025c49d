import { AppModule } from '../../ui/AppModule';
import { UIBase } from '../../ui/UIBase';
import { FamilyBossMediator } from './boss/FamilyBossMediator';
import { FamilyActiveUI } from './FamilyActiveUI';

/** The guild window's page of activities. Only the boss has a page here: fengmo is entered at its keeper. */
export class FamilyActiveMediator extends UIBase<InstanceType<typeof FamilyActiveUI>> {
  private _curUI: UIBase | undefined;

  override get mdrName() {
    return 'FamilyActiveMediator';
  }

  protected override initMdr() {
    this._view = new FamilyActiveUI();
    this._view.tab_fmInfo.selectHandler = (index) => this.tabHandler(index);
  }

  protected override opened() {
    this._view.tab_fmInfo.selectedIndex = 0;
  }

  override hide() {
    if (this._view) this._view.tab_fmInfo.selectedIndex = -1;
    super.hide();
  }

  private tabHandler(index: number) {
    this._curUI?.hide();
    this._curUI =
      index === 0 ? AppModule.getInstance().showView(FamilyBossMediator, [this._view.box_ui]) : undefined;
  }
}
