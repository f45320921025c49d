/** One picture of an atlas, in pixels of its page. */
export interface AtlasFrame {
  /** Index into `pages`. */
  page: number;
  x: number;
  y: number;
  /** Size of one state. */
  w: number;
  h: number;
  /** Button pictures hold 1, 2 or 3 states (normal, over, pressed) below one another; 1 when absent. */
  states?: number;
  /** Nine-slice borders: top, right, bottom, left. A layout's own `sizeGrid` wins. */
  grid?: [number, number, number, number];
}

/** The content of an ".atlas" file (JSON). Pages are file names beside it. */
export interface AtlasFile {
  pages: string[];
  /** Keys are the skins that layouts name: "Common/btn_close.png". */
  frames: Record<string, AtlasFrame>;
  /** Milliseconds per picture, when the atlas is a frame animation played in the order of its frames. */
  interval?: number;
}
