/*
 * Breaks the connection of players in the middle of a boss fight, a tower climb, a siege or a
 * sale, and compares what the page shows afterwards with what the realm holds. Each playAs gives
 * both sides of one player: player drives his page, inRealm is the realm's own object for him.
 * Steps that would take long are done in the realm itself, by moving its clock or by running a
 * change within a turn. One realm with one clock serves all these tests, so time that one test has
 * moved on stays so for the next.
 */
import type { EventEmitter } from 'node:events';
import { expect, test } from 'vitest';
import { rareBosses } from '../realm/content/bosses';
import { xishan } from '../realm/content/maps/layout/xishan';
import { Monster } from '../realm/server/combat/Monster';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { hurtBoss } from '../realm/server/combat/testBoss';
import { minutesUntil } from '../realm/server/copies/testRuns';
import { climberOf, moveTo, roundOf } from '../realm/server/game/empyreal/tower';
import { terms } from '../realm/server/game/market/listings';
import { castleOf } from '../realm/server/game/shobak/castle';
import type { Player as RealmPlayer } from '../realm/server/Player';
import { countOf } from '../realm/server/rules/conditions';
import { foundGuild } from '../realm/server/rules/guilds';
import { teamOf } from '../realm/server/rules/teams';
import { tileOf } from '../realm/server/scene/places';
import { sceneOf } from '../realm/server/scene/Scene';
import { STAY } from '../realm/server/scene/SceneMap';
import { ActivityIds } from '../src/core/ActivityIds';
import { GameEnum } from '../src/core/GameEnum';
import { MINUTE } from '../src/core/timeUnits';
import { breakLine } from './breakLine';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import { seeLayer } from './seeLayer';
import { standBy } from './standBy';

const STAR_STONE = 'I0200004';
const realm = await openRealm();

/** His line is dead in one direction, and nobody has noticed. */
function cutAnswers({ connection }: RealmPlayer) {
  // The realm still carries out what the page asks for, but its answers vanish. The change is made
  // to the connection that he has at this moment, so it has to be made again once he has a new
  // one.
  connection!.write = () => {};
}
function cutRequests({ connection }: RealmPlayer) {
  // Without listeners, what the page sends arrives at the socket and is dropped there, while the
  // realm can still write to the page.
  (connection!['_socket'] as unknown as EventEmitter).removeAllListeners('message');
}

test('two fight for a boss: one loses his line and goes on, then closes his page and is struck down', async () => {
  const [boss] = rareBosses;
  const [ann, bob] = [
    await playAs(realm, { name: '阿青', lv: 75 }),
    await playAs(realm, { name: '白川', lv: 75 }),
  ];
  for (const { player, inRealm } of [ann, bob]) {
    await standBy(player);
    await openMenu(player, 'btn210');
    await player.click('BattleBoss > box_tabs[2]');
    await player.see('RareBossMediator > boss_list[0]', new RegExp(boss.name));
    await player.click('RareBossMediator > boss_list[0]', 'btn_challenge');
    await player.see('FieldBossTrackModule > lb_boss', boss.name);
    const sprites = [...sceneOf(inRealm).instanceOf(inRealm)!.sprites.values()];
    // An end at Infinity never comes, so the monsters of this instance stay busy for the whole
    // fight and the blows dealt by the test decide the ranking.
    for (const one of sprites) if (one instanceof Monster) one.busyUntil = Infinity;
    // Ann's 500 against Bob's 300 puts her first and him second, which the lists below rely on.
    // The pattern /00/ fits both figures.
    hurtBoss(inRealm, inRealm === ann.inRealm ? 500 : 300);
    await player.see('lb_mydamage', /00/);
  }
  await bob.player.see('list_competion[0] > lb_name', '阿青');

  await breakLine(ann);
  await standBy(ann.player);
  await ann.player.see('FieldBossTrackModule > lb_mydamage', '500');
  await ann.player.see('list_competion[1] > lb_name', '白川');
  expect(await ann.player.ask((model) => model.fieldBoss.curOwnID)).toBe(ann.inRealm.id);
  await ann.player.shot('line-boss-back');

  // She closes her page, and stands there all the same.
  await ann.player.page.goto('about:blank');
  await expect.poll(() => ann.inRealm.isOnline).toBe(false);
  const victim = fighterOf(ann.inRealm);
  await bob.player.shot('line-boss-alone');
  await bob.player.click('vipMarkBtn', 'box_state3', 'list_competion[0] > btn_fight');
  // The message is watched for while the blow falls, since it might be gone if the test looked for
  // it only afterwards. Each try of the poll caps her health at 1, so a recovery to 40 would be
  // undone, and Bob's own attack has to take the last point. A health of 0 stays 0, as the smaller
  // of 0 and 1, and ends the poll.
  await Promise.all([
    bob.player.see('MyKillTipMediator > lb_boss', '你击败了阿青'),
    expect.poll(() => (victim.hp = Math.min(victim.hp, 1))).toBe(0),
  ]);
  await bob.player.ask(({ autoPlay }) => autoPlay.stopAutoFight());
  await bob.player.shot('line-boss-struck');
  // With the clock moved on by STAY, the fallen Ann no longer heads the list, and Bob moves up
  // from second place.
  realm.game.clock.advance(STAY);
  await bob.player.see('list_competion[0] > lb_name', '白川');
});

