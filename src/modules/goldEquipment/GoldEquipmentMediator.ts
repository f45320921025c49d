/*
 * Shows the player's own gold bodies and keeps the bag page beside them. Clicks on a slot or on
 * the cost row send requests through the proxy, and nothing is changed here: the proxy writes the
 * answer into the sets and its events bring the page to redraw. The bag is one view that this page
 * borrows, so it must be taken from the bag's own window before showing and given up on hiding if
 * it is still here.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Button } from '../../kit/display/Button';
import type { Label } from '../../kit/display/Label';
import { AppModule } from '../../ui/AppModule';
import { loadCode } from '../../ui/loadAtlases';
import type { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import { lentPage } from '../../ui/windows';
import { GoldBodyPage } from './GoldBodyPage';
import { GoldEquipmentProxy } from './GoldEquipmentProxy';
import type { GoldEquipmentVo } from './GoldEquipmentVo';
import { GOLD_EQUIPMENT } from './terms';

const PUT_ON = 0;
const DOT_FROM_RIGHT = 20;

/** One of the player's own gold bodies, with his figure, and the bag beside it. */
export class GoldEquipmentMediator extends GoldBodyPage {
  protected readonly isOther = false;
  /**
   * Bars a second request to put on a piece until the sets have been updated.
   */
  private readonly _answer = new AwaitedAnswer();
  private _bag: UIBase | undefined;

  override get mdrName() {
    return 'GoldEquipmentMediator';
  }

  protected get sets() {
    return Global.model.goldEquipment.goldEquipmentArr;
  }

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    for (const { slot, imgAdd } of this.slots) imgAdd.on('click', this, () => this.putOn(slot));
    // The set is looked up at the time of payment, so the request carries the type and level id
    // shown then.
    ui.cost.onPay = () =>
      this.set && GoldEquipmentProxy.instance.sendUpLevelGoldEquipment(this.set.type, this.set.id);
    ui.btn_detailed.on(
      'click',
      this,
      ({ target }) => target === ui.btn_detailed && UIManager.show(UIEnum.ATTRIBUTE),
    );
  }

  /**
   * Just the update event ends the wait for an answer; level and bag changes redraw the page but
   * leave it waiting.
   */
  protected override registerN() {
    this.subscribe(EventEnum.GOLD_EQUIPMENT_UPDATE, () => {
      this._answer.end();
      this.redraw();
    });
    this.subscribe(EventEnum.GOLD_EQUIPMENT_UPLEVEL, this.redraw);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.EQUIPMEDIATOR_SHOW_HIDE_CHAR, this.makeRoom);
  }

  protected override opened(type: number) {
    super.opened(type);
    this._view.box_player.showMe();
    // Not awaited: the gold body is drawn at once and the bag follows when its code has loaded.
    void this.showBag();
  }

  override hide() {
    // The bag's own window may have taken the view meanwhile; then it is no longer this page's to
    // hide.
    if (this._bag?.parent === this._view.box_ui) this._bag.hide();
    super.hide();
  }

  private async showBag() {
    // Later openings don't wait, so that a new connection finds the bag's selection to give back.
    const bag = (this._bag ??= await fetchBag());
    // The page may have been closed while the bag's code was loading.
    if (!bag || !this.isShow) return;
    // The bag's own window may still hold it.
    UIManager.hide(UIEnum.BAG);
    bag.show([this._view.box_ui]);
    this.makeRoom(true);
  }

  /** The bag keeps to the right edge, so its warehouse opens where the gold body stands. */
  private makeRoom(isBodyShown: boolean) {
    const { _view: ui, _bag: bag } = this;
    ui.box_body.visible = isBodyShown;
    // Keeps the bag's right edge on the page's: on a page 1000 wide, a bag of 400 starts at 600.
    // The width is read at each call, so it fits what the bag shows at that moment.
    if (bag?.isShow) ui.box_ui.x = ui.width - bag.getView().width;
  }

  protected drawType(set: GoldEquipmentVo, button: Button, label: Label) {
    button.visible = set.isShow;
    button.gray = !set.isOpen;
    label.text = set.openInfo;
    // The dot shows when the level can be raised or the bag holds a better piece. It sits 20 from
    // the right edge, so at 90 on a button 110 wide.
    UIHelper.showBtnRedPoint(button, set.isCanLevelUp || set.canBeFilled, button.width - DOT_FROM_RIGHT);
  }

  protected pickType(type: number) {
    const { isOpen, tipId, sysID } = this.sets[type];
    const { tips, tabBase } = Global.model;
    // A set that is still closed is not shown; the player is told the term that opens it.
    if (isOpen) UIManager.show(GOLD_EQUIPMENT, type);
    else tips.showTip(tipId, undefined, tabBase.tbSysOpenData[sysID].termValue);
  }

  private putOn(slot: number) {
    const { set } = this;
    // Asked anew at the click, since the bag may have changed after the slot was drawn.
    const best = set?.betterFor(slot);
    if (!set || !best || this._answer.isWaiting) return;
    this._answer.begin();
    GoldEquipmentProxy.instance.sendUpDateGoldEquipment(PUT_ON, set.type, slot, best.realId);
  }
}

/**
 * Gives undefined when no bag page is lent or its code doesn't load. The caller then keeps no bag,
 * so the next opening tries again.
 */
async function fetchBag(): Promise<UIBase | undefined> {
  const load = lentPage('BagMediator');
  const type = load && (await loadCode(load, 'the bag page'));
  return type && AppModule.getInstance().viewOf(type);
}
