import { expect, test } from 'vitest';
import { inventoryOf } from '../realm/server/items/Inventory';
import { GameEnum } from '../src/core/GameEnum';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const BUY = `ItemTipMediator > ${GameEnum.ITEM_TIP_GOUMAI}`;

test('the first top-up is paid and claimed; then "+" leads to the daily packs', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 30, gold: 0 });

  await player.click('btn_add2');
  await player.see('topUpBtn', /6元/);
  await player.shot('first-top-up');
  await player.click('topUpBtn > btn_pay', 'receiveBtn');
  await player.see('FirstCharge > img_has');
  expect(inventoryOf(inRealm).count('I2310002')).toBe(1);
  await player.click('listBtn[1]');
  await player.see('freeBtn');
  await player.shot('first-top-up-tomorrow');
  await player.click('FirstCharge > btn_close', 'btn_add2');
  await player.see('list_pack');
});

test('a target pack, a limited gift and the daily offers are bought', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 44, gold: 100, targetPacks: true });
  const held = (id: string) => expect.poll(() => inventoryOf(inRealm).count(id));

  command('@level 45');
  await player.see('TargetGiftBag > lb_time', /时/);
  await player.click('TargetGiftBag > btn_pay');
  await player.see('img_yigoumai');
  await player.click('TargetGiftBag > btn_close');
  await player.seeGone('MAIN_BTN29121');

  await player.see('MAIN_BTN29104 > lb_time', /天/);
  await player.click('MAIN_BTN29104', 'list_content["玄铁特供"] > btn_buy', BUY);
  await player.see('list_content["玄铁特供"] > lb_limit', '4/5');
  await player.click('LimitGift > btn_close');

  await player.show('DailyPreferential');
  await player.click('DailyPreferential > btn2 > btn_pay');
  await player.see('DailyPreferential > btn2', '已购买');
  expect(await player.find('btnBuy > btn_pay')).toMatchObject({ disabled: true });
  await player.shot('daily-offers');
  await player.click('DailyPreferential > btnRight', 'DailyPreferentialExchangeMediator > list[0]', BUY);
  await held('I2900001').toBe(2);
  await player.see('list[0] > lb_left', '9/10');
  await player.shot('daily-exchange');
});

test('both plans are bought, and the battle pass is climbed', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 40, gold: 700 });
  command('@item I0102009 100');

  await player.show('Invest');
  await player.click(
    'btn_invest',
    'Start_alert > btn_y',
    'list_daily_lv_award[0] > btn_get_daily_award > btn_claim',
  );
  await expect.poll(() => inRealm.state.gold).toBe(320);
  await player.click('Invest > box_tabs[1]');
  await player.see('btn_invest', '立即投资');
  await player.click('btn_invest', 'Start_alert > btn_y');
  await player.see('btn_invest', '已投资');
  await player.click('Invest > btn_close');

  await player.show('EarnDiamond');
  await player.see('EarnDiamond > lb_bar', '0/100');
  await player.click('box_tab > item1', 'list_task["每日登录"] > btn_claim');
  await player.see('EarnDiamond > lb_bar', '50/100');
  await player.click('list_task["消费"] > btn_claim');
  await player.see('EarnDiamond > lb_bar', '0/100');
  await player.click('box_tab > item0', 'list_award[0] > list_free[0]');
  await player.see('list_award[0] > list_free[0] > img_awarded');
  await player.click('EarnDiamondWarOrderMediator > btn_buy');
  await player.click('EarnDiamondShowMediator > btn_pay', 'lb_buylv', 'list_buylv[1] > btn_pay');
  await player.see('list_buylv[1] > btn_pay', '30元');
  await expect.poll(() => player.ask(({ earnDiamond }) => earnDiamond.baseInfo.certifyGrade)).toBe(6);
  await player.click('box_tab > item0', 'btn_awarded');
  await expect.poll(() => inRealm.state.gold).toBe(320 + 5 * 20 + 100);
});
