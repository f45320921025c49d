import { type Mesh, VERTEX } from './mesh/Mesh';
import { raster } from './mesh/raster';
import { meshOf } from './props/meshOf';
import { FORESHORTEN } from './view';

/** Map pixels of a cell. */
export const CELL = 5;
/** What is lower than this many units hides nobody: roots, steps, a threshold. */
const ANKLE = 20;

const known = new Map<string, Silhouette>();

/** The part of the map's picture that a thing covers. */
export class Silhouette {
  /** The middles of the covered cells, in map pixels from the thing's origin: x, y, x, y … */
  readonly points: number[] = [];

  static of(key: string): Silhouette {
    if (!known.has(key)) known.set(key, new Silhouette(meshOf(key)));
    return known.get(key)!;
  }

  private constructor({ vertices, triangles }: Mesh) {
    const each = (value: (at: number) => number) =>
      Float32Array.from({ length: vertices.length / VERTEX }, (_, i) => value(i * VERTEX));
    const x = fromZero(each((at) => vertices[at] / CELL));
    const y = fromZero(each((at) => (-(vertices[at + 1] + vertices[at + 2]) * FORESHORTEN) / CELL));
    const z = each((at) => vertices[at + 2]);
    const heights = new Float32Array(x.cells * y.cells);
    raster(x.values, y.values, z, Uint32Array.from(triangles), x.cells, y.cells, heights);
    heights.forEach((height, at) => {
      if (height < ANKLE) return;
      this.points.push(
        (x.first + (at % x.cells) + 0.5) * CELL,
        (y.first + Math.floor(at / x.cells) + 0.5) * CELL,
      );
    });
  }
}

/** Counts the values from the first cell that they touch. */
function fromZero(values: Float32Array) {
  const first = Math.floor(values.reduce((a, b) => Math.min(a, b)));
  const cells = Math.ceil(values.reduce((a, b) => Math.max(a, b))) - first;
  return { values: values.map((value) => value - first), first, cells };
}
