/*
 * Checks walks on a single map and between maps, on small grids drawn as text, where a digit names
 * a path area and # is a wall. Each test calls enter to install the models, build the grid and
 * load the jumps, then usually gives an order through the shared paths object. What it reads back
 * is player.path, the tiles of the walk on foot, and move.autoMapPath, the stops still to come.
 * Nobody moves by himself here: a test places the player and runs the callbacks of skills and
 * jumps by hand.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CS166_PointJumpSchema } from '#proto/common';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { EntityState } from '../entity/EntityState';
import type { GameEntity } from '../entity/GameEntity';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { MapCfgPointVo } from '../scene/MapCfgClientVo';
import { TestEntity, testEntityMgr } from '../testEntities';
import { findJumps } from './findJumps';
import { FindPathSystem } from './FindPathSystem';
import { JumpModel } from './JumpModel';
import { JumpProxy } from './JumpProxy';

const paths = new FindPathSystem();
/**
 * Registered once for all tests, so beforeEach has to clear its calls.
 */
const heard = vi.fn();
MessageManager.on(EventEnum.MAIN_CHAR_ARRIVE, null, heard);

let player: TestEntity;

/** Three islands and a pond of sand; jumps as "start>landing". */
function enter(jumps: string[] = [], ...lines: string[]) {
  const rows = jumps.map((jump) => {
    const [startPos, endPos] = jump.split('>');
    // jumpOf reads startPosArr and endPosArr, which are not set here, so a row has to be a real
    // MapCfgPointVo and not a plain object.
    return Object.assign(new MapCfgPointVo(), { mapId: 'm1', startPos, endPos });
  });
  // Leads from 1,1 on m1 to 7,8 on m2. The other teleports are copies that change only what
  // differs.
  const gate = { mapId: 'm1', x: 1, y: 1, targetMapId: 'm2', targetx: 7, targetY: 8 };
  giveModels({
    autoPlay: { myState: GameEnum.HAND_CONTROL },
    autoFight: {},
    user: { isCanMove: true },
    scene: {
      mapCfgClient: { m1: { res: '' }, m2: { res: '' } },
      mapCfgPointArray: rows,
      teleportMap: {
        m1: [gate, { ...gate, targetMapId: 'dungeon' }],
        m2: [
          { ...gate, mapId: 'm2', targetMapId: 'm1' },
          { ...gate, mapId: 'm2', x: 5, targetMapId: 'm3' },
        ],
        dungeon: [{ ...gate, mapId: 'dungeon', targetMapId: 'm4' }],
      },
    },
    tabBase: {
      tbMapPublicData: {
        m1: { functionNum: '0' },
        m2: { functionNum: '7' },
        m3: { functionNum: '0' },
        m4: { functionNum: '0' },
        dungeon: { functionNum: '3' },
      },
    },
    systems: { ready: true },
    entityMgr: testEntityMgr(player),
  });
  const map = MapModel.instance;
  map.mapID = 'm1';
  const grid = lines.length ? lines : ['11#00#33', '11#00#33', '11#00#33', '11####33'];
  map.build({ config: new MapEditorConfig(testGrid(...grid)), miniMap: '', trigger: null });
  // Comes last: createJump filters the rows of the scene model and looks up the area of both ends
  // of a jump in the grid. Before the build those areas would not be the ones drawn above.
  JumpModel.instance.createJump('m1');
}

// The player must exist before enter, which hands him to the entity manager. A test that needs
// another player therefore replaces him before it calls enter.
beforeEach(() => {
  player = new TestEntity('me', true).at(0, 0);
  heard.mockClear();
});

test('walks around walls, and to the nearest free tile of a wall', () => {
  enter([], '.....', '.###.', '.....');
  // Where he was to go on from before is forgotten.
  player.move.autoMapPath = [['m1', 4, 2, 0]];
  // 2,1 is the middle of the wall. The expected end, 2,2, lies on its far side from 0,0, so the
  // path has to go round an end of the wall.
  paths.currMapFindPath(null, { x: 2, y: 1 });
  expect([player.path.at(-1), player.move.autoMapPath]).toEqual([{ x: 2, y: 2 }, []]);
  expect(heard).not.toHaveBeenCalled();
});

test('who is near enough has arrived', () => {
  enter();
  const onArrive = vi.fn();
  // It is 35 pixels away.
  paths.currMapFindPath(null, { x: 1, y: 1 }, 35, { onArrive });
  expect([onArrive.mock.calls.length, player.path]).toEqual([1, []]);
  expect(heard.mock.calls).toEqual([['me']]);
  paths.currMapFindPath(null, { x: 1, y: 1 }, 34, { onArrive });
  expect(player.path).not.toEqual([]);
});

test('who is a little too far away takes a step, and does not walk into whom he goes to', () => {
  enter([], '........');
  // 150 pixels, and half a tile less to the corner of that tile.
  paths.currMapFindPath(null, { x: 6, y: 0 }, 140);
  // A tile is 25 pixels wide, so from 1,0 there are 125 left, which is within 140.
  expect(player.path.at(-1)).toEqual({ x: 1, y: 0 });
});

