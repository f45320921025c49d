/*
 * Runs one page for several kinds of levels, where the LevelTab given on opening supplies the
 * levels, texts and the request to send. A press checks the next level and its cost and sends; the
 * tab's result event then leads to updateSuccess, which may move the selection, redraws and lets
 * the held button go on. The selected place is the shared state: choosing, sending and drawing all
 * read it, and each change of it has to be followed by a redraw.
 */
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { UIBase } from '../../../ui/UIBase';
import { AwaitedAnswer } from '../../../ui/widgets/AwaitedAnswer';
import type { RepeatingRaise } from '../../../ui/widgets/RepeatingRaise';
import { STEP_EFFECT } from '../ForgedPiece';
import type { Place } from '../SlotChooser';
import { Readiness, type Suggestion, type SuitRow } from '../SlotLevels';
import { type Target, takeTurns } from '../takeTurns';
import { hasPieces, ownRebirths, wornAt } from '../worn';
import { type LevelTab, levelTabs } from './levelTabs';
import { StrengtheningUI } from './StrengtheningUI';
import { SuitTierCell } from './SuitTierCell';

/** The page of strengthening and of casting souls. While the button is held the slots take turns, the lowest first. */
export class ForgingMediator extends UIBase<InstanceType<typeof StrengtheningUI>, LevelTab> {
  private _tab = levelTabs[0];
  /**
   * Used as long as nothing is picked. A suggestion is rebirths, index into the slots and
   * readiness; without one, the first slot of his own rebirth is taken.
   */
  private readonly _place = this.choice<Target>(() =>
    this.placeOf(this.levels.suggest() ?? [ownRebirths(), 0, Readiness.TOP]),
  );
  private readonly _answer = new AwaitedAnswer();
  private _raise!: RepeatingRaise;
  private readonly _tiers: SuitTierCell[] = [];

  override get mdrName() {
    return 'ForgingMediator';
  }

  private get selected(): Target {
    return this._place.value!;
  }

  /**
   * Asked of the tab at each use, because opened may have put another tab in place.
   */
  private get levels() {
    return this._tab.levels();
  }