test('in the tower of all servers a lost line costs neither the layer nor the kills, and nobody is gone for the others', async () => {
  const { game } = realm;
  // The minutes are counted from the realm's present time, which earlier tests have changed, so
  // this is worked out inside the test. One player's command is enough, because the clock is
  // common to both.
  const commands = [`@time ${minutesUntil(game, ActivityIds.GUILD_BOSS)}`];
  const ann = await playAs(realm, { name: '红袖', lv: 100, commands });
  const bob = await playAs(realm, { name: '青衫', lv: 100 });
  for (const { player, inRealm } of [ann, bob]) {
    await openMenu(player, 'btn31030');
    await player.click('CrossHall > btn_go');
    await player.see('Empyreal_track > lb_title', '至尊塔第1层');
    await expect.poll(() => !!inRealm.cross).toBe(true);
  }
  // Asks Bob's page, not the realm, whether Ann is among the figures that it knows.
  const sees = () =>
    bob.player.ask(({ entityMgr }) => entityMgr.list.some((one) => one.dataInfo?.name === '红袖'));
  await expect.poll(sees).toBe(true);
  game.turn.run(() => moveTo(ann.inRealm, 2));
  game.turn.run(() => moveTo(bob.inRealm, 2));
  await ann.player.see('Empyreal_track > lb_title', '至尊塔第2层');
  await expect.poll(sees).toBe(true);
  // A mark to find again after the breaks: a climber who was entered anew would not have it.
  climberOf(ann.inRealm).kills = 2;

  const body = sceneOf(game).travellerOf(ann.inRealm);
  const { cross } = ann.inRealm;
  // First the line to the tower alone is closed, and a different object has to take its place.
  // Then breakLine breaks her main line, after which the tower line must be there again.
  cross!.close();
  await expect.poll(() => !!ann.inRealm.cross && ann.inRealm.cross !== cross).toBe(true);
  await breakLine(ann);
  await expect.poll(() => !!ann.inRealm.cross).toBe(true);
  // The comparison is by identity: the same traveller object means that she was not taken out and
  // put in again under the same name.
  expect([sceneOf(game).travellerOf(ann.inRealm) === body, await sees()]).toEqual([true, true]);
  await seeLayer(ann);
  const { layer, kills } = climberOf(ann.inRealm);
  // She may have climbed on in the meantime, and then her kills may count from the start again.
  // Layer 3 with 0 kills passes, and so does layer 2 with 2; layer 2 with 0 or layer 1 with 1
  // would mean a loss.
  expect(layer > 2 || kills >= 2).toBe(true);
  await ann.player.shot('line-tower-back');

  // The tower ends while she is asked whether to leave it.
  await ann.player.click('Empyreal_track > btn_back');
  await ann.player.see('Start_alert');
  // Moves the clock by just the time that is left of the round, while the question is still open.
  game.clock.advance(roundOf(game).end - game.now());
  await ann.player.see('Empyreal_settle');
  await ann.player.shot('line-tower-over');
  game.clock.advance(MINUTE);
  await expect.poll(() => ann.inRealm.common.mapId).toBe('1001');
  await ann.player.see('MainTaskPhoneMediator');
  await ann.player.shot('line-tower-home');
  expect(await ann.player.find('Start_alert')).toBeUndefined();
});

