/*
 * Plays walks, jumps, corrections, teleports and trigger areas on a small map, with the movement
 * systems at work and the server faked. Messages to the server end in a spy, and its answers are
 * handed in by tell. Map data, spies and clock are made once for the whole file, while entities,
 * systems and player are new before each test. A test puts somebody on a tile, asks for a walk,
 * lets simulated frames pass with run, and then compares tile, state and the messages sent.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import {
  CS163_SwitchMapSchema,
  CS166_PointJumpSchema,
  PlayerDataSchema,
  SC154_BroadcastMovePointSchema,
  SC155_CorrectPositionSchema,
  SC166_BroadcastPointJumpSchema,
} from '#proto/common';
import { PropertyType } from '#proto/property';
import { TIP_ESCORTING } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { serveFiles } from '../../kv3d/testing/memoryFiles';
import { ClientSocket } from '../../net/ClientSocket';
import { fakeServer } from '../../net/testMessages';
import { startAuto } from '../auto/startAuto';
import { PkRelations } from '../combat/targets/PKRelationManager';
import { SelectSpriteMouseManager } from '../combat/targets/SelectSpriteMouseManager';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import type { TriggerFile } from '../map/TriggerFile';
import { PointUtils } from '../nav/PointUtils';
import { JumpModel } from '../path/JumpModel';
import { JumpProxy } from '../path/JumpProxy';
import { MapCfgClientVo } from '../scene/MapCfgClientVo';
import { SceneModel } from '../scene/SceneModel';
import { SystemMgr } from '../SystemMgr';
import { bystanders } from '../testBystanders';
import { GameView3d } from '../view/GameView3d';
import { ComponentConst } from './ComponentConst';
import { ScenePlayerData } from './data/ScenePlayerData';
import { EntityMgr } from './EntityMgr';
import { EntityState } from './EntityState';
import { EntityType } from './EntityType';
import { EntityUtils } from './EntityUtils';
import { EnumMotion } from './EnumMotion';
import type { GameEntity } from './GameEntity';
import { PosMoveProxy } from './PosMoveProxy';

await testStage();
const tell = fakeServer();
startAuto();
void PosMoveProxy.instance;
// No file can be had here, so the console is silenced below.
serveFiles({});
vi.spyOn(console, 'warn').mockReturnValue();
vi.spyOn(console, 'error').mockReturnValue();
/**
 * Nothing leaves for a server; the tests count the calls by their schema.
 */
const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
const arrived = vi.fn();
// This listener stays for the whole file, which is why its count is cleared before each test.
MessageManager.on(EventEnum.MAIN_CHAR_ARRIVE, null, arrived);

const jump = (from: number[], to: number[]) => ({
  mapId: 'm',
  startPosArr: from,
  endPosArr: to,
  jumpStr: 'jump_start,100;jump,400;jump_end',
});
const scene = SceneModel.instace;
Object.defineProperties(scene, {
  mapCfgClient: { value: { m: new MapCfgClientVo(), n: new MapCfgClientVo() } },
  // Along row 2 from area to area; the one of row 6 lands on the start of the last.
  mapCfgPointArray: {
    value: [jump([7, 2], [12, 2]), jump([17, 2], [22, 2]), jump([2, 6], [17, 6]), jump([17, 6], [27, 6])],
  },
});
/**
 * Nine equal rows of 30 columns. The # columns 9 and 19 part the three areas, so the way from one
 * to the next is a jump, such as from column 7 to 12.
 */
const grid = testGrid(...Array.from({ length: 9 }, () => '111111111#222222222#3333333333'));
// Trigger area 3 is the last three columns.
grid.clientAreas.forEach((_, at) => (grid.clientAreas[at] = at % grid.columns > 26 ? 3 : 0));
/**
 * No test creates an entity called absent: the door must still move after a command whose target
 * can't be found.
 */
const trigger: TriggerFile = {
  area: {
    3: {
      enter: [
        { type: 'EFFECT', target: 'absent', data: 'ef/fog' },
        { type: 'SOUND', target: 'door', data: 'bell,1' },
        { type: 'MOTION', target: 'door', data: 'open,1;opened,0' },
        { type: 'LOG', data: '' },
      ],
      exit: [{ type: 'MOTION', target: 'door', data: 'shut,1' }],
    },
  },
};
const world = new GameView3d();
const base = { [PropertyType.moveSpeed]: 250 };
const record = (id: string) => Object.assign(create(PlayerDataSchema, { commonData: { id } }), { base });

let mgr: EntityMgr;
let systems: SystemMgr;
let player: GameEntity;
/**
 * It is not set back between tests, so the systems see a time that only grows.
 */
let time = 1000;

