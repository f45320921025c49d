/*
 * Plays two stories in a real client against a realm in the same process: arena fights through to
 * their rewards, then the ranking windows with a worship. `player` clicks and looks in the client,
 * while `inRealm` is the same character on the server, where the test reads results and rigs
 * fights. As the two sides run apart, polls wait for one to catch up with the other before the
 * next step. The tests share the realm, but each enters with a character of its own. In the arena
 * story each step builds on the counts left by the one before.
 */
import { expect, test } from 'vitest';
import { mainTask } from '../realm/content/tables/tasks/story';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { runOf } from '../realm/server/copies/CopyRun';
import { stopClock } from '../realm/server/copies/testRuns';
import { standingOf } from '../realm/server/game/arena/standing';
import { GameEnum } from '../src/core/GameEnum';
import { ARENA_RANK } from '../src/modules/arena/terms';
import { UIEnum } from '../src/ui/UIEnum';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a noble fights in the arena, has fights decided, and claims his reward', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 80,
    gold: 500,
    commands: [`@task ${mainTask('叫醒拳套')}`],
    // `void` drops the assigned 2, so that the callback returns nothing.
    prepare: (character) => void (character.data.nobleLv = 2),
  });
  await openMenu(player, 'btn220');
  await player.click('Daily > box_tabs[2]');
  await player.see('ArenaMediator > lb_num', '5次');
  await player.shot('arena-page');
  await player.click('btn_match');
  await expect.poll(() => runOf(inRealm)?.monsters.size).toBe(1);
  // Neither can end this fight: it is to be skipped.
  stopClock(runOf(inRealm)!);
  const [rival] = runOf(inRealm)!.monsters;
  // With `busyUntil` at Infinity the rival never gets to strike, and 1e9 hp outlasts any blow of
  // the player.
  Object.assign(rival, { hp: 1e9, maxHp: 1e9, busyUntil: Infinity });
  await player.shot('arena-fight');
  await player.seeLater('btn_skip');
  await player.seeGone('MainMenuMediator > quit');
  // A hold on the map brings no joystick here: he walks to the finger.
  const column = () => player.ask(({ entityMgr }) => entityMgr.getMainChar()!.positionComponent.tile_x);
  // Or the automatic fight leads him back, also one that begins only now.
  await expect.poll(() => player.ask(({ autoPlay }) => autoPlay.myState)).toBe(GameEnum.AUTO_FIGHT);
  // Both the automatic fight and a path already begun must stop before `start` is read. Otherwise
  // the column could grow by itself, and the press below would prove nothing.
  await player.ask(({ autoPlay, entityMgr, systems }) => {
    autoPlay.stopAll();
    systems.findPathSystem.stopEntityMove(entityMgr.getMainChar());
  });
  const start = await column();
  await player.page.mouse.move(760, 420);
  await player.page.mouse.down();
  await expect.poll(column).toBeGreaterThan(start);
  expect(await player.find('MainRockerPhoneMediator > btn_control')).toBeUndefined();
  await player.page.mouse.up();

  // A lost connection leads back into the fight, and to no window over it.
  await player.ask(({ scene }) => void Object.assign(scene.curCopy!, { isOld: true }));
  // The client's present copy was marked `isOld` first. A copy without the mark must therefore be
  // a new object, set after the reconnect, and `isBack` tells the two apart by that.
  inRealm.connection!.close();
  const isBack = () => player.ask(({ scene }) => !!scene.curCopy && !('isOld' in scene.curCopy));
  await expect.poll(isBack).toBe(true);
  expect(await player.find('ArenaMediator')).toBeUndefined();
  await player.seeLater('btn_skip');
  // The rival was made unbeatable for the steps above. With 1 hp left the skipped fight is won,
  // which the page later counts as 1/1.
  rival.hp = 1;
  await player.click('btn_skip');
  await player.see('ArenaEndMediator > btn_sure');
  await player.shot('arena-result');
  await player.click('ArenaEndMediator > btn_sure');
  // His task had sent him there: no window lies over its way on. Once that is known, fights lead back to the page.
  await expect.poll(() => player.ask(({ scene }) => scene.checkShow())).toBe(true);
  expect(await player.find('ArenaMediator')).toBeUndefined();
  await player.ask((model) => void model.assist.toLink(88));
  await player.see('ArenaMediator > lb_count', '1/1');

  await player.click('quickBtn');
  // Of the 5 fights one is used, so the prompt offers the 4 that are left.
  await player.see('ArenaQuickChallengePrompt > lb_value', '4');
  await player.shot('arena-prompt');
  await player.click('ArenaQuickChallengePrompt > btn_buy');
  await player.seeText('第4次');
  await player.shot('arena-quick');
  await player.click('ArenaQuickChallenge > btn_challenge', 'btn_match');
  await player.seeText('购买1次');
  await player.click('Start_alert > btn_y');
  // The four quick fights bring the count from 4 to 0, and the bought one lifts it to 1.
  await player.see('ArenaMediator > lb_num', '1次');
  expect(standingOf(inRealm)).toMatchObject({ id: 2, star: 2 });

  await player.click('ArenaMediator > btn_reward', 'everyDayList[0] > btn_claim');
  await player.seeGone('everyDayList[0] > btn_claim');
  await player.shot('arena-rewards');
  await player.click('ArenaRewardMediator > item1');
  await player.shot('arena-season');
  await player.click('ArenaRewardMediator > btn_close', 'ArenaMediator > btn_rank');
  // One fight won by hand and four quick ones make 5 wins.
  await player.see('ArenaRankMediator > lb_win', '5');
  await player.shot('arena-ranking');
  await player.click('ArenaRankMediator > btn_close');
  await player.ask((model) => void model.assist.toLink(22_200));
  // Any whole number will do as his rank; an empty label or a text fails.
  await player.see('ArenaRankPage > lb_rank', /^\d+$/);
  await player.shot('arena-rankWindow');

  // He falls, is put out alive, and is back at the page.
  await player.click(`${ARENA_RANK} > btn_close`);
  await player.ask((model) => void model.assist.toLink(88));
  await player.click('btn_match');
  await player.seeLater('btn_skip');
  await expect.poll(() => runOf(inRealm)?.monsters.size).toBe(1);
  const [victor] = runOf(inRealm)!.monsters;
  // The blow is struck inside a turn of the game. Its amount of 1e9 is meant to exceed whatever hp
  // he has, so that this fight is surely lost.
  realm.game.turn.run(() => strike(victor, [fighterOf(inRealm)], { skillId: '', amount: 1e9 }));
  await player.see('ArenaEndMediator > btn_sure');
  await player.shot('arena-lost');
  // The bought fight is the sixth, and the lost one: 5 wins of 6.
  await player.seeLater('ArenaMediator > lb_count', '5/6');
  expect([inRealm.common.death, !!runOf(inRealm)]).toEqual([false, false]);
});

