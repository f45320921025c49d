/*
 * Follows goods and money between two players, from a listing on the market to a trade face to
 * face, and then the opening of magic boxes. The players act through their pages, while bags and
 * purses are compared in the realm. The first test is one chain whose steps build on each other:
 * of Ann's 9 stones Bob buys 4, and the remaining 5 are later traded for his helmet. The second
 * counts on each box bringing the same sum, so the total tells how many boxes have paid.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { kindOf } from '../realm/server/combat/testField';
import { inventoryOf } from '../realm/server/items/Inventory';
import { countOf } from '../realm/server/rules/conditions';
import { GameEnum } from '../src/core/GameEnum';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();

const STAR_STONE = 'I0200004';
const HELMET = 'E0020002';
const BOX = 'I2510001';
const YES = 'Start_alert > btn_y';
const action = (id: number) => `ItemTipMediator > ${id}`;

async function doubleClick(player: Player, path: string) {
  const { x, y } = await player.see(path);
  await player.page.mouse.dblclick(x, y);
}

test('two players meet on the market, and then face to face', async () => {
  const seller = await playAs(realm, {
    name: '阿青',
    lv: 60,
    money: 0,
    commands: [`@item _${STAR_STONE} 9`],
  });
  const buyer = await playAs(realm, { name: '白川', lv: 60, money: 100, gold: 50 });
  const [ann, bob] = [seller.player, buyer.player];

  /** What the sale will bring her, by her page. */
  let proceeds = 0;
  // She lists a part of her stack, changes its price, takes it off sale and back, and lists it for good.
  const list = async (count: string, price: string, meanwhile?: () => void) => {
    // Opens the sale dialog from an item in the bag, and runs meanwhile, if given, between the
    // opening and the typing.
    await ann.click(`MarketSaleMediator > ${STAR_STONE}`, action(GameEnum.ITEM_TIP_SALE));
    await ann.see('Market_sale');
    meanwhile?.();
    await ann.type('box_num > lb_value', count);
    await ann.type('box_single_price > lb_value', price);
    const total = Number(count) * Number(price);
    // The fee is read only after the new total is shown, or it could still belong to the old
    // price. For 4 stones at 50 the total is 200, the fee 10 and the proceeds 190.
    await ann.see('lb_all_price', String(total));
    proceeds = total - Number((await ann.see('lb_service_charge')).text);
    await ann.shot('market-sell');
    await ann.click('btn_up');
  };
  const manage = 'MarketSaleMediator > list_0[0] > btn_buy';
  await openMenu(ann, 'btn47');
  await ann.click('tab_title > item1');
  // The dialog keeps to its item when the bag changes.
  const bag = inventoryOf(seller.inRealm);
  // The comma expression sorts the bag and then gives true as the result of the transaction.
  await list('3', '100', () => bag.transaction(() => (bag.sort(ItemContainerTypeEnum.BACKPACK), true)));
  await ann.click(manage);
  await ann.type('box_single_price > lb_value', '200');
  await ann.see('lb_service_charge', '30');
  await ann.click('btn_up');
  await ann.see('MarketSaleMediator > list_0[0] > lb_num2', '600');
  await ann.shot('market-selling');
  await ann.click(manage, 'btn_down');
  await ann.see('lb_obtain', /已下架/);
  // The same button works in two steps. The first press takes the listing off sale but leaves it
  // in the list; the second gives the stones back, and the list is empty.
  await ann.click(manage, 'btn_down');
  await ann.see('MarketSaleMediator > img_empty');
  await ann.click(`MarketSaleMediator > ${STAR_STONE}`, action(GameEnum.ITEM_TIP_SALE));
  // The dialog offers the price that she set last, 200, and not the 100 of her first listing.
  await ann.see('box_single_price > lb_value', '200');
  await ann.click('Market_sale > btn_close');
  await list('4', '50');

  const first = 'MarketBuyMediator > list_0[0]';
  await openMenu(bob, 'btn47');
  await bob.see(`${first} > lb_num1`, '50');
  await bob.shot('market-buying');
  const { x, y } = await bob.see(first);
  await bob.drag(first, { x: x - 200, y });
  await bob.seeGone(`${first} > "星辰石"`);
  await bob.click('comboBox1 > head', 'comboBox1 > list["材料"]', 'comboBox2 > head');
  await bob.shot('market-categories');
  await bob.click('comboBox2 > list["锻造"]');
  await bob.seeGone('MarketBuyMediator > lb_swipe');
  await bob.type('txt_search', '星辰');
  await bob.click('btn_search', 'comboBox3 > head', 'comboBox3 > list["单价从高到低"]');
  // Hers is the row with the total of 200, 4 stones at 50. Sorted by falling unit price it stands
  // second, though it was first when the market was opened.
  await bob.see('MarketBuyMediator > list_0[1] > lb_num2', '200');
  await bob.click('MarketBuyMediator > list_0[1] > btn_buy');
  await bob.shot('market-buy');
  await bob.click('Market_buy > btn_sure');
  // Bob has 100 coins and needs 200, so he is asked to change 1 gold for 500 coins before the
  // purchase goes through.
  await bob.seeText('花费1元宝兑换500铜钱');
  await bob.click(YES, 'tab_title > item2');
  await bob.see('MarketRecordMediator > htm_text', /你从阿青手中买下星辰石×4，花费200铜钱/);
  await ann.click('tab_title > item2');
  await ann.see('MarketRecordMediator > htm_text', /白川买走了你的星辰石×4，你获得190铜钱/);
  expect([proceeds, seller.inRealm.state.money]).toEqual([190, 190]);
  await ann.shot('market-records');
  await ann.click('Market > btn_close');
  await bob.click('Market > btn_close');

  // He finds a helmet far below the one that he wears.
  await buyer.command('@item E0020006 1');
  await bob.click('AutoUsePropModule > btn_use');
  await bob.seeText('装备已更换');
  await buyer.command(`@item _${HELMET} 1`);
  await bob.see('ToSaleMediator');
  await bob.shot('market-suggestion');
  await bob.click('ToSaleMediator > btn_go');
  await bob.see('Market_sale > lb_all_price', '7200');
  // He closes the suggested sale without listing anything, because the helmet is needed for the
  // trade below.
  await bob.click('Market_sale > btn_close', 'Market > btn_close');

  // They trade it for the rest of her stones; the first time he thinks better of it.
  await ann.click('ChatBriefMediator', 'Chat > list_type["世界"]');
  await ann.type('input_text', '收头盔');
  await ann.click('btn_send', 'Chat > box_close');
  // Bob finds Ann through her line in the chat, so the line must have been sent before the first
  // call. It returns with the trade window open on his side.
  const meet = async () => {
    await bob.click('ChatBriefMediator', 'box_cells["收头盔"] > box_head');
    await bob.shot('trade-menu');
    await bob.click('list_main["邀请交易"]');
    await ann.click('notice5', YES);
    await bob.see('lb_player', '阿青的交易物品');
  };
  await meet();
  await bob.click('Trade > btn_close');
  await ann.seeText('交易已取消');
  await ann.seeGone('Trade');

  // The second time a boar bites her, when her offer is locked already.
  const offerStones = async () => {
    await meet();
    await ann.click(`Trade > list_0 > ${STAR_STONE}`, action(GameEnum.ITEM_TIP_TRADE_IN));
    await ann.see('list_my["星辰石"]');
  };
  await offerStones();
  await ann.click('btn_lock');
  await bob.see('img_lock_other');
  const bitten = fighterOf(seller.inRealm);
  const boar = bitten.map.spawn(kindOf('野猪'), bitten.sprite.tile, 0, { leash: 0 });
  // The boar stands on her own tile and the blow is dealt directly, so it does not depend on the
  // boar's choosing to attack. It costs 1 health, and the boar is removed at once so that it
  // cannot disturb the next trade.
  strike(boar, [bitten], { skillId: '200000', amount: 1 });
  bitten.map.remove(boar);
  await bob.seeText('交易已取消');
  await ann.seeGone('Trade');
  // Bob still has just the 4 stones that he bought: her locked offer went back to her.
  expect(countOf(buyer.inRealm, STAR_STONE)).toBe(4);

  await offerStones();
  // A double click puts the helmet into the trade without the way over its tip that Ann takes for
  // her stones.
  await doubleClick(bob, `Trade > list_0 > ${HELMET}`);
  await ann.see('list_other["玄银头盔"]');
  await ann.click('btn_lock');
  await bob.see('img_lock_other');
  await bob.shot('trade');
  await bob.click('btn_lock');
  for (const player of [ann, bob]) {
    // The one button first locks and then confirms. Its text must have changed before it is
    // pressed again, and that happens only when both sides have locked.
    await expect.poll(async () => (await player.find('btn_lock'))?.text).toBe('确认交易');
    await player.click('btn_lock');
  }
  await ann.seeText('交易成功');
  await bob.seeGone('Trade');
  // The 4 bought stones and the 5 traded ones make 9.
  expect([countOf(buyer.inRealm, STAR_STONE), countOf(seller.inRealm, HELMET)]).toEqual([9, 1]);

  await meet();
  await seller.command('@teleport 1002');
  await bob.seeText('对方不在附近');
  await ann.seeGone('Trade');
});

