import { Browser } from '../../../kit/host/Browser';

/** On a phone the middle of the screen belongs to the fight, and to what is told there. */
export const CELLS_OF_A_LINE = Browser.isTouched ? 4 : 6;

/** Of a folded menu: as many as an eye takes in, and as a phone shows before the overflow. The arrow has a dot for all others. */
const FOLDED = 3;

export interface Line {
  /** From the right. */
  readonly shown: number[];
  /** Behind the overflow button, which then takes the last cell. */
  readonly overflow: number[];
}

/**
 * The ids of the top menu's rows by their lines, which count from 1. Rows of equal `sort` keep their order. No line stands below an
 * empty one, and a folded menu has the first few where they always are: so a finger finds each button where it was.
 */
export function layOutLines(
  rows: readonly { id: number; lines: number; sort: number }[],
  isUnfolded = true,
): Map<number, Line> {
  const lines = new Map<number, Line>();
  for (const { id, lines: number } of [...rows].sort((a, b) => a.sort - b.sort)) {
    const line = lines.get(number) ?? { shown: [], overflow: [] };
    lines.set(number, line);
    line.shown.push(id);
  }
  const inOrder = [...lines.keys()].sort((a, b) => a - b).map((number) => lines.get(number)!);
  let room = isUnfolded ? Infinity : FOLDED;
  for (const { shown, overflow } of inOrder) {
    if (!isUnfolded) shown.splice(room);
    else if (shown.length > CELLS_OF_A_LINE) overflow.push(...shown.splice(CELLS_OF_A_LINE - 1));
    room -= shown.length;
  }
  return new Map(inOrder.map((line, i) => [i + 1, line]));
}
