/** Directions on the screen: clockwise from the top, in eighths of a turn. */
export const DirectionEnum = {
  NONE: -1,
  NORTH: 0,
  NORTH_EAST: 1,
  EAST: 2,
  SOUTH_EAST: 3,
  SOUTH: 4,
  SOUTH_WEST: 5,
  WEST: 6,
  NORTH_WEST: 7,
} as const;
