/*
 * Lays out the escort page: the carts in a row above, and below them a panel with the rules and
 * three buttons, each under the number that it depends on. `YabiaoMediator` fills and wires the
 * elements by their names.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { YabiaoItem } from './YabiaoItem';

/**
 * Width of one `action`. Columns at 50 and 300 leave 10 free between them, and a button 170 wide
 * has 35 on either side.
 */
const COLUMN = 240;

/** A button below the number that it depends on. */
const action = <const B extends string, const L extends string>(
  x: number,
  [name, skin, words]: readonly [B, string, string],
  [valueName, caption]: readonly [L, string],
) =>
  box({ x, y: 478, width: COLUMN }, [
    label({ ...text.caption, text: caption, width: 156, align: 'right' }),
    label({ name: valueName, ...text.value, x: 156 }),
    mainButton({
      name,
      singleClick: true,
      skin,
      label: words,
      centerX: 0,
      y: gap.line,
      width: 170,
      height: 54,
    }),
  ]);

/**
 * The names given here are the members that the mediator uses, so a rename must be made in both.
 */
export const YabiaoUI = view(
  'ui.modules.LimitActivity.YabiaoUI',
  box(pageSize, [
    image({ skin: 'bigImage/Yabiao/Bg.jpg', ...pageSize }),
    list({ name: 'list_biaoche', cell: YabiaoItem, x: 22, y: gap.wide, repeatX: 4, spaceX: gap.edge }),
    image({ skin: 'Common/panel.png', left: 22, right: 22, y: 416, height: 156 }),
    label({
      name: 'lb_rules',
      ...text.body,
      y: 434,
      width: pageSize.width,
      align: 'center',
    }),
    action(50, ['btn_refresh', 'Common/btn_blue.png', '刷 新'], ['lb_consume', '护送信物：']),
    action(
      300,
      ['btn_onekeyRefresh', 'Common/btn_yellow.png', '一键刷新'],
      ['lb_onekeyConsume', '护送信物：'],
    ),
    action(760, ['btn_start', 'Common/btn_red.png', '开始护送'], ['lb_leftTime', '剩余护送次数：']),
  ]),
);
