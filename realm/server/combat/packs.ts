import type { Place } from '../../../src/core/helpers/tiles';
import { Scene_data } from '../../../src/kv3d/base/Scene_data';
import { roomBefore } from '../../../src/world/combat/targets/bodies';
import { groundDistance, middleOf, tileAt, towards } from '../scene/places';
import { reachOf } from './casts';
import type { Fighter } from './Fighter';
import { Monster } from './Monster';

/** Map pixels over the ground that those of a pack leave each other: at the least, a tile upwards; and where they can. */
const ELBOW_ROOM = 35;
const EASE = 50;
/** Map pixels by which some stand further off, where many have the same foe. */
const SECOND_ROW = 25;
/** Map pixels to each side: of a foe, behind whom a monster would not be seen, and of a monster, which would hide him. */
const BACK = 25;
const FRONT = 48;
/** Of its room, what a foe may leave it before it makes more. */
const CROWDED = 0.9;
/** Degrees by which it goes round the foe to find room. */
const ASIDE = Array.from({ length: 24 }, (_, i) => Math.ceil(i / 2) * (i % 2 ? 15 : -15));

/** The tile at a distance from its foe where a monster stands best: on its own side, but not in another's place. */
export function placeAround(monster: Monster, foe: Fighter, distance: number): Place {
  const { sprite } = foe;
  const { map, tile, skills } = monster;
  // On the very same spot no side is its own: it goes to the front.
  const side = groundDistance(sprite, monster) ? monster : { x: sprite.x, y: sprite.y + 1 };
  const row = (away: number) => {
    const start = towards(sprite, side, away);
    return ASIDE.map((degrees) => map.ground.furthest(sprite.tile, tileAt(turned(start, sprite, degrees))));
  };
  const reach = Math.max(distance, reachOf(monster, skills[0], foe));
  const distanceOf = (place: Place) => groundDistance(middleOf(place), sprite);
  const isGood = (place: Place) => distanceOf(place) <= reach && isSeen(monster, middleOf(place), foe);
  const first = row(distance);
  const places = [...first, ...row(distance + SECOND_ROW)].filter(isGood);
  const others = neighboursOf(monster, foe);
  return (
    places.find((place) => distanceOf(place) >= roomOf(monster) && isFree(middleOf(place), others, EASE)) ??
    places.find((place) => isFree(middleOf(place), others)) ??
    // Rather in another's way than in the player's sight; and it goes nowhere for nothing.
    [tile, ...places].find(isGood) ??
    first[0]
  );
}

/** Whether a monster that stands there and its foe are one behind the other, as the player sees them. */
function hides(monster: Monster, place: Place, { sprite }: Fighter): boolean {
  const { template, isBoss } = monster;
  const size = Math.max(template.monsterScale, 1);
  const front = FRONT * size;
  // A boss bends its head down to its foe, who would hide it.
  const back = (isBoss ? FRONT : BACK) * size;
  const width = place.y < sprite.y ? back : front;
  return Math.abs(place.x - sprite.x) < width;
}

/** Map pixels over the ground that it leaves its foe, whom its body would hide. */
export const roomOf = ({ template, options }: Monster) => options.room ?? roomBefore(template.monsterScale);

/** Whether somebody there has come so near that one of the two is hardly seen. */
export const isTooNear = (monster: Monster, place: Place, foe: Fighter) =>
  groundDistance(place, foe.sprite) < roomOf(monster) * CROWDED;

const isSeen = (monster: Monster, place: Place, foe: Fighter) =>
  !hides(monster, place, foe) && !isTooNear(monster, place, foe);

/** Where the others stand who have the same foe, or where they are going. */
function neighboursOf(monster: Monster, foe: Fighter): Place[] {
  const places: Place[] = [];
  for (const other of monster.map.sprites.values()) {
    if (!(other instanceof Monster) || other === monster || other.isDead || other.foe !== foe) continue;
    const goal = other.path.at(-1);
    places.push(goal ? middleOf(goal) : other);
  }
  return places;
}

const isFree = (place: Place, others: Place[], elbowRoom = ELBOW_ROOM) =>
  others.every((other) => groundDistance(other, place) >= elbowRoom);

/** Whether a monster is seen there, and in nobody's way who has the same foe. */
export const hasRoom = (monster: Monster, place: Place, foe: Fighter) =>
  isSeen(monster, place, foe) && isFree(place, neighboursOf(monster, foe));

/** A place carried round another over the ground, which is seen from above at an angle. */
function turned({ x, y }: Place, centre: Place, degrees: number): Place {
  const angle = (degrees * Math.PI) / 180;
  const [dx, dy] = [x - centre.x, (y - centre.y) * Scene_data.SCALE_Z];
  return {
    x: centre.x + dx * Math.cos(angle) - dy * Math.sin(angle),
    y: centre.y + (dx * Math.sin(angle) + dy * Math.cos(angle)) / Scene_data.SCALE_Z,
  };
}