  protected override initMdr() {
    const ui = (this._view = new StrengtheningUI());
    ui.chooser.onRebirths = (rebirths) => this.chooseRebirths(rebirths);
    ui.chooser.onSlot = (slot) => {
      const { rebirths } = this.selected;
      // An empty slot can't be picked by a click. isAlone keeps a held button at this slot instead
      // of passing the turn on.
      if (wornAt(rebirths, slot)) this.choose({ rebirths, slot, isAlone: true });
    };
    this._raise = ui.box_qianghua.repeating(() => this.strengthen());
    ui.box_help.on('click', this, () => Global.model.tips.showModuleFuncTip(this._tab.rulesTip));
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.redraw);
  }

  protected override opened(tab: LevelTab) {
    // Has to come first, since the levels and the whole redraw are read through the tab.
    this._tab = tab;
    // A wait left over from the last opening would otherwise block the first press.
    this._answer.end();
    this.subscribe(tab.result, this.updateSuccess);
    if (tab.isGuided) this.subscribe(EventEnum.AUTO_INTENSIFY, this.strengthen);
    this._view.img_rolebg.skin = tab.stage;
    this._view.box_qianghua.label = tab.button;
    this.redraw();
  }

  // ---------------------------------------------------------------- choosing

  private placeOf([rebirths, index]: Suggestion): Place {
    return { rebirths, slot: this.levels.slots[index] };
  }

  private findRed(): Place | undefined {
    const suggestion = this.levels.suggest();
    return suggestion?.[2] === Readiness.READY ? this.placeOf(suggestion) : undefined;
  }

  private chooseRebirths(rebirths: number) {
    const red = this.findRed();
    // The slot with the red mark is preferred if it lies in this rebirth, then the suggested one,
    // then the first. isAlone is left out, so the slots take turns again.
    const slot = red?.rebirths === rebirths ? red.slot : this.levels.suggestSlot(rebirths);
    this.choose({ rebirths, slot: slot || this.levels.slots[0] });
  }

  private choose(place: Target) {
    this._place.pick(place);
    this.redraw();
  }

  // ---------------------------------------------------------------- a step

  /** Whether the slot is worn and below its cap is for the server to say. */
  private strengthen(): boolean {
    const { rebirths, slot } = this.selected;
    // Beyond the last row there is no next level, and the press does nothing. The result tells the
    // repeating button whether a request went out.
    const next = this.levels.row(slot, this.levels.lvOf(rebirths, slot) + 1);
    if (this._answer.isWaiting || !next) return false;
    if (!Global.model.props.checkConsumeAllByMagic(next.itemcost, next.needsl, true)) return false;
    // Only a guided tab holds back further presses until the answer; on another tab the wait never
    // begins.
    if (this._tab.isGuided) this._answer.begin();
    this._tab.send(rebirths, slot);
    return true;
  }

  private updateSuccess() {
    const { box_selectitem: piece } = this._view;
    const { levels } = this;
    // Without one, the index is -1.
    takeTurns(this._place, this._raise, (rebirths) => levels.slots[levels.readyIndex(rebirths)]);
    this.redraw();
    this.playEffect(piece, STEP_EFFECT, ...piece.heart, { loop: false });
    // Must come before the button is told of the answer: a next step started from there would be
    // refused while the wait still lasts.
    this._answer.end();
    this._raise.answered();
  }

  // ---------------------------------------------------------------- drawing

  private redraw() {
    const { levels, selected, _tab: tab } = this;
    const { rebirths } = selected;
    this._view.chooser.show({
      slots: levels.slots,
      selected,
      red: this.findRed(),
      marks: (slot) => ({ note: tab.note(levels.lvOf(rebirths, slot)) }),
      isMax: (level) => tab.marksMax && levels.isAllCapped(level),
    });
    this._view.fc_1.value = levels.powerAt(rebirths);
    this.drawDetails();
    this.drawTiers();
  }

  private drawDetails() {
    const { levels, _tab: tab, _view: ui } = this;
    const { rebirths, slot } = this.selected;
    const piece = wornAt(rebirths, slot);
    const [lv, cap] = [levels.lvOf(rebirths, slot), levels.capOf(rebirths, slot)];
    // The cap counts here even if the table goes on: at level 10 with cap 10 there is no next
    // level, so the cost row gives way to the sign for the highest level.
    const next = lv < cap ? levels.row(slot, lv + 1) : undefined;
    ui.box_noequip.showIf(!piece);
    ui.box_details.visible = !!piece;
    ui.box_qianghua.visible = !!piece && !!next;
    ui.sp_maxlv.visible = !!piece && !next;
    if (!piece) return;

    const name = Lang.get(tab.levelText);
    ui.box_selectitem.showWorn(piece, { note: lv ? `+${lv}` : '' });
    ui.lbl_curlv.text = `${name} +${lv}${tab.capNote(cap)}`;
    ui.lbl_nextlv.text = next ? `${name} +${lv + 1}` : '';
    // At level 0 the row of level 1 lends its attribute keys, which are shown with value 0 beside
    // the next values.
    const { propertys0: now = [] } = levels.row(slot, lv || 1) ?? {};
    ui.list_attr.show(lv ? now : now.map(({ key }) => ({ key, value: 0 })), next?.propertys0);
    if (next) ui.box_qianghua.show(next.itemcost, next.needsl);
  }

  /** Those that the cap allows, of a suit that can be worn whole. */
  private drawTiers() {
    const { levels, _tab: tab, _tiers: cells } = this;
    const { rebirths, slot } = this.selected;
    const { list_taozhuang: panel } = this._view;
    // With a cap of 8, a tier at 10 is left out. So is a suit type without a list of slots, or one
    // with a slot for which this rebirth has no pieces.
    const isReachable = ({ threshold, suitType }: SuitRow) =>
      threshold <= levels.capOf(rebirths, slot) &&
      !!EquipPosEnum.getEquipSuit(suitType)?.every((place) => hasPieces(rebirths, place));
    const tiers = levels.tiersOf(slot).filter(isReachable);
    // Cells are reused and never removed; those beyond the current tiers are only hidden.
    while (cells.length < tiers.length) cells.push(panel.addChild(new SuitTierCell()));
    cells.forEach((cell, i) => (cell.visible = i < tiers.length));
    let y = 0;
    tiers.forEach(({ threshold, suitType, mergePropertys0 }, i) => {
      // The cell is filled before its height is read below, because its text decides how tall it
      // gets and where the next one starts.
      cells[i].pos(0, y).updateInfo({
        title: `◆${Lang.get(tab.tierText)}+${threshold}`,
        attributes: mergePropertys0.slice(0, tab.tierLines),
        count: levels.suitCount(rebirths, threshold, suitType),
        needed: EquipPosEnum.getEquipSuit(suitType)?.length ?? Infinity,
      });
      y += cells[i].height;
    });
    // Comes last, once the cells have their new places and heights.
    panel.measure();
  }
}
