/*
 * Lays out the bonus window around its list, whose size is derived from the row's width and the
 * frame's insets.
 */
import { box, dialog, list } from '../../kit/display/layout';
import { closeButton, dialogGround, dialogInset } from '../../ui/frame/dialogFrame';
import { bonusRow, ExpBonusRow } from './ExpBonusRow';

const { top, side, bottom } = dialogInset;
/**
 * Room for three rows without scrolling: 3 * 84 + 2 * 6 = 264.
 */
const ROWS = 264;

export const ExpBuffActiveUI = dialog(
  'ui.modules.ExpCopyTrack.ExpBuffActiveUI',
  box({ width: bonusRow.width + 2 * side, height: top + ROWS + bottom }, [
    dialogGround('ExpTrail/bonusTitle.png'),
    closeButton('btn_back'),
    list({
      name: 'list_bonus',
      cell: ExpBonusRow,
      x: side,
      y: top,
      width: bonusRow.width,
      height: ROWS,
      repeatX: 1,
      spaceY: 6,
      selectEnable: false,
    }),
  ]),
);
