/*
 * Describes the equipment window with its tabs, dots and links, and the chests that yield its
 * pieces. The list of chests is the hub: each entry becomes an item that gives one of the ids it
 * holds, an offer in the mall, and an extra on the link of the same name. Piece ids come from
 * `pieceId`, so the chests follow the numbering of the sets.
 */
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { equipmentDots, EquipmentPage, equipmentSystems } from '../../../../src/modules/equipment/tables';
import { GUISE_DOT } from '../../../../src/modules/fashion/FashionTypes';
import { POTIONS_DOT } from '../../../../src/modules/potions/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { chestLinks } from '../chestLinks';
import { gearOf } from '../drops';
import { rows, tips } from '../rows';
import { mallLink, shelve } from '../shelves';
import { links, redDots, system } from '../systems';
import { usableItem } from '../usableItem';
import { pieceId } from './equipmentSets';

/**
 * The first and last slots of the sets, taken in pairs by `set`; GUARD is a single slot and is
 * sold by itself.
 */
const {
  SX_SHU,
  SX_ZHU,
  ZX_ZXJ,
  ZX_XXJ,
  SJ_YUXI,
  SJ_LONGZHU,
  TJ_MABI,
  TJ_HMLZ,
  BAIHU_WUQI,
  BAIHU_HUXI,
  GUARD,
} = EquipPosEnum;
const BOX = 5;

/**
 * Ids for a run of slots, both ends included, which relies on the slots of a set being numbered
 * without gaps. Slots 150 to 153 in phase 2 give E915002 to E915302.
 */
const set = (first: number, last: number, phase = 1) =>
  Array.from({ length: last - first + 1 }, (_, i) => pieceId(first + i, phase));
/**
 * Level and phase have to match: in both of these sets the first phase is followed by the one for
 * level 100 and the one for level 145, so these are phases 2 and 3.
 */
const reborn = (level: number, phase: number) => [
  ...gearOf(level),
  ...set(SJ_YUXI, SJ_LONGZHU, phase),
  ...set(ZX_ZXJ, ZX_XXJ, phase),
];

/** Each holds one of its pieces. */
const chests = [
  { no: 1, name: '生肖宝匣', of: '十二生肖之一', level: 26, price: 30, holds: set(SX_SHU, SX_ZHU) },
  { no: 2, name: '特戒宝匣', of: '一件特殊装备', level: 30, price: 188, holds: set(TJ_MABI, TJ_HMLZ) },
  { no: 3, name: '诛仙剑匣', of: '诛仙四剑之一', level: 50, price: 288, holds: set(ZX_ZXJ, ZX_XXJ) },
  { no: 4, name: '白虎宝匣', of: '一件白虎神装', level: 50, price: 128, holds: set(BAIHU_WUQI, BAIHU_HUXI) },
  { no: 5, name: '九霄宝匣', of: '一件一转装备', level: 100, price: 98, holds: reborn(100, 2) },
  { no: 6, name: '太虚宝匣', of: '一件二转装备', level: 145, price: 168, holds: reborn(145, 3) },
  { no: 7, name: '沧海宝匣', of: '一件沧海装备', level: 40, price: 28, holds: gearOf(40) },
  { no: 8, name: '紫霄宝匣', of: '一件紫霄装备', level: 50, price: 38, holds: gearOf(50) },
  { no: 9, name: '灵肖宝匣', of: '一枚二阶生肖', level: 80, price: 100, holds: set(SX_SHU, SX_ZHU, 2) },
  { no: 10, name: '圣肖宝匣', of: '一枚三阶生肖', level: 150, price: 320, holds: set(SX_SHU, SX_ZHU, 3) },
].map((chest) => ({ ...chest, id: `I15100${10 + chest.no}`, icon: `gearChest${chest.no}` }));

/**
 * One entry under the system's id, to be spread into the links. Page 0 opens as 1, since the
 * window is given a number that is one higher than the index.
 */
const page = (name: string, id: number, index: number) => ({
  [id]: { name, icon: 'role', system: id, opens: [UIEnum.EQUIPMENT, index + 1] as [string, number] },
});

/**
 * A chest's level and price go to its offer in the mall, not to its item row. Its id comes from
 * its number: 1 gives I1510011 and 10 gives I1510020. The equipment collection names such ids in
 * its rewards, so renumbering a chest would change what is given there.
 */
export default [
  ...system({
    id: equipmentSystems.window,
    name: '角色',
    window: UIEnum.EQUIPMENT,
    tabs: [
      { id: equipmentSystems.panel, name: '角色', dots: [equipmentDots.baihu, POTIONS_DOT, GUISE_DOT] },
      { id: equipmentSystems.skills, name: '技能激活' },
      { id: equipmentSystems.legend, name: '风云装备', level: 70, dots: [equipmentDots.legend] },
      { id: equipmentSystems.gems, name: '宝石', level: 45, dots: [equipmentDots.gems] },
      { id: equipmentSystems.titles, name: '爵位', level: 32, dots: [equipmentDots.titles] },
      { id: equipmentSystems.zodiac, name: '生肖', level: 26, dots: [equipmentDots.zodiac] },
    ],
  }),
  redDots([
    { id: equipmentDots.baihu },
    { id: equipmentDots.legend },
    { id: equipmentDots.gems },
    { id: equipmentDots.titles },
    { id: equipmentDots.zodiac },
    {
      id: 'Equipment_head',
      children: [UIEnum.EQUIPMENT],
      MdrName: 'MainPlayerPhoneMediator',
      BtnInfo: 'img_role',
      pos: ['64', '4'],
    },
  ]),
  links({
    ...page('角色', equipmentSystems.panel, EquipmentPage.PANEL),
    ...page('风云装备', equipmentSystems.legend, EquipmentPage.LEGEND),
    ...page('宝石', equipmentSystems.gems, EquipmentPage.GEMS),
    ...page('生肖', equipmentSystems.zodiac, EquipmentPage.ZODIAC),
    ...Object.fromEntries(
      Object.entries(chestLinks).map(([name, id]) => {
        // Chests are matched by their exact name, so a name has to be the same here and in
        // chestLinks. Without a match the list is empty and the link is still made.
        const extras = chests.filter((chest) => chest.name === name).map((chest) => chest.id);
        return [id, mallLink(name, extras)];
      }),
    ),
  }),
  rows(
    propsTables.itemVos,
    chests.map(({ id, name, icon, of, holds }) =>
      usableItem({
        id,
        name,
        icon,
        des: `打开后随机获得${of}。`,
        quality: 5,
        mainType: 4,
        subType: BOX,
        batch: 1,
        useMagicProId: 'M_RandomItem',
        useMagicPropar: holds.map((piece) => `${piece},1`).join(';'),
      }),
    ),
  ),
  ...chests.map(({ id, price, level }) => shelve('mall', id, price, { when: { checkLevel: level } })),
  shelve('mall', pieceId(GUARD), 388, {
    when: { checkLevel: 35, checkGurad: pieceId(GUARD) },
    most: 1,
  }),
  tips({
    112: '每个生肖各有自己的位置。佩戴六枚可激活“六合同春”，十二枚齐备可激活“十二元辰”。',
  }),
];
