/*
 * Defines the magic box and its key as items, the prizes with their weights, the shop offers, and
 * the link that opens the window. The chest item leads to the window through that link, and the
 * box row names the key as its cost.
 */
import { propsTables } from '../../../../src/modules/bag/tables';
import { magicboxTables } from '../../../../src/modules/magicbox/tables';
import { MAGIC_BOX } from '../../../../src/modules/magicbox/terms';
import { userTables } from '../../../../src/modules/user/tables';
import {
  BRONZE_BOX,
  GOLD_BOX,
  GREAT_MANA,
  GREAT_POTION,
  IRON,
  LUCK_STONE,
  MAGIC_CHEST,
  MAGIC_KEY,
  SKILL_BOOK,
  SKILL_PAGE,
  STAR_STONE,
  STONE,
} from '../../items';
import { marketCategories } from '../marketCategories';
import { questions, rows, texts } from '../rows';
import { sell } from '../shelves';
import { links } from '../systems';
import { usableItem } from '../usableItem';

/**
 * The chest carries this link id as a string and `links` defines it below; the two must agree.
 */
const OPEN_BOX = 2510;

/** Item, count and weight; the first stands in the middle. They come unbound, so they can be sold. */
const prizes: [string, number, number][] = [
  [SKILL_BOOK, 1, 2],
  [STONE, 5, 16],
  [STAR_STONE, 1, 5],
  [GREAT_POTION, 15, 12],
  [GOLD_BOX, 1, 3],
  [IRON, 12, 14],
  [LUCK_STONE, 2, 8],
  [GREAT_MANA, 15, 12],
  ['E0080005', 1, 4],
  [SKILL_PAGE, 2, 12],
  [BRONZE_BOX, 2, 12],
];

/**
 * Shared by chest and key, so that both are sold in the same market category.
 */
const ware = { mainType: 4, quality: 4, marketInfo: marketCategories.boxes };

/**
 * The key has no use of its own: it is spent as the cost of opening, one at a time. The eleven
 * weights add up to 100, so a weight of 16 reads as 16 percent. The chest's description states the
 * number of prizes and has to follow the list.
 */
export default [
  rows(propsTables.itemVos, [
    usableItem({
      ...ware,
      id: MAGIC_CHEST,
      name: '魔纹宝盒',
      icon: 'magicBox',
      des: '刻满魔纹的宝盒，用魔纹钥匙开启，可得十一件珍品之一。',
      openLink: [String(OPEN_BOX)],
    }),
    usableItem({
      ...ware,
      id: MAGIC_KEY,
      name: '魔纹钥匙',
      icon: 'magicKey',
      des: '用来开启魔纹宝盒。',
      use: 0,
      useMenus: [],
    }),
  ]),
  rows(magicboxTables.tbMagicBoxData, [
    {
      id: MAGIC_CHEST,
      costType: 'consumItem',
      costValue: `${MAGIC_KEY},1`,
      bindMoney: 2000,
      prizes: prizes.map(([id, count, weight]) => [`_${id}`, String(count), String(weight)]),
    },
  ]),
  ...sell(MAGIC_CHEST, 10),
  ...sell(MAGIC_KEY, 25),
  links({ [OPEN_BOX]: { name: '魔盒', opens: [MAGIC_BOX] } }),
  rows(userTables.gameSet, [{ id: 'magicBoxSet', value: '2,4,4000,40' }]),
  texts({ 2070: '宝盒已用完', 3279: '每次开启另得{num}绑定铜钱', 3283: '开 启', 3347: '再开一个' }),
  questions({ 388: '宝盒还没有开完，确定要离开吗？' }),
];
