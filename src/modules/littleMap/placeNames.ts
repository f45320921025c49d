import type { Place } from '../../core/helpers/tiles';

/** Pixels of the picture: the height of a name, how far it keeps from the middle of its icon, and from other names. */
const NAME_HEIGHT = 18;
const CLEARANCE = 9;
const GAP = 4;
/** Half the size of an icon's dot. */
const DOT = 5;

/** An icon's middle, and the width of its name. */
export interface Named extends Place {
  readonly width: number;
}

/** Above, below, to the right, to the left; then the same, moved to where there may still be room. */
function cornersFor({ x, y, width }: Named): Place[] {
  const rows = [y - CLEARANCE - NAME_HEIGHT, y + CLEARANCE];
  const sides = [x + CLEARANCE, x - CLEARANCE - width];
  const [middle, ...ends] = [x - width / 2, x - DOT, x + DOT - width].map((column) =>
    rows.map((row) => ({ x: column, y: row })),
  );
  const [level, ...others] = [NAME_HEIGHT / 2, NAME_HEIGHT - DOT, DOT].map((rise) =>
    sides.map((side) => ({ x: side, y: y - rise })),
  );
  return [middle, level, ...ends, ...others].flat();
}

/**
 * The upper left corner of each name, so that none covers another or somebody else's icon. Who has the least room chooses
 * first; a late one may get none. `height` is that of the picture.
 */
export function placeNames(names: readonly Named[], height = Infinity): (Place | undefined)[] {
  const coversNoIcon = (width: number, { x, y }: Place) =>
    names.every(
      (icon) =>
        icon.x + DOT <= x ||
        icon.x - DOT >= x + width ||
        icon.y + DOT <= y ||
        icon.y - DOT >= y + NAME_HEIGHT,
    );
  const rooms = names.map((name) =>
    name.width
      ? cornersFor(name).filter(
          (corner) => corner.y >= 0 && corner.y + NAME_HEIGHT <= height && coversNoIcon(name.width, corner),
        )
      : [],
  );
  const taken: Named[] = [];
  const corners: (Place | undefined)[] = names.map(() => undefined);
  const order = names.map((_, i) => i).sort((a, b) => rooms[a].length - rooms[b].length);
  for (const i of order) {
    const { width } = names[i];
    corners[i] = rooms[i].find(({ x, y }) =>
      taken.every(
        (other) =>
          x >= other.x + other.width + GAP ||
          other.x >= x + width + GAP ||
          Math.abs(y - other.y) >= NAME_HEIGHT,
      ),
    );
    if (corners[i]) taken.push({ ...corners[i], width });
  }
  return corners;
}
