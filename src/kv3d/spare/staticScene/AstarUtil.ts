import { Scene_data } from '../../base/Scene_data';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { SceneManager } from '../../scene/SceneManager';
import type { AstarDataMesh, Xyz } from '../files/SceneFile';
import { getGroundPos } from '../math/Groundposition';
import { Rectangle } from '../math/Rectangle';
import { searchCells } from './searchCells';

/** The height of all that lies outside the grid. */
const ABYSS = -500;
/** Of the middles of cells, as world points. */
const CELL_HEIGHT = 3;
/** The side of a cell while there is no grid. */
const PLAIN_CELL = 10;
/** A goal that is blocked is moved towards the walker, until it is so near to him. */
const NEAR = 5;
/** A line of sight is tested in such steps, and so far. */
const sight = { step: 2, reach: 1002 };
const MOST_DROPPED = 127;

interface Cell {
  /** 0 while it is blocked. */
  weight: number;
}

/**
 * The walk grid of the engine's current scene. A cell's x is its column and its y its row. Rows of cells count from the
 * greatest z down; those of heights from the smallest z up.
 */
export class AstarUtil {
  static navmeshData: AstarDataMesh | null = null;
  static heightItem: readonly (readonly number[])[] = [];
  static jumpItem: readonly (readonly number[])[] = [];
  /** The side of a cell. */
  static midu = PLAIN_CELL;
  static aPos = new Vector3D();
  static astarWidth = 0;
  static astarHeight = 0;
  static graphData: { grid: Cell[][] } | null = null;
  /** The grid on the ground, and a square for a map of it. */
  static readonly areaRect = new Rectangle();
  static readonly minMapRect = new Rectangle();
  /** The blocked cells with the weights that they had, in the order of their blocking. */
  private static blockBakData: { cell: Cell; weight: number }[] = [];
  private static _bakData: AstarDataMesh | null = null;

  // ---------------------------------------------------------------- the grid

  /** The scene's characters take their places on the new grid. */
  static setData(record: AstarDataMesh | undefined, scene = SceneManager.getInstance()) {
    if (!record) return;
    const { midu, aPos, heightItem, jumpItem } = record;
    Object.assign(this, { navmeshData: record, midu, heightItem, jumpItem, _bakData: null });
    this.aPos = new Vector3D(aPos.x, aPos.y, aPos.z);
    this.makeStarGraph(record.astarItem);
    this.astarWidth = heightItem[0]?.length ?? 0;
    this.astarHeight = heightItem.length;
    scene.fixAstart(new Vector2D(aPos.x, aPos.z + midu * this.astarHeight));
    this.mathAreaRect();
    this.mathMinMapRect();
  }

  static makeStarGraph(rows: readonly (readonly number[])[]) {
    this.graphData = { grid: rows.map((row) => row.map((weight) => ({ weight }))) };
    this.blockBakData = [];
  }

  static mathAreaRect() {
    const { aPos, midu } = this;
    this.areaRect.sets(aPos.x, aPos.z, this.astarWidth * midu, this.astarHeight * midu);
  }

  static mathMinMapRect() {
    const { x, y, width, height } = this.areaRect;
    const side = Math.round(Math.max(...[x, y, x + width, y + height].map(Math.abs)) + 100) + 1;
    this.minMapRect.sets(-side, -side, 2 * side, 2 * side);
  }

  /** Sets the grid aside, until `porcessBak`. */
  static clear() {
    if (!this.navmeshData) return;
    this._bakData = this.navmeshData;
    this.navmeshData = null;
    this.aPos = new Vector3D();
  }

  static porcessBak(restore: boolean, scene = SceneManager.getInstance()) {
    if (restore && this._bakData) this.setData(this._bakData, scene);
  }

  /** For a scene without a grid: nothing of the last one stays. */
  static forget() {
    this.navmeshData = this._bakData = this.graphData = null;
    this.heightItem = this.jumpItem = [];
    this.blockBakData = [];
    this.astarWidth = this.astarHeight = 0;
    this.midu = PLAIN_CELL;
    this.aPos = new Vector3D();
  }

  // ---------------------------------------------------------------- cells and the world

