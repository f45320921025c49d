/*
 * Turns a map's layout into what the painter needs, in two passes. The first lists the names of
 * the pictures to be made; the second takes the finished library and looks them up while it places
 * things and lights. Both work out the things anew from the layout, so thingsOf must give the same
 * things each time, or the second pass throws on a missing picture.
 */
import { Layers } from '../ground/Layers';
import { thingsOf } from '../ground/sow';
import { Terrain } from '../ground/Terrain';
import type { FaceName, Light, Scenery, Thing } from '../layout/MapLayout';
import type { Sprite } from '../mesh/Sprite';
import { thingKey } from '../props/key';
import { kinds } from '../props/kinds';
import { type Mood, moods } from './Mood';
import type { Grounds } from './paintGround';
import type { Standing } from './paintThings';

/** A map ready to be painted. */
export interface Stage {
  layout: Scenery;
  terrain: Terrain;
  layers: Layers;
  grounds: Grounds;
  /** From the back to the front. */
  things: Standing[];
  /**
   * The plane is the ground's height at the light; the light's own z counts from there.
   */
  lights: (Light & { plane: number })[];
  mood: Mood;
}

/**
 * Both passes use this list, so a library needs all four faces for every map.
 */
const FACES: FaceName[] = ['cliff', 'wall', 'bank', 'cavewall'];

/** The names of all pictures that a map is made of. */
export function picturesOf(layout: Scenery): string[] {
  const things = thingsOf(layout, new Terrain(layout), new Layers(layout));
  const names = [
    ...layout.layers.map((layer) => `cover:${layer.cover}`),
    ...FACES.map((face) => `face:${face}`),
    ...things.map(thingKey),
  ];
  // Many things share a key, and each picture is wanted once.
  return [...new Set(names)];
}

export function prepareStage(layout: Scenery, library: ReadonlyMap<string, Sprite>): Stage {
  const terrain = new Terrain(layout);
  const layers = new Layers(layout);
  const picture = (name: string) => {
    const sprite = library.get(name);
    if (!sprite) throw new Error(`No picture of ${name} was made`);
    return sprite;
  };
  const things = thingsOf(layout, terrain, layers);
  const standing = things.map((thing) => ({
    sprite: picture(thingKey(thing)),
    x: thing.x,
    y: thing.y,
    z: thing.z ?? terrain.height(thing.x, thing.y),
  }));
  // A smaller y is farther back. The sort is stable, so things on the same y keep their order.
  standing.sort((a, b) => a.y - b.y);
  // The resource must be a key of moods; the index type doesn't check it.
  const mood = moods[layout.resource];
  // Lamp power is scaled by the mood here, so later steps must not do it again: power 2 at lamps
  // 0.5 becomes 1.
  return {
    layout,
    terrain,
    layers,
    grounds: {
      layers: layers.names.map((name) => picture(`cover:${name}`)),
      faces: Object.fromEntries(FACES.map((face) => [face, picture(`face:${face}`)])),
    },
    things: standing,
    lights: [...layout.lights, ...things.flatMap(ownLight)].map((light) => ({
      ...light,
      color: mood.lampColor ?? light.color,
      power: light.power * mood.lamps,
      plane: terrain.height(...light.at, false),
    })),
    mood,
  };
}

/** The light of a lamp, a fire or a glowing plant. */
function ownLight(thing: Thing): Light[] {
  const kind = kinds[thing.kind];
  if (!kind.light) return [];
  const [z, reach, power, ...colors] = kind.light;
  // Variants beyond the list of colours start over: variant 5 of 3 colours takes index 2.
  const variant = thing.variant ?? 0;
  return [
    {
      at: [thing.x, thing.y + 6],
      z,
      reach,
      power,
      color: colors[variant % colors.length],
    },
  ];
}
