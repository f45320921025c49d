/*
 * Shows the tabs of the rebirth levels and a grid with the slots of the selected one. The page
 * passes a whole ChooserState to `show` and learns of clicks through `onRebirths` and `onSlot`.
 * Nothing changes on a click until the page calls `show` again.
 */
import { box, image, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap } from '../../ui/theme';
import { rebirthTabs } from '../../ui/widgets/RebirthTabs';
import { SLOT_CELL, SlotCell, type SlotCellData, type SlotMarks } from './SlotCell';
import { wornAt } from './worn';

const COLUMNS = 3;
const TABS = 85 + gap.item;
/**
 * Three cells and an edge on either side, which is why the list inside starts one edge in and is
 * exactly three cells wide.
 */
const PANEL = COLUMNS * SLOT_CELL + 2 * gap.edge;
export const CHOOSER_WIDTH = TABS + PANEL;

/** A slot of a rebirth level. */
export interface Place {
  readonly rebirths: number;
  readonly slot: number;
}

export interface ChooserState {
  readonly slots: readonly number[];
  readonly selected: Place;
  /** The one that has the red dot, as has the tab of its rebirth level. */
  readonly red: Place | undefined;
  /**
   * Called once for each slot at every `show`, for the selected rebirth level.
   */
  marks(slot: number): SlotMarks;
  isMax?: (rebirths: number) => boolean;
}

const SlotChooserUI = view(
  'ui.modules.Forging.SlotChooserUI',
  box({ width: CHOOSER_WIDTH, height: pageSize.height }, [
    rebirthTabs({ name: 'box_zsbtns', y: gap.item }),
    image({ skin: 'Common/panel.png', x: TABS, width: PANEL, height: pageSize.height }),
    list({
      name: 'list_equip',
      cell: SlotCell,
      x: TABS + gap.edge,
      y: gap.edge,
      width: COLUMNS * SLOT_CELL,
      height: pageSize.height - 2 * gap.edge,
      repeatX: COLUMNS,
      spaceY: 6,
      selectEnable: false,
    }),
  ]),
);

/** The rebirth levels, and the slots of one of them. It only tells of clicks: the page chooses, and has it `show`. */
export class SlotChooser extends SlotChooserUI {
  onRebirths: ((rebirths: number) => void) | undefined;
  onSlot: ((slot: number) => void) | undefined;
  /**
   * The slots last shown, in the order of the cells. The list reports an index, and this turns it
   * back into a slot.
   */
  private _slots: readonly number[] = [];

  constructor() {
    super();
    // The callback is read at the time of the click, so a page can set it after construction, and
    // a click before that does nothing.
    this.box_zsbtns.onPick = (rebirths) => this.onRebirths?.(rebirths);
    this.list_equip.clickHandler = (_, index) => this.onSlot?.(this._slots[index]);
  }

  show({ slots, selected, red, marks, isMax }: ChooserState) {
    const { rebirths } = selected;
    this._slots = slots;
    this.box_zsbtns.show(rebirths, { isRed: (level) => level === red?.rebirths, isMax });
    // The marks are spread first, so they can't override the slot, piece or selection. With the
    // red place at rebirth level 2 and level 1 selected, the tab of 2 has the dot and no cell
    // does.
    this.list_equip.array = slots.map((slot): SlotCellData => ({
      ...marks(slot),
      slot,
      piece: wornAt(rebirths, slot),
      isRed: rebirths === red?.rebirths && slot === red.slot,
      isSelected: slot === selected.slot,
    }));
  }
}
