import type { Layers } from '../ground/Layers';
import { DRY, type Terrain, tone } from '../ground/Terrain';
import { noise2 } from '../noise';
import { clamp, hash } from '../random';
import { SHADOW } from '../view';

/** Pixels per cell of a plan. */
export const CELL = 4;
const SPREAD = 260;

/** The part of a map's plan that one picture needs, looked up once per cell. */
export class Plan {
  readonly columns: number;
  readonly rows: number;
  /** Ground height and water surface at each cell corner. */
  readonly height: Float32Array;
  readonly water: Float32Array;
  /** How much the ground rises per pixel away from the eye. */
  readonly steep: Float32Array;
  /** Layer weights, one plane per layer. */
  readonly weights: Uint8Array[];
  /** The only layer of a cell, or 255 where several meet. */
  readonly only: Uint8Array;
  /** Two shifts of the cover patches to choose from, and how far the first is ahead. */
  readonly shift: Uint16Array;
  readonly other: Uint16Array;
  readonly lead: Uint8Array;
  readonly tone: Float32Array;
  /** Sun that hills and cliffs let through, 0 to 1. */
  readonly open: Float32Array;
  /** Distance into water, negative on land. */
  readonly shore: Float32Array;

  constructor(
    readonly terrain: Terrain,
    readonly layers: Layers,
    readonly left: number,
    readonly top: number,
    width: number,
    height: number,
  ) {
    this.columns = Math.ceil(width / CELL) + 2;
    this.rows = Math.ceil(height / CELL) + 2;
    const size = this.columns * this.rows;
    this.height = new Float32Array(size);
    this.water = new Float32Array(size);
    this.steep = new Float32Array(size);
    this.tone = new Float32Array(size);
    this.open = new Float32Array(size).fill(1);
    this.shore = new Float32Array(size);
    this.weights = Array.from({ length: layers.count }, () => new Uint8Array(size));
    this.only = new Uint8Array(size);
    this.shift = new Uint16Array(size);
    this.other = new Uint16Array(size);
    this.lead = new Uint8Array(size);
    for (let row = 0, at = 0; row < this.rows; row++) {
      const y = top + row * CELL;
      for (let column = 0; column < this.columns; column++, at++) {
        const x = left + column * CELL;
        this.height[at] = terrain.height(x, y);
        this.water[at] = terrain.water(x, y, this.height[at]);
        this.shore[at] = this.water[at] > DRY ? terrain.shore(x, y) : -240;
        this.tone[at] = tone(x, y);
        let only = 0;
        for (let i = 0; i < layers.count; i++) {
          const weight = i ? layers.weight(i, x, y) : 1;
          this.weights[i][at] = weight * 255;
          if (i && layers.isRagged(i, x, y)) only = 255;
          else if (weight >= 0.996) only = i;
          else if (weight > 0.004) only = 255;
        }
        this.only[at] = only;
        this.chooseShift(at, x, y);
      }
    }
    for (let at = this.columns; at < size - this.columns; at++)
      this.steep[at] = (this.surface(at - this.columns) - this.surface(at + this.columns)) / (2 * CELL);
    // A cell is plain only when its neighbours agree.
    const only = this.only.slice();
    for (let at = 0; at < size - this.columns - 1; at++) {
      const first = only[at];
      if (
        only[at + 1] !== first ||
        only[at + this.columns] !== first ||
        only[at + this.columns + 1] !== first
      )
        this.only[at] = 255;
    }
    if (terrain.layout.roof) this.closeIn(terrain.layout.roof);
    else if (terrain.highest - terrain.lowest > 30) this.castHills();
  }

  private surface(at: number) {
    return Math.max(this.height[at], this.water[at]);
  }

  /** Every part of the land sees the cover patches from another corner, so that they never repeat in sight. */
  private chooseShift(at: number, x: number, y: number) {
    const wx = x + noise2(x / 60, y / 60) * 34;
    const wy = y + noise2(x / 60 + 50, y / 60) * 34;
    const column = Math.floor(wx / SPREAD);
    const row = Math.floor(wy / SPREAD);
    let [first, second, near, next] = [0, 0, 1e9, 1e9];
    for (let j = row - 1; j <= row + 1; j++) {
      for (let i = column - 1; i <= column + 1; i++) {
        const dx = (i + 0.15 + hash(i, j, 71) * 0.7) * SPREAD - wx;
        const dy = (j + 0.15 + hash(i, j, 72) * 0.7) * SPREAD - wy;
        const distance = Math.sqrt(dx * dx + dy * dy);
        const id = (hash(i, j, 73) * 65535) | 0;
        if (distance < near) {
          next = near;
          second = first;
          near = distance;
          first = id;
        } else if (distance < next) {
          next = distance;
          second = id;
        }
      }
    }
    this.shift[at] = first;
    this.other[at] = second;
    this.lead[at] = Math.min(255, (next - near) * 4);
  }

  /** Under the ground it grows dark towards the rock around. */
  private closeIn(roof: number) {
    const places = Array.from({ length: 16 }, (_, i) => {
      const angle = i * 2.4;
      const reach = 12 + (i / 16) * 78;
      return [Math.cos(angle) * reach, Math.sin(angle) * reach * 0.75];
    });
    for (let at = 0, row = 0; row < this.rows; row++) {
      for (let column = 0; column < this.columns; column++, at++) {
        let rock = 0;
        for (const [dx, dy] of places) {
          const i = column + Math.round(dx / CELL);
          const j = row + Math.round(dy / CELL);
          const known = i >= 0 && j >= 0 && i < this.columns && j < this.rows;
          const height = known
            ? this.height[j * this.columns + i]
            : this.terrain.height(this.left + i * CELL, this.top + j * CELL);
          if (height > roof) rock++;
        }
        this.open[at] = clamp(1.15 - (rock / places.length) * 2.7);
      }
    }
  }

  /** Follows the sun's way up from each place and notes whether land is in it. */
  private castHills() {
    const { terrain } = this;
    const step = 2;
    for (let row = 0; row < this.rows; row += step) {
      for (let column = 0; column < this.columns; column += step) {
        const x = this.left + column * CELL;
        const y = this.top + row * CELL;
        const at = row * this.columns + column;
        const z = Math.max(this.height[at], this.water[at]);
        let open = 1;
        for (let up = 5; z + up < terrain.highest + 4 && open > 0; up += 7 + up * 0.08) {
          const over = terrain.height(x - SHADOW.x * up, y - SHADOW.y * up, false) - z - up;
          if (over > -5) open = Math.min(open, clamp(-over / 5));
        }
        for (let j = 0; j < step && row + j < this.rows; j++) {
          for (let i = 0; i < step && column + i < this.columns; i++)
            this.open[at + j * this.columns + i] = open;
        }
      }
    }
  }
}
