/*
 * Plays several characters in one realm and checks who is shown to whom, where each ends up and
 * what instances keep apart. A client sends a message or the scene is called directly, then
 * `realm.pass` moves the clock so that the news reaches the others, and what each client has heard
 * is compared. Since `ask` forgets what was heard before, `shown`, `lost` and `isCorrected` tell
 * what came after the last request. The first hook makes a fresh realm and scene for each test, so
 * nothing carries over.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { PkModeEnum } from '#proto/base';
import {
  CS3_InitEyeShotSchema,
  CS154_PlayerMoveSchema,
  CS163_SwitchMapSchema,
  type PlayerData,
  SC4_BroadcastSpriteSchema,
  SC154_BroadcastMovePointSchema,
  SC155_CorrectPositionSchema,
  SC158_SwitchMapSchema,
  SC173_NoticeMultipleToLeaveSchema,
  SC353_UpdateAttributeSchema,
} from '#proto/common';
import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { TbTeleport } from '../../../src/core/tables/TbTeleport';
import { MINUTE } from '../../../src/core/timeUnits';
import { spares } from '../../../src/world/entity/spares';
import { MapConst } from '../../../src/world/map/MapConst';
import { testGrid } from '../../../src/world/map/testGrid';
import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { tableRows } from '../tables';
import { type TestClient, type TestRealm, testRealm } from '../testRealm';
import { Ground } from './Ground';
import { tilesBetween } from './places';
import { type Scene, sceneOf } from './Scene';
import { STAY } from './SceneMap';
import { Wanderer } from './Wanderer';

/**
 * Taken by their order in the content: the tests depend on which maps come first, second and third
 * there.
 */
const [TOWN, FIELD, CAVE] = maps.map(({ id }) => id);
const STEP = 200;

let realm: TestRealm;
let scene: Scene;

/**
 * He is moved first and asks for his surroundings afterwards. As `ask` forgets the news of the
 * login and of the move, the client returns with nothing but what came from that request on.
 * Without a tile the scene chooses where he stands.
 */
function join(tile?: Place, mapId = TOWN) {
  const client = realm.play();
  scene.switchMap(client.player, mapId, tile);
  return client.ask(CS3_InitEyeShotSchema);
}

/** The ids of the sprites that a client was shown, and of those that it lost. */
const shown = (client: TestClient) =>
  client
    .heard(SC4_BroadcastSpriteSchema)
    .flatMap(({ list }) => list.map((one) => (one.playerData ?? one.monsterData)?.commonData?.id));
const lost = (client: TestClient) => client.heard(SC173_NoticeMultipleToLeaveSchema).flatMap(({ id }) => id);
const walk = (client: TestClient, point: Place[], mapId = TOWN) =>
  client.ask(CS154_PlayerMoveSchema, { mapId, point });
const isCorrected = (client: TestClient) => !!client.last(SC155_CorrectPositionSchema);

beforeEach(() => {
  realm = testRealm();
  scene = sceneOf(realm.game);
});

