/*
 * Lays out the keeper's dialog: a picture on the left, a panel with description and reward on the
 * right, and the two claim buttons below. DemonTowerTalkMediator fills the named nodes and listens
 * to the buttons.
 */
import { box, dialog, image, label, richText } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side, bottom } = dialogInset;
/**
 * The picture is 210 wide and starts at the same inset, so 218 leaves 8 between it and the panel.
 */
const panel = { x: side + 218, y: top, width: 440, height: 300 } as const;
const INNER = panel.width - 2 * gap.wide;

/**
 * The width follows from the panel: side + 218 + 440 + side. The buttons are placed from panel.x
 * as well, so they move along when the panel is shifted.
 */
export const DemonTowerUI = dialog(
  'ui.modules.DemonTower.DemonTowerUI',
  box({ width: panel.x + panel.width + side, height: 480 }, [
    dialogFrame('DemonTower/title.png'),
    image({ skin: 'DemonTower/side.png', x: side, y: top, width: 210, height: 396 }),
    box(panel, [
      image({ skin: 'Common/panel.png', width: panel.width, height: panel.height }),
      label({ name: 'lb_dec', ...text.heading, text: '活动介绍', x: gap.wide, y: gap.edge }),
      richText({
        name: 'html_taskDesc',
        ...text.body,
        x: gap.wide,
        y: 52,
        width: INNER,
        wordWrap: true,
        leading: gap.item,
      }),
      image({ name: 'img_line', skin: 'Common/line.png', x: gap.wide, y: 164, width: INNER }),
      label({ name: 'lb_reward', ...text.caption, text: '任务奖励：', x: gap.wide, y: 222 }),
      rewardRow({ name: 'list', x: 124, y: 200, width: 296, align: 'left', names: true }),
    ]),
    label({ name: 'lb_wait', ...text.hint, x: panel.x + gap.wide, y: 370 }),
    sideButton({ name: 'btn_single', label: '单倍领取', x: panel.x + 42, bottom }),
    priced(
      { x: panel.x + 242, bottom },
      { name: 'price' },
      mainButton({ name: 'btn_double', label: '双倍领取' }),
    ),
  ]),
);
