/*
 * Plays the server to a real MapProxy: logins and switch orders go in, and the tests look at the
 * map, the player and automatic play that come out. Map files are promises that stay open until a
 * test lets them arrive, so orders, reconnects and failures can fall in the middle of loading. The
 * tests share one proxy, entity manager and set of models. Before each of them the player is
 * logged in on map 1 again, but what a test changes in rows, spies or automatic play it has to put
 * back itself.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { CS3_InitEyeShotSchema, PlayerDataSchema, SC158_SwitchMapSchema } from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { PropertyType } from '#proto/property';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { serveFiles } from '../../kv3d/testing/memoryFiles';
import { ClientSocket } from '../../net/ClientSocket';
import { fakeServer } from '../../net/testMessages';
import { UIManager } from '../../ui/UIManager';
import { startAuto } from '../auto/startAuto';
import { BuffSystem } from '../combat/buff/BuffSystem';
import { PkRelations } from '../combat/targets/PKRelationManager';
import { SelectSpriteMouseManager } from '../combat/targets/SelectSpriteMouseManager';
import { ComponentConst } from '../entity/ComponentConst';
import { TO_VIEWER } from '../entity/components/PositionComponent';
import { EntityMgr } from '../entity/EntityMgr';
import { EntityType } from '../entity/EntityType';
import { EntityUtils } from '../entity/EntityUtils';
import { afterOthers } from '../entity/figure/heroFirst';
import { SceneCharUtil } from '../entity/SceneCharUtil';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { type LoadedMap, MapLoader } from '../map/MapLoader';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { PointUtils } from '../nav/PointUtils';
import { FindPathSystem } from '../path/FindPathSystem';
import { bystanders } from '../testBystanders';
import { GameView3d } from '../view/GameView3d';
import { AreaTriggerSystem } from './AreaTriggerSystem';
import { MapCfgClientVo } from './MapCfgClientVo';
import { MapProxy } from './MapProxy';
import { SceneModel } from './SceneModel';
import { SceneProxy } from './SceneProxy';

await testStage();
const tell = fakeServer();
startAuto();
serveFiles({});
vi.spyOn(console, 'warn').mockReturnValue();
const scene = SceneModel.instace;
const mapOf = (res: string) => Object.assign(new MapCfgClientVo(), { res });
Object.defineProperty(scene, 'fashionIdToModel', { value: {} });
// The property cannot be assigned again, but its rows can be changed. Tests switch autoTime,
// copyType and autoMainTask on them, and such a change outlives the test unless it is set back.
Object.defineProperty(scene, 'mapCfgClient', {
  value: { 1: mapOf('town'), 2: mapOf('wood'), 3: mapOf('cave') },
});
const world = new GameView3d();
const mgr = new EntityMgr();
const tips = { showLoginTip: vi.fn(), hideLoginTip: vi.fn() };
const data = Object.assign(
  create(PlayerDataSchema, { vocation: 1, commonData: { id: 'me', name: '剑客' } }),
  {
    base: {},
  },
);
giveModels({
  ...bystanders,
  buffSystem: new BuffSystem(),
  scene,
  world,
  tips,
  entityMgr: mgr,
  selection: SelectSpriteMouseManager.instance,
  pkRelation: new PkRelations(),
  entityUtils: new EntityUtils(),
  sceneCharUtil: new SceneCharUtil(),
  systems: {
    ready: false,
    findPathSystem: new FindPathSystem(),
    areaTriggerSystem: new AreaTriggerSystem(),
    checkViewSystem: { clear: vi.fn(), setMap: vi.fn(), checkLoadRes: vi.fn() },
  },
  skill: { skillLvs: {}, getAttackSkillid() {} },
  task: { myMove() {} },
  user: { userData: {}, data, getGameSetVo: () => undefined },
  tabBase: { tbSkillData: {}, tbMapPublicData: {}, tbSoundVoData: {}, ExpTrailData: {} },
});
PointUtils.ground = MapModel.instance;

/**
 * Nothing goes out to a server; the spy keeps the schema of each message so that tests can tell
 * what was asked for.
 */
