import { image, label } from '../../kit/display/layout';
import { pageSize } from '../frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../theme';

/** The size of the banner at the head of an event's page. */
export const activityBanner = { width: pageSize.width, height: 150 } as const;

const BODY_TOP = activityBanner.height + 44;

/** What is left below the head. */
export const activityBody = {
  x: 0,
  y: BODY_TOP,
  width: pageSize.width,
  height: pageSize.height - BODY_TOP,
} as const;

/** A row of five cards, with room above it for purses and a button. */
export const cardRow = {
  x: 0,
  y: BODY_TOP + 78,
  width: pageSize.width,
  height: 284,
  sideways: true,
  repeatY: 1,
  spaceX: 30,
  selectEnable: false,
} as const;

/** Rows that scroll, from top to bottom. */
export const rowList = { repeatX: 1, spaceY: gap.tight, selectEnable: false } as const;

const line = {
  y: activityBanner.height + 4,
  height: 34,
  valign: 'middle',
  fontSize: fontSize.small,
} as const;

/** The head of an event's page: its banner `img_bg`, and below it `lb_time` and `lb_text`, which the page fills. */
export const activityHead = (skin?: string, timeCaption = '活动时间：') =>
  [
    image({ name: 'img_bg', skin, ...activityBanner }),
    image({ skin: 'Common/row.png', y: line.y, width: pageSize.width, height: line.height }),
    label({ ...text.caption, ...line, x: gap.edge, text: timeCaption }),
    label({ name: 'lb_time', ...text.value, ...line, color: color.enough, x: 101 }),
    label({ name: 'lb_text', ...text.body, ...line, right: gap.edge, width: 590, align: 'right' }),
  ] as const;
