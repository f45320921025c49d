import type { Place } from '../../core/helpers/tiles';

/** Pixels of the picture: the height of a name, and how far it keeps from the middle of its icon. */
const NAME_HEIGHT = 18;
const CLEARANCE = 9;

/** An icon's middle, and the width of its name. */
export interface Named extends Place {
  readonly width: number;
}

/** Above, below, to the right, to the left. */
const cornersFor = ({ x, y, width }: Named): Place[] => [
  { x: x - width / 2, y: y - CLEARANCE - NAME_HEIGHT },
  { x: x - width / 2, y: y + CLEARANCE },
  { x: x + CLEARANCE, y: y - NAME_HEIGHT / 2 },
  { x: x - CLEARANCE - width, y: y - NAME_HEIGHT / 2 },
];

/** The upper left corner of each name, so that none covers another. The first have their choice; a late one may get none. */
export function placeNames(names: readonly Named[]): (Place | undefined)[] {
  const taken: Named[] = [];
  return names.map((name) => {
    const isFree = ({ x, y }: Place) =>
      taken.every(
        (other) =>
          x >= other.x + other.width || other.x >= x + name.width || Math.abs(y - other.y) >= NAME_HEIGHT,
      );
    const corner = name.width ? cornersFor(name).find(isFree) : undefined;
    if (corner) taken.push({ ...corner, width: name.width });
    return corner;
  });
}
