/*
 * Lays out the window of a buff: name, description, and at the foot the stacks and the time left.
 * BufferTips changes its height at each opening, so the lower two are placed from the bottom and
 * move with it.
 */
import { box, image, label, richText, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { countDown } from '../../../ui/widgets/CountDown';

/**
 * Less a side of 12 on both edges, 226 are left for the description.
 */
const WIDTH = 250;
const SIDE = 12;
const small = { fontSize: fontSize.small } as const;

export const BufferTipsUI = view(
  'ui.tips.BufferTipsUI',
  box({ width: WIDTH, height: 145 }, [
    image({ name: 'img_bg', skin: 'bigImage/Buff/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_title', ...small, color: color.urgent, bold: true, x: SIDE, y: 10 }),
    richText({
      name: 'des',
      ...text.body,
      ...small,
      x: SIDE,
      y: 35,
      width: WIDTH - 2 * SIDE,
      wordWrap: true,
    }),
    label({ name: 'cengTxt', ...text.caption, ...small, x: SIDE, bottom: gap.item }),
    countDown({
      name: 'sTxt',
      ...small,
      color: color.enough,
      format: 'minutesLeft',
      right: SIDE,
      bottom: gap.item,
    }),
  ]),
);
