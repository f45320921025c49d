/*
 * Lays out a row of the pickup filter and gives out its size and columns, so that heads placed by
 * the same columns stand over the cells. The ticks have no text; their meaning comes from the
 * column.
 */
import { box, button, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';

export const pickupRow = { width: 484, height: gap.thumb } as const;
/** Left edges and widths, which the dialog's heads share. */
export const pickupColumns = {
  name: { x: 0, width: 180, align: 'center' },
  pick: { x: 180, width: 100, align: 'center' },
  show: { x: 280, width: 100, align: 'center' },
  type: { x: 380, width: 80, align: 'right' },
} as const;

const line = { height: pickupRow.height, valign: 'middle' } as const;
/**
 * Centres a box of 34 in its column: the one for picking up stands at 180 + 50 - 17 = 213.
 */
const tickBox = ({ x, width }: { x: number; width: number }) =>
  ({ skin: 'Common/checkbox.png', x: x + width / 2 - 17, y: 5, width: 34, height: 34 }) as const;

export const PickupSetItemUI = view(
  'ui.modules.Set.PickupSetItemUI',
  box(pickupRow, [
    image({ skin: 'Common/row.png', ...pickupRow }),
    label({ name: 'lb_name', ...text.body, ...line, ...pickupColumns.name }),
    button({ name: 'btn_check1', ...tickBox(pickupColumns.pick) }),
    button({ name: 'btn_check2', ...tickBox(pickupColumns.show) }),
    label({ name: 'lb_type', ...text.caption, ...line, ...pickupColumns.type }),
  ]),
);
