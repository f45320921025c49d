/*
 * Lays out the suit dialog, one column of rows as wide as a row and two margins; its height of 460
 * is provisional, since the mediator sets it on opening.
 */
import { box, dialog, list } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap } from '../../ui/theme';
import { KnifeSuitRow, SUIT_ROW } from './KnifeSuitRow';

const { top, side } = dialogInset;

export const KnifeSuitUI = dialog(
  'ui.tips.KnifeSuitUI',
  box({ width: SUIT_ROW.width + 2 * side, height: 460 }, [
    dialogFrame('KnifeSoul/suitTitle.png'),
    list({
      name: 'list',
      cell: KnifeSuitRow,
      x: side,
      y: top,
      ...SUIT_ROW,
      spaceY: gap.item,
      selectEnable: false,
    }),
  ]),
);