  static getWorldPosByStart2D({ x, y }: Vector2D) {
    const { aPos, midu } = this;
    if (!this.navmeshData) return new Vector3D((x + 0.5) * PLAIN_CELL, 0, (y + 0.5) * PLAIN_CELL);
    return new Vector3D(aPos.x + (x + 0.5) * midu, CELL_HEIGHT, aPos.z + (this.astarHeight - y - 0.5) * midu);
  }

  static Path2dTo3d(cells: readonly Vector2D[]) {
    return cells.map((cell) => this.getWorldPosByStart2D(cell));
  }

  /** Nothing outside the grid. */
  static getGrapIndexByPos(pos: Xyz) {
    const { aPos, midu } = this;
    if (!this.navmeshData)
      return new Vector2D(Math.trunc(pos.x / PLAIN_CELL), Math.trunc(pos.z / PLAIN_CELL));
    const x = (pos.x - aPos.x) / midu;
    const y = this.astarHeight - (pos.z - aPos.z) / midu;
    if (!(x > 0 && x < this.astarWidth && y > 0 && y < this.astarHeight)) return null;
    return new Vector2D(Math.trunc(x), Math.trunc(y));
  }

  static getHeightByPos(pos: Xyz) {
    const u = (pos.x - this.aPos.x) / this.midu + 0.5;
    const v = (pos.z - this.aPos.z) / this.midu + 0.5;
    const isInside =
      !!this.navmeshData && u > 0 && u <= this.astarWidth - 1 && v > 0 && v <= this.astarHeight - 1;
    return isInside ? this.getBaseHeightByBitmapdata(u, v) : ABYSS;
  }

  /** Blended from the four grid points around. */
  static getBaseHeightByBitmapdata(u: number, v: number) {
    const left = Math.trunc(u);
    const right = Math.ceil(u);
    const across = u - left;
    const along = v - Math.trunc(v);
    const near =
      (1 - across) * this.getBitmapDataHight(left, Math.trunc(v)) +
      across * this.getBitmapDataHight(right, Math.trunc(v));
    const beyond =
      (1 - across) * this.getBitmapDataHight(left, Math.ceil(v)) +
      across * this.getBitmapDataHight(right, Math.ceil(v));
    return (1 - along) * near + along * beyond;
  }

  static getBitmapDataHight(column: number, row: number) {
    return this.heightItem[this.astarHeight - 1 - row]![column]!;
  }

  /** Where the line from the camera through a point first goes below the ground. */
  static getLookAtPos(hit: Vector3D) {
    const { x, y, z } = Scene_data.cam3D;
    const camera = new Vector3D(x, y, z);
    for (let distance = sight.step; distance <= sight.reach; distance += sight.step) {
      const point = this.moveA2B(camera, hit, distance);
      if (this.getHeightByPos(point) > point.y) return point;
    }
    return null;
  }

  /** The same for a point of the stage. */
  static getScenePos(x: number, y: number) {
    const hit = getGroundPos(x, y);
    return hit && this.getLookAtPos(hit);
  }

  // ---------------------------------------------------------------- where one can walk

  static getJumpDataByV2d(x: number, y: number) {
    return this.jumpItem[y]?.[x] === 1;
  }

  private static readonly isFree = (x: number, y: number) => !!AstarUtil.graphData?.grid[y]?.[x]?.weight;

  static isGridCanWalk(cell: Vector2D | null) {
    return !!cell && this.isFree(cell.x, cell.y);
  }

  static getPosIsCanMove(pos: Xyz) {
    return this.isGridCanWalk(this.getGrapIndexByPos(pos));
  }

  /** Whether the cells along a line are free; its end is not looked at. */
  static findStraightLine(a: Vector2D, b: Vector2D) {
    const way = b.subtract(a);
    const steps = Math.max(Math.abs(way.x), Math.abs(way.y));
    const isDiagonal = Math.abs(way.x) === Math.abs(way.y);
    for (let i = 0; i < steps; i++) {
      const [x, y] = [a.x + (i * way.x) / steps, a.y + (i * way.y) / steps];
      // One of the two is whole, so these are the cells on both sides of the line.
      if (![Math.floor, Math.ceil].every((whole) => this.isFree(whole(x), whole(y)))) return false;
      // A diagonal leads through corners, where two more cells meet.
      if (isDiagonal && !(this.isFree(x + way.x / steps, y) && this.isFree(x, y + way.y / steps)))
        return false;
    }
    return true;
  }

  // ---------------------------------------------------------------- routes