test('the little map shows a team-mate who comes along to another map', async () => {
  const ann = await playAs(realm, { name: '同心', lv: 40 });
  const bob = await playAs(realm, { name: '同行', lv: 40 });
  await ann.player.ask(({ teamProxy }) => teamProxy.createTeam());
  await expect.poll(() => !!teamOf(ann.inRealm)).toBe(true);
  // Bob's id is handed over as an argument, because the function runs in the page, where the
  // variables of the test do not exist.
  await ann.player.ask(({ teamProxy }, id) => teamProxy.inviteToTeam(id, ''), bob.inRealm.id);
  await bob.player.seeText('邀请');
  await bob.player.ask(({ teamProxy }, id) => teamProxy.rspdInviteTeam(true, id, ''), ann.inRealm.id);
  await expect.poll(() => teamOf(bob.inRealm)?.members.length).toBe(2);
  const travel = ({ inRealm }: typeof ann) =>
    realm.game.turn.run(() => sceneOf(inRealm).switchMap(inRealm, '1002'));
  travel(ann);
  await ann.player.see('label_name', '青野');
  await ann.player.click('MainMapPhoneMediator > img_map');
  await ann.player.see('box_nodes > "幽洞"');
  // Looked at before Bob travels, so that his name further down can only come from his arrival.
  expect(await ann.player.find('box_nodes > "同行"')).toBeUndefined();
  travel(bob);
  await ann.player.see('box_nodes > "同行"');
  await ann.player.shot('line-little-map');
});

test('the siege: who is cut off in the palace holds it, and who falls behind a closed page has to storm it anew', async () => {
  const { game } = realm;
  const commands = [`@time ${minutesUntil(game, ActivityIds.SIEGE)}`];
  // The entries of rest are spread last, so a caller can add commands or replace any of the
  // defaults, the founding of the guild included.
  const join = (name: string, guild: string, rest: Parameters<typeof playAs>[1] = {}) =>
    playAs(realm, { name, lv: 90, prepare: (one) => void foundGuild(one, guild), ...rest });
  const ann = await join('守城人', '问鼎阁', { commands });
  const bob = await join('攻城人', '听雨楼');
  const holder = 'ShobakTrackMediator > lb_gang';
  for (const { player } of [ann, bob]) await standBy(player);
  // Before two guilds at once the realm's own people stay away.
  game.turn.run(() => {
    // Both are moved within one turn, so that no turn ends with a single guild on the map.
    for (const { inRealm } of [ann, bob]) sceneOf(game).switchMap(inRealm, GameEnum.MAP_ID_SHOBAK);
  });
  // The order counts: Ann enters the palace first and holds it for her guild, and Bob must read
  // her guild's name when he comes in after her.
  for (const { player, inRealm } of [ann, bob]) {
    await player.see('ShobakTrackMediator');
    game.turn.run(() => sceneOf(game).switchMap(inRealm, GameEnum.MAP_ID_SHOBAK_PALACE));
    await player.see('label_name', '皇宫');
    await player.see(holder, '问鼎阁');
  }
  for (const { player, inRealm } of [ann, bob]) {
    await breakLine({ player, inRealm });
    await player.see(holder, '问鼎阁');
    expect(inRealm.common.mapId).toBe(GameEnum.MAP_ID_SHOBAK_PALACE);
  }

  // The holder closes her page, falls, and the palace is his.
  await ann.player.page.goto('about:blank');
  await expect.poll(() => ann.inRealm.isOnline).toBe(false);
  castleOf(game).robCdTime = 0;
  // A blow of 1e9 fells her at once, so the outcome does not hang on equipment or luck.
  strike(fighterOf(bob.inRealm), [fighterOf(ann.inRealm)], { skillId: '', amount: 1e9 });
  game.clock.advance(MINUTE / 2);
  await bob.player.see(holder, '听雨楼');
  await bob.player.shot('line-siege-taken');
  // She has been moved out of the palace although no page of hers was connected; her return below
  // starts from there.
  expect(ann.inRealm.common.mapId).toBe(GameEnum.MAP_ID_SHOBAK);
  await ann.player.visit(realm.address);
  await ann.player.comeBack();
  await ann.player.see(holder, '听雨楼');
  await ann.player.shot('line-siege-back');
});

