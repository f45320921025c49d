/*
 * Lays out the task page: three tabs, 120 wide at steps of 128 and so 8 apart, above a
 * single-column list with an `OrderWarTaskRender` for each task.
 */
import { box, list, view } from '../../kit/display/layout';
import { passPage, passTab } from './look';
import { OrderWarTaskRender } from './OrderWarTaskRender';

export const OrderWarTaskUI = view(
  'ui.modules.OrderWar.OrderWarTaskUI',
  box(passPage, [
    passTab('dayBtn', '每日', 0),
    passTab('weekBtn', '每周', 128),
    passTab('oneBtn', '赛季', 256),
    list({
      name: 'taskList',
      cell: OrderWarTaskRender,
      y: 54,
      width: passPage.width,
      height: 440,
      repeatX: 1,
      spaceY: 6,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
  ]),
);
