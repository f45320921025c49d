// Pieces of the trackers' layouts.
import { box, button, image, label } from '../../kit/display/layout';
import { mainPlaces } from '../main/mainPlaces';
import { color, fontSize, gap, text } from '../theme';
import { sideButton } from '../widgets/controls';
import { countDown } from '../widgets/CountDown';

export const TRACKER_WIDTH = mainPlaces.tracker.width;
/** A tracker's own lines stand between the head and the foot of its frame. */
export const trackerInset = { top: 52, side: gap.edge, bottom: 60 } as const;

const INNER = TRACKER_WIDTH - 2 * trackerInset.side;
const fill = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** The ground, `lb_title`, and at the foot the time left (`lb_time`) and the exit (`btn_back`). */
export const trackerFrame = (title = '') =>
  box(fill, [
    image({ name: 'img_bg', skin: 'ActivityTrack/bg.png', ...fill }),
    image({ skin: 'ActivityTrack/head.png', left: 4, right: 4, y: 6, height: 36 }),
    label({ name: 'lb_title', ...text.heading, text: title, y: 12, width: TRACKER_WIDTH, align: 'center' }),
    image({ skin: 'Common/line.png', left: gap.item, right: gap.item, bottom: 52 }),
    label({
      name: 'lb_timeCaption',
      ...text.hint,
      color: color.caption,
      text: '剩余',
      x: gap.edge,
      bottom: 21,
    }),
    countDown({
      name: 'lb_time',
      fontSize: fontSize.heading,
      bold: true,
      x: 54,
      bottom: 16,
      height: 28,
      valign: 'middle',
    }),
    sideButton({
      name: 'btn_back',
      label: '退出',
      width: 92,
      height: gap.thumb,
      labelSize: fontSize.body,
      right: gap.item,
      bottom: gap.item,
    }),
  ]);

export const trackerHelp = () =>
  button({ name: 'btn_help', skin: 'Common/btn_help.png', right: gap.item, y: 5 });

/** "通关目标", "副本奖励". */
export const trackerHeading = (words: string, y: number) =>
  label({ ...text.value, color: color.gold, text: words, x: trackerInset.side, y });

/** A caption on the left, and a named value on the right. */
export const trackerLine = <const N extends string>(caption: string, name: N, y: number) =>
  box({ x: trackerInset.side, y, width: INNER, height: 24 }, [
    label({ ...text.caption, text: caption }),
    label({ name, ...text.body, color: color.enough, width: INNER, align: 'right' }),
  ]);
