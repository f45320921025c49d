/*
 * Runs the page for the normal star. Drawing starts from the chosen place: a click in the chooser
 * changes the place, a server event the model, and redraw() then reads the slot afresh and fills
 * the chooser, the power and either the stars or the refusal. A press on the button goes out
 * through RepeatingRaise; the answer comes back as an event to raised(), which may move on to
 * another slot before it draws and reports the answer.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { Lang } from '../../../core/Lang';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UIHelper } from '../../../ui/UIHelper';
import { UIManager } from '../../../ui/UIManager';
import { RepeatingRaise } from '../../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../../ui/widgets/setInviting';
import { STEP_EFFECT } from '../ForgedPiece';
import type { Place } from '../SlotChooser';
import { type Target, takeTurns } from '../takeTurns';
import { StarType, FORGING_SUPER_STAR } from '../terms';
import { firstWorn, ownRebirths, rebirthLevels, usedSlots } from '../worn';
import type { StarLineData } from './StarLine';
import { StarSlot, starSlots } from './StarSlot';
import { UpStarUI } from './UpStarUI';

const TIP_RULES = 387;
const TEXT_STAR = 3787;

/**
 * Falls back to the plain number when convertNumToCHN gives null or undefined.
 */
const starName = (star: number) => `${StringUtils.convertNumToCHN(star) ?? star}${Lang.get(TEXT_STAR)}`;

/**
 * Gives a slot its next star, and leads to the super stars. It waits for the server to tell the stars. While the button is
 * held the slots of a rebirth level take turns, the one with the fewest stars first.
 */
