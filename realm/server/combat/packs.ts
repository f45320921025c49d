import type { Place } from '../../../src/core/helpers/tiles';
import { Scene_data } from '../../../src/kv3d/base/Scene_data';
import { roomBefore } from '../../../src/world/combat/targets/bodies';
import { groundDistance, middleOf, tileAt, towards } from '../scene/places';
import type { Fighter } from './Fighter';
import { Monster } from './Monster';

/** Map pixels over the ground that fighters leave each other. */
const ELBOW_ROOM = 40;
/** Map pixels to each side: of a foe, behind whom a monster would not be seen, and of a monster, which would hide him. */
const BACK = 25;
const FRONT = 48;
/** Of its room, what a foe may leave it before it makes more. */
const CROWDED = 0.9;
/** Degrees by which it goes round the foe to find room. */
const ASIDE = [0, 15, -15, 30, -30, 45, -45, 60, -60, 90, -90, 135, -135, 180];

/** The tile at a distance from its foe where a monster stands best: on its own side, but not in another's place. */
export function placeAround(monster: Monster, foe: Fighter, distance: number): Place {
  const { sprite } = foe;
  // On the very same spot no side is its own: it goes to the front.
  const side = groundDistance(sprite, monster) ? monster : { x: sprite.x, y: sprite.y + 1 };
  const start = towards(sprite, side, distance);
  const placeAt = (degrees: number) =>
    monster.map.ground.furthest(sprite.tile, tileAt(turned(start, sprite, degrees)));
  const best =
    ASIDE.find((degrees) => hasRoom(monster, middleOf(placeAt(degrees)), foe)) ??
    // Rather in another's way than in the player's sight.
    ASIDE.find((degrees) => !hides(monster, middleOf(placeAt(degrees)), foe));
  return placeAt(best ?? 0);
}

/** Whether a monster that stands there and its foe are one behind the other, as the player sees them. */
export function hides(monster: Monster, place: Place, { sprite }: Fighter): boolean {
  const { template, isBoss } = monster;
  const front = FRONT * Math.max(template.monsterScale, 1);
  // A boss bends its head down to its foe, who would hide it.
  const back = isBoss ? front : Math.max(BACK, roomOf(monster) / 2);
  const width = place.y < sprite.y ? back : front;
  return Math.abs(place.x - sprite.x) < width;
}

/** Map pixels over the ground that it leaves its foe, whom the body of a boss would hide. */
export function roomOf({ template: { monsterScale }, isBoss, options }: Monster): number {
  return options.room ?? (isBoss ? roomBefore(monsterScale) : ELBOW_ROOM * Math.max(monsterScale, 1));
}

/** Whether somebody there has come so near that one of the two is hardly seen. */
export const isTooNear = (monster: Monster, place: Place, foe: Fighter) =>
  groundDistance(place, foe.sprite) < roomOf(monster) * CROWDED;

/** Whether a monster is seen there, and in nobody's way who has the same foe. */
export function hasRoom(monster: Monster, place: Place, foe: Fighter): boolean {
  if (hides(monster, place, foe) || groundDistance(place, foe.sprite) < roomOf(monster)) return false;
  for (const other of monster.map.sprites.values()) {
    if (!(other instanceof Monster) || other === monster || other.isDead || other.foe !== foe) continue;
    const goal = other.path.at(-1);
    if (groundDistance(goal ? middleOf(goal) : other, place) < ELBOW_ROOM) return false;
  }
  return true;
}

/** A place carried round another over the ground, which is seen from above at an angle. */
function turned({ x, y }: Place, centre: Place, degrees: number): Place {
  const angle = (degrees * Math.PI) / 180;
  const [dx, dy] = [x - centre.x, (y - centre.y) * Scene_data.SCALE_Z];
  return {
    x: centre.x + dx * Math.cos(angle) - dy * Math.sin(angle),
    y: centre.y + (dx * Math.sin(angle) + dy * Math.cos(angle)) / Scene_data.SCALE_Z,
  };
}
