/*
 * Plays the guild windows from founding to leaving, driving clients by clicks and reading the
 * realm's own state beside them. In the first test two players act in turn, and what one does has
 * to turn up in the other's windows. The second follows one member through salary, packets,
 * sharing, xinfa and tasks, with commands and direct calls into the rules supplying the amounts.
 * Both tests share one realm, and many steps start from the window the step before left open, so
 * steps cannot be reordered freely.
 */
import { expect, test } from 'vitest';
import { did } from '../realm/server/rules/deeds';
import { guildOf } from '../realm/server/rules/guilds';
import { trade } from '../realm/server/rules/trade';
import { GameEnum } from '../src/core/GameEnum';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const YES = 'Start_alert > btn_y';
const page = (index: number) => `Family > box_tabs[${index}]`;
const MEMBERS = 'tab_fmInfo > "成员列表"';

test('a guild is founded and run, handed over and left', async () => {
  const {
    player: ann,
    inRealm: founder,
    command,
  } = await playAs(realm, { name: '阿青', lv: 40, gold: 1000 });
  const { player: bob } = await playAs(realm, { name: '白川', lv: 40 });

  await ann.click('btn_zhanmeng', 'btn_create');
  // The name goes in with a blank on either side, and the steps after it look for the bare name.
  await ann.type('input_fmName', ' 问剑山庄 ');
  await ann.shot('family-create');
  await ann.click('btn_createFm', YES);
  await ann.see('FamilyWelcomeMediator > lb_familyName', '问剑山庄');
  await ann.shot('family-welcome');
  await ann.click('FamilyWelcomeMediator > btn_sure');

  await bob.click('btn_zhanmeng', 'list_1["问剑山庄"]', 'btn_apply');
  await bob.seeText('申请已发出');
  await bob.shot('family-noIn');
  await ann.click('btn_applyList', 'list_apply["白川"] > btn_refuse');
  await bob.seeText('拒绝了你的申请');
  await bob.click('btn_apply');
  // Bob was refused once and has applied again, so a count of 1 also shows that the refusal took
  // his first application off the list. Polling the realm makes sure the new one has arrived
  // before Ann reopens her list.
  await expect.poll(() => guildOf(founder)?.applicants.length).toBe(1);
  await bob.click('FamilyNoin > btn_close');
  await ann.click('FamilyManageMediator > btn_close', 'btn_applyList');
  await ann.see('list_apply["白川"]');
  await ann.shot('family-applications');
  // Bob is let in before the condition is set. He is level 40, below the 60 chosen next, and still
  // the count reads 2/20.
  await ann.click('list_apply["白川"] > btn_agree', 'tb_manage > "加入条件"', 'cb_lvConditiion > head');
  await ann.shot('family-conditions');
  await ann.click('cb_lvConditiion > list["60"]', 'FamilyManageMediator > btn_sure');
  await ann.see('lb_count', '2/20');
  await expect.poll(() => guildOf(founder)?.applyLevel).toBe(60);
  await bob.click('notice20', 'FamilyWelcomeMediator > btn_sure');

  await ann.click('btn_editNotice');
  // The tag is typed as plain characters, and Bob has to read the very same text, tag included.
  await ann.type('text_input', '今晚八点<b>集合');
  await ann.click('btn_editNoticeSure');
  await bob.click('notice22');
  await bob.see('text_input', '今晚八点<b>集合');
  await bob.shot('family-notice');
  await bob.click('btn_yiyue');

  await ann.click('btn_editName');
  // This name is refused as taken. The rename window stays open after that, so the next name is
  // typed without clicking btn_editName again.
  await ann.type('FamilyEditNameMediator > input_fmName', '铁血盟');
  await ann.click('btn_editNameSure', YES);
  await ann.seeText('该名称已被使用');
  await ann.type('FamilyEditNameMediator > input_fmName', '藏剑山庄');
  await ann.shot('family-rename');
  await ann.click('btn_editNameSure', YES);
  await ann.see('FamilyInfoMediator > lb_fmName', '藏剑山庄');
  // The funds match the price exactly: 1000/1000 before the upgrade, then 0/4000, with the whole
  // sum spent and the next level's price showing.
  command('@guildFunds 1000');
  await ann.see('lb_weiwang', '1000/1000');
  await ann.click('btn_upgrade');
  await ann.shot('family-upgrade');
  await ann.click('btn_upGrade');
  await ann.see('lb_weiwang', '0/4000');

  await ann.click(MEMBERS, 'list_1["白川"]');
  await ann.see('btn_position3', '长老');
  await ann.shot('family-options');
  await ann.click('btn_position3');
  await ann.see('list_1["白川"] > lb_position', '[长老]');
  // Handing over the lead needs a confirmation, unlike the promotion before it. The former leader
  // drops to elder, which is why Ann's own row is checked and not Bob's.
  await ann.click('list_1["白川"]', 'btn_position1', YES);
  await ann.see('list_1["阿青"] > lb_position', '[长老]');
  // The share window is left open on purpose of the story: when Bob expels Ann further down, both
  // it and the guild window have to close on her side.
  await ann.click('tab_fmInfo > "宗门总览"', 'btn_share');
  await ann.see('FamilyShareMediator');

  await bob.click('btn_zhanmeng', 'btn_fmEvent');
  await bob.see('list_1["任命白川为宗主"]');
  // The handover is logged as Bob's appointment alone; Ann's change of rank must leave no entry.
  await bob.seeGone('FamilyEventMediator > "任命阿青"');
  await bob.shot('family-events');
  await bob.click('FamilyEventMediator > btn_close', MEMBERS, 'list_1["阿青"]', 'EXPEL_FAMILY', YES);
  await ann.seeGone('Family');
  await ann.seeGone('FamilyShareMediator');

  // An invitation waits behind its notice button.
  await bob.ask(({ familyProxy }, id) => familyProxy.send873_familyInvite(id), founder.id);
  await ann.click('notice21', YES);
  await bob.see('list_1["阿青"] > lb_position', '[弟子]');
  // The prompt already names the successor before Bob agrees. Ann has to be back in the guild by
  // now, since she is the one who takes over.
  await bob.click('btn_exit');
  await bob.seeText('弟子阿青接任宗主');
  await bob.shot('family-leave');
  await bob.click(YES, 'btn_zhanmeng');
  // The clock is running, so the pattern takes a range: 00:29:57 passes, as does 00:20:00, but
  // 00:30:00 does not.
  await bob.see('lb_punish', /^00:2\d:\d\d后可加入宗门$/);
  await bob.shot('family-penalty');
  expect(founder.common.familyOffice).toBe(1);
});

