import type { Place } from '../../../src/core/helpers/tiles';
import { Scene_data } from '../../../src/kv3d/base/Scene_data';
import { roomBefore } from '../../../src/world/combat/targets/bodies';
import { groundDistance, middleOf, tileAt, towards } from '../scene/places';
import type { Sprite } from '../scene/Sprite';
import { reachOf } from './casts';
import type { Fighter } from './Fighter';
import { Monster } from './Monster';

/** Map pixels over the ground from a beast on four legs to its foe, whom its head would else reach into. */
const HEAD = 82;
/** Map pixels over the ground between two of the usual size who aren't in each other's way. */
const ENOUGH = 60;
/**
 * What a monster looks for, one after the other: the row, of which the first is within its reach, and the room to the
 * others. Rather in their way than in the player's sight.
 */
const CHOICES = [
  [0, 80],
  [0, ENOUGH],
  [1, ENOUGH],
  [2, ENOUGH],
  [0, 45],
  [1, 45],
  [2, 45],
  [0, 30],
  [1, 30],
  [2, 30],
  [0, 0],
] as const;
/** Map pixels by which each row stands further off. */
const ROW = 25;
/** Nobody further from the foe is in the way. */
const AROUND = 400;
/** Map pixels to each side: of a foe, behind whom a monster would not be seen, and of a monster, which would hide him. */
const BACK = 25;
const FRONT = 48;
/** Map pixels by which a beast rather stands further aside, and those that it walks for it: its head covers no feet. */
const ASIDE = { by: 12, way: 50 };
/** Of its room, what a foe may leave it before it makes more. */
const CROWDED = 0.9;
/** Map pixels that a boss rather walks than stands one higher than its foe. */
const DOWN = 2;
/** Milliseconds between two looks at those around it. */
const LOOK_ROUND = 1000;

/**
 * The tile about a distance from its foe where a monster stands best: near to where it is, but not in another's place.
 * From there it strikes, also over others who have left it no room within its reach.
 */
export function takePlace(monster: Monster, foe: Fighter, distance: number): Place {
  const { sprite } = foe;
  const { ground } = monster.map;
  const room = roomOf(monster);
  const reach = Math.max(reachOf(monster, monster.skills[0], foe), room);
  const least = Math.max(Math.min(distance, reach) - ROW, room);
  const others = neighboursOf(monster, foe);
  const rows: Place[][] = [];
  const find = ([row, elbowRoom]: readonly [number, number]) => {
    rows[row] ??= row
      ? tilesAround(monster, foe, reach + (row - 1) * ROW, reach + row * ROW)
      : tilesAround(monster, foe, least, Math.min(distance + ROW, reach));
    return rows[row].find(
      (tile) => isFree(middleOf(tile), others, elbowRoom) && ground.isWay([sprite.tile, tile]),
    );
  };
  let place: Place | undefined;
  for (const choice of CHOICES) if ((place = find(choice))) break;
  place ??= ground.furthest(sprite.tile, tileAt(towards(sprite, monster, distance)));
  monster.overreach = Math.max(groundDistance(middleOf(place), sprite) - reach, 0);
  return place;
}

/**
 * The tiles between two distances from its foe where both are seen, the nearest to the monster first. A boss rather comes
 * down beside him: above him its head would be behind its own bar of life.
 */
function tilesAround(monster: Monster, foe: Fighter, least: number, most: number): Place[] {
  const { x, y } = foe.sprite;
  const tiles: { x: number; y: number; way: number }[] = [];
  const height = most / Scene_data.SCALE_Z;
  const [from, to] = [tileAt({ x: x - most, y: y - height }), tileAt({ x: x + most, y: y + height })];
  for (let row = from.y; row <= to.y; row++) {
    for (let column = from.x; column <= to.x; column++) {
      const middle = middleOf({ x: column, y: row });
      const distance = groundDistance(middle, foe.sprite);
      if (distance < least || distance > most || hides(monster, middle, foe)) continue;
      const detour = monster.isBoss
        ? Math.max(foe.sprite.y - middle.y, 0) * DOWN
        : Number(hides(monster, middle, foe, ASIDE.by)) * ASIDE.way;
      tiles.push({ x: column, y: row, way: groundDistance(middle, monster) + detour });
    }
  }
  return tiles.sort((a, b) => a.way - b.way);
}

/** Whether a monster that stands there and its foe are one behind the other, as the player sees them. */
function hides(monster: Monster, place: Place, { sprite }: Fighter, more = 0): boolean {
  const { template, isBoss } = monster;
  const size = Math.max(template.monsterScale, 1);
  // A boss bends its head down to its foe, who would hide it.
  const width = isBoss || place.y >= sprite.y ? FRONT : BACK;
  return Math.abs(place.x - sprite.x) < width * size + more;
}

/** Map pixels over the ground that it leaves its foe, whom its body would hide. */
export const roomOf = ({ template, options }: Monster) =>
  options.room ?? Math.max(roomBefore(template.monsterScale), HEAD);

/** Whether somebody there has come so near that one of the two is hardly seen. */
export const isTooNear = (monster: Monster, place: Place, foe: Fighter) =>
  groundDistance(place, foe.sprite) < roomOf(monster) * CROWDED;

const isSeen = (monster: Monster, place: Place, foe: Fighter) =>
  !hides(monster, place, foe) && !isTooNear(monster, place, foe);

interface Neighbour extends Place {
  /** How large the two are beside two of the usual size. */
  bulk: number;
}

const girthOf = (one: Sprite) => (one instanceof Monster ? Math.max(one.template.monsterScale, 1) : 1);

/** All around its foe, whether they fight him, somebody else or nobody. */
function neighboursOf(monster: Monster, { sprite }: Fighter): Neighbour[] {
  const neighbours: Neighbour[] = [];
  for (const [one, { x, y }] of monster.others()) {
    if (one === sprite || groundDistance({ x, y }, sprite) > AROUND) continue;
    neighbours.push({ x, y, bulk: (girthOf(one) + girthOf(monster)) / 2 });
  }
  return neighbours;
}

const isFree = (place: Place, others: Neighbour[], room: number) =>
  others.every((other) => groundDistance(other, place) >= room * other.bulk);

/** Whether a monster is seen where it is, and in nobody's way. */
export const hasRoom = (monster: Monster, foe: Fighter) =>
  isSeen(monster, monster, foe) && isFree(monster, neighboursOf(monster, foe), ENOUGH);

/** Its foe a monster sees at once; round at the others it looks now and then, for they may be many. */
export function isContent(monster: Monster, foe: Fighter): boolean {
  const now = monster.map.game.now();
  if (now < monster.contentUntil) return isSeen(monster, monster, foe);
  monster.contentUntil = now + LOOK_ROUND;
  return hasRoom(monster, foe);
}
