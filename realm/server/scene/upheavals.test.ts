// People who fall, lose their line, load the page anew and come back at any moment, wherever they are.
import { expect, test } from 'vitest';
import {
  CS157_SwitchMapFreeSchema,
  CS160_InCopyMapSchema,
  CS161_OutCopyMapSchema,
  CS3_InitEyeShotSchema,
} from '#proto/common';
import { CS359_PlayerRebirthSchema, SC355_PlayerDeathSchema } from '#proto/skill';
import { CS715_StartYabiaoSchema } from '#proto/task';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { MINUTE } from '../../../src/core/timeUnits';
import { TRANSFER_ID_SHOBAK } from '../../../src/modules/shobak/terms';
import { rareBosses } from '../../content/bosses';
import { maps } from '../../content/maps';
import { seeded } from '../audit/Forger';
import { fightsOf } from '../bosses/BossFight';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { Companion } from '../companions/Companion';
import { runOf } from '../copies/CopyRun';
import { fellEverything, minutesUntil } from '../copies/testRuns';
import { Cart } from '../game/yabiao/Cart';
import { foundGuild } from '../rules/guilds';
import { type TestClient, testRealm } from '../testRealm';
import { tileOf } from './places';
import { sceneOf } from './Scene';

/**
 * Set SEED in the environment to play a failing run again. By default the seeds 1 and 2 are
 * played.
 */
const SEED = Number(process.env.SEED ?? 1);
const STEPS = 300;
const [, wilds] = maps;
const dungeons = maps.filter(({ config }) => config?.copyType).map(({ id }) => id);

test.each([SEED, SEED + 1])('whatever happens to them, they go on somewhere (seed %i)', (seed) => {
  // Every choice below draws from this one source, so the same seed gives the same course of
  // events. A further draw anywhere changes all that follow.
  const random = seeded(seed);
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
  const realm = testRealm();
  const { game } = realm;
  const scene = sceneOf(game);
  // The clock is moved to the siege, so that the transfer to Shobak among the requests meets it.
  realm.pass(minutesUntil(game, ActivityIds.SIEGE) * MINUTE);
  const heroes = ['赤', '蓝', '青'].map((guild) => {
    const hero = realm.play({ lv: 100, gold: 1e6 });
    game.turn.run(() => foundGuild(hero.player, guild));
    return hero;
  });
  /** The connection on which he was last asked where to revive. */
  const asked = new Map<TestClient, unknown>();
  const bodyOf = ({ player }: TestClient) => scene.travellerOf(player);

  // What a player does by himself. The last two call the rules directly and do nothing for the
  // dead; the last also leaves alone who is in an instance.
  const requests: ((hero: TestClient) => unknown)[] = [
    (hero) => hero.ask(CS160_InCopyMapSchema, { mapId: pick(dungeons) }),
    (hero) => hero.ask(CS157_SwitchMapFreeSchema, { id: pick(rareBosses.slice(0, 2)).id }),
    (hero) => hero.ask(CS157_SwitchMapFreeSchema, { id: TRANSFER_ID_SHOBAK }),
    (hero) => hero.ask(CS161_OutCopyMapSchema),
    (hero) => hero.ask(CS359_PlayerRebirthSchema, { type: pick([0, 1]) }),
    (hero) => random() < 0.1 && hero.ask(CS715_StartYabiaoSchema),
    ({ player }) => player.common.death || fellEverything(player),
    ({ player }) =>
      player.common.death ||
      scene.instanceOf(player) ||
      scene.switchMap(player, wilds.id, tileOf(wilds.monsters[0].at)),
  ];
  // What befalls him. A login may come while he is still connected, and the jumps of the clock run
  // from 200 ms to 200 seconds, so that a lost connection is sometimes short and sometimes
  // outlasts his stay.
  const upheavals: ((hero: TestClient) => unknown)[] = [
    (hero) => hero.logIn(),
    (hero) => hero.player.isOnline && hero.logOut(),
    () => realm.pass(pick([200, 5000, 25_000, 70_000, 200_000])),
    (hero) =>
      bodyOf(hero) && strike(fighterOf(hero.player), [fighterOf(hero.player)], { skillId: '', amount: 1e9 }),
  ];

  // Names the first rule that his state breaks, or gives undefined. It must run once after each
  // step, because it takes note of a death message and then forgets what was heard.
  function faultOf(hero: TestClient): string | undefined {
    const { common, connection, isOnline } = hero.player;
    const body = bodyOf(hero);
    if (!common.death) asked.delete(hero);
    else if (hero.heard(SC355_PlayerDeathSchema).length) asked.set(hero, connection);
    hero.forget();
    if (!body) return isOnline ? 'plays nowhere' : common.death ? 'is away and dead' : undefined;
    if (!body.map.isOpen || !body.map.travellers.has(body)) return 'is not on his map';
    if (common.mapId !== body.map.facts.id) return 'is on two maps';
    // Being asked counts for one connection only: who logs in anew while dead must be asked again
    // or be revived, or he could never go on.
    if (common.death && isOnline && body.isReady && asked.get(hero) !== connection)
      return 'lies dead for ever';
    return undefined;
  }

  for (let i = 0; i < STEPS; i++) {
    const hero = pick(heroes);
    if (random() < 0.3) pick(upheavals)(hero);
    else if (hero.player.isOnline) {
      pick(requests)(hero);
      // In three of ten cases the request is left out, so that he stays for a while like one whose
      // page is still loading.
      if (random() < 0.7) hero.send(CS3_InitEyeShotSchema);
    }
    // All of them are looked at, not just the one who acted: a blow or a jump of the clock can
    // change the others too.
    for (const one of heroes) expect(faultOf(one), `${one.player.id} in step ${i}`).toBeUndefined();
  }

  // Ten minutes let the runs that have an outcome come to their end. After the logouts, two more
  // must clear away players, boss fights, companions and carts.
  realm.pass(10 * MINUTE);
  expect(heroes.filter(({ player }) => runOf(player)?.outcome)).toEqual([]);
  for (const { player } of heroes) if (player.isOnline) heroes.find((one) => one.player === player)!.logOut();
  realm.pass(2 * MINUTE);
  const left = maps.flatMap(({ id }) => [...scene.map(id)!.sprites.values()]);
  expect([
    game.players.size,
    fightsOf(game).size,
    left.filter((sprite) => sprite instanceof Companion || sprite instanceof Cart),
  ]).toEqual([0, 0, []]);
});
