/*
 * Runs the page on which the slot of a worn piece gains luck level by level. A pick in the chooser
 * goes into `_place`, and `redraw` reads the place from there to fill the chooser, the power plate
 * and the details. The cost row's button ends in `raise`, which checks the price and sends the
 * request. On LUCK_RESULT `raised` settles whose turn it is, redraws and tells the button that its
 * answer has come. `_slots` has to be filled before the first redraw, since the proposal and the
 * power work from it.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { UIBase } from '../../../ui/UIBase';
import type { RepeatingRaise } from '../../../ui/widgets/RepeatingRaise';
import { STEP_EFFECT } from '../ForgedPiece';
import type { Place } from '../SlotChooser';
import { type Target, takeTurns } from '../takeTurns';
import { firstWorn, ownRebirths, rebirthLevels, usedSlots, wornAt, wornSlots } from '../worn';
import { canRaiseLuck, findLuckDot, leastLucky, luckOf, luckPower, luckRow, luckSlots } from './luckRules';
import { LuckyUI } from './LuckyUI';

/** Raises the luck of a slot, or of one after the other while the button is held. The chosen slot stays from rebirth level to rebirth level, where it is worn. */
export class EquipLuckMediator extends UIBase<InstanceType<typeof LuckyUI>> {
  private _slots: readonly number[] = [];
  private readonly _place = this.choice<Target>(() => this.propose());
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'EquipLuckMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LuckyUI());
    ui.chooser.onRebirths = (rebirths) => this.chooseRebirths(rebirths);
    // Only a click on a slot sets `isAlone`; a change of rebirth level picks a place without it.
    ui.chooser.onSlot = (slot) => this.choose({ ...this._place.value!, slot, isAlone: true });
    // A call with `goesOn` set asks for no tip, so goods that run out in the middle of a hold are
    // not announced.
    this._raise = ui.box_cuilian.repeating((goesOn) => this.raise(!goesOn));
    ui.box_opt.visible = false;
  }

  protected override registerN() {
    this.subscribe(EventEnum.LUCK_INIT, this.redraw);
    this.subscribe(EventEnum.LUCK_RESULT, this.raised);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.redraw);
  }

  protected override opened() {
    this._slots = luckSlots();
    this.redraw();
    Global.model.equipStrengThenProxy.send1244_LuckInfo();
  }

  /**
   * A slot that is ready comes first, then the highest rebirth level with a piece in one of these
   * slots, then his own level. With pieces worn at levels 0 and 2 and none ready, it proposes
   * level 2.
   */
  private propose(): Place {
    const { _slots: slots } = this;
    const red = findLuckDot(slots);
    if (red) return red;
    const rebirths = rebirthLevels().findLast((level) => wornSlots(level, slots).length) ?? ownRebirths();
    return { rebirths, slot: firstWorn(rebirths, slots) };
  }

  private chooseRebirths(rebirths: number) {
    const { slot } = this._place.value!;
    this.choose({ rebirths, slot: wornAt(rebirths, slot) ? slot : firstWorn(rebirths, this._slots) });
  }

  private choose(place: Target) {
    this._place.pick(place);
    this.redraw();
  }

  private raise(showTip: boolean): boolean {
    const place = this._place.value!;
    if (!canRaiseLuck(place, showTip)) return false;
    Global.model.equipStrengThenProxy.send1245_LuckUp(place.rebirths, place.slot);
    return true;
  }

  private raised() {
    // The place may change here, so the redraw comes after it and shows the slot whose turn it is
    // now.
    takeTurns(this._place, this._raise, (rebirths) => leastLucky(rebirths, this._slots));
    this.redraw();
    const { box_selectitem: piece } = this._view;
    this.playEffect(piece, STEP_EFFECT, ...piece.heart, { loop: false });
    // Comes after `takeTurns`, so that a further raise reads the place already settled.
    this._raise.answered();
  }

  private redraw() {
    const { _slots: slots } = this;
    const selected = this._place.value!;
    const { rebirths } = selected;
    this._view.chooser.show({
      slots: usedSlots(rebirths, slots),
      selected,
      red: findLuckDot(slots),
      // Luck belongs to the slot and outlasts the piece, so an empty slot could have some; the
      // mark asks for a worn piece too.
      marks: (slot) => ({ isLucky: !!wornAt(rebirths, slot) && luckOf({ rebirths, slot }) > 0 }),
    });
    this._view.fc_1.value = luckPower(rebirths, slots);
    this.drawDetails(selected);
  }

  private drawDetails(place: Place) {
    const { _view: ui } = this;
    const piece = wornAt(place.rebirths, place.slot);
    const lv = luckOf(place);
    const next = luckRow(place, lv + 1);
    ui.box_noequip.showIf(!piece);
    ui.box_opt.visible = !!piece;
    if (!piece) return;
    ui.box_selectitem.showWorn(piece);
    ui.lb_luck.text = `幸运 +${lv}`;
    // At luck 0 the row of level 1 lends its attributes, shown with the value 0: if level 1 gives
    // 20, the table has 0 now and 20 next.
    const { propertys0: now = [] } = luckRow(place, lv || 1) ?? {};
    ui.list_attribute.show(lv ? now : now.map(({ key }) => ({ key, value: 0 })), next?.propertys0);
    // No row for `lv + 1` means the top is reached, and the picture stands in for the cost row.
    ui.sp_max.visible = !next;
    ui.box_cuilian.visible = !!next;
    if (!next) return;
    ui.box_cuilian.show(next.parameterStr, next.materialsPar);
    // What is short is told by a tip; its cell leads to more of it.
    ui.box_cuilian.isAllowed = canRaiseLuck(place);
  }
}
