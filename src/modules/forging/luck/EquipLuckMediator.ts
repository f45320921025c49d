import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { UIBase } from '../../../ui/UIBase';
import type { Place } from '../SlotChooser';
import { firstWorn, ownRebirths, rebirthLevels, wornAt, wornSlots } from '../worn';
import { canRaiseLuck, findLuckDot, luckOf, luckPower, luckRow, luckSlots } from './luckRules';
import { LuckyUI } from './LuckyUI';

const TEXT_LUCK = 16_100;

/** Raises the luck of a slot. Until a step is made, the chosen slot stays from level to level and from visit to visit. */
export class EquipLuckMediator extends UIBase<InstanceType<typeof LuckyUI>> {
  private _slots: readonly number[] = [];
  private _selected: Place = { rebirths: 0, slot: 0 };
  private _keepsSlot = false;
  /** Only the connection is new, not the visit. */
  private _keepsPlace = false;

  override get mdrName() {
    return 'EquipLuckMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LuckyUI());
    ui.chooser.onRebirths = (rebirths) => this.chooseRebirths(rebirths);
    ui.chooser.onSlot = (slot) => this.choose({ ...this._selected, slot });
    ui.box_cuilian.onPay = () => this.raise();
    ui.box_opt.visible = false;
  }

  protected override registerN() {
    this.subscribe(EventEnum.LUCK_INIT, this.onLuckInitRspd);
    this.subscribe(EventEnum.LUCK_RESULT, this.onLuckResultRspd);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.redraw);
  }

  protected override opened() {
    this._slots = luckSlots();
    this._keepsPlace = isFilledAnew() && !!this._selected.slot;
    this.redraw();
    Global.model.equipStrengThenProxy.send1244_LuckInfo();
  }

  private onLuckInitRspd() {
    if (this._keepsPlace) return this.redraw();
    const latestWorn = rebirthLevels().findLast((rebirths) => wornSlots(rebirths, this._slots).length);
    this.chooseRebirths(findLuckDot(this._slots)?.rebirths ?? latestWorn ?? ownRebirths());
  }

  private onLuckResultRspd() {
    const red = findLuckDot(this._slots);
    if (red) this.chooseRebirths(red.rebirths);
    else this.choose(this._selected);
  }

  private chooseRebirths(rebirths: number) {
    const red = findLuckDot(this._slots);
    const suggested = red?.rebirths === rebirths ? red.slot : firstWorn(rebirths, this._slots);
    this.choose({ rebirths, slot: this._keepsSlot ? this._selected.slot : suggested });
  }

  private choose(place: Place) {
    this._selected = place;
    this._keepsSlot = true;
    this.redraw();
  }

  private raise() {
    const { _selected: place } = this;
    if (!canRaiseLuck(place, true)) return;
    this._keepsSlot = false;
    Global.model.equipStrengThenProxy.send1245_LuckUp(place.rebirths, place.slot);
  }

  private redraw() {
    const { _slots: slots, _selected: selected } = this;
    const { rebirths } = selected;
    this._view.chooser.show({
      slots,
      selected,
      red: findLuckDot(slots),
      marks: (slot) => ({ isLucky: !!wornAt(rebirths, slot) && luckOf({ rebirths, slot }) > 0 }),
    });
    this._view.fc_1.value = luckPower(rebirths, slots);
    if (selected.slot) this.drawDetails();
  }

  private drawDetails() {
    const { _view: ui, _selected: place } = this;
    const piece = wornAt(place.rebirths, place.slot);
    const lv = luckOf(place);
    const next = luckRow(place, lv + 1);
    const attributes = (piece && luckRow(place, lv || 1)?.mergePropertys0) ?? [];
    // They come into colour with the last level.
    ui.list_attribute.array = attributes.map((attribute) => [attribute, !!next]);
    ui.box_noequip.showIf(!piece);
    ui.box_opt.visible = !!piece;
    if (!piece) return;
    ui.box_selectitem.showWorn(piece);
    ui.lb_luck.text = Lang.get(TEXT_LUCK, lv);
    ui.sp_max.visible = !next;
    ui.box_cuilian.visible = !!next;
    if (!next) return;
    ui.box_cuilian.show(next.parameterStr, next.materialsPar);
    // What is short is told by a tip; its cell leads to more of it.
    ui.box_cuilian.isAllowed = canRaiseLuck(place);
  }
}
