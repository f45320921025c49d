/*
 * Lays out a page in two parts: the wheel with its list on the left, and a panel that takes the
 * rest of the page's width on the right. Small builders make the panel's headings, attribute rows
 * and links from shared measures, so a change to one measure moves all that use it. The texts here
 * are starting values; whoever opens the view reaches the parts to be filled by their names.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { powerBox } from '../powerLayout';
import { wheel } from './wheel';

const side = { x: wheel.width + gap.item, width: pageSize.width - wheel.width - gap.item } as const;
/**
 * The edge is taken off twice from the width, since x has already moved in by one.
 */
const inner = { x: side.x + gap.edge, width: side.width - 2 * gap.edge } as const;
const ROW = 38;
/**
 * The crest's image gets no width of its own; this number only centres it, so a picture of another
 * width would stand off the middle.
 */
const CREST = 240;

const heading = (caption: string, y: number) =>
  box({ ...inner, y, height: 36 }, [
    image({ skin: 'Common/band.png', width: inner.width, height: 36 }),
    label({
      text: caption,
      ...text.heading,
      width: inner.width,
      height: 36,
      align: 'center',
      valign: 'middle',
    }),
  ]);

/**
 * Measured from the row's own box, not from the page. The 4 taken off are the space between rows:
 * row 0 covers 62 to 96, row 1 begins at 100.
 */
const line = { x: gap.edge, width: inner.width - 2 * gap.edge, height: ROW - 4, valign: 'middle' } as const;

/**
 * The const type parameter keeps the name a literal type, so that the view can offer the label as
 * a typed member.
 */
const attribute = <const N extends string>(name: N, caption: string, row: number) =>
  box({ x: inner.x, y: 62 + row * ROW }, [
    image({ skin: 'Common/row.png', width: inner.width, height: line.height, alpha: 0.6 }),
    label({ text: caption, ...text.caption, ...line }),
    label({ name, text: '0', ...text.value, ...line, align: 'right' }),
  ]);

/**
 * The row sets the place, not the digit in the name: lb_link1 stands last, in row 2.
 */
const way = <const N extends string>(name: N, words: string, row: number) =>
  label({
    name,
    text: words,
    ...text.body,
    color: color.link,
    underline: true,
    ...inner,
    y: 372 + row * gap.thumb,
    height: gap.thumb,
    align: 'center',
    valign: 'middle',
  });

/** The twelve signs that somebody wears, and what they give together. */
export const ZodiacSignsUI = view(
  'ui.modules.bag.ZodiacSignsUI',
  box(pageSize, [
    image({ skin: 'bigImage/Equipment/sky.png', width: wheel.width, height: wheel.height }),
    box({ name: 'img_eff', x: wheel.x, y: wheel.y }),
    box({ name: 'list', width: wheel.width, height: wheel.height }),
    powerBox(wheel.x - 140, 526),

    image({ skin: 'Common/panel.png', ...side, height: pageSize.height }),
    heading('生肖属性', gap.edge),
    attribute('lb_attack', '攻击', 0),
    attribute('lb_defense', '防御', 1),
    attribute('lb_hp', '生命', 2),
    label({
      name: 'lb_text',
      ...text.caption,
      fontSize: fontSize.small,
      x: inner.x + gap.item,
      y: 196,
      width: inner.width - 2 * gap.item,
      wordWrap: true,
      leading: gap.item,
    }),
    image({ name: 'img_crest', x: side.x + (side.width - CREST) / 2, y: 310 }),
    box({ name: 'box_ways', mouseThrough: true }, [
      heading('获取途径', 330),
      way('lb_link2', '首领：夺取生肖', 0),
      way('lb_link3', '更多获取途径', 1),
      way('lb_link1', '锻造：合成更高阶的生肖', 2),
    ]),
    box({ name: 'box_go', x: side.x + (side.width - 156) / 2, bottom: gap.edge, width: 156, height: 52 }, [
      mainButton({ name: 'btn_go', label: '前往提升' }),
    ]),
  ]),
);
