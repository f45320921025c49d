import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { TbTeleport } from '../../../src/core/tables/TbTeleport';
import { testGrid } from '../../../src/world/map/testGrid';
import { maps } from '../../content/maps';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import * as tables from '../tables';
import { Ground } from './Ground';
import { Scene } from './Scene';
import { propertyInfo } from '../amounts';

const grid = testGrid(
  '....................',
  '....................',
  '.........#..........',
  '.........#..........',
  '.........#..........',
  '....................',
);

let scene: Scene;

function join(id: string, point: Place, mapId = '1001') {
  const told: [name: string, fields: Record<string, unknown>][] = [];
  const state = create(SC2_PlayerLoginSchema, {
    playerData: {
      commonData: {
        id,
        name: id,
        mapId,
        point,
        propertyInfo: propertyInfo({ [PropertyType.moveSpeed]: 250 }),
      },
    },
  });
  const player = {
    id,
    state,
    data: state.playerData!,
    common: state.playerData!.commonData!,
    game: { turn: { guard() {} } } as unknown as GameServer,
    send: (schema: DescMessage, fields: MessageInitShape<DescMessage> = {}) =>
      told.push([schema.name, fields as Record<string, unknown>]),
  } as unknown as Player;
  scene.enter(player);
  scene.show(player);
  return {
    player,
    /** What he was told of somebody since the last call. */
    heard: (who: string) =>
      told
        .splice(0)
        .filter(([, fields]) => JSON.stringify(fields).includes(`"${who}"`))
        .map(([name]) => name),
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(Ground, 'of').mockImplementation(() => new Ground(grid));
  vi.spyOn(tables, 'table').mockReturnValue({});
  scene = new Scene();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('players see each other come, walk, change and leave', () => {
  const first = join('first', { x: 1, y: 1 });
  const second = join('second', { x: 3, y: 1 });
  expect(second.heard('first')).toEqual(['SC4_BroadcastSprite']);
  vi.advanceTimersByTime(200);
  expect(first.heard('second')).toEqual(['SC4_BroadcastSprite']);

  scene.walk(second.player, '1001', [
    { x: 3, y: 1 },
    { x: 8, y: 1 },
  ]);
  scene.change(second.player, { [PropertyType.avatorBodyId]: 3 });
  expect(first.heard('second')).toEqual(['SC154_BroadcastMovePoint', 'SC353_UpdateAttribute']);
  // Ten tiles a second.
  vi.advanceTimersByTime(1000);
  expect(second.player.common.point).toMatchObject({ x: 8, y: 1 });

  scene.leave(second.player);
  vi.advanceTimersByTime(200);
  expect(first.heard('second')).toEqual(['SC173_NoticeMultipleToLeave']);
  scene.leave(first.player);
  expect(vi.getTimerCount()).toBe(0);
});

const start = { x: 7, y: 3 };
test.each<[string, Place[], boolean]>([
  ['around the wall', [start, { x: 7, y: 1 }, { x: 12, y: 1 }], true],
  ['past the corner of the wall', [start, { x: 9, y: 1 }], true],
  ['through the wall', [start, { x: 12, y: 3 }], false],
  ['into the wall', [start, { x: 9, y: 3 }], false],
  [
    'from the other end of the map',
    [
      { x: 19, y: 0 },
      { x: 18, y: 0 },
    ],
    false,
  ],
  ['off the map', [start, { x: 7, y: -9 }], false],
  ['nowhere', [start, { x: Number.NaN, y: 3 }], false],
])('a walk %s', (_where, piece, isAllowed) => {
  const walker = join('walker', start);
  walker.heard('');
  scene.walk(walker.player, '1001', piece);
  expect(walker.heard('walker')).toEqual(isAllowed ? [] : ['SC155_CorrectPosition']);
  vi.advanceTimersByTime(3000);
  expect(walker.player.common.point).toMatchObject(isAllowed ? piece.at(-1)! : start);
});

test('nobody is faster than his speed, however many pieces he sends', () => {
  const walker = join('walker', { x: 0, y: 0 });
  const there = [
    { x: 0, y: 0 },
    { x: 9, y: 0 },
  ];
  const back = there.toReversed();
  for (let i = 0; i < 20; i++) scene.walk(walker.player, '1001', i % 2 ? back : there);
  expect(walker.heard('walker')).toContain('SC155_CorrectPosition');
  vi.advanceTimersByTime(400);
  expect(walker.player.common.point!.x).toBeLessThanOrEqual(4);
});

test('a teleport takes who stands at it to its other end', () => {
  const [from, to] = maps;
  const gate = { id: '7', mapId: from.id, x: 2, y: 2, targetMapId: to.id, targetx: 15, targetY: 5 };
  vi.mocked(tables.table).mockReturnValue({ 7: Object.assign(new TbTeleport(), gate) });
  const far = join('far', { x: 18, y: 1 });
  const near = join('near', { x: 3, y: 1 });
  near.heard('');
  for (const { player } of [far, near]) scene.teleport(player, '7');
  expect([far.player.common.mapId, near.player.common.mapId]).toEqual([from.id, to.id]);
  expect(near.player.common.point).toMatchObject({ x: 15, y: 5 });
  expect(near.heard(to.id)).toEqual(['SC158_SwitchMap']);
  // Late pieces of the walk on the map before change nothing.
  scene.walk(near.player, from.id, [{ x: 3, y: 1 }]);
  expect(near.heard('')).toEqual([]);
});
