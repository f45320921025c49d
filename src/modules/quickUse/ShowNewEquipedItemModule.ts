/*
 * Shows the worn pieces of one group of slots and plays an effect on the new one. The slots of all
 * three groups are built once, in `initMdr`, and `onEqiupItem` then picks the group, fills the
 * slots and starts the countdown to hiding. It runs on opening and again for each ONEQIUP_SHOWNEW
 * while subscribed. The piece comes from `autoUse.curEquipID`, which has to be set before either.
 */
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { ShowNewEquipedItemUI } from './ShowNewEquipedItemUI';
import { WornSlot } from './WornSlot';

const P = EquipPosEnum;
const ordinaryRows = [
  [P.WUQI, P.YIFU, P.HUSHOU1, P.HUTUI, P.YAODAI],
  [P.TOUKUI, P.XIANGLIAN, P.PIFENG, P.JIEZHI2, P.XIEZI],
];
const specialRows = [[P.ZX_ZXJ, P.ZX_LXJ, P.ZX_XXJ, P.ZX_JXJ], P.shejiEquipPos];
const charmRows = [[P.TJ_MABI, P.TJ_HUSHEN, P.TJ_SMZS, P.TJ_HMLZ]];

const STEP = 70;
/** Four in a row have long names. */
const WIDE_STEP = 88;
/** The middle of the rows. */
const ROWS_AT = 126;
const SECONDS_SHOWN = 2;
/** Milliseconds. */
const NEWS = 10_000;
const MARK = '11035';

/** Shows for a moment all that is worn, and marks the piece that was just put on. */
export class ShowNewEquipedItemModule extends UIBase<InstanceType<typeof ShowNewEquipedItemUI>> {
  override readonly isEarly = true;
  private readonly _slots: WornSlot[] = [];
  private _closing!: CountDownTimer;

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'ShowNewEquipedItemModule';
  }

  /** Not over a window, as the bag, where the player goes on; and by the time that he closes it, it may be old news. */
  override show() {
    Turns.news(this, () => super.show(), NEWS);
  }

  protected override initMdr() {
    const ui = (this._view = new ShowNewEquipedItemUI());
    LayoutManager.add(ui, 1, 2, 0, -120);
    new CloseHandle(this, ui.but_close);
    this._closing = new CountDownTimer(ui);
    this.addSlots(ui.box_lattice, ordinaryRows);
    this.addSlots(ui.boxSpecial, specialRows);
    this.addSlots(ui.boxCharms, charmRows);
    ui.boxSpecial.visible = ui.boxCharms.visible = false;
  }

  private addSlots(group: Node, rows: readonly (readonly number[])[]) {
    for (const [row, slots] of rows.entries()) {
      const step = slots.length > 4 ? STEP : WIDE_STEP;
      for (const [column, slot] of slots.entries()) {
        const view = group.addChild(new WornSlot(slot));
        // `push` answers the new length, so the names count on from group to group: the ten
        // ordinary slots end at 10 and the special ones begin at 11.
        view.name = `box_lattice${this._slots.push(view)}`;
        // Centres each row in its group. With a width of 400 and slots of 62, five columns start
        // at 169 - 2 * 70 = 29 and go on to 309; two rows lie at 95 - 35 = 60 and at 130.
        view.pos(
          (group.width - view.width) / 2 + (column - (slots.length - 1) / 2) * step,
          ROWS_AT - view.height / 2 + (row - (rows.length - 1) / 2) * STEP,
        );
      }
    }
  }

  protected override registerN() {
    this.subscribe(EventEnum.ONEQIUP_SHOWNEW, this.onEqiupItem);
  }

  protected override opened() {
    // Comes first because `onEqiupItem` returns early when the piece is not found, and the window
    // must close even then.
    this.closeSoon();
    this.onEqiupItem();
  }

  private onEqiupItem() {
    const { props, autoUse } = Global.model;
    const piece = props.getEquipVoById(autoUse.curEquipID);
    if (!piece) return;
    const ui = this._view;
    const container = props.getEquipContainerType(piece);
    ui.fc_lv.value = ui.fc_slv.value = ui.fc_clv.value = piece.rct;
    const place = this._slots.find(({ slot }) => piece.poss.includes(slot));
    // A piece whose positions match no slot here falls back to the ordinary group.
    const shown = place?.parent ?? ui.box_lattice;
    for (const group of [ui.box_lattice, ui.boxSpecial, ui.boxCharms]) group.visible = group === shown;
    for (const view of this._slots) view.show(props.getEquipByTypePos(container, view.slot));
    // Works only after the slots are filled, and compares by identity: a piece that is not in its
    // container gets no effect.
    const marked = this._slots.find(({ cell }) => cell.template === piece);
    if (marked) this.playEffect(marked, MARK, marked.width / 2, marked.height / 2, { loop: false });
    this.closeSoon();
  }

  private closeSoon() {
    this._closing.start(SECONDS_SHOWN, () => this.hide());
  }
}
