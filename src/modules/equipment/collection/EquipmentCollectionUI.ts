/*
 * Lays out the collection window: the stage tree on the left; on the right the picture beside
 * three tiers, then the row of pieces, and the progress bar at the foot. Blocks are placed from
 * one another, so a change of the tree's or the picture's size shifts what follows.
 * `EquipmentCollectionModule` fills the nodes by name and uses `BAR` to turn a count into a width,
 * which keeps the bar and its marks in agreement.
 */
import { box, button, embed, fontClip, image, label, list, panel, view } from '../../../kit/display/layout';
import { ECAttributeItemRender } from '../../../ui/cells/ECAttributeItemRender';
import { PropsView } from '../../../ui/cells/PropsView';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { COLLECTION_STEPS } from '../tables';
import { ECItem } from './ECItem';
import { panelModelView } from './PanelModelView';

const size = { width: 1140, height: 664 } as const;
/**
 * Room that the frame takes at the top and the sides; the content starts inside it.
 */
const { top, side } = dialogInset;
/**
 * The panel within keeps 10 free on each side, which leaves 178, the width of a tree entry.
 */
const tree = { x: side, y: top, width: 198, height: 580 } as const;
/**
 * The right part, one gap after the tree; the rows of pieces and of progress span its full width.
 */
const page = { x: tree.x + tree.width + gap.item, width: 874 } as const;
const picture = { x: page.x, y: top, width: 520, height: 348 } as const;
/**
 * Three tiers of 116 make 348, the height of the picture beside them, so the two should be changed
 * together.
 */
const tiers = { x: page.x + picture.width + gap.item, width: 346, height: 116 } as const;
const PIECES_Y = top + picture.height + gap.item;
/**
 * The row of pieces is 120 high, which leaves 8 before the foot.
 */
const FOOT_Y = PIECES_Y + 128;

/** The bar, and where on it each step stands. */
export const BAR = { width: 420, height: 24, marks: [147, 298, 420] } as const;

/**
 * `sheet` lists the characters in the order in which the picture holds them, so the two must
 * match. Both power figures use it.
 */
const digits = { skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 0 } as const;

/**
 * Tiers are stacked from `top`, each shortened by `gap.tight` to leave a seam. The picture and the
 * list must stay children of the same box, because the module finds `img_tier` through the list's
 * parent.
 */
const tier = <const N extends string>(name: N, index: number) =>
  box({ ...tiers, y: top + index * tiers.height, height: tiers.height - gap.tight }, [
    image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ name: 'img_tier', skin: `EquipmentCollection/tier${index}.png`, x: gap.edge, centerY: 0 }),
    list({ name, cell: ECAttributeItemRender, x: 124, centerY: 0, width: 200, height: 75, repeatX: 1 }),
  ]);

/**
 * Centres a disc of 40 on the step's mark: the first spans 127 to 167. With y -8 it reaches from
 * -8 to 32, evenly over the bar's height of 24. Its number comes from the same steps that the
 * module measures by.
 */
const mark = (index: number) =>
  box({ x: BAR.marks[index] - 20, y: -8, width: 40, height: 40 }, [
    image({ skin: 'EquipmentCollection/mark.png' }),
    label({
      text: String(COLLECTION_STEPS[index]),
      ...text.overlay,
      width: 40,
      height: 40,
      align: 'center',
      valign: 'middle',
    }),
  ]);

/**
 * Order is depth here: `box_progeffect` comes after the marks, so effects play above them.
 * `sp_gotall` and `btn_active` share one place, and the module shows one or the other.
 */
export const EquipmentCollectionUI = view(
  'ui.modules.Equipment.EquipmentCollectionUI',
  box(size, [
    dialogFrame('EquipmentCollection/title.png'),
    image({ skin: 'Common/panel.png', ...tree }),
    panel({ name: 'panle_list', x: tree.x + 10, y: top + 10, width: 178, height: 474 }),
    image({ skin: 'Common/line.png', x: tree.x + 10, y: top + 490, width: 178 }),
    box({ x: tree.x, y: top + 506, width: tree.width, height: 64 }, [
      label({ text: '收集总战力', ...text.caption, width: tree.width, align: 'center' }),
      fontClip({ name: 'fc_1', ...digits, centerX: 0, y: 26 }),
    ]),

    image({ name: 'img_desc', ...picture }),
    panelModelView({ name: 'box_model', x: picture.x + 190, y: top + 16, width: 310, height: 320 }),
    box({ x: picture.x + 20, y: top + 262, width: 170, height: 64 }, [
      label({ text: '集齐可得战力', ...text.overlay, width: 170, align: 'center' }),
      fontClip({ name: 'fc_jie_power', ...digits, centerX: 0, y: 24 }),
    ]),
    button({ name: 'box_help', skin: 'Common/btn_help.png', x: picture.x + picture.width - 54, y: top + 16 }),
    tier('list_attr0', 0),
    tier('list_attr1', 1),
    tier('list_attr2', 2),

    image({ skin: 'Common/panel.png', ...page, y: PIECES_Y, height: 120 }),
    list({
      name: 'list_items',
      cell: ECItem,
      x: page.x + 13,
      y: PIECES_Y + 14,
      width: 850,
      height: 100,
      repeatX: 10,
      spaceX: 3,
    }),

    image({ skin: 'Common/row.png', ...page, y: FOOT_Y, height: 96 }),
    label({ text: '收集进度', ...text.caption, x: page.x + gap.wide, y: FOOT_Y + 22 }),
    label({
      name: 'lbl_collectionjindu',
      ...text.heading,
      x: page.x + gap.wide,
      y: FOOT_Y + 50,
      width: 72,
      align: 'center',
    }),
    box({ x: page.x + 116, y: FOOT_Y + 36 }, [
      image({ skin: 'Common/barBg.png', x: -3, width: BAR.width + 6, height: BAR.height }),
      box({ name: 'sp_progmask', y: 3, width: BAR.width, height: BAR.height, clip: true }, [
        image({ skin: 'Common/barGold.png', width: BAR.width, height: BAR.height - 6 }),
      ]),
      mark(0),
      mark(1),
      mark(2),
      box({ name: 'box_progeffect', y: BAR.height / 2 }),
    ]),
    label({ text: '集齐\n奖励', ...text.caption, x: page.x + 572, y: FOOT_Y + 26, leading: gap.tight }),
    embed(PropsView, { name: 'img_rewardbox', x: page.x + 616, y: FOOT_Y + 17 }),
    mainButton({
      name: 'btn_active',
      singleClick: true,
      label: '激 活',
      x: page.x + page.width - 172,
      y: FOOT_Y + 22,
    }),
    image({ name: 'sp_gotall', skin: 'EquipmentCollection/gotAll.png', x: page.x + 716, y: FOOT_Y + 8 }),
  ]),
);
