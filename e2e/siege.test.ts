/*
 * Plays one siege from the closed gate to the rewards, with two players who each lead a guild. The
 * test is a single chain: the realm's clock is moved to the start and later past the end, and each
 * stage needs the one before it. Steps in the windows are checked on the page, while rewards are
 * counted in the realm's state.
 */
import { expect, test } from 'vitest';
import { minutesUntil } from '../realm/server/copies/testRuns';
import { countOf } from '../realm/server/rules/conditions';
import { foundGuild } from '../realm/server/rules/guilds';
import { sceneOf } from '../realm/server/scene/Scene';
import { ActivityIds } from '../src/core/ActivityIds';
import { GameEnum } from '../src/core/GameEnum';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import { standBy } from './standBy';

const realm = await openRealm();

test('the shop, a siege of two guilds, and a reward for each side', async () => {
  const { game } = realm;
  const { player, inRealm, command } = await playAs(realm, {
    lv: 90,
    // The score pays for the purchase in the siege shop below: 100 less 40 leaves the 60 shown
    // there.
    prepare(one) {
      one.state.sandCityScore = 100;
      foundGuild(one, '问鼎阁');
    },
  });
  await openMenu(player, 'btn31010');
  await player.see('ShobakShow > slot1 > lb_name', '虚位以待');
  await player.click('ShobakShow > enter_btn');
  await player.seeText('攻城战尚未开启');
  await player.click('ShobakShow > box_tabs[1]', 'list_0[0] > btn_change');
  await player.see('ShobakShow > lb_myScore', '60');
  await player.shot('siege-shop');

  const rival = await playAs(realm, { lv: 90, prepare: (one) => void foundGuild(one, '听雨楼') });
  // Neither may start fighting by himself in the city, as that would disturb the walk to the gate.
  // It holds until a reload, and there is none in this test.
  for (const one of [player, rival.player]) await standBy(one);
  command(`@time ${minutesUntil(game, ActivityIds.SIEGE)}`);
  // The page must have heard of the start before he tries to enter again; earlier the same button
  // only told him that the siege was closed.
  await expect.poll(() => player.ask((model) => !!model.shobak.nowShobakHuodong)).toBe(true);
  await player.click('ShobakShow > box_tabs[0]', 'ShobakShow > enter_btn');
  await player.see('ShobakTrackMediator > lb_time1', '未刷新');
  // The realm's own people hold the palace until a second guild comes.
  await player.see('ShobakTrackMediator > lb_gang', '凌霄阁');
  await player.shot('siege-city');
  // The rival is moved by the realm itself, within its turn, and needs no way through the windows.
  // This comes after the check of the first holder, since a second guild changes who may hold the
  // palace.
  game.turn.run(() => sceneOf(game).switchMap(rival.inRealm, GameEnum.MAP_ID_SHOBAK));
  await rival.player.see('ShobakTrackMediator');
  // The gate lies straight ahead of the entrance.
  const walkOn = async () => {
    // Clicks only while he is still in the city. Once the map has changed, the poll just reads the
    // palace's id and ends, so no stray click sends him walking inside.
    if (inRealm.common.mapId === GameEnum.MAP_ID_SHOBAK) await player.page.mouse.click(640, 200);
    return inRealm.common.mapId;
  };
  await expect.poll(walkOn, { interval: 1000 }).toBe(GameEnum.MAP_ID_SHOBAK_PALACE);
  await player.see('ShobakTrackMediator > lb_gang', '问鼎阁');
  // The change of holder must reach both sides, not only the one who caused it.
  await rival.player.see('ShobakTrackMediator > lb_gang', '问鼎阁');
  await player.shot('siege-palace');
  // He leaves before the end, and his guild still wins: the palace remains in its name.
  await player.click('ShobakTrackMediator > btn_back');
  await player.seeGone('ShobakTrackMediator');

  command('@time 61');
  await rival.player.seeText('问鼎阁入主王城');
  await rival.player.shot('siege-over');
  await openMenu(player, 'btn31010');
  // The place that read 虚位以待 before the siege now bears the winner's name.
  await player.see('ShobakShow > slot1 > lb_name', inRealm.common.name);
  await player.shot('siege-lord');
  await player.click('ShobakShow > box_help');
  await player.shot('siege-rules');
  const { gold } = inRealm.state;
  await player.click('ShobakShow > box_tabs[2]');
  // The dot shows that the reward is waiting. His gold was noted before this, so the claim can be
  // measured as exactly 200 more.
  await player.see('list_join[0] > btn_get > hongdian');
  await player.shot('siege-rewards');
  await player.click('list_join[0] > btn_get');
  await expect.poll(() => inRealm.state.gold).toBe(gold + 200);
  await player.see('list_join[0] > img_claimed');
  await player.shot('siege-claimed');
  await player.click('ShobakShow > box_tabs[0]');
  await player.see('ShobakShow > lb_holder', '问鼎阁');
  await player.click('ShobakShow > btn_treasure');
  await player.see('label_name', '王城宝库');
  await player.shot('siege-treasury');

  // Who has stood there to the end is led to his reward.
  const stones = countOf(rival.inRealm, 'I0200001');
  await rival.player.seeGone('ShobakTrackMediator');
  await rival.player.seeLater('Start_alert > btn_y');
  await rival.player.click('Start_alert > btn_y');
  // The loser's reward is in the third row, while the lord's was in the first.
  await rival.player.see('list_join[2] > btn_get > hongdian');
  await rival.player.click('list_join[2] > btn_get');
  await expect.poll(() => countOf(rival.inRealm, 'I0200001')).toBe(stones + 10);
  await rival.player.click('ShobakShow > box_tabs[0]');
  await rival.player.see('ShobakShow > lb_holder', '问鼎阁');
  await rival.player.click('ShobakShow > btn_treasure');
  // The same button that opened the treasury for the lord turns the rival away.
  await rival.player.seeText('只有占领王城的宗门');
});