describe('walking', () => {
  // The wall stands at x 9 from y 2 to y 4, so the rows 0, 1 and 5 are open from side to side. The
  // straight way from 7,3 to 12,3 meets it; the slanting one from 7,3 to 9,1 passes by 8,2.
  const grid = testGrid(
    '....................',
    '....................',
    '.........#..........',
    '.........#..........',
    '.........#..........',
    '....................',
  );
  // The outer hook has run already and made a realm on the real ground. Once the small grid is in
  // place, both `realm` and `scene` have to be replaced, or the tests would go on with the old
  // maps.
  beforeEach(() => {
    vi.spyOn(Ground, 'of').mockImplementation(() => new Ground(grid));
    // A realm may lay out its maps as it starts.
    realm = testRealm();
    scene = sceneOf(realm.game);
  });
  afterEach(() => void vi.restoreAllMocks());

  test('players see each other come, walk, change and leave', () => {
    const first = join({ x: 1, y: 1 });
    const second = join({ x: 3, y: 1 });
    const { id } = second.player;
    // The newcomer is told at once, since joining ends with his request; the one who was there
    // before hears of him after the clock has moved.
    expect(shown(second)).toContain(first.player.id);
    realm.pass(STEP);
    expect(shown(first)).toContain(id);
    const figures = first.heard(SC4_BroadcastSpriteSchema).flatMap(({ list }) => list);
    const figure = figures.find(({ playerData }) => playerData?.commonData?.id === id);
    const power = { type: PropertyType.power, value: second.state.power };
    expect(figure?.playerData?.commonData?.propertyInfo).toContainEqual(expect.objectContaining(power));

    walk(second, [
      { x: 3, y: 1 },
      { x: 8, y: 1 },
    ]);
    scene.change(second.player, { [PropertyType.avatorBodyId]: 3 });
    expect([
      first.last(SC154_BroadcastMovePointSchema)?.id,
      first.last(SC353_UpdateAttributeSchema)?.id,
    ]).toEqual([id, id]);
    realm.pass(1000);
    expect(second.player.common.point).toMatchObject({ x: 8, y: 1 });

    second.logOut();
    // His body outlasts the connection: at STAY - STEP it is still seen, and 2 * STEP later, one
    // STEP beyond STAY, it must be gone.
    realm.pass(STAY - STEP);
    expect(lost(first)).toEqual([]);
    realm.pass(2 * STEP);
    expect(lost(first)).toContain(id);
  });

  const start = { x: 7, y: 3 };
  // Each row gives the points of a walk and whether it is allowed. He stands at `start`, so the
  // piece from the other end is refused for where it begins, though its tiles are free.
  test.each<[string, Place[], boolean]>([
    ['around the wall', [start, { x: 7, y: 1 }, { x: 12, y: 1 }], true],
    ['past the corner of the wall', [start, { x: 9, y: 1 }], true],
    ['through the wall', [start, { x: 12, y: 3 }], false],
    ['into the wall', [start, { x: 9, y: 3 }], false],
    ['from the other end of the map', [19, 18].map((x) => ({ x, y: 0 })), false],
    ['off the map', [start, { x: 7, y: -9 }], false],
    ['nowhere', [start, { x: Number.NaN, y: 3 }], false],
  ])('a walk %s', (_where, piece, isAllowed) => {
    const walker = walk(join(start), piece);
    expect(isCorrected(walker)).toBe(!isAllowed);
    realm.pass(3000);
    // Three seconds are enough for the longest allowed piece, seven tiles from 7,3 by 7,1 to 12,1.
    // After a refused one he must still be where he started.
    expect(walker.player.common.point).toMatchObject(isAllowed ? piece.at(-1)! : start);
  });

  test('nobody is faster than his speed, however many pieces he sends', () => {
    const walker = join({ x: 0, y: 0 });
    const there = [0, 9].map((x) => ({ x, y: 0 }));
    // All twenty pieces are sent at one moment of the clock, nine tiles there and nine back by
    // turns, 180 in all, so at least one has to be corrected.
    const corrections = Array.from({ length: 20 }, (_, i) =>
      isCorrected(walk(walker, i % 2 ? there.toReversed() : there)),
    );
    expect(corrections).toContain(true);
    realm.pass(2 * STEP);
    const { x, speed } = scene.travellerOf(walker.player)!;
    // `x` counts in the units of TILE_SIZE, not in tiles. In 2 * STEP, which is 400 ms, he may
    // come as far as 0.4 of his speed, and one tile is granted on top.
    expect(x).toBeLessThanOrEqual(MapConst.TILE_SIZE + (speed * 2 * STEP) / 1000);
  });
});

test('who is taken elsewhere on his own map is seen there, and no longer where he was', () => {
  const [one, other] = [join({ x: 30, y: 30 }), join({ x: 32, y: 30 })];
  realm.pass(STEP);
  const { id } = other.player;
  // These counts cut off what was heard before the move, so that exactly one loss and one showing
  // must remain, although he moves by only four tiles.
  const [news, gone] = [shown(one).length, lost(one).length];
  scene.switchMap(other.player, TOWN, { x: 36, y: 30 });
  realm.pass(STEP);
  expect([lost(one).slice(gone), shown(one).slice(news)]).toEqual([[id], [id]]);
});

test('who asks anew for all around him loses those who have gone out of his sight meanwhile', () => {
  const [one, other] = [join({ x: 30, y: 30 }), join({ x: 32, y: 30 })];
  realm.pass(STEP);
  // No time passes after this, so the loss has to come with the answer to the request itself and
  // not with a later round of news.
  scene.travellerOf(other.player)!.stand({ x: 120, y: 120 });
  expect(lost(one.ask(CS3_InitEyeShotSchema))).toContain(other.player.id);
});

test('at the side of a map one sees as far as a phone shows', () => {
  // They stand 49 tiles apart along x, the first of them only five from the side.
  const [beside, far] = [join({ x: 5, y: 135 }), join({ x: 54, y: 136 })];
  expect(shown(beside.ask(CS3_InitEyeShotSchema))).toContain(far.player.id);
});

test('those who arrive at one place stand beside each other', () => {
  const place = { x: 30, y: 30 };
  const tiles = Array.from({ length: 4 }, () => join(place).player.common.point!);
  expect(tiles[0]).toMatchObject(place);
  for (const [i, one] of tiles.entries())
    for (const other of tiles.slice(i + 1)) expect(tilesBetween(one, other)).toBeGreaterThan(1);
});

test('none of the realm’s own people has been standing where a player arrives', () => {
  const map = scene.map(TOWN)!;
  const resident = [...map.sprites.values()].find((one) => one instanceof Wanderer)!;
  // Read before the player arrives: the resident has to make room, and his `tile` is another one
  // afterwards.
  const place = resident.tile;
  expect(join(place).player.common.point).toMatchObject(place);
  expect(tilesBetween(resident.tile, place)).toBeGreaterThan(2);
});