const asked = vi.spyOn(ClientSocket, 'send').mockReturnValue();
vi.spyOn(UIManager, 'show').mockReturnValue();
const left = vi.fn();
const completed = vi.fn();
MessageManager.on(EventEnum.MAP_LEFT, null, left);
MessageManager.on(EventEnum.MAP_COMPLETED, null, completed);

/** Files that arrive when the test says so, by the name of the map. */
const files = new Map<string, (map?: LoadedMap) => void>();
// The promise stays open until its resolver is taken from the map. A second request for the same
// resource replaces the first resolver, so that only the newer promise can still be settled.
vi.spyOn(MapLoader, 'loadMapConfig').mockImplementation(
  (resource) => new Promise((resolve) => void files.set(resource, resolve)),
);
/**
 * Columns of each grid. The widths differ, so the second value of state() shows whose grid is in
 * place, whatever the map ID says.
 */
const sizes: Record<string, number> = { town: 10, wood: 20, cave: 30 };
async function arrive(resource: string) {
  const config = new MapEditorConfig(testGrid('.'.repeat(sizes[resource])));
  // This throws if nobody has asked for the resource, so a call to arrive() also proves that the
  // map was requested.
  files.get(resource)!({ config, miniMap: '', trigger: null });
  files.delete(resource);
  // The code that waits for the files runs as a microtask; without this turn the tests would look
  // before it has gone on.
  await Promise.resolve();
}

const proxy = MapProxy.instance;
const player = () => mgr.getMainChar()!;

/**
 * Serves as the first login and, when called again, as a reconnect. The row is 0 because the test
 * grids are a single row high.
 */
function logIn(mapId: string, x: number) {
  const reply = create(SC2_PlayerLoginSchema, {
    playerData: { commonData: { id: 'me', mapId, point: { x, y: 0 } } },
  });
  proxy.init(reply);
}
const order = (mapId: string, x: number) => tell(SC158_SwitchMapSchema, { mapId, point: { x, y: 0 } });

/** The map as the player has it. */
const state = () => [
  MapModel.instance.mapID,
  MapModel.instance.editorCfg?.columns,
  player().positionComponent.tile_x,
];

/** The mode of automatic play, once so many milliseconds have gone by. */
function stateAfter(ms: number) {
  const { autoPlay } = Global.model;
  for (let passed = 0; passed < ms; passed += 100) {
    // Time moves in steps of 100 with a look at the wishes after each, so stateAfter(200) gives
    // automatic play two chances to act.
    timer.update(timer.currTimer + 100);
    autoPlay.wishes.look();
  }
  return autoPlay.myState;
}

beforeEach(async () => {
  logIn('1', 3);
  // If the player is still on map 1, the login needs no files and there is nothing to deliver.
  if (files.has('town')) await arrive('town');
  if (!mgr.hasEntity('stranger')) mgr.createEntity('stranger');
  // The spies are emptied last, so that the messages and events of this login are not counted in
  // the test.
  completed.mockClear();
  asked.mockClear();
  left.mockClear();
});

test('a line that breaks while a map loads begins no fight there before the map stands', async () => {
  SceneProxy.instance.init();
  order('2', 5);
  // A function, because it is counted twice: 0 while the files are under way, 1 once they are
  // there.
  const begins = () => asked.mock.calls.filter(([schema]) => schema === CS3_InitEyeShotSchema).length;
  MessageManager.event(EventEnum.USER_DATA_COMPLETED);
  logIn('2', 5);
  expect([asked.mock.calls.length > 0, begins()]).toEqual([true, 0]);
  await arrive('wood');
  expect(begins()).toBe(1);
});

