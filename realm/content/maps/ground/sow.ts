/*
 * Turns a layout's placed things and scatter rules into one list of things. Placed things and
 * clearings are entered in a Taken first, and then the rules run in their order. For each rule,
 * sow walks a jittered grid and drops a spot at the first test it fails: share, shape, grouping,
 * cover, ways, roof, water, slope and room. A spot that passes is pushed to the shared list and,
 * if its kind has a foot, entered in Taken too, so earlier rules take ground from later ones.
 */
import type { Scenery, Scatter, Thing } from '../layout/MapLayout';
import { noise2 } from '../noise';
import { kinds } from '../props/kinds';
import { hash } from '../random';
import { FORESHORTEN } from '../view';
import { Field } from './Field';
import type { Layers } from './Layers';
import { DRY, type Terrain } from './Terrain';

/** Rows on the plan lie closer together than columns, as everything lies on the ground. */
const FLAT = 0.75;

/** Everything that stands on a map: what the layout places, and what its sowing rules add. */
export function thingsOf(layout: Scenery, terrain: Terrain, layers: Layers): Thing[] {
  const things = [...layout.things];
  const taken = new Taken();
  for (const thing of things) taken.add(thing);
  for (const clear of layout.clearings ?? []) taken.clear(clear);
  layout.scatter.forEach((rule, index) => sow(rule, index, layout, terrain, layers, taken, things));
  return things;
}

function sow(
  rule: Scatter,
  index: number,
  layout: Scenery,
  terrain: Terrain,
  layers: Layers,
  taken: Taken,
  things: Thing[],
) {
  const field = rule.shapes ? new Field(layout.width, layout.height, rule.shapes) : null;
  const ways = layout.ways && new Field(layout.width, layout.height, layout.ways);
  // Draws are hashed from column, row and seed, not taken from a running sequence, so a dropped
  // spot shifts no other. Rules lie 101 apart, which leaves room for the offsets 1 to 4 used
  // below.
  const seed = layout.seed + index * 101;
  const { gap } = rule;
  const columns = Math.ceil((layout.width + 400) / gap);
  // With the 200 subtracted below, the grid starts 200 pixels outside the map and runs about 700
  // past its lower edge, where tall things can still rise into the picture.
  const rows = Math.ceil((layout.height + 900) / (gap * FLAT));
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const chance = hash(column, row, seed);
      if (chance > (rule.share ?? 1)) continue;
      // The jitter takes up to 0.9 of a cell, so neighbours may come as close as a tenth of the
      // gap. Column 3 with a draw of 0.5 and a gap of 120 gives 3.45 * 120 - 200 = 214.
      const x = Math.round((column + hash(column, row, seed + 1) * 0.9) * gap - 200);
      const y = Math.round((row + hash(column, row, seed + 2) * 0.9) * gap * FLAT - 200);
      if (field && field.at(x, y) < 0) continue;
      // The draw for the share serves again: at 0 the noise has to reach 0.05, at 0.5 already
      // 0.25, so groups thin out towards their edges.
      if (rule.groups && noise2(x / rule.groups + seed, y / rule.groups) < 0.05 + chance * 0.4) continue;
      const kind = rule.kinds[Math.floor(hash(column, row, seed + 3) * rule.kinds.length)];
      const about = kinds[kind];
      if (rule.on && !rule.on.includes(layers.at(x, y))) continue;
      if (ways && about.crown && hangsOver(ways, x, y, about.crown)) continue;
      const z = terrain.height(x, y, false);
      if (z > (layout.roof ?? Infinity)) continue;
      const water = terrain.water(x, y, z);
      // A shore rule replaces both other water tests. Otherwise floating things need a depth of 8,
      // so ground at -95 under water at -90 is refused, and the rest need ground at least 2 above
      // any water.
      if (rule.shore) {
        const shore = terrain.shore(x, y);
        if (shore < rule.shore[0] || shore > rule.shore[1]) continue;
      } else if (rule.afloat ? water - z < 8 : water > DRY && water > z - 2) continue;
      if (rule.cliff && !atCliff(terrain, x, y, z, rule.cliff)) continue;
      if (!rule.afloat && !rule.cliff && !rule.shore && steep(terrain, x, y, z, rule.away ?? 20)) continue;
      // Rocks along a cliff may touch each other.
      const reach = about.foot ? (rule.cliff ? about.foot[0] * 0.3 : about.foot[0] + 14) : 8;
      // Kinds without a foot ask for 8 pixels but are never entered, so they keep out of others'
      // room while they may crowd each other.
      if (!taken.free(x, y, reach)) continue;
      const variants = rule.variants ?? [0, about.variants];
      const variant = variants[0] + Math.floor(hash(column, row, seed + 4) * (variants[1] - variants[0]));
      const thing: Thing = { kind, x, y, variant, z: rule.afloat ? water : undefined };
      things.push(thing);
      if (about.foot) taken.clear([x, y, rule.cliff ? reach : Math.max(...about.foot)]);
    }
  }
}

