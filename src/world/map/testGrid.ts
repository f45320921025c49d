import { outlineToSegments, traceOutlines } from '../nav/traceOutlines';
import { CellType, type MapConfig } from './MapConfigFile';

/**
 * For tests: a grid as lines of text. "#" is a wall; digits are path areas of ordinary ground, "." is area 1, and
 * "~" is sand of area 1.
 */
export function testGrid(...lines: string[]): MapConfig {
  const [columns, rows] = [lines[0].length, lines.length];
  const cells = [...lines.join('')];
  const isWall = (column: number, row: number) => lines[row]?.[column] === '#';
  const walkTypes: Record<string, number> = { '#': CellType.NORMAL_STOP, '~': CellType.SANDY_CANGO };
  return {
    version: 1,
    width: columns * 25,
    height: rows * 25,
    columns,
    rows,
    walkTypes: Int8Array.from(cells, (cell) => walkTypes[cell] ?? CellType.NORMAL_CANGO),
    transparents: new Uint8Array(cells.length),
    pathAreas: Int16Array.from(cells, (cell) => (cell === '#' ? -1 : /\d/.test(cell) ? Number(cell) : 1)),
    clientAreas: new Int16Array(cells.length),
    serverAreas: new Int16Array(cells.length),
    coordinates: traceOutlines(isWall, columns, rows).map((outline) => outlineToSegments(outline, 25)),
  };
}
