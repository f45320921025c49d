/*
 * Builds the equipment page as one tree of named nodes, which the mediators then reach by those
 * names. Positions come from the measures of the hall and from small functions that take a row or
 * a place, so the slots follow when the hall changes. Ordinary pieces and special sets have two
 * boxes over the same area, and the ordinary box holds two more that share the front of the dais.
 * At first the ordinary box and its basic part are visible; the boxes they alternate with start
 * hidden until the mediator switches them.
 */
import { EquipPosEnum as Pos } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { box, button, clip, embed, image, label, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { equipSlot, SLOT } from '../../../ui/widgets/EquipSlot';
import { figureBox } from '../../../ui/widgets/FigureBox';
import { rebirthTabs } from '../../../ui/widgets/RebirthTabs';
import { slotGroup } from '../../../ui/widgets/SlotGroup';
import { powerBox } from '../powerLayout';
import { GUARD_EQUIP } from '../terms';
import { hall } from './hall';

/**
 * 355 in a hall 710 wide. Pillars, totem, figure, name board and power box are all placed from it,
 * which keeps them on one axis.
 */
const MIDDLE = hall.width / 2;
/**
 * Spread into the containers that lie over the hall. None of them sets an x or y, so a slot's
 * coordinates mean the same spot in whichever group it stands, and the functions below serve them
 * all. An offset given to one container would shift its slots off the pillars or the dais.
 */
const area = { width: hall.width, height: hall.height, mouseThrough: true } as const;

/** The slots hang before the two pillars: five large ones on each, or six small ones. */
const hang = (side: -1 | 1, scale: number, step: number) => (row: number) => ({
  x: MIDDLE + side * hall.pillar - (SLOT * scale) / 2,
  y: 98 + row * step,
  scale,
});
/**
 * Five rows, with tops from 98 to 98 + 4 * 76 = 402. The centres are at 355 - 226 = 129 and 355 +
 * 226 = 581; as half the scaled width is taken off, another scale keeps them there. The step has
 * to be at least SLOT * scale, or the rows overlap.
 */
const [left, right] = [hang(-1, 1.14, 76), hang(1, 1.14, 76)];
/**
 * Six rows need the smaller scale and step. The last top is 98 + 5 * 63 = 413, just 11 below that
 * of the large slots, so both kinds take up a similar stretch of the pillar.
 */
const [narrowLeft, narrowRight] = [hang(-1, 0.96, 63), hang(1, 0.96, 63)];

/** On the front of the dais, in two groups of four. */
const DAIS_Y = hall.dais + 14;
/**
 * From the left edge of one slot to that of the next, which leaves a gap of 6. Slots on the dais
 * are not scaled, so SLOT counts in full.
 */
const STEP = SLOT + 6;
/**
 * The left edge of each group's first slot. The first group ends at 52 + 3 * STEP + SLOT, which
 * has to stay left of 358, where the name of the second begins.
 */
const groupX = [52, 386] as const;
/**
 * Places count from 0 to 3. dais(1, 2) gives x = 386 + 2 * STEP, and y is 490 + 14 = 504 in both
 * groups.
 */
const dais = (group: 0 | 1, place: number) => ({ x: groupX[group] + place * STEP, y: DAIS_Y });

/**
 * Puts a group's name into the narrow space before its first slot. For group 1 the label runs from
 * 386 - 28 = 358 to 378, which leaves 8 up to the slot at 386. Width and wordWrap together keep
 * the words from running into the slots.
 */
const daisName = (group: 0 | 1, words: string) =>
  label({
    text: words,
    ...text.value,
    bold: true,
    x: groupX[group] - 28,
    y: DAIS_Y + 8,
    width: 20,
    wordWrap: true,
    leading: 6,
  });

/**
 * A cell for a look, not for a worn piece: it is in no slot group, and the mediator gives it its
 * item directly. It can take places of the second dais group because the slots that also stand
 * there belong to box_basic, which is hidden while this is seen. The type parameters keep both
 * names as literals, so that the view's type knows the nodes by name.
 */
const look = <const B extends string, const C extends string>(name: B, cell: C, place: number) =>
  box({ name, ...dais(1, place), width: SLOT, height: SLOT, visible: false }, [
    embed(PropsView, { name: cell }),
  ]);

/**
 * The column at the right edge: x is 710 - 76 = 634, so a button 64 wide ends at 698, 12 short of
 * the edge. The step leaves 18 between two buttons.
 */
const TOOL = { x: hall.width - 76, y: 96, size: 64, step: 82 } as const;
/**
 * The words begin at y 52 of the button's 64 and may hang over its lower edge into the gap. Place
 * 0 belongs to btn_special, which the tree builds separately; place 1 comes to 96 + 82 = 178, 2 to
 * 260 and 3 to 342. Two buttons each share places 2 and 3, so one of each pair has to be hidden.
 */
const tool = <const N extends string>(name: N, skin: string, words: string, place: number) =>
  box({ x: TOOL.x, y: TOOL.y + place * TOOL.step }, [
    button({ name, skin, width: TOOL.size, height: TOOL.size }, [
      label({
        text: words,
        ...text.overlay,
        color: color.bright,
        y: TOOL.size - 12,
        width: TOOL.size,
        align: 'center',
      }),
    ]),
  ]);

/**
 * Five selectors fill the width evenly: the last starts at 37 + 4 * 130 = 557 and ends at 673,
 * which leaves 37 on the right as on the left. They stand at the height of the ordinary dais
 * slots, which are hidden while the sets are seen.
 */
const SUIT = { x: 37, y: DAIS_Y, width: 116, height: SLOT, step: 130 } as const;
/**
 * The mark of the chosen set is a single node beside the selectors, 116 + 2 * 6 = 128 wide, which
 * the mediator moves by the x of a selector. Both therefore need the same parent, or their x
 * values no longer match. Gray is given to the three whose click brings only a notice.
 */
const suitTab = <const N extends string>(name: N, place: number, skin: string, gray = false) =>
  image({
    name,
    skin,
    x: SUIT.x + place * SUIT.step,
    y: SUIT.y,
    width: SUIT.width,
    height: SUIT.height,
    gray,
  });

/** By which the mark of the chosen set is larger than its selector, on each side. */
export const SUIT_MARK = 6;

/** What somebody wears: the player himself, or the one whom he looks at. */
export const EquipmentUI = view(
  'ui.modules.bag.EquipmentUI',
  box(pageSize, [
    image({ name: 'bg', skin: 'Equipment/hall.png', width: hall.width, height: hall.height }),
    image({ name: 'img_totem', x: MIDDLE, y: hall.gate.y, anchorX: 0.5, anchorY: 0.5, visible: false }),
    figureBox({ name: 'box_player', x: MIDDLE - 175, y: 136, width: 350, height: 354 }),
    label({
      name: 'lb_name',
      ...text.title,
      fontSize: fontSize.heading,
      x: MIDDLE - hall.board.width / 2,
      ...hall.board,
      align: 'center',
      valign: 'middle',
    }),
    powerBox(MIDDLE - 140, hall.board.y),
    rebirthTabs({ name: 'box_zsbtns', x: gap.item, y: 90, scale: 0.9 }),

    box({ name: 'box_lattice', ...area }, [
      slotGroup({ name: 'group_base', kind: GameEnum.NOMAL_EQUIP, ...area }, [
        equipSlot({ name: 'box_lattice1', slot: Pos.WUQI, ...left(0) }),
        equipSlot({ name: 'box_lattice2', slot: Pos.YIFU, ...left(1) }),
        equipSlot({ name: 'box_lattice3', slot: Pos.HUSHOU1, ...left(2) }),
        equipSlot({ name: 'box_lattice4', slot: Pos.HUTUI, ...left(3) }),
        equipSlot({ name: 'box_lattice5', slot: Pos.YAODAI, ...left(4) }),
        equipSlot({ name: 'box_lattice6', slot: Pos.TOUKUI, ...right(0) }),
        equipSlot({ name: 'box_lattice7', slot: Pos.XIANGLIAN, ...right(1) }),
        equipSlot({ name: 'box_lattice8', slot: Pos.PIFENG, ...right(2) }),
        equipSlot({ name: 'box_lattice9', slot: Pos.JIEZHI2, ...right(3) }),
        equipSlot({ name: 'box_lattice10', slot: Pos.XIEZI, ...right(4) }),
      ]),
      box({ name: 'box_basic', ...area }, [
        daisName(0, '社稷'),
        slotGroup({ name: 'group_sheji', kind: GameEnum.SHEJI_EQUIP, ...area }, [
          equipSlot({ name: 'box_yuxi', slot: Pos.SJ_YUXI, ...dais(0, 0) }),
          equipSlot({ name: 'box_hufu', slot: Pos.SJ_HUFU, ...dais(0, 1) }),
          equipSlot({ name: 'box_yupei', slot: Pos.SJ_YUPEI, ...dais(0, 2) }),
          equipSlot({ name: 'box_longzhu', slot: Pos.SJ_LONGZHU, ...dais(0, 3) }),
        ]),
        daisName(1, '诛仙'),
        slotGroup({ name: 'group_zhuxian', kind: GameEnum.ZHUXIAN_EQUIP, ...area }, [
          equipSlot({ name: 'box_zxj', slot: Pos.ZX_ZXJ, ...dais(1, 0) }),
          equipSlot({ name: 'box_lxj', slot: Pos.ZX_LXJ, ...dais(1, 1) }),
          equipSlot({ name: 'box_xxj', slot: Pos.ZX_XXJ, ...dais(1, 2) }),
          equipSlot({ name: 'box_jxj', slot: Pos.ZX_JXJ, ...dais(1, 3) }),
        ]),
      ]),
      box({ name: 'box_other', ...area, visible: false }, [
        daisName(0, '特殊'),
        slotGroup({ name: 'group_tejie', kind: GameEnum.TEJIE_EQUIP, ...area }, [
          equipSlot({ slot: Pos.TJ_MABI, ...dais(0, 0) }),
          equipSlot({ slot: Pos.TJ_HUSHEN, ...dais(0, 1) }),
          equipSlot({ slot: Pos.TJ_SMZS, ...dais(0, 2) }),
          equipSlot({ slot: Pos.TJ_HMLZ, ...dais(0, 3) }),
        ]),
        box({ name: 'box_looks', ...area, visible: false }, [
          daisName(1, '外观'),
          look('box_lattice12', 'prop_horse', 0),
          look('box_foot', 'prop_foot', 1),
        ]),
      ]),
      clip({
        name: 'btn_changEquip',
        skin: 'Equipment/turn.png',
        clipX: 2,
        index: 1,
        x: hall.width - 52,
        y: DAIS_Y + 9,
      }),
    ]),

    box({ name: 'box_dragonequip', ...area, visible: false }, [
      box({ name: 'box_qinglong', ...area }, [
        slotGroup({ name: 'group_dragon', ...area }, [
          equipSlot({ name: 'box_dragon1', slot: Pos.LZ_WUQI, ...left(0) }),
          equipSlot({ name: 'box_dragon2', slot: Pos.LZ_TOUKUI, ...right(0) }),
          equipSlot({ name: 'box_dragon3', slot: Pos.LZ_YIFU, ...left(1) }),
          equipSlot({ name: 'box_dragon4', slot: Pos.LZ_XIANGLIANG, ...right(1) }),
          equipSlot({ name: 'box_dragon5', slot: Pos.LZ_HUWAN1, ...left(2) }),
          equipSlot({ name: 'box_dragon6', slot: Pos.LZ_HUWAN2, ...right(2) }),
          equipSlot({ name: 'box_dragon7', slot: Pos.LZ_JIEZHI1, ...left(3) }),
          equipSlot({ name: 'box_dragon8', slot: Pos.LZ_JIEZHI2, ...right(3) }),
          equipSlot({ name: 'box_dragon9', slot: Pos.LZ_YAODAI, ...left(4) }),
          equipSlot({ name: 'box_dragon10', slot: Pos.LZ_XIEZI, ...right(4) }),
        ]),
        slotGroup({ name: 'group_guard', kind: GUARD_EQUIP, ...area }, [
          equipSlot({ name: 'box_protect', slot: Pos.GUARD, x: gap.edge, y: left(2).y + gap.tight }, [
            image({ name: 'img_protect', skin: 'Equipment/guarding.png', centerX: 0, y: -24 }),
          ]),
        ]),
      ]),
      slotGroup({ name: 'group_baihu', kind: GameEnum.BAIHU_EQUIP, ...area, visible: false }, [
        equipSlot({ name: 'box_baihu1', slot: Pos.BAIHU_WUQI, ...narrowLeft(0) }),
        equipSlot({ name: 'box_baihu2', slot: Pos.BAIHU_DOULI, ...narrowRight(0) }),
        equipSlot({ name: 'box_baihu3', slot: Pos.BAIHU_YIFU, ...narrowLeft(1) }),
        equipSlot({ name: 'box_baihu4', slot: Pos.BAIHU_TOUJIN, ...narrowRight(1) }),
        equipSlot({ name: 'box_baihu5', slot: Pos.BAIHU_HUJIAN, ...narrowLeft(2) }),
        equipSlot({ name: 'box_baihu6', slot: Pos.BAIHU_MIANJIA, ...narrowRight(2) }),
        equipSlot({ name: 'box_baihu7', slot: Pos.BAIHU_HUXI, ...narrowLeft(3) }),
        equipSlot({ name: 'box_baihu8', slot: Pos.BAIHU_HUXIN, ...narrowRight(3) }),
        equipSlot({ name: 'box_baihu9', slot: Pos.BAIHU_DIAOZHUI, ...narrowLeft(4) }),
        equipSlot({ name: 'box_baihu10', slot: Pos.BAIHU_YUPEI, ...narrowRight(4) }),
        equipSlot({ name: 'box_baihu11', slot: Pos.BAIHU_SHOULIAN, ...narrowLeft(5) }),
        equipSlot({ name: 'box_baihu12', slot: Pos.BAIHU_ZHANGU, ...narrowRight(5) }),
      ]),
      suitTab('box_suit1', 0, 'Equipment/suit1.png'),
      suitTab('box_suit2', 1, 'Equipment/suit2.png'),
      suitTab('box_suit3', 2, 'Equipment/suit3.png', true),
      suitTab('box_suit4', 3, 'Equipment/suit4.png', true),
      suitTab('box_suit5', 4, 'Equipment/suit5.png', true),
      image({
        name: 'img_select',
        skin: 'Common/xuanzhong.png',
        x: SUIT.x - SUIT_MARK,
        y: SUIT.y - SUIT_MARK,
        width: SUIT.width + 2 * SUIT_MARK,
        height: SUIT.height + 2 * SUIT_MARK,
        mouseEnabled: false,
      }),
    ]),

    button({ name: 'btn_special', skin: 'Equipment/special.png', x: TOOL.x, y: TOOL.y }, [
      image({ name: 'img_special', skin: 'Bag/shenzhuang.png', centerX: 0, y: TOOL.size - 17 }),
    ]),
    tool('btn_suit', 'Equipment/suits.png', '套装', 1),
    tool('btn_changeguise', 'Equipment/guise.png', '换装', 2),
    tool('btn_fortifiers', 'Equipment/potions.png', '灵饮', 3),
    // On another player's page these stand in place of btn_changeguise and btn_fortifiers.
    box({ name: 'box_viewed', visible: false }, [
      tool('btn_swords', 'Equipment/swords.png', '神剑', 2),
      tool('btn_goldBody', 'Equipment/goldBody.png', '金身', 3),
    ]),
    box({ name: 'box_ui', x: hall.width + gap.item, width: 333, height: pageSize.height }),
  ]),
);
