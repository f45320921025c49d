/*
 * Buys in the mall, in the quick-buy windows and at the coin exchange, and compares what the page
 * shows with the goods and money that the realm holds. The purses are measured so that each runs
 * short at a planned step, which makes the order of the purchases matter. Every test has its own
 * player in the shared realm.
 */
import { expect, test } from 'vitest';
import { command } from '../realm/server/rules/commands';
import { countOf } from '../realm/server/rules/conditions';
import { trade } from '../realm/server/rules/trade';
import { rowsOf } from '../realm/server/tables';
import { GameEnum } from '../src/core/GameEnum';
import { PET } from '../src/modules/pet/terms';
import { shopTables } from '../src/modules/shop/tables';
import { openFromBar } from './openFromBar';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

const SHOP_BUTTON = 'btn205';
const GOLD_BOX = 'I0300003';
const STAR_STONE = 'I0200004';
const DAY_IN_MINUTES = 24 * 60;
const priceOf = (item: string) => rowsOf(shopTables.mallVos)[`SHOP_${item}`].price;

test('a limited good is bought up, greys, leaves the shelf, and is back the next day', async () => {
  const cost = 3 * priceOf(GOLD_BOX);
  // Pays for two stones with one coin over. As long as a stone costs more than one, a third is out
  // of reach.
  const rest = 2 * priceOf(STAR_STONE) + 1;
  const { player, inRealm } = await playAs(realm, { lv: 30, gold: cost + rest });
  const box = 'Shop > list_goods["黄金宝箱"]';
  const boxes = countOf(inRealm, GOLD_BOX);
  await openFromBar(player, SHOP_BUTTON);

  await player.click('Shop > btn_help');
  await player.see('ModuleFuncTipMediator > panel_lines', /次日零点补货/);
  await player.shot('shop-rules');
  await player.click('ModuleFuncTipMediator > btn_close');

  await player.click(`${box} > btn_buy`, 'Shop_buy > btnMax');
  await player.see('Shop_buy > lb_value', '3');
  await player.see('Shop_buy > price', String(cost));
  await player.click('Shop_buy > btn_buy');
  await player.see(`${box} > lb_limit`, '0/3');
  await player.see(`${box} > img_soldOut`);
  // Only the end of the text is compared, so whatever stands before the sum doesn't matter.
  await player.see('Shop > purse', RegExp(`${rest}$`));
  await player.shot('shop-sold-out');
  expect(countOf(inRealm, GOLD_BOX)).toBe(boxes + 3);

  // Without a limit, the money is what stops the count.
  await player.click('Shop > list_goods["星辰石"] > btn_buy', 'Shop_buy > btnMax', 'Shop_buy > btnRight');
  // The maximum is already 2, so the further step up is refused with this message and the count
  // stays.
  await player.seeText('货币不足');
  await player.see('Shop_buy > lb_value', '2');
  await player.click('Shop_buy > btn_cancel');

  // The purchase has earned points; their shop's button leads back to the mall.
  await player.click('Shop > box_tabs[2]');
  // A tenth of the price comes back as points, rounded down: 305 spent would give 30.
  await player.see('Shop > purse', RegExp(`${Math.floor(cost / 10)}$`));
  await player.click('Shop > btn_earn');
  await player.see('Shop > list_goods[0] > "武学秘卷"');

  // A full day ahead crosses midnight once, whatever the hour is now. Going to another tab and
  // back then brings up the shelf with its new stock.
  command(inRealm, `@time ${DAY_IN_MINUTES}`);
  await player.click('Shop > box_tabs[1]', 'Shop > box_tabs[0]');
  await player.see(`${box} > lb_limit`, '3/3');
});

test('what is missing is bought on the spot, in a tooltip, or by one of its ways', async () => {
  // Enough for six stones at 60 each, with 20 left: two go for 120, three for 180 and one for 60.
  // The last request thus finds too little for another stone.
  const { player, inRealm } = await playAs(realm, { lv: 30, gold: 380 });
  const stones = countOf(inRealm, STAR_STONE);
  const miss = (missing = 1) =>
    player.ask((model, { id, missing }) => model.tips.showFastBuy(id, 0, missing), {
      id: STAR_STONE,
      missing,
    });

  await miss(2);
  await player.click('BuyItemTipMediator > btn_buy');
  await expect.poll(() => countOf(inRealm, STAR_STONE)).toBe(stones + 2);

  await player.ask((model, { id, type }) => model.tips.propsTip(id, `FASTBUY_${id}`, type, 2), {
    id: STAR_STONE,
    type: GameEnum.SHOP_FASTBUY,
  });
  // The tooltip opens with a count of 2; one step up makes it 3, hence the price of 180.
  await player.click('ItemTipMediator > btnRight');
  await player.see('ItemTipMediator > price', '180');
  await player.shot('shop-tooltip');
  await player.click(`ItemTipMediator > ${GameEnum.ITEM_TIP_GOUMAI}`);
  await expect.poll(() => countOf(inRealm, STAR_STONE)).toBe(stones + 5);

  // As a dungeon asks for the item that lets the player in.
  await player.ask((model, id) => model.tips.showBuyCount(id), STAR_STONE);
  await player.see('BuyCountMediator > price', '60');
  await player.click('BuyCountMediator > btn_buy');
  await expect.poll(() => countOf(inRealm, STAR_STONE)).toBe(stones + 6);
  expect(inRealm.state.gold).toBe(20);

  await miss();
  // This time nothing is bought: the second way in the list leads to the shop, which tells where
  // its currency comes from.
  await player.click('BuyItemTipMediator > list_1[1]');
  await player.see('Shop > lb_source', /贡献/);
  await player.shot('shop-pointed-at');
});

test('heavenly coins are exchanged until none are left for the day, and what then lacks is bought', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 90,
    gold: 50,
    bindMoney: 40_000,
    heavenlyCoin: 0,
    commands: ['@pet', '@goddess 10'],
  });
  // The goddess is raised with them.
  const miss = () => player.click('PetNvShenUpGradeMediator > btn_Rise');
  await player.show(PET);
  await player.click('Pet > box_tabs[2]');

  await miss();
  await player.click('btn_doubleexchange', 'img_y');
  await player.see('lb_surplusnum', '2次');
  await player.click('btn_exchange');
  await player.see('lb_surplusnum', '1次');
  // Takes the coins away in the realm and waits until the page knows it too. Otherwise the next
  // click could still reckon with the old sum.
  const spendAll = async () => {
    trade(inRealm, [{ of: 'heavenlyCoin', count: inRealm.state.heavenlyCoin }]);
    await expect.poll(() => player.ask(({ user }) => Number(user.heavenlyCoin))).toBe(0);
  };
  await spendAll();
  await player.click('btn_exchange');
  await player.seeGone('FastExchangeMediator');
  // Both exchanges together have cost 30,000 of the bound money and 10 gold. The 100 coins are
  // from the second alone, as those of the first were spent in between.
  expect(inRealm.state).toMatchObject({ heavenlyCoin: 100, bindMoney: 10_000, gold: 40 });
  // She asks for more than that.
  await player.click('BuyItemTipMediator > btn_buy');
  await expect.poll(() => inRealm.state.heavenlyCoin).toBe(200);

  await spendAll();
  // With no exchange left for the day, the same button now leads straight to the purchase.
  await miss();
  await player.click('BuyItemTipMediator > btn_buy');
  await expect.poll(() => inRealm.state.heavenlyCoin).toBeGreaterThan(0);
});
