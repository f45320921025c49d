/*
 * Compares where the client draws a character with where the realm has him, during walks, after
 * stops and across changes of map. What a client sees is read out of its own entities by `look`,
 * while the realm's view comes from the scene and its travellers. Both sides move on their own
 * time, so most comparisons are polled until they agree.
 */
import { expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { sceneOf } from '../realm/server/scene/Scene';
import type { Global as GlobalState } from '../src/core/Global';
import type * as Manger from '../src/world/path/FindPathManger';
import { walkAway } from './harness/walkAway';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();

interface Seen {
  x: number;
  y: number;
  map: string;
  body?: string;
  isWalking: boolean;
}

/** Somebody as a player sees him; the player himself without a name. */
function look(player: Player, name = ''): Promise<Seen | undefined> {
  // The name is handed over as an argument and arrives as `wanted`. An empty one is falsy and
  // picks the main character.
  return player.use(
    '/src/core/Global.ts',
    ({ Global }: { Global: typeof GlobalState }, wanted: string) => {
      const { entityMgr, scene } = Global.model;
      const entity = wanted
        ? entityMgr.list.find(({ dataInfo }) => dataInfo?.name === wanted)
        : entityMgr.getMainChar();
      // Undefined means that this client has nobody of that name in view, which the last check of
      // the walking test relies on.
      if (!entity) return undefined;
      const { tile_x: x, tile_y: y } = entity.positionComponent;
      const { isMoving: isWalking } = entity.moveComponent;
      return { x, y, map: scene.currentMapID, body: entity.renderComponent.modelID, isWalking };
    },
    name,
  );
}

test('who stops in the middle of his way stands there for the realm too', async () => {
  const { player, inRealm } = await playAs(realm);
  const traveller = () => sceneOf(inRealm).travellerOf(inRealm)!;
  const ways = {
    'taps at his own feet': async () => {
      for (let tap = 0; tap < 2; tap++) await player.page.mouse.click(640, 350);
    },
    'an end to all that is automatic': () =>
      player.use('/src/world/path/FindPathManger.ts', ({ FindPathManger }: typeof Manger) =>
        FindPathManger.ins.stop(),
      ),
    'a halt': () => player.ask(({ entityUtils, entityMgr }) => entityUtils.stopMove(entityMgr.getMainChar())),
  };
  // Every way of stopping gets a new walk, as the one before has ended it.
  for (const [way, end] of Object.entries(ways)) {
    await walkAway({ player, inRealm });
    await end();
    await expect.poll(async () => (await look(player))!.isWalking).toBe(false);
    // The client has stopped already; the tiles are compared only once the realm has no path left
    // either, or he might still be moving there.
    await expect.poll(() => traveller().path.length).toBe(0);
    const { x, y } = (await look(player))!;
    // The name of the way stands on both sides, so that a failure tells which of them left the two
    // apart.
    expect([way, traveller().tile]).toMatchObject([way, { x, y }]);
  }
});

test('a click on the ground walks there, in the client and in the realm; others see it', async () => {
  const { player: walker, inRealm: own } = await playAs(realm);
  const { x, y } = (await look(walker))!;
  const { player: watcher } = await playAs(realm);
  // The watcher has to see him at his starting tile first; otherwise the later change of place
  // would not prove that a walk was seen.
  await expect.poll(() => look(watcher, own.common.name)).toMatchObject({ x, y });

  await walkAway({ player: walker, inRealm: own });
  const here = () => ({ x: own.common.point!.x, y: own.common.point!.y });
  await expect.poll(() => look(watcher, own.common.name)).not.toMatchObject({ x, y });
  // A tile that matches in passing is not enough: he must also have stopped.
  const agree = async () => {
    const end = (await look(walker))!;
    return !end.isWalking && end.x === here().x && end.y === here().y;
  };
  await expect.poll(agree).toBe(true);

  sceneOf(own).change(own, { [PropertyType.avatorBodyId]: 1 });
  const bodies = async () => [(await look(walker))!.body, (await look(watcher, own.common.name))!.body];
  // The new body must reach his own client and the watcher's alike, as a model whose name ends in
  // _1.
  await expect.poll(bodies).toEqual([expect.stringMatching(/_1$/), expect.stringMatching(/_1$/)]);

  // In the middle of a walk, and twice in a row.
  await walkAway({ player: walker, inRealm: own });
  sceneOf(own).switchMap(own, '1002', { x: 20, y: 120 });
  sceneOf(own).switchMap(own, '1003', { x: 30, y: 100 });
  // Only the second switch may count: he ends on map 1003 at the realm's point, and the watcher,
  // who stayed behind, loses sight of him.
  await expect.poll(() => look(walker)).toMatchObject({ map: '1003', ...here() });
  await expect.poll(() => look(watcher, own.common.name)).toBeUndefined();
});
