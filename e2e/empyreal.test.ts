/*
 * Takes characters into the tower, which they reach through a second connection beside that to
 * their own server, and brings one of them home again. The first test follows a single climber
 * from the closed gate to the final ranking; the second puts characters of two servers together.
 * Both move the realm's clock to the opening hour instead of waiting for it. State is changed
 * directly on the server, and the page is then asked whether it has followed.
 */
import { expect, test } from 'vitest';
import { fellEverything, minutesUntil } from '../realm/server/copies/testRuns';
import { climberOf, moveTo, roundOf } from '../realm/server/game/empyreal/tower';
import { countOf } from '../realm/server/rules/conditions';
import { ActivityIds } from '../src/core/ActivityIds';
import { GameEnum } from '../src/core/GameEnum';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import { seeLayer } from './seeLayer';

const GIFT = 'I0300001';

const realm = await openRealm();

test('into the tower over a second socket, a layer up, a reload, and home at the end', async () => {
  const { game } = realm;
  const playing = await playAs(realm, { lv: 100 });
  const { player, inRealm, command } = playing;
  // Looks at both sides at once: the server's crossing and the client's own flag must agree, so a
  // half-finished passage keeps the poll waiting.
  const isCrossing = (wanted: boolean) =>
    expect
      .poll(async () => [!!inRealm.cross, await player.ask((model) => model.login.isInCrossServer)])
      .toEqual([wanted, wanted]);
  await openMenu(player, 'btn31030');
  await player.click('CrossHall > btn_go');
  await player.seeText('九天至尊塔尚未开启');
  await player.shot('tower-hall');

  command(`@time ${minutesUntil(game, ActivityIds.GUILD_BOSS)}`);
  // The client has to learn that the tower is open, or the click would be turned away as before.
  await expect.poll(() => player.ask((model) => model.empyreal.curActivity.isOpen)).toBe(true);
  await player.click('CrossHall > btn_go');
  await isCrossing(true);
  await seeLayer(playing);
  // Run as a turn of the game, as the kills change the state that the game itself works on.
  game.turn.run(() => fellEverything(inRealm));
  await player.see('Empyreal_track > lb_ranknum', '1');
  command('@time 1');
  const { layer } = climberOf(inRealm);
  expect(layer).toBeGreaterThan(1);
  await seeLayer(playing);

  await player.reload();
  await isCrossing(true);
  await seeLayer(playing);
  // He may have climbed on while the page was loading, so a higher layer is accepted, but a lower
  // one would mean lost progress.
  expect(climberOf(inRealm).layer).toBeGreaterThanOrEqual(layer);
  await player.show('CrossHall');
  await player.click('CrossHall > btn_rank');
  await player.see(`EmpyrealRankMediator > panel_rank > list_rank["${inRealm.common.name}"]`);
  await player.shot('tower-ranking');
  await player.click('EmpyrealRankMediator > btn_close', 'CrossHall > btn_close');

  // The command takes minutes and the clock counts milliseconds: 90,000 left in the round become
  // 1.5.
  command(`@time ${(roundOf(game).end - game.now()) / 60_000}`);
  await player.see('Empyreal_settle > lb_rank', '1');
  await player.shot('tower-result');
  await player.seeGone('Empyreal_track');
  await isCrossing(false);
  expect(inRealm.common.mapId).toBe('1001');
});

test('characters of two servers meet in the tower, where bag and chat go on working', async () => {
  // The clock belongs to the realm, so it is enough that one of the two brings the command.
  const commands = [`@time ${minutesUntil(realm.game, ActivityIds.GUILD_BOSS)}`];
  const ann = await playAs(realm, { name: '阿青', lv: 100, commands: [...commands, `@item ${GIFT} 1`] });
  const bob = await playAs(realm, { name: '白川', lv: 100, serverId: '2' });
  for (const { player, inRealm } of [ann, bob]) {
    await openMenu(player, 'btn31030');
    await player.click('CrossHall > btn_go');
    await player.see('Empyreal_track > lb_title', '至尊塔第1层');
    await expect.poll(() => !!inRealm.cross).toBe(true);
    // They fight by themselves: neither shall rise before the other is there.
    climberOf(inRealm).kills = -1000;
  }
  // Being in the tower is not enough: her client must have the other character among its entities.
  await expect
    .poll(() => ann.player.ask(({ entityMgr }) => entityMgr.list.map(({ dataInfo }) => dataInfo?.name)))
    .toContain('白川');
  await ann.player.shot('tower-two-servers');

  await ann.player.click('btn2', GIFT, String(GameEnum.ITEM_TIP_SHIYONG));
  await ann.player.seeGone(GIFT);
  expect(countOf(ann.inRealm, GIFT)).toBe(0);
  await ann.player.click('Bag > btn_close');

  await bob.player.click('ChatBriefMediator', 'Chat > list_type["世界"]');
  await bob.player.type('input_text', '塔顶见');
  await bob.player.click('btn_send');
  await ann.player.see('ChatBriefMediator > "塔顶见"');

  // At the top, who leads holds the chest.
  climberOf(bob.inRealm).score = 1000;
  // Only she is moved up here, after he has been given the higher score. So he holds the chest but
  // is not near her, and her attack is answered with a message.
  realm.game.turn.run(() => moveTo(ann.inRealm, 5));
  await ann.player.see('Empyreal_track > lb_holder', '白川');
  await ann.player.click('Empyreal_track > btn_attack');
  await ann.player.seeText('宝箱持有者不在附近');
  await ann.player.shot('tower-top');
});
