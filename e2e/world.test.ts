import { afterAll, beforeAll, expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { sceneOf } from '../realm/server/scene/Scene';
import { type Realm, startRealm } from '../realm/server/main';
import type { Global as GlobalState } from '../src/core/Global';
import { closeBrowser, Player } from './Player';

let realm: Realm;

beforeAll(async () => {
  realm = await startRealm();
});
afterAll(async () => {
  await closeBrowser();
  await realm.stop();
});

interface Seen {
  x: number;
  y: number;
  map: string;
  body?: string;
  isWalking: boolean;
}

/** Somebody as a player sees him; the player himself without a name. */
function look(player: Player, name = ''): Promise<Seen | undefined> {
  return player.use(
    '/src/core/Global.ts',
    ({ Global }: { Global: typeof GlobalState }, wanted: string) => {
      const { entityMgr, scene } = Global.model;
      const entity = wanted
        ? entityMgr.list.find(({ dataInfo }) => dataInfo?.name === wanted)
        : entityMgr.getMainChar();
      if (!entity) return undefined;
      const { tile_x: x, tile_y: y } = entity.positionComponent;
      const { isMoving: isWalking } = entity.moveComponent;
      return { x, y, map: scene.currentMapID, body: entity.renderComponent.modelID, isWalking };
    },
    name,
  );
}

async function enter(account: string) {
  const player = await Player.open(realm.address);
  await player.enterAsNewcomer(account);
  await expect.poll(() => look(player), { timeout: 60_000 }).toBeDefined();
  return player;
}

/** The same character in the realm; the last one who came. */
const inRealm = () => [...realm.game.players.values()].at(-1)!;

const patiently = { timeout: 60_000, interval: 500 };

test('a click on the ground walks there, in the client and in the realm; others see it', async () => {
  const walker = await enter('walker');
  const own = inRealm();
  const { x, y } = (await look(walker))!;
  const watcher = await enter('watcher');
  await expect.poll(() => look(watcher, own.common.name), patiently).toMatchObject({ x, y });

  await walker.page.mouse.click(640, 150);
  const here = () => ({ x: own.common.point!.x, y: own.common.point!.y });
  await expect.poll(async () => (await look(walker))!.y, patiently).toBeLessThan(y - 5);
  await expect.poll(async () => (await look(watcher, own.common.name))!.y, patiently).toBeLessThan(y - 5);
  await expect.poll(() => look(walker), patiently).toMatchObject({ isWalking: false });
  await expect.poll(here, patiently).toEqual(await look(walker).then((end) => ({ x: end!.x, y: end!.y })));

  sceneOf(own).change(own, { [PropertyType.avatorBodyId]: 1 });
  const bodies = async () => [(await look(walker))!.body, (await look(watcher, own.common.name))!.body];
  await expect.poll(bodies, patiently).toEqual([expect.stringMatching(/_1$/), expect.stringMatching(/_1$/)]);

  // In the middle of a walk, and twice in a row.
  await walker.page.mouse.click(640, 600);
  sceneOf(own).switchMap(own, '1002', { x: 20, y: 120 });
  sceneOf(own).switchMap(own, '1003', { x: 30, y: 100 });
  await expect.poll(() => look(walker), patiently).toMatchObject({ map: '1003', ...here() });
  await expect.poll(() => look(watcher, own.common.name), patiently).toBeUndefined();
  expect([walker.errors, watcher.errors]).toEqual([[], []]);
});
