/*
 * Lays out the pickup filter: a framed dialog with a line of column titles above a scrolling list.
 * Titles and rows share the measures in `pickupColumns` and `pickupRow`, so a column moved there
 * moves in both.
 */
import { box, dialog, label, list } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { PickupSetItem } from './cells/PickupSetItem';
import { pickupColumns, pickupRow } from './cells/PickupSetItemUI';

const { top, side } = dialogInset;
/**
 * Added to the width of the list and of the dialog alike, so the bar gets room beside the rows
 * instead of covering their right end.
 */
const SCROLL_BAR = 16;

export const PickupSetUI = dialog(
  'ui.modules.Set.PickupSetUI',
  box({ width: pickupRow.width + SCROLL_BAR + 2 * side, height: 540 }, [
    dialogFrame('Set/title.png'),
    box({ x: side, y: top + 4 }, [
      label({ ...text.value, ...pickupColumns.name, text: '物品名称' }),
      label({ ...text.value, ...pickupColumns.pick, text: '拾取' }),
      label({ ...text.value, ...pickupColumns.show, text: '显示名称' }),
      label({ ...text.value, ...pickupColumns.type, text: '类型' }),
    ]),
    list({
      name: 'list_0',
      cell: PickupSetItem,
      x: side,
      y: top + 34,
      width: pickupRow.width + SCROLL_BAR,
      height: 420,
      spaceY: 2,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
      selectEnable: false,
    }),
  ]),
);
