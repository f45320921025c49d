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

/** Whether a path is that of a file of its own, and not of a picture in an atlas. */
export const isFile = (path: string) => /^(bigImage|assets|res|content)\//.test(path);

export const pathOf = (atlas: string, name: string) => (isFile(name) ? name : `${atlas}/${name}`);

export function picture(w: number, h: number, paint: Picture['paint'], rest: Partial<Picture> = {}): Picture {
  return { w, h, paint, ...rest };
}
