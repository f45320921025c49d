import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { type LoadedMap, MapLoader } from '../map/MapLoader';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { PointUtils } from '../nav/PointUtils';
import { FindPathSystem } from '../path/FindPathSystem';
import { TestEntity, testEntityMgr } from '../testEntities';
import { GameView3d } from '../view/GameView3d';
import { MapProxy } from './MapProxy';
import { SceneModel } from './SceneModel';

await testStage();
const scene = SceneModel.instace;
Object.defineProperty(scene, 'mapCfgClient', {
  value: { 1: { res: 'town' }, 2: { res: 'wood' }, 3: { res: 'cave' } },
});
const world = new GameView3d();
const tips = { showAlert: vi.fn() };
const systems = {
  ready: false,
  findPathSystem: new FindPathSystem(),
  checkViewSystem: { clear: vi.fn(), setMap: vi.fn(), checkLoadRes: vi.fn() },
};
const sceneCharUtil = {
  cameraLookAt: () => {
    world.cameraLock = false;
  },
  clothesUpdate: vi.fn(),
  updateWeapon: vi.fn(),
  updateWing: vi.fn(),
  updateMount: vi.fn(),
};
PointUtils.ground = MapModel.instance;

const asked = vi.spyOn(ClientSocket, 'send').mockReturnValue();
const shown = vi.spyOn(UIManager, 'show').mockReturnValue();
const completed = vi.fn();
MessageManager.on(EventEnum.MAP_COMPLETED, null, completed);

/** Files that arrive when the test says so, by the name of the map. */
const files = new Map<string, (map?: LoadedMap) => void>();
vi.spyOn(MapLoader, 'loadMapConfig').mockImplementation(
  (resource) => new Promise((resolve) => void files.set(resource, resolve)),
);
const sizes: Record<string, number> = { town: 10, wood: 20, cave: 30 };
async function arrive(resource: string) {
  const config = new MapEditorConfig(testGrid('.'.repeat(sizes[resource])));
  files.get(resource)!({ config, miniMap: '', trigger: null });
  files.delete(resource);
  await Promise.resolve();
}

const proxy = MapProxy.instance;
const player = new TestEntity('me', true);
let mgr: ReturnType<typeof testEntityMgr>;

function logIn(mapId: string, x: number) {
  const reply = create(SC2_PlayerLoginSchema, {
    playerData: { commonData: { id: 'me', mapId, point: { x, y: 0 } } },
  });
  proxy.init(reply);
}
const order = (mapId: string, x: number) =>
  proxy.switchMap({ mapId, point: { x, y: 0 } } as Parameters<typeof proxy.switchMap>[0]);

/** The map as the player has it. */
const state = () => [MapModel.instance.mapID, MapModel.instance.editorCfg?.columns, player.position.tile_x];

beforeEach(async () => {
  mgr = testEntityMgr(player, new TestEntity('stranger'));
  giveModels({
    scene,
    world,
    systems,
    sceneCharUtil,
    tips,
    entityMgr: mgr,
    entityUtils: { createMainChar: vi.fn(), createEntityRefreshEffect: vi.fn() },
    user: { userData: {}, data: { base: {}, commonData: {} } },
    tabBase: { tbMapPublicData: {}, tbSoundVoData: {}, ExpTrailData: {} },
  });
  logIn('1', 3);
  if (files.has('town')) await arrive('town');
  completed.mockClear();
  asked.mockClear();
  shown.mockClear();
});

test('of two orders in a row the last one counts, whichever files come first', async () => {
  order('2', 5);
  order('3', 7);
  await arrive('cave');
  expect(state()).toEqual(['3', 30, 7]);
  await arrive('wood');
  expect(state()).toEqual(['3', 30, 7]);
  expect([completed.mock.calls.length, proxy.isLoadMap, world.cameraLock]).toEqual([1, false, false]);
});

test('an order ends the walk and takes everybody else away', async () => {
  player.move.movePathArr = [{ x: 9, y: 0 }];
  player.move.autoMapPath = [['1', 9, 0, 0]];
  order('2', 5);
  expect([player.path, player.move.autoMapPath, mgr.hasEntity('stranger'), world.ground]).toEqual([
    [],
    [],
    false,
    null,
  ]);
  expect(shown).toHaveBeenCalledWith(UIEnum.LOADING);
  await arrive('wood');
  expect(state()).toEqual(['2', 20, 5]);
});

test('a place on the same map needs no files', () => {
  const { ground } = world;
  order('1', 8);
  expect([state(), world.ground, files.size, completed.mock.calls.length]).toEqual([
    ['1', 10, 8],
    ground,
    0,
    1,
  ]);
  expect(shown).not.toHaveBeenCalledWith(UIEnum.LOADING);
});

test('without a walk grid the player may try again', async () => {
  order('2', 5);
  files.get('wood')!();
  await Promise.resolve();
  expect([completed.mock.calls.length, tips.showAlert.mock.calls.length]).toEqual([0, 1]);
  tips.showAlert.mock.calls[0][1](true);
  await arrive('wood');
  expect(state()).toEqual(['2', 20, 5]);
});

test('after a reconnect the player is where the server says, among those who are there now', () => {
  logIn('1', 6);
  expect([state(), mgr.hasEntity('stranger')]).toEqual([['1', 10, 6], false]);
  expect(asked.mock.calls.map(([schema]) => schema.name)).toEqual(['CS3_InitEyeShot']);
});
