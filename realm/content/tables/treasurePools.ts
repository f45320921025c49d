// What the treasure hunt pays, and how often. The client's tables only show it.
import { DRAGON_SOUL } from '../../../src/modules/dragonEquip/tables';
import {
  BLADE_STEEL,
  BRONZE_BOX,
  GOLD_BOX,
  LUCK_STONE,
  MAGIC_CHEST,
  MAGIC_KEY,
  SKILL_BOOK,
  SKILL_PAGE,
  STAR_STONE,
} from '../items';

export const TREASURE_SYSTEM = 30_101;
export const TREASURE_LEVEL = 58;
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
      usual(LUCK_STONE, 180),
      usual(DRAGON_SOUL, 300),
      usual(SKILL_PAGE, 160),
      usual(BRONZE_BOX, 158),
      rare(STAR_STONE, 80),
      rare(MAGIC_KEY, 60),
      rare(GOLD_BOX, 40),
      rare(SKILL_BOOK, 20),
      ...great(1),
    ],
  },
  {
    id: 2,
    from: 300,
    prizes: [
      usual(LUCK_STONE, 150),
      usual(DRAGON_SOUL, 340),
      usual(BLADE_STEEL, 136),
      rare(MAGIC_CHEST, 80),
      rare(STAR_STONE, 120),
      rare(MAGIC_KEY, 80),
      rare(GOLD_BOX, 60),
      rare(SKILL_BOOK, 30),
      ...great(2),
    ],
  },
];
