import type { Area } from '../../kit/display/Node';
import { GameMapUtils } from '../map/GameMapUtils';

interface Block<T> {
  readonly column: number;
  readonly row: number;
  readonly things: T[];
}

/** Things of a map by the view block that they stand in. */
export class BlockIndex<T> {
  private readonly _blocks = new Map<string, Block<T>>();

  clear() {
    this._blocks.clear();
  }

  /** At a map pixel. */
  add(x: number, y: number, thing: T) {
    const { x: column, y: row } = GameMapUtils.getBlockByPixel(x, y);
    const key = `${column}_${row}`;
    let block = this._blocks.get(key);
    if (!block) this._blocks.set(key, (block = { column, row, things: [] }));
    block.things.push(thing);
  }

  /** Visits everything, and tells whether its block lies in a rectangle of blocks. */
  visit(rect: Readonly<Area>, visitor: (thing: T, isInside: boolean) => void) {
    for (const { column, row, things } of this._blocks.values()) {
      const isInside = isInRect(column, row, rect);
      for (const thing of things) visitor(thing, isInside);
    }
  }
}

export function isInRect(column: number, row: number, { x, y, width, height }: Readonly<Area>): boolean {
  return column >= x && column < x + width && row >= y && row < y + height;
}
