import { box, button, image, label, list, view } from '../../kit/display/layout';
import { activityBanner } from '../../ui/activity/activityLayout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { ShobakShopItem } from './ShobakShopItem';

export const ShobakShopUI = view(
  'ui.modules.ShobakShow.ShobakShopUI',
  box(pageSize, [
    image({ skin: 'bigImage/ShobakShow/shop.png', ...activityBanner }),
    list({
      name: 'list_0',
      cell: ShobakShopItem,
      y: 158,
      width: pageSize.width,
      height: 366,
      repeatX: 3,
      spaceX: gap.item,
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
    image({ skin: 'Common/row.png', y: 530, width: pageSize.width, height: 50 }),
    label({ ...text.caption, text: '拥有攻城积分：', x: gap.wide, y: 546 }),
    image({ skin: 'ShobakShow/score.png', x: 164, y: 537 }),
    label({ name: 'lb_myScore', ...text.value, x: 206, y: 546 }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', right: gap.item, y: 536 }),
  ]),
);
