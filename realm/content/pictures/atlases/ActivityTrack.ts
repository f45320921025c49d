import { veil } from '../parts/cells';
import { digits } from '../parts/digits';
import { innerPanel } from '../parts/frames';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/** Trackers at the side of the main screen, for dungeons and events. */
export const pictures: Pictures = {
  'bg.png': sized(230, 160, (g, w, h) => innerPanel(g, w, h, { alpha: 0.72 }), [20, 20, 20, 20]),
  'head.png': sized(230, 34, (g, w, h) => veil(g, w, h, '#3a1a12', 0.9)),
  'sz.png': digits('0123456789', { size: 30 }),
  's.png': caption('秒', 24),
  // The seconds stand before the second sentence, and behind the third and the fourth.
  'img_goldGod1.png': caption('财神已经降临，速去讨伐', 26),
  'img_goldGod2.png': caption('后拾取结束', 26),
  'img_goldGod3.png': caption('距离下一波怪物还有', 26),
  'img_goldGod4.png': caption('距离副本关闭还有', 26),
};

/** An event's lines come with the event. */
export const early: string[] = [];
