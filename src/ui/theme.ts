// The palette of all layouts. A layout names what a text is for, and takes no colour or size of its own:
//
//     label({ name: 'lb_name', ...text.heading, x: gap.edge })
//     label({ name: 'lb_cost', ...text.value, color: color.short })
import { ColorUtils } from '../core/ColorUtils';

export const color = {
  // On lacquer
  /** Titles, names, and the one figure that matters. */
  bright: '#ffe2a6',
  /** Running text and values. */
  text: ColorUtils.Color_f2ceaa,
  /** What stands before a value: "攻击：". */
  caption: '#c7baaa',
  /** Hints, and what is locked or over. */
  faint: ColorUtils.DARK_GREY_TEXT,
  white: ColorUtils.whiteStr,
  gold: ColorUtils.YELLOW_TEXT,
  /** Met, gained, the next level's value. */
  enough: ColorUtils.GREEN_TEXT,
  /** Missing, refused, used up. */
  short: ColorUtils.RED_TEXT,
  /** Time that runs out. */
  urgent: ColorUtils.ORANGE_TEXT,
  /** Can be pressed, inside a text. */
  link: ColorUtils.BLUE_TEXT,
  /** Around text that stands on a picture or on the map. */
  outline: '#1a0f08',

  // On parchment
  ink: '#4a2f1a',
  inkFaint: '#8d7a5c',
  inkRed: ColorUtils.Color_a7222d,
} as const;

/**
 * In stage pixels. A phone of 844 × 390 shows them at 0.54 of their size, with a home bar at 0.51. Nobody reads a text
 * below 9 there, so `small` is the least.
 */
export const fontSize = { small: 18, body: 21, heading: 22, title: 28, huge: 40 } as const;

export const gap = {
  /** Between an icon and its text. */
  tight: 4,
  /** Between cells and rows. */
  item: 8,
  /** Between groups, and from a panel's edge to what is in it. */
  edge: 16,
  /** Between the areas of a page. */
  wide: 24,
  /** From one line of `body` text to the next. */
  line: 30,
  /** The least side of anything that a thumb has to hit. */
  thumb: 44,
} as const;

const outlined = { stroke: 3, strokeColor: color.outline } as const;

/** To be spread into a label. */
export const text = {
  title: { fontSize: fontSize.title, color: color.bright, bold: true, ...outlined },
  heading: { fontSize: fontSize.heading, color: color.bright, bold: true },
  body: { fontSize: fontSize.body, color: color.text },
  caption: { fontSize: fontSize.body, color: color.caption },
  value: { fontSize: fontSize.body, color: color.bright },
  hint: { fontSize: fontSize.small, color: color.faint },
  /** On a picture, or over the map. */
  overlay: { fontSize: fontSize.small, color: color.white, ...outlined },
  ink: { fontSize: fontSize.body, color: color.ink },
} as const;