test('of two orders in a row the last one counts, whichever files come first', async () => {
  order('2', 5);
  order('3', 7);
  await arrive('cave');
  expect(state()).toEqual(['3', 30, 7]);
  // The files of the order that was overtaken come last. They must not replace the cave's grid of
  // 30 columns, nor report a second completed map.
  await arrive('wood');
  expect(state()).toEqual(['3', 30, 7]);
  expect([completed.mock.calls.length, proxy.isLoadMap, world.cameraLock]).toEqual([1, false, false]);
});

test('an order ends the walk and takes everybody else away', async () => {
  const { drops, enmity, systems } = Global.model;
  const cleared = [
    vi.spyOn(drops, 'removeAll'),
    vi.spyOn(enmity, 'removeObj'),
    systems.checkViewSystem.clear,
  ];
  player().getComponent(ComponentConst.AI, true);
  // He needs a walk on this map and a further one across maps, or there would be nothing for the
  // order to end.
  Global.model.systems.findPathSystem.currMapFindPath(null, { x: 9, y: 0 });
  player().moveComponent.autoMapPath = [['1', 9, 0, 0]];
  order('2', 5);
  expect([player().moveComponent.isArrive, mgr.hasEntity('stranger'), world.ground]).toEqual([
    true,
    false,
    null,
  ]);
  expect(left).toHaveBeenCalledTimes(1);
  expect(player().hasComponent(ComponentConst.AI)).toBe(false);
  for (const clear of cleared) expect(clear).toHaveBeenCalled();
  await arrive('wood');
  expect(state()).toEqual(['2', 20, 5]);
});

test('he comes to each map in his clothes, with his name, life, guild, title and rank over his head', async () => {
  const { sceneCharUtil } = Global.model;
  const parts = ['clothesUpdate', 'updateWeapon', 'updateWing', 'updateMount'] as const;
  const dressed = parts.map((part) => vi.spyOn(sceneCharUtil, part).mockReturnValue());
  const { headComponent: head } = player();
  const titled = vi.spyOn(head, 'updateTitle').mockReturnValue();
  const ennobled = vi.spyOn(head, 'updateJueWei').mockReturnValue();
  contributions.entityFacts = { officeName: () => '太守' };
  data.huoyueduId = 2;
  Object.assign(data.base, { [PropertyType.titleId]: 31, [PropertyType.fengHaoId]: 7 });
  Object.assign(data.commonData!, { familyId: 'f', familyName: '清风寨' });
  const shown = vi
    .spyOn(scene, 'curMapPublic', 'get')
    .mockReturnValue({ avatarDisplayStateArr: [1, 1] } as never);
  const rows = head['_rows'];
  // The name is blanked and both flags are turned off, so the values expected below can only come
  // from the arrival.
  head.setName('');
  head.isShowName = head.isShowBlood = false;
  order('2', 5);
  await arrive('wood');
  expect(dressed.map(({ mock }) => mock.lastCall)).toEqual(parts.map(() => ['me']));
  expect([head.Name?.text, rows.office?.text, rows.family?.text]).toEqual(['剑客', '太守', '清风寨']);
  expect([head.isShowName, rows.blood?.visible]).toEqual([true, true]);
  expect([titled.mock.lastCall, ennobled.mock.lastCall]).toEqual([[31], [7, 1]]);
  // Only the ID is emptied while the name 清风寨 stays, which shows that the ID decides whether there
  // is a guild row.
  data.commonData!.familyId = '';
  order('3', 5);
  await arrive('cave');
  expect(rows.family).toBeUndefined();
  // The spied objects are shared with the tests below, which need the real methods back.
  for (const spy of [...dressed, titled, ennobled, shown]) spy.mockRestore();
});