beforeEach(() => {
  mgr = new EntityMgr();
  systems = new SystemMgr();
  giveModels({
    ...bystanders,
    scene,
    world,
    systems,
    entityMgr: mgr,
    selection: SelectSpriteMouseManager.instance,
    pkRelation: new PkRelations(),
    jumps: JumpModel.instance,
    jumpProxy: JumpProxy.instance,
    settings: { isOn: () => false },
    user: { id: 'me', data: record('me'), isCanMove: true, getGameSetVo: () => undefined },
    tabBase: { tbTeleportData: {} },
  });
  // The last test leaves another map's id behind, and the jumps created below are those of this
  // map.
  MapModel.instance.mapID = 'm';
  MapModel.instance.build({ config: new MapEditorConfig(grid), miniMap: '', trigger });
  PointUtils.ground = MapModel.instance;
  JumpModel.instance.createJump('m');
  systems.ready = Global.isSocketConnect = true;
  player = new EntityUtils().createMainChar();
  // Cleared last, so that whatever the setup itself sends or reports is not counted.
  sent.mockClear();
  arrived.mockClear();
});

/**
 * Simulated time in frames of 20 ms: run(540) makes 27 of them without any real waiting.
 */
function run(ms: number) {
  for (let passed = 0; passed < ms; passed += 20) systems.run((time += 20));
}
function put({ positionComponent: position }: GameEntity, x: number, y: number) {
  position.tile_x = x;
  position.tile_y = y;
}
const walk = (x: number, y: number) => systems.findPathSystem.currMapFindPath(null, { x, y });
/**
 * The default is read at each call, so it is the player of the current test.
 */
const state = (entity = player) => [
  entity.positionComponent.tile_x,
  entity.positionComponent.tile_y,
  entity.getComponent(ComponentConst.FSM)!.fsm.currStateName,
];
const jumped = () => sent.mock.calls.filter(([schema]) => schema === CS166_PointJumpSchema).length;

/** The player is half way through the first jump of row 2. */
function takeOff() {
  put(player, 5, 2);
  walk(7, 2);
  run(540);
  // The tests that build on this need him in the air, so it fails here if the timing no longer
  // fits.
  expect([player.isJumping, player.renderComponent.char.py > 0]).toEqual([true, true]);
}

// Each row holds start, goal, the tile where he ends, the jumps sent and the arrivals reported. A
// goal at 6,1 touches the jump point 7,2, so he is carried on to 12,2; from 5,2 he is not. However
// many jumps a walk has, it arrives once.
test.each([
  ['over two jumps', [5, 1], [25, 3], [25, 3], 2, 1],
  ['that begins on a jump point', [7, 2], [14, 2], [14, 2], 1, 1],
  ['to where a jump lands', [5, 2], [12, 2], [12, 2], 1, 1],
  ['that ends next to a jump point', [3, 2], [6, 1], [12, 2], 1, 1],
  ['that ends two tiles from one', [3, 2], [5, 2], [5, 2], 0, 1],
  ['over a jump that lands on the next', [4, 7], [29, 7], [29, 7], 2, 1],
])('a walk %s', (_name, from, to, end, jumps, arrivals) => {
  put(player, from[0], from[1]);
  walk(to[0], to[1]);
  run(4000);
  expect([state(), jumped(), arrived.mock.calls.length]).toEqual([
    [...end, EntityState.IDLE],
    jumps,
    arrivals,
  ]);
});

test('a flight goes on when its state is ended, and a walk that was asked for in the air begins on the ground', () => {
  takeOff();
  systems.findPathSystem.stopEntityMove(player);
  // He is still over the gap: the new way can only begin at 12,2, where he lands.
  systems.findPathSystem.crossMapFindPath(null, 'm', { x: 14, y: 4 });
  run(1500);
  expect([state(), player.renderComponent.char.py]).toEqual([[14, 4, EntityState.IDLE], 0]);
});

test('pet and elf land beside him, not in him', () => {
  const [pet, elf] = [mgr.createEntity('pet'), mgr.createEntity('elf')];
  [mgr.mainPetKey, mgr.mainElvesKey] = [pet.key, elf.key];
  takeOff();
  run(1500);
  // Joined into text, because a Set would take two arrays with the same numbers for different
  // ones.
  const tiles = [player, pet, elf].map((one) => state(one).slice(0, 2).join());
  expect([tiles[0], new Set(tiles).size]).toEqual(['12,2', 3]);
});

test('who dies in the air lies where he lands', () => {
  takeOff();
  player.dataInfo!.death = true;
  const motion = player.getComponent(ComponentConst.MOTION, true);
  // With no model loaded there is no death animation, so the answer is given here, before he
  // lands.
  vi.spyOn(motion, 'hasAnimation').mockReturnValue(true);
  run(1500);
  expect([state(), motion.currMotion]).toEqual([[12, 2, EntityState.DIE], EnumMotion.DEATH]);
});

test('a correction ends a flight', () => {
  player.headComponent.setName('剑客');
  takeOff();
  tell(SC155_CorrectPositionSchema, { id: 'me', mapId: 'm', point: { x: 3, y: 3 } });
  // Long enough for the flight to have ended at 12,2, had the correction not stopped it.
  run(1000);
  expect([state(), player.isJumping, player.headComponent.showEffect]).toEqual([
    [3, 3, EntityState.IDLE],
    false,
    true,
  ]);
});