export class UpstarMediator extends UIBase<InstanceType<typeof UpStarUI>> {
  private _slots: readonly number[] = [];
  /**
   * While the model does not know the stars nothing is proposed; without a place current is
   * undefined, and redraw() clears the page.
   */
  private readonly _place = this.choice<Target>(() =>
    Global.model.equipStrengThen.knowsStars ? this.propose() : undefined,
  );
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'UpStarMediator';
  }

  private get current(): StarSlot | undefined {
    // Built anew at each read, so a method that needs several values of one slot keeps the result,
    // as redraw() does.
    const place = this._place.value;
    return place && new StarSlot(place.rebirths, place.slot);
  }

  protected override initMdr() {
    const ui = (this._view = new UpStarUI());
    ui.chooser.onRebirths = (rebirths) => this.choose(this.proposeAt(rebirths));
    // Keeps the rebirth level and changes the slot. A slot picked by hand is marked isAlone, which
    // a place from proposeAt() is not.
    ui.chooser.onSlot = (slot) =>
      this._place.value && this.choose({ ...this._place.value, slot, isAlone: true });
    ui.box_consume.watchClicks(ui);
    // Before the answer the bag still shows the pieces that the star uses up.
    this._raise = new RepeatingRaise(
      ui.btn_upStar,
      (goesOn) => !!this.current?.raise(StarType.NORMAL, !goesOn),
    );
    ui.btn_upstarSuper.on('click', this, () => {
      if (this._place.value) UIManager.show(FORGING_SUPER_STAR, this._place.value);
    });
    ui.btn_ways.on('click', this, () => this.current?.seekPieces(this.current.ownRecipe));
    new HelpNotesHandle(ui.box_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPSTAR_INFO, this.redraw);
    this.subscribe(EventEnum.UPSTAR_RESULT, this.raised);
    this.subscribe(EventEnum.UPSTAR_SUPER_RESULT, this.redraw);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.redraw);
  }

  protected override opened() {
    // Must come before redraw(), which sums the power over _slots and looks for dots in them. The
    // page is drawn first from what the model has, and again on UPSTAR_INFO.
    this._slots = starSlots();
    this.redraw();
    Global.model.equipStrengThenProxy.send1251_RisingStarInfo();
  }

  private clear() {
    const ui = this._view;
    ui.box_canUpstar.visible = ui.box_noequip.visible = false;
    ui.list_taozhuang.array = [];
    ui.chooser.show({ slots: [], selected: { rebirths: -1, slot: 0 }, red: undefined, marks: () => ({}) });
  }

  // ---------------------------------------------------------------- a star

  private raised() {
    takeTurns(this._place, this._raise, (rebirths) => {
      // A dot alone does not settle that the normal star can be raised, so the slot found is asked
      // once more. Undefined means that this level offers no slot to go on with.
      const next = StarSlot.findDot(this._slots, [rebirths]);
      return next?.canRaise(StarType.NORMAL) ? next.slot : undefined;
    });
    this.redraw();
    const { box_chooseProp1: piece } = this._view;
    this.playEffect(piece, STEP_EFFECT, ...piece.heart, { loop: false });
    // Comes last, so that whatever it sets off finds the new place and the redrawn button.
    this._raise.answered();
  }

  // ---------------------------------------------------------------- choosing

  private propose(): Place {
    // With levels 0, 1 and 2 and qualifying slots in 0 and 1 this gives 1. It counts when no slot
    // has a dot; ownRebirths() counts when no level qualifies either. The ?? keeps a level of 0,
    // which || would pass over.
    const latest = rebirthLevels().findLast((rebirths) => StarSlot.qualifying(rebirths, this._slots).length);
    return this.proposeAt(StarSlot.findDot(this._slots)?.rebirths ?? latest ?? ownRebirths());
  }

  private proposeAt(rebirths: number): Place {
    const ready = StarSlot.findDot(this._slots, [rebirths]);
    return { rebirths, slot: ready?.slot ?? firstWorn(rebirths, this._slots) };
  }

  private choose(place: Target) {
    // Picked before the redraw, which reads the place through current.
    this._place.pick(place);
    this.redraw();
  }

  // ---------------------------------------------------------------- drawing

  private redraw() {
    const { current, _slots: slots, _view: ui } = this;
    if (!current) return this.clear();
    const at = (slot: number) => new StarSlot(current.rebirths, slot);
    ui.chooser.show({
      slots: usedSlots(current.rebirths, slots),
      selected: current,
      red: StarSlot.findDot(slots),
      marks: (slot) => at(slot).marks,
    });
    // Sums over all of _slots at the current rebirth level, not just over those that usedSlots()
    // gives to the chooser.
    this._view.fc_1.value = slots.reduce((sum, slot) => sum + at(slot).power, 0);
    ui.box_canUpstar.visible = current.qualifies;
    ui.box_noequip.visible = !current.qualifies;
    if (current.qualifies) this.drawStars(current);
    else this.drawRefusal(current);
  }

  private drawRefusal({ piece, isDropped }: StarSlot) {
    const ui = this._view;
    const needs = isDropped ? 'Forging/img_needCs.png' : 'Forging/img_needZs.png';
    // The absence of a piece is tested first; isDropped decides between the other two pictures.
    ui.img_tip.skin = piece ? needs : 'Forging/img_noEquip.png';
    ui.list_taozhuang.array = [];
  }

  private drawStars(current: StarSlot) {
    const ui = this._view;
    const { star, piece, marks } = current;
    // No row for star + 1 means the top star: the pair of pieces, the price and the button give
    // way to the single piece.
    const next = current.row(star + 1);
    const price = current.price(StarType.NORMAL);
    ui.box_upstarinfo.visible = ui.box_consume.visible = ui.btn_upStar.visible = !!next;
    ui.sp_maxlv.visible = !next;
    (next ? ui.box_chooseProp1 : ui.box_maxitem).showWorn(piece, marks);
    if (price) {
      ui.box_chooseProp2.showWorn(piece, { ...marks, star: star + 1 });
      ui.lbl_curlv.text = starName(star);
      ui.lbl_nextlv.text = starName(star + 1);
      ui.box_consume.show(current, price);
    }
    // With a next star, star 0 shows an empty left side against star 1, and star 3 shows 3 against
    // 4. At the top star the right side is undefined.
    ui.list_attr.show(next && !star ? [] : current.baseAt(star), next && current.baseAt(star + 1));

    const lines = [...current.ownAttributes, ...(next?.propertys1 ?? [])];
    ui.list_taozhuang.array = lines.map((attribute, i): StarLineData => {
      // The line of the next row comes last. With three own attributes and one from that row, 0 to
      // 2 stay plain and 3 is grey with the mark; at the top star none is marked.
      const isNew = !!next && i === lines.length - 1;
      return { attribute, isGrey: isNew, mark: isNew ? 'Forging/new.png' : undefined };
    });
    this.drawButtons(current);
  }

  private drawButtons(current: StarSlot) {
    const { btn_upStar, btn_upstarSuper } = this._view;
    // Needs a first normal star and a further super row to go to, so the button is hidden at star
    // 0 and after the last super star.
    btn_upstarSuper.visible = current.star > 0 && !!current.row(current.superStar + 1);
    setInviting(btn_upStar, current.canRaise(StarType.NORMAL));
    UIHelper.showBtnRedPoint(
      btn_upstarSuper,
      current.canRaise(StarType.SUPER),
      btn_upstarSuper.width - gap.edge,
    );
  }
}
