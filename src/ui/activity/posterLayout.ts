import { image, label } from '../../kit/display/layout';
import { pageSize } from '../frame/CommonModuleUI';
import { color, text } from '../theme';

/** The size of the picture of a page that has only one thing to say. */
const activityPoster = { width: pageSize.width, height: 340 } as const;

/** A large picture above a panel with `lb_time` and `lb_text`; the panel's right half is the page's own. */
export const posterHead = (skin: string) =>
  [
    image({ name: 'img_bg', skin, ...activityPoster }),
    image({ skin: 'Common/panel.png', y: 348, width: pageSize.width, height: 232 }),
    label({ ...text.heading, text: '活动时间', x: 36, y: 372 }),
    label({ name: 'lb_time', ...text.body, color: color.enough, x: 36, y: 404, width: 440, wordWrap: true }),
    label({ ...text.heading, text: '活动介绍', x: 36, y: 458 }),
    label({ name: 'lb_text', ...text.body, x: 36, y: 490, width: 440, wordWrap: true, leading: 6 }),
    image({ skin: 'Common/lineUpright.png', x: 500, y: 364, height: 200 }),
  ] as const;

/** In the right half of a poster's panel: rewards, and the button below them. */
export const posterRewards = { x: 520, y: 384, width: 520, names: true } as const;
export const posterButton = { x: 702, y: 500, width: 156, height: 52 } as const;
