/*
 * Lays out the page of the store: a picture on the left, and on the right a grid of ten columns
 * above a bar with the room used and the button to take things out. TreasureWarehouseMediator
 * fills it by the names.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { PropsViewWithBg } from '../../ui/cells/PropsViewWithBg';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

/**
 * Shared by grid and bar to keep them aligned, 8 to the right of the picture, which is 300 wide.
 */
const shelf = { x: 308, width: 743 } as const;

export const TreasureWarehouseUI = view(
  'ui.modules.Treasure.TreasureWarehouseUI',
  box(pageSize, [
    image({ skin: 'bigImage/Treasure/store.jpg', width: 300, height: pageSize.height }),
    box({ ...shelf, height: 500 }, [
      image({ skin: 'Common/panel.png', width: shelf.width, height: 500 }),
      list({
        name: 'list_items',
        cell: PropsViewWithBg,
        x: 22,
        y: 22,
        width: 706,
        height: 460,
        repeatX: 10,
        spaceX: 9,
        selectEnable: false,
      }),
    ]),
    box({ ...shelf, y: 508, height: 72 }, [
      image({ skin: 'Common/row.png', width: shelf.width, height: 72 }),
      label({ ...text.caption, text: '容量：', x: gap.wide, centerY: 0 }),
      label({ name: 'lb_room', ...text.value, x: 81, centerY: 0 }),
      mainButton({ name: 'btn_take', label: '全部取出', right: gap.edge, centerY: 0 }),
    ]),
  ]),
);
