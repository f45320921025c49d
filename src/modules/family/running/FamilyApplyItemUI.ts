/*
 * Lays out the row of one applicant, with four values and the two buttons that answer him.
 * `FamilyApplyRender` extends it, fills the labels and listens to the buttons.
 */
import { box, image, view } from '../../../kit/display/layout';
import { color, fontSize } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { cell, columns, whole } from '../look';

export const applyRow = { width: 688, height: 45 } as const;
/**
 * The widths add up to the row's 688. The last column has no cell, as the buttons stand there.
 */
export const applyColumns = columns(['名称', 176], ['等级', 112], ['战力', 112], ['职业', 88], ['操作', 200]);
/**
 * Two buttons of 92, with 6 between them and 6 at the right edge, take 196 of the last column's
 * 200.
 */
const answer = { width: 92, height: 41, labelSize: fontSize.body, centerY: 0 } as const;

export const FamilyApplyItemUI = view(
  'ui.modules.Family.FamilyApplyItemUI',
  box(applyRow, [
    image({ skin: 'Common/row.png', ...whole }),
    cell('lb_name', applyColumns[0], color.bright),
    cell('lb_lv', applyColumns[1]),
    cell('lb_power', applyColumns[2]),
    cell('lb_job', applyColumns[3]),
    sideButton({ name: 'btn_refuse', label: '拒 绝', ...answer, right: 104 }),
    mainButton({ name: 'btn_agree', label: '同 意', ...answer, right: 6 }),
  ]),
);
