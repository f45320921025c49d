/*
 * Builds the sweep window: a framed dialog with a single column of dungeon rows and one button
 * below for sweeping them all.
 */
import { box, dialog, list } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { mainButton } from '../../ui/widgets/controls';
import { MaterialSweepItemRender } from './MaterialSweepItemRender';
import { sweepRow } from './MaterialSweepListItemUI';

const { top, side, bottom } = dialogInset;

/**
 * The width is that of a row plus the frame's inset on both sides. The list shows exactly five
 * rows: 5 × 88 for the rows and 4 × 5 for the gaps make its height of 460.
 */
export const MaterialSweepUI = dialog(
  'ui.modules.CopyHall.MaterialSweepUI',
  box({ width: sweepRow.width + 2 * side, height: 608 }, [
    dialogFrame('CopyHall/sweepTitle.png'),
    list({
      name: 'list',
      cell: MaterialSweepItemRender,
      x: side,
      y: top,
      width: sweepRow.width,
      height: 460,
      repeatX: 1,
      spaceY: 5,
      selectEnable: false,
    }),
    mainButton({
      name: 'btn_allSweep',
      singleClick: true,
      label: '一键全部扫荡',
      width: 220,
      centerX: 0,
      bottom,
    }),
  ]),
);
