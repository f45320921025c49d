import { box, image, view } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { cell, columns, whole } from '../look';

export const memberRow = { width: 1004, height: 54 } as const;

/** Their titles are pictures. */
export const memberColumns = columns(
  ['Family/lieBiaoFont01.png', 224],
  ['Family/lieBiaoFont02.png', 156],
  ['Family/lieBiaoFont03.png', 156],
  ['Family/lieBiaoFont04.png', 156],
  ['Family/lieBiaoFont05.png', 156],
  ['Family/lieBiaoFont06.png', 156],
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