test('no client takes for a rival whom no blow reaches', () => {
  const hero = join({ x: 30, y: 30 }, FIELD);
  hero.player.data.attackMode = PkModeEnum.NOLIMIT;
  const rival = join({ x: 32, y: 30 }, FIELD);
  const viewer = scene.travellerOf(hero.player)!;
  const { map } = viewer;
  // `describe(viewer)` gives what this viewer is told of each sprite, and `spares` judges by that
  // alone. Sprites without `playerData` drop out, as does he himself.
  const rivals = [...map.travellers, ...map.sprites.values()].filter((one) => {
    const { playerData } = one.describe(viewer);
    return one !== viewer && playerData && !spares(hero.player.data, playerData as PlayerData);
  });
  // Without a Wanderer on the map the next line would prove nothing about them.
  expect([...map.sprites.values()].some((one) => one instanceof Wanderer)).toBe(true);
  expect(rivals.map(({ id }) => id)).toEqual([rival.player.id]);
});

test('a teleport takes who stands at it to its other end', () => {
  const gate = tableRows(sharedTables.tbTeleportData.name, TbTeleport).find(({ mapId }) => mapId === TOWN)!;
  // His client is there already: the realm has heard of the walk late.
  const [far, near] = [join(), join({ x: gate.x, y: gate.y - 9 })];
  for (const client of [far, near]) client.ask(CS163_SwitchMapSchema, { id: gate.id });
  expect(far.player.common.mapId).toBe(TOWN);
  expect(near.last(SC158_SwitchMapSchema)).toMatchObject({
    mapId: gate.targetMapId,
    point: { x: gate.targetx, y: gate.targetY },
  });
  // Late pieces of the walk on the map before change nothing.
  expect(walk(near, [{ x: 3, y: 1 }]).order).toEqual([]);
});

describe('instances', () => {
  const placeOf = ({ player: { common } }: TestClient) => [common.mapId, common.point!.x, common.point!.y];
  // Takes what `Scene.open` takes, and does the whole entry: open or find the instance, send him
  // in, and let his client ask for what is around him. The instance is returned so that tests can
  // compare it.
  const enter = (client: TestClient, ...how: Parameters<Scene['open']>) => {
    const instance = scene.open(...how);
    scene.send(client.player, instance);
    client.ask(CS3_InitEyeShotSchema);
    return instance;
  };

  test('only those meet who share a key, and only they see what is spawned there', () => {
    const [host, guest, loner, outsider] = [join(), join(), join(), join(undefined, CAVE)];
    const shared = enter(host, CAVE, { key: 'guild' });
    expect(enter(guest, CAVE, { key: 'guild' })).toBe(shared);
    // Without a key he gets an instance of his own, while the outsider stands on the CAVE map
    // itself: two different ways of not being in the shared one.
    enter(loner, CAVE);
    const [{ id: kind }] = tableRows(sceneTables.monsterTemps.name, MonsterTempVo);
    const boss = shared.spawn(kind, scene.travellerOf(host.player)!.tile);
    realm.pass(STEP);
    expect(shown(guest)).toEqual(expect.arrayContaining([host.player.id, boss.id]));
    for (const id of [host.player.id, boss.id])
      expect([...shown(loner), ...shown(outsider)]).not.toContain(id);
    shared.remove(boss);
    realm.pass(STEP);
    expect(lost(guest)).toContain(boss.id);
  });

  test('the way back leads to where one came from: through a second instance, at the end of the time, after a logout', () => {
    const hero = join(undefined, FIELD);
    const outside = placeOf(hero);
    expect(scene.goBack(hero.player)).toBe(false);
    enter(hero, CAVE);
    const second = enter(hero, TOWN, { lasts: MINUTE });
    // A leap inside stays inside.
    scene.switchMap(hero.player, TOWN);
    // One millisecond before its time is up the instance still holds him; the next one puts him
    // out. He returns to FIELD, where he was before the first instance, and not to the CAVE
    // between.
    realm.pass(MINUTE - 1);
    expect(scene.instanceOf(hero.player)).toBe(second);
    realm.pass(1);
    expect(placeOf(hero)).toEqual(outside);
    expect(scene.send(hero.player, second)).toBe(false);

    enter(hero, CAVE);
    // Back at once, he is still in the instance; after a minute away he finds himself outside.
    expect(placeOf(hero.logOut().logIn())[0]).toBe(CAVE);
    hero.logOut();
    realm.pass(MINUTE);
    expect(placeOf(hero.logIn())).toEqual(outside);
  });

  test('it ends with the last who leaves, and so do its timers', () => {
    const told: string[] = [];
    const note = (what: string) => () => void told.push(what);
    const rules = {
      key: '',
      lasts: MINUTE,
      arrived: note('in'),
      left: note('out'),
      timeUp: note('late'),
      closed: note('end'),
    };
    const [first, second] = [join(), join()];
    const instance = enter(first, CAVE, rules);
    enter(second, CAVE, rules).after(1000, note('wave'));
    scene.goBack(first.player);
    scene.goBack(second.player);
    // Two minutes are beyond both the wave after 1000 ms and the end of the time. Neither 'wave'
    // nor 'late' may be told, because the instance closed when the second one left.
    realm.pass(2 * MINUTE);
    expect(told).toEqual(['in', 'in', 'out', 'out', 'end']);
    expect(scene.open(CAVE, { key: '' })).not.toBe(instance);
  });
});
