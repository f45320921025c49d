import type { Waypoint } from '../ground/Field';

/** Reads points written as x,y or x,y,width and parted by spaces. */
export const spots = (text: string) =>
  text.split(' ').map((spot): Waypoint => spot.split(',').map(Number) as [number, number, number?]);

/** Clearings just wide enough for somebody to stand in, at points written as x,y. */
export const standingRoom = (text: string) => spots(text).map(([x, y]) => [x, y, 70] as const);
