import type { FaceName, Scenery, Ramp, Rise, Water } from '../layout/MapLayout';
import { fractal2, noise2 } from '../noise';
import { clamp, mix, smoothstep } from '../random';
import { Field } from './Field';

/** Steps are this high in screen pixels. */
const STEP = 9;
export const DRY = -10_000;
/** Water ends where the ground falls away further than this below its surface: a river does at a cliff. */
export const DEEPEST = 90;

interface Body extends Water {
  field: Field;
  ford: Field | null;
  island: Field | null;
}

/** The lie of a map's land: heights and water for every point of its plan. */
export class Terrain {
  readonly highest: number;
  readonly lowest: number;
  private readonly rises: (Rise & { field: Field })[];
  private readonly waters: Body[];

  constructor(readonly layout: Scenery) {
    const { width, height } = layout;
    this.rises = layout.rises.map((rise) => ({ ...rise, field: new Field(width, height, rise.shapes) }));
    this.waters = layout.waters.map((water) => ({
      ...water,
      field: new Field(width, height, water.shapes),
      ford: water.fords ? new Field(width, height, water.fords) : null,
      island: water.islands ? new Field(width, height, water.islands) : null,
    }));
    this.highest = Math.max(0, ...layout.rises.map((rise) => rise.z));
    this.lowest = Math.min(
      0,
      ...layout.rises.map((rise) => rise.z),
      ...layout.waters.map((w) => w.z - w.deep),
    );
  }

  /** Whether the ground is level for ten pixels around the point whose height was asked last. */
  isLevel = true;

  /** Height of the solid ground, in screen pixels. */
  height(x: number, y: number, steps = true) {
    let z = 0;
    this.isLevel = true;
    for (const rise of this.rises) {
      let depth = rise.field.at(x, y);
      const half = rise.edge / 2;
      const rough = rise.rough ?? 0;
      if (Math.abs(depth) < half + rough * 1.6 + 10) this.isLevel = false;
      if (depth < -half - rough * 1.6) continue;
      if (rough && depth < half + rough * 1.6) {
        depth += (noise2(x / 130, y / 110) * 0.75 + noise2(x / 43 + 9, y / 37) * 0.38) * rough;
        if (rise.edge < 60) depth += noise2(x / 13, y / 13 + 40) * 3;
      }
      z = mix(z, rise.z, smoothstep(-half, half, depth));
    }
    for (const ramp of this.layout.ramps) {
      const sloped = onRamp(ramp, x, y, z, steps);
      if (sloped !== z) this.isLevel = false;
      z = sloped;
    }
    for (const water of this.waters) {
      const depth = this.wet(water, x, y);
      if (depth > -50) this.isLevel = false;
      if (depth <= -40) continue;
      let bed = water.z + 10 - smoothstep(-water.bank * 0.4, water.bank, depth) * (water.deep + 10);
      if (water.ford) {
        const ford = smoothstep(-50, 10, water.ford.at(x, y) + noise2(x / 40, y / 40) * 14);
        bed = mix(bed, Math.max(bed, water.z - 5 + noise2(x / 24, y / 24) * 4), ford);
      }
      // Beyond the shore the bank rises to the land around.
      if (depth < 0) bed = mix(bed, z, smoothstep(0, -Math.min(40, water.bank), depth));
      z = Math.min(z, bed);
    }
    return z;
  }

  /** Height of the water's surface over ground of a height, DRY where there is none near. */
  water(x: number, y: number, ground = this.height(x, y, false)) {
    let level = DRY;
    for (const water of this.waters) {
      if (water.z > level && water.z < ground + DEEPEST && this.wet(water, x, y) > -30) level = water.z;
    }
    return level;
  }

  /** How far inside the nearest water a point lies. */
  shore(x: number, y: number) {
    let depth = -240;
    for (const water of this.waters) depth = Math.max(depth, inside(water, x, y));
    return depth;
  }

  private wet(water: Body, x: number, y: number) {
    const depth = inside(water, x, y);
    const rough = water.rough ?? 0;
    if (!rough || depth < -90 || depth > 200) return depth;
    return depth + (noise2(x / 90 + 3, y / 80) * 0.7 + noise2(x / 30, y / 26 + 8) * 0.4) * rough;
  }

  /** What a steep place is made of. */
  face(x: number, y: number): FaceName {
    let found: FaceName = 'bank';
    for (const rise of this.rises)
      if (rise.field.at(x, y) > -40 - (rise.rough ?? 0)) found = rise.face ?? 'cliff';
    for (const water of this.waters) if (water.kind === 'canal' && water.field.at(x, y) > -30) found = 'wall';
    return found;
  }
}

/** How far inside a water a point lies; an island's shore counts like any other. */
function inside({ field, island }: Body, x: number, y: number) {
  const depth = field.at(x, y);
  return island && depth > 0 ? Math.min(depth, -island.at(x, y)) : depth;
}

function onRamp(ramp: Ramp, x: number, y: number, z: number, steps: boolean) {
  const [x0, y0, z0] = ramp.from;
  const [x1, y1, z1] = ramp.to;
  const [dx, dy] = [x1 - x0, y1 - y0];
  const length = Math.hypot(dx, dy);
  const along = ((x - x0) * dx + (y - y0) * dy) / length;
  const across = Math.abs((x - x0) * dy - (y - y0) * dx) / length;
  // Built steps end sharply, a worn slope has banks.
  const bank = ramp.steps ? 8 : 56;
  if (along < -6 || along > length + 6 || across > ramp.width / 2 + bank) return z;
  let t = clamp(along / length);
  if (steps && ramp.steps) {
    const count = Math.max(1, Math.round(Math.abs(z1 - z0) / STEP));
    const place = t * count;
    t = (Math.floor(place) + smoothstep(0.82, 1, place - Math.floor(place))) / count;
  }
  const edge = smoothstep(ramp.width / 2 + bank, ramp.width / 2, across);
  return mix(z, mix(z0, z1, t), edge);
}

/** Slow changes of tone over the land, about -1 to 1. */
export const tone = (x: number, y: number) => fractal2(x / 620 + 40, y / 520, 5) * 1.5;