test('a magic box is opened with a bought key; of the next, one loses the line in its run, and one is left', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 20,
    gold: 25,
    bindMoney: 0,
    commands: [`@item ${BOX} 3`],
  });
  await player.show('Bag');
  await player.click(`Bag > ${BOX}`, action(GameEnum.ITEM_TIP_SHIYONG));
  // One key is needed and he has none, so the first attempt to open is refused.
  await player.see('box_consume', '0/1');
  await player.click('btn_open');
  await player.seeText('魔纹钥匙不足');
  await player.shot('magic-box-key');
  await player.click(action(GameEnum.ITEM_TIP_GOUMAI));
  await player.see('box_consume', '1/1');
  await player.click('btn_open');
  await player.seeLater('img_receive');
  await player.shot('magic-box');
  const prize = await player.ask(({ magicBox }) => magicBox.rewardList[magicBox.curSelIndex]);
  await expect.poll(() => inRealm.state.bindMoney).toBe(2000);
  // The prize is a pair of item and number. His bag may have held some of that item before, so
  // more than the number is also right.
  expect(countOf(inRealm, prize[0])).toBeGreaterThanOrEqual(prize[1]);

  // Two boxes are left of the three, and these are their keys.
  await command('@item I2510002 2');
  const runNext = async () => {
    await player.click('btn_open');
    await player.see('lb_text', /2000/);
    await player.click('btn_open');
    // The run has begun once the key count is gone. The line must not be cut before that, or there
    // would be no run to resume.
    await player.seeGone('box_consume');
  };
  await runNext();
  inRealm.connection!.close();
  await player.seeLater('img_receive');
  await player.shot('magic-box-resumed');
  await expect.poll(() => inRealm.state.bindMoney).toBe(4000);

  await runNext();
  await player.click('MagicBox > btn_back');
  // Each box has paid 2000: after the first, the interrupted and the abandoned run he has 6000. A
  // lost prize would leave 4000, and one paid twice would make 8000.
  await expect.poll(() => inRealm.state.bindMoney).toBe(6000);
});
