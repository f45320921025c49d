/*
 * Defines the row of the member list, with its size and columns exported for the titles above the
 * list. `FamilyMemberItem` extends this view and fills it.
 */
import { box, image, view } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { cell, columns, whole } from '../look';

export const memberRow = { width: 1004, height: 54 } as const;

/**
 * The widths add up to the row: 224 + 5 * 156 = 1004. The cells below pick their columns by index,
 * so the order here must match theirs.
 */
export const memberColumns = columns(
  ['名称', 224],
  ['等级', 156],
  ['职位', 156],
  ['战力', 156],
  ['贡献', 156],
  ['状态', 156],
);

export const FamilyMemberItemUI = view(
  'ui.modules.Family.FamilyMemberItemUI',
  box(memberRow, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...whole }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', ...whole, visible: false }),
    cell('lb_name', memberColumns[0], color.bright),
    cell('lb_lv', memberColumns[1]),
    cell('lb_position', memberColumns[2]),
    cell('lb_power', memberColumns[3]),
    cell('lb_weiwang', memberColumns[4]),
    cell('lv_status', memberColumns[5]),
  ]),
);
