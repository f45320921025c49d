/*
 * Lays out the pill dialog: a frame around a list just high enough for three rows of `PILL_ROW`
 * and the two gaps between them.
 */
import { box, dialog, list } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { PILL_ROW, WingDrugsRender } from './WingDrugsRender';

/**
 * Used for the spacing and for the height, which must agree.
 */
const APART = 10;

export const WingDrugsUI = dialog(
  'ui.modules.Equipment.WingDrugsUI',
  box({ width: 490, height: 509 }, [
    dialogFrame('Wing/AttTitle.png'),
    list({
      name: 'list_drug',
      cell: WingDrugsRender,
      x: dialogInset.side,
      y: dialogInset.top,
      width: PILL_ROW.width,
      height: 3 * PILL_ROW.height + 2 * APART,
      spaceY: APART,
      selectEnable: false,
    }),
  ]),
);
