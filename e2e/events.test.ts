/*
 * Opens the windows of the time-limited events page by page, claims rewards and buys goods in
 * them. The first test goes through the operation window under three of its buttons, and its purse
 * carries over from page to page, so a purchase added early changes the sums checked later. The
 * second needs a realm that counts as new and as merged, and runs the merge command while the
 * character is prepared. Results are read from the page, and where that does not tell enough, from
 * the server's state.
 */
import { expect, test } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { talliesOf } from '../realm/server/activities/Activity';
import { topUp } from '../realm/server/game/topUp';
import { command } from '../realm/server/rules/commands';
import { MoneyType } from '../src/core/helpers/goods';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the operation window shows every kind of page; its rewards are claimed and its goods bought', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 60,
    gold: 5000,
    bindMoney: 100_000,
    heavenlyCoin: 1000,
    commands: ['@item I0102009 100'],
  });
  // Each page must have appeared before its picture is taken, which bears the page's name.
  const turnTo = async (tab: number, page: string) => {
    await player.click(`OperationActivity > box_tabs[${tab}]`);
    await player.see(page);
    await player.shot(`events-${page}`);
  };

  // Opened without one of its buttons, the window has no event to show and says that it is over.
  await player.show('OperationActivity');
  await player.seeText('活动已经结束');
  await player.click('OperationActivity > btn_close');
  await openMenu(player, 'btn28132', 2);
  await player.click('OALoginRewardMediator > btn_claim');
  await player.see('OALoginRewardMediator > lb_day', '第二天');
  await turnTo(1, 'OACommonTreasureMediator');
  await turnTo(2, 'OAActivities1Mediator');
  await turnTo(3, 'BlessMediator');
  await turnTo(4, 'OASevenDaysLoginMediator');
  await player.click('OASevenDaysLoginMediator > btn_claim');
  await turnTo(5, 'OAActivities2Mediator');
  await player.seeText('寻得');
  await player.click('OperationActivity > btn_close');

  await openMenu(player, 'btn28133', 2);
  await player.shot('events-rankRewards');
  await player.click('OAIntegralRankMediator > btn_rank');
  await player.see('ranking');
  await turnTo(1, 'OAIntegralShopMediator');
  // The first item costs all twenty points, which leaves 0 once it is bought.
  await player.see('lb_integralnum', '20');
  await player.click('list_shop[0] > btn_buy');
  await player.shot('events-exchange');
  await player.click('btn_sure');
  await player.see('lb_integralnum', '0');
  await turnTo(2, 'OADiscountShopMediator');
  // The shelf's remaining time serves as its mark: a refresh starts it anew, so the poll waits for
  // a value other than the one noted before.
  const shelvedUntil = () => player.ask(({ operationActivity }) => operationActivity.scretShopInfo?.leftTime);
  const before = await shelvedUntil();
  await player.click('btn_refresh', 'img_y');
  await expect.poll(shelvedUntil).not.toBe(before);
  // 5000 less 20 for the refresh. It is checked before anything is bought, as the goods may cost
  // gold too.
  expect(inRealm.state.gold).toBe(4980);
  // The shelf is drawn by chance, and only what costs 元宝 asks first.
  const asksFirst = await player.ask(({ operationActivity, shop }, gold) => {
    // The second entry of the client's list stands for the first row on the page, so that one
    // decides about the question.
    const [, { key }] = operationActivity.scretShopInfo!.shopList;
    // The function runs in the page and cannot see this file's imports, so the type of money is
    // handed in as an argument.
    return shop.scretShopVos[key].moneyType === gold;
  }, MoneyType.GOLD);
  // The confirming click is added only if the question will come; otherwise it would wait for a
  // window that does not open.
  await player.click('list_shop[0] > btn_buy', ...(asksFirst ? ['img_y'] : []));
  await player.see('list_shop[0] > btn_buy', '已购买');
  await player.shot('events-mystery');
  await turnTo(3, 'OAFudaiShopMediator');
  await player.click('list_icon[0] > btn_buy', 'img_y');
  await player.see('list_icon[0] > lb_limit', '4/5');
  await turnTo(4, 'OAExchangeShopMediator');
  await player.click('list_item[0] > btn_buy');
  await player.see('list_item[0] > lb_limit', '4/5');
  await player.click('OperationActivity > btn_close');

  topUp(inRealm, '2');
  await openMenu(player, 'btn28131', 2);
  await player.shot('events-dailyCharge');
  await player.see('OADailyChargeMediator > btn_claim', '领取');
  await player.click('OADailyChargeMediator > btn_claim');
  await turnTo(1, 'OAChargeRebateItemMediator');
  // The top-up must have earned at least one key; the click below spends all of them.
  await player.see('lb_key', /×[1-9]/);
  await player.click('OAChargeRebateItemMediator > btn_go');
  await player.see('lb_key', '×0');
  await turnTo(2, 'OACumulativeConsumptionMediator');
  await turnTo(3, 'OARechargeRebateMediator');
  await player.click('list_award[0] > btn_claim');
  await turnTo(4, 'OANewYearKoiMediator');
  await player.see('lb_countdown', /距开奖/);
  await turnTo(5, 'OADiamondBackMediator');
  // What he has spent is all that he ever had less what is left: with 100 topped up and 4000
  // remaining, 5000 + 100 - 4000 = 1100.
  await player.see('lb_consume', String(5000 + inRealm.state.allRecharge - inRealm.state.gold));
});

