import { box, label, list, view } from '../../kit/display/layout';
import { dialogFrame } from '../../ui/frame/dialogFrame';
import { color, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { cellGrid, chest, chestGround, footButton, statusLine } from './BagUI';
import { WAREHOUSE_VIP } from './terms';

export const WarehouseUI = view(
  'ui.modules.bag.WarehouseUI',
  box(chest, [
    dialogFrame('Bag/cangku.png'),
    chestGround,
    list({ name: 'list_0', ...cellGrid }),
    label({ text: '仓库格子：', ...statusLine, color: color.caption, x: 40 }),
    label({ name: 'lb_num', text: '30/300', ...text.value, ...statusLine, x: 126 }),
    label({
      name: 'lb_text',
      text: `侠名${WAREHOUSE_VIP}级可免费开启后 30 格`,
      ...text.hint,
      ...statusLine,
      right: 40,
    }),
    label({ text: '点击物品，即可存入或取出', ...text.hint, x: 40, y: footButton.y + 12 }),
    box(
      { name: 'box_arrange', x: 344, width: footButton.width, y: footButton.y, height: footButton.height },
      [sideButton({ name: 'btn_arrange', label: '整 理', ...footButton, y: 0 })],
    ),
  ]),
);
