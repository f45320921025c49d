/*
 * Holds the sizes and small builders that the pages of the pass share, so that their parts line
 * up. The tracks begin at 46 and 206 and are 152 high, which leaves 8 between them and 70 below
 * the second, up to the column's 428.
 */
import { button, image, label } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';
import { rewardRow } from '../../ui/widgets/RewardRow';

export const passPage = { width: 790, height: 494 } as const;

/** A level's column: its head, then the two tracks, then its button. */
export const column = { width: 136, height: 428, normal: 46, high: 206, track: 152 } as const;

/**
 * The `const` type parameter keeps the name as a literal type, where a plain `string` would lose
 * it.
 */
export const columnHead = <const N extends string>(name: N) =>
  label({ name, ...text.heading, y: 12, width: column.width, align: 'center' });

/**
 * `top` is the top of a track, not of the row: 46 puts the rewards at 56.
 */
export const trackRewards = <const N extends string>(name: N, top: number) =>
  rewardRow({ name, y: top + 10, width: column.width, columns: 1 });

/** Lies over a track's rewards once he has them. */
export const trackStamp = <const N extends string>(name: N, top: number) =>
  image({ name, skin: 'Common/HasReceived.png', centerX: 0, y: top + 48, mouseEnabled: false });

export const passTab = <const N extends string>(name: N, caption: string, x: number, y = 0) =>
  button({
    name,
    skin: 'Common/tab.png',
    label: caption,
    labelSize: fontSize.body,
    labelColors: color.bright,
    x,
    y,
    width: 120,
    height: gap.thumb,
  });
