import { expect, test } from 'vitest';
import { SC1003_HuodongIconOpenOrCloseSchema } from '#proto/activity';
import { rowsOf } from '../realm/server/tables';
import { midnightOf } from '../src/core/helpers/days';
import { MINUTE } from '../src/core/timeUnits';
import { userTables } from '../src/modules/user/tables';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

/**
 * Both tests share this realm and its clock. Each begins by moving on to a fixed minute of the
 * following day, so neither depends on the hour at which the other stopped.
 */
const realm = await openRealm();

/** Moves the realm's clock to a time of the next day. */
const tomorrowAt = (minutes: number) =>
  realm.game.clock.advance(midnightOf(realm.game.now(), 1) + minutes * MINUTE - realm.game.now());
/** Behind the first evening's story, which nothing interrupts. */
const sequel = Object.values(rowsOf(userTables.taskVos)).find(({ isSequel }) => isSequel)!;
const tab = (page: number) => `Daily > box_tabs[${page}]`;

test('a day: tasks, a chest and an office; timed activities; and after midnight what was missed', async () => {
  // The world boss rests from a quarter past.
  tomorrowAt(16);
  const { player, inRealm, command } = await playAs(realm, {
    lv: 44,
    gold: 100,
    bindMoney: 50_000,
    commands: ['@money activity 45'],
    // By his own clock the world boss would be there: a quarter of an hour apart from the realm's.
    seat: { timezoneId: 'Asia/Kathmandu' },
  });
  await openMenu(player, 'btn220');
  await player.click('list_task["悬赏任务"] > lb_name');
  await player.see('DailyActivitityTip > lb_num', '0/10');
  await player.shot('daily-tip');
  await player.click('DailyActivitityTip > btn_close', 'btn_up');
  // With 45 points the rise is refused. The login task claimed next adds 10, and at 55 the same
  // button works.
  await player.seeText('累计活跃度不足');
  await player.shot('daily-tasks');
  await player.click('list_task["每日登录"] > btn_status');
  await player.see('fc_num', '55');
  await player.click('Daily > list_award[0]', 'btn_up');
  await player.see('list_award[0] > img_has');
  // Still 55 after the chest and the rise: neither of them uses up the points.
  await player.see('lb_huoyueduValue', '55/200');
  await player.see('list_task["经验副本"] > lb_pro', /剩余\d次/);
  await player.shot('daily-risen');

  await player.click(tab(3));
  // There is nothing to recover yet. The entries appear after midnight, from the day that he
  // leaves behind.
  await player.see('img_noResource');
  await player.click(tab(1), 'list_activity["全民屠魔"] > btn_go');
  await player.seeText('活动时间');
  await player.see('lb_detail', /赤焰魔王/);
  await player.see('list_activity[0] > img_jinxingzhong');
  await player.shot('daily-timed');

  await player.click(tab(0));
  await player.see('fc_num', '55');
  // A full day in minutes, so the clock lands on the same time of the next day. The points falling
  // from 55 to 0 show that the client has followed, and the recovery page is opened after that.
  await command('@time 1440');
  await player.see('fc_num', '0');
  await player.click(tab(3), 'list_1["押镖"] > btn_go', 'btn_add');
  await player.see('ResourceTipsMediator > lb_money', /4000/);
  await player.shot('daily-recover');
  // There are no more than that.
  await player.click('btn_max', 'btn_add', 'btn_sure');
  await player.see('list_1["押镖"] > lb_num', '0/2');
  await player.shot('daily-recovery');
  await player.click('list_1["押镖"] > btn_go', 'btn_max', 'btn_sure');
  await player.see('list_1["押镖"] > img_yizhuihui');
  // He came with 50,000 and 100, so the two recoveries together brought 18,000 more of the one and
  // cost 20 of the other.
  expect([inRealm.state.bindMoney, inRealm.state.gold]).toEqual([68_000, 80]);
  // What his window asks for is on offer no longer.
  await player.click('list_1["悬赏任务"] > btn_go');
  await player.see('ResourceTipsMediator > lb_task', '悬赏任务');
  // Empties the stored list in place, on the realm's side, while his window still shows the offer.
  // The confirmation that follows is therefore refused, and the page turns empty.
  inRealm.daily('recovery', () => ({ list: [] as object[] })).list.length = 0;
  await player.click('btn_sure');
  await player.seeText('剩余次数不足');
  await player.see('img_noResource');
  await player.shot('daily-refused');

  // The clock was moved by whole days since the start, so it is still shortly after a quarter past
  // midnight and the boss is still resting.
  await player.click(tab(0), 'list_task["全民屠魔"] > btn_status');
  await player.seeText('活动时间');
  await player.click('list_task["商城购物"] > btn_status');
  await player.see('Shop');
});

test('notices: a red packet is grabbed and another grab bought; an activity announces its start', async () => {
  // The hour's own packet is over by then.
  tomorrowAt(31);
  const commands = [`@task ${sequel.id}`];
  const { player, inRealm, command } = await playAs(realm, {
    lv: 32,
    bindMoney: 0,
    gold: 10,
    notices: true,
    commands,
  });
  await command('@packet');
  await player.see('MainPositionRedpacketModule');
  await player.shot('packet-drop');
  await player.click('MainPositionRedpacketModule');
  await player.see('PositionRedpacketMediator > lb_num', '9/12');
  await player.shot('packet-closed');
  await player.click('btn_rob');
  // The record has one of two wordings, depending on the grab, and either will do. The amount is
  // left open as well, because the next check covers it.
  await player.see('list_record[3]', new RegExp(`${inRealm.common.name} (抢到|好手气！) ?\\d+绑定铜钱`));
  // He began with no bound money, so his whole balance is what the packet gave.
  await player.see('lb_money', String(inRealm.state.bindMoney));
  await player.shot('packet-grabbed');
  await player.click('PositionRedpacketMediator > btn_close');
  await player.seeGone('MainPositionRedpacketModule');

  // `void` drops whatever `toLink` returns, so that nothing has to be carried from the page back
  // to the test.
  await player.ask(({ assist }) => void assist.toLink(26_001));
  await player.shot('packet-official');
  await player.click('btn_packets');
  await player.see('lb_now', '2/3');
  await player.shot('packet-record');
  await player.click('PositionRedpacketRecordModule > btn_add', 'Start_alert > btn_y');
  await player.see('lb_now', '3/3');
  await player.click('PositionRedpacketRecordModule > btn_close', 'VIP > btn_close');

  // Moves on to the next full half hour: 3 minutes past one, the remainder is 3 and the command
  // gets 27. Exactly on a half hour it would get 30 and not 0.
  await command(`@time ${(30 * MINUTE - (realm.game.now() % (30 * MINUTE))) / MINUTE}`);
  // The countdown starts from a quarter of an hour, so 14 minutes and some seconds mean that the
  // notice came right at the start.
  await player.see('ActivityPushModule > lb_time', /00:14:\d\d/);
  await player.shot('activity-push');
  await player.click('ActivityPushModule > btn_close');
  await player.see('MAIN_ACTIVITYhd10');
  // Sends the closing message by hand, which spares the test from moving the clock on to the end
  // of the activity.
  inRealm.send(SC1003_HuodongIconOpenOrCloseSchema, { huodongId: 'hd10', isOpen: false });
  await player.seeGone('MAIN_ACTIVITYhd10');
});