test('where no way leads, the walk ends', () => {
  enter();
  const onStop = vi.fn();
  // He is already walking when the order comes, so the test also shows that the old path is
  // dropped and the state returns to idle.
  player.move.movePathArr = [{ x: 1, y: 0 }];
  player.state = EntityState.MOVE;
  paths.currMapFindPath(null, { x: 4, y: 1 }, 0, { onStop });
  expect([onStop.mock.calls.length, player.path, player.state]).toEqual([1, [], EntityState.IDLE]);
});

test('islands are reached over jump points, which the rest of the way waits for', () => {
  enter(['1,2>3,2', '4,0>6,0']);
  paths.currMapFindPath(null, { x: 7, y: 3 }, 60);
  expect(player.path).toEqual([{ x: 1, y: 2 }]);
  // The start of the first jump, 1,2, is what he walks to now and is no longer listed. Only the
  // goal carries the 60 pixels; the stops before it must be met exactly.
  expect(player.move.autoMapPath).toEqual([
    ['m1', 3, 2, 0],
    ['m1', 4, 0, 0],
    ['m1', 6, 0, 0],
    ['m1', 7, 3, 60],
  ]);
});

test.each([
  ['from open ground', [0, 1], [7, 3], '3,1 5,2 7,3'],
  ['from beside the jump', [3, 3], [7, 3], '3,1 5,2 7,3'],
  ['from the start of the jump', [3, 1], [7, 3], '3,1 5,2 7,3'],
  ['from the start of another', [1, 3], [7, 3], '3,1 5,2 7,3'],
  ['from where a jump has landed', [5, 2], [12, 1], '8,0 10,3 12,1'],
  ['over two jumps', [2, 0], [12, 1], '3,1 5,2 8,0 10,3 12,1'],
  ['within one island', [0, 1], [2, 3], undefined],
  ['to where no jump leads', [5, 2], [0, 1], undefined],
])('the way over jumps %s', (_from, [x, y], [toX, toY], way) => {
  const warned = vi.spyOn(console, 'warn');
  // Columns 0–3, 5–8, 10–13 and 15–16 are islands. The third jump leads to the last one, from
  // which nothing goes on, so it only serves as a start that the route must not use. From 1,3 the
  // route would begin with that tile, but its jump lands on 15,0 and not on the next stop 3,1, so
  // findJumps drops it.
  enter(['3,1>5,2', '8,0>10,3', '1,3>15,0'], ...Array.from({ length: 4 }, () => '1111#0000#3333#44'));
  const stops = findJumps({ x, y }, { x: toX, y: toY });
  expect(stops?.map(([, column, row]) => `${column},${row}`).join(' ')).toBe(way);
  expect(warned).not.toHaveBeenCalled();
});

