/*
 * These tests play jump points through a test realm: a hero is set on a tile of the first map in
 * the content that has jumps, sends a request, and the answers to it are checked. A jump from
 * beside its start must land the hero on the other side and leave him able to walk on, while a
 * jump from elsewhere must put him back. The last test leaves jumps aside and asks to enter maps
 * by their ids.
 */
import { expect, test } from 'vitest';
import {
  CS3_InitEyeShotSchema,
  CS154_PlayerMoveSchema,
  CS160_InCopyMapSchema,
  CS166_PointJumpSchema,
  SC155_CorrectPositionSchema,
  SC158_SwitchMapSchema,
  SC166_BroadcastPointJumpSchema,
} from '#proto/common';
import type { Place } from '../../../src/core/helpers/tiles';
import { maps } from '../../content/maps';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { testRealm } from '../testRealm';

const { id: mapId, jumps, spawn } = maps.find((map) => map.jumps)!;
/**
 * The tests need at least three jumps on the map, since the first and the third are taken and the
 * second is skipped.
 */
const [up, , over] = jumps!.map(({ from, to }) => ({ from: tileOf(from), to: tileOf(to) }));
const realm = testRealm();

/**
 * Goes through the real map switch and the client's first request there before it sets the exact
 * tile, so the later asks come from a hero who is fully on the map.
 */
function standAt(tile: Place) {
  const hero = realm.play();
  const scene = sceneOf(hero.player);
  scene.switchMap(hero.player, mapId, tile);
  hero.ask(CS3_InitEyeShotSchema);
  // Not beside those who came before.
  scene.travellerOf(hero.player)!.stand(tile);
  return hero;
}

test('who jumps is on the other side, and walks on from there', () => {
  // One tile left of the jump's start and one below it: a neighbouring tile is near enough.
  const hero = standAt({ x: up.from.x - 1, y: up.from.y + 1 });
  expect(
    hero.ask(CS166_PointJumpSchema, { mapId, point: up.from }).last(SC166_BroadcastPointJumpSchema),
  ).toMatchObject({ result: 1, point: up.to });
  // The path starts on the landing tile. If the server still had him on the near side, this step
  // would bring a correction.
  const point = [up.to, { x: up.to.x + 1, y: up.to.y }];
  expect(
    hero.ask(CS154_PlayerMoveSchema, { mapId, point }).last(SC155_CorrectPositionSchema),
  ).toBeUndefined();
});

test.each([
  ['from afar', tileOf(spawn), up.from],
  ['where no jump point is', up.to, up.to],
])('who jumps %s is put back', (_name, tile, point) => {
  // The correction must carry the tile he stood on, not the point he asked for.
  const answers = standAt(tile).ask(CS166_PointJumpSchema, { mapId, point });
  expect(answers.last(SC166_BroadcastPointJumpSchema)).toBeUndefined();
  expect(answers.last(SC155_CorrectPositionSchema)?.point).toMatchObject(tile);
});

test('nobody walks over the stream, however narrow it is', () => {
  const { x, y } = over.from;
  // With the jump's start at x, he stands at x + 11 and asks for a path by x + 1 to x.
  const hero = standAt({ x: x + 11, y });
  const point = [{ x: x + 1, y }, over.from];
  expect(hero.ask(CS154_PlayerMoveSchema, { mapId, point }).last(SC155_CorrectPositionSchema)).toBeDefined();
});

test('only a map with a countdown is entered for the asking, and only once', () => {
  const hero = realm.play();
  const enter = (id: string) =>
    hero.ask(CS160_InCopyMapSchema, { mapId: id }).last(SC158_SwitchMapSchema)?.mapId;
  // The same hero asks four times in this order. The second 1003 gives undefined because it brings
  // no switch in its own answers.
  expect(['1002', 'nowhere', '1003', '1003'].map(enter)).toEqual([undefined, undefined, '1003', undefined]);
});
