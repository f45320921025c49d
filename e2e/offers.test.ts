/*
 * Buys and claims the shop's offers through the page, and checks the outcome on the stage, in the
 * client's models and in the realm's inventory and purse. Each test starts its own player with the
 * level and gold that its offers need, on a realm shared by all of them. Commands move the level,
 * the items or the clock when a story can't wait. The last test turns the realm's clock forward,
 * which also affects whatever would run after it on that realm.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { SC2870_TimeLimitLiBaoEndTimeSchema } from '#proto/shop';
import { meteor, METEOR_BOOK } from '../realm/content/tables/skills/jobSkills';
import { inventoryOf } from '../realm/server/items/Inventory';
import { GameEnum } from '../src/core/GameEnum';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const { BACKPACK } = ItemContainerTypeEnum;
/**
 * The buy button is named together with its window, because the offer's list behind it has a buy
 * button too.
 */
const BUY = `ItemTipMediator > ${GameEnum.ITEM_TIP_GOUMAI}`;

test('the first top-up is paid and claimed; then "+" leads to the top-up page', async () => {
  // Without any gold, the "+" button leads to the first top-up; the same button opens the ordinary
  // top-up page at the end, once that has been paid.
  const { player, inRealm } = await playAs(realm, { lv: 30, gold: 0 });

  await player.click('btn_add2');
  await player.see('topUpBtn', /6充值券/);
  await player.shot('first-top-up');
  await player.click('listBtn[1]');
  await player.see('FirstCharge > lb_kind', '登录免费领取');
  await player.click('listBtn[0]');
  await player.click('topUpBtn > btn_pay', 'img_y', 'receiveBtn');
  await player.see('FirstCharge > img_has');
  expect(inventoryOf(inRealm).count('I2310002')).toBe(1);
  await player.click('listBtn[1]');
  await player.see('freeBtn');
  await player.shot('first-top-up-tomorrow');
  await player.click('FirstCharge > btn_close', 'btn2', METEOR_BOOK, String(GameEnum.ITEM_TIP_SHIYONG));
  await player.see('lb_name', meteor.name);
  await player.shot('first-top-up-skill');
  await player.click('btn_sure', 'Bag > btn_close', 'btn_add2');
  await player.see('list_topUp');
});

test('a target pack, a limited gift and the daily offers are bought', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 44, gold: 100, targetPacks: true });
  // Returns an unfinished poll, so that the caller adds the expected number: the realm may book
  // the items a little after the click.
  const held = (id: string) => expect.poll(() => inventoryOf(inRealm).count(id));

  // The hero starts one level lower, at 44, so the pack has to appear through the rise in level
  // and not at login.
  command('@level 45');
  // It waits behind its button.
  await player.click('MAIN_BTN29121');
  await player.see('TargetGiftBag > lb_time', /时/);
  await player.click('TargetGiftBag > btn_pay', 'img_y');
  await player.see('img_yigoumai');
  await player.click('TargetGiftBag > btn_close');
  await player.seeGone('MAIN_BTN29121');

  await player.see('MAIN_BTN29104 > lb_time', /天/);
  await player.click('MAIN_BTN29104', 'list_content["玄铁特供"] > btn_buy', BUY);
  // One of five has been bought, which leaves 4/5. The entry is named by its title, so its place
  // in the list doesn't matter.
  await player.see('list_content["玄铁特供"] > lb_limit', '4/5');
  // The sale may end early.
  inRealm.send(SC2870_TimeLimitLiBaoEndTimeSchema, { endTime: 0 });
  await player.seeGone('LimitGift');

  await openMenu(player, 'btn29120', 2);
  await player.click('DailyPreferential > btn2 > btn_pay', 'img_y');
  await player.see('DailyPreferential > btn2', '已购买');
  // The button stays on the stage but is disabled, since a single offer was bought before.
  await expect.poll(() => player.find('btnBuy > btn_pay')).toMatchObject({ disabled: true });
  await player.shot('daily-offers');
  await player.click('DailyPreferential > btnRight', 'DailyPreferentialExchangeMediator > list[0]', BUY);
  await held('I2900001').toBe(2);
  await player.see('list[0] > lb_left', '9/10');
  await player.shot('daily-exchange');
});