test('who comes to the start of a jump jumps, also from the tile beside it', () => {
  enter(['0,2>3,0']);
  const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  const jumpsAt = (x: number, y: number, hasNear?: boolean) =>
    JumpProxy.instance.checkCharJumpPoint(player.at(x, y) as unknown as GameEntity, hasNear);
  // From 1,3 the search covers columns 0–2 and rows 2–4 and finds 0,2; from 0,0 it ends at row 1.
  expect([jumpsAt(0, 2, false), jumpsAt(1, 3), jumpsAt(1, 3, false), jumpsAt(0, 0)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  // The server is told the start of the jump, not the tile 1,3 that he stood on.
  expect(sent.mock.lastCall).toEqual([CS166_PointJumpSchema, { mapId: 'm1', point: { x: 0, y: 2 } }]);
});

test('of two jumps that start side by side a route takes the one that it planned', () => {
  enter(['0,2>3,0', '1,2>6,2'], '11#22#33', '11#22#33', '11#22#33');
  paths.currMapFindPath(null, { x: 7, y: 2 });
  // The planned stops must outlast this: the next one, 6,2, picks the jump. By position alone the
  // search would meet 0,2 first, as it begins at the lower column.
  player.at(1, 2).move.clearPath();
  const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  player.dataInfo.death = true;
  expect(JumpProxy.instance.checkCharJumpPoint(player as unknown as GameEntity)).toBe(false);
  player.dataInfo.death = false;
  expect([JumpProxy.instance.checkCharJumpPoint(player as unknown as GameEntity), player.state]).toEqual([
    true,
    EntityState.JUMP,
  ]);
  expect(sent.mock.lastCall).toEqual([CS166_PointJumpSchema, { mapId: 'm1', point: { x: 1, y: 2 } }]);
  // Also who stands on the other start walks to it.
  player = new TestEntity('me', true).at(0, 2);
  enter(['0,2>3,0', '1,0>6,2'], '11#22#33', '11#22#33', '11#22#33');
  paths.currMapFindPath(null, { x: 7, y: 2 });
  // His own tile starts a jump to 3,0, which the route doesn't take, so it is left out as first
  // stop.
  expect(player.path.at(-1)).toEqual({ x: 1, y: 0 });
});

test('to a place where a jump lands, he goes straight from where he has landed himself', () => {
  // From 3,0 the straight way to 31,0 costs 28. Over 30,0 and 44,0 it costs 27 + 10 + 1 + 1 = 39.
  // Were the goal charged double like other landing tiles, 56 would lose to that detour.
  enter(['1,1>3,0', '30,0>44,0', '44,0>31,0'], ...[1, 2].map(() => `11#${'0'.repeat(40)}#333`));
  paths.currMapFindPath(null, { x: 31, y: 0 });
  expect(player.move.autoMapPath).toEqual([
    ['m1', 3, 0, 0],
    ['m1', 31, 0, 0],
  ]);
});

test('an aim on an island without a way is replaced by a place before it', () => {
  enter();
  // Without jumps, reachablePlace steps back from the aim: 3,0 is on the other island, 2,0 is
  // wall, and 1,0 is the first tile of his own.
  const target = paths.currMapFindPathFixPos(null, { x: 4, y: 0 });
  expect([target, player.path.at(-1)]).toEqual([
    { x: 1, y: 0 },
    { x: 1, y: 0 },
  ]);
  giveModels({ user: { isCanMove: false } });
  expect(paths.currMapFindPathFixPos(null, { x: 1, y: 1 })).toBeUndefined();
});

test('a wall far away on another island means the ground beside it', () => {
  enter(['1,0>3,0'], `11#${'2'.repeat(110)}#`);
  // Stepping back 99 tiles from 113 would end at column 14, still on the far island, so this
  // answer can only come from the connection over the jump.
  expect(paths.currMapFindPathFixPos(null, { x: 113, y: 0 })).toEqual({ x: 112, y: 0 });
  expect(player.move.autoMapPath.at(-1)).toEqual(['m1', 112, 0, 0]);
});

test('a skill that goes on holds the walk back until its end', () => {
  const skill = { skillEndFun: null as (() => void) | null, canBreak: false };
  player = new TestEntity('me', true, skill).at(0, 0);
  enter();
  paths.currMapFindPath(null, { x: 1, y: 3 });
  expect(player.path).toEqual([]);
  skill.canBreak = true;
  // The test plays the part of the skill's end by calling the function that the held-back order
  // left there.
  skill.skillEndFun!();
  expect([player.path.at(-1), skill.skillEndFun]).toEqual([{ x: 1, y: 3 }, null]);
});

test('who stands where a blow is about to fall runs at once, whatever he casts, and is not led back at its end', () => {
  const skill = { skillEndFun: null, canBreak: false };
  player = new TestEntity('me', true, skill).at(0, 0);
  enter();
  paths.currMapFindPath(null, { x: 0, y: 2 });
  expect(skill.skillEndFun).not.toBeNull();
  const mark = { x: 0, y: 0, radius: 50, by: 'boar', since: 0, until: 3000, isLeftToHand: false };
  const near = vi.spyOn(MarkedGround.instance, 'near').mockReturnValue(mark);
  paths.currMapFindPath(null, { x: 1, y: 3 });
  // Undone before the expectations, so that a failing one can't leave the shared instance mocked.
  near.mockRestore();
  expect([player.path.at(-1), skill.skillEndFun]).toEqual([{ x: 1, y: 3 }, null]);
});

test('other maps are reached through the fewest teleports, after a jump that goes on', () => {
  enter();
  player.jump.isJumping = true;
  paths.crossMapFindPath(null, 'm3', { x: 9, y: 9 }, 30);
  expect(player.path).toEqual([]);
  player.jump.isJumping = false;
  // Stands in for the landing, which is when the waiting order is carried out.
  player.jump.jumpEndFunc.forEach((run) => run());
  expect(player.path).toEqual([{ x: 1, y: 1 }]);
  // Unlike the start of a jump, the teleport that he is walking to stays at the head of the list.
  expect(player.move.autoMapPath).toEqual([
    ['m1', 1, 1, 'm2'],
    ['m2', 5, 1, 'm3'],
    ['m3', 9, 9, 30],
  ]);
  // Without a tile the walk leads to where the last teleport does.
  paths.crossMapFindPath(null, 'm2');
  expect(player.move.autoMapPath.at(-1)).toEqual(['m2', 7, 8, 0]);
});

test('dungeons are no way between ordinary maps', () => {
  enter();
  // m4 can be reached only through the dungeon, whose kind 3 is barred while the player is on an
  // ordinary map. m3 has no teleports at all.
  expect([paths.search('m1', 'm1'), paths.search('m1', 'm4'), paths.search('m3', 'm1')]).toEqual([
    [],
    null,
    null,
  ]);
  // The map that the player stands on decides, not the one that the search starts from. m2 is of
  // kind 7, so the way through the dungeon opens.
  MapModel.instance.mapID = 'm2';
  expect(paths.search('m1', 'm4')).toHaveLength(2);
});

test('a click on sand means the jump that leads over it', () => {
  enter(['2,1>4,1'], '11#22', '1~~22', '1~#22');
  // The jump starts on the sand itself, at 2,1, and that start is the answer for another tile of
  // the same pond.
  expect(paths.mouseCkickSpecialArea({ x: 1, y: 2 })).toEqual({ x: 2, y: 1 });
  expect(paths.mouseCkickSpecialArea({ x: 0, y: 0 })).toBeUndefined();
});
