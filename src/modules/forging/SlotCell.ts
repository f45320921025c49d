/*
 * Draws one slot in the grid of SlotChooser: its sign, the worn piece, the stars, a note and the
 * luck mark. The list hands each cell its SlotCellData through `dataSource`, which redraws all of
 * it.
 */
import type { ItemInfo } from '#proto/item';
import { box, image, label, view } from '../../kit/display/layout';
import { color, text } from '../../ui/theme';
import { equipSlot, SLOT } from '../../ui/widgets/EquipSlot';
import { signOfSlot } from '../../ui/widgets/slotSigns';

const MARGIN = 8;
/**
 * Includes the margin on both sides. SlotChooser works out its width from this, so a new margin
 * also moves the panel.
 */
export const SLOT_CELL = SLOT + 2 * MARGIN;

/** What a page writes on a slot. */
export interface SlotMarks {
  readonly note?: string;
  readonly star?: number;
  readonly superStar?: boolean;
  readonly isLucky?: boolean;
}

export interface SlotCellData extends SlotMarks {
  readonly slot: number;
  readonly piece: ItemInfo | undefined;
  readonly isRed: boolean;
  readonly isSelected: boolean;
}

const SlotCellUI = view(
  'ui.modules.Forging.SlotCellUI',
  box({ width: SLOT_CELL, height: SLOT_CELL + MARGIN }, [
    equipSlot({ name: 'place', slot: 1, x: MARGIN, y: MARGIN }),
    label({
      name: 'lb_item',
      ...text.overlay,
      color: color.gold,
      bold: true,
      y: SLOT - 11,
      width: SLOT + 4,
      align: 'right',
    }),
    image({ name: 'sp_luck', skin: 'Forging/luck.png', x: SLOT - 16, y: SLOT - 16, visible: false }),
  ]),
);

export class SlotCell extends SlotCellUI {
  constructor() {
    super();
    // The piece's own tip stays off; a click on the cell is for choosing the slot.
    this.place.cell.showTip = false;
  }

  set dataSource(data: SlotCellData | undefined) {
    // Without data the cell keeps what it last showed.
    if (!data) return;
    const { place } = this;
    place.slot = data.slot;
    place.sign = signOfSlot(data.slot);
    place.show(data.piece);
    place.red = data.isRed;
    place.selected = data.isSelected;
    // Absent marks are written as 0, false or empty, since a cell may be given another slot's data
    // and would keep the old marks.
    place.cell.star = data.star ?? 0;
    place.cell.superStar = !!data.superStar;
    this.lb_item.text = data.note ?? '';
    this.sp_luck.visible = !!data.isLucky;
  }
}
