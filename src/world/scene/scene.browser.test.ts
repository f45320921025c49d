import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { PkModeEnum } from '#proto/base';
import { MonsterDataSchema, PlayerDataSchema } from '#proto/common';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MapCfgClientVo } from '../../core/tables/MapCfgClientVo';
import { NpcVo } from '../../core/tables/NpcVo';
import { TbTeleport } from '../../core/tables/TbTeleport';
import { giveModels } from '../../core/testModels';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { UIManager } from '../../ui/UIManager';
import { EntityType } from '../entity/EntityType';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { FindPathSystem } from '../path/FindPathSystem';
import { TestEntity, testEntityMgr } from '../testEntities';
import { GameMapLayer } from '../view/GameMapLayer';
import { GameView3d } from '../view/GameView3d';
import { CheckViewSystem } from './CheckViewSystem';
import { MouseService } from './MouseService';
import { SceneModel } from './SceneModel';

const stage = await testStage();
const press = pointer(stage);
const world = new GameView3d();
const scene = SceneModel.instace;
const npc = Object.assign(new NpcVo(), { id: 7, map: 'm1', pos: ['40', '2'], type: 1 });
Object.defineProperties(scene, {
  npcVos: { value: { 7: npc } },
  mapCfgClient: { value: { m1: { res: '' } } },
});
const gate = Object.assign(new TbTeleport(), { id: '3', mapId: 'm1', x: 10, y: 10 });
const player = new TestEntity('me', true);
const person = new TestEntity('Npc7').at(40, 2);
person.entityType = EntityType.NPC;
const assist = { myState: GameEnum.HAND_CONTROL as number, stopAll: vi.fn(), startAutoFight: vi.fn() };
const tips = { showTip: vi.fn() };
const entityUtils = { createNPC: vi.fn(), createTeleport: vi.fn() };
let mgr: ReturnType<typeof testEntityMgr>;

beforeEach(() => {
  mgr = testEntityMgr(player);
  assist.myState = GameEnum.HAND_CONTROL;
  giveModels({
    scene,
    world,
    assist,
    tips,
    entityUtils,
    entityMgr: mgr,
    systems: { ready: true, findPathSystem: new FindPathSystem() },
    tabBase: { tbTeleportData: { 3: gate }, tbMapPublicData: {} },
    user: { data: { attackMode: PkModeEnum.FAMILY, teamId: '', commonData: { familyId: 'f1' } } },
  });
  MapModel.instance.mapID = 'm1';
  const lines = Array.from({ length: 60 }, () => '.'.repeat(120));
  const config = new MapEditorConfig(testGrid(...lines));
  MapModel.instance.build({ config, miniMap: '', trigger: null });
  player.at(20, 20).move.movePathArr = [];
});

test('those who hit the player are told of until they leave him alone', () => {
  vi.spyOn(UIManager, 'show').mockReturnValue();
  const time = vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(1000);
  for (const id of ['a', 'b', 'c']) scene.setHurtMeID(id);
  expect(scene.hurtMeIDs).toEqual(['b', 'a', 'c']);
  time.mockReturnValue(5000);
  scene.setHurtMeID('a');
  time.mockReturnValue(6500);
  timer.update(timer.now() + 1000);
  expect(scene.hurtMeIDs).toEqual(['a']);
  time.mockRestore();
});

test('whom automatic fighting aims at', () => {
  const other = (fields: object, familyId = '') =>
    create(PlayerDataSchema, { ...fields, commonData: { familyId } });
  const monster = (group: string) => create(MonsterDataSchema, { commonData: { group } });
  const own = Global.model.user.data;
  const enemies = () =>
    [other({}), other({}, 'f1'), other({ teamId: 't' }, 'f2')].map((one) => scene.isMyEnemy(one));
  expect(enemies()).toEqual([true, false, true]);
  Object.assign(own, { attackMode: PkModeEnum.TEAM, teamId: 't' });
  expect(enemies()).toEqual([true, true, false]);
  own.attackMode = PkModeEnum.PEACE;
  expect(enemies()).toEqual([false, false, false]);
  expect([scene.isMyEnemy(monster('0')), scene.isMyEnemy(monster('red'))]).toEqual([true, false]);
});

test('what shows on the main screen depends on the map', () => {
  const on = (copyType: number) => {
    scene.currentMap = Object.assign(new MapCfgClientVo(), { copyType });
    return [scene.checkShow(), scene.checkShow([GameEnum.MAP_COPY_TYPE_TREASURE])];
  };
  expect(on(GameEnum.MAP_COPY_TYPE_NORMAL)).toEqual([true, true]);
  expect(on(GameEnum.MAP_COPY_TYPE_ARENA)).toEqual([false, false]);
  expect(on(GameEnum.MAP_COPY_TYPE_TREASURE)).toEqual([false, true]);
});

test('a teleport reaches two tiles', () => {
  expect([scene.isTeleport(12, 8), scene.isTeleport(13, 10)]).toEqual([gate, undefined]);
});

test('people of the map are there while the camera is near', () => {
  const checks = new CheckViewSystem();
  checks.setMap('m1');
  checks.checkLoadRes({ x: 1, y: 0, width: 3, height: 3 });
  expect([entityUtils.createNPC.mock.calls, entityUtils.createTeleport.mock.calls]).toEqual([[[npc]], []]);
  Object.assign(mgr, testEntityMgr(player, person));
  // Without a change nothing is looked at.
  checks.checkLoadRes({ x: 5, y: 0, width: 3, height: 3 });
  expect(mgr.hasEntity('Npc7')).toBe(true);
  checks.blockChange = true;
  checks.checkLoadRes({ x: 5, y: 0, width: 3, height: 3 });
  expect(mgr.hasEntity('Npc7')).toBe(false);
});

test('a tap walks; during automatic play it takes two, or a held press', () => {
  const ground = new GameMapLayer('', 3000, 1500, '');
  world.setMapScene(ground);
  MouseService.instance.initMapMouseEvent(ground);
  world.syncMap(512.5, 512.5);
  const [x, y] = [700, 400];
  const map = ground.globalToLocal(x, y);
  const goal = { x: Math.floor(map.x / 25), y: Math.floor(map.y / 25) };
  press.click({ x, y });
  expect(player.path.at(-1)).toEqual(goal);

  player.move.movePathArr = [];
  assist.myState = GameEnum.AUTO_MOVE;
  press.click({ x, y });
  expect([tips.showTip.mock.calls, player.path]).toEqual([[[736]], []]);
  press.click({ x, y });
  expect(player.path.at(-1)).toEqual(goal);

  player.move.movePathArr = [];
  timer.update(timer.now() + 1000);
  press.down({ x, y });
  timer.update(timer.now() + 250);
  expect([player.path.at(-1), scene.isRockerMoving]).toEqual([goal, true]);
  press.up({ x, y });
  expect(scene.isRockerMoving).toBe(false);
});