test('who is put back out of a jump of his route, or from a teleport, goes there once more', () => {
  const putBack = (x: number, y: number) =>
    tell(SC155_CorrectPositionSchema, { id: 'me', mapId: 'm', point: { x, y } });
  put(player, 5, 2);
  walk(14, 2);
  run(540);
  putBack(3, 3);
  run(4000);
  // The second message is the proof that he took the jump anew after he was put back to 3,3.
  expect([state(), jumped()]).toEqual([[14, 2, EntityState.IDLE], 2]);

  const gate = { id: 'gate', mapId: 'm', x: 5, y: 5, targetMapId: 'n', targetx: 1, targetY: 1 };
  Object.defineProperty(scene, 'teleportMap', { value: { m: [gate] } });
  Object.assign(Global.model.tabBase, {
    tbMapPublicData: { m: { functionNum: '0' }, n: { functionNum: '0' } },
  });
  const asked = () => sent.mock.calls.filter(([schema]) => schema === CS163_SwitchMapSchema).length;
  // Who stands in it already makes no step.
  put(player, 5, 5);
  systems.findPathSystem.crossMapFindPath(null, 'n', { x: 3, y: 3 });
  // Arrivals are not cleared within the test: the count is still 1 after the walk above, and
  // reaching the gate adds none.
  expect([asked(), arrived.mock.calls.length]).toEqual([1, 1]);
  putBack(1, 5);
  run(2000);
  // Four tiles bring him back into the gate, and he asks a second time.
  expect([state().slice(0, 2), asked()]).toEqual([[5, 5], 2]);
  // The server may also be ahead of him, and put him to where his path ends.
  putBack(1, 5);
  // Five frames, so that he is still on his way when the server puts him into the gate.
  run(100);
  putBack(5, 5);
  expect([asked(), arrived.mock.calls.length]).toEqual([3, 1]);

  // Who leads a cart doesn't leave it by a gate.
  mgr.mainBiaoCheKey = mgr.createEntity('cart').key;
  const showTip = vi.fn();
  giveModels({ tips: { showTip } });
  put(player, 1, 5);
  systems.findPathSystem.crossMapFindPath(null, 'n', { x: 3, y: 3 });
  run(2000);
  // He stops in the gate: the count of requests stays at 3, and the tip comes once.
  expect([state(), asked(), showTip.mock.calls]).toEqual([[5, 5, EntityState.IDLE], 3, [[TIP_ESCORTING]]]);
});

test('a landing that the map does not know starts no jump', () => {
  put(player, 3, 3);
  // No jump starts at 3,3, so the state falls back at once, without a single frame.
  player.getComponent(ComponentConst.FSM)!.switchState(EntityState.JUMP);
  expect(state()).toEqual([3, 3, EntityState.IDLE]);
});

test('another player jumps as the server says, and takes up the walk that was told while he flew', () => {
  const other = mgr.createEntity('other');
  other.entityType = EntityType.PLAYER;
  other.infoComponent.data = new ScenePlayerData(record('other'));
  other.positionComponent.needCheckView = false;
  put(other, 7, 2);
  const leap = { result: ResultTypeEnum.SUCCESS, id: 'other', point: { x: 12, y: 2 } };
  tell(SC166_BroadcastPointJumpSchema, leap);
  // He is still flying when the next message tells him to walk on from his landing.
  run(400);
  tell(SC154_BroadcastMovePointSchema, { id: 'other', point: [leap.point, { x: 12, y: 5 }] });
  run(1000);
  // The client asks for the player's own jumps only, hence 0 messages for this one.
  expect([state(other), jumped()]).toEqual([[12, 5, EntityState.IDLE], 0]);
});

test("an area runs its commands on the way in and out, reports once, and is not left in another map's file", () => {
  const report = vi.spyOn(Global, 'dot_post').mockReturnValue();
  const door = mgr.createEntity('door').getComponent(ComponentConst.MOTION, true);
  put(player, 24, 1);
  // Area 3 begins at column 27, so he walks in, out and in again.
  const seen = [28, 24, 28].map((x) => {
    walk(x, 1);
    run(600);
    return [door.currMotion, ...door.actionQueues];
  });
  // Of "open,1;opened,0" the first motion plays at once and the second waits in the queue as a
  // name and a number. "shut,1" leaves nothing waiting.
  expect(seen).toEqual([['open', ['opened', 0]], ['shut'], ['open', ['opened', 0]]]);
  // Once, though he has entered twice.
  expect(report).toHaveBeenCalledOnce();

  // An area of the same number begins on another map.
  MapModel.instance.mapID = 'n';
  // Shut by hand, so that only the commands for entering can open it again.
  door.playAnimation('shut');
  systems.areaTriggerSystem.checkClientChangeTriggerArea(player);
  expect(door.currMotion).toBe('open');
  MapModel.instance.mapID = 'm';
  put(player, 2, 1);
  systems.areaTriggerSystem.checkClientChangeTriggerArea(player);
  // He entered on the other map, so leaving doesn't run this map's exit command, which would shut
  // the door.
  expect(door.currMotion).toBe('open');
});
