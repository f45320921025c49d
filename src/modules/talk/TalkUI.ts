/*
 * Lays out the sheet on which TalkModule shows a person and his words. Words, reward, button and
 * countdown have fixed places, and the module only switches them on and off: the reward with its
 * button, or the line on how to leave. The figure starts 50 pixels above the box, so it rises over
 * its upper edge.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { rewardRow } from '../../ui/widgets/RewardRow';

/** Where the words stand on the sheet. */
const column = { x: 380, width: 610 } as const;
/**
 * Labels spread it first, so what they set afterwards wins: lb_leave stands at 316 instead of 330.
 */
const note = { ...text.ink, fontSize: fontSize.small, y: 330 } as const;

/**
 * The column runs from 380 to 990 on paper from 344 to 1026, 36 pixels free on either side. lb_re1
 * is aligned right and ends at 836 + 44 = 880, so its seconds stay beside lb_re2 at 884.
 */
export const TalkUI = view(
  'ui.modules.Talk.TalkUI',
  box({ width: 1050, height: 378 }, [
    image({ skin: 'Common/window.png', x: 150, y: 66, width: 900, height: 312 }),
    image({ skin: 'Common/paper.png', x: 344, y: 88, width: 682, height: 268 }),
    image({ skin: 'Talk/moon.png', x: 10, y: 26 }),
    figureBox({ name: 'img_icon', x: 10, y: -50, width: 340, height: 420, turn: -20, pedestal: false }),
    image({ skin: 'Common/title.png', x: 30, y: 316, width: 300, height: 64 }),
    label({
      name: 'lb_name',
      ...text.heading,
      x: 70,
      y: 316,
      width: 220,
      height: 62,
      align: 'center',
      valign: 'middle',
    }),
    label({
      name: 'lb_ins1',
      ...text.ink,
      fontSize: fontSize.heading,
      ...column,
      y: 112,
      wordWrap: true,
      leading: gap.item,
    }),
    box({ name: 'box_title', ...column, y: 226 }, [
      label({ name: 'lb_int1', ...text.ink, bold: true, color: color.inkRed, text: '任务奖励', y: gap.edge }),
      image({ skin: 'Common/fengexians.png', width: column.width, height: 8 }),
    ]),
    rewardRow({ name: 'list_ins', x: column.x, y: 274, width: 300, align: 'left' }),
    box({ name: 'box_re', x: 834, y: 270 }, [mainButton({ name: 'btn_re', label: '领取奖励' })]),
    label({ name: 'lb_re1', ...note, color: color.inkRed, bold: true, x: 836, width: 44, align: 'right' }),
    label({ name: 'lb_re2', ...note, text: '后完成任务', x: 884 }),
    label({ name: 'lb_leave', ...note, text: '点击空白处关闭', ...column, y: 316, align: 'right' }),
  ]),
);
