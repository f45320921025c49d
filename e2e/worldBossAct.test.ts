/*
 * Plays one round of the world boss from the timed button to the way out. The clock of the realm
 * is moved to the start of a section, and the boss is hurt from the realm's side in two steps, so
 * that ranking and death come when the test wants them.
 */
import { expect, test } from 'vitest';
import { WORLD_BOSS_MAP } from '../realm/content/maps/places/worldBossAct';
import { hurtBoss } from '../realm/server/combat/testBoss';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

/** A section begins with each half hour. */
const HALF_HOUR = 30;

test('a timed button leads to the world boss: inspiration, the ranking, his death, and the way out', async () => {
  // At 12:10 this gives 20 and at 13:45 it gives 15. On the half hour itself it gives 30 and not
  // 0, so the clock always moves on to a new beginning.
  const minutes = HALF_HOUR - (new Date(realm.game.now()).getMinutes() % HALF_HOUR);
  const { player, inRealm, command } = await playAs(realm, {
    lv: 60,
    gold: 100,
    commands: [`@time ${minutes}`],
  });
  await player.see('MAIN_ACTIVITYhd10', /1[0-5]:\d\d/);
  await player.shot('boss-button');
  await player.click('MAIN_ACTIVITYhd10');
  await player.see('list_activity["全民屠魔"] > img_chosen');
  await player.shot('boss-entry');
  await player.click('list_activity["全民屠魔"] > btn_go');

  await player.seeLater('MainTrackMediator > btn_gold');
  await player.click('MainTrackMediator > btn_gold', 'Start_alert > btn_y');
  await player.see('MainTrackMediator > lb_effect', /\+10%/);
  await player.shot('boss-actions');
  // Enough to bring him to the first place, while the boss lives on for the second blow.
  hurtBoss(inRealm, 50_000);
  await player.click('MainTrackMediator > tab[1]');
  await player.see('MainTrackMediator > lb_own', /第1名/);
  await player.click('MainTrackMediator > btn_exit');
  await player.see('Start_alert', /确定要离开副本吗/);
  // Refusing keeps him in the fight, where the rest takes place.
  await player.click('Start_alert > btn_n');

  await player.click('MainTrackMediator > tab[0]');
  await player.see('MainTrackMediator > lb_effect');
  hurtBoss(inRealm, 1e6);
  await player.see('MainTrackMediator > lb_time', '魔王已伏诛');
  await player.shot('boss-ranking');
  // His loot comes first, and how much that is, luck decides.
  await player.seeLater('WorldBossEndMediator > lb_text', /第1名/);
  await player.see('WorldBossEndMediator > list_award');
  await player.shot('boss-end');
  await player.click('WorldBossEndMediator > btn_sure');
  await expect.poll(() => inRealm.common.mapId).not.toBe(WORLD_BOSS_MAP);
  await player.see('MainTaskPhoneMediator');
  await player.seeGone('MAIN_ACTIVITYhd10');

  // Half an hour later the next section begins, and the button must come back.
  await command(`@time ${HALF_HOUR}`);
  await player.see('MAIN_ACTIVITYhd10', /1[0-5]:\d\d/);
});
