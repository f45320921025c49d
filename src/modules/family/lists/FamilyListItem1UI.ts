/*
 * Defines the row of the guild list together with its size and columns. Both are exported so that
 * the column titles and the row of the player's own guild line up with it.
 */
import { box, image, view } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { cell, columns, whole } from '../look';

export const familyRow = { width: 664, height: 54 } as const;
/**
 * The widths add up to the row: 184 + 170 + 80 + 130 + 100 = 664.
 */
export const familyColumns = columns(
  ['宗门', 184],
  ['宗主', 170],
  ['等级', 80],
  ['战力', 130],
  ['人数', 100],
);

export const FamilyListItem1UI = view(
  'ui.modules.Family.FamilyListItem1UI',
  box(familyRow, [
    image({ skin: 'Common/row.png', ...whole }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', ...whole, visible: false }),
    cell('lb_fmName', familyColumns[0], color.bright),
    cell('lb_president', familyColumns[1]),
    cell('lb_lv', familyColumns[2]),
    cell('lb_power', familyColumns[3]),
    cell('lb_count', familyColumns[4]),
  ]),
);
