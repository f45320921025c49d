import type { Waypoint } from '../ground/Field';

/** Reads points written as x,y or x,y,width and parted by spaces. */
export const spots = (text: string) =>
  text.split(' ').map((spot): Waypoint => spot.split(',').map(Number) as [number, number, number?]);
