/*
 * Lays out the page of the signs: the grid and its power on the left, and a side panel with the
 * attributes, a hint and the ways to get more. Small functions place the repeated lines of the
 * panel by their number. The three links and the hidden `list_way` start at the same spot, so
 * showing one means hiding the other.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { PropRender } from '../../ui/cells/PropRender';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { powerBox } from './powerLayout';
import { ZodiacSignsItemUI } from './ZodiacSignsItemUI';

/**
 * The grid is drawn at scale 1.4, so its 372 take up about 521 here: from 85 to 606, within the
 * 690.
 */
const SKY = 690;
/**
 * Starts 8 to the right of the sky and ends at 1051.
 */
const side = { x: 698, width: 353 } as const;
/**
 * Common left edge of the panel's text.
 */
const LEFT = side.x + gap.wide;

/**
 * Centred over the full panel, not over the text column from `LEFT`.
 */
const heading = (caption: string, y: number) =>
  label({ text: caption, ...text.heading, ...side, y, align: 'center' });

const attribute = <const N extends string>(name: N, caption: string, line: number) =>
  box({ x: LEFT, y: 58 + line * gap.line }, [
    label({ text: caption, ...text.caption }),
    label({ name, text: '0', ...text.value, x: 60 }),
  ]);

/**
 * The label is only styled as a link; its text and its click are added elsewhere.
 */
const way = <const N extends string>(name: N, line: number) =>
  label({ name, ...text.body, color: color.link, underline: true, x: LEFT, y: 360 + line * gap.thumb });

/** The twelve signs that somebody wears, and what they give together. */
export const ZodiacSignsUI = view(
  'ui.modules.bag.ZodiacSignsUI',
  box(pageSize, [
    image({ skin: 'Equipment/sky.png', width: SKY, height: pageSize.height }),
    image({ name: 'img_eff', x: SKY / 2, y: 250 }),
    list({
      name: 'list',
      cell: ZodiacSignsItemUI,
      x: 85,
      y: 80,
      width: 372,
      height: 260,
      repeatX: 4,
      spaceX: 44,
      spaceY: 40,
      scale: 1.4,
    }),
    powerBox(SKY / 2 - 140, 500),

    image({ skin: 'Common/panel.png', ...side, height: pageSize.height }),
    heading('生肖属性', 20),
    attribute('lb_attack', '攻击：', 0),
    attribute('lb_defense', '防御：', 1),
    attribute('lb_hp', '生命：', 2),
    image({ skin: 'Common/line.png', x: LEFT, y: 156 }),
    label({
      name: 'lb_text',
      ...text.hint,
      x: LEFT,
      y: 178,
      width: side.width - 2 * gap.wide,
      wordWrap: true,
      leading: gap.item,
    }),
    heading('获取途径', 320),
    way('lb_link1', 0),
    way('lb_link2', 1),
    way('lb_link3', 2),
    list({ name: 'list_way', cell: PropRender, x: LEFT, y: 360, width: 300, height: 62, visible: false }),
    box({ name: 'box_go', right: gap.wide, bottom: gap.edge, width: 156, height: 52 }, [
      mainButton({ name: 'btn_go', label: '前往提升' }),
    ]),
  ]),
);
