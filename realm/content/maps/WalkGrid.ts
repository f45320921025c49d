import { CellType, type MapConfig, MapAreaId } from '../../../src/world/map/MapConfigFile';
import { outlineToSegments, traceOutlines } from '../../../src/world/nav/traceOutlines';
import { Field, type Shape, type Spot } from './ground/Field';
import { DRY, type Terrain } from './ground/Terrain';
import type { MapLayout, Thing } from './layout/MapLayout';
import { thingKey } from './props/key';
import { kinds } from './props/kinds';
import { CELL, Silhouette } from './Silhouette';
import { FORESHORTEN } from './view';

export const TILE = 25;
/** The camera stops short of the map's edges; nobody should walk out of its sight. */
const EDGE = { left: 5, right: 5, top: 8, bottom: 4 };
/** Steeper ground than this (height over width) can't be walked. */
const STEEP = 0.75;
/** Share of a tile that things must cover to hide whoever stands there. */
const COVERED = 0.4;
/** And more than this share has him stand on them, though he is behind. */
const UNDER_FOOT = 0.7;
/** How many tiles one may go behind something, from its upper edge or from its side. */
const RIM = 1;
/** Neighbours that differ more in height are no ground to step over: the floor of a cleft, seen beside its bridge. */
const CHASM = 120;
/** A bridge's deck stands so high in its picture, and its front railing hides so much of it when seen from the side. */
const ARCH = 20;
const RAILING = 20;
/** Outline groups are counted with 16 bits in the map file. */
const LONGEST = 32_000;

/** Where one can walk on a map, and what hides a walker. */
export class WalkGrid {
  readonly columns: number;
  readonly rows: number;
  readonly types: Int8Array;
  readonly hidden: Uint8Array;
  readonly areas: Int16Array;
  /** Of what one sees of each tile. */
  private readonly heights: Float32Array;

  constructor(
    readonly layout: MapLayout,
    terrain: Terrain,
    things: Thing[],
    entry: Spot,
  ) {
    this.columns = Math.floor(layout.width / TILE);
    this.rows = Math.floor(layout.height / TILE);
    const size = this.columns * this.rows;
    this.types = new Int8Array(size);
    this.hidden = new Uint8Array(size);
    this.areas = new Int16Array(size).fill(-1);
    this.heights = new Float32Array(size);
    this.walkLand(terrain);
    for (const thing of things) this.stand(thing, terrain);
    for (const { at, room } of layout.objects ?? [])
      if (room) this.mark({ x: at[0] }, at[1], [room, room], CellType.NORMAL_STOP);
    this.cover(things, terrain);
    for (const thing of things) this.deck(thing);
    this.frame();
    this.tidy();
    this.reach([entry, ...(layout.jumps ?? []).map(({ to }) => to)]);
  }

  /** Looks along each column as the eye does: what is hidden behind a rise can't be stepped on. */
  private walkLand(terrain: Terrain) {
    const { layout, columns, rows, types } = this;
    const closed = new Field(layout.width, layout.height, layout.closed);
    const step = 5;
    const lines = rows * (TILE / step);
    const open = new Uint8Array(lines);
    const ford = new Uint8Array(lines);
    const votes = new Uint8Array(columns * rows);
    const wet = new Uint8Array(columns * rows);
    const places = [4, 12.5, 21];
    const roof = layout.roof ?? Infinity;
    for (let column = 0; column < columns; column++) {
      for (const place of places) {
        const x = column * TILE + place;
        open.fill(0);
        ford.fill(0);
        let before = 0;
        let south = 0;
        let filled = lines;
        const from = layout.height + terrain.highest + 5;
        for (let y = from; (filled > 0 || roof < Infinity) && y > terrain.lowest - 5; y -= step) {
          const ground = terrain.height(x, y, false);
          const even = terrain.isLevel;
          const level = terrain.water(x, y, ground);
          const z = Math.max(ground, level);
          const line = Math.max(0, Math.ceil((y - z) / step));
          const falling = z < south && south > 2;
          south = z;
          if (falling && roof < Infinity) {
            filled = Math.min(lines, Math.max(0, Math.ceil((y - Math.max(0, z)) / step)) + 1);
          }
          if (line >= filled) continue;
          // A jump over several lines is a face, and faces are blocked.
          const flat = filled - line <= 2 || filled === lines;
          const shallow = level === DRY || level - ground < 9;
          let free = flat && shallow && z < roof && closed.at(x, y) < 0;
          if (free && !even) {
            const dx = (terrain.height(x + 9, y, false) - terrain.height(x - 9, y, false)) / 18;
            const dy = (terrain.height(x, y + 9, false) - terrain.height(x, y - 9, false)) / 18;
            free = Math.hypot(dx, dy) < STEEP;
          }
          for (let l = line; l < filled; l++) {
            open[l] = free ? 1 : 0;
            ford[l] = free && level > ground ? 1 : 0;
            this.heights[Math.floor((l * step) / TILE) * columns + column] = z;
          }
          // Behind the rim of a height the land beyond looks near, but lies far below.
          if (before - z > 18 && !layout.roof) open.fill(0, Math.max(0, filled - 2), filled + 3);
          before = z;
          filled = line;
        }
        for (let line = 0; line < lines; line++) {
          const at = Math.floor((line * step) / TILE) * columns + column;
          votes[at] += open[line];
          wet[at] += ford[line];
        }
      }
    }
    const all = places.length * (TILE / step);
    for (let at = 0; at < types.length; at++) {
      if (votes[at] < all * 0.7) continue;
      types[at] = wet[at] > all / 2 ? CellType.WATERS_CANGO : CellType.NORMAL_CANGO;
    }
    // In a cave the near edge of the floor is lost in the black of the rock before it, also where it runs aslant.
    if (roof < Infinity)
      for (let at = 0; at < types.length - columns - 1; at++)
        if ([-1, 0, 1].some((aside) => types[at + columns + aside] < CellType.NORMAL_CANGO))
          types[at] = CellType.NORMAL_STOP;
  }