test('both plans are bought, and the battle pass is climbed', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 40, gold: 700 });
  command('@item I0102009 100');

  await openMenu(player, 'btn29112', 2);
  await player.click(
    'btn_invest',
    'Start_alert > btn_y',
    'list_daily_lv_award[0] > btn_get_daily_award > btn_claim',
  );
  // The plan costs gold and its first daily award is claimed in the same go: 700 has become 320,
  // the base for the sum at the end.
  await expect.poll(() => inRealm.state.gold).toBe(320);
  await player.click('Invest > box_tabs[1]');
  await player.see('InvestMediator > btn_pay', '30充值券 投资');
  await player.click('InvestMediator > btn_pay', 'Start_alert > btn_y');
  await player.see('InvestMediator > btn_pay', '已投资');
  await player.click('Invest > btn_close');

  await openMenu(player, 'btn29110', 2);
  await player.see('EarnDiamond > lb_bar', '0/100');
  await player.click('box_tab > item1', 'list_task["每日登录"] > btn_claim');
  // The bar counts toward the next level: the first task brings it to 50/100, the second adds the
  // other 50, and the full bar starts again at 0/100.
  await player.see('EarnDiamond > lb_bar', '50/100');
  await player.click('list_task["消费"] > btn_claim');
  await player.see('EarnDiamond > lb_bar', '0/100');
  await player.click('box_tab > item0', 'list_award[0] > list_free[0]');
  await player.see('list_award[0] > list_free[0] > img_awarded');
  await player.click('EarnDiamondWarOrderMediator > btn_buy');
  await player.click('EarnDiamondShowMediator > btn_pay', 'img_y', 'lb_buylv');
  await player.click('list_buylv[1] > btn_pay', 'img_y');
  await player.see('list_buylv[1] > btn_pay', '30充值券');
  // Asked of the client's model, and polled because the bought levels arrive after the payment.
  await expect.poll(() => player.ask(({ earnDiamond }) => earnDiamond.baseInfo.certifyGrade)).toBe(6);
  await player.click('box_tab > item0', 'btn_awarded');
  // Claiming the rest at once brings 5 * 20 + 100 = 200 gold, so 320 becomes 520. The single
  // reward taken earlier isn't part of this sum.
  await expect.poll(() => inRealm.state.gold).toBe(320 + 5 * 20 + 100);
});

test('the four pet offers sell once; what was paid and spent is claimed on the cumulative pages', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 90,
    gold: 2000,
    commands: ['@item I0102009 500', '@pet', '@elf'],
  });

  await openMenu(player, 'btn28120', 2);
  await player.click('SkillsGiftBagMediator > btn_pay', 'img_y');
  await player.see('SkillsGiftBagMediator > buyOver');
  await player.shot('offers-skills');
  const pages = ['PetLimitBuyMediator', 'LCGiftLimitBuyMediator', 'ShenbingGiftBagMediator'];
  // The first tab was dealt with above, so index 0 of the array belongs to tab 1, and so on up to
  // tab 3.
  for (const [i, page] of pages.entries()) {
    await player.click(`PetLimit > box_tabs[${i + 1}]`, `${page} > btn_pay`, 'img_y');
    await player.see(`${page} > img_has`);
    await player.seeGone(`${page} > btn_pay`);
    await player.shot(`offers-${page}`);
  }
  await player.click('PetLimit > btn_close');

  // The number is copied out before the purchase; reading the state again later gives the new
  // amount.
  const { gold } = inRealm.state;
  await openMenu(player, 'btn29122', 2);
  await player.click('DiscountGiftMediator > list_activity[3]', 'btn_award', 'Start_alert > btn_y');
  await player.see('DiscountGiftMediator > img_has');
  expect(inRealm.state.gold).toBeLessThan(gold);
  await player.shot('offers-special');
  // A link turns the open window to the pack that it names.
  await player.ask(({ assist }) => assist.toLink(29_122, true, ['3']));
  await player.see('DiscountGiftMediator > btn_award');
  await player.click('NewTehui > btn_close');

  await openMenu(player, 'btn28110', 2);
  // These two pages stand behind tabs 2 and 3, hence the offset.
  for (const [i, page] of ['CumulativeConsumeMediator', 'CumulativeChargeMediator'].entries()) {
    await player.click(`OpenActivity > box_tabs[${i + 2}]`);
    await player.see(`${page} > list_item[0] > btn_claim`, '领取');
    // A reward may land in the backpack or in the bound money, so both go into one text. A text
    // also keeps the old state, even if the realm changes the same cells in place.
    const held = JSON.stringify([inventoryOf(inRealm).cells(BACKPACK), inRealm.state.bindMoney]);
    await player.click(`${page} > list_item[0] > btn_claim`);
    await expect
      .poll(() => JSON.stringify([inventoryOf(inRealm).cells(BACKPACK), inRealm.state.bindMoney]))
      .not.toBe(held);
    await player.shot(`offers-${page}`);
  }
});

test("the day after the first top-up has a free reward; the limited gift's window and button go at its end", async () => {
  const { player, command } = await playAs(realm, { lv: 44, gold: 0 });
  await player.click('btn_add2', 'topUpBtn > btn_pay', 'img_y', 'receiveBtn');
  await player.see('FirstCharge > img_has');
  await player.click('FirstCharge > btn_close');

  // The clock moves by minutes: 1440 make one day, and the client has to count day 2 before the
  // free reward is looked for.
  command('@time 1440');
  await expect.poll(() => player.ask(({ firstTopUp }) => firstTopUp.curDay)).toBe(2);
  await player.click(`MAIN_BTN${GameEnum.ID_RECHARGE}`, 'listBtn[1]', 'freeBtn');
  await player.see('FirstCharge > lb_kind', '当日充值即送');
  await player.click('FirstCharge > btn_close');

  await player.click('MAIN_BTN29104');
  await player.see('list_content[0] > btn_buy');
  // The end is taken from the client, while the present moment comes from the realm, whose clock
  // has been moved on by a day.
  const end = await player.ask(({ limitGift }) => limitGift.TimeLimit);
  // Rounded up so that the clock reaches or passes the end: 90,500 ms left are about 1.5 minutes
  // and become 2, where rounding down would stop short of it.
  command(`@time ${Math.ceil((end - realm.game.now()) / 60_000)}`);
  await player.seeGone('LimitGift');
  await player.seeGone('MAIN_BTN29104');
});
