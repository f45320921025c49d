import type { CoverName, Layer, Scenery } from '../layout/MapLayout';
import { noise2 } from '../noise';
import { smoothstep } from '../random';
import { Field } from './Field';

/** Covers laid by hand: they may not be cut anew, or their stones and patterns would break. */
const LAID: readonly CoverName[] = ['paving', 'cobbles', 'flagstones', 'carpet'];

/** No stone reaches further from its middle, in pixels. */
const STONE = 70;
/** Half the width of a layer's edge, in pixels, unless the layer says so; below the second it counts as sharp. */
const SOFT = 14;
const CRISP = 5;
/** Half the joint along the edge to which stones are cut, in pixels. */
const JOINT = 4;

/** Which cover lies where on a map. */
export class Layers {
  readonly names: CoverName[];
  readonly laid: boolean[];
  /** Laid covers whose stones lie there whole or not at all; where the edge may not be rough, they are cut to it. */
  readonly whole: boolean[];
  /** Layers whose edge is too sharp to be known only from cell to cell of a plan. */
  readonly crisp: boolean[];
  private readonly list: (Layer & { field: Field | null; cover: CoverName })[];

  constructor(layout: Scenery) {
    this.list = layout.layers.map((layer) => ({
      ...layer,
      field: layer.shapes ? new Field(layout.width, layout.height, layer.shapes) : null,
    }));
    this.names = layout.layers.map((layer) => layer.cover);
    this.laid = this.names.map((name) => LAID.includes(name));
    this.whole = this.list.map(({ rough }, i) => this.laid[i] && rough !== 0);
    this.crisp = this.list.map(({ field, soft = SOFT }) => !!field && soft < CRISP);
  }

  get count() {
    return this.list.length;
  }

  /** How strongly a layer covers a point: 0 not at all, 1 wholly. */
  weight(index: number, x: number, y: number) {
    const layer = this.list[index];
    let weight = 1;
    if (layer.field) {
      const soft = layer.soft ?? SOFT;
      const rough = layer.rough ?? 12;
      let depth = layer.field.at(x, y);
      if (depth < -soft - rough * 1.5) return 0;
      if (rough && depth < soft + rough * 1.5) {
        depth +=
          (noise2(x / 70 + index * 7, y / 62) * 0.8 + noise2(x / 21, y / 19 + index * 5) * 0.45) * rough;
      }
      weight = smoothstep(-soft, soft, depth);
    }
    if (weight > 0 && layer.patches) {
      const { size, share } = layer.patches;
      const spot =
        noise2(x / size + index * 13, y / size - index * 3) + noise2(x / size / 0.37, y / size / 0.37) * 0.4;
      weight *= smoothstep(-0.14, 0.14, spot * 0.5 + share - 0.5);
    }
    return weight;
  }

  /** Whether the layer's edge has to be looked for at this point: a stone may reach over it, or end in a joint. */
  isRagged(index: number, x: number, y: number) {
    const { field, soft = SOFT, rough = 12 } = this.list[index];
    if (!field || !this.laid[index]) return false;
    const reach = this.whole[index] ? STONE + soft + rough * 1.5 : JOINT;
    return Math.abs(field.at(x, y)) < reach;
  }

  /** How much light the joint leaves that runs along the edge of cut stones: 0 in its middle, 1 beside it. */
  joint(index: number, x: number, y: number) {
    const { field } = this.list[index];
    return field ? smoothstep(0.5, JOINT, Math.abs(field.at(x, y) + noise2(x / 11, y / 11) * 2)) : 1;
  }

  /** The cover that shows at a point. */
  at(x: number, y: number) {
    for (let i = this.list.length - 1; i > 0; i--) if (this.weight(i, x, y) > 0.5) return this.names[i];
    return this.names[0];
  }
}
