import { Browser } from '../../../kit/host/Browser';
import { FixedPlaces } from '../../../ui/main/FixedPlaces';

/** On a phone the middle of the screen belongs to the fight, and to what is told there. */
export const CELLS_OF_A_LINE = Browser.isTouched ? 4 : 6;

/** Of a folded menu: as many as an eye takes in, and as a phone shows before the overflow. The arrow has a dot for all others. */
const FOLDED = 3;

export interface Line {
  /** From the right; nothing where one has gone from its place. */
  readonly shown: (number | undefined)[];
  /** Behind the overflow button, which then takes the last cell. */
  readonly overflow: number[];
}

/** Of the lines, one below the other, and of the buttons in each. */
export class LinePlaces {
  readonly lines = new FixedPlaces<number>();
  private readonly _inLine = new Map<number, FixedPlaces<number>>();

  in(line: number): FixedPlaces<number> {
    const places = this._inLine.get(line) ?? new FixedPlaces();
    this._inLine.set(line, places);
    return places;
  }
}

/**
 * The ids of the top menu's rows by their lines, which count from 1, in the order of `sort`; but who has his place already keeps it.
 * No line stands below an empty one, and a folded menu has the first few where they always are: so a finger finds each button where
 * it was.
 */
export function layOutLines(
  rows: readonly { id: number; lines: number; sort: number }[],
  isUnfolded = true,
  places = new LinePlaces(),
): Map<number, Line> {
  const sorted = [...rows].sort((a, b) => a.sort - b.sort);
  const numbers = [...new Set(rows.map(({ lines }) => lines))].sort((a, b) => a - b);
  let room = isUnfolded ? Infinity : FOLDED;
  const inOrder = places.lines.settle(numbers).map((number = 0): Line => {
    const ids = sorted.flatMap(({ id, lines }) => (lines === number ? id : []));
    const all = [...places.in(number).settle(ids)];
    const overflows = isUnfolded && all.length > CELLS_OF_A_LINE;
    const rest = all.splice(overflows ? CELLS_OF_A_LINE - 1 : CELLS_OF_A_LINE);
    const shown = all.map((id) => (id !== undefined && room-- > 0 ? id : undefined));
    return { shown, overflow: overflows ? rest.filter((id) => id !== undefined) : [] };
  });
  return new Map(inOrder.map((line, i) => [i + 1, line]));
}
