import type { Ctx } from './paint/board';

/** Nine-slice borders: top, right, bottom, left. */
export type Grid = [number, number, number, number];

/** One picture and how it is painted. */
export interface Picture {
  w: number;
  h: number;
  /** Looks of a button: normal, under the pointer, pressed or chosen; with two, normal and chosen. */
  states?: number;
  grid?: Grid;
  /** As a file of its own it has so many times the pixels: whoever shows it gives it a size. */
  density?: number;
  paint: (g: Ctx, w: number, h: number, state: number) => void;
}

/** Pictures by their name within an atlas ("btn_close.png") or by their path. */
export type Pictures = Record<string, Picture>;

export function picture(w: number, h: number, paint: Picture['paint'], rest: Partial<Picture> = {}): Picture {
  return { w, h, paint, ...rest };
}
