/*
 * Lays out the page of the treasure hunt: the hall with its prize slots and two draw buttons on
 * the left, two lists of records on the right. Texts, icons and prizes that change are left blank
 * here and filled by TreasureMediator, which finds the parts by name.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { goldButton, mainButton } from '../../ui/widgets/controls';
import { TreasureRecordItemRender } from './TreasureRecordItemRender';

const HALL = 730;
/**
 * The right column starts one gap after the hall and takes the rest of the page's width.
 */
const side = { x: HALL + gap.item, width: pageSize.width - HALL - gap.item, height: 286 } as const;
/**
 * Slots are placed by their middles, so half of this is taken off: [170, 115] puts the corner at
 * 124, 69.
 */
const SLOT = 92;

/** Middles of the prizes: a ring, against the clock from the upper left, and two great ones inside it. */
const slots = [
  [170, 115],
  [90, 245],
  [170, 375],
  [365, 412],
  [560, 375],
  [640, 245],
  [560, 115],
  [365, 72],
  [235, 245],
  [495, 245],
];

const drawButton = { y: 512, width: 200, height: 56, singleClick: true } as const;
/**
 * No x here, since it differs by draw: the button, icon and text of the second draw each lie 290
 * to the right of the first's.
 */
const keys = { ...text.overlay, y: 482, width: 170 } as const;
const keyIcon = { y: 474, width: 32, height: 32 } as const;

/**
 * The const type parameter keeps the name as a literal type instead of widening it to string.
 */
const records = <const N extends string>(name: N, title: string, y: number) =>
  box({ ...side, y }, [
    image({ skin: 'Common/panel.png', width: side.width, height: side.height }),
    image({ skin: 'Common/band.png', centerX: 0, y: 10, width: 280, height: 32 }),
    label({ ...text.heading, text: title, y: 15, width: side.width, align: 'center' }),
    list({
      name,
      cell: TreasureRecordItemRender,
      x: 20,
      y: 48,
      width: 280,
      height: 225,
      repeatX: 1,
      selectEnable: false,
    }),
  ]);

/**
 * The mediator makes one prize cell per child of box_di and puts it into box_items at the slot's
 * coordinates. So box_di may hold nothing but slots, both boxes must share one origin, and
 * box_items comes later to lie above the slots.
 */
export const NewTreasureCommonUI = view(
  'ui.modules.Treasure.NewTreasureCommonUI',
  box(pageSize, [
    image({ skin: 'bigImage/Treasure/hall.jpg', width: HALL, height: pageSize.height }),
    image({ skin: 'Treasure/chest.png', x: 255, y: 130 }),
    box(
      { name: 'box_di' },
      slots.map(([x, y]) =>
        image({ skin: 'Treasure/slot.png', x: x - SLOT / 2, y: y - SLOT / 2, width: SLOT, height: SLOT }),
      ),
    ),
    box({ name: 'box_items' }),
    label({ ...text.overlay, text: '个人祝福：', x: gap.wide, y: 26 }),
    label({ name: 'lbl_zhufuzhi', ...text.title, color: color.gold, x: 112, y: 18 }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', x: HALL - 58, y: 18 }),
    image({ name: 'img_key1', ...keyIcon, x: 146 }),
    label({ name: 'lb_key1', ...keys, x: 182 }),
    goldButton({ name: 'btn_1', ...drawButton, x: 120 }),
    image({ name: 'img_key2', ...keyIcon, x: 436 }),
    label({ name: 'lb_key2', ...keys, x: 472 }),
    mainButton({ name: 'btn_2', ...drawButton, x: 410 }),
    records('list_record1', '全服记录', 0),
    records('list_record', '我的记录', pageSize.height - side.height),
    label({
      name: 'lb_none',
      ...text.hint,
      text: '还没有寻过宝',
      x: side.x,
      y: 440,
      width: side.width,
      align: 'center',
    }),
  ]),
);