  /** The cells of a way between two points of the world. A blocked goal is taken back to where one can stand. */
  static findPath3D(a: Vector3D, b: Vector3D): Vector2D[] | null {
    const hasGrid = !!this.navmeshData;
    const from = this.getGrapIndexByPos(a);
    const to = this.getGrapIndexByPos(!hasGrid || this.getPosIsCanMove(b) ? b : this.findNearLinePoint(a, b));
    if (!from || !to) return null;
    if (!hasGrid) return [from, to];
    if (this.getJumpDataByV2d(to.x, to.y) || !this.isGridCanWalk(to)) return null;
    return this.findStraightLine(from, to) ? [from, to] : this.findPath2D(from, to);
  }

  /** The first free point on the line from b to a. */
  static findNearLinePoint(a: Vector3D, b: Vector3D) {
    let point = b;
    while (Vector3D.distance(a, point) > NEAR) {
      point = this.moveA2B(point, a, 1);
      if (this.getPosIsCanMove(point)) break;
    }
    return point;
  }

  static moveA2B(a: Vector3D, b: Vector3D, step: number) {
    const way = b.subtract(a);
    way.normalize();
    way.scaleBy(step);
    return a.add(way);
  }

  /** Every cell of the way; `turnLineAstar` leaves its corners. */
  static findPath2D(a: Vector2D, b: Vector2D) {
    return this.isGridCanWalk(b) ? searchCells(a, b, this.isFree) : null;
  }

  static findPath(a: Xyz, b: Xyz) {
    const [from, to] = [this.getGrapIndexByPos(a), this.getGrapIndexByPos(b)];
    return from && to && this.findPath2D(from, to);
  }

  /** Drops the cells that a straight line can skip. */
  static turnLineAstar(cells: readonly Vector2D[]): Vector2D[] {
    if (cells.length < 2) return [...cells];
    const kept = [cells[0]!];
    for (let i = 2; i < cells.length; i++) {
      if (!this.findStraightLine(kept.at(-1)!, cells[i]!)) kept.push(cells[i - 1]!);
    }
    kept.push(cells.at(-1)!);
    return kept.length < cells.length ? this.turnLineAstar(kept) : kept;
  }

  /** Drops the cells in the middle of straight runs, but no more than 127. */
  static simplifyAstar(cells: readonly Vector2D[]) {
    if (cells.length <= 2) return [...cells];
    const kept = [cells[0]!];
    let dropped = 0;
    for (let i = 2; i < cells.length; i++) {
      const [last, middle] = [kept.at(-1)!, cells[i - 1]!];
      const isStraight = middle.subtract(last).vAngle === cells[i]!.subtract(last).vAngle;
      if (isStraight && dropped < MOST_DROPPED) dropped++;
      else kept.push(middle);
    }
    return [...kept, cells.at(-1)!];
  }

  // ---------------------------------------------------------------- blocking for a while

  /** Each entry has x and y of one corner, then of the other. */
  static blockAry(list: readonly (readonly [number, number, number, number])[]) {
    this.blockList(list.map(([x1, y1, x2, y2]) => [new Vector2D(x1, y1), new Vector2D(x2, y2)]));
  }

  /** In place of what was blocked before. */
  static blockList(pairs: readonly (readonly [Vector2D, Vector2D])[]) {
    this.unblock();
    for (const [a, b] of pairs) this.blockPoint(a, b);
  }

  /** The row and the column of the larger corner stay free. */
  static blockPoint(a: Vector2D, b: Vector2D) {
    this.blockRec(
      new Rectangle(Math.min(a.y, b.y), Math.min(a.x, b.x), Math.abs(a.y - b.y), Math.abs(a.x - b.x)),
    );
  }

  /** Here x and width are rows, y and height are columns. */
  static blockRec({ x, y, width, height }: Rectangle) {
    for (let row = x; row < x + width; row++) {
      for (let column = y; column < y + height; column++) {
        const cell = this.graphData?.grid[row]?.[column];
        if (!cell) continue;
        this.blockBakData.push({ cell, weight: cell.weight });
        cell.weight = 0;
      }
    }
  }

  /** Backwards, so that a cell which was blocked twice ends with its first weight. */
  static unblock() {
    for (const { cell, weight } of this.blockBakData.splice(0).reverse()) cell.weight = weight;
  }
}
