import type { ItemSource } from './itemSource';

/** One place of a grid: what lies there, or that it is locked. */
export interface PropGridVo {
  readonly data?: ItemSource | null;
  readonly lock?: boolean;
  /** Of a locked place: its number among the locked ones, from 1. */
  readonly pos?: number;
  /** 1 the bag, 2 the warehouse. */
  readonly propType?: number;
  /** False: no tooltip. */
  readonly tip?: boolean;
  /** Tells whether the player holds as many as the record says. */
  readonly showBagNum?: boolean;
  readonly star?: number;
  readonly superStar?: boolean;
  /** Whatever the list's owner wants to know of the cell. */
  readonly exData?: unknown;
}

export const BAG_CELL = 1;
export const WAREHOUSE_CELL = 2;
