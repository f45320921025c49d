/*
 * Lays out a tab bar above a background and an empty box of equal size, into which the chosen
 * sub-page is put; the labels follow the order of `subPages`.
 */
import { box, image, tab, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap } from '../../../ui/theme';
import { subPage } from '../look';

/**
 * Aligns with the bottom edge, leaving the rest to the tabs.
 */
const below = { ...subPage, y: pageSize.height - subPage.height } as const;

export const FamilyFunctionUI = view(
  'ui.modules.Family.FamilyFunctionUI',
  box(pageSize, [
    image({ name: 'img_bg', skin: 'bigImage/Family/bgZonglan.jpg', ...below }),
    tab({
      name: 'tab_fmInfo',
      skin: 'Common/tab.png',
      labels: '宗门总览,成员列表,宗门列表',
      labelSize: fontSize.body,
      labelColors: color.bright,
      y: gap.tight,
      space: gap.tight,
    }),
    box({ name: 'box_ui', ...below }),
  ]),
);
