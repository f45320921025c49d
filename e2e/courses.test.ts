/*
 * Follows a character through bounties, recycling, courses and targets, where progress comes from
 * deeds. The browser takes tasks and claims rewards, while `does` and `kills` report deeds
 * straight to the realm, so no monster has to be hunted. A task is accepted before its deeds are
 * reported, and the windows or the realm's state then show the progress. Tasks are picked in lists
 * by words they contain, through `task`.
 */
import { expect, test } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { huntingGround } from '../realm/content/tables/tasks/branch';
import { mainTask } from '../realm/content/tables/tasks/story';
import type { Player as Character } from '../realm/server/Player';
import { type Deed, did } from '../realm/server/rules/deeds';
import { BOUNTY_NOTICE } from '../src/modules/bountyTask/tables';
import { seeHint } from './harness/seeHint';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

/**
 * Reports the same deed several times, each in a turn of its own, so that the realm handles them
 * one after another as it would separate events.
 */
function does(character: Character, deed: Deed, times = 1) {
  for (let i = 0; i < times; i++) character.game.turn.run(() => did(character, deed));
}
/**
 * Looks up the monster's id by its name and reports kills on map 1002. No monster dies in the
 * scene; the deed alone is what counts.
 */
const kills = (character: Character, name: string, times: number) =>
  does(character, { kind: 'kill', monsterId: huntingGround(name).id, mapId: '1002' }, times);
const task = (words: string) => `list_task["${words}"]`;

test('a bounty and a task to recycle are taken and finished', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 30 });
  await player.click('btn171', `BountyTask > ${task('黄榜')} > btn_claim`);
  // He sets off at once.
  await player.seeGone('BountyTask');
  await player.click(`notice${BOUNTY_NOTICE}`);
  await player.see(`BountyTask_track > ${task('黄榜')}`, /0\/4/);
  await player.click('BountyTask_track > btn_close');
  // Four kills fill the 0/4 that the tracker has just shown.
  kills(inRealm, '遗迹石卫', 4);
  // He is paid where he hunts.
  await expect.poll(() => inRealm.daily('bountyTask', () => ({ done: 0 })).done, { timeout: 60_000 }).toBe(1);
  // The window closed itself when the bounty was taken, so it is opened anew to read the day's
  // count.
  await player.click('btn171');
  await player.see('BountyTask > lb_count', /1\/10/);

  await player.click('BountyTask > box_tabs[1]', `BountyTask > ${task('修补农具')} > btn_claim`);
  await player.see(`BountyTask > ${task('修补农具')}`, /已接取/);
  // One deed that carries a count of 2, where the kills above are separate deeds. It fills the
  // task to 2/2 in one go.
  does(inRealm, { kind: 'recycle', count: 2 });
  await player.see(`BountyTask > ${task('修补农具')}`, /2\/2/);
  // The same button that took the task now claims its reward, so the 2/2 has to show before it is
  // pressed a second time.
  await player.click(`BountyTask > ${task('修补农具')} > btn_claim`);
  await player.see('BountyTask > lb_count', /1\/3/);
});

test('who takes the bounty that the main task asks for is led there and back to it', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 42,
    guides: true,
    commands: [`@task ${mainTask('揭榜除害')}`],
  });
  await player.click(`MainTaskPhoneMediator > ${task('揭榜')}`);
  await seeHint(player, 'BountyTaskMediator', '完成悬赏');
  await player.click(`BountyTask > ${task('玄榜')} > btn_claim`);
  await player.seeGone('BountyTask');
  kills(inRealm, '洞穴蝠', 6);
  await expect
    .poll(() => inRealm.state.taskData?.status, { timeout: 60_000 })
    .not.toBe(TaskStatusEnum.ACCEPTED);
});

test('one press takes all rewards that are due, and they fill the two boxes: the next course begins, and the VIP level rises', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 15, commands: [`@task ${mainTask('探路之人')}`] });
  await player.see('MainCourseTargetMediator', /第1程/);
  // `keep` hands out the stored record, made with a count of 0 if there is none, and the
  // assignment changes it in place. Being done in a turn, it does not cut into the realm's other
  // work.
  inRealm.game.turn.run(() => (inRealm.keep('purchases', () => ({ count: 0 })).count = 1));
  kills(inRealm, '野猪', 20);
  await player.shot('target-boxes');

  await player.click('MainCourseTargetMediator > vipSp');
  await player.click('CourseTask > list_task[1] > btn_claim');
  // The single press before this has to bring the whole 100, since no other reward of the course
  // is claimed.
  await player.see('CourseTask > box_progress', '100/100');
  await player.click('CourseTask > btn_complete');
  await player.see('CourseTask > lb_head', /第2程/);
  await player.shot('course');
  await player.click('CourseTask > btn_close');
  await player.see('MainCourseTargetMediator', /第2程/);

  await player.click('MainVipTargetMediator > vipSp');
  await player.click('VipLiLian > list_task[0] > btn_claim');
  await player.see('VipLiLian_tip > lb_level', /侠名升至1级/);
  await player.shot('lilian');
  await player.click('VipLiLian_tip > btn_sure', 'VipLiLian > btn_close');
  // The box names the level to reach next: it says 2 while the level gained, checked at the end,
  // is 1.
  await player.see('MainVipTargetMediator > lb_title', /侠名2级/);
  await player.shot('target-boxes-after');
  expect(inRealm.data.vipLv).toBe(1);
});

test('a target is claimed, and the picker selects a monster', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 95,
    // Places him on map 1002 before he enters, at a spot where the picker finds the boar that the
    // end of the test selects. `Object.assign` changes the existing point and leaves its other
    // fields alone.
    prepare({ common }) {
      common.mapId = '1002';
      Object.assign(common.point!, { x: 50, y: 146 });
    },
  });
  // Taken before the claim, so that the reward shows as a gain of 20 whatever gold he started
  // with.
  const gold = inRealm.state.gold;
  await player.click('btn175');
  await player.see(`TargetSystem_popup > ${task('95级')}`, /95\/95/);
  await player.shot('targets');
  await player.click(`TargetSystem_popup > ${task('95级')} > btn_claim`);
  await expect.poll(() => inRealm.state.gold).toBe(gold + 20);
  // It makes way for what its tasks lead to, and comes back.
  await player.click(`TargetSystem_popup > ${task('悬赏')} > btn_claim`);
  await player.seeGone('TargetSystem_popup');
  // Going back from the bounties brings the targets up again. The second click proves it, as it
  // needs their window to be open.
  await player.click('BountyTask > btn_back', 'TargetSystem_popup > btn_close');

  await player.show('Target');
  await player.see('Target > list_target', /野猪/);
  await player.shot('target-picker');
  await player.click('Target > list_target[0]');
  await player.seeGone('Target');
  // The selection lives in the client, so the page is asked for it and not the realm.
  expect(await player.ask(({ selection }) => selection.selectEntity?.dataInfo?.name)).toBe('野猪');
});