test('the last of several maps takes up the walk that the first order interrupted, or one that was asked for since', async () => {
  const { autoPlay } = Global.model;
  const resumed = vi.spyOn(autoPlay, 'startAutoMove').mockReturnValue(true);
  const walkTo = (targetID: string) => ({ targetID }) as NonNullable<typeof autoPlay.lastTarget>;
  const enterCaveWith = async (asked?: ReturnType<typeof walkTo>) => {
    autoPlay.lastTarget = walkTo('old');
    order('2', 5);
    order('3', 7);
    // Set after both orders, as if the player had chosen a goal while loading. With undefined the
    // walk from before the first order is resumed; with a new goal that one wins.
    autoPlay.lastTarget = asked;
    await arrive('cave');
    return resumed.mock.lastCall;
  };
  expect(await enterCaveWith()).toEqual([walkTo('old')]);
  // Back to map 1, so that the second run passes through the same two changes of map as the first.
  logIn('1', 3);
  await arrive('town');
  expect(await enterCaveWith(walkTo('new'))).toEqual([walkTo('new')]);
  resumed.mockRestore();
});

test('who is led on from one map to the next still knows that his task has moved on meanwhile', async () => {
  const { autoPlay, task } = Global.model;
  const walks = vi.spyOn(task, 'myMove').mockReturnValue();
  autoPlay.moveToTarget('2', 9, 0);
  order('2', 5);
  // The wish comes up between the order and the arrival, when a reset for the new map could easily
  // swallow it.
  autoPlay.wishes.want('task', () => {});
  await arrive('wood');
  expect([walks.mock.calls.length, autoPlay.wishes.has('task')]).toEqual([2, true]);
  // Both the walk and the wish live in the shared automatic play and would otherwise reach into
  // the next test.
  autoPlay.stopAll();
  autoPlay.wishes.drop();
});

test('nobody sets out between two maps', async () => {
  const walk = () => {
    Global.model.systems.findPathSystem.currMapFindPath(null, { x: 8, y: 0 });
    return player().moveComponent.movePathArr.length;
  };
  // The files are held back here, so the first walk is asked for while there is no map to walk on
  // and must give an empty path.
  order('2', 5);
  expect(walk()).toBe(0);
  await arrive('wood');
  expect(walk()).toBeGreaterThan(0);
});

test('a fight that begins by itself does not pull him from under the finger', () => {
  const { autoPlay } = Global.model;
  scene.isRockerMoving = true;
  autoPlay.delayShow(100);
  // The 100 milliseconds have run out by now, yet the fight waits. It is put off and not
  // cancelled, since it begins within 200 milliseconds of letting go.
  expect(stateAfter(200)).toBe(GameEnum.HAND_CONTROL);
  scene.isRockerMoving = false;
  expect(stateAfter(200)).toBe(GameEnum.AUTO_FIGHT);
  autoPlay.stopAll();
});

test('a fight that was to begin on one map does not begin on the next', async () => {
  Global.model.autoPlay.delayShow(100);
  order('2', 5);
  await arrive('wood');
  expect(stateAfter(200)).toBe(GameEnum.HAND_CONTROL);
});

test('an order without a place changes nothing, and leaves the one before it in force', async () => {
  order('2', 5);
  // The point is left out, so the message carries none. Had this order counted, the wood's files
  // would be out of date on arrival and the state would not be map 2.
  tell(SC158_SwitchMapSchema, { mapId: '3' });
  await arrive('wood');
  expect(state()).toEqual(['2', 20, 5]);
});

test('he comes to each map looking as others see him come', async () => {
  const { positionComponent: position } = player();
  for (const map of ['1', '2']) {
    // Reset in each round, so that the angle left by the previous order cannot pass for the result
    // of this one. Map 1 covers a move without loading, map 2 one with files.
    position.angle = 0;
    order(map, 8);
    if (map === '2') await arrive('wood');
    expect(position.angle).toBe(TO_VIEWER);
  }
});

test('a place on the same map needs no files', () => {
  const { ground } = world;
  order('1', 8);
  // No request is open and the ground stays, yet the completed event is still sent once, while the
  // event for leaving is not.
  expect([state(), world.ground, files.size, completed.mock.calls.length]).toEqual([
    ['1', 10, 8],
    ground,
    0,
    1,
  ]);
  expect(left).not.toHaveBeenCalled();
});

