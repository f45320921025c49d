/** One picture of an atlas, in stage pixels: the page holds `scale` times as many. */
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
  /** Pixels of the pages for one of the stage, so that pictures stay sharp on dense screens; 1 when absent. */
  scale?: number;
  /** Every page is there in one pixel for each of the stage, too: see `halfPage`. Only with a scale of 2. */
  hasHalves?: boolean;
  /** Keys are the skins that layouts name: "Common/btn_close.png". */
  frames: Record<string, AtlasFrame>;
  /** The atlas beside it with the pictures of its name that are seen later: it loads when one of them shows. */
  rest?: string;
  /** Milliseconds per picture, when the atlas is a frame animation played in the order of its frames. */
  interval?: number;
}

/** The page for screens that don't enlarge the stage: "Common.webp" has "Common.half.webp" beside it. */
export const halfPage = (address: string) => address.replace(/\.\w+$/, '.half$&');
