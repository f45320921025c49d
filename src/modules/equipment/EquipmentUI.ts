/*
 * Lays out a page of worn gear round a figure, as one tree of named nodes with no behaviour of its
 * own. Two page-sized layers share the ground: `box_lattice`, shown at first, and
 * `box_dragonequip`, hidden at first. Inside each, sets of slots lie over one another in the same
 * side columns, so code that shows one set has to hide its neighbour. Places come from small
 * functions of a row or column measured from `hall`, so moving the hall moves the figure, slots
 * and suit tabs together. The bottom buttons and `box_ui` have fixed x values and do not follow.
 */
import { box, button, clip, embed, image, label, view } from '../../kit/display/layout';
import { EquipmentZSTabItemUI } from '../../ui/cells/EquipmentZSTabItemUI';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { fontSize, gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { powerBox } from './powerLayout';
import { SLOT, slot } from './slotLayout';

/** Where the figure stands between its slots; the rebirth tabs are left of it, the side page right. */
const hall = { x: 90, width: 620, height: 524 } as const;
/**
 * 90 + 620 / 2 gives 400, the axis of the hall and not of the page. The figure, `img_platIcon`,
 * the power box and the suit tabs are placed from it, while `lb_name` gets the same centre by
 * spanning the whole hall.
 */
const MIDDLE = hall.x + hall.width / 2;
/**
 * Distance from one slot's edge to the same edge of the next. The side columns use it downwards
 * and the foot row across, so a change of `SLOT` or of the gap respaces all of them.
 */
const STEP = SLOT + gap.item;
/**
 * The tabs in `box_zsbtns` are stacked from y 0, the tenth at 9 * `gap.thumb`. They get no names,
 * so their order in the box is what tells them apart.
 */
const REBIRTH_LEVELS = 10;

/**
 * Rows count from 0: `left(0)` is [124, 20] and `left(1)` is one `STEP` lower. `as const` keeps
 * the result a pair, not an array of unknown length.
 */
const left = (row: number) => [hall.x + 34, 20 + row * STEP] as const;
/**
 * Mirrors `left`. A node's x is its left edge, so `SLOT` is taken off as well: the slot ends at
 * 676, which is 34 inside the hall's edge at 710, just as the left column starts 34 inside the
 * other edge.
 */
const right = (row: number) => [hall.x + hall.width - 34 - SLOT, 20 + row * STEP] as const;
/**
 * Column 0 starts at x 124, in line with the left column. The y stays 446 whatever `STEP` is, so
 * after enlarging a slot, check that rows 4 and 5 of the side columns still end above this row.
 */
const foot = (column: number) => [hall.x + 34 + column * STEP, 446] as const;

/**
 * For containers that cover the whole page and lie over each other. With `mouseThrough`, a click
 * on an empty part of one is not held back from what lies below, such as the rebirth tabs.
 */
const area = { ...pageSize, mouseThrough: true } as const;
/**
 * Shared by the five buttons under the hall, which ends at 524. Their x values run from 90 in
 * steps of 126, the width of 116 plus 10, so the last one, at 594, ends at 710 with the hall.
 */
const small = { y: 532, width: 116, height: gap.thumb, labelSize: fontSize.body } as const;

/**
 * A caption on a strip in the row of suits; `place` counts from 0. Place 0 stands at 175 and place
 * 4 at 535. `img_select` has the same size and starts over place 0, so to mark another tab it must
 * move by 90 for each place. The type parameter keeps the name as a literal.
 */
const suitTab = <const N extends string>(name: N, place: number, caption: string) =>
  box({ name, x: MIDDLE - 225 + place * 90, y: 464, width: 88, height: gap.thumb }, [
    image({ skin: 'Common/row.png', width: 88, height: gap.thumb }),
    label({ text: caption, ...text.value, width: 88, height: gap.thumb, align: 'center', valign: 'middle' }),
  ]);

/** What somebody wears: the player himself, or the one whom he looks at. */
export const EquipmentUI = view(
  'ui.modules.bag.EquipmentUI',
  box(pageSize, [
    image({ skin: 'Equipment/hall.png', ...hall }),
    box({ name: 'bg', ...hall }),
    box({ name: 'box_player', x: MIDDLE, y: 380 }),
    image({ name: 'img_platIcon', x: MIDDLE - 140, y: 16, width: 28, height: 28 }),
    label({
      name: 'lb_name',
      ...text.title,
      fontSize: fontSize.heading,
      x: hall.x,
      y: 18,
      width: hall.width,
      align: 'center',
    }),
    powerBox(MIDDLE - 140, 394),
    box(
      { name: 'box_zsbtns' },
      Array.from({ length: REBIRTH_LEVELS }, (_, level) =>
        embed(EquipmentZSTabItemUI, { y: level * gap.thumb }),
      ),
    ),

    box({ name: 'box_lattice', ...area }, [
      box({ name: 'box_basic', ...area }, [
        slot(['box_lattice1', 'img_putong01'], 'weapon', left(0)),
        slot(['box_lattice2', 'img_putong02'], 'armour', left(1)),
        slot(['box_lattice3', 'img_putong03'], 'bracer', left(2)),
        slot(['box_lattice4', 'img_putong04'], 'legs', left(3)),
        slot(['box_lattice5', 'img_putong05'], 'belt', left(4)),
        slot(['box_lattice6', 'img_putong06'], 'helmet', right(0)),
        slot(['box_lattice7', 'img_putong07'], 'necklace', right(1)),
        slot(['box_lattice8', 'img_putong08'], 'cloak', right(2)),
        slot(['box_lattice9', 'img_putong09'], 'ring', right(3)),
        slot(['box_lattice10', 'img_putong10'], 'boots', right(4)),
      ]),
      box({ name: 'box_other', ...area, visible: false }, [
        slot(['box_protect', 'img_protect'], 'shield', left(0)),
        slot(['box_foot', 'img_teshu'], 'boots', right(0)),
        box({
          name: 'box_lattice12',
          x: right(1)[0],
          y: right(1)[1],
          width: SLOT,
          height: SLOT,
          visible: false,
        }),
      ]),
      clip({
        name: 'btn_changEquip',
        skin: 'Equipment/turn.png',
        clipX: 2,
        index: 1,
        x: right(5)[0],
        y: right(5)[1],
      }),
      slot(['box_yuxi', 'img_sheji01'], 'medal', foot(0)),
      slot(['box_hufu', 'img_sheji02'], 'medal', foot(1)),
      slot(['box_yupei', 'img_sheji03'], 'necklace', foot(2)),
      slot(['box_longzhu', 'img_sheji04'], 'charm', foot(3)),
      slot(['box_xxj', 'img_zhuxian01'], 'weapon', foot(4)),
      slot(['box_lxj', 'img_zhuxian02'], 'weapon', foot(5)),
      slot(['box_zxj', 'img_zhuxian03'], 'weapon', foot(6)),
      slot(['box_jxj', 'img_zhuxian04'], 'weapon', foot(7)),
    ]),

    box({ name: 'box_dragonequip', ...area, visible: false }, [
      box({ name: 'box_dragons', ...area }, [
        slot(['box_dragon1', 'img_dragon1'], 'weapon', left(0)),
        slot(['box_dragon2', 'img_dragon2'], 'helmet', left(1)),
        slot(['box_dragon3', 'img_dragon3'], 'armour', left(2)),
        slot(['box_dragon4', 'img_dragon4'], 'necklace', left(3)),
        slot(['box_dragon5', 'img_dragon5'], 'bracer', left(4)),
        slot(['box_dragon6', 'img_dragon6'], 'bracer', right(0)),
        slot(['box_dragon7', 'img_dragon7'], 'ring', right(1)),
        slot(['box_dragon8', 'img_dragon8'], 'ring', right(2)),
        slot(['box_dragon9', 'img_dragon9'], 'belt', right(3)),
        slot(['box_dragon10', 'img_dragon10'], 'boots', right(4)),
      ]),
      box({ name: 'box_baihu', ...area, visible: false }, [
        slot(['box_baihu1', 'img_baihu1'], 'weapon', left(0)),
        slot(['box_baihu2', 'img_baihu2'], 'helmet', left(1)),
        slot(['box_baihu3', 'img_baihu3'], 'armour', left(2)),
        slot(['box_baihu4', 'img_baihu4'], 'helmet', left(3)),
        slot(['box_baihu5', 'img_baihu5'], 'shoulder', left(4)),
        slot(['box_baihu6', 'img_baihu6'], 'helmet', left(5)),
        slot(['box_baihu7', 'img_baihu7'], 'legs', right(0)),
        slot(['box_baihu8', 'img_baihu8'], 'shield', right(1)),
        slot(['box_baihu9', 'img_baihu9'], 'necklace', right(2)),
        slot(['box_baihu10', 'img_baihu10'], 'charm', right(3)),
        slot(['box_baihu11', 'img_baihu11'], 'bracer', right(4)),
        slot(['box_baihu12', 'img_baihu12'], 'medal', right(5)),
      ]),
      box({ name: 'box_qinglong', ...area, visible: false }),
      suitTab('box_suit1', 0, '龙装'),
      suitTab('box_suit2', 1, '白虎'),
      suitTab('box_suit3', 2, '青龙'),
      suitTab('box_suit4', 3, '朱雀'),
      suitTab('box_suit5', 4, '玄武'),
      image({
        name: 'img_select',
        skin: 'Common/xuanzhong.png',
        x: MIDDLE - 225,
        y: 464,
        width: 88,
        height: gap.thumb,
      }),
    ]),

    sideButton({ name: 'btn_detailed', label: '详细属性', ...small, x: 90 }),
    sideButton({ name: 'btn_suit', label: '套 装', ...small, x: 216 }),
    sideButton({ name: 'btn_fortifiers', label: '属性药水', ...small, x: 342 }),
    sideButton({ name: 'btn_changeguise', label: '换 装', ...small, x: 468 }),
    button({ name: 'btn_special', skin: 'Common/btn_red.png', ...small, x: 594 }, [
      image({ name: 'img_special', skin: 'Bag/shenzhuang.png', centerX: 0, centerY: 0 }),
    ]),
    box({ name: 'box_ui', x: 718, width: 333, height: pageSize.height }),
  ]),
);
