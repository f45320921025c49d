// Pieces that the guild's layouts share.
import { LONGEST_NAME } from '../../core/helpers/playerText';
import { box, image, label, textInput } from '../../kit/display/layout';
import type { NodeProps } from '../../kit/display/Node';
import { color, gap, text } from '../../ui/theme';
import { UIEnum } from '../../ui/UIEnum';
import { UiModel } from '../../ui/UiModel';

/**
 * A function, so the path is put together when it is asked for and not when the module loads.
 */
export const familyAtlas = () => `${UiModel.UI_PATH}${UIEnum.FAMILY}.atlas`;

/** Below the tabs of the guild window's first page. */
export const subPage = { width: 1051, height: 534 } as const;
/**
 * Shared by the column titles and the headings, whose labels are placed within this height.
 */
export const HEAD_HEIGHT = 32;

/**
 * Pins a node to the four edges of its parent. Spread it before a single edge that should differ,
 * as `box_create` does with `top`; the other way round it would overwrite that edge.
 */
export const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * `x` is the left edge counted from the start of the row. Titles and cells both take their place
 * from it, which keeps them aligned.
 */
export interface Column {
  readonly title: string;
  readonly x: number;
  readonly width: number;
}

/** Columns side by side, from their titles and widths. */
export function columns(...list: [title: string, width: number][]): Column[] {
  // Running right edge of the columns placed so far.
  let end = 0;
  // `end` is raised first and the width taken off again, which gives the edge before this column.
  // Widths of 184, 170 and 80 thus start at 0, 184 and 354.
  return list.map(([title, width]) => ({ title, width, x: (end += width) - width }));
}

/** A text in its column, as high as its row. */
export const cell = <const N extends string>(name: N, { x, width }: Column, tint: string = color.text) =>
  label({ name, ...text.body, color: tint, x, width, top: 0, bottom: 0, align: 'center', valign: 'middle' });

/**
 * `place` must bring the width, since the band stretches over the box and the titles lie at
 * absolute positions in it. It is spread last, so it could also replace the height.
 */
export const columnTitles = (list: readonly Column[], place: NodeProps & { width: number }) =>
  box({ height: HEAD_HEIGHT, ...place }, [
    image({ skin: 'Common/band.png', ...whole }),
    ...list.map(({ title, x, width }) =>
      label({ ...text.value, text: title, x, width, height: HEAD_HEIGHT, align: 'center', valign: 'middle' }),
    ),
  ]);

/**
 * `y` is the top of the band; the words are centred on it both ways.
 */
export const heading = (words: string, y: number) =>
  box({ left: gap.edge, right: gap.edge, y, height: HEAD_HEIGHT }, [
    image({ skin: 'Common/band.png', ...whole }),
    label({ text: words, ...text.heading, centerX: 0, centerY: 0 }),
  ]);

/** A caption, and behind it the label of its value. */
export const fact = <const N extends string>(caption: string, name: N, y: number, valueX = 110) =>
  box({ left: gap.edge, right: gap.edge, y, height: gap.line }, [
    image({ skin: 'Common/row.png', ...whole, alpha: 0.6 }),
    label({ text: caption, ...text.caption, x: gap.edge, centerY: 0 }),
    label({ name, ...text.value, x: valueX, height: gap.line, valign: 'middle' }),
  ]);

/** The guild's notice on a sheet of paper; a `ScrollLabel` makes it scroll. */
export const noticeSheet = <const N extends string>(name: N, y: number, width: number, height: number) =>
  box({ x: gap.edge, y, width, height }, [
    image({ skin: 'Common/paper.png', width, height }),
    label({
      name,
      ...text.ink,
      x: gap.edge,
      y: gap.edge,
      width: width - 2 * gap.edge,
      height: height - 2 * gap.edge,
      wordWrap: true,
      leading: gap.item,
    }),
  ]);

/**
 * The input lies 14 inside its picture on either side: the picture spans 90 to 400, the text 104
 * to 386. Limit and prompt both use `LONGEST_NAME`, so the number shown is the one enforced. The
 * node's name is fixed, so a dialog should hold one such field; the founding form and the renaming
 * dialog share it.
 */
export const nameField = (y: number) =>
  box({ centerX: 0, y, width: 400, height: gap.thumb }, [
    label({ text: '宗门名称', ...text.caption, centerY: 0 }),
    image({ skin: 'Common/input.png', x: 90, width: 310, height: gap.thumb }),
    textInput({
      name: 'input_fmName',
      ...text.value,
      x: 104,
      width: 282,
      height: gap.thumb,
      valign: 'middle',
      maxChars: LONGEST_NAME,
      prompt: `最多${LONGEST_NAME}个字`,
      promptColor: color.faint,
    }),
  ]);
