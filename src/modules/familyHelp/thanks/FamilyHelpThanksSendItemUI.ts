/*
 * Lays out the cell of one helper, with the portrait above two centred lines of text and a button
 * along the bottom edge. The size is exported so that the list around it can take its height from
 * the same numbers.
 */
import { box, label, view } from '../../../kit/display/layout';
import { fontSize, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { portrait } from '../look';

export const helperCell = { width: 108, height: 160 } as const;
/**
 * Spread ahead of the name's own `width`, which therefore wins: 108 + 8 = 116.
 */
const line = { fontSize: fontSize.small, width: helperCell.width, align: 'center' } as const;

export const FamilyHelpThanksSendItemUI = view(
  'ui.modules.FamilyHelp.FamilyHelpThanksSendItemUI',
  box(helperCell, [
    portrait(16, 0, 76),
    // The longest name needs a little of the space between two cells.
    label({ name: 'lbl_name', ...text.value, ...line, x: -4, width: helperCell.width + 8, y: 78 }),
    label({ name: 'lbl_lv', ...text.caption, ...line, y: 99 }),
    sideButton({
      name: 'btn_award1',
      labelSize: fontSize.small,
      width: helperCell.width,
      height: 40,
      bottom: 0,
    }),
  ]),
);
