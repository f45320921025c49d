/*
 * Defines the chests whose owner picks one reward, along with their sale in the mall and the links
 * to them. Each entry of `boxes` becomes an item and a row of the selection table under the same
 * id. The item's `openLink` leads to the selection window.
 */
import { propsTables } from '../../../../src/modules/bag/tables';
import { itemBoxTables } from '../../../../src/modules/itemBox/tables';
import { TREASURE_BOX_SELECT_ITEM } from '../../../../src/modules/itemBox/terms';
import { IRON, LUCK_STONE, SKILL_PAGE, STONE } from '../../items';
import { LINK_CHOSEN_CHEST } from '../chestLinks';
import { rows, texts, tips } from '../rows';
import { mallLink, shelve } from '../shelves';
import { links } from '../systems';
import { usableItem } from '../usableItem';

/**
 * The items hold this number as a string, and `links` below ties it to the window; both must
 * agree.
 */
const CHOOSE = 5114;
const BOX = 5;
/** The corner says that the player chooses: "Common/itemFlag1.png". */
const CHOICE_FLAG = 1;

/**
 * Choices are written as item*count, parted by semicolons. The description repeats the material
 * counts by hand, so change both together.
 */
const boxes = [
  {
    id: 'I0500031',
    name: '材料自选箱',
    icon: 'materialChoice',
    quality: 3,
    des: '打开后任选一份材料：\n强化石×10，玄铁×25，幸运石×2，武学残页×3',
    batch: 1,
    useMagicPropar: `${STONE}*10;${IRON}*25;${LUCK_STONE}*2;${SKILL_PAGE}*3`,
  },
  // One at a time: nobody wants the same piece twice.
  {
    id: 'I0500032',
    name: '社稷自选箱',
    icon: 'shejiChoice',
    quality: 5,
    des: '打开后任选一件社稷神装，四件齐备可激活套装“江山社稷”。',
    useMagicPropar: 'E921*1;E922*1;E923*1;E924*1',
  },
];

/**
 * The second chest goes on sale only from level 30, while the first has no condition.
 */
export default [
  rows(
    propsTables.itemVos,
    boxes.map((box) =>
      usableItem({
        ...box,
        mainType: 4,
        subType: BOX,
        useMagicProId: 'M_SelectItem',
        openLink: [String(CHOOSE)],
        funFlags: CHOICE_FLAG,
      }),
    ),
  ),
  rows(
    itemBoxTables.tbSelectItemData,
    boxes.map(({ id }) => ({ id })),
  ),
  shelve('mall', 'I0500031', 40),
  shelve('mall', 'I0500032', 288, { when: { checkLevel: 30 } }),
  links({
    [CHOOSE]: { name: '自选宝箱', opens: [TREASURE_BOX_SELECT_ITEM] },
    [LINK_CHOSEN_CHEST]: mallLink('社稷自选箱', ['I0500032']),
  }),
  texts({ 3472: '打开{count}个{name}，获得以下物品' }),
  tips({ 457: '请先选择一份奖励' }),
];
