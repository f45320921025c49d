/*
 * Plays the guild's fights: the layers of fengmo, the timed guild boss, and help between guild
 * mates at a rare boss. Clients do the walking and clicking, while the outcome of a fight is
 * decided from the realm's side: tameBoss waits for the monster and holds it still, then hurtBoss
 * or strike deals the chosen damage. A boss is tamed soon after its map is entered, before the
 * windows of the fight are checked. The tests share one realm and its clock, which the first of
 * them moves forward.
 */
import { expect, test } from 'vitest';
import { rareBosses } from '../realm/content/bosses';
import { FENGMO_KEEPER, guildBoss } from '../realm/content/maps/places/familyActive';
import { Monster } from '../realm/server/combat/Monster';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { hurtBoss } from '../realm/server/combat/testBoss';
import { earnedToday } from '../realm/server/game/familyHelp';
import type { Player } from '../realm/server/Player';
import { countOf } from '../realm/server/rules/conditions';
import { sceneOf } from '../realm/server/scene/Scene';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import { standBy } from './standBy';

const realm = await openRealm();
/**
 * Serves both ways: as the blow that ends a boss and as the blow that ends the player.
 */
const DEADLY = 1e9;
const YES = 'Start_alert > btn_y';
/**
 * Given as a command when a player enters, so that he is in this guild before his first click.
 */
const GUILD = '@guild 青云门';

/** The boss of his map, once it stands. It strikes only when the story says so. */
async function tameBoss(player: Player): Promise<Monster> {
  // Until the player has an instance the list is empty and the search finds nothing, so the poll
  // simply goes on.
  const find = () =>
    [...(sceneOf(player).instanceOf(player)?.sprites.values() ?? [])].find((one) => one instanceof Monster);
  await expect.poll(() => !!find()).toBe(true);
  // A monster that is busy without end does not start a blow of its own, so its player cannot fall
  // before the test wants it. The calls to strike and hurtBoss go past this and still take effect.
  find()!.busyUntil = Infinity;
  return find()!;
}

/** Until the realm's clock next shows that hour. */
function minutesTo(hour: number): number {
  // Works in whole minutes of local time and gives 1 to 1440. At 18:30, for hour 20, it is 1200 -
  // 1080 - 30 + 1440 = 1530, and the remainder is 90. At 20:00 the remainder is 0, which becomes
  // 1440, a full day on, so the clock moves in either case.
  const now = new Date(realm.game.now());
  return (hour * 60 - now.getHours() * 60 - now.getMinutes() + 1440) % 1440 || 1440;
}

test('the guild boss, and two layers of fengmo', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    name: '阿青',
    lv: 50,
    gold: 100,
    commands: [GUILD],
  });
  const isHome = () => expect.poll(() => inRealm.common.mapId).toBe(home);
  // The home map must be noted before he leaves it. The function above reads this constant when
  // called, not when defined, so the order of the two lines does no harm.
  const home = inRealm.common.mapId;

  await player.ask(({ scene, task }, id) => task.moveToNpc(scene.npcVos[id], 2, true), FENGMO_KEEPER);
  await player.see('CopyReadyMediator > img_countDown');
  await player.shot('fengmo-ready');
  await tameBoss(inRealm);
  await player.see('FamilyFengmoTrackMediator > lb_text1', '第1层');
  await player.shot('fengmo-fight');
  hurtBoss(inRealm, DEADLY);
  await player.see('FamilyFengmoResultMediator > btn_next', /^挑战下一层\(\d+秒\)$/);
  await player.shot('fengmo-won');
  // Left alone, it goes on.
  await player.seeLater('FamilyFengmoTrackMediator > lb_text1', '第2层');
  // The second layer brings a new monster, which has to be tamed again. This time the boss is the
  // striker and the player the target, so the result window shows its list of methods instead of
  // the button for the next layer.
  strike(await tameBoss(inRealm), [fighterOf(inRealm)], { skillId: '', amount: DEADLY });
  await player.see('FamilyFengmoResultMediator > list_method[0]');
  await player.shot('fengmo-lost');
  await player.click('FamilyFengmoResultMediator > btn_exit');
  await isHome();

  // The last one has fallen: the page must not take him for the next.
  realm.game.keep('guildBoss', () => ({ isWon: false })).isWon = true;
  // At hour 20 the page still counts down to the next opening; sixty minutes later the event is
  // on. The win was recorded before the clock moves, so the page meets the old, beaten boss first.
  await command(`@time ${minutesTo(20)}`);
  await player.click('btn_zhanmeng', 'Family > box_tabs[2]');
  await player.see('FamilyBossMediator > lb_status', '距下次开启：');
  await player.shot('familyBoss-page');
  await command('@time 60');
  await player.see('FamilyBossMediator > lb_status', '活动进行中');
  await standBy(player);
  await player.click('FamilyBossMediator > btn_go');
  await player.see('FamilyBossTrackMediator > lb_guwu', /\+0%$/);
  expect((await tameBoss(inRealm)).template.name).toBe(guildBoss.name);
  await player.click('btn_guwu', 'FamilyBossGuwuMediator > btn2', 'Start_alert > btn_y');
  await player.see('FamilyBossGuwuMediator > lb_add', /\+10%$/);
  await player.see('lb_diamond', '10');
  await player.shot('familyBoss-inspire');
  await player.click('FamilyBossGuwuMediator > btn_close');
  // The inspiration bought above adds 10%, so 1000 counts as 1100 in the personal ranking below.
  // Striking before buying it would leave that number at 1000.
  hurtBoss(inRealm, 1000);
  // Volunteers of other guilds fight, too.
  await player.seeLater('FamilyBossTrackMediator > list_rank["青云门"]');
  await player.shot('familyBoss-fight');
  await player.click('tab_type > "个人排行"');
  await player.see('list_rank["阿青"] > lb_hurt', '1100');
  await player.click('FamilyBossTrackMediator > btn_back', YES);
  await isHome();
  await player.seeGone('FamilyBossTrackMediator');
  await player.click('btn_zhanmeng', 'Family > box_tabs[2]', 'FamilyBossMediator > tab_type > item1');
  await player.see('FamilyBossMediator > lb_rank', /^\d+$/);
  await player.shot('familyBoss-ranking');
});