  private stand(thing: Thing, terrain: Terrain) {
    const kind = kinds[thing.kind];
    const screenY = screenYOf(thing, terrain);
    if (kind.foot) this.mark(thing, screenY, kind.foot, CellType.NORMAL_STOP);
    for (const post of kind.posts ?? []) {
      const turn = ((thing.yaw ?? 0) * Math.PI) / 180;
      const at = { ...thing, x: thing.x + Math.cos(turn) * post };
      this.mark(at, screenY - Math.sin(turn) * post * FORESHORTEN, [18, 22], CellType.NORMAL_STOP);
    }
  }

  /**
   * Figures are drawn over the map's picture, so whoever stood behind a roof or a crown would seem to stand on it.
   * That ground is blocked, but for a rim and for passages, where he shows half-transparent.
   */
  private cover(things: Thing[], terrain: Terrain) {
    const { columns, rows, types, hidden } = this;
    const solid = this.coveredBy(
      things.filter(({ kind }) => kinds[kind].foot),
      terrain,
    );
    const passages = this.coveredBy(
      things.filter(({ kind }) => kinds[kind].posts),
      terrain,
    );
    const isOpen = (at: number) => solid[at] < COVERED && types[at] >= CellType.NORMAL_CANGO;
    for (let at = 0; at < columns * rows; at++) {
      hidden[at] = Number(Math.max(solid[at], passages[at]) >= COVERED);
      const isRim = solid[at] < UNDER_FOOT && [at - RIM * columns, at - RIM, at + RIM].some(isOpen);
      if (solid[at] >= COVERED && !isRim) types[at] = CellType.NORMAL_STOP;
    }
  }

  /** The share of each tile that these things cover in the picture. */
  private coveredBy(things: Thing[], terrain: Terrain): Float32Array {
    const { columns, rows } = this;
    const side = TILE / CELL;
    const cells = new Uint8Array(columns * side * rows * side);
    const counts = new Uint8Array(columns * rows);
    for (const thing of things) {
      const { points } = Silhouette.of(thingKey(thing));
      const screenY = screenYOf(thing, terrain);
      for (let i = 0; i < points.length; i += 2) {
        const x = Math.floor((thing.x + points[i]) / CELL);
        const y = Math.floor((screenY + points[i + 1]) / CELL);
        const cell = y * columns * side + x;
        if (x < 0 || x >= columns * side || cells[cell] !== 0) continue;
        cells[cell] = 1;
        counts[Math.floor(y / side) * columns + Math.floor(x / side)]++;
      }
    }
    return Float32Array.from(counts, (count) => count / (side * side));
  }

  private deck(thing: Thing) {
    const { deck } = kinds[thing.kind];
    if (!deck) return;
    const z = thing.z ?? 0;
    const fromSide = Math.abs(Math.sin(((thing.yaw ?? 0) * Math.PI) / 180));
    const free = [deck[0] - RAILING * fromSide, deck[1]] as const;
    this.mark(thing, thing.y - z - ARCH, free, CellType.NORMAL_CANGO, z);
  }

  /** Gives a type to the tiles under a thing's turned foot. */
  private mark(
    thing: Pick<Thing, 'x' | 'yaw'>,
    screenY: number,
    [halfWidth, halfDepth]: readonly [number, number],
    type: number,
    height?: number,
  ) {
    const turn = ((thing.yaw ?? 0) * Math.PI) / 180;
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    const wide = Math.abs(cos) * halfWidth + Math.abs(sin) * halfDepth + TILE;
    const deep = (Math.abs(sin) * halfWidth + Math.abs(cos) * halfDepth) * FORESHORTEN + TILE;
    // Small things still take the tile they stand on.
    const [w, d] = [Math.max(halfWidth, 11), Math.max(halfDepth, 16)];
    this.eachTile(thing.x - wide, screenY - deep, thing.x + wide, screenY + deep, (at, x, y) => {
      const dx = x - thing.x;
      const dy = (screenY - y) / FORESHORTEN;
      if (Math.abs(dx * cos + dy * sin) > w || Math.abs(dy * cos - dx * sin) > d) return;
      this.types[at] = type;
      this.heights[at] = height ?? this.heights[at];
    });
  }

