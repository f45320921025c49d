/*
 * Lays out the dialog in which a reward card is used: the item on the left, its description and
 * the number to use beside it, two buttons below. The names given here are the fields that
 * `RewardCardModule` fills and listens to, so both must change together.
 */
import { box, embed, image, label, view } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;

/**
 * The description starts at 216 and is 270 wide, so it ends at 486 of 540; longer text wraps.
 */
export const RewardCardUI = view(
  'ui.modules.RewardCard.RewardCardUI',
  box({ width: 540, height: 316 }, [
    dialogFrame('RewardCard/title.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 168 }),
    embed(Showpiece, { name: 'item', x: 44, y: top + gap.item }),
    label({
      name: 'lb_des',
      ...text.body,
      x: 216,
      y: top + gap.wide,
      width: 270,
      wordWrap: true,
      leading: 6,
    }),
    label({ name: 'lb_count', ...text.value, x: 216, y: top + 122 }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 84, bottom }),
    mainButton({ name: 'btn_use', label: '使 用', right: 84, bottom }),
  ]),
);