test('the ranking window pays a worship, and leads to another player', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 16 });
  // Read before the worship, so that the gain can be checked as exactly 5000.
  const coins = inRealm.state.bindMoney;
  await player.see('btn_rank > hongdian');
  await player.click('btn_rank');
  await player.see('RankMediator > lb_name', /./);
  await player.click('btn_worships');
  await expect.poll(() => inRealm.state.bindMoney).toBe(coins + 5000);
  await player.seeGone('btn_worships > hongdian');
  await player.click('btn_worships');
  // The second worship of the day is refused with this text.
  await player.seeText('今日已膜拜过，明日再来吧');
  await player.click('list_2 > list_rank[1]');
  await player.see('RankPlayerMediator > btn_check');
  await player.shot('rank-power');
  await player.click('RankPlayerMediator > btn_check');
  await player.see(UIEnum.VIEW_PLAYER_INFO);

  await player.show(UIEnum.PEAKRANK);
  for (const tab of [1, 2, 3]) {
    await player.click(`PeakRank > box_tabs[${tab}]`);
    await player.see('list_2 > list_rank[2]');
    await player.shot(`rank-${tab}`);
  }
  await player.click('PeakRank > box_tabs[4]', 'list_2 > list_rank[0]');
  await player.shot('rank-godPower');
  await player.click('RankPlayerMediator > btn_check');
  await player.see(UIEnum.OTHER_GOD_POWER);
});
