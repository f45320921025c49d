/*
 * Builds a slot of 62 by 62 from a background, a label and a piece cell that is added above both.
 * The label gets its text once, on construction, and `show` merely switches it on or off as the
 * piece changes.
 */
import type { ItemInfo } from '#proto/item';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { text } from '../../ui/theme';
import { PropsViewShowNew } from './PropsViewShowNew';

const size = { width: 62, height: 62 } as const;

const WornSlotUI = view(
  'ui.modules.AutoUseProp.WornSlotUI',
  box(size, [
    image({ skin: 'GameMain/Cell_01.png', ...size }),
    label({ name: 'lb_slot', ...text.hint, ...size, align: 'center', valign: 'middle' }),
  ]),
);

/** A slot: the piece in it, or else its name. */
export class WornSlot extends WornSlotUI {
  readonly cell: PropsViewShowNew;

  constructor(readonly slot: number) {
    super();
    this.cell = this.addChild(new PropsViewShowNew(slot, GameEnum.NOMAL_EQUIP));
    this.cell.showTip = false;
    this.lb_slot.text = Global.model.props.equipPosName[slot] ?? '';
  }

  /**
   * Without a piece the cell is cleared, so one view serves through any number of changes.
   */
  show(piece?: ItemInfo) {
    this.cell.dataSource = piece;
    this.lb_slot.visible = !piece;
  }
}
