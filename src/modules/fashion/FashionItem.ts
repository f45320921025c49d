/*
 * Draws one appearance as a cell of the list: icon, name, state, time limit and red dot. The
 * setter derives all of it from the row and the model each time, so assigning the same row again
 * refreshes the cell.
 */
import { TEXT_ACTIVE, TEXT_INACTIVE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { color, text } from '../../ui/theme';
import { fitText } from '../../ui/widgets/fitText';
import { FashionTypes } from './FashionTypes';
import type { TbFanshionType } from './tables';

const { STATUS, PROMOTE_TYPE } = FashionTypes;

export const FASHION_CELL = { width: 104, height: 112 } as const;
/**
 * A margin of 4 on either side: 104 - 8 = 96.
 */
const line = { ...text.overlay, x: 4, width: FASHION_CELL.width - 8, align: 'center' } as const;

const FashionItemUI = view(
  'ui.modules.Fashion.FashionItemUI',
  box(FASHION_CELL, [
    image({ skin: 'Common/row.png', ...FASHION_CELL }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...FASHION_CELL }),
    embed(PropsView, { name: 'icon', x: 21, y: 4 }),
    label({ name: 'lb_name', ...line, color: color.bright, y: 65 }),
    label({ name: 'lb_status', ...line, y: 90 }),
    image({ name: 'img_status', skin: 'Fashion/PropLabel01.png', centerX: 0, y: 89 }),
    image({ name: 'img_limit', skin: 'Fashion/limited.png', y: 2 }),
  ]),
);

export class FashionItem extends FashionItemUI {
  private _row: TbFanshionType | undefined;

  constructor() {
    super();
    // The cell has a name label of its own, and a click here is meant to select, so the icon's
    // name and tip are switched off.
    this.icon.hasName = this.icon.showTip = false;
  }

  get dataSource(): TbFanshionType | undefined {
    return this._row;
  }
  set dataSource(row: TbFanshionType | undefined) {
    // An empty assignment keeps the last row, and the getter goes on returning it.
    if (!row) return;
    this._row = row;
    const { fashion, props } = Global.model;
    const template = (this.icon.dataSource = props.getPropVoByID(row.id));
    const status = fashion.getStatusById(row.id);
    // Relies on the order of the status numbers: those above NOT_ACTIVE belong to owned pieces.
    const isOwned = status > STATUS.NOT_ACTIVE;
    fitText(this.lb_name, template?.name ?? '');
    this.img_status.visible = status === STATUS.WEAR;
    // Label and picture share one place and do not show together, since the picture needs WEAR. An
    // owned piece that is not worn but can still gain stars shows neither.
    this.lb_status.visible =
      !isOwned || (status === STATUS.NOT_WEAR && row.strength !== PROMOTE_TYPE.CAN_PROMOTE);
    this.lb_status.text = Lang.get(isOwned ? TEXT_ACTIVE : TEXT_INACTIVE);
    this.lb_status.color = isOwned ? color.enough : color.short;
    this.img_limit.visible = row.LimitTime > 0;
    // Also true for a piece he does not own yet, once he holds what its activation costs.
    HongdianManager.instance.setHongdian(this, fashion.canPromote(row));
  }
}