test('a guild mate helps at a rare boss, and is thanked', async () => {
  const [boss] = rareBosses;
  const { player: ann, inRealm: asker } = await playAs(realm, { name: '求助者', lv: 75, commands: [GUILD] });
  const { player: bob, inRealm: helper } = await playAs(realm, { name: '白川', lv: 75, commands: [GUILD] });
  // Bob starts with his daily help reward at its limit, 300 of 300. That is what brings up the
  // warning when he answers the call, and he can go on regardless.
  earnedToday(helper).value = 300;
  await Promise.all([ann, bob].map(standBy));

  await bob.show('FamilyHelp');
  await bob.see('FamilyHelpMediator > img_noResource');
  await bob.see('lb_reward', '300/300');
  await bob.shot('familyHelp-empty');
  await bob.click('FamilyHelp > btn_close');

  await openMenu(ann, 'btn210');
  await ann.click('BattleBoss > box_tabs[2]', 'boss_list[0]', 'btn_challenge');
  await ann.see('FieldBossTrackModule > lb_boss', boss.name);
  // Ann's boss is held before she calls for help, so the fight cannot end while Bob is still going
  // through his windows.
  await tameBoss(asker);
  await ann.click('btn_qqxz');

  await bob.click('btn_xiezhu');
  await bob.see('list_item1["求助者"] > lbl_bossinfo', new RegExp(boss.name));
  await bob.shot('familyHelp-list');
  await bob.click('list_item1["求助者"] > btn_award1');
  await bob.see('html_desc', /已达上限/);
  await bob.shot('familyHelp-warning');
  await bob.click('FamilyHelpAlertMediator > btn_buy');
  await bob.see('FieldBossTrackModule > lb_boss', boss.name);
  await bob.seeGone('FamilyHelp');
  // A small blow keeps the boss alive while it enters Bob among the helpers. The competition list
  // is still headed by Ann, who asked, and not by Bob, who dealt the 500.
  hurtBoss(helper, 500);
  await ann.see('list_xiezhu[0]', /白川/);
  await ann.see('list_competion[0] > lb_name', '求助者');
  await ann.shot('familyHelp-helpers');

  hurtBoss(helper, DEADLY);
  await bob.see('FieldBossHelpSuccessMediator > lb_name', /求助者/);
  await bob.shot('familyHelp-success');
  await bob.click('FieldBossHelpSuccessMediator > btn_close');
  await ann.see('FieldBossEndMediator > lb_name', '求助者');
  await ann.click('FieldBossEndMediator > btn_confirm');
  await ann.see('notice19141');
  await ann.click('notice19141', 'box_chatselect > head');
  await ann.shot('familyHelp-words');
  await ann.click('box_chatselect > list["喝酒"]', 'box_goto');
  await ann.shot('familyHelp-thanks');
  // The button's text shows that the picked words were added, and they are sent after that. While
  // the button cannot be found the poll sees undefined and tries again.
  await expect.poll(async () => (await ann.find('btn_award1'))?.text).toBe('已添加');
  await ann.click('box_send');
  await ann.seeGone('notice19141');

  await bob.click('notice19142');
  await bob.see('lbl_desc', /请你喝酒/);
  await bob.shot('familyHelp-letter');
  // Bob may hold some of this item already, so the gift is measured as a difference. It is counted
  // before the click, and again once the notice has gone.
  const held = countOf(helper, 'I0200004');
  await bob.click('FamilyHelpThanksReceiveModule > btn_reward');
  await bob.seeGone('notice19142');
  expect(countOf(helper, 'I0200004')).toBe(held + 1);
});