test('on the market a lost answer costs nothing twice, and a lost request nothing at all', async () => {
  const seller = await playAs(realm, {
    name: '卖家',
    lv: 60,
    money: 0,
    commands: [`@item _${STAR_STONE} 9`],
  });
  const buyer = await playAs(realm, { name: '买家', lv: 60, money: 5000 });
  const [ann, bob] = [seller.player, buyer.player];
  // Gives the stones in the two bags, the seller's first. They go from [9, 0] to [6, 0] when three
  // are listed, and to [6, 3] when these are bought.
  const stones = () => [seller, buyer].map(({ inRealm }) => countOf(inRealm, STAR_STONE));
  await openMenu(ann, 'btn47');
  await ann.click('tab_title > item1');
  const sell = async () => {
    await ann.click(`MarketSaleMediator > ${STAR_STONE}`, `ItemTipMediator > ${GameEnum.ITEM_TIP_SALE}`);
    await ann.type('box_num > lb_value', '3');
    await ann.type('box_single_price > lb_value', '777');
    await ann.click('btn_up');
  };
  const own = (place: number) => `MarketSaleMediator > list_0[${place}] > lb_num2`;
  cutRequests(seller.inRealm);
  await sell();
  await breakLine(seller);
  await ann.see('MarketSaleMediator > img_empty');
  await ann.shot('line-market-unsold');
  cutAnswers(seller.inRealm);
  await sell();
  // The line may be broken only after the realm has made the sale. Broken earlier, the request
  // itself could be lost, and that is the other case, tested above.
  await expect.poll(stones).toEqual([6, 0]);
  await breakLine(seller);
  // 3 stones at 777 make 2331, the total by which the buyer finds the row below.
  await ann.see(own(0), '2331');
  await ann.shot('line-market-sold');

  await openMenu(bob, 'btn47');
  const buy = () => bob.click('MarketBuyMediator > list_0["2331"] > btn_buy', 'Market_buy > btn_sure');
  await bob.see('MarketBuyMediator > list_0["2331"]');
  cutRequests(buyer.inRealm);
  await buy();
  await breakLine(buyer);
  await bob.shot('line-market-unbought');
  expect([...stones(), buyer.inRealm.state.money]).toEqual([6, 0, 5000]);
  cutAnswers(buyer.inRealm);
  await buy();
  await expect.poll(stones).toEqual([6, 3]);
  await breakLine(buyer);
  await bob.seeGone('MarketBuyMediator > list_0["2331"]');
  await bob.shot('line-market-bought');
  // The buyer paid once: 5000 - 2331 = 2669. A second payment would have left 338. The seller
  // began with 0 and has the price less the fee.
  expect([buyer.inRealm.state.money, seller.inRealm.state.money]).toEqual([2669, 2331 - terms.feeOf(2331)]);
});

test('who closes his page on his way stands where he was, not at the end of the way', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 20 });
  await standBy(player);
  const traveller = sceneOf(inRealm).travellerOf(inRealm)!;
  const goal = tileOf(xishan.gates[0]!.arrival);
  await player.ask(({ systems }, to) => systems.findPathSystem.currMapFindPath(null, to), goal);
  // He has to be on his way before the page closes. With an empty path the check at the end would
  // pass without having shown anything.
  await expect.poll(() => traveller.path.length).toBeGreaterThan(0);
  await player.page.goto('about:blank');
  await expect.poll(() => inRealm.isOnline).toBe(false);
  // The realm may see him some tiles behind.
  expect(traveller.path.at(-1) ?? traveller.tile).not.toMatchObject(goal);
});