/** Whether a tree covers some of the field in the picture, judged by a few points along its trunk. */
function hangsOver(field: Field, x: number, y: number, [halfWidth, top]: readonly [number, number]) {
  return [0.4, 0.6, 0.8].some((part) => field.at(x, y - top * part * FORESHORTEN) > -halfWidth * 0.7);
}

function steep(terrain: Terrain, x: number, y: number, z: number, away: number) {
  for (const [dx, dy] of [
    [away, 0],
    [-away, 0],
    [0, away],
    [0, -away],
  ]) {
    // The limit grows with the distance: 18 pixels of height at 20 away, 88 at 120. Rises and
    // drops count alike.
    if (Math.abs(terrain.height(x + dx, y + dy, false) - z) > away * 0.7 + 4) return true;
  }
  return false;
}

/** At the foot, land rises close behind; at the rim it falls away close by. */
function atCliff(terrain: Terrain, x: number, y: number, z: number, place: 'foot' | 'rim') {
  // Only a cliff behind the spot, up the plan, counts for the foot, while a rim may drop in any of
  // the four directions tried below.
  if (place === 'foot')
    return terrain.height(x, y - 34, false) - z > 60 && Math.abs(terrain.height(x, y + 16, false) - z) < 8;
  const near =
    Math.abs(terrain.height(x, y - 12, false) - z) < 6 && Math.abs(terrain.height(x, y + 8, false) - z) < 6;
  if (!near) return false;
  return [
    [0, 40],
    [0, -40],
    [40, 0],
    [-40, 0],
  ].some(([dx, dy]) => z - terrain.height(x + dx, y + dy, false) > 60);
}

/** Remembers where something stands, so that nothing grows into it. */
class Taken {
  private readonly cells = new Map<number, [x: number, y: number, reach: number][]>();

  add(thing: Thing) {
    const kind = kinds[thing.kind];
    const [wide, deep] = kind.foot ?? kind.deck ?? [0, 0];
    const reach = Math.max(wide, deep);
    if (reach) this.clear([thing.x, thing.y, reach]);
    for (const post of kind.posts ?? []) this.clear([thing.x + post, thing.y, 30]);
  }

  clear([x, y, reach]: readonly [number, number, number]) {
    // The extra cell makes up for the asker's own reach, since free looks into a single cell. A
    // reach of 640 gives a span of 4, so it is listed in 9 by 9 cells.
    const span = Math.ceil(reach / 256) + 1;
    const [column, row] = [Math.floor(x / 256), Math.floor(y / 256)];
    for (let j = -span; j <= span; j++) {
      for (let i = -span; i <= span; i++) {
        // Has to match the key in free. Negative columns are fine as long as columns stay within a
        // range of 4096.
        const key = (row + j) * 4096 + column + i;
        const list = this.cells.get(key);
        if (list) list.push([x, y, reach]);
        else this.cells.set(key, [[x, y, reach]]);
      }
    }
  }

  free(x: number, y: number, reach: number) {
    const list = this.cells.get(Math.floor(y / 256) * 4096 + Math.floor(x / 256));
    if (!list) return true;
    for (const [ox, oy, other] of list) {
      // Stretching y back makes each reach a flat ellipse on the plan: 640 sideways is about 461
      // up or down. Spots that just touch are free.
      const [dx, dy] = [x - ox, (y - oy) / 0.72];
      const apart = reach + other;
      if (dx * dx + dy * dy < apart * apart) return false;
    }
    return true;
  }
}
