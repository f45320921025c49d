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
 * empty one, and a folded menu has the beginning of all in one: so a finger finds each button where it was.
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
  if (!isUnfolded) {
    const shown = [1, 2].flatMap((number) => lines.get(number)?.shown ?? []).slice(0, FOLDED);
    return new Map([[1, { shown, overflow: [] }]]);
  }
  for (const { shown, overflow } of lines.values()) {
    if (shown.length > CELLS_OF_A_LINE) overflow.push(...shown.splice(CELLS_OF_A_LINE - 1));
  }
  const inOrder = [...lines.keys()].sort((a, b) => a - b);
  return new Map(inOrder.map((number, i) => [i + 1, lines.get(number)!]));
}