  private eachTile(
    left: number,
    top: number,
    right: number,
    bottom: number,
    visit: (at: number, x: number, y: number) => void,
  ) {
    const first = Math.max(0, Math.floor(left / TILE));
    const last = Math.min(this.columns - 1, Math.floor(right / TILE));
    for (
      let row = Math.max(0, Math.floor(top / TILE));
      row <= Math.min(this.rows - 1, Math.floor(bottom / TILE));
      row++
    ) {
      for (let column = first; column <= last; column++) {
        visit(row * this.columns + column, (column + 0.5) * TILE, (row + 0.5) * TILE);
      }
    }
  }

  private frame() {
    for (let row = 0; row < this.rows; row++) {
      for (let column = 0; column < this.columns; column++) {
        const inside =
          column >= EDGE.left &&
          row >= EDGE.top &&
          column < this.columns - EDGE.right &&
          row < this.rows - EDGE.bottom;
        if (!inside) this.types[row * this.columns + column] = CellType.NORMAL_STOP;
      }
    }
  }

  /** Closes nooks of one tile and passages that exist only across a corner. */
  private tidy() {
    const { columns, rows, types } = this;
    const free = (at: number) => types[at] >= CellType.NORMAL_CANGO;
    for (let pass = 0; pass < 3; pass++) {
      for (let row = 1; row < rows - 1; row++) {
        for (let column = 1; column < columns - 1; column++) {
          const at = row * columns + column;
          if (!free(at)) continue;
          const [up, down, left, right] = [
            free(at - columns),
            free(at + columns),
            free(at - 1),
            free(at + 1),
          ];
          const narrow = (!up && !down) || (!left && !right);
          const corner =
            (free(at - columns - 1) && !up && !left) ||
            (free(at - columns + 1) && !up && !right) ||
            (free(at + columns - 1) && !down && !left) ||
            (free(at + columns + 1) && !down && !right);
          if (narrow || corner) types[at] = CellType.NORMAL_STOP;
        }
      }
    }
  }

  /** Each entry begins a walking region, unless it lies in one already; they count from 1. All else is blocked. */
  private reach(entries: Spot[]) {
    const { columns, types, areas, heights } = this;
    const isNew = (at: number) => areas[at] < 0 && types[at] >= CellType.NORMAL_CANGO;
    let area = 0;
    for (const [x, y] of entries) {
      const queue = [Math.floor(y / TILE) * columns + Math.floor(x / TILE)];
      if (!isNew(queue[0])) continue;
      areas[queue[0]] = ++area;
      for (let i = 0; i < queue.length; i++) {
        for (const next of [queue[i] - 1, queue[i] + 1, queue[i] - columns, queue[i] + columns]) {
          if (!isNew(next) || Math.abs(heights[next] - heights[queue[i]]) > CHASM) continue;
          areas[next] = area;
          queue.push(next);
        }
      }
    }
    for (let at = 0; at < types.length; at++) if (areas[at] < 0) types[at] = CellType.NORMAL_STOP;
  }

  /** The grid in the form of the map's file. */
  toConfig(safe: Shape[]): MapConfig {
    const { layout, columns, rows, types } = this;
    const blocked = (column: number, row: number) => types[row * columns + column] < CellType.NORMAL_CANGO;
    const coordinates: number[][] = [];
    for (const outline of traceOutlines(blocked, columns, rows)) {
      const segments = outlineToSegments(outline, TILE);
      for (let at = 0; at < segments.length; at += LONGEST)
        coordinates.push(segments.slice(at, at + LONGEST));
    }
    const serverAreas = new Int16Array(columns * rows);
    const clientAreas = new Int16Array(columns * rows);
    const safety = new Field(layout.width, layout.height, safe);
    const triggers = (layout.triggers ?? []).map(
      ({ shapes }) => new Field(layout.width, layout.height, shapes),
    );
    for (let at = 0; at < serverAreas.length; at++) {
      const x = ((at % columns) + 0.5) * TILE;
      const y = (Math.floor(at / columns) + 0.5) * TILE;
      if (areaOpen(types[at]) && safety.at(x, y) > 0) serverAreas[at] = MapAreaId.SAFE_AREAID;
      clientAreas[at] = triggers.findIndex((field) => field.at(x, y) > 0) + 1;
    }
    return {
      version: 1,
      width: layout.width,
      height: layout.height,
      columns,
      rows,
      walkTypes: types,
      transparents: this.hidden,
      pathAreas: this.areas,
      clientAreas,
      serverAreas,
      coordinates,
    };
  }
}

const areaOpen = (type: number) => type >= CellType.NORMAL_CANGO;

/** Where a thing's origin lies in the map's picture. */
const screenYOf = ({ x, y, z }: Thing, terrain: Terrain) => y - (z ?? terrain.height(x, y));
