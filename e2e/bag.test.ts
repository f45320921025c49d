/*
 * Leads a new character through his bag: using a gift, storing and taking back potions, sorting,
 * buying cells, putting on a helmet and opening a casket that costs gold. Taps go through the
 * client, and the server's `inventory` and `state` show what came of them. The steps depend on
 * their order, as the gift brings the potions and each purchase lowers the same purse.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { inventoryOf } from '../realm/server/items/Inventory';
import { GameEnum } from '../src/core/GameEnum';
import { openRealm, playAs } from './playAs';

const { BACKPACK, WAREHOUSE, HeroEquip1 } = ItemContainerTypeEnum;
const POTION = 'I0100001';
const GIFT = 'I0300001';
const STONE = 'I0200001';
const CASKET = 'I0600004';
const HELMET_SLOT = 2;

const realm = await openRealm();

test('a newcomer opens a gift, stores potions, sorts, buys cells and puts on a helmet', async () => {
  const { player, inRealm: character } = await playAs(realm, { commands: [`@item ${GIFT} 1`] });
  const inventory = inventoryOf(character);
  /** Taps an item, and then a button of its tooltip. */
  const choose = async (id: string, action: number) => {
    await player.click(id);
    await player.click(String(action));
  };

  await player.click('btn2');
  await player.see(POTION);
  await player.see('lb_num', `${inventory.cells(BACKPACK).length}/60`);

  await choose(GIFT, GameEnum.ITEM_TIP_SHIYONG);
  // The gift must be gone from the bag before the counts are read, since these do not wait.
  await player.seeGone(GIFT);
  expect([inventory.count(POTION), inventory.count(STONE)]).toEqual([50, 17]);

  // The warehouse opens beside the bag, and takes the whole stack.
  await player.click('btn_cangku');
  await player.see('box_arrange');
  await choose(POTION, GameEnum.ITEM_TIP_CUNRU);
  await expect.poll(() => inventory.at(WAREHOUSE, 0)?.count).toBe(50);
  await choose(`WarehouseMdiator > ${POTION}`, GameEnum.ITEM_TIP_QUCHU);
  // The potions are back in the bag before it is sorted.
  await expect.poll(() => inventory.at(WAREHOUSE, 0)).toBeUndefined();

  await player.seeGone(`WarehouseMdiator > ${POTION}`);
  await player.click('box_zhengli');
  // Sorted, the bag begins with an item whose id starts with E, as the helmet's does.
  await expect.poll(() => inventory.at(BACKPACK, 0)?.id.startsWith('E')).toBe(true);

  await player.click('btn_add');
  await player.click('btn_sure');
  // The purchase adds 5 cells, from 60 to 65.
  await player.see('lb_num', `${inventory.cells(BACKPACK).length}/65`);
  await player.see('lb_money3', String(character.state.gold));
  expect(character.state.gold).toBe(490);

  const helmet = inventory.cells(BACKPACK).find(([, { id }]) => id === 'E0020000')!;
  await choose(helmet[1].id, GameEnum.EQUIP_TIP_CHUANDAI);
  // Compared by `realId`, which tells this very helmet from another with the same item id.
  await expect.poll(() => inventory.at(HeroEquip1, HELMET_SLOT)?.realId).toBe(helmet[1].realId);

  // What the server gives shows at once.
  inventory.give({ id: CASKET });
  await choose(CASKET, GameEnum.ITEM_TIP_SHIYONG);
  await player.see('Start_alert > html_txt', /10元宝/);
  await player.click('Start_alert > btn_y');
  await player.seeGone(CASKET);
  // The casket took the 10 named in its question: 490 - 10 = 480.
  expect(character.state.gold).toBe(480);
});