test('a member takes what the guild gives, raises his xinfa and does a task', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 40 });
  const { game } = inRealm;
  await player.click('btn_zhanmeng', 'btn_onkeyApply', 'FamilyWelcomeMediator > btn_sure');
  await player.see('FamilyInfoMediator > lb_fmName', '青云门');
  await player.shot('family-info');

  await player.click('btn_salary');
  await player.see('lb_huoyuedu', /：0\/20/);
  // Activity is granted straight through the trade rule, inside a turn of the game: nothing is
  // paid and 20 is gained, which lifts the label from 0/20 to 20/20 and lets the reward be taken.
  game.turn.run(() => trade(inRealm, [], [{ of: 'activity', count: 20 }]));
  await player.see('lb_huoyuedu', /20\/20/);
  await player.shot('family-salary');
  await player.click('btn_reward');
  await player.see('img_awarded');
  await player.click('lb_more');
  await player.shot('family-salaries');
  await player.click('btn_closeMore', 'FamilySalaryMediator > btn_close');

  command('@guildPacket 88');
  await player.click('btn_hongbao', 'list_hongbao["88元宝"]');
  await player.see('FamilyHongbaoDetailMediator > lb_money', /^\d+元宝$/);
  await player.shot('family-packet');
  // A click near the corner of the page, outside the detail window, puts it away; the packet list
  // behind it is used next.
  await player.page.mouse.click(20, 20);
  await player.see('list_hongbao["88元宝"] > lb_status', /^2\d:\d\d后可领$/);
  await player.shot('family-packets');
  await player.click('FamilyHongbaoMediator > btn_close');

  command('@guildShare 30');
  // With 30 shared, the row for 10 can be claimed. Once claimed it leaves the top, and the row for
  // 30 comes first.
  await player.click('btn_share', 'uiBox > list["达到10"] > rewardBtn');
  await player.see('uiBox > list[0] > des', '共享值达到30');
  await player.shot('family-share');
  await player.click('tab_share > "共享排行"');
  await player.see('row_own > "30"');
  await player.shot('family-shareRank');
  await player.click('tab_share > "共享规则"');
  await player.see('FamilyShareRuleMediator > bossName', /荒野首领/);
  await player.shot('family-shareRules');
  await player.click('FamilyShareMediator > btn_close', MEMBERS);
  await player.see('list_1["宗主"]');
  await player.shot('family-members');
  await player.click('tab_fmInfo > "宗门列表"', 'list_1["听雨楼"]');
  await player.see('box_familyInfo > lb_fmName', '听雨楼');
  await player.shot('family-list');

  await player.click(page(1), 'FamilyXinfaMediator > btn_upgrade');
  await player.see('lb_money2', '/120');
  await player.shot('family-xinfa');

  const TASKS = page(3);
  /** The window closes and he sets out. Stopped there, he does not finish the task by himself. */
  async function setOut(button = 'btn_taskInfo1') {
    await player.click(button);
    await player.seeGone('Family');
    // Autoplay has to be running before it can be stopped. Calling stopAll right after the window
    // closes could come too early, and he would set out afterwards.
    await expect.poll(() => player.ask(({ autoPlay }) => autoPlay.myState)).not.toBe(GameEnum.HAND_CONTROL);
    await player.ask(({ autoPlay }) => autoPlay.stopAll());
  }
  await player.click(TASKS, 'btn_refresh');
  await player.see('lb_freeRefresh', /2\/3/);
  await setOut();
  await player.click('btn_zhanmeng', TASKS);
  await setOut('btn_taskInfo2');
  await player.click('btn_zhanmeng', TASKS);
  await player.see('btn_taskInfo2');
  await player.shot('family-tasks');
  // The first button changes its meaning with the task's state. Here it asks for confirmation and
  // drops the task, after which the second button is gone and setOut can begin another; once the
  // kills are done it completes the task.
  await player.click('btn_taskInfo1', YES);
  await player.seeGone('btn_taskInfo2');
  await setOut();
  // Target and number come from the client's own table, because the task drawn differs from run to
  // run. The number may be text, hence the conversion in the loop.
  const [monsterId, kills] = await player.ask(
    ({ family }) => family.familyTask[family.curTaskData!.id].conditionpars,
  );
  // The kills are reported to the rules directly, all in one turn. Were 10 wanted, i would run
  // from 0 to 9 and the label would read (10/10).
  game.turn.run(() => {
    for (let i = 0; i < Number(kills); i++) did(inRealm, { kind: 'kill', monsterId, mapId: '' });
  });
  await player.click('btn_zhanmeng', TASKS);
  await player.see('lb_progress', `(${kills}/${kills})`);
  await player.click('btn_taskInfo1');
  // Two tasks were begun and one was dropped, yet just one of the ten turns is spent: finishing
  // counts, not starting.
  await player.see('lb_challengeTime', '9/10');
});
