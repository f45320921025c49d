/*
 * Lays out two cells for teams: a tall seat and a wide row with a button to ask for entry. A seat
 * stacks two boxes of its full size, one with a member's details and one that offers to invite
 * somebody. Nothing here hides either box, so the code that fills a seat has to choose between
 * them by name.
 */
import { box, fontClip, image, label, view } from '../../kit/display/layout';
import { playerLine } from '../../ui/cells/PlayerLine';
import { fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';

/**
 * The background, the mark and both boxes spread this, so they resize together; the `y` values
 * below are fixed and don't follow.
 */
export const seat = { width: 168, height: 436 } as const;
const centred = { width: seat.width, align: 'center' } as const;

/**
 * The figure is 200 wide in a seat of 168: from x = -16 it overhangs by 16 on both sides and so
 * stays centred.
 */
export const TeammateItemUI = view(
  'ui.modules.Team.TeammateItemUI',
  box(seat, [
    image({ skin: 'Team/seat.png', ...seat }),
    image({ name: 'img_chosen', skin: 'Common/xuanzhong.png', ...seat }),
    box({ name: 'box_teammate', ...seat }, [
      label({ name: 'lb_name', ...text.value, ...centred, y: 44 }),
      label({ name: 'lb_lv', ...text.caption, fontSize: fontSize.small, ...centred, y: 70 }),
      image({ name: 'img_captain', skin: 'Team/captain.png', centerX: 0, y: 10 }),
      figureBox({ name: 'figure', x: -16, y: 92, width: 200, height: 280, mouseEnabled: false }),
      label({ text: '战力', ...text.hint, ...centred, y: 372 }),
      fontClip({
        name: 'fc_attack',
        skin: 'Common/num_gold.png',
        sheet: '0123456789+-',
        centerX: 0,
        y: 394,
        scale: 0.9,
      }),
    ]),
    box({ name: 'box_add', ...seat }, [
      image({ skin: 'Common/Add.png', centerX: 0, y: 176, width: 56, height: 56 }),
      label({ text: '邀请队友', ...text.caption, ...centred, y: 244 }),
    ]),
  ]),
);

const card = { width: 512, height: 86 } as const;

/**
 * The career ends 16 short of the button: 146 = 14 + 116 + 16.
 */
export const TeamItemUI = view(
  'ui.modules.Team.TeamItemUI',
  box(card, [
    image({ skin: 'Common/row.png', ...card }),
    playerLine({ name: 'captain', x: 12, y: 11, width: 300 }),
    label({ name: 'lb_career', ...text.value, right: 146, centerY: 0 }),
    mainButton({
      name: 'btn_join',
      label: '申请入队',
      labelSize: fontSize.body,
      right: 14,
      centerY: 0,
      width: 116,
      height: gap.thumb,
    }),
  ]),
);
