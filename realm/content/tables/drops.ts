import { POTION } from '../../../src/core/commonItems';
import { standIns } from '../../../src/core/helpers/goods';
import { CERTAIN, dropTable } from '../../server/drops/DropVo';
import {
  GOLD_BOX,
  GREAT_MANA,
  GREAT_POTION,
  IRON,
  MANA_POWDER,
  SKILL_BOOK,
  SKILL_PAGE,
  STONE,
} from '../items';
import { rows, type TableRows } from './rows';
import { equipId, tierAt } from './rows/equipment';

/** One throw of the dice: an item, or one of several; how likely, from 0 to 1; how many, or from and to. */
export type Throw = [
  items: string | string[],
  chance: number,
  count?: number | [least: number, most: number],
];

/**
 * What a monster may leave, by its template's id. Several files may add to the same monster.
 *
 *     drops('30101', [['I0700001', 0.25], [gearOf(30), 1], ...commonLoot(30)])
 */
export function drops(monsterId: string, throws: readonly Throw[]): TableRows {
  return rows(
    dropTable,
    throws.map(([items, chance, count = 1]) => {
      const [least, most] = typeof count === 'number' ? [count, count] : count;
      return { monsterId, itemIds: [items].flat(), chance: Math.round(chance * CERTAIN), least, most };
    }),
  );
}

const COINS = standIns.bindMoney;
/** The places whose pieces differ by job: weapon and armour. */
const BY_JOB = [1, 3];

/** Every piece that is worn at a level. */
export function gearOf(level: number): string[] {
  const tier = tierAt(level);
  return Array.from({ length: 10 }, (_, i) => i + 1).flatMap((place) =>
    (BY_JOB.includes(place) ? [1, 2, 3] : [0]).map((job) => equipId(job, place, tier)),
  );
}

/** From this level on a player wears what the story has given him, and the tier after that lies behind his next rebirth. */
const DRESSED_FROM = 80;
const AHEAD = 20;
/** The level whose gear a boss leaves: something to put on, now or soon. */
export const spoilsLevel = (level: number) => (level < DRESSED_FROM ? level : level + AHEAD);

export const coins = (level: number, chance: number): Throw => [
  COINS,
  chance,
  [10 + level * 6, 20 + level * 12],
];

/** The last level whose gear any monster leaves in numbers. Finer pieces are rare: bosses and boxes have them. */
const PLAIN_UP_TO = 39;

/** What any monster of a level may carry: enough potions to hunt on, and a piece of gear in some minutes. */
export const commonLoot = (level: number): Throw[] => [
  coins(level, 0.45),
  // Three of the small ones heal as much as a great one.
  ...(level < 18
    ? ([
        [POTION, 0.1],
        [MANA_POWDER, 0.06],
      ] satisfies Throw[])
    : ([
        [GREAT_POTION, 0.04],
        [GREAT_MANA, 0.02],
      ] satisfies Throw[])),
  [STONE, 0.04],
  [gearOf(Math.min(level, PLAIN_UP_TO)), 0.05],
  [gearOf(level), level > PLAIN_UP_TO ? 0.01 : 0.02],
];

/** What a boss of the open land has gathered. */
export const hoard = (level: number): Throw[] => [
  ...Array.from({ length: 4 }, () => coins(level * 3, 1)),
  [gearOf(spoilsLevel(level)), 1],
  [gearOf(spoilsLevel(level)), 1],
  [gearOf(spoilsLevel(level) + 10), 0.6],
  [STONE, 1, [2, 5]],
  [IRON, 1, [2, 4]],
  [SKILL_PAGE, 0.8, [1, 3]],
  [GOLD_BOX, 0.25],
  [SKILL_BOOK, 0.15],
];