test('a new and merged realm: login, lease, carnival, merge and the push button', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 60,
    commands: ['@item I0102009 100'],
    prepare(character) {
      command(character, '@merge');
      character.state.taskData!.status = TaskStatusEnum.SUBMIT;
    },
  });

  await openMenu(player, 'btn28110', 2);
  await player.click('NewActivityLoginAwardMediator > btn_claim');
  await player.see('NewActivityLoginAwardMediator > lb_day', '第二天');
  await player.click('OpenActivity > box_tabs[1]', 'PetLimitBuyMediator > btn_pay');
  // He has no pet, so the lease is refused with a hint.
  await player.seeText('请先激活一只灵宠');
  await player.shot('events-lease');
  await player.click('OpenActivity > btn_close');

  await openMenu(player, 'btn28161', 2);
  await player.click('list_task[0] > btn_claim');
  // At level 60 several goals are met from the start, so the count after one claim may lie
  // anywhere from 3 to 6.
  await player.see('list_bar[0] > lb_num', /\([3-6]\/6\)/);
  // One press takes all that he has reached.
  const taken = () => Object.values(talliesOf(inRealm)).map((tally) => Object.keys(tally!.taken).length);
  // The claim shows up in one event's tally, and the highest count finds it without naming the
  // event: counts of 0, 3 and 1 give 3.
  await expect.poll(() => Math.max(...taken())).toBeGreaterThan(1);
  await player.shot('events-carnival');
  await player.click('list_day[1]');
  // The second day has not come, so its tasks are shown but cannot be claimed.
  await player.see('list_task[0] > btn_claim', '未开启');
  await player.click('CarnivalTarget > btn_close');

  await openMenu(player, 'btn28150', 2);
  await player.click('LoginActivityMediator > btn_claim');
  await player.click('HefuActivity > box_tabs[2]');
  // Nothing has been topped up by this character, so no day counts towards the two.
  await player.see('HefuChargeMediator > list_charge[1] > lb_num', /0\/2 天/);
  await player.shot('events-mergeCharge');
  await player.click('HefuActivity > btn_close');
  await openMenu(player, 'btn28156', 2);
  await player.click('HefuSports > box_tabs[1]');
  await player.click('list_item[0] > btn_buy');
  await player.see('list_item[0] > lb_limit', '4/5');
  await player.click('HefuSports > box_tabs[2]');
  await player.see('HefuConsumeRankMediator > lb_combatnum2', /未上榜/);
  await player.shot('events-spenders');

  await player.click('HefuSports > btn_close');

  await player.see('box_syspush > lb_complete', '可领取');
  await player.shot('events-pushButton');
  await player.click('box_syspush');
  await player.click('list_task[0] > btn_claim');
  // The server notes the claimed step by its number, and the list must hold this one alone.
  await expect.poll(() => inRealm.state.sysPushId).toEqual([1]);
});
