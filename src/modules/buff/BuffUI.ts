/*
 * Lays out the buff window and the lines that stand in it, with the measures they share. The sizes
 * here are starting values: `BuffLine` stretches a line to its content, and `BuffModule` then fits
 * the window to its lines. Children are reached by name from those classes, so a name changed here
 * must change there too.
 */
import { box, button, dialog, image, label, richText, view } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';
import { countDown } from '../../ui/widgets/CountDown';

const LINE_WIDTH = 330;
/**
 * The least height of a player's line; longer content makes it grow.
 */
export const LINE_HEIGHT = 67;
/** Where the texts of a line begin, beside its icon and below its title. */
const TEXT_X = 66;
const TEXT_Y = 26;
/**
 * What is left of the line beside the icon, less a gap at the right edge.
 */
const TEXT_WIDTH = LINE_WIDTH - TEXT_X - gap.item;
/**
 * Half the text width, so that two cells fit side by side. If one cell is not narrower than this,
 * `BuffLine` puts all of them in a single column.
 */
export const ROW_WIDTH = TEXT_WIDTH / 2;
export const ROW_HEIGHT = 18;

/** Small here is readable on the screen, as `BuffModule` enlarges the whole window. */
const small = { fontSize: fontSize.small } as const;
const title = { ...text.heading, fontSize: fontSize.small, x: TEXT_X, y: 6 } as const;
const paragraph = { ...small, color: color.text, width: TEXT_WIDTH, wordWrap: true, leading: 3 } as const;

/**
 * `BuffLine.fit` sets the height of `img_line` along with that of the line, so the ground covers
 * added rows.
 */
const ground = () =>
  image({ name: 'img_line', skin: 'bigImage/Buff/listbg.png', width: LINE_WIDTH, height: LINE_HEIGHT });
const frame = () =>
  image({ name: 'img_prop_bg', skin: 'GameMain/Cell_01.png', x: 8, y: 8, width: 51, height: 51 });
const icon = { x: 11, y: 11, width: 45, height: 45 } as const;

/**
 * `box_content` starts empty and receives the scrolling panel. `lb_nobuff` appears only while
 * there are no lines.
 */
export const BuffUI = dialog(
  'ui.modules.Buff.BuffUI',
  box({ width: LINE_WIDTH + 2 * gap.item, height: 404 }, [
    image({ name: 'bg_con', skin: 'bigImage/Buff/bg.png', left: 0, right: 0, height: 404 }),
    box({ name: 'box_content', x: gap.item, y: gap.item, width: LINE_WIDTH, height: 388 }, []),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: 0, visible: false }),
    label({ name: 'lb_nobuff', ...text.caption, text: '暂无状态', centerX: 0, centerY: 0, visible: false }),
  ]),
);

/**
 * `list_buff` and `desSp` begin at the same point, and a line shows one or the other. The stacks
 * and the countdown hang from the bottom of `desSp`, so they move down when it is made higher for
 * a long description.
 */
export const BuffItemUI = view(
  'ui.modules.Buff.BuffItemUI',
  box({ width: LINE_WIDTH, height: LINE_HEIGHT }, [
    ground(),
    frame(),
    image({ name: 'img_buff', ...icon }),
    label({ name: 'lb_title', ...title }),
    label({ name: 'lb_time', ...text.hint, right: gap.item, y: title.y, visible: false }),
    box({ name: 'list_buff', x: TEXT_X, y: TEXT_Y }, []),
    box({ name: 'desSp', x: TEXT_X, y: TEXT_Y, width: TEXT_WIDTH, height: 39 }, [
      richText({ name: 'des', ...paragraph }),
      label({ name: 'cengTxt', ...text.caption, ...small, bottom: gap.item }),
      countDown({
        name: 'sTxt',
        format: 'minutesLeft',
        ...small,
        color: color.enough,
        right: gap.tight,
        bottom: gap.item,
      }),
    ]),
  ]),
);

/**
 * No width is set, since `BuffLine` compares the cell's width with `ROW_WIDTH` to choose the
 * columns. The value gets its x only once the name's width is known.
 */
export const BuffAdditionItemUI = view(
  'ui.modules.Buff.BuffAdditionItemUI',
  box({ height: ROW_HEIGHT }, [
    label({ name: 'lb_name', ...text.caption, ...small }),
    label({ name: 'lb_value', ...small, color: color.enough }),
  ]),
);

export const BuffWorldLvItemUI = view(
  'ui.modules.Buff.BuffWorldLvItemUI',
  box({ width: LINE_WIDTH, height: LINE_HEIGHT }, [
    ground(),
    frame(),
    image({ skin: 'Common/ActivityIcon.png', ...icon }),
    label({ ...title, text: '世界等级' }),
    label({ ...small, color: color.enough, text: '永久', right: gap.item + gap.tight, y: gap.item }),
    richText({ name: 'html', ...paragraph, color: color.white, x: TEXT_X, y: TEXT_Y }),
  ]),
);
