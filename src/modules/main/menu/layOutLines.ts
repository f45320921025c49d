import { Browser } from '../../../kit/host/Browser';

/** On a phone the middle of the screen belongs to the fight, and to what is told there. */
export const CELLS_OF_A_LINE = Browser.isTouched ? 4 : 6;

/** Of a folded menu: as many as an eye takes in. The arrow has a dot for what else calls. */
const MOST_CALLERS = 3;

export interface Line {
  /** From the right. */
  readonly shown: number[];
  /** Behind the overflow button, which then takes the last cell. */
  readonly overflow: number[];
}

/**
 * The ids of the top menu's rows by their lines, which count from 1. Rows of equal `sort` keep their order. A folded menu has
 * one line of those that call, as they come.
 */
export function layOutLines(
  rows: readonly { id: number; lines: number; sort: number }[],
  isUnfolded = true,
): Map<number, Line> {
  const calling = rows.slice(0, MOST_CALLERS).map(({ id }) => id);
  if (!isUnfolded) return new Map([[1, { shown: calling, overflow: [] }]]);
  const lines = new Map<number, Line>();
  for (const { id, lines: number } of [...rows].sort((a, b) => a.sort - b.sort)) {
    const line = lines.get(number) ?? { shown: [], overflow: [] };
    lines.set(number, line);
    line.shown.push(id);
  }
  for (const { shown, overflow } of lines.values()) {
    if (shown.length > CELLS_OF_A_LINE) overflow.push(...shown.splice(CELLS_OF_A_LINE - 1));
  }
  return lines;
}
