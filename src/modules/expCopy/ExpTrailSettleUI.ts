/*
 * Lays out a result window as a stack of lines, each with a caption on the left and a named value
 * on the right. One helper builds a line and another gives it its place, so a new line needs only
 * the next number.
 */
import { box, dialog, image, label } from '../../kit/display/layout';
import { resultFrame, resultInset, resultSize } from '../../ui/copy/resultFrame';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const row = { width: 420, height: 40 } as const;
const words = { fontSize: fontSize.heading, height: row.height, valign: 'middle' } as const;

const line = <const N extends string>(caption: string, name: N) =>
  box(row, [
    image({ skin: 'Common/band.png', ...row }),
    label({ ...text.caption, ...words, text: caption, x: 70 }),
    label({ name, ...text.heading, ...words, color: color.enough, width: row.width - 70, align: 'right' }),
  ]);

/**
 * Place 0 begins 6 below the frame's top inset, and each further place adds a row's height and a
 * gap.
 */
const at = (place: number) => ({
  ...row,
  centerX: 0,
  y: resultInset.top + 6 + place * (row.height + gap.tight),
});

/**
 * The frame starts with the won look, which the window may replace. The line of spent points
 * starts hidden and has to be made visible by a window that has points to show.
 */
export const ExpTrailSettleUI = dialog(
  'ui.modules.ExpCopyTrack.ExpTrailSettleUI',
  box(resultSize, [
    resultFrame('won'),
    box(at(0), [line('历时', 'lb_time')]),
    box(at(1), [line('获得经验', 'fc_getValue')]),
    box({ name: 'box_addLv', ...at(2) }, [line('提升等级', 'fc_addLv')]),
    box({ name: 'box_consumehyd', ...at(3), visible: false }, [line('消耗活跃度', 'lbl_consumehyd')]),
    mainButton({ name: 'btn_free', label: '确 定', centerX: 0, bottom: resultInset.buttons }),
  ]),
);