test('the player sees himself first, and whoever bites; the others come when the map is seen, the nearest first', async () => {
  order('2', 5);
  await arrive('wood');
  const asked: string[] = [];
  const come = (key: string, tile: number, type: number = EntityType.NPC) => {
    const entity = mgr.createEntity(key);
    entity.entityType = type;
    entity.positionComponent.tile_x = entity.positionComponent.tile_y = tile;
    vi.spyOn(entity.renderComponent.char, 'changeRole').mockImplementation(() => void asked.push(key));
    entity.renderComponent.initModelD('1');
  };
  // The far one is created before the near one, so the order of creation cannot explain the
  // result. The player stands at tile 5: "near" at 6 comes before "far" at 30.
  come('far', 30);
  come('gone', 5);
  come('near', 6);
  come('wolf', 9, EntityType.MONSTER);
  expect(asked).toEqual(['wolf']);
  // Removed while it waits its turn, it must not be loaded later.
  mgr.safeRemoveEntity('gone');
  MessageManager.event(EventEnum.MAP_SEEN);
  timer.update(timer.currTimer + 16);
  expect(asked).toEqual(['wolf', 'near', 'far']);
  // Nothing covers the others on the way to a place of the same map.
  order('2', 8);
  come('neighbour', 8);
  expect(asked).toContain('neighbour');
});

test('without a walk grid the player may try again', async () => {
  order('2', 5);
  // Resolving without a value stands for a map whose walk grid could not be had.
  files.get('wood')!();
  await Promise.resolve();
  expect([completed.mock.calls.length, tips.showLoginTip.mock.calls.length]).toEqual([0, 1]);
  const retry = tips.showLoginTip.mock.calls[0][1];
  retry();
  await arrive('wood');
  expect(state()).toEqual(['2', 20, 5]);
  order('3', 7);
  // The button belongs to the wood, but by now the cave is on order. Pressing it late must not ask
  // for the wood again.
  retry();
  expect([...files.keys()]).toEqual(['cave']);
  // Nobody may be there to press.
  files.get('cave')!();
  await Promise.resolve();
  // The used resolver is thrown away, so arrive() below works only if the 5000 milliseconds have
  // brought a new request without a press.
  files.clear();
  tips.hideLoginTip.mockClear();
  timer.update(timer.currTimer + 5000);
  await arrive('cave');
  expect([state(), tips.hideLoginTip.mock.calls.length]).toEqual([['3', 30, 7], 1]);
});

test('the loading bar goes on when the connection was lost on the way to a new map', async () => {
  const told = vi.fn();
  const step = vi.fn();
  // The function also serves as its own listener object, so that off() can name exactly this
  // registration.
  MessageManager.on(EventEnum.LOAD_PROGRESS, told, told);
  MessageManager.on(EventEnum.LOADING_TIP, null, step);
  order('2', 5);
  logIn('2', 5);
  expect(step.mock.calls).toEqual([[4]]);
  // The third argument of the latest request is its progress callback. Calling it by hand with 0.5
  // shows that the request in force after the reconnect still feeds the loading bar.
  vi.mocked(MapLoader.loadMapConfig).mock.lastCall![2]!(0.5);
  expect(told).toHaveBeenCalledWith(0.5);
  MessageManager.off(EventEnum.LOAD_PROGRESS, told, told);
  await arrive('wood');
  expect(state()).toEqual(['2', 20, 5]);
});

test('after a reconnect the player is where the server says, among those who are there now', () => {
  logIn('1', 6);
  expect([state(), mgr.hasEntity('stranger')]).toEqual([['1', 10, 6], false]);
  // Only this one message goes out, and the stranger is gone: who is around has to be learned from
  // the server anew.
  expect(asked.mock.calls.map(([schema]) => schema.name)).toEqual(['CS3_InitEyeShot']);
});

