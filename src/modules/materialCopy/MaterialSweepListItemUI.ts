/*
 * Lays out one row of the sweep list: background, icon, name picture, level, remaining entries
 * and, at the right, a button and a label. It only places and names these nodes; no text, picture
 * or handler for the named ones depends on data here, so whoever fills the row finds them by
 * `name`.
 */
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { entriesLeft } from '../../ui/copy/EntriesLeft';
import { color, fontSize, gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';

/**
 * Shared with the sweep window, which takes its list width and its own width from it, so a change
 * here resizes both.
 */
export const sweepRow = { width: 680, height: 88 } as const;

export const MaterialSweepListItemUI = view(
  'ui.modules.CopyHall.MaterialSweepListItemUI',
  box(sweepRow, [
    image({ skin: 'Common/row.png', ...sweepRow }),
    embed(PropsView, { name: 'mcIcon', x: gap.wide, y: 5 }),
    image({ name: 'lb_name', x: 100, y: 8, width: 170, height: 44 }),
    label({ name: 'lal_level', ...text.caption, x: 100, y: 54, width: 170, align: 'center' }),
    entriesLeft({ name: 'lal_count', x: 310, centerY: 0, width: 200, align: 'left' }),
    sideButton({
      name: 'btn_sweep',
      singleClick: true,
      label: '扫荡全部',
      labelSize: fontSize.body,
      width: 124,
      height: 46,
      right: gap.edge,
      centerY: 0,
    }),
    label({
      name: 'lb_lv',
      ...text.body,
      color: color.short,
      right: gap.edge,
      width: 124,
      y: 35,
      align: 'center',
    }),
  ]),
);
