/*
 * Runs the tabs of an attribute panel, with one page at a time in its content box. Subclasses
 * supply the pages and the power; selecting a tab hides the old page, puts the new one into the
 * box, shows it and updates the power. Hiding the panel hides its page too.
 */
import { EventEnum } from '../../core/EventEnum';
import { type Host, HostedView } from '../../ui/HostedView';
import type { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { PowerClip } from '../../ui/widgets/PowerClip';
import { AttributeMainUI } from './AttributeMainUI';

const tabPictures = ['jichushuxing', 'qitashuxing', 'waiguanshezhi'];

/** Somebody's power and, under tabs, the pages of his attributes. It stands in a box of another page. */
export abstract class AttributePanel extends HostedView<InstanceType<typeof AttributeMainUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Attribute.atlas`];
  /** One for each tab. */
  protected abstract readonly pages: readonly UIBase[];
  private _power!: PowerClip;
  private _curUI: UIBase | undefined;

  protected abstract get power(): number;

  override show(host?: Host) {
    // Moving to another box closes the panel first, so that its page is opened anew there.
    if (this.parent !== host?.[0]) this.hide();
    super.show(host);
  }

  protected override initMdr() {
    const { list_select: tabs, box_power } = (this._view = new AttributeMainUI());
    this._power = new PowerClip(box_power);
    tabs.renderHandler = (cell, index) => {
      cell.img_name.skin = `Attribute/${tabPictures[index]}.png`;
      cell.btn_select.selected = index === tabs.selectedIndex;
    };
    tabs.selectHandler = (index) => this.tabHandler(index);
    // One page gives one tab, three give three. The pages are fields of the subclass, so this must
    // run after construction.
    tabs.array = tabPictures.slice(0, this.pages.length);
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_POWER, this.updatePower);
  }

  protected override opened() {
    const { list_select: tabs, image_bgpower: ground } = this._view;
    this.playEffect(ground, 'CombatInUi', ground.width / 2, ground.height / 2, { scaleX: 0.65 });
    // Selecting the index that is already selected is not relied on to call the handler. Closed on
    // tab 2, the panel gets there by the assignment; closed on tab 0, by the direct call.
    if (tabs.selectedIndex === 0) this.tabHandler(0);
    else tabs.selectedIndex = 0;
  }

  tabHandler(index: number) {
    // A negative index means that no tab is selected.
    if (index < 0) return;
    this._curUI?.hide();
    this._curUI = this.pages[index];
    this._curUI.parent = this._view.box_content;
    this._curUI.show();
    this.updatePower();
  }

  private updatePower() {
    this._power.value = this.power;
  }

  override hide() {
    this._curUI?.hide();
    // A second call then finds no page left to hide.
    this._curUI = undefined;
    super.hide();
  }
}