test.each([
  ['after a reconnect', 'town', 'town', () => logIn('1', 6), GameEnum.AUTO_FIGHT],
  ['on the next layer of a tower', 'town', 'wood', () => order('2', 7), GameEnum.AUTO_FIGHT],
  ['not on another map', '', 'wood', () => order('2', 7), GameEnum.HAND_CONTROL],
])('a fight that runs by itself goes on %s', async (_when, tower, to, go, mode) => {
  const { autoPlay } = Global.model;
  // The last row of the table has an empty tower and so puts copyType back to 0 for the tests that
  // follow.
  for (const map of Object.values(scene.mapCfgClient))
    map.copyType = tower ? GameEnum.MAP_COPY_TYPE_RUNE_TOWER : 0;
  autoPlay.startAutoFight();
  const aim = (autoPlay.plan.aim = { targetID: 'wolf' } as never);
  go();
  // The reconnect stays on map 1 and asks for no files, so only the other two rows have something
  // to deliver.
  if (files.has(to)) await arrive(to);
  expect(stateAfter(700)).toBe(mode);
  expect(autoPlay.plan.aim).toBe(mode === GameEnum.AUTO_FIGHT ? aim : undefined);
  autoPlay.stopAll();
});

test('a mere defence does not become a hunt after a reconnect', () => {
  Global.model.autoPlay.defend();
  logIn('1', 6);
  expect(stateAfter(700)).toBe(GameEnum.HAND_CONTROL);
});

test('the fight of a map that has a count-down goes on at once after a reconnect', () => {
  scene.mapCfgClient[1].autoTime = 3000;
  Global.model.autoPlay.startAutoFight();
  logIn('1', 6);
  // The count-down of 3000 is far longer than the 700 that pass, so the fight must have gone on
  // without waiting for it.
  expect(stateAfter(700)).toBe(GameEnum.AUTO_FIGHT);
  scene.mapCfgClient[1].autoTime = 0;
  Global.model.autoPlay.stopAll();
});

test('who has been told to stop still stands after a reconnect, also where the map begins a fight', () => {
  const { autoPlay } = Global.model;
  // With 100 the map would begin a fight well within the 700 milliseconds below, so staying idle
  // shows that the stop was remembered.
  scene.mapCfgClient[1].autoTime = 100;
  autoPlay.startAutoFight();
  autoPlay.swap();
  logIn('1', 6);
  expect(stateAfter(700)).toBe(GameEnum.HAND_CONTROL);
  scene.mapCfgClient[1].autoTime = 0;
});

test.each([true, false])(
  'who was told to stop stays so on the next map, but not behind a dungeon (%s)',
  async (isOpen) => {
    const { autoPlay } = Global.model;
    // The flag is set on the map he leaves, not on the one he enters: with true the stop is kept,
    // with false it ends with the change.
    scene.mapCfgClient[1].autoMainTask = isOpen;
    autoPlay.halt();
    order('2', 7);
    await arrive('wood');
    expect(autoPlay.isOnHisOwn).toBe(isOpen);
    autoPlay.endStop();
  },
);

test('what nobody sees yet keeps no map waiting', async () => {
  const load = vi.fn();
  const pass = () => timer.update(timer.currTimer + 100);
  // The current map counts as seen first, so it is the order below that makes the others wait
  // again.
  MessageManager.event(EventEnum.MAP_SEEN);
  MessageManager.once(EventEnum.SWITCH_MAP, null, () => afterOthers(load));
  order('2', 7);
  pass();
  // The map is completed although the queued load has not run. It starts only after the next
  // MAP_SEEN and a further tick of the timer.
  await arrive('wood');
  pass();
  expect(load).not.toHaveBeenCalled();
  MessageManager.event(EventEnum.MAP_SEEN);
  pass();
  expect(load).toHaveBeenCalledOnce();
});
