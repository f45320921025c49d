/*
 * Lays out the letter of thanks: portrait, name and level of the sender on top, his words below,
 * then a fixed closing line, the reward row and two buttons. The named parts are what
 * `FamilyHelpThanksReceiveModule` fills or listens to, so a renamed part has to change there too.
 * Heights count from the `top` inset of the dialog frame, and the buttons stand 92 to either side
 * of the middle.
 */
import { box, dialog, image, label } from '../../../kit/display/layout';
import { dialogGround, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { portrait } from '../look';

const { top, side, bottom } = dialogInset;
const WIDTH = 460;
/**
 * The column for text and rewards. The same margin is taken off on both sides, so centred lines
 * stay in the middle of the dialog; with a margin of 40 it would be 380 wide.
 */
const inner = { x: side + gap.wide, width: WIDTH - 2 * (side + gap.wide) } as const;

/** It has no close button: a claim closes it, or a click beside it. */
export const FamilyHelpThanksReceiveUI = dialog(
  'ui.modules.FamilyHelp.FamilyHelpThanksReceiveUI',
  box({ width: WIDTH, height: 500 }, [
    dialogGround('FamilyHelp/letterTitle.png'),
    image({ skin: 'FamilyHelp/letter.png', x: side, y: top }),
    portrait(inner.x, top + 20, 92),
    label({ name: 'lbl_name', ...text.ink, fontSize: fontSize.heading, bold: true, x: 162, y: top + 38 }),
    label({ name: 'lbl_lv', ...text.ink, color: color.inkFaint, x: 162, y: top + 72 }),
    label({
      name: 'lbl_desc',
      ...text.ink,
      fontSize: fontSize.heading,
      ...inner,
      y: top + 142,
      align: 'center',
      wordWrap: true,
      leading: gap.item,
    }),
    label({
      ...text.ink,
      color: color.inkRed,
      text: '小小心意，不成敬意！',
      ...inner,
      y: top + 222,
      align: 'center',
    }),
    rewardRow({ name: 'list_item1', ...inner, y: top + 256 }),
    sideButton({ name: 'box_goto', label: '加好友', centerX: -92, bottom }),
    mainButton({ name: 'btn_reward', label: '领 取', centerX: 92, bottom }),
  ]),
);
