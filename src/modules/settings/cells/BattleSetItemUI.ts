/*
 * Lays out the row that BattleSetItem fills: switch and item on the left, the sentence above the
 * slider on the right. The labels after lb_des1 get their x from the cell, since it depends on the
 * width of the texts before them.
 */
import { box, button, embed, image, label, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';
import { color, gap, text } from '../../../ui/theme';

const size = { width: 747, height: 80 } as const;
/**
 * The number has a fixed width of 56 below, so the words after it stand still while the knob
 * moves.
 */
const sentence = { ...text.body, y: 8, height: 28, valign: 'middle' } as const;
const TEXT_X = 164;
/**
 * The fill lies 3 pixels inside the groove at both ends, which leaves it 554.
 */
const BAR = 560;

export const BattleSetItemUI = view(
  'ui.modules.Set.BattleSetItemUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    button({ name: 'btn_set', skin: 'Set/set.png', x: 10, y: 23, width: 68, height: 34 }),
    embed(PropsView, { name: 'img_item', x: 88, y: 9 }),
    label({ name: 'lb_des0', ...sentence, ...text.value, bold: true, x: TEXT_X }),
    label({ name: 'lb_des1', ...sentence, x: TEXT_X + 96 }),
    label({ name: 'lb_num', ...sentence, color: color.enough, bold: true, width: 56, align: 'center' }),
    label({ name: 'lb_des2', ...sentence }),
    label({ name: 'lb_item', ...sentence }),
    box({ name: 'box_bar', x: TEXT_X, y: 33, width: BAR, height: gap.thumb }, [
      image({ skin: 'Common/barBg.png', y: 13, width: BAR, height: 18 }),
      image({ name: 'img_bar', skin: 'Common/barRed.png', x: 3, y: 16, width: BAR - 6, height: 12 }),
      image({ name: 'img_process', skin: 'Set/knob.png', width: gap.thumb, height: gap.thumb, anchorX: 0.5 }),
    ]),
  ]),
);
