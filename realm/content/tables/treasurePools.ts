// What the treasure hunt pays, and how often. The client's tables only show it.
import { DRAGON_SOUL } from '../../../src/modules/dragonEquip/tables';

export const TREASURE_SYSTEM = 30_101;
export const TREASURE_KEY = 'I3000001';

/** Each draw adds 1 to the wish value. This one brings a great prize for certain; any great prize empties it. */
export const FULL_WISH = 200;

export interface TreasurePrize {
  id: string;
  weight: number;
  /** Told to the whole server. */
  isRare?: boolean;
  isGreat?: boolean;
}

const usual = (id: string, weight: number): TreasurePrize => ({ id, weight });
const rare = (id: string, weight: number): TreasurePrize => ({ id, weight, isRare: true });
const great = (weight: number) =>
  ['E915004', 'E915104'].map((id) => ({ ...rare(id, weight), isGreat: true }));

/** A player draws from the last whose `from` his draws have reached. Ten prizes, in the order of the window's places. */
export const treasurePools: readonly { id: number; from: number; prizes: readonly TreasurePrize[] }[] = [
  {
    id: 1,
    from: 0,
    prizes: [
      usual('I0200003', 180),
      usual(DRAGON_SOUL, 300),
      usual('I0400001', 160),
      usual('I0300002', 158),
      rare('I0200004', 80),
      rare('I2510002', 60),
      rare('I0300003', 40),
      rare('I0400002', 20),
      ...great(1),
    ],
  },
  {
    id: 2,
    from: 300,
    prizes: [
      usual('I0200003', 150),
      usual(DRAGON_SOUL, 340),
      usual('I1515003', 136),
      rare('I2510001', 80),
      rare('I0200004', 120),
      rare('I2510002', 80),
      rare('I0300003', 60),
      rare('I0400002', 30),
      ...great(2),
    ],
  },
];
