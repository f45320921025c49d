/*
 * Plays rounds of the tower from the crossing to the prizes. `cross` asks for the first layer,
 * takes the ticket and opens a second socket with it; from then on the tests put climbers on
 * layers, strike them down and move the clock. Each test first passes the time until the event's
 * section runs, because no ticket is given outside it.
 */
import { EventEmitter } from 'node:events';
import { expect, test } from 'vitest';
import { CS160_InCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import {
  CS452_InterServiceLoginSchema,
  CS453_InterServiceLogoutSchema,
  SC451_InterServiceLoginPrepareSchema,
} from '#proto/interservice';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { RevivePlace } from '../../../../src/core/RevivePlace';
import { MINUTE, SECOND } from '../../../../src/core/timeUnits';
import { FIRST_LAYER } from '../../../../src/modules/empyreal/terms';
import { fighterOf } from '../../combat/PlayerFighter';
import { strike } from '../../combat/strike';
import { minutesUntil } from '../../copies/testRuns';
import { mailboxOf } from '../../rules/post';
import { STAY } from '../../scene/SceneMap';
import { clientFrame, type TestClient, testRealm } from '../../testRealm';
import { climberOf, moveTo, roundOf } from './tower';

/** Answers his second socket. */
function cross(hero: TestClient, meanwhile = () => {}) {
  const ticket = hero
    .ask(CS160_InCopyMapSchema, { mapId: FIRST_LAYER })
    .last(SC451_InterServiceLoginPrepareSchema);
  // Runs between ticket and login, the gap in which the player can still die.
  meanwhile();
  // Stands in for a network socket: it swallows what the server sends, and `emit` plays what the
  // client would send or do.
  const socket = Object.assign(new EventEmitter(), {
    bufferedAmount: 0,
    send() {},
    close() {},
    terminate() {},
  });
  hero.realm.game.accept(socket);
  socket.emit(
    'message',
    clientFrame(CS452_InterServiceLoginSchema, { id: hero.player.id, token: ticket?.token }),
    true,
  );
  return socket;
}

test('who falls before the second socket is there stays outside', () => {
  const realm = testRealm();
  realm.pass(minutesUntil(realm.game, ActivityIds.GUILD_BOSS) * MINUTE);
  const { player } = realm.play({ lv: 100 });
  const { mapId } = player.common;
  // The ticket is valid and the login goes through, but a dead player isn't let in: his map stays
  // and his status is 0.
  cross(realm.playAs(player.id), () => (player.common.death = true));
  expect([player.common.mapId, player.state.kuafuStatus]).toEqual([mapId, 0]);
});

test('on an upper layer only a paid revival keeps it, wherever he has fallen, and whatever he does then', () => {
  const realm = testRealm();
  const { game } = realm;
  realm.pass(minutesUntil(game, ActivityIds.GUILD_BOSS) * MINUTE);
  const hero = realm.play({ lv: 100, gold: 1000 });
  const fallAtEntrance = () => {
    // Some of the ways below take him out of the tower, so he crosses again only when he has to.
    if (!hero.player.cross) cross(hero);
    game.turn.run(() => moveTo(hero.player, 4));
    hero.ask(CS3_InitEyeShotSchema);
    const fighter = fighterOf(hero.player);
    // He strikes himself, which kills him without giving anybody a score.
    strike(fighter, [fighter], { skillId: '', amount: 1e9 });
  };
  // The layer expected afterwards, and what he does once he is dead. Each way but the first ends
  // on layer 3, one below where he fell, even if he has logged out or left the tower.
  const ways: [number, () => void][] = [
    [4, () => hero.ask(CS359_PlayerRebirthSchema, { type: RevivePlace.spot })],
    [3, () => hero.ask(CS359_PlayerRebirthSchema, { type: RevivePlace.point })],
    [3, () => hero.logOut().logIn()],
    [3, () => hero.ask(CS453_InterServiceLogoutSchema).ask(CS3_InitEyeShotSchema)],
  ];
  for (const [layer, rise] of ways) {
    fallAtEntrance();
    rise();
    expect([hero.player.common.death, climberOf(hero.player).layer]).toEqual([false, layer]);
  }
});

test('a kill scores, the fallen drops a layer, a lost socket leads home, and the places are paid by mail', () => {
  const realm = testRealm();
  const { game } = realm;
  realm.pass(minutesUntil(game, ActivityIds.GUILD_BOSS) * MINUTE);
  const [victor, loser] = [realm.play({ lv: 100 }), realm.play({ lv: 100 })];
  const [, socket] = [victor, loser].map((one) => cross(one));
  for (const hero of [victor, loser]) {
    game.turn.run(() => moveTo(hero.player, 4));
    hero.ask(CS3_InitEyeShotSchema);
  }
  game.turn.run(() => {
    fighterOf(loser.player).sprite.stand({
      x: loser.player.common.point!.x + 2,
      y: loser.player.common.point!.y,
    });
    strike(fighterOf(victor.player), [fighterOf(loser.player)], { skillId: '', amount: 1e9 });
  });
  loser.ask(CS359_PlayerRebirthSchema, { type: RevivePlace.point });
  // A player's fall gives 5 times the layer: 4 × 5 = 20. The loser, who hasn't paid to rise on the
  // spot, is a layer lower.
  expect([climberOf(victor.player).score, loser.player.common.mapId]).toEqual([20, 'JTZZ003']);

  loser.forget();
  socket.emit('close');
  // The lost socket brings a new ticket at once, so that his client may come back before the stay
  // runs out.
  expect(loser.last(SC451_InterServiceLoginPrepareSchema)?.token).toBeTruthy();
  realm.pass(STAY - 1);
  expect(loser.player.common.mapId).toBe('JTZZ003');
  // The last millisecond of the stay: now he is sent to the first map and his status is cleared.
  realm.pass(1);
  expect([loser.player.common.mapId, loser.player.state.kuafuStatus]).toEqual(['1001', 0]);

  loser.logOut();
  // The round's last transfer is kept, too.
  game.turn.run(() => moveTo(victor.player, 1));
  // More kills than the layer asks for; the next transfer takes him up and sets them back to 0.
  climberOf(victor.player).kills = 99;
  // Transfers are 15 seconds apart, so exactly one falls into this span, wherever it starts.
  realm.pass(15 * SECOND);
  expect(climberOf(victor.player).layer).toBe(2);
  // One millisecond before the end, so that the layer read next is the one from which the last
  // transfer starts.
  realm.pass(roundOf(game).end - game.now() - 1);
  const before = climberOf(victor.player).layer;
  climberOf(victor.player).kills = 99;
  realm.pass(1);
  expect(climberOf(victor.player).layer).toBe(before + 1);
  // He still sees the places.
  realm.pass(30 * SECOND - 1);
  expect(victor.player.common.mapId).not.toBe('1001');
  realm.pass(1);
  expect(victor.player.common.mapId).toBe('1001');
  victor.logOut();
  realm.pass(30 * MINUTE);
  const prizes = ({ player }: TestClient) =>
    mailboxOf(player).mails.filter(({ title }) => title.includes('排名'));
  // The filter keeps the letters for places and leaves out those for climbing. The loser has no
  // score and so no place.
  expect([prizes(victor).length, prizes(loser).length]).toEqual([1, 0]);
  expect(victor.logIn().player.common.mapId).toBe('1001');
});
